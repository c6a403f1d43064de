/*
 * Shows the current choice as a button and opens the picker when it is pressed. The choice itself
 * is kept by the parent: it comes in as `selected`, and the picker reports a new one through
 * `onSelect`.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import type { SearchPickerRef } from '#components/picker/SearchPicker.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import {
  type Choice,
  RetailerOrEmployeePicker,
  type RetailerOrEmployeePickerProps,
} from './RetailerOrEmployeePicker';

/** A filter of the orders by one of the distributor's retailers or employees. */
export function FilterPicker<Row extends Choice>(
  props: Omit<RetailerOrEmployeePickerProps<Row>, 'ref'>,
) {
  // Without a choice the label is `allLabel`; a choice with an empty name shows '-', so the button
  // never goes blank.
  const { selected, allLabel } = props;
  const picker = useRef<SearchPickerRef>(null);
  return (
    <>
      <Touchable onPress={() => picker.current?.show()} style={local.filter}>
        <Text numberOfLines={1} style={local.text}>
          {selected ? selected.name || '-' : allLabel}
        </Text>
        <Glyph name="menu-down" size={20} color={Theme.CAPTION_TEXT_COLOR} />
      </Touchable>
      <RetailerOrEmployeePicker {...props} ref={picker} />
    </>
  );
}

/**
 * `flex: 1` lets filters in one row share its width. The text may shrink, so a long name is cut
 * off and the arrow stays visible.
 */
const local = StyleSheet.create({
  filter: { ...styles.layoutRowCenterCenter, flex: 1, height: 44, paddingHorizontal: 8 },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
});
