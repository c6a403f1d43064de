import dayjs from 'dayjs';

/** A day as "YYYYMMDD", so that days compare as texts. */
export type Day = string;

export const toDay = (date: dayjs.ConfigType) => dayjs(date).format('YYYYMMDD');

/** Reads a text such as "2024-03-08". An empty text, or one that is no date, gives undefined. */
export const readDay = (text?: string | null): Day | undefined =>
  text && dayjs(text).isValid() ? toDay(text) : undefined;

export const writeDay = (day: Day) => dayjs(day).format('YYYY-MM-DD');
export const fullTitle = (day: Day) => dayjs(day).format('YYYY年M月D日');
export const dayTitle = (day: Day) => dayjs(day).format('M月D日');
export const weekdayTitle = (day: Day) => `星期${'日一二三四五六'[dayjs(day).day()]}`;

const firstDayOf = (month: string) => dayjs(`${month}01`);
const isMonth = (text = ''): text is string => /^\d{4}(0[1-9]|1[0-2])$/.test(text);

/**
 * All months from `minMonth` to `maxMonth`, as "YYYYMM". An invalid `minMonth` stands for the current month. If
 * `maxMonth` is invalid, there is only one month.
 */
export function monthsBetween(minMonth?: string, maxMonth?: string): string[] {
  let month = isMonth(minMonth) ? minMonth : dayjs().format('YYYYMM');
  const last = isMonth(maxMonth) ? maxMonth : month;
  const months = [month];
  while (month < last) {
    month = firstDayOf(month).add(1, 'month').format('YYYYMM');
    months.push(month);
  }
  return months;
}

/** A cell in the grid of a month. Before the first and after the last day there are empty cells. */
export interface DayCell {
  /** Undefined for an empty cell. */
  day?: Day;
  /** For an empty cell, the first day after it. A range that begins earlier and reaches this day colours the cell. */
  nextDay?: Day;
}

export function countWeeks(month: string): number {
  const first = firstDayOf(month);
  return Math.ceil((first.day() + first.daysInMonth()) / 7);
}

/** The weeks of a month, from Sunday to Saturday. */
export function weeksOf(month: string): DayCell[][] {
  const first = firstDayOf(month);
  const days = first.daysInMonth();
  return Array.from({ length: countWeeks(month) }, (_, row) =>
    Array.from({ length: 7 }, (_, column) => {
      const date = row * 7 + column - first.day() + 1;
      if (date < 1) return { nextDay: `${month}01` };
      if (date > days) return { nextDay: toDay(first.add(1, 'month')) };
      return { day: month + String(date).padStart(2, '0') };
    }),
  );
}
