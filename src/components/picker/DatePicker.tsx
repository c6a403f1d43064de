import { CalendarPicker, type CalendarPickerProps } from '../calendar/CalendarPicker';
import { WheelDatePicker, type WheelDatePickerProps } from './WheelDatePicker';

export type DatePickerProps =
  CalendarPickerProps | (WheelDatePickerProps & { minMonth?: undefined });

/** Chooses a day in a calendar when it is given months, else a date on wheels. Both open with `show`. */
export function DatePicker(props: DatePickerProps) {
  return props.minMonth !== undefined ? (
    <CalendarPicker {...props} />
  ) : (
    <WheelDatePicker {...props} />
  );
}
