/*
 * Shows a date as a form row and changes it with a wheel picker. Dates enter and leave as
 * `YYYY-MM-DD` text. The today shown for an empty value isn't written to the form until the user
 * confirms.
 */
import dayjs from 'dayjs';
import { useRef } from 'react';
import type { PickerRef } from '#components/picker/PickerSheet.tsx';
import { dateOf, WheelDatePicker } from '#components/picker/WheelDatePicker.tsx';
import type { FieldProps } from './field';
import { type InputContainerProps, PickerRow } from './InputContainer';

/** Chooses a date. Without a value the field shows today. */
export function DatePicker({
  label,
  value,
  setValueFn,
  disabled,
  style,
}: FieldProps<string> & Pick<InputContainerProps, 'style'>) {
  const picker = useRef<PickerRef>(null);
  // dayjs reads undefined as now, but null or an empty string as an invalid date.
  const date = dayjs(value || undefined);
  // dayjs counts months from 0 and the picker from 1: March is 2 here and is passed as 3.
  return (
    <>
      <PickerRow
        label={label}
        text={date.format('YYYY-MM-DD')}
        disabled={disabled}
        style={style}
        onPress={() => picker.current?.show([date.year(), date.month() + 1, date.date()])}
      />
      <WheelDatePicker
        ref={picker}
        title="选择日期"
        onConfirm={({ selectedValues }) =>
          setValueFn?.(dayjs(dateOf(selectedValues)).format('YYYY-MM-DD'))
        }
      />
    </>
  );
}
