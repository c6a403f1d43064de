/*
 * Loads the figures of share tasks, shops, staff and rewards into the store. Slices and workers
 * are built in pairs from the same action and name, and `statisticsPart` bundles them. Most calls
 * come from two small builders, `figures` for a single record and `rows` for paged lists, which
 * send the filters they are given by name plus the date span. Two workers do more: the ranking
 * gains a sentence about the shop's place, and a task's result is the first row of a list.
 */
import { Toast } from '#components/popups/Toast.tsx';
import { noop } from '#shell/common/noop.ts';
import { Notification } from '#shell/services/notification.ts';
import type { StorePart } from '#store/create_store.ts';
import { toPage } from '#store/page.ts';
import { requestWorkers } from '#store/requests.ts';
import { listSlice, recordSlice } from '#store/slices.ts';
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
import type { Id, RewardFigures, ShareStatistics, ShopRanking, TaskFigures } from './records';
import { shareCall } from './share_path';

/**
 * These names become query keys exactly as written, so renaming one changes the request.
 */
type Filters = 'shop_id' | 'staff_id' | 'task_id' | 'shared' | 'with_ranking' | 'month';
type Asked = { [Name in Filters]?: unknown } & { date?: DateSpan };

/**
 * Picks the named filters and drops everything else: `by('shop_id')` turns `{ shop_id: 3, month: 5
 * }` into `{ shop_id: 3 }`. The fields of `date` are laid flat beside them; without a date nothing
 * is added.
 */
const by =
  (...names: Filters[]) =>
  (asked: Asked) => ({
    ...Object.fromEntries(names.map((name) => [name, asked[name]])),
    ...asked.date,
  });
const figures = <Answer>(path: string, needs: (keyof Answer & string)[], ...names: Filters[]) =>
  shareCall<Asked, Answer>(`GET ${path}`, { query: by(...names), needs });
/**
 * A filter that isn't named here never reaches the query, even if the request carries it.
 */
const rows = (path: string, ...names: Filters[]) =>
  shareCall<Asked>(`GET ${path}`, { query: by(...names), paged: true });

const tasksOfAllShops = rows('tasks/statistics', 'task_id');
const tasksByShop = rows('tasks/statistics_by_shop', 'task_id', 'shop_id');

export const statistics = recordSlice(StatisticsAction, 'Statistics', { keepOnLoad: true });
export const overview = recordSlice(OverviewAction, 'Overview');
export const shopData = listSlice(StatisticsByShopAction, 'StatisticsByShop', { keepOnLoad: true });
export const staffData = listSlice(StatisticsByStaffAction, 'StatisticsByStaff', {
  keepOnLoad: true,
});
export const taskStatistics = listSlice(TaskStatisticsAction, 'TaskStatistics', {
  keepOnLoad: true,
});
export const performDetail = listSlice(PerformDetailAction, 'PerformDetail', { keepOnLoad: true });
export const resultData = recordSlice(ResultDataAction, 'ResultData', { keepOnLoad: true });
/** The rewards of the organisation; those of each shop are a list of their own. */
export const reward = recordSlice(RewardAction, 'Reward', { keepOnLoad: true });
/**
 * Shares its action with `reward`; the second argument tells the two apart.
 */
export const rewardTable = listSlice(RewardAction, 'RewardTable', { keepOnLoad: true });
export const rewardStaff = listSlice(RewardByStaffAction, 'RewardByStaff', { keepOnLoad: true });

/**
 * The whole request may be passed in, since `by` takes only the shop and the month from it.
 */
const queryRanking = shareCall<{ shop_id: Id; month: string }, ShopRanking>(
  'GET staff_tasks/ranking_by_month',
  { query: by('shop_id', 'month'), needs: [] },
);

/** What a shop's place means. A link to the other shops stands right behind it. */
export function rankingNotice(ranking: ShopRanking): string | undefined {
  const { current_month, current_month_top, current_month_bottom, last_month } = ranking;
  if (!current_month) return undefined;
  // `Number` lets a place compare equal whether it arrives as 3 or "3".
  const place = Number(current_month.index);
  const look = '去看看其他门店效果吧  ';
  // Checked before the bottom place, so a shop that is both first and last, such as the only one,
  // gets the praise. Without a top shop the comparison is with NaN and fails.
  if (place === Number(current_month_top?.index)) return `您的门店分析执行效果最好，${look}`;
  // A share of 0.5 reads "50.00"; a missing one reads "0.00".
  const ratio = (Number(current_month_top?.ratio ?? 0) * 100).toFixed(2);
  const best = `员工执行效率最好的门店有${ratio}%，`;
  if (place === Number(current_month_bottom?.index)) {
    return `${best}您的门店是最差的了，好好努力哦，${look}`;
  }
  return `${best}您的门店排在第${place}名${moved(place, last_month?.index)}，还需继续努力哦，${look}`;
}

