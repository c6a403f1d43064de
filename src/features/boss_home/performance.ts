import { loadsList } from '#store/loads.ts';
import { PerformanceAction } from './boss_groups';
import { LEADERBOARD_PAGE, type LeaderboardQuery, ZidezUvazApi } from './store_sales';

/** The leaderboard of shops or guides. Only a refresh says itself how many rows it wants. */
export const performance = loadsList(
  PerformanceAction,
  'Performance',
  ({ type, ...asked }: LeaderboardQuery & { type: string; currentTab?: string }) => {
    const isRefresh = type === PerformanceAction.refreshPerformance.type;
    const query = isRefresh ? asked : { ...asked, limit: LEADERBOARD_PAGE };
    return query.currentTab === 'store'
      ? ZidezUvazApi.storeQuery(query)
      : ZidezUvazApi.staffQuery(query);
  },
  {
    pageSize: LEADERBOARD_PAGE,
    field: 'items',
    keepOnLoad: true,
    noError: false,
    done: (answer, params) => ({ ...answer, params }),
  },
);
