/*
 * Loads figures, rewards and a shop's rank into the store. `totalsCall` and `tableCall` turn a
 * path and a list of filter names into a call, and the loaders tie each call to its actions and
 * its slice. Tables are paged, totals are not. Where a plain call isn't enough, a loader wraps it:
 * `taskStatistics` chooses between two calls, `resultData` takes one row out of a list, and
 * `overview` adds a notice in words to the rank.
 */
import {
  performRow,
  rewardFigures,
  type ShopRanking,
  shareStatistics,
  shopFigures,
  shopRanking,
  shopReward,
  staffFigures,
  staffReward,
  type TaskFigures,
  taskFigures,
} from '#features/share_tasks/figures.ts';
import { noop } from '#shell/common/noop.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Id, page, type Shape } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import {
  type DateSpan,
  OverviewAction,
  PerformDetailAction,
  ResultDataAction,
  RewardAction,
  RewardByStaffAction,
  StatisticsAction,
  StatisticsByShopAction,
  StatisticsByStaffAction,
  TaskStatisticsAction,
} from './actions';
import { shareCall } from './share_path';

/**
 * These names are also the names of the fields sent. For `{ shop_id: 101, staff_id: 7, date }`, a
 * call that lists only `shop_id` sends the shop and the dates, and silently drops the staff
 * member. A new filter must therefore be added here and to each call that needs it.
 */
type Filter = 'shop_id' | 'staff_id' | 'task_id' | 'shared' | 'with_ranking';
type StatisticsQuery = { [Name in Filter]?: unknown } & { date?: DateSpan };

/** Picks the fields that a call sends: the given filters, and the dates. */
const filterBy =
  (...filters: Filter[]) =>
  (query: StatisticsQuery) => ({
    ...Object.fromEntries(filters.map((name) => [name, query[name]])),
    ...query.date,
  });

/** Declares a call that answers with one record of figures. */
const totalsCall = <Figures extends Shape>(figures: Figures, path: string, ...filters: Filter[]) =>
  shareCall<StatisticsQuery>(`GET ${path}`, { query: filterBy(...filters) }).answers(figures);

/** Declares a call that answers with a page of a table. */
const tableCall = <Row>(row: Shape<Row>, path: string, ...filters: Filter[]) =>
  shareCall<StatisticsQuery>(`GET ${path}`, { query: filterBy(...filters), paged: true }).answers(
    page(row),
  );

// Figures of the organisation, its shops and its staff.

export const statistics = loadsRecord(
  StatisticsAction,
  'Statistics',
  totalsCall(shareStatistics, 'staff_tasks/statistics', 'shop_id'),
  { keepOnLoad: true },
);
/**
 * `sliceName` sets the key in the store, which here differs from the name passed for the actions.
 */
export const shopData = loadsList(
  StatisticsByShopAction,
  'StatisticsByShop',
  tableCall(shopFigures, 'staff_tasks/statistics_by_shop', 'shop_id', 'with_ranking'),
  { sliceName: 'shopData', pageSize: 10, keepOnLoad: true },
);
export const staffData = loadsList(
  StatisticsByStaffAction,
  'StatisticsByStaff',
  tableCall(staffFigures, 'staff_tasks/statistics_by_staff', 'staff_id', 'shop_id'),
  { sliceName: 'staffData', keepOnLoad: true },
);

// Figures of the tasks.

const queryByTask = tableCall(taskFigures, 'tasks/statistics', 'task_id');
/**
 * Its rows have the same shape as those of `queryByTask`, so both calls can fill the same slice.
 */
const queryByTaskAndShop = tableCall(taskFigures, 'tasks/statistics_by_shop', 'task_id', 'shop_id');

/**
 * A chosen shop counts only with `spread`, because `queryByTask` doesn't send `shop_id`.
 */
export const taskStatistics = loadsList(
  TaskStatisticsAction,
  'TaskStatistics',
  // `spread` asks for a row for each shop.
  (query) => (query.spread ? queryByTaskAndShop(query) : queryByTask(query)),
  { pageSize: 10, keepOnLoad: true },
);
export const performDetail = loadsList(
  PerformDetailAction,
  'PerformDetail',
  tableCall(performRow, 'tasks/statistics_by_staff', 'task_id', 'staff_id', 'shop_id', 'shared'),
  { keepOnLoad: true },
);

