import { useEffect, useState } from 'react';
import { useRememberedChoices } from '#shell/remembered_choice.ts';
import {
  dateFieldOf,
  defaultFilter,
  type LeaderboardTab,
  type Order,
  opposite,
  type Period,
  queryOf,
  type SortKey,
} from './filter';

const rememberedFields = ['daySort', 'monthSort', 'monthType'] as const;

/**
 * The filter of a leaderboard. The phone remembers the order under the names in `keys`, an object that must stay the
 * same from render to render.
 */
export function useLeaderboardFilter(
  firstTab: LeaderboardTab,
  keys: Record<(typeof rememberedFields)[number], string>,
) {
  const choices = useRememberedChoices();
  const [filter, setFilter] = useState(() => ({ ...defaultFilter(), currentTab: firstTab }));
  const [isRecalled, setRecalled] = useState(false);
  const isMonth = filter.period === 'month';

  useEffect(() => {
    const recall = async () => {
      const order = {
        daySort: await choices.recall<Order>(keys.daySort, 'asc', 'desc'),
        monthSort: await choices.recall<Order>(keys.monthSort, 'asc', 'desc'),
        monthType: await choices.recall<SortKey>(keys.monthType, 'sales', 'sales_progress'),
      };
      setFilter((old) => ({ ...old, ...order }));
      setRecalled(true);
    };
    void recall();
  }, [keys]);

  function chooseTab(currentTab: LeaderboardTab) {
    // Guides have no targets to sort by, so an open month returns to the default order. The phone doesn't remember it,
    // as the user hasn't chosen it.
    const { monthType, monthSort } = currentTab === 'staff' && isMonth ? defaultFilter() : filter;
    setFilter({ ...filter, monthType, monthSort, currentTab });
  }

  /** Each press on a sort button reverses the order, also when it changes the key. */
  function sort(key: SortKey) {
    const next = isMonth
      ? { ...filter, monthType: key, monthSort: opposite(filter.monthSort) }
      : { ...filter, daySort: opposite(filter.daySort) };
    setFilter(next);
    for (const name of rememberedFields) choices.remember(keys[name], next[name]);
  }

  return {
    filter,
    /** False until the remembered order is read. */
    query: isRecalled && queryOf(filter),
    chooseTab,
    choosePeriod: (period: Period) => setFilter({ ...filter, period }),
    chooseDate: (date: string) =>
      setFilter({ ...filter, [dateFieldOf(filter.period).field]: date }),
    sort,
  };
}
