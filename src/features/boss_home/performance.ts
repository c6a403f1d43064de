import type { StorePart } from '#store/create_store.ts';
import { Line, requestWorkers } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';
import { PerformanceAction } from './boss_groups';
import { LEADERBOARD_PAGE, type LeaderboardRow, ZidezUvazApi } from './store_sales';

const ranking = {
  line: new Line(),
  call: (query: any) =>
    query.currentTab === 'store' ? ZidezUvazApi.storeQuery(query) : ZidezUvazApi.staffQuery(query),
  done: (answer: object, params: object) => ({ ...answer, params }),
};

export const { load: watchLoadPerformance, loadMore: watchLoadMorePerformance } = requestWorkers(
  PerformanceAction,
  'Performance',
  { ...ranking, pageSize: LEADERBOARD_PAGE },
);

/** A refresh says itself how many rows it wants. */
export const { refresh: watchRefreshPerformance } = requestWorkers(
  PerformanceAction,
  'Performance',
  ranking,
);

export const performance = listSlice<typeof PerformanceAction, LeaderboardRow, 'items'>(
  PerformanceAction,
  'Performance',
  { field: 'items', keepOnLoad: true, noError: false },
);

export const performancePart: StorePart = {
  reducers: { performance },
  listeners: [watchLoadPerformance, watchRefreshPerformance, watchLoadMorePerformance],
};
