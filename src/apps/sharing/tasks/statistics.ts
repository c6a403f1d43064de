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

type Filters = 'shop_id' | 'staff_id' | 'task_id' | 'shared' | 'with_ranking' | 'month';
type StatisticsQuery = { [Name in Filters]?: unknown } & { date?: DateSpan };

/** The parts of a query that a path takes: these filters and the dates. */
const by =
  (...names: Filters[]) =>
  (query: StatisticsQuery) => ({
    ...Object.fromEntries(names.map((name) => [name, query[name]])),
    ...query.date,
  });
const figures = <Read extends Shape>(read: Read, path: string, ...names: Filters[]) =>
  shareCall<StatisticsQuery>(`GET ${path}`, { query: by(...names) }).answers(read);
const rows = <Row>(row: Shape<Row>, path: string, ...names: Filters[]) =>
  shareCall<StatisticsQuery>(`GET ${path}`, { query: by(...names), paged: true }).answers(
    page(row),
  );

const tasksOfAllShops = rows(taskFigures, 'tasks/statistics', 'task_id');
const tasksByShop = rows(taskFigures, 'tasks/statistics_by_shop', 'task_id', 'shop_id');

const queryRanking = shareCall<{ shop_id: Id; month: string }>('GET staff_tasks/ranking_by_month', {
  query: by('shop_id', 'month'),
}).answers(shopRanking);

/** Explains a shop's rank. The screen adds a link to the other shops at the end. */
export function rankingNotice(ranking: ShopRanking): string | undefined {
  const { current_month, current_month_top, current_month_bottom, last_month } = ranking;
  if (!current_month) return undefined;
  const place = current_month.index;
  const look = '去看看其他门店效果吧  ';
  if (place === current_month_top?.index) return `您的门店分析执行效果最好，${look}`;
  const ratio = ((current_month_top?.ratio ?? 0) * 100).toFixed(2);
  const best = `员工执行效率最好的门店有${ratio}%，`;
  if (place === current_month_bottom?.index) {
    return `${best}您的门店是最差的了，好好努力哦，${look}`;
  }
  return `${best}您的门店排在第${place}名${moved(place, last_month?.index)}，还需继续努力哦，${look}`;
}

function moved(place: number, before?: number): string {
  if (before === undefined) return '';
  const places = before - place;
  if (places === 0) return '（和上月一至）';
  return places > 0 ? `（较上月上升${places}名）` : `（较上月下降${-places}名）`;
}

/** The figures of one task, in a list with one row. */
export const queryFigures = shareCall<DateSpan & { task_id: Id }>('GET tasks/statistics', {
  query: ({ start_date, end_date, task_id }) => ({
    start_date,
    end_date,
    task_id,
    'sort[share_ratio]': 'desc',
  }),
}).answers(page(taskFigures));

const keeps = { keepOnLoad: true };

export const statistics = loadsRecord(
  StatisticsAction,
  'Statistics',
  figures(shareStatistics, 'staff_tasks/statistics', 'shop_id'),
  keeps,
);
export const overview = loadsRecord(OverviewAction, 'Overview', async (query) => {
  const ranking = await queryRanking(query);
  return { ...ranking, notice: rankingNotice(ranking) };
});
export const shopData = loadsList(
  StatisticsByShopAction,
  'StatisticsByShop',
  rows(shopFigures, 'staff_tasks/statistics_by_shop', 'shop_id', 'with_ranking'),
  { as: 'shopData', pageSize: 10, ...keeps },
);
export const staffData = loadsList(
  StatisticsByStaffAction,
  'StatisticsByStaff',
  rows(staffFigures, 'staff_tasks/statistics_by_staff', 'staff_id', 'shop_id'),
  { as: 'staffData', ...keeps },
);
export const taskStatistics = loadsList(
  TaskStatisticsAction,
  'TaskStatistics',
  (query) => (query.spread ? tasksByShop(query) : tasksOfAllShops(query)),
  { pageSize: 10, ...keeps },
);
export const performDetail = loadsList(
  PerformDetailAction,
  'PerformDetail',
  rows(performRow, 'tasks/statistics_by_staff', 'task_id', 'staff_id', 'shop_id', 'shared'),
  keeps,
);
export const resultData = loadsRecord(
  ResultDataAction,
  'ResultData',
  async ({ refreshType, ...query }): Promise<TaskFigures> => {
    const hideToast = refreshType === 'click' ? Toast.waiting('刷新中...') : noop;
    try {
      return (await queryFigures(query)).records[0] ?? {};
    } finally {
      hideToast();
    }
  },
  {
    ...keeps,
    failed: ({ message }, { type }: { type: string }) => {
      if (type !== ResultDataAction.refreshResultData.type) return;
      Notification.alert({ message: message || '刷新失败', okText: '确认' });
    },
  },
);
/** The rewards of the organisation; those of each shop are a list of their own. */
export const reward = loadsRecord(
  RewardAction,
  'Reward',
  figures(rewardFigures, 'tasks/reward_statistics'),
  keeps,
);
export const rewardTable = loadsList(
  RewardAction,
  'RewardTable',
  rows(shopReward, 'tasks/reward_statistics_by_shop', 'shop_id'),
  keeps,
);
export const rewardStaff = loadsList(
  RewardByStaffAction,
  'RewardByStaff',
  rows(staffReward, 'tasks/reward_statistics_by_staff', 'staff_id', 'shop_id'),
  { as: 'rewardStaff', pageSize: 10, ...keeps },
);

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
    rewardStaff,
  ],
};
