import dayjs from 'dayjs';
import {
  type DateColumn,
  dateOf,
  WheelDatePicker,
  type WheelDatePickerProps,
} from '../picker/WheelDatePicker';
import { Field, type FieldProps } from './Field';

export interface DateFieldProps
  extends Omit<FieldProps, 'popup' | 'readonly' | 'isLink'>,
    Pick<WheelDatePickerProps, 'columnsType' | 'minDate' | 'maxDate'> {
  /** A date such as "2022-05-31", or "2022-05" if only year and month are chosen. */
  value?: string | null;
  /** Where the picker opens while there is no value. Today by default. */
  defaultValue?: string;
}

const formats: Record<DateColumn, string> = { year: 'YYYY', month: 'MM', day: 'DD' };

function DateRow({
  value,
  defaultValue,
  columnsType = ['year', 'month', 'day'],
  minDate,
  maxDate,
  onChange,
  ...field
}: DateFieldProps) {
  const date = dayjs(value || defaultValue || undefined);
  const parts = { year: date.year(), month: date.month() + 1, day: date.date() };
  return (
    <Field
      {...field}
      value={value}
      isLink
      readonly
      popup={
        <WheelDatePicker
          title={typeof field.label === 'string' ? field.label : undefined}
          value={columnsType.map((type) => parts[type])}
          columnsType={columnsType}
          minDate={minDate}
          maxDate={maxDate}
          onConfirm={({ selectedValues }) => {
            const format = columnsType.map((type) => formats[type]).join('-');
            onChange?.(dayjs(dateOf(selectedValues)).format(format));
          }}
        />
      }
    />
  );
}

/** A form row to choose a date. A `CellGroup` recognises its cells by `isCell`. */
export const DateField = Object.assign(DateRow, { isCell: true });
