import type { WheelOption } from './wheel_motion';

const columns = ['year', 'month', 'day'] as const;
export type DateColumn = (typeof columns)[number];

interface DateLimits<Value> {
  min: Date;
  max: Date;
  /** Creates the options for the numbers from `first` to `last`. */
  options(column: DateColumn, first: number, last: number): WheelOption<Value>[];
}

const partsOf = (date: Date): Record<DateColumn, number> => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

/**
 * Works out the options of year, month and day between two dates, and chooses those nearest to the wanted date: a
 * month never gets a day that it doesn't have. Missing parts are taken from `min`.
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
    const all = {
      year: [min.year, max.year],
      month: [1, 12],
      day: [1, new Date(Number(chosen.year), Number(chosen.month), 0).getDate()],
    }[column] as [number, number];
    const first = atMin ? min[column] : all[0];
    const last = atMax ? max[column] : all[1];
    offered[column] = limits.options(column, first, last);
    chosen[column] = nearest(offered[column], wanted[column] ?? min[column]);
    atMin &&= Number(chosen[column]) === min[column];
    atMax &&= Number(chosen[column]) === max[column];
  }
  return { offered, chosen };
}

function nearest<Value>(options: WheelOption<Value>[], wanted: number): Value {
  const distance = (option: WheelOption<Value>) => Math.abs(Number(option.value) - wanted);
  return options.reduce(
    (best, option) => (distance(option) < distance(best) ? option : best),
    options[0]!,
  )?.value;
}

export const numbers = (first: number, last: number) =>
  Array.from({ length: Math.max(0, last - first + 1) }, (_, i) => first + i);
