import { CalendarPicker, type CalendarPickerProps } from '../calendar/CalendarPicker';
import { WheelDatePicker, type WheelDatePickerProps } from './WheelDatePicker';

export type DatePickerProps =
  CalendarPickerProps | (WheelDatePickerProps & { minMonth?: undefined });

/** Chooses a day: in a calendar if `minMonth` is given, otherwise on wheels. Both open with `show()`. */
export function DatePicker(props: DatePickerProps) {
  return props.minMonth !== undefined ? (
    <CalendarPicker {...props} />
  ) : (
    <WheelDatePicker {...props} />
  );
}
