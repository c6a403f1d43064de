import { loadsList } from '#store/loads.ts';
import { LEADERBOARD_PAGE_SIZE, type LeaderboardQuery, ZidezUvazApi } from './store_sales';

/** The leaderboard of shops or guides. */
export const performance = loadsList(
  'Performance',
  (query: LeaderboardQuery) =>
    query.currentTab === 'store' ? ZidezUvazApi.storeQuery(query) : ZidezUvazApi.staffQuery(query),
  { pageSize: LEADERBOARD_PAGE_SIZE, keepOnLoad: true },
);
