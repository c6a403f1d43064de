import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { DateRanges } from './date_ranges';
import { ofRange, scoped } from './paths';
import { salesStatistics } from './records';
import { ShopDataActions } from './shop_data_actions';

const { StatisticAction } = ShopDataActions;

const isOfMonth = (range?: unknown) => range === DateRanges.CURRENT_MONTH;

/** One kind of request fills both slices. */
const asked = loadsRecord(
  StatisticAction,
  'Statistics',
  scoped(salesStatistics, 'statistics.json', ofRange),
  {
    field: 'data',
    empty: null,
    done: (answer, { dateRange }) => [answer, dateRange],
    fail: ({ message }, { dateRange }) => [message, dateRange],
    // A request for another period doesn't cancel that for the month.
    keyOf: ({ dateRange }) => (isOfMonth(dateRange) ? 'month' : 'period'),
  },
);
const reducer = asked.reducers.statistics!;
type Statistics = typeof reducer;
const { load } = asked;

/** The statistics of the period that was asked for last. */
const ofPeriod: Statistics = (state, action) => {
  const isLate = !!action.dateRange && action.dateRange !== state?.request?.dateRange;
  const asks = action.type === StatisticAction.loadStatistics.type;
  return state && isLate && !asks ? state : reducer(state, action);
};
export const statistics = { reducers: { statistics: ofPeriod }, load };

/** The statistics of this month, whose `conclusions` are always shown. */
const ofMonth: Statistics = (state, action) =>
  state && action.dateRange && !isOfMonth(action.dateRange) ? state : reducer(state, action);
export const monthStatistics = { reducers: { monthStatistics: ofMonth }, load };

export const statisticsPart: StorePart = {
  parts: [statistics, monthStatistics],
  listeners: asked.listeners,
};
