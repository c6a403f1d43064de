import dayjs from 'dayjs';

/** Returns the first and the last day of a month, such as "2024-05" or "2024-05-01". The current month ends today. */
export function periodOf(month: string): { begin_date: string; end_date: string } {
  const firstDay = dayjs(`${month.slice(0, 7)}-01`);
  const lastDay = firstDay.isSame(dayjs(), 'month') ? dayjs() : firstDay.endOf('month');
  return { begin_date: firstDay.format('YYYY-MM-DD'), end_date: lastDay.format('YYYY-MM-DD') };
}
