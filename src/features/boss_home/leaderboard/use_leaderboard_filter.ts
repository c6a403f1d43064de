import { useEffect, useState } from 'react';
import { useRememberedChoices } from '#shell/remembered_choice.ts';
import {
  datesOf,
  firstFilter,
  flip,
  type LeaderboardTab,
  type MonthType,
  type Order,
  type Period,
  queryOf,
} from './filter';

const remembered = ['daySort', 'monthSort', 'monthType'] as const;

/** The filter of a leaderboard. The phone remembers the order under `keys`, which must be a constant. */
export function useLeaderboardFilter(
  firstTab: LeaderboardTab,
  keys: Record<(typeof remembered)[number], string>,
) {
  const choices = useRememberedChoices();
  const [filter, setFilter] = useState(() => ({ ...firstFilter(), currentTab: firstTab }));
  const [isRecalled, setRecalled] = useState(false);
  const isMonth = filter.period === 'month';

  useEffect(() => {
    const recall = async () => {
      const order = {
        daySort: await choices.recall<Order>(keys.daySort, 'asc', 'desc'),
        monthSort: await choices.recall<Order>(keys.monthSort, 'asc', 'desc'),
        monthType: await choices.recall<MonthType>(keys.monthType, 'sales', 'sales_progress'),
      };
      setFilter((old) => ({ ...old, ...order }));
      setRecalled(true);
    };
    void recall();
  }, [keys]);

  function chooseTab(currentTab: LeaderboardTab) {
    // Guides have no targets to be sorted by.
    const bySales = { monthType: 'sales', monthSort: 'asc' } as const;
    setFilter({ ...filter, ...(currentTab === 'staff' && isMonth && bySales), currentTab });
  }

  function sort(monthType: MonthType) {
    const next = isMonth
      ? { ...filter, monthType, monthSort: flip(filter.monthSort) }
      : { ...filter, daySort: flip(filter.daySort) };
    setFilter(next);
    for (const name of remembered) choices.remember(keys[name], next[name]);
  }

  return {
    filter,
    /** False until the phone has told the order. */
    query: isRecalled && queryOf(filter),
    chooseTab,
    choosePeriod: (period: Period) => setFilter({ ...filter, period }),
    chooseDate: (date: string) => setFilter({ ...filter, [datesOf(filter.period).field]: date }),
    sort,
  };
}
