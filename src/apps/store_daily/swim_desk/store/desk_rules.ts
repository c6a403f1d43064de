import dayjs from 'dayjs';
import { type Id, isSameId } from '#store/answer.ts';
import type { SwimReservationRecord, SwimSession, SwimShop } from './records';

/** The shop that was chosen, else the first with pools. */
export const shopOf = (shops: SwimShop[], id: Id | null): SwimShop | undefined =>
  shops.find((shop) => isSameId(shop.id, id)) ?? shops.find(({ has_pools }) => has_pools);

/** The next session to begin, or the last one of the day. */
export function nextSession(sessions: SwimSession[], now = new Date()): SwimSession | undefined {
  const time = dayjs(now).format('HH:mm');
  return sessions.find(({ begin_time }) => begin_time > time) ?? sessions.at(-1);
}

export const canContact = ({ state }: SwimReservationRecord) =>
  state === 'reserved' || state === 'reserving';
export const canSettle = ({ state }: SwimReservationRecord) => state === 'reserved';

const day = 'YYYY-MM-DD';

/** Date ranges, for `parseDateRange`. Weeks begin on Monday. */
export const SwimDateRangeKeys = {
  CURRENT_DAY: 'CURRENT_DAY',
  NEXT_DAY: 'NEXT_DAY',
  CURRENT_WEEK: 'CURRENT_WEEK',
  LAST_WEEK: 'LAST_WEEK',
  CURRENT_MONTH: 'CURRENT_MONTH',
  LAST_MONTH: 'LAST_MONTH',
} as const;

interface DateRange {
  date?: string;
  startDate?: string;
  endDate?: string;
}

export function parseDateRange(key: string, now = new Date()): DateRange | undefined {
  const today = dayjs(now);
  const monday = today.subtract((today.day() + 6) % 7, 'day');
  const range = (start: dayjs.Dayjs, end: dayjs.Dayjs) => ({
    startDate: start.format(day),
    endDate: end.format(day),
  });
  const lastMonth = today.startOf('month').subtract(1, 'month');
  const ranges: Record<string, () => DateRange> = {
    CURRENT_DAY: () => ({ date: today.format(day) }),
    NEXT_DAY: () => ({ date: today.add(1, 'day').format(day) }),
    CURRENT_WEEK: () => range(monday, today),
    LAST_WEEK: () => range(monday.subtract(7, 'day'), monday.subtract(1, 'day')),
    CURRENT_MONTH: () => range(today.startOf('month'), today),
    LAST_MONTH: () => range(lastMonth, lastMonth.endOf('month')),
  };
  return Object.hasOwn(ranges, key) ? ranges[key]!() : undefined;
}
