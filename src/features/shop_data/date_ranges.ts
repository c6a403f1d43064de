import dayjs, { type Dayjs } from 'dayjs';

/** The ranges that figures can be queried for. The current month and week end today. */
export const DateRanges = {
  CURRENT_MONTH: 'CURRENT_MONTH',
  CURRENT_WEEK: 'CURRENT_WEEK',
  LAST_MONTH: 'LAST_MONTH',
  LAST_WEEK: 'LAST_WEEK',
  /** Days picked in a calendar. */
  CUSTOM: 'CUSTOM',
  TODAY: 'TODAY',
  YESTERDAY: 'YESTERDAY',
  RECENTLY_THIRTY_DAY: 'RECENTLY_THIRTY_DAY',
  /** The user's own records of all time. */
  MINE: 'MINE',
} as const;
export type DateRange = keyof typeof DateRanges;

/** Days as "2024-05-01". */
export interface Period {
  startDate: string;
  endDate: string;
}

const mondayOf = (date: Dayjs) => date.subtract((date.day() + 6) % 7, 'day');

/** The first and last day of a range that is a month or a week; undefined for other ranges. */
export function parseDateRange(range?: string | null): Period | undefined {
  const today = dayjs();
  const lastMonth = today.subtract(1, 'month');
  const monday = mondayOf(today);
  const days: Record<string, [Dayjs, Dayjs]> = {
    CURRENT_MONTH: [today.startOf('month'), today],
    CURRENT_WEEK: [monday, today],
    LAST_MONTH: [lastMonth.startOf('month'), lastMonth.endOf('month')],
    LAST_WEEK: [monday.subtract(7, 'day'), monday.subtract(1, 'day')],
  };
  const [start, end] = days[range ?? ''] ?? [];
  return start && end
    ? { startDate: start.format('YYYY-MM-DD'), endDate: end.format('YYYY-MM-DD') }
    : undefined;
}

/** The month of a range, such as "202405"; undefined if the range isn't a month. */
export function monthOf(range: string = DateRanges.CURRENT_MONTH): string | undefined {
  if (range === DateRanges.CURRENT_MONTH) return dayjs().format('YYYYMM');
  if (range === DateRanges.LAST_MONTH) return dayjs().subtract(1, 'month').format('YYYYMM');
}
