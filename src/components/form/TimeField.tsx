import dayjs from 'dayjs';
import { shortTime, TimePicker } from '../picker/TimePicker';
import { Field, type FieldProps } from './Field';

export interface TimeFieldProps
  extends Omit<FieldProps, 'popup' | 'readonly' | 'isLink' | 'onChange'> {
  /** A time such as "07:45:00" or "07:45". */
  value?: string | null;
  /** Where the wheels open while there is no value. The current time by default. */
  defaultValue?: string;
  /** Called with a time such as "07:45:00". */
  onChange: (time: string) => void;
}

function TimeRow({ value, defaultValue, onChange, ...field }: TimeFieldProps) {
  return (
    <Field
      {...field}
      value={shortTime(value)}
      isLink
      readonly
      popup={
        <TimePicker
          title={typeof field.label === 'string' ? field.label : undefined}
          value={value}
          defaultValue={defaultValue ?? dayjs().format('HH:mm')}
          onChange={onChange}
        />
      }
    />
  );
}

/** A form row to choose a time of day. */
export const TimeField = Object.assign(TimeRow, { isCell: true });
