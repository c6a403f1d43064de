/*
 * Draws a bar with a date picker and a step button on either side. It keeps no date of its own:
 * the buttons and the picker all report through `onChange`, and the bar moves only when the parent
 * passes the new `date` back.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { CustomDatePicker } from '#components/picker/CustomDatePicker.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/**
 * Both limits are inclusive, and leaving one out leaves that direction open.
 */
interface DateSelectProps {
  date: Date;
  minDate?: Date;
  maxDate?: Date;
  onChange: (date: Date) => void;
}

/** A date picker between buttons for the previous and the next day. */
export function DateSelect({ date, minDate, maxDate, onChange }: DateSelectProps) {
  // Both neighbours keep the time of day of `date`, and the limits are compared to the
  // millisecond. With a `maxDate` of 2024-05-01 00:00, a `date` of 2024-04-30 00:00 gives a next
  // day equal to the limit, so the button works; from 2024-05-01 00:00 the next day is past it and
  // the button is disabled.
  const previous = dayjs(date).subtract(1, 'day').toDate();
  const next = dayjs(date).add(1, 'day').toDate();
  return (
    <View style={local.bar}>
      <StepButton
        label="前一天"
        disabled={!!minDate && previous < minDate}
        onPress={() => onChange(previous)}
      />
      <View style={local.day}>
        <CustomDatePicker value={date} minDate={minDate} maxDate={maxDate} onChange={onChange} />
      </View>
      <StepButton
        label="后一天"
        disabled={!!maxDate && next > maxDate}
        onPress={() => onChange(next)}
      />
    </View>
  );
}

interface StepButtonProps {
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/**
 * `disabled` is passed twice: once to block presses and once to tell screen readers.
 */
const StepButton = ({ label, disabled, onPress }: StepButtonProps) => (
  <Touchable
    accessibilityState={{ disabled }}
    disabled={disabled}
    hitSlop={4}
    onPress={onPress}
    style={[local.step, disabled && local.dimmed]}
    pressedStyle={local.dimmed}
  >
    <Text style={local.label}>{label}</Text>
  </Touchable>
);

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
  // Takes back the date picker's own margin, so that the gaps to both buttons are equal.
  day: { flexDirection: 'row', width: 140, marginRight: -8 },
});
