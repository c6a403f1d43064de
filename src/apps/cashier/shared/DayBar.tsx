/*
 * Draws a bar with a step button on each side of a date picker. The bar keeps no day of its own:
 * it shows the `day` it is given, and buttons and picker alike report a choice through `onChange`.
 * The parent has to pass the new day back, or the bar stays as it was.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { CustomDatePicker } from '#components/picker/CustomDatePicker.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useToday } from '#shell/router/use_today.ts';

interface DayBarProps {
  day: Date;
  onChange: (day: Date) => void;
}

/**
 * Lets the user choose a day up to today. The date picker goes back two months. The button for the previous day can go
 * back further.
 */
export function DayBar({ day, onChange }: DayBarProps) {
  // The picker's last day and the check that turns off the step forward both use this value, so
  // they agree.
  const today = dayjs(useToday());
  // Steps by calendar days across month ends: with `days` = -1, 1 May becomes 30 April at the same
  // time of day.
  const drawStepButton = (text: string, days: number, disabled = false) => (
    <Touchable
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={() => onChange(dayjs(day).add(days, 'day').toDate())}
      style={[local.step, disabled && local.disabled]}
    >
      <Text style={local.text}>{text}</Text>
    </Touchable>
  );
  return (
    <View style={local.bar}>
      {drawStepButton('前一天', -1)}
      <CustomDatePicker
        value={day}
        minDate={today.subtract(2, 'month').toDate()}
        maxDate={today.toDate()}
        onChange={onChange}
      />
      {drawStepButton('后一天', 1, today.isSame(day, 'day'))}
    </View>
  );
}

const local = StyleSheet.create({
  bar: { ...styles.layoutRowStartCenter, height: 50, backgroundColor: Theme.PRIMARY_COLOR },
  step: { ...styles.layoutCenterCenter, height: 50, paddingHorizontal: Theme.PADDING_LG },
  disabled: { opacity: 0.4 },
  text: { fontSize: Theme.FONT_SIZE_LG, color: Theme.WHITE },
});
