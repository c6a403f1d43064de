import dayjs from 'dayjs';
import { type Day, type DayCell, toDay } from './months';

/** How a cell is drawn. A day that isn't among the available ones is a "blockout". A plain day has no type. */
export type CellType = 'single' | 'first' | 'last' | 'between' | 'disabled' | 'blockout';

export interface DayRange {
  first?: Day;
  last?: Day;
}

export interface RangeRules {
  minDate?: Day;
  maxDate?: Day;
  /** Also allows the days between today and the chosen first day, even if they are before `minDate`. */
  ignoreMinDate?: boolean;
  /** If given, only these days can be chosen. */
  availableDates?: Day[];
}

const dayAfter = (day: Day) => toDay(dayjs(day).add(1, 'day'));

/** The range after a press on a day. The press sets the first day, the last day, or starts a new range. */
export function rangeAfterPress(
  { first, last }: DayRange,
  day: Day,
  availableDates?: Day[],
): DayRange {
  const isAvailable = (date: Day) => !availableDates || availableDates.includes(date);
  // Starts a new range. An unavailable day can be pressed only if the calendar opened with it in the range: then the
  // range is cleared.
  if (!first || last) return isAvailable(day) ? { first: day } : {};
  if (day < first) return { first: day };
  // The user can't choose a range that contains an unavailable day. The pressed day starts a new range instead.
  for (let date = dayAfter(first); date <= day; date = dayAfter(date)) {
    if (!isAvailable(date)) return { first: day };
  }
  return { first, last: day };
}

/** Tells how a cell is drawn while `range` is chosen. */
export function typeOfCell(
  { day, nextDay }: DayCell,
  range: DayRange,
  { minDate, maxDate, ignoreMinDate, availableDates }: RangeRules,
): CellType | undefined {
  const { first, last } = range;
  // The band of a range continues through the empty cells between two months.
  if (!day) return first && last && first < nextDay! && last >= nextDay! ? 'between' : undefined;
  if (day === first) return last && last !== first ? 'first' : 'single';
  if (day === last) return 'last';
  if (first && last && first < day && day < last) return 'between';
  if (availableDates && !availableDates.includes(day)) return 'blockout';
  if (maxDate && day > maxDate) return 'disabled';
  const isMinDateIgnored = ignoreMinDate && !!first && day < first && day > toDay(new Date());
  return minDate && day < minDate && !isMinDateIgnored ? 'disabled' : undefined;
}
