import dayjs from 'dayjs';
import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { type TypedDrafts, useTypedDrafts } from '#components/form/use_typed.ts';
import { useUnsaved } from '#components/form/use_unsaved.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { StatusBarOn } from '#components/layout/StatusBarOn.tsx';
import { NewKeyboardAwareFlatList } from '#components/list/NewKeyboardAwareFlatList.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSteady } from '#shell/common/use_steady.ts';
import { useLaunch } from '#shell/launch.ts';
import { useKept, useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLateReturn } from '#shell/router/use_today.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import type { StateOf } from '#store/loads.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  MonthTargetAction,
  type MonthTargetRow,
  monthOperate,
  monthTarget,
  monthTargetHistory,
  type TargetKind,
} from './month_target';
import { QuickSettingPopup } from './QuickSettingPopup';
import { targetHelperScene } from './TargetHelperScreen';
import { TargetChange, targetHistoryScene } from './TargetHistoryScreen';
import { type QuickSetting, quickTarget, wholeTarget } from './targets';

/** Unsaved targets by shop code; those that were typed are texts. */
type Changes = Record<string, number | string>;
interface Draft {
  changes: Changes;
  /** The targets that stood there when they were first changed: a colleague may set others meanwhile. */
  replaced: Record<string, number>;
}
const noDraft = (): Draft => ({ changes: {}, replaced: {} });

/** What stands there already is no change: a colleague may set something else again. */
function unsavedIn(draft: Draft, rows: MonthTargetRow[]): Draft {
  const standing = rows
    .filter(({ shop, value }) => String(draft.changes[shop.code]) === String(value))
    .map(({ shop }) => shop.code);
  const rest = <Value,>(targets: Record<string, Value>) =>
    Object.fromEntries(Object.entries(targets).filter(([code]) => !standing.includes(code)));
  return standing.length ? { changes: rest(draft.changes), replaced: rest(draft.replaced) } : draft;
}

const kinds = {
  sales: {
    tab: '月销售目标',
    lastMonth: '上月销售',
    lastYear: '去年同月销售',
    highest: 10_000_000,
    refusal: '的销售指标值不能大于1000万，请重新输入',
  },
  new_customer: {
    tab: '月新客目标',
    lastMonth: '上月新客',
    lastYear: '去年同月新客',
    highest: 10_000,
    refusal: '的新客指标值不能大于一万，请重新输入',
  },
};

interface Shown {
  kind: TargetKind;
  monthsBack: number;
  month: dayjs.Dayjs;
}

const subjectOf = ({ kind, month }: Shown) => `${kind} ${month.format('YYYYMM')}`;
const titleOf = ({ kind, month }: Pick<Shown, 'kind' | 'month'>) =>
  `${month.month() + 1}${kinds[kind].tab}`;

const monthsAgo = (count: number) => dayjs().subtract(count, 'month');
const allShown = () =>
  [0, 1].flatMap((monthsBack) =>
    (Object.keys(kinds) as TargetKind[]).map((kind) => ({
      kind,
      monthsBack,
      month: monthsAgo(monthsBack),
    })),
  );

/** Runs after each save of targets, on whatever screen. */
export function useSavedTargets(run: () => void) {
  const { loading, loaded } = useSlice({ monthOperate });
  const wasSaving = useRef(loading);
  const end = useSteady(() => loaded && run());
  useEffect(() => {
    if (wasSaving.current && !loading) end();
    wasSaving.current = loading;
  }, [loading]);
}

/**
 * Sets what every shop is to sell, or to win in customers, in a month. The figures for it often stand in another app, and
 * the phone may end the program meanwhile.
 */
export function MonthTargetScreen() {
  const drafts = useTypedDrafts<Draft>('typed_targets', 'month');
  return drafts && <Targets {...drafts} />;
}

