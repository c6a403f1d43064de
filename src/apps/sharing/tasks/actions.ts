import type { MallItemType } from '#features/share_tasks/constants.ts';
import type {
  PerformRow,
  RewardFigures,
  ShareStatistics,
  ShopFigures,
  ShopRanking,
  ShopReward,
  StaffFigures,
  StaffReward,
  TaskFigures,
} from '#features/share_tasks/figures.ts';
import type {
  ArticleInfo,
  Choice,
  CommonSpeech,
  MallItem,
  ManagedTask,
  ShareParamConfig,
  ShareTask,
  StaffRequest,
  StaffShareTask,
  TaskCounts,
  TaskState,
  VisitLog,
} from '#features/share_tasks/records.ts';
import type { Page } from '#shell/common/page.ts';
import {
  actionGroup,
  allFields,
  errorField,
  listActions,
  noFields,
  recordActions,
} from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { RefreshOptions } from '#store/loaded_slices.ts';

/**
 * The actions of a list. Loads, refreshes and next pages share one Fail action. If a slice holds several lists, `Key`
 * names the fields that tell them apart, such as the `state` of the tasks.
 */
const listOf = <const Name extends string, Query extends object, Row, Key extends object = object>(
  name: Name,
) =>
  listActions(name, {
    query: allFields<Query>(),
    nextPage: allFields<Query & { page: number }>(),
    done: allFields<Page<Row> & Key>(),
    fail: allFields<{ error: string } & Key>(),
  });

const recordOf = <const Name extends string, Query extends object, Result>(name: Name) =>
  recordActions(name, { query: allFields<Query>(), done: allFields<{ result: Result }>() });

/** From the first to the last day, both included. */
export interface DateSpan {
  start_date: string;
  end_date: string;
}
/** How a table is sorted, such as `{ share_ratio: 'asc' }` for the column "share_ratio". */
export type SortChoice = Record<string, 'asc' | 'desc'>;

interface PeriodQuery extends StaffRequest {
  date: DateSpan;
}
interface SortQuery {
  sort?: SortChoice;
}
// A filter without a value is not applied.
interface ShopFilter {
  shop_id?: Id | null;
}
interface StaffFilter {
  staff_id?: Id | null;
}
interface TaskFilter {
  task_id?: Id | null;
}
interface KeywordFilter {
  keywords?: string | null;
}

interface StateQuery extends StaffRequest {
  state: TaskState;
}
interface TaskQuery extends StateQuery {
  id: Id;
}

/** The boss's tasks: a list for each state, and the changes of a task. */
export const ManageHomeAction = actionGroup({
  ...listOf<'ManageHome', StateQuery & RefreshOptions, ManagedTask, { state: TaskState }>(
    'ManageHome',
  ),
  /** Moves the last day of a task to `date`. */
  saveDelayDate: allFields<StateQuery & { item: ManagedTask; date: string }>(),
  saveDelayDateDone: allFields<{ id: Id; delay_at: string; state: TaskState }>(),
  saveDelayDateFail: errorField,
  /** Deletes a task. */
  delManageHome: allFields<TaskQuery>(),
  delManageHomeDone: allFields<{ id: Id; state: TaskState }>(),
  delManageHomeFail: errorField,
  /** Puts a draft online, or cancels a task. */
  operateManageHome: allFields<TaskQuery & { operateType: 'online' | 'offline' }>(),
  operateManageHomeDone: allFields<{ result: unknown; id: Id; state: TaskState }>(),
  operateManageHomeFail: errorField,
  /** Deletes the drafts whose last day has passed. */
  delDraftFinishedTaskAll: allFields<StaffRequest>(),
  delDraftFinishedTaskAllDone: () => ({ state: 'draft' as const }),
  delDraftFinishedTaskAllFail: errorField,
});

/** The tasks that the signed-in user is to share. */
export const ListHomeAction = actionGroup(
  listOf<'ListHome', StateQuery & RefreshOptions, StaffShareTask>('ListHome'),
);

/** One of the tasks that the signed-in user is to share. */
export const ListDetailAction = actionGroup({
  loadListDetail: allFields<StaffRequest & { id: Id }>(),
  loadListDetailDone: allFields<{ result: StaffShareTask }>(),
  loadListDetailFail: errorField,
});

/** The visitors of a shared task; `ordered` is "1" for those who ordered, "0" for the others. */
export const VisitLogsAction = actionGroup(
  listOf<'VisitLogs', StaffRequest & { id: Id; ordered?: '0' | '1' | null }, VisitLog>('VisitLogs'),
);

/** The figures of the organisation, or of one shop. */
export const StatisticsAction = actionGroup(
  recordOf<'Statistics', PeriodQuery & ShopFilter, ShareStatistics>('Statistics'),
);

/** The figures of each shop. With `with_ranking` they include its rank, and all shops come at once. */
export const StatisticsByShopAction = actionGroup(
  listOf<
    'StatisticsByShop',
    PeriodQuery & ShopFilter & SortQuery & { with_ranking?: boolean },
    ShopFigures
  >('StatisticsByShop'),
);

