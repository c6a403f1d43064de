import { loadsList } from '#store/loads.ts';
import { type LeaderboardQuery, ZidezUvazApi } from './store_sales';

/** The leaderboard of shops or guides. */
export const performance = loadsList(
  'Performance',
  (query: LeaderboardQuery) =>
    query.currentTab === 'store' ? ZidezUvazApi.storeQuery(query) : ZidezUvazApi.staffQuery(query),
  { pageSize: 5, keepOnLoad: true },
);
