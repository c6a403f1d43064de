import dayjs from 'dayjs';

/** The first day of a month ("2024-05") and its last one so far, as "2024-05-01". */
export function periodOf(month: string): { begin_date: string; end_date: string } {
  const first = dayjs(`${month.slice(0, 7)}-01`);
  const end = first.isSame(dayjs(), 'month') ? dayjs() : first.endOf('month');
  return { begin_date: first.format('YYYY-MM-DD'), end_date: end.format('YYYY-MM-DD') };
}