/** The figures of each staff member. */
export const StatisticsByStaffAction = actionGroup(
  listOf<'StatisticsByStaff', PeriodQuery & ShopFilter & StaffFilter & SortQuery, StaffFigures>(
    'StatisticsByStaff',
  ),
);

/** The rewards of the organisation, and of each shop. */
export const RewardAction = actionGroup({
  ...recordOf<'Reward', PeriodQuery, RewardFigures>('Reward'),
  ...listOf<'RewardTable', PeriodQuery & ShopFilter & SortQuery, ShopReward>('RewardTable'),
});

export const ShopsAction = actionGroup(listOf<'Shops', KeywordFilter, Choice>('Shops'));

export const StaffsAction = actionGroup(
  listOf<'Staffs', StaffRequest & ShopFilter & TaskFilter & KeywordFilter, Choice>('Staffs'),
);

/** The mall's pages, products or activities of one kind. */
export const ActivitiesAction = actionGroup(
  listOf<'Activities', StaffRequest & KeywordFilter & { pageType: MallItemType }, MallItem>(
    'Activities',
  ),
);

interface SaveRequest extends StaffRequest {
  task: ShareTask;
  /** Saves silently: the form stays open, and only a failure shows a message. */
  check?: boolean;
}

/** The task in the boss's form. */
export const ShareTasksAction = actionGroup({
  ...recordOf<'ShareTask', StaffRequest & { id: Id }, ShareTask>('ShareTask'),
  createShareTask: allFields<SaveRequest>(),
  createShareTaskDone: allFields<{ result: Partial<ShareTask> }>(),
  createShareTaskFail: errorField,
  updateShareTask: allFields<SaveRequest>(),
  updateShareTaskDone: allFields<{ result: Partial<ShareTask> }>(),
  updateShareTaskFail: errorField,
  /** Not for the form: loads the first page of the tasks in a state. */
  loadShareTasks: allFields<StateQuery>(),
  loadShareTasksDone: allFields<Page<ManagedTask>>(),
  loadShareTasksFail: errorField,
});

/** The tasks that a picker offers. */
export const TasksAction = actionGroup(
  listOf<'Tasks', StaffRequest & KeywordFilter & SortQuery, Choice>('Tasks'),
);

/** The figures of each task. With `spread` there is a row for each shop, otherwise one for all shops. */
export const TaskStatisticsAction = actionGroup(
  listOf<
    'TaskStatistics',
    PeriodQuery & TaskFilter & ShopFilter & SortQuery & { spread?: boolean },
    TaskFigures
  >('TaskStatistics'),
);

/** A shop's rank in a month; `month` reads "YYYY-MM". */
export const OverviewAction = actionGroup(
  recordOf<'Overview', StaffRequest & { shop_id: Id; month: string }, ShopRanking>('Overview'),
);

/** The number of tasks in each state. */
export const CountByStateAction = actionGroup({
  loadCountByState: allFields<StaffRequest & RefreshOptions>(),
  loadCountByStateDone: allFields<{ result: TaskCounts }>(),
  loadCountByStateFail: errorField,
});

export const CommonSpeechesAction = actionGroup(
  listOf<'CommonSpeeches', StaffRequest, CommonSpeech>('CommonSpeeches'),
);

/** Title and picture of the article at an address. */
export const MicroInfoAction = actionGroup(
  recordOf<
    'MicroInfo',
    { url: string; successFn?: (info: Partial<ArticleInfo>) => void },
    ArticleInfo
  >('MicroInfo'),
);

/** The figures of one task. A refresh of the type "click" shows a loading toast. */
export const ResultDataAction = actionGroup(
  recordOf<
    'ResultData',
    StaffRequest & DateSpan & { task_id: Id; refreshType?: 'click' },
    TaskFigures
  >('ResultData'),
);

/** The picture of the code that opens the mall's mini program. */
export const AppletCodeAction = actionGroup({
  loadAppletCode: noFields,
  loadAppletCodeDone: allFields<{ result: { url?: string } }>(),
  loadAppletCodeFail: errorField,
});

/** Whether the user counts as a shopping guide for the menu with this code. */
export const CheckMenuAction = actionGroup({
  loadCheckMenu: allFields<{ menu_code: string; successFn?: (answer: unknown) => void }>(),
  loadCheckMenuDone: allFields<{ result: unknown }>(),
  loadCheckMenuFail: errorField,
});

/** The rewards of each staff member. */
export const RewardByStaffAction = actionGroup(
  listOf<'RewardByStaff', PeriodQuery & ShopFilter & StaffFilter & SortQuery, StaffReward>(
    'RewardByStaff',
  ),
);

/** What each staff member has done for one task. */
export const PerformDetailAction = actionGroup(
  listOf<
    'PerformDetail',
    StaffRequest & { task_id: Id; shared?: boolean | null } & ShopFilter & StaffFilter & SortQuery,
    PerformRow
  >('PerformDetail'),
);

/** The titles and pictures with which the mall's own pages are shared. */
export const ShareParamConfigsAction = actionGroup({
  loadShareParamConfigs: allFields<
    StaffRequest & { successFn?: (configs: ShareParamConfig[]) => void }
  >(),
  loadShareParamConfigsDone: allFields<{ result: ShareParamConfig[] }>(),
  loadShareParamConfigsFail: errorField,
});
