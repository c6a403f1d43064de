/*
 * Declares the actions of the boss screens, one group for each body of data, along with the
 * queries they carry. A request action is answered by a matching `Done`, or by a `Fail` with the
 * error. Refreshes have a `Done` of their own but no `Fail`. Reducers and listeners can tell the
 * actions apart by the types derived from the groups.
 */
import { actionGroup, actionTypes, all, fields } from '../store/actions';

/**
 * The index signature lets further fields through unchecked, so a misspelt field name still
 * compiles.
 */
interface StaffUser {
  id: string | number;
  retailer?: { code: string };
  [field: string]: any;
}

/** Query of the to-do lists; without a `catalog` they show every catalogue. */
interface BacklogQuery {
  user: StaffUser;
  catalog?: string | null;
  page?: number;
}

/** Query of the leaderboard: `currentTab` "store" ranks the shops, any other the guides. */
export interface PerformanceQuery {
  /**
   * Left open by the index signature below: filters can be added without a change here, but the
   * compiler won't check their names.
   */
  currentTab?: string;
  page?: number;
  [field: string]: any;
}

/** Query of the sales totals; without a `shopCode` they cover all the user's shops. */
export interface StoreQuery {
  time: string;
  shopCode?: string;
}

/**
 * Holds two separate loads, `loadConfig` and `loadChecked`, both by organisation code. Each has
 * its own outcome, so one can fail while the other succeeds; only the first can be refreshed.
 */
export const ConfigActions = actionGroup({
  loadConfig: fields('orgCode'),
  loadConfigDone: fields('result'),
  loadConfigFail: fields('error'),
  refreshConfig: fields('orgCode'),
  refreshConfigDone: fields('result'),
  loadChecked: fields('orgCode'),
  loadCheckedDone: fields('result'),
  loadCheckedFail: fields('error'),
});
export const ConfigActionTypes = actionTypes(ConfigActions);

export const CompanyEyeActions = actionGroup({
  loadCompanyEye: fields('orgCode'),
  loadCompanyEyeDone: fields('result'),
  loadCompanyEyeFail: fields('error'),
  refreshCompanyEye: fields('orgCode'),
  refreshCompanyEyeDone: fields('result'),
});
export const CompanyEyeActionTypes = actionTypes(CompanyEyeActions);

/**
 * First load, refresh and further page each have their own `Done`, so a reducer can tell rows that
 * replace the list from rows to append. A further page also fails under its own name, which lets
 * the rows already shown stay.
 */
export const BacklogAction = actionGroup({
  loadBacklog: all<BacklogQuery>(),
  refreshBacklog: all<BacklogQuery>(),
  loadMoreBacklog: all<BacklogQuery>(),
  loadBacklogDone: all(),
  refreshBacklogDone: all(),
  loadMoreBacklogDone: all(),
  loadBacklogFail: fields('error'),
  loadMoreBacklogFail: fields('error'),
});
export const BacklogActionTypes = actionTypes(BacklogAction);

/**
 * Takes the same query as `BacklogAction` but has its own action names, so the open and the
 * finished to-dos load without touching each other.
 */
export const HistoryAction = actionGroup({
  loadHistory: all<BacklogQuery>(),
  refreshHistory: all<BacklogQuery>(),
  loadMoreHistory: all<BacklogQuery>(),
  loadHistoryDone: all(),
  refreshHistoryDone: all(),
  loadMoreHistoryDone: all(),
  loadHistoryFail: fields('error'),
  loadMoreHistoryFail: fields('error'),
});
export const TodoHistoryActionTypes = actionTypes(HistoryAction);

/**
 * Asks for the user only: the figures aren't narrowed to a catalogue, unlike the lists.
 */
export const StatisticsAction = actionGroup({
  loadStatistics: all<{ user: StaffUser }>(),
  refreshStatistics: all<{ user: StaffUser }>(),
  loadStatisticsDone: fields('result'),
  refreshStatisticsDone: fields('result'),
  loadStatisticsFail: fields('error'),
});
export const StatisticsActionTypes = actionTypes(StatisticsAction);

