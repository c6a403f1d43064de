import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import type { SearchPickerRef } from '#components/picker/SearchPicker.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { type Choice, PartnerPicker, type PartnerPickerProps } from './PartnerPicker';

/** Narrows the orders to one of the distributor's retailers or employees. */
export function FilterPicker<Row extends Choice>(picker: Omit<PartnerPickerProps<Row>, 'ref'>) {
  const choices = useRef<SearchPickerRef>(null);
  return (
    <>
      <Touchable onPress={() => choices.current?.show()} style={local.filter}>
        <Text numberOfLines={1} style={local.text}>
          {picker.selected ? picker.selected.name || '-' : picker.allLabel}
        </Text>
        <Glyph name="menu-down" size={20} color={Theme.CAPTION_TEXT_COLOR} />
      </Touchable>
      <PartnerPicker {...picker} ref={choices} />
    </>
  );
}

const local = StyleSheet.create({
  filter: { ...styles.layoutRowCenterCenter, flex: 1, height: 44, paddingHorizontal: 8 },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
});
