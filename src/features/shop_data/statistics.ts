import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { DateRanges } from './date_ranges';
import { ofRange, scoped } from './paths';
import { salesStatistics } from './records';
import { ShopDataActions } from './shop_data_actions';

const { StatisticAction } = ShopDataActions;

const isOfMonth = (range?: unknown) => range === DateRanges.CURRENT_MONTH;

/** Both slices below are filled by the same requests. */
const requests = loadsRecord(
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
const reducer = requests.reducers.statistics!;
type Statistics = typeof reducer;
const { load } = requests;

/** The statistics of the chosen period. Answers for another period are left out. */
const ofPeriod: Statistics = (state, action) => {
  const isLate = !!action.dateRange && action.dateRange !== state?.request?.dateRange;
  const isRequest = action.type === StatisticAction.loadStatistics.type;
  return state && isLate && !isRequest ? state : reducer(state, action);
};
export const statistics = { reducers: { statistics: ofPeriod }, load };

/** The statistics of this month. Its `conclusions` show whatever period is chosen. */
const ofMonth: Statistics = (state, action) =>
  state && action.dateRange && !isOfMonth(action.dateRange) ? state : reducer(state, action);
export const monthStatistics = { reducers: { monthStatistics: ofMonth }, load };

export const statisticsPart: StorePart = {
  parts: [statistics, monthStatistics],
  listeners: requests.listeners,
};
