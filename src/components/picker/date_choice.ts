import type { WheelOption } from './wheel_motion';

const columns = ['year', 'month', 'day'] as const;
export type DateColumn = (typeof columns)[number];

interface DateLimits<Value> {
  min: Date;
  max: Date;
  /** Creates the options of a column for the numbers from `first` to `last`. */
  options(column: DateColumn, first: number, last: number): WheelOption<Value>[];
}

const partsOf = (date: Date): Record<DateColumn, number> => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

/**
 * Returns the years, months and days `offered` between two dates, and the `chosen` ones: those nearest to the wanted
 * date. For 31 February this is the 28th or 29th. A missing year, month or day is taken from `min`.
 */
export function dateChoice<Value>(
  wanted: Partial<Record<DateColumn, number>>,
  limits: DateLimits<Value>,
) {
  const min = partsOf(limits.min);
  const max = partsOf(limits.max);
  const offered = {} as Record<DateColumn, WheelOption<Value>[]>;
  const chosen = {} as Record<DateColumn, Value>;
  // A column is limited by `min` or `max` only while all columns before it are at that limit.
  let atMin = true;
  let atMax = true;
  for (const column of columns) {
    const first = atMin ? min[column] : 1;
    const last = atMax
      ? max[column]
      : lastInCalendar(column, Number(chosen.year), Number(chosen.month));
    offered[column] = limits.options(column, first, last);
    chosen[column] = nearest(offered[column], wanted[column] ?? min[column]);
    atMin &&= Number(chosen[column]) === min[column];
    atMax &&= Number(chosen[column]) === max[column];
  }
  return { offered, chosen };
}

/** Returns the last month of a year, or the last day of a month. */
function lastInCalendar(column: DateColumn, year: number, month: number) {
  if (column === 'month') return 12;
  // `Date` counts months from 0, so this is day 0 of the next month: the last day of this one.
  return new Date(year, month, 0).getDate();
}

/** Returns the value nearest to `wanted`, or undefined if there are no options. */
function nearest<Value>(options: WheelOption<Value>[], wanted: number): Value {
  const distance = (option: WheelOption<Value>) => Math.abs(Number(option.value) - wanted);
  return options.reduce(
    (best, option) => (distance(option) < distance(best) ? option : best),
    options[0]!,
  )?.value;
}

/** The numbers from `first` to `last`. */
export const numbers = (first: number, last: number) =>
  Array.from({ length: Math.max(0, last - first + 1) }, (_, i) => first + i);
