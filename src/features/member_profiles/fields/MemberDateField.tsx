/*
 * Shows the caller's date as text and lets the user change it in a wheel picker. The component
 * remembers only whether the picker is open, which colours the border; a confirmed date goes to
 * `onChange`, and the caller passes it back as `value`.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { PickerRef } from '#components/picker/Picker.tsx';
import { dateOf, WheelDatePicker } from '#components/picker/WheelDatePicker.tsx';
import { boxStyle, ChoiceText } from './ChoiceText';

export interface MemberDateFieldProps {
  /** "2024-05-01" */
  value?: string | null;
  placeholder?: string;
  /** The name of the field, for screen readers. */
  label?: string;
  onChange: (date: string) => void;
  inputStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * Both limits are worked out once, when the module loads, and not each time the picker opens.
 */
const earliest = dayjs().subtract(30, 'year').toDate();
const latest = dayjs().add(5, 'year').toDate();

/** A field that shows a date. A press opens a picker with wheels. */
export function MemberDateField({
  value,
  placeholder = '选择日期',
  label,
  onChange,
  inputStyle,
  textStyle,
}: MemberDateFieldProps) {
  const wheels = useRef<PickerRef>(null);
  const [isOpen, setOpen] = useState(false);
  const open = () => {
    setOpen(true);
    // Without a value the wheels start at today. Months count from 0 in dayjs but from 1 on the
    // wheels, so "2024-05-01" gives [2024, 5, 1].
    const date = value ? dayjs(value) : dayjs();
    wheels.current!.show([date.year(), date.month() + 1, date.date()]);
  };
  return (
    <>
      <ChoiceText
        text={value || placeholder}
        label={label}
        onPress={open}
        style={[boxStyle(isOpen, '#2DB5FF'), inputStyle]}
        textStyle={textStyle}
      />
      <WheelDatePicker
        ref={wheels}
        title="选择日期"
        confirmText="确定"
        minDate={earliest}
        maxDate={latest}
        onClosed={() => setOpen(false)}
        onConfirm={({ selectedValues }) =>
          onChange(dayjs(dateOf(selectedValues)).format('YYYY-MM-DD'))
        }
      />
    </>
  );
}
