import { type Ref, useCallback, useImperativeHandle, useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { noop } from '#shell/common/noop.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import type { PartnerRecord } from '#shell/launch.ts';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { SvgIcon } from '../icon/SvgIcon';
import type { ListState } from '../list/PagedList';
import { SimplePagedList } from '../list/SimplePagedList';
import { EntryRow, SearchSheet } from '../search/SearchSheet';
import { Text } from '../text/Text';

export interface PickerEntry {
  /** Unique code. Only the entry "all" has none. */
  code?: string;
  name: string;
  boss_name?: string;
  /** Number of devices. */
  amount?: number;
  disabled?: boolean;
}

export interface SearchPickerModalRef {
  /** Shows or hides the list, and clears the search field unless `keepsKeywords` is set. It loads nothing. */
  setVisible(visible: boolean): void;
}

interface LoadingProps<Row> {
  ref?: Ref<SearchPickerModalRef>;
  store: ListState<Row>;
  load: (keywords: string) => void;
  refresh: (keywords: string) => void;
  /** Called near the end of the list when there are more rows. */
  loadMore: (keywords: string) => void;
  onClosed?: () => void;
  /** Keeps the keywords for the next opening. */
  keepsKeywords?: boolean;
}

export interface PickerOptions {
  /** The current choice. */
  selectedData?: Partial<PickerEntry> | null;
  /** Hides the entry "all". */
  disabledAll?: boolean;
  /** Number of all devices, shown in the entry "all". */
  amount?: number;
  showCode?: boolean;
  /** A note above the rows. */
  tip?: string;
  /** Shown when nothing was found. */
  emptyTip?: string;
  /** The phone number of the partner's customer manager is shown below `emptyTip`. */
  partner?: Partial<PartnerRecord>;
}

interface OneChoice<Row> {
  multiple?: false;
  allLabel?: undefined;
  /** Called with the chosen entry. */
  selectedItem: (entry: Row) => void;
}

interface OneOrAll<Row> {
  multiple?: false;
  /** Text of the entry "all", which stands above the others. */
  allLabel: string;
  /** Called with the chosen entry. The entry "all" has only a name. */
  selectedItem: (entry: Row | { name: string; code?: undefined }) => void;
}

interface ManyChoices<Row> {
  multiple: true;
  allLabel?: string;
  /** Codes of entries that the caller already has. They are marked and can't be chosen. */
  takenCodes?: (string | undefined)[];
  selectedItemsFn: (entries: Row[]) => void;
}

export type SelectionProps<Row> = OneChoice<Row> | OneOrAll<Row> | ManyChoices<Row>;

export type SearchPickerModalProps<Row extends PickerEntry = PickerEntry> = LoadingProps<Row> &
  PickerOptions &
  SelectionProps<Row>;

/** A full-screen list with a search field. The caller loads the options. */
export function SearchPickerModal<Row extends PickerEntry>(props: SearchPickerModalProps<Row>) {
  const { store, load, refresh, loadMore, selectedData, allLabel = '', amount, partner } = props;
  const [visible, setVisible] = useState(false);
  const [keywords, setKeywords] = useState('');
  /** The entries that are ticked if several can be chosen. They stay ticked after a cancel. */
  const [picked, setPicked] = useState<Row[]>([]);
  const showOrHide = (nextVisible: boolean) => {
    if (!props.keepsKeywords) setKeywords('');
    setVisible(nextVisible);
  };
  useImperativeHandle(props.ref, () => ({ setVisible: showOrHide }));

  const select = (entry: Row) => {
    if (props.multiple) {
      const others = picked.filter(({ code }) => code !== entry.code);
      const wasPicked = others.length < picked.length;
      setPicked(wasPicked ? others : [...picked, entry]);
    } else {
      setVisible(false);
      props.selectedItem(entry);
    }
  };
  const confirm = () => {
    setPicked([]);
    setVisible(false);
    if (props.multiple) props.selectedItemsFn(picked);
  };

  const { multiple, showCode } = props;
  const takenCodes = props.multiple ? props.takenCodes : undefined;
  const currentCode = selectedData?.code;
  // All rows are drawn again when `drawEntry` changes.
  const selectRow = useLatestCallback(select);
  const drawEntry = useCallback(
    ({ item }: { item: Row }) => {
      const isCurrent = !!item.code && item.code === currentCode;
      const isTaken = !!item.code && !!takenCodes?.includes(item.code);
      return (
        <EntryRow
          text={
            (item.name || '-') +
            (item.boss_name ? `(${item.boss_name})` : '') +
            (item.amount && item.amount > 0 ? `(${item.amount}个设备)` : '')
          }
          code={showCode ? item.code : undefined}
          highlighted={isCurrent}
          multiple={multiple}
          checked={isCurrent || isTaken || picked.some(({ code }) => code === item.code)}
          disabled={item.disabled || isTaken}
          onPress={() => selectRow(item)}
        />
      );
    },
    [currentCode, takenCodes, picked, multiple, showCode],
  );
  const isFailed = !!store.error && !store.records?.length;
  const offersAll = !props.disabledAll && !!allLabel && !store.loading && !isFailed;
  return (
    <SearchSheet
      visible={visible}
      keyword={keywords}
      onChangeKeyword={(text) => {
        setKeywords(text);
        load(text);
      }}
      onCancel={() => showOrHide(false)}
      onClosed={props.onClosed}
      onConfirm={props.multiple && confirm}
    >
      {!!props.tip && !!store.records?.length && <Text style={local.tip}>{props.tip}</Text>}
      <SimplePagedList
        store={store}
        load={() => load(keywords)}
        refresh={() => refresh(keywords)}
        loadMore={() => loadMore(keywords)}
        style={local.list}
        ListHeaderComponent={
          offersAll ? (
            <EntryRow
              text={allLabel + (amount ? `(共${amount}个设备)` : '')}
              highlighted={!currentCode}
              multiple={multiple}
              checked={!currentCode}
              onPress={() => select({ name: allLabel } as Row)}
            />
          ) : null
        }
        empty={<NothingFound tip={props.emptyTip} manager={partner?.customerManager} />}
        itemView={drawEntry}
      />
    </SearchSheet>
  );
}

function NothingFound({
  tip,
  manager,
}: {
  tip?: string;
  manager?: PartnerRecord['customerManager'];
}) {
  if (!tip) {
    return (
      <View style={local.center}>
        <Text style={local.nothing}>没有匹配的数据</Text>
      </View>
    );
  }
  return (
    <View style={local.center}>
      <View style={local.notice}>
        <Glyph name="alert-circle-outline" size={20} color={Theme.WARNING_COLOR} />
        <Text style={local.noticeText}>{tip}</Text>
      </View>
      {!!manager?.phone && (
        <Touchable
          accessibilityLabel={`拨打${manager.name}的电话`}
          onPress={() => Linking.openURL(`tel:${manager.phone}`).catch(noop)}
          style={local.contact}
        >
          <SvgIcon.CallPhone size={24} color={Theme.CORVAN_PRIMARY_COLOR} />
          <Text style={local.contactText}>
            {manager.name}：{manager.phone}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  tip: { paddingVertical: 6, paddingHorizontal: 16, fontSize: 13, color: Theme.WARNING_COLOR },
  list: { backgroundColor: Theme.WHITE },
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  nothing: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
  notice: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 24 },
  noticeText: { flexShrink: 1, marginLeft: 6, fontSize: 13, color: Theme.WARNING_COLOR },
  contact: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    marginTop: 16,
    paddingHorizontal: 16,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: Theme.CORVAN_PRIMARY_COLOR,
  },
  contactText: {
    marginLeft: 8,
    fontSize: Theme.BASE_FONT_SIZE,
    color: Theme.CORVAN_PRIMARY_COLOR,
  },
});
