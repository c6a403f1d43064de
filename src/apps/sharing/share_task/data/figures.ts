import dayjs from 'dayjs';
import type { DateSpan } from '#apps/sharing/tasks/actions.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney } from '#shell/common/money.ts';

/** A whole calendar month. */
export function monthPeriod(monthsAgo = 0): DateSpan {
  const month = dayjs().subtract(monthsAgo, 'month');
  return {
    start_date: month.startOf('month').format('YYYY-MM-DD'),
    end_date: month.endOf('month').format('YYYY-MM-DD'),
  };
}

/** `part` divided by `whole`, or 0 where `whole` is 0 or unknown. */
export const ratio = (part?: number, whole?: number): number =>
  Number(whole) ? Number(part ?? 0) / Number(whole) : 0;

/** Sales of so many fen: "1234.5". */
export const salesYuan = (fen?: number | null): string =>
  formatMoney(fen, { sign: '', digits: 1, commas: false });

export const count = (value?: number | null): string => Formatter.formatNumber(value);
