/*
 * Dates as the back-end writes them: days as "2024-05-01" or "20240501", months as "202405" or "2024-05".
 */

/** Writes 5 as "05". */
export const twoDigits = (value: number) => String(value).padStart(2, '0');

const monthText = (date: Date, separator: string) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1)].join(separator);
const dayText = (date: Date, separator: string) =>
  [monthText(date, separator), twoDigits(date.getDate())].join(separator);

/** Removes the dashes of a date. */
export const plainDate = (date = '') => date.replaceAll('-', '');

/** Writes "20240501" as "2024-05-01". */
export const dashedDate = (date: string) =>
  `${date.slice(0, 4)}-${date.slice(4, 6)}-${date.slice(6)}`;

/** Today, or the day `offset` days later: "2024-05-01", or "20240501" with an empty separator. */
export function day(offset = 0, separator = '-'): string {
  const date = new Date();
  date.setDate(date.getDate() + offset);
  return dayText(date, separator);
}

/** This month, or the month `offset` months later: "202405", or "2024-05" with a dash as separator. */
export function month(offset = 0, separator = ''): string {
  const now = new Date();
  return monthText(new Date(now.getFullYear(), now.getMonth() + offset, 1), separator);
}

/** The current time: "2024-05-01 16:20:00". */
export const now = () => `${day()} ${new Date().toTimeString().slice(0, 8)}`;

/** Reads the numbers in a month or a date. */
function partsOf(date: string) {
  const plain = plainDate(date);
  return {
    year: Number(plain.slice(0, 4)),
    month: Number(plain.slice(4, 6)),
    dayOfMonth: Number(plain.slice(6, 8)),
  };
}

const separatorOf = (date: string) => (date.includes('-') ? '-' : '');

/** Adds days to a date. The result has dashes if the date has them. */
export function addDays(date: string, days: number): string {
  const { year, month, dayOfMonth } = partsOf(date);
  return dayText(new Date(year, month - 1, dayOfMonth + days), separatorOf(date));
}

/** Adds months to a month or a date. The result may be "2024-02-31", which still works as the end of a range. */
export function addMonths(date: string, months: number): string {
  const { year, month } = partsOf(date);
  const newMonth = monthText(new Date(year, month - 1 + months, 1), separatorOf(date));
  const restOfDate = date.slice(newMonth.length);
  return newMonth + restOfDate;
}

/** The days of a month such as "202405", without those after today: "20240501", "20240502", … */
export function daysUntilToday(yearMonth: string): string[] {
  const { year, month } = partsOf(yearMonth);
  const length = new Date(year, month, 0).getDate();
  return Array.from({ length }, (_, index) => yearMonth + twoDigits(index + 1)).filter(
    (date) => date <= day(0, ''),
  );
}

/**
 * Tests whether something happened on the days that a request asks for. Takes a day with or without dashes, or a
 * time such as "2024-05-01 16:20:00".
 */
export type DateFilter = (time: string) => boolean;

const dayOf = (time: string) => plainDate(time).slice(0, 8);

/** Accepts the days of a month or year, or a single day. */
export function inPeriod(period: string): DateFilter {
  const start = plainDate(period);
  return (time) => dayOf(time).startsWith(start);
}

/** Accepts the days from the first to the last. A request without a last day gets nothing. */
export function inRange(first?: string, last?: string): DateFilter {
  const [from, to] = [plainDate(first), plainDate(last)];
  return (time) => dayOf(time) >= from && dayOf(time) <= to;
}

/** Compares rows by a date or time: `trades.sort(newestFirst('created_at'))`. */
export const newestFirst =
  <Key extends string>(key: Key) =>
  (one: Record<Key, string>, other: Record<Key, string>) =>
    other[key].localeCompare(one[key]);
