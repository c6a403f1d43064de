import { useEffect, useState } from 'react';
import {
  datesOf,
  firstFilter,
  flip,
  type LeaderboardFilter,
  type LeaderboardTab,
  type MonthType,
  type Order,
  type Period,
  queryOf,
} from '#features/boss_home/leaderboard/filter.ts';
import { useRememberedChoices } from '#shell/remembered_choice.ts';
import { Dudod } from '#shell/services/device.ts';

/** The filter of the leaderboard. The phone remembers the order for the next time. */
export function useLeaderboardFilter() {
  const choices = useRememberedChoices();
  const [filter, setFilter] = useState(firstFilter);
  const [isRecalled, setRecalled] = useState(false);
  const isMonth = filter.period === 'month';

  useEffect(() => {
    const recall = async () => {
      const remembered = {
        daySort: await choices.recall<Order>('daySort', 'asc', 'desc'),
        monthSort: await choices.recall<Order>('monthSort', 'asc', 'desc'),
        monthType: await choices.recall<MonthType>('monthType', 'sales', 'sales_progress'),
      };
      setFilter((old) => ({ ...old, ...remembered }));
      setRecalled(true);
    };
    void recall();
  }, []);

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
    for (const name of ['daySort', 'monthSort', 'monthType'] as const) {
      choices.remember(name, next[name]);
    }
    reportSort(filter, monthType);
  }

  return {
    filter,
    // An empty code stands for all shops.
    query: isRecalled && { ...queryOf(filter), shop_codes: '' },
    chooseTab,
    choosePeriod: (period: Period) => setFilter({ ...filter, period }),
    chooseDate: (date: string) => setFilter({ ...filter, [datesOf(filter.period).field]: date }),
    sort,
  };
}

/** Reports a press on an order, with the direction before it. */
function reportSort(before: LeaderboardFilter, monthType: MonthType) {
  const isMonth = before.period === 'month';
  const isReach = monthType === 'sales_progress';
  const direction = (isMonth ? before.monthSort : before.daySort) === 'asc' ? '升序' : '降序';
  const who = before.currentTab === 'store' ? 'shop' : 'staff';
  Dudod.uploadDudodInfo(`reorder_${who}_kpi_leaderboard`, {
    mode: isReach ? '' : isMonth ? '月' : '日',
    order_by: (isReach ? '销售达成' : '销售额') + direction,
  });
}
