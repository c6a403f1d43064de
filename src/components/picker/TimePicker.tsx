import type { Ref } from 'react';
import { MultiPicker, type PickerRef } from './Picker';

interface TimePickerProps {
  ref?: Ref<PickerRef>;
  title?: string;
  /** A time such as "07:45:00" or "07:45". */
  value?: string | null;
  /** Called with a time such as "07:45:00". */
  onChange: (time: string) => void;
}

const numbers = (count: number, unit: string) =>
  Array.from({ length: count }, (_, number) => {
    const value = String(number).padStart(2, '0');
    return { value, text: value + unit };
  });
const wheels = [numbers(24, '时'), numbers(60, '分')];

/** Cuts a time of day to hours and minutes. */
export const shortTime = (time?: string | null) => (time ?? '').slice(0, 5);

/** A picker for a time of day. It opens with `show()`. */
export const TimePicker = ({ value, onChange, ...sheet }: TimePickerProps) => (
  <MultiPicker
    {...sheet}
    columns={wheels}
    value={shortTime(value).split(':')}
    onConfirm={({ selectedValues }) => onChange(`${selectedValues.join(':')}:00`)}
  />
);