function Targets({ typed, hold }: TypedDrafts<Draft>) {
  const org_code = useLaunch().staff.org.code;
  const [shown, setShown] = useState<Shown>(() => {
    const all = allShown();
    return all.find((one) => typed[subjectOf(one)]) ?? all[0]!;
  });
  // What was typed stays with its month.
  useLateReturn(() => setShown((last) => ({ ...last, month: monthsAgo(last.monthsBack) })));
  const quickSetting = useRef<PopupRef>(null);

  const { kind, month } = shown;
  const query = { type: kind, year_month: month.format('YYYYMM') };
  const subject = subjectOf(shown);
  const [draft, change] = useKept(subject, () => typed[subject] ?? noDraft());
  const { changes, replaced } = draft;
  useLoad(() => hold(subject, Object.keys(changes).length ? draft : undefined), [draft]);
  const present = useRef<MonthTargetRow[]>([]);
  const add = useCallback(
    (changes: Changes) =>
      change((old) => {
        const rows = present.current.filter(({ shop }) => shop.code in changes);
        const replaced = Object.fromEntries(rows.map(({ shop, value }) => [shop.code, value]));
        const draft = {
          changes: { ...old.changes, ...changes },
          replaced: { ...replaced, ...old.replaced },
        };
        return unsavedIn(draft, present.current);
      }),
    [change],
  );
  const target = useLoaded(monthTarget, { params: { ...query, org_code } });
  const log = useLoaded(monthTargetHistory, {
    params: { org_code, page: 1, limit: 1 },
  });
  const { records } = target;
  present.current = records;
  useEffect(() => {
    if (target.loaded) change((draft) => unsavedIn(draft, records));
  }, [target.loaded, records, change]);

  const load = () => {
    log.reload();
    target.reload();
  };
  const [save, isSaving] = useSaving(MonthTargetAction.setMonthTarget, {
    stay: true,
    saved: () => change(noDraft),
  });

  /** Until they are loaded anew nobody knows which targets stand. */
  const [isUnheard, setUnheard] = useState(false);
  const targetOf = ({ shop, value }: MonthTargetRow) => changes[shop.code] ?? value;
  const isUnsaved = (row: MonthTargetRow) => String(targetOf(row)) !== String(row.value);
  const unsaved = records.filter(isUnsaved);
  const count = target.loaded ? unsaved.length : Object.keys(changes).length;
  useUnsaved(count > 0, titleOf(shown));

  const applyQuickSetting = async (setting: QuickSetting) => {
    const typed = unsaved.filter(({ shop }) => typeof changes[shop.code] === 'string').length;
    const message = `您填写的${typed}家门店的指标将被替换，是否继续？`;
    if (typed && !(await Notification.confirm({ message, okText: '替换' }))) return;
    add(Object.fromEntries(records.map((row) => [row.shop.code, quickTarget(kind, row, setting)])));
  };

  const saveTargets = async () => {
    if (!unsaved.length) return Toast.info('指标没有修改，无需保存', 1);
    // Only what was typed here: somebody else may have set the other shops' targets since.
    const shops = unsaved.map((row) => {
      const value = targetOf(row);
      const isEmpty = value === '' && kind === 'sales';
      return {
        code: row.shop.code,
        value: isEmpty ? '' : wholeTarget(kind, Number(value)),
      } as const;
    });
    add(Object.fromEntries(shops.map(({ code, value }) => [code, String(value)])));
    const ending = await save({
      params: { ...query, shops },
      org_code,
      before: records.map((row) => ({ ...row, value: replaced[row.shop.code] ?? row.value })),
    });
    if (!ending) return;
    // What was refused has changed nothing.
    const { isUnknown, isOutdated } = ending.error ?? { isUnknown: true };
    setUnheard(!!isUnknown);
    // Who has read what others have set may replace it.
    if (isOutdated) change(({ changes }) => ({ changes, replaced: {} }));
    if (isUnknown || isOutdated) load();
  };

  const hasFailed = !!target.error && (!target.loaded || isUnheard);
  const isBusy = target.refreshing || isSaving || !target.loaded;
  return (
    <View style={styles.fullScreen}>
      <StatusBarOn color={Theme.CORVAN_PRIMARY_COLOR} />
      {(hasFailed || !isBusy) && (
        <Header {...shown} show={(next) => setShown({ ...shown, ...next })} />
      )}
      {hasFailed ? (
        <ErrorIndicator message={target.error} onRetry={load} style={styles.fill} />
      ) : isBusy ? (
        <LoadingView />
      ) : (
        <>
          <NewKeyboardAwareFlatList
            data={records}
            extraData={changes}
            keyExtractor={({ shop }) => shop.code}
            renderItem={({ item }) => (
              <ShopRow
                row={item}
                kind={kind}
                target={targetOf(item)}
                isUnsaved={isUnsaved(item)}
                change={add}
              />
            )}
            ListHeaderComponent={
              <>
                {log.error ? <LoadFailed onRetry={log.reload} /> : <LastChange {...log} />}
                {!!target.error && <LoadFailed onRetry={target.reload} />}
                <TableHead records={records} kind={kind} targetOf={targetOf} />
              </>
            }
          />
          {unsaved.length > 0 && (
            <Text accessibilityLiveRegion="polite" style={local.unsavedNote}>
              {unsaved.length}家门店的指标还没有保存
            </Text>
          )}
          <ActionBar>
            <Button
              text="快速设置"
              style={styles.fill}
              onPress={() => quickSetting.current?.show()}
            />
            <Button text="还原" style={styles.fill} onPress={() => change(noDraft)} />
            <Button
              text="保存设置"
              color={Theme.CORVAN_PRIMARY_COLOR}
              style={styles.fill}
              onPress={saveTargets}
            />
          </ActionBar>
        </>
      )}
      <QuickSettingPopup ref={quickSetting} apply={applyQuickSetting} />
    </View>
  );
}

