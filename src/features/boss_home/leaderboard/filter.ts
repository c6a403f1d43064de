import dayjs from 'dayjs';

export type LeaderboardTab = 'store' | 'staff';
export type Period = 'day' | 'month';
export type Order = 'asc' | 'desc';
/** Sorts by sales, or by the reached part of the month's sales target. */
export type SortKey = 'sales' | 'sales_progress';

export interface Filter {
  currentTab: LeaderboardTab;
  period: Period;
  currentDate: string;
  currentMonth: string;
  daySort: Order;
  monthSort: Order;
  /** What a month is sorted by. Days are always sorted by sales. */
  monthType: SortKey;
}

/** The filter's field for the chosen day or month, and its date format. */
export const dateFieldOf = (period: Period) =>
  period === 'month'
    ? ({ field: 'currentMonth', format: 'YYYY-MM' } as const)
    : ({ field: 'currentDate', format: 'YYYY-MM-DD' } as const);

export const defaultFilter = (): Filter => ({
  currentTab: 'store',
  period: 'day',
  currentDate: dayjs().format('YYYY-MM-DD'),
  currentMonth: dayjs().format('YYYY-MM'),
  daySort: 'asc',
  monthSort: 'asc',
  monthType: 'sales',
});

export const opposite = (order: Order): Order => (order === 'asc' ? 'desc' : 'asc');

/** The key to sort by. Only shops have targets, and only for months; all else is sorted by sales. */
export const sortKeyOf = ({ currentTab, period, monthType }: Filter): SortKey =>
  currentTab === 'store' && period === 'month' ? monthType : 'sales';

export const queryOf = (filter: Filter) => ({
  currentTab: filter.currentTab,
  date_type: filter.period,
  date: filter[dateFieldOf(filter.period).field],
  sort_key: sortKeyOf(filter),
  sort_value: filter.period === 'month' ? filter.monthSort : filter.daySort,
});
