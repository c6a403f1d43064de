import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { DateRanges } from './date_ranges';
import { getByScope, rangeParameters } from './paths';
import { salesStatistics } from './records';
import { ShopDataActions } from './shop_data_actions';

const { StatisticAction } = ShopDataActions;

const isCurrentMonth = (range?: unknown) => range === DateRanges.CURRENT_MONTH;

/** Loads the statistics of a period. Each slice below reads the answers for its own period. */
const requests = loadsRecord(
  StatisticAction,
  'Statistics',
  getByScope(salesStatistics, 'statistics.json', rangeParameters),
  {
    field: 'data',
    empty: null,
    keepOnLoad: true,
    done: (data, { dateRange }) => ({ data, dateRange }),
    fail: ({ message }, { dateRange }) => ({ error: message, dateRange }),
    // A request for another period must not cancel the one for the current month.
    keyOf: ({ dateRange }) => (isCurrentMonth(dateRange) ? 'month' : 'period'),
  },
);
const reducer = requests.reducers.statistics!;
type StatisticsReducer = typeof reducer;
const { load } = requests;

/** Ignores answers for another period than the one requested last. */
const periodReducer: StatisticsReducer = (state, action) => {
  const isAnswer = action.type !== load.type;
  const isOtherPeriod = action.dateRange !== state?.request?.dateRange;
  return state && isAnswer && isOtherPeriod ? state : reducer(state, action);
};
/** The statistics of the chosen period. */
export const statistics = { reducers: { statistics: periodReducer }, load };

/** Ignores requests and answers for other periods than the current month. */
const monthReducer: StatisticsReducer = (state, action) =>
  state && !isCurrentMonth(action.dateRange) ? state : reducer(state, action);
/** The statistics of the current month. Their `conclusions` are shown for every chosen period. */
export const monthStatistics = { reducers: { monthStatistics: monthReducer }, load };

export const statisticsPart: StorePart = {
  parts: [statistics, monthStatistics],
  listeners: requests.listeners,
};
