/*
 * Shows a date as text and keeps a wheel picker mounted beside it, which a press opens through a
 * ref. The chosen date isn't stored here: confirming passes it to `onChange`, and the text changes
 * only when the caller hands it back as `value`.
 */
import dayjs from 'dayjs';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';
import type { PickerRef } from './PickerSheet';
import { dateOf, WheelDatePicker } from './WheelDatePicker';

export interface CustomDatePickerProps {
  value: Date;
  /**
   * Both limits go to the wheels only. The bar shows `value` even if it lies outside them.
   */
  minDate?: Date;
  maxDate?: Date;
  onChange?: (date: Date) => void;
}

/** A date on a coloured bar. A press opens a picker to change it. */
export function CustomDatePicker({ value, minDate, maxDate, onChange }: CustomDatePickerProps) {
  const picker = useRef<PickerRef>(null);
  // Day.js counts months from 0, hence the `+ 1` for the wheels: 5 March 2024 becomes [2024, 3,
  // 5].
  const date = dayjs(value);
  return (
    <>
      <Touchable
        accessibilityHint="选择日期"
        hitSlop={4}
        onPress={() => picker.current!.show()}
        style={local.box}
        pressedStyle={local.pressed}
      >
        <Text style={local.date}>{date.format('YYYY-MM-DD')}</Text>
        <Glyph name="menu-down" size={18} color={Theme.WHITE} />
      </Touchable>
      <WheelDatePicker
        ref={picker}
        title="选择日期"
        value={[date.year(), date.month() + 1, date.date()]}
        minDate={minDate}
        maxDate={maxDate}
        onConfirm={({ selectedValues }) => onChange?.(dateOf(selectedValues))}
      />
    </>
  );
}

const local = StyleSheet.create({
  box: {
    ...styles.layoutRowCenterCenter,
    flex: 1,
    height: 36,
    marginRight: 8,
    borderRadius: 5,
    backgroundColor: Theme.OPACITY_DEPUTY_COLOR(),
  },
  pressed: { opacity: 0.7 },
  date: { fontSize: 18, color: Theme.WHITE },
});
