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

const optionsFromZero = (count: number, unit: string) =>
  Array.from({ length: count }, (_, number) => {
    const value = String(number).padStart(2, '0');
    return { value, text: value + unit };
  });
const columns = [optionsFromZero(24, '时'), optionsFromZero(60, '分')];

/** Shortens "07:45:00" to "07:45". */
export const shortTime = (time?: string | null) => (time ?? '').slice(0, 5);

/** A picker for a time of day. It opens with `show()`. */
export const TimePicker = ({ value, onChange, ...sheet }: TimePickerProps) => (
  <MultiPicker
    {...sheet}
    columns={columns}
    value={shortTime(value).split(':')}
    onConfirm={({ selectedValues }) => onChange(`${selectedValues.join(':')}:00`)}
  />
);
