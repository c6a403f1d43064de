import dayjs from 'dayjs';
import { type Id, isSameId } from '#store/answer.ts';
import type { SwimSession, SwimShop } from './records';

/** Returns the chosen shop, or the first shop with pools if none is chosen. */
export const findCurrentShop = (shops: SwimShop[], chosenId: Id | null): SwimShop | undefined =>
  shops.find(({ id }) => isSameId(id, chosenId)) ?? shops.find(({ has_pools }) => has_pools);

/** The next session to begin, or the last one of the day. */
export function nextSession(sessions: SwimSession[], now = new Date()): SwimSession | undefined {
  const time = dayjs(now).format('HH:mm');
  return sessions.find(({ begin_time }) => begin_time > time) ?? sessions.at(-1);
}

/** The date ranges that `parseDateRange` knows. Weeks begin on Monday. The current week and month end today. */
export const SwimDateRangeKeys = {
  CURRENT_DAY: 'CURRENT_DAY',
  NEXT_DAY: 'NEXT_DAY',
  CURRENT_WEEK: 'CURRENT_WEEK',
  LAST_WEEK: 'LAST_WEEK',
  CURRENT_MONTH: 'CURRENT_MONTH',
  LAST_MONTH: 'LAST_MONTH',
} as const;

/** A single `date`, or a range. Dates have the format "2024-06-16". */
interface DateRange {
  date?: string;
  startDate?: string;
  endDate?: string;
}

const formatDate = (date: dayjs.Dayjs) => date.format('YYYY-MM-DD');

export function parseDateRange(key: 'CURRENT_DAY' | 'NEXT_DAY', now?: Date): { date: string };
/** Returns undefined if the key isn't one of `SwimDateRangeKeys`. */
export function parseDateRange(key: string, now?: Date): DateRange | undefined;
export function parseDateRange(key: string, now = new Date()): DateRange | undefined {
  const today = dayjs(now);
  const monday = today.subtract((today.day() + 6) % 7, 'day');
  const firstOfMonth = today.startOf('month');
  const range = (start: dayjs.Dayjs, end: dayjs.Dayjs) => ({
    startDate: formatDate(start),
    endDate: formatDate(end),
  });
  switch (key) {
    case SwimDateRangeKeys.CURRENT_DAY:
      return { date: formatDate(today) };
    case SwimDateRangeKeys.NEXT_DAY:
      return { date: formatDate(today.add(1, 'day')) };
    case SwimDateRangeKeys.CURRENT_WEEK:
      return range(monday, today);
    case SwimDateRangeKeys.LAST_WEEK:
      return range(monday.subtract(7, 'day'), monday.subtract(1, 'day'));
    case SwimDateRangeKeys.CURRENT_MONTH:
      return range(firstOfMonth, today);
    case SwimDateRangeKeys.LAST_MONTH:
      return range(firstOfMonth.subtract(1, 'month'), firstOfMonth.subtract(1, 'day'));
  }
}
