import dayjs from 'dayjs';
import type { DateSpan } from '#apps/sharing/tasks/actions.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney } from '#shell/common/money.ts';

/** The first and the last day of a month. By default it is the current month. */
export function monthPeriod(monthsAgo = 0): DateSpan {
  const month = dayjs().subtract(monthsAgo, 'month');
  return {
    start_date: month.startOf('month').format('YYYY-MM-DD'),
    end_date: month.endOf('month').format('YYYY-MM-DD'),
  };
}

/** Divides `part` by `whole`. The result is 0 if `whole` is 0 or unknown. */
export const ratio = (part = 0, whole = 0): number => (whole ? part / whole : 0);

/** Writes sales in yuan with one decimal: 123450 fen as "1234.5". */
export const formatSales = (fen?: number | null): string =>
  formatMoney(fen, { sign: '', digits: 1, commas: false });

export const formatCount = (value?: number | null): string => Formatter.formatNumber(value);
