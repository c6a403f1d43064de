import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { numbers } from '#components/picker/date_choice.ts';
import { PickerPopup, type PickerRef } from '#components/picker/PickerPopup.tsx';
import type { WheelsFor } from '#components/picker/use_wheels.ts';
import { Text } from '#components/text/Text.tsx';
import { boxStyle, ChoiceText } from '#features/member_profiles/fields/ChoiceText.tsx';
import type { Range } from '#features/member_profiles/member_filter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface FieldProps {
  value?: number | null;
  placeholder: string;
  onChange: (value: number) => void;
}

interface WheelFieldProps extends FieldProps {
  title: string;
  textOf: (value: number) => string;
  wheelsFor: WheelsFor<number>;
  labels: string[];
  /** The values that the wheels show when the sheet opens. */
  valuesOnOpen: () => number[];
  /** Makes the field's value from the values of the wheels. */
  valueOf: (wheelValues: number[]) => number;
  onTurn?: (wheelValues: number[]) => void;
}

/** A field that opens a sheet with wheels. */
function WheelField({
  value,
  placeholder,
  title,
  textOf,
  wheelsFor,
  labels,
  valuesOnOpen,
  valueOf,
  onTurn,
  onChange,
}: WheelFieldProps) {
  const sheet = useRef<PickerRef>(null);
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={local.field}>
      <ChoiceText
        text={value == null ? placeholder : textOf(value)}
        onPress={() => {
          setOpen(true);
          sheet.current!.show(valuesOnOpen());
        }}
        style={boxStyle(isOpen, '#4D4D4D')}
        textStyle={[local.text, value == null && local.placeholder]}
      />
      <PickerPopup
        ref={sheet}
        title={title}
        labels={labels}
        wheelsFor={wheelsFor}
        onChange={({ selectedValues }) => onTurn?.(selectedValues)}
        onClosed={() => setOpen(false)}
        onPick={(wheelValues) => {
          // A wheel that was still turning hasn't called `onChange`.
          onTurn?.(wheelValues);
          onChange(valueOf(wheelValues));
        }}
      />
    </View>
  );
}

/** Ages are in months. A baby that isn't born yet has a negative age. */
const FIRST_AGE = -10;
const ages = numbers(FIRST_AGE, 48).map((age) => ({ text: `${age}月`, value: age }));

const MonthAgeField = (field: FieldProps) => (
  <WheelField
    {...field}
    title="请选择月龄"
    labels={['月龄']}
    textOf={(age) => `${age}月`}
    wheelsFor={([age = FIRST_AGE]) => ({ columns: [ages], values: [age] })}
    valuesOnOpen={() => [field.value ?? FIRST_AGE]}
    valueOf={([age]) => age!}
  />
);

/** The days of each month in a leap year. */
const monthLengths = [31, 29, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];
const months = numbers(1, 12).map((month) => ({ text: `${month}月`, value: month }));

/** Wheels for a month and a day of any year. A day that the month doesn't have falls back to the 1st. */
const monthDayWheels: WheelsFor<number> = ([month = 1, day = 1]) => {
  const lastDay = monthLengths[month - 1]!;
  const days = numbers(1, lastDay).map((value) => ({ text: `${value}日`, value }));
  return { columns: [months, days], values: [month, day > lastDay ? 1 : day] };
};

/** Picks a birthday without its year, as 100 × month + day: 315 is March 15. */
function MonthDayField(field: FieldProps) {
  const initialValue = field.value ?? 101;
  // The sheet opens where the wheels were left, even if the user picked nothing.
  const lastWheelValues = useRef([Math.trunc(initialValue / 100), initialValue % 100]);
  return (
    <WheelField
      {...field}
      title="请选择生日"
      labels={['月', '日']}
      textOf={(value) => `${Math.trunc(value / 100)}月${value % 100}日`}
      wheelsFor={monthDayWheels}
      valuesOnOpen={() => lastWheelValues.current}
      valueOf={([month, day]) => month! * 100 + day!}
      onTurn={(wheelValues) => {
        lastWheelValues.current = wheelValues;
      }}
    />
  );
}

export interface RangePickerProps {
  value: Range;
  onChange: (range: Range) => void;
}

/** Makes a picker for a range: a field for the start, one for the end, and a button that clears both. */
const rangePicker = (Field: typeof MonthAgeField, valueName: string) =>
  function RangePicker({ value: { start, end }, onChange }: RangePickerProps) {
    return (
      <View style={local.row}>
        <Field
          value={start}
          placeholder={`选择开始${valueName}`}
          onChange={(value) => onChange({ start: value, end })}
        />
        <View style={local.dash} />
        <Field
          value={end}
          placeholder={`选择结束${valueName}`}
          onChange={(value) => onChange({ start, end: value })}
        />
        <Touchable
          accessibilityLabel={`清除${valueName}`}
          hitSlop={6}
          onPress={() => onChange({ start: null, end: null })}
          style={local.clear}
        >
          <Text style={local.clearText}>清除</Text>
        </Touchable>
      </View>
    );
  };

export const MonthAgeRangePicker = rangePicker(MonthAgeField, '月龄');
export const BirthdayRangePicker = rangePicker(MonthDayField, '日期');

const local = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1 },
  text: { color: Theme.TEXT_COLOR },
  placeholder: { color: Theme.CAPTION_TEXT_COLOR },
  dash: {
    width: 10,
    height: StyleSheet.hairlineWidth,
    marginHorizontal: 10,
    backgroundColor: '#4D4D4D',
  },
  clear: {
    ...styles.layoutCenterCenter,
    width: 50,
    height: 32,
    marginLeft: 10,
    borderRadius: 16,
    backgroundColor: Theme.GRAY_2,
  },
  clearText: { fontSize: 13, color: Theme.TEXT_COLOR },
});
