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
  /** The values of the wheels when the sheet opens. */
  valuesAt: () => number[];
  valueOf: (values: number[]) => number;
  onTurn?: (values: number[]) => void;
}

function WheelField({
  value,
  placeholder,
  title,
  textOf,
  wheelsFor,
  labels,
  valuesAt,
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
          sheet.current!.show(valuesAt());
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
        onPick={(values) => {
          onTurn?.(values);
          onChange(valueOf(values));
        }}
      />
    </View>
  );
}

const FIRST_AGE = -10;
const ages = numbers(FIRST_AGE, 48).map((age) => ({ text: `${age}月`, value: age }));

const MonthAgeField = (field: FieldProps) => (
  <WheelField
    {...field}
    title="请选择月龄"
    labels={['月龄']}
    textOf={(age) => `${age}月`}
    wheelsFor={([age = FIRST_AGE]) => ({ columns: [ages], values: [age] })}
    valuesAt={() => [field.value ?? FIRST_AGE]}
    valueOf={([age]) => age!}
  />
);

const daysOf = (month: number) => (month === 2 ? 29 : [4, 6, 9, 11].includes(month) ? 30 : 31);
const months = numbers(1, 12).map((month) => ({ text: `${month}月`, value: month }));

/** Offers February 29th too. A day that the chosen month doesn't have becomes the first. */
const dayChoice: WheelsFor<number> = ([month = 1, day = 1]) => {
  const last = daysOf(month);
  const days = numbers(1, last).map((one) => ({ text: `${one}日`, value: one }));
  return { columns: [months, days], values: [month, day > last ? 1 : day] };
};

function MonthDayField(field: FieldProps) {
  // The wheels keep their position, even when nothing was picked.
  const left = useRef([Math.trunc((field.value ?? 101) / 100), (field.value ?? 101) % 100]);
  return (
    <WheelField
      {...field}
      title="请选择生日"
      labels={['月', '日']}
      textOf={(value) => `${Math.trunc(value / 100)}月${value % 100}日`}
      wheelsFor={dayChoice}
      valuesAt={() => left.current}
      valueOf={([month, day]) => month! * 100 + day!}
      onTurn={(values) => {
        left.current = values;
      }}
    />
  );
}

export interface RangePickerProps {
  value: Range;
  onChange: (range: Range) => void;
}

const rangePicker = (Field: typeof MonthAgeField, unit: string) =>
  function RangePicker({ value: { start, end }, onChange }: RangePickerProps) {
    return (
      <View style={local.row}>
        <Field
          value={start}
          placeholder={`选择开始${unit}`}
          onChange={(value) => onChange({ start: value, end })}
        />
        <View style={local.dash} />
        <Field
          value={end}
          placeholder={`选择结束${unit}`}
          onChange={(value) => onChange({ start, end: value })}
        />
        <Touchable
          accessibilityLabel={`清除${unit}`}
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
