import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { CustomDatePicker } from '#components/picker/CustomDatePicker.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface DateSelectProps {
  date: Date;
  minDate?: Date;
  maxDate?: Date;
  onChange: (date: Date) => void;
}

/** Moves from day to day, or to any day at once. */
export function DateSelect({ date, minDate, maxDate, onChange }: DateSelectProps) {
  const step = (label: string, days: 1 | -1) => {
    const next = dayjs(date).add(days, 'day').toDate();
    const isOut = days > 0 ? maxDate && next > maxDate : minDate && next < minDate;
    return (
      <Touchable
        accessibilityState={{ disabled: !!isOut }}
        disabled={!!isOut}
        hitSlop={4}
        onPress={() => onChange(next)}
        style={[local.step, isOut && local.dimmed]}
        pressedStyle={local.dimmed}
      >
        <Text style={local.label}>{label}</Text>
      </Touchable>
    );
  };
  return (
    <View style={local.bar}>
      {step('前一天', -1)}
      <View style={local.day}>
        <CustomDatePicker value={date} minDate={minDate} maxDate={maxDate} onChange={onChange} />
      </View>
      {step('后一天', 1)}
    </View>
  );
}

const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowCenterCenter,
    height: 50,
    gap: 10,
    paddingHorizontal: 10,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  step: {
    ...styles.layoutCenterCenter,
    flexShrink: 1,
    width: 100,
    height: 36,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: Theme.WHITE,
  },
  dimmed: { opacity: 0.7 },
  label: { fontSize: 18, color: Theme.WHITE },
  day: { flexDirection: 'row', width: 140, marginRight: -8 },
});
