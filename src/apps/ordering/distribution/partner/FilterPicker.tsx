import { type ComponentProps, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import {
  SearchPickerModal,
  type SearchPickerModalRef,
} from '#components/picker/SearchPickerModal.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/mini_app.tsx';
import { useLoaded } from '#store/hooks.ts';
import type { Loads } from '#store/loads.ts';
import type { ListSlice } from '#store/slices.ts';

export interface Choice {
  id?: number | string;
  code?: string;
  name: string;
}

interface FilterPickerProps<Row> {
  loads: Loads<ListSlice<Row>, { partner: { code: string }; keywords?: string }>;
  /** Stands for no choice. */
  allLabel: string;
  emptyTip?: string;
  selected: Choice | null;
  onSelect: (choice: Choice | null) => void;
}

/** Narrows the orders to one of the distributor's retailers or employees. */
export function FilterPicker<Row extends Choice>({
  loads,
  selected,
  onSelect,
  ...picker
}: FilterPickerProps<Row>) {
  const { partner } = useLaunch();
  const modal = useRef<SearchPickerModalRef>(null);
  /** Null until the list is wanted. */
  const [keywords, setKeywords] = useState<string | null>(null);
  const query = { partner: { code: partner.code }, keywords: keywords || undefined };
  const store = useLoaded(loads, keywords !== null && query);
  const open = () => {
    setKeywords('');
    modal.current?.setVisible(true);
  };
  const search: ComponentProps<typeof SearchPickerModal>['load'] = (text) =>
    text === keywords ? store.reload() : setKeywords(text);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        onPress={open}
        style={({ pressed }) => [local.filter, pressed && styles.pressed]}
      >
        <Text numberOfLines={1} style={local.text}>
          {selected?.name ?? picker.allLabel}
        </Text>
        <Glyph name="menu-down" size={20} color={Theme.CAPTION_TEXT_COLOR} />
      </Pressable>
      <SearchPickerModal
        {...picker}
        ref={modal}
        store={store}
        load={search}
        refresh={store.refresh}
        loadMore={store.loadMore}
        partner={partner}
        selectedData={selected}
        selectedItem={(choice: Choice) => onSelect(choice.code ? choice : null)}
      />
    </>
  );
}

const local = StyleSheet.create({
  filter: { ...styles.layoutRowCenterCenter, flex: 1, height: 44, paddingHorizontal: 8 },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
});