export const PerformanceAction = actionGroup({
  loadPerformance: all<PerformanceQuery>(),
  refreshPerformance: all<PerformanceQuery>(),
  loadMorePerformance: all<PerformanceQuery>(),
  loadPerformanceDone: all(),
  refreshPerformanceDone: all(),
  loadMorePerformanceDone: all(),
  loadPerformanceFail: fields('error'),
  loadMorePerformanceFail: fields('error'),
});
export const PerformanceActionTypes = actionTypes(PerformanceAction);

/**
 * The totals aren't paged, so there is no action for a further page.
 */
export const StoreAction = actionGroup({
  loadStore: all<StoreQuery>(),
  refreshStore: all<StoreQuery>(),
  loadStoreDone: fields('result'),
  refreshStoreDone: fields('result'),
  loadStoreFail: fields('error'),
});
export const StoreActionTypes = actionTypes(StoreAction);

export const WorkbenchAction = actionGroup({
  // Takes no arguments and yields an empty payload; whoever handles it must get the user from
  // elsewhere.
  loadWorkbench: () => ({}),
  refreshWorkbench: () => ({}),
  loadWorkbenchDone: fields('result'),
  refreshWorkbenchDone: fields('result'),
  loadWorkbenchFail: fields('error'),
});
export const WorkbenchActionTypes = actionTypes(WorkbenchAction);

/** `org` is the organisation's code. */
interface DashboardUser {
  /**
   * The same facts as in `StaffUser`, but flat: the code stands in `org` and not under `retailer`,
   * so the two can't be swapped.
   */
  id: string | number;
  org: string;
}

/**
 * The dashboard and its unread count load apart, so a slow or failed count needn't hold up the
 * rest. Answers travel as `data` here, where groups with a named answer otherwise use `result`; a
 * reducer copied from another group would read undefined.
 */
export const DashboardAction = actionGroup({
  loadDashboard: (user: DashboardUser) => ({ user }),
  loadDashboardDone: (data: any) => ({ data }),
  loadDashboardFail: (error: string) => ({ error }),
  loadUnreadCount: (user: DashboardUser) => ({ user }),
  loadUnreadCountDone: (data: any) => ({ data }),
  loadUnreadCountFail: (error: string) => ({ error }),
});

/**
 * Needs the organisation's code alone, passed inside an object and not as a bare string.
 */
export const FinancialAction = actionGroup({
  loadFinancial: all<{ org: string }>(),
  refreshFinancial: all<{ org: string }>(),
  loadFinancialDone: all(),
  refreshFinancialDone: all(),
  loadFinancialFail: fields('error'),
});
export const FinancialActionTypes = actionTypes(FinancialAction);

export const NoticeAction = actionGroup({
  loadNotice: () => ({}),
  loadNoticeDone: fields('result'),
  loadNoticeFail: fields('error'),
});
export const NoticeActionTypes = actionTypes(NoticeAction);

interface TargetChange {
  /**
   * Only `org_code` is required; the other values go under free names that the compiler doesn't
   * check.
   */
  params: { org_code: string; [value: string]: any };
  /** Called after a successful save, then `hideFn`, which closes the settings. */
  callbackFn?: () => void;
  hideFn?: () => void;
}

/**
 * Loading takes `params` alone, while saving may also carry the two callbacks. Because of those
 * functions a `setTarget` action can't be serialised.
 */
export const TargetAction = actionGroup({
  loadTarget: fields<Pick<TargetChange, 'params'>>('params'),
  loadTargetDone: fields('result'),
  loadTargetFail: fields('error'),
  setTarget: fields<TargetChange>('params', 'callbackFn', 'hideFn'),
  setTargetDone: fields('result'),
  setTargetFail: fields('error'),
});
export const TargetActionTypes = actionTypes(TargetAction);
