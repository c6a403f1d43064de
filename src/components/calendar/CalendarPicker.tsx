import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type CalendarOptions,
  CalendarWindow,
  type CalendarWindowRef,
  ClearButton,
} from './CalendarWindow';
import { type Day, dayTitle, readDay, writeDay } from './months';

export interface CalendarPickerRef {
  open(): void;
  /** The same as `open`. */
  show(): void;
  /** Closes the calendar without reporting a day. */
  cancel(): void;
  /** The same as `cancel`. */
  hide(): void;
  /** Clears the chosen day. */
  clear(): void;
}

export interface CalendarPickerProps extends CalendarOptions {
  ref?: Ref<CalendarPickerRef>;
  /** The day that is chosen at first, as "YYYY-MM-DD". */
  date?: string | null;
  /** Called for each day pressed, as "YYYY-MM-DD". */
  onSelect?: (date: string) => void;
  /** Called with the chosen day, as "YYYY-MM-DD". */
  onConfirm?: (date: string) => void;
}

/** A full-screen calendar for one day. The chosen day is kept between openings. */
export function CalendarPicker({
  ref,
  date,
  onSelect,
  onConfirm,
  ...options
}: CalendarPickerProps) {
  const window = useRef<CalendarWindowRef>(null);
  const [chosenDay, setChosenDay] = useState<Day | undefined>(() => readDay(date));
  const clear = () => setChosenDay(undefined);
  useImperativeHandle(ref, () => {
    const open = () => window.current!.open(chosenDay);
    const { cancel } = window.current!;
    return { open, show: open, cancel, hide: cancel, clear };
  });
  return (
    <CalendarWindow
      {...options}
      ref={window}
      title={chosenDay ? dayTitle(chosenDay) : '选择日期'}
      clearButton={<ClearButton disabled={!chosenDay} onPress={clear} />}
      typeOf={({ day }) => (day && day === chosenDay ? 'single' : undefined)}
      onPressDay={(day) => {
        setChosenDay(day);
        onSelect?.(writeDay(day));
      }}
      canConfirm={!!chosenDay}
      onConfirm={() => chosenDay && onConfirm?.(writeDay(chosenDay))}
    />
  );
}