export const monthTargetScene = scene({
  key: 'monthTarget',
  title: '月度指标设置',
  screen: MonthTargetScreen,
  navBarStyle: styles.newNavBarStyle,
});

interface HeaderProps extends Shown {
  show: (next: Partial<Shown>) => void;
}

function Header({ kind, monthsBack, month, show }: HeaderProps) {
  return (
    <View style={local.header}>
      <PlainTabs
        options={['本月', '上月'].map((label, value) => ({ label, value }))}
        chosen={monthsBack}
        onChoose={(monthsBack) => show({ monthsBack, month: monthsAgo(monthsBack) })}
        hitSlop={{ top: 6, bottom: 6 }}
        style={local.segment}
        tabStyle={local.month}
        chosenStyle={local.chosenMonth}
        textStyle={local.blue}
        chosenTextStyle={local.white}
      />
      <PlainTabs
        options={(Object.keys(kinds) as TargetKind[]).map((value) => ({
          label: titleOf({ kind: value, month }),
          value,
        }))}
        chosen={kind}
        onChoose={(kind) => show({ kind })}
        style={local.tabs}
        tabStyle={local.tab}
        textStyle={local.tabText}
        chosenTextStyle={local.chosenTab}
      />
    </View>
  );
}

/** The newest entry of the log, with a link to the others. */
function LastChange({ records: [last], total }: StateOf<typeof monthTargetHistory>) {
  const router = useRouter();
  if (!last) return null;
  return (
    <View style={local.block}>
      <Text style={local.title}>设置记录</Text>
      <View style={local.line}>
        <View style={styles.fill}>
          <TargetChange {...last} />
        </View>
        {total > 1 && (
          <Press hitSlop={12} onPress={() => router.open(targetHistoryScene)} style={local.link}>
            <Text style={local.blue}>查看更多</Text>
            <Glyph name="chevron-right" size={18} color={Theme.CORVAN_DEPUTY_COLOR} />
          </Press>
        )}
      </View>
    </View>
  );
}

interface TableHeadProps {
  records: MonthTargetRow[];
  kind: TargetKind;
  targetOf: (row: MonthTargetRow) => number | string;
}

function TableHead({ records, kind, targetOf }: TableHeadProps) {
  const router = useRouter();
  const { lastMonth, lastYear } = kinds[kind];
  const totals = [
    (row: MonthTargetRow) => whole(row.last_month),
    (row: MonthTargetRow) => whole(row.last_year),
    targetOf,
  ].map((figure) => records.reduce((sum, row) => sum + (Number(figure(row)) || 0), 0));
  return (
    <View style={[local.block, local.tableHead]}>
      <View style={[local.line, local.tableTitle]}>
        <Text style={local.title}>指标快速设置</Text>
        <Press
          accessibilityLabel="指标设置说明"
          hitSlop={14}
          onPress={() => router.open(targetHelperScene)}
          style={local.help}
        >
          <Glyph name="help-circle-outline" size={18} color={Theme.CAPTION_TEXT_COLOR} />
        </Press>
      </View>
      <View style={local.row}>
        {['门店', lastMonth, lastYear, '指标值'].map((text, index) => (
          <Text key={text} style={[local.cell, local.caption, index > 0 && local.figure]}>
            {text}
          </Text>
        ))}
      </View>
      <View style={local.row}>
        <Text style={local.cell}>总计</Text>
        {totals.map((total, index) => (
          <Text
            key={index}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[local.cell, local.figure, local.total]}
          >
            {Formatter.toThousands(total)}
          </Text>
        ))}
      </View>
    </View>
  );
}