/** The figures of one task. The answer is a list, of which the first row counts. */
const queryTaskFigures = shareCall<DateSpan & { task_id: Id }>('GET tasks/statistics', {
  // The call isn't `paged`, so `shareCall` would ignore a `sort` in the query. The order is
  // written as a finished field instead, and it asks for the highest share ratio first.
  query: ({ start_date, end_date, task_id }) => ({
    start_date,
    end_date,
    task_id,
    'sort[share_ratio]': 'desc',
  }),
}).answers(page(taskFigures));

export const resultData = loadsRecord(
  ResultDataAction,
  'ResultData',
  async ({ refreshType, ...query }): Promise<TaskFigures> => {
    // Only a refresh by click shows the waiting toast. In other cases `noop` takes its place, so
    // the cleanup needs no condition.
    const hideToast = refreshType === 'click' ? Toast.waiting('刷新中...') : noop;
    try {
      // The `await` has to stay inside the `try`. Without it `finally` would hide the toast before
      // the answer arrives.
      return (await queryTaskFigures(query)).records[0] ?? {};
    } finally {
      // This runs after a failure too, and the error then goes on to `onFailure`.
      hideToast();
    }
  },
  {
    keepOnLoad: true,
    // `type` is that of the action that started the load, which tells a refresh from a first load.
    onFailure: ({ message }, { type }: { type: string }) => {
      const isRefresh = type === ResultDataAction.refreshResultData.type;
      // The screen itself shows that the first load has failed.
      if (isRefresh) Notification.alert({ message: message || '刷新失败', okText: '确认' });
    },
  },
);

// Rewards of the organisation, its shops and its staff.

export const reward = loadsRecord(
  RewardAction,
  'Reward',
  totalsCall(rewardFigures, 'tasks/reward_statistics'),
  { keepOnLoad: true },
);
/**
 * It shares `RewardAction` with `reward`, and the name 'RewardTable' keeps the two apart.
 */
export const rewardTable = loadsList(
  RewardAction,
  'RewardTable',
  tableCall(shopReward, 'tasks/reward_statistics_by_shop', 'shop_id'),
  { keepOnLoad: true },
);
export const rewardsByStaff = loadsList(
  RewardByStaffAction,
  'RewardByStaff',
  tableCall(staffReward, 'tasks/reward_statistics_by_staff', 'staff_id', 'shop_id'),
  { sliceName: 'rewardStaff', pageSize: 10, keepOnLoad: true },
);

// A shop's rank.

const queryRanking = shareCall<{ shop_id: Id; month: string }>('GET staff_tasks/ranking_by_month', {
  query: ({ shop_id, month }) => ({ shop_id, month }),
}).answers(shopRanking);

export const overview = loadsRecord(OverviewAction, 'Overview', async (query) => {
  const ranking = await queryRanking(query);
  // `notice` is undefined if the shop has no rank for the month.
  return { ...ranking, notice: rankingNotice(ranking) };
});

/** Explains a shop's rank. The screen adds a link to the other shops at the end. */
export function rankingNotice(ranking: ShopRanking): string | undefined {
  const { current_month, current_month_top, current_month_bottom, last_month } = ranking;
  if (!current_month) return undefined;
  const rank = current_month.index;
  const seeOthers = '去看看其他门店效果吧  ';
  // The top is tested before the bottom, so a shop that is both, such as the only one, reads that
  // it is the best.
  if (rank === current_month_top?.index) return `您的门店分析执行效果最好，${seeOthers}`;
  // A ratio of 0.9567 becomes "95.67", and a missing one "0.00".
  const topRatio = ((current_month_top?.ratio ?? 0) * 100).toFixed(2);
  const topShopText = `员工执行效率最好的门店有${topRatio}%，`;
  if (rank === current_month_bottom?.index) {
    return `${topShopText}您的门店是最差的了，好好努力哦，${seeOthers}`;
  }
  const change = rankChange(rank, last_month?.index);
  return `${topShopText}您的门店排在第${rank}名${change}，还需继续努力哦，${seeOthers}`;
}

/**
 * A smaller number is a better place: from 6 to 4 is a rise of 2, from 3 to 4 a drop of 1. Without
 * an earlier place the text is empty, and the notice reads on without a gap.
 */
function rankChange(rank: number, previousRank?: number): string {
  if (previousRank === undefined) return '';
  if (rank === previousRank) return '（和上月一至）';
  return rank < previousRank
    ? `（较上月上升${previousRank - rank}名）`
    : `（较上月下降${rank - previousRank}名）`;
}

export const statisticsPart: StorePart = {
  parts: [
    statistics,
    overview,
    shopData,
    staffData,
    taskStatistics,
    performDetail,
    resultData,
    reward,
    rewardTable,
    rewardsByStaff,
  ],
};
