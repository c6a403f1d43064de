import dayjs from 'dayjs';

export type LeaderboardTab = 'store' | 'staff';
export type Period = 'day' | 'month';
export type Order = 'asc' | 'desc';
/** Ranks by sales, or by the reached part of the month's target. */
export type MonthType = 'sales' | 'sales_progress';

export interface LeaderboardFilter {
  currentTab: LeaderboardTab;
  period: Period;
  currentDate: string;
  currentMonth: string;
  daySort: Order;
  monthSort: Order;
  monthType: MonthType;
}

/** The field that holds a period's date, and how it is written. */
export const datesOf = (period: Period) =>
  period === 'month'
    ? ({ field: 'currentMonth', format: 'YYYY-MM' } as const)
    : ({ field: 'currentDate', format: 'YYYY-MM-DD' } as const);

export const firstFilter = (): LeaderboardFilter => ({
  currentTab: 'store',
  period: 'day',
  currentDate: dayjs().format('YYYY-MM-DD'),
  currentMonth: dayjs().format('YYYY-MM'),
  daySort: 'asc',
  monthSort: 'asc',
  monthType: 'sales',
});

export const flip = (order: Order): Order => (order === 'asc' ? 'desc' : 'asc');

/** Only the months of shops have targets. */
export const sortKeyOf = ({ currentTab, period, monthType }: LeaderboardFilter): MonthType =>
  currentTab === 'store' && period === 'month' ? monthType : 'sales';

export const queryOf = (filter: LeaderboardFilter) => ({
  currentTab: filter.currentTab,
  date_type: filter.period,
  date: filter[datesOf(filter.period).field],
  sort_key: sortKeyOf(filter),
  sort_value: filter.period === 'month' ? filter.monthSort : filter.daySort,
});