const whole = (figure: number | null) => figure && Math.floor(figure);

interface ShopRowProps {
  row: MonthTargetRow;
  kind: TargetKind;
  target: number | string;
  isUnsaved: boolean;
  change: (changes: Changes) => void;
}

const ShopRow = memo(function ShopRow({ row, kind, target, isUnsaved, change }: ShopRowProps) {
  const { shop, last_month, last_year } = row;
  const { highest, refusal } = kinds[kind];
  const type = (text: string) => {
    const value = Regex.formatNonnegativeFloat(text);
    if (Number(value) > highest) Notification.alert(shop.name + refusal);
    else change({ [shop.code]: value });
  };
  return (
    <View style={[local.row, local.shop]}>
      <Text numberOfLines={3} style={[local.cell, local.shopName]}>
        {shop.name}
      </Text>
      <Text style={[local.cell, local.figure]}>{whole(last_month) ?? '--'}</Text>
      <Text style={[local.cell, local.figure]}>{whole(last_year) ?? '--'}</Text>
      <View style={styles.fill}>
        <TextInput
          accessibilityLabel={`${shop.name}指标值`}
          keyboardType="numeric"
          selectTextOnFocus
          value={String(target)}
          onChangeText={type}
          style={[local.figure, local.input, isUnsaved && local.unsaved]}
        />
      </View>
    </View>
  );
});

const local = StyleSheet.create({
  header: { backgroundColor: Theme.WHITE },
  segment: {
    flexDirection: 'row',
    alignSelf: 'center',
    marginTop: Theme.V_SPACING_MD,
    borderWidth: 1,
    borderColor: Theme.CORVAN_DEPUTY_COLOR,
    borderRadius: 4,
    overflow: 'hidden',
  },
  month: { width: 80, height: 32, alignItems: 'center', justifyContent: 'center' },
  chosenMonth: { backgroundColor: Theme.CORVAN_DEPUTY_COLOR },
  white: { color: Theme.WHITE },
  blue: { color: Theme.CORVAN_DEPUTY_COLOR },
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  tabText: { fontSize: Theme.FONT_SIZE_LG, color: Theme.BLACK },
  chosenTab: { fontWeight: '600', color: Theme.CORVAN_PRIMARY_COLOR },
  block: {
    marginTop: Theme.V_SPACING_MD,
    padding: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  tableHead: { paddingBottom: 0, paddingHorizontal: 0 },
  tableTitle: { paddingHorizontal: Theme.PADDING_MD },
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.TEXT_COLOR },
  line: { flexDirection: 'row', alignItems: 'center' },
  link: { flexDirection: 'row', alignItems: 'center', marginLeft: Theme.H_SPACING_SM },
  help: { marginLeft: Theme.H_SPACING_SM },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: Theme.PADDING_MD,
    gap: Theme.H_SPACING_SM,
    borderBottomWidth: 1,
    borderBottomColor: Theme.GRAY_2,
  },
  shop: { backgroundColor: Theme.WHITE },
  cell: { flex: 1, fontSize: 13, color: Theme.TEXT_COLOR },
  // The shops of a chain differ at the end of their names.
  shopName: { paddingVertical: 4, fontSize: 12, lineHeight: 16 },
  caption: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  total: { fontWeight: '600' },
  figure: { textAlign: 'right' },
  input: {
    height: 32,
    paddingHorizontal: Theme.PADDING_XS,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: 4,
    fontSize: 13,
    color: Theme.TEXT_COLOR,
  },
  unsaved: { borderColor: Theme.IMPORTANT_COLOR, color: Theme.IMPORTANT_COLOR },
  unsavedNote: {
    paddingVertical: Theme.PADDING_XS,
    fontSize: Theme.FONT_SIZE_SM,
    textAlign: 'center',
    color: Theme.IMPORTANT_COLOR,
    backgroundColor: Theme.WHITE,
  },
});