/**
 * Place 1 is the best, so a smaller number is a rise: from 5 to 3 gives 2 places up, from 3 to 5
 * gives -2, shown as 2 places down.
 */
function moved(place: number, before?: number): string {
  // Must come before the subtraction: null would count as place 0 and read as a fall.
  if (before == null) return '';
  const places = Number(before) - place;
  if (places === 0) return '（和上月一至）';
  return places > 0 ? `（较上月上升${places}名）` : `（较上月下降${-places}名）`;
}

/**
 * Expects the dates at the top level of the request, whereas `by` reads them from `date`.
 */
const queryTask = shareCall<DateSpan & { task_id: Id }>('GET tasks/statistics', {
  query: ({ start_date, end_date, task_id }) => ({
    start_date,
    end_date,
    task_id,
    'sort[share_ratio]': 'desc',
  }),
});

export const statisticsPart: StorePart = {
  reducers: {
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
  },
  listeners: [
    requestWorkers(StatisticsAction, 'Statistics', {
      call: figures<ShareStatistics>('staff_tasks/statistics', ['task_count'], 'shop_id'),
    }),
    requestWorkers(OverviewAction, 'Overview', {
      // The sentence is worked out once per load and stored with the ranking.
      call: async (asked) => {
        const ranking = await queryRanking(asked);
        return { ...ranking, notice: rankingNotice(ranking) };
      },
    }),
    requestWorkers(StatisticsByShopAction, 'StatisticsByShop', {
      pageSize: 10,
      call: rows('staff_tasks/statistics_by_shop', 'shop_id', 'with_ranking'),
    }),
    requestWorkers(StatisticsByStaffAction, 'StatisticsByStaff', {
      pageSize: 20,
      call: rows('staff_tasks/statistics_by_staff', 'staff_id', 'shop_id'),
    }),
    requestWorkers(TaskStatisticsAction, 'TaskStatistics', {
      pageSize: 10,
      // `spread` only chooses the path. Neither call names it as a filter, so it isn't sent.
      call: (asked) => (asked.spread ? tasksByShop(asked) : tasksOfAllShops(asked)),
    }),
    requestWorkers(PerformDetailAction, 'PerformDetail', {
      pageSize: 20,
      call: rows('tasks/statistics_by_staff', 'task_id', 'staff_id', 'shop_id', 'shared'),
    }),
    requestWorkers(ResultDataAction, 'ResultData', {
      call: async ({ refreshType, ...asked }): Promise<TaskFigures> => {
        // Only a refresh by click shows the waiting toast. Otherwise `noop` stands in, so the
        // cleanup needs no check.
        const hideToast = refreshType === 'click' ? Toast.waiting('刷新中...') : noop;
        try {
          // Without a matching row the result is an empty record, not undefined.
          return toPage<TaskFigures>(await queryTask(asked)).records[0] ?? {};
        } finally {
          // Runs after a failure too, so the waiting toast can't outlast the request.
          hideToast();
        }
      },
      // Only a failed refresh raises this alert; for other action types the handler returns
      // silently.
      failed: ({ message }, { type }) => {
        if (type !== ResultDataAction.refreshResultData.type) return;
        Notification.alert({ message: message || '刷新失败', okText: '确认' });
      },
    }),
    requestWorkers(RewardAction, 'Reward', {
      call: figures<RewardFigures>('tasks/reward_statistics', []),
    }),
    requestWorkers(RewardAction, 'RewardTable', {
      pageSize: 20,
      call: rows('tasks/reward_statistics_by_shop', 'shop_id'),
    }),
    requestWorkers(RewardByStaffAction, 'RewardByStaff', {
      pageSize: 10,
      call: rows('tasks/reward_statistics_by_staff', 'staff_id', 'shop_id'),
    }),
  ],
};
