import dayjs from 'dayjs';

/** A day as "YYYYMMDD", so that days compare as texts. */
export type Day = string;

export const toDay = (date: dayjs.ConfigType) => dayjs(date).format('YYYYMMDD');

/** Reads a text such as "2024-03-08". Undefined if it is empty or no date. */
export const readDay = (text?: string | null): Day | undefined =>
  text && dayjs(text).isValid() ? toDay(text) : undefined;

export const writeDay = (day: Day) => dayjs(day).format('YYYY-MM-DD');
export const fullTitle = (day: Day) => dayjs(day).format('YYYY年M月D日');
export const dayTitle = (day: Day) => dayjs(day).format('M月D日');
export const weekdayTitle = (day: Day) => `星期${'日一二三四五六'[dayjs(day).day()]}`;

const firstOf = (month: string) => dayjs(`${month}01`);
const isMonth = (text?: string) => /^\d{4}(0[1-9]|1[0-2])$/.test(text ?? '');

/** All months from `minMonth` to `maxMonth`, as "YYYYMM". Invalid limits give one month. */
export function monthsBetween(minMonth?: string, maxMonth?: string): string[] {
  const months = [isMonth(minMonth) ? minMonth! : dayjs().format('YYYYMM')];
  while (isMonth(maxMonth) && months.at(-1)! < maxMonth!) {
    months.push(
      dayjs(`${months.at(-1)}01`)
        .add(1, 'month')
        .format('YYYYMM'),
    );
  }
  return months;
}

/** A cell in the grid of a month. */
export interface Cell {
  /** Undefined before the first and after the last day. */
  day?: Day;
  /** For an empty cell: the first day of the month whose start or end it fills. */
  border?: Day;
}

export function countWeeks(month: string): number {
  const first = firstOf(month);
  return Math.ceil((first.day() + first.daysInMonth()) / 7);
}

/** The weeks of a month, from Sunday to Saturday. */
export function weeksOf(month: string): Cell[][] {
  const first = firstOf(month);
  const days = first.daysInMonth();
  return Array.from({ length: countWeeks(month) }, (_, row) =>
    Array.from({ length: 7 }, (_, column) => {
      const date = row * 7 + column - first.day() + 1;
      if (date < 1) return { border: `${month}01` };
      if (date > days) return { border: toDay(first.add(1, 'month')) };
      return { day: month + String(date).padStart(2, '0') };
    }),
  );
}
