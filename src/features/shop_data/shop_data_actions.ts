/*
 * Defines the action creators of the dashboards and joins them with groups from neighbouring
 * modules in `ShopDataActions`. A creator's key also determines its action type: `loadScopesDone`
 * has the type `LOAD_SCOPES_DONE`. Some creators are made by `fields` from the names of a query's
 * fields, others are plain functions that return the payload. The slices look up actions by key
 * and name some types as strings, so a renamed key has to be followed there. Payload field names
 * matter as well, because the slices read their answers by them.
 */
import type { Page } from '#shell/common/page.ts';
import { actionGroup, args, failure, fields, noFields, recordActions } from '#store/actions.ts';
import { MonthTargetAction } from '../month_target/month_target';
import { TaskAction } from '../routine_tasks/task_actions';
import { ProductSharingTaskAction, ProductSharingTasksAction } from './check_in_actions';
import {
  CategoryAction,
  CategorySaleAction,
  CommonLackAction,
  HotReplenishAction,
  HotSaleAction,
  ProductRelationAction,
  ReturnBackAction,
  SlowSaleAction,
  StockSaleAction,
} from './goods_actions';
import {
  AppraisalAction,
  GuideAction,
  GuiderManagementAction,
  GuiderPerformanceAction,
  MemberManagementAction,
  MemberStructureAction,
  StaffAction,
} from './people_actions';
import type * as Promotions from './promotion_records';
import type {
  GroupBuyingQuery,
  OptionalCode,
  PromotionListQuery,
  PromotionReportQuery,
  RangeQuery,
  ScopeQuery,
  SourceQuery,
} from './queries';
import { scopeFields } from './queries';
import type * as Records from './records';

const AppAction = actionGroup({
  // Takes a bare string, not a query object, so a caller that holds a query has to unpack it
  // first.
  loadApps: (scopeType?: string) => ({ scopeType }),
  // The payload field must stay `records`, since that is the field the `apps` slice is set up
  // with.
  loadAppsDone: (records: Records.DashboardAppEntry[]) => ({ records }),
  loadAppsFail: failure,
});

const DailySaleAction = actionGroup({
  loadDailySales: fields<SourceQuery>(...scopeFields, 'dateRange', 'source'),
  // Passes the object on unchanged, so whoever dispatches this must supply both the rows and the
  // latest sales time under exactly these names.
  loadDailySalesDone: (sales: { records: Records.DailySaleRow[]; data: Records.LatestSalesTime }) =>
    sales,
  loadDailySalesFail: failure,
  clearDailySales: noFields,
});

/**
 * Returns its argument as it is and serves to give the payload a type. The answers to loading,
 * refreshing and loading more all use it, so a reducer meets the same page shape in the three
 * cases.
 */
const promotionPlans = (plans: Page<Promotions.PromotionPlan>) => plans;

/** The promotions with their results: a list, and a single promotion. */
const PromotionBopAction = actionGroup({
  loadPromotionBopSummaryStatistics: fields<PromotionListQuery & { limit?: number }>(
    'districtCode',
    'month',
    'limit',
  ),
  loadPromotionBopSummaryStatisticsDone: promotionPlans,
  loadPromotionBopSummaryStatisticsFail: failure,
  refreshPromotionBopSummaryStatistics: fields<PromotionListQuery>('districtCode', 'month'),
  refreshPromotionBopSummaryStatisticsDone: promotionPlans,
  loadMorePromotionBopSummaryStatistics: fields<PromotionListQuery & { page: number }>(
    'districtCode',
    'month',
    'page',
  ),
  loadMorePromotionBopSummaryStatisticsDone: promotionPlans,
  loadMorePromotionBopSummaryStatisticsFail: failure,
  resetPromotionBopSummaryStatistics: noFields,
  loadPromotionBopPlanStatistics: fields<PromotionReportQuery>(
    'districtCode',
    'planId',
    'activityType',
  ),
  // Wrapped in `data` to suit the slice's `inData` options, whereas the lists of promotions above
  // are passed on as a bare page.
  loadPromotionBopPlanStatisticsDone: (data: Promotions.PromotionPlanStatistics) => ({ data }),
  loadPromotionBopPlanStatisticsFail: failure,
});

/**
 * Covers three related things: the districts and shops to choose from, the current choice, and the
 * time of the last sales for a scope.
 */
const ScopeAction = actionGroup({
  loadScopes: (scopeType?: string) => ({ scopeType }),
  /** Missing lists become empty. Null stays, and the slice reads it as empty. */
  loadScopesDone: ({
    districts = [],
    shops = [],
  }: {
    districts?: Records.District[] | null;
    shops?: Records.ScopeShop[] | null;
  }) => ({ districts, shops }),
  loadScopesFail: failure,
  // Null is accepted and gives `{ shop: null }`, so a reducer must not read the shop's fields
  // unchecked. The same holds for the district below.
  setCurrentShop: (shop: Records.ScopeShop | null) => ({ shop }),
  setCurrentDistrict: (district: Records.District | null) => ({ district }),
  loadLastSalesTime: fields<ScopeQuery>(...scopeFields),
  loadLastSalesTimeDone: (data: Records.LatestSalesTime) => ({ data }),
  loadLastSalesTimeFail: failure,
});

/**
 * Names its fields one by one instead of spreading `scopeFields`. A field added to that list
 * therefore reaches the daily sales but not this request.
 */
const ShopSaleAction = actionGroup({
  loadShopSales: fields<Pick<SourceQuery, 'districtCode' | 'dateRange' | 'source'>>(
    'districtCode',
    'dateRange',
    'source',
  ),
  loadShopSalesDone: (sales: { records: Records.ShopSaleRow[]; data: Records.LatestSalesTime }) =>
    sales,
  loadShopSalesFail: failure,
});

/**
 * The done and fail actions repeat the `dateRange` of the request. The reducers for the chosen
 * period and for the current month share these actions and use it to tell whose answer has come.
 * If an answer to a request for the current month lacked it, both would take it for another period
 * and leave their state as it was.
 */
const StatisticAction = actionGroup({
  loadStatistics: fields<RangeQuery>(...scopeFields, 'dateRange'),
  loadStatisticsDone: fields<{ data: Records.SalesStatistics; dateRange?: string }>(
    'data',
    'dateRange',
  ),
  loadStatisticsFail: fields<{ error: string; dateRange?: string }>('error', 'dateRange'),
});

const SummaryAction = actionGroup({
  loadSummary: fields<ScopeQuery>(...scopeFields),
  loadSummaryDone: (data: Records.TargetSummary) => ({ data }),
  loadSummaryFail: failure,
});

const HelpsAction = actionGroup({
  /** Loads the help topics of a mini app. `app` is its registry key. */
  loadHelps: (app: string) => ({ app }),
  loadHelpsDone: (helps: Records.HelpTopics) => ({ helps }),
  loadHelpsFail: failure,
});

/**
 * The request has no fields, so there is no scope or period by which answers could be told apart.
 */
const ConfigAction = actionGroup({
  loadOrgConfig: noFields,
  loadOrgConfigDone: (data: Records.OrgConfig) => ({ data }),
  loadOrgConfigFail: failure,
});

/** The figures of group purchases. */
const SpellGroupAction = actionGroup({
  ...recordActions('GroupStatistics', {
    query: fields<GroupBuyingQuery>('scopeType', 'dateRange', 'shopCode'),
    // `recordActions` forms the names from 'GroupStatistics', the same string that the
    // `spellGroup` slice passes to `loadsRecord`. The two must change together.
    done: (records: Records.GroupBuyingRow[]) => ({ records }),
    fail: failure,
  }),
  refreshGroupStatisticsFail: failure,
});

/** The contests of a shop. */
const PkTargetAction = actionGroup({
  // The id may be left out; the field is then present but undefined.
  loadPkTarget: (shopId?: OptionalCode) => ({ shopId }),
  // Has the same payload as the company's contests below, which lets both slices use the same
  // options.
  loadPkTargetDone: (data: Records.PkActivitySummary) => ({ data }),
  loadPkTargetFail: failure,
});

/** The contests of the whole company. */
const LeaderPkTargetAction = actionGroup({
  /** The screens leave out both fields. */
  loadLeaderPkTarget: args('key', 'range'),
  loadLeaderPkTargetDone: (data: Records.PkActivitySummary) => ({ data }),
  loadLeaderPkTargetFail: failure,
});

/** All action groups of the dashboards. */
export const ShopDataActions = {
  AppAction,
  AppraisalAction,
  CategoryAction,
  CategorySaleAction,
  CommonLackAction,
  DailySaleAction,
  GuideAction,
  GuiderManagementAction,
  GuiderPerformanceAction,
  HotReplenishAction,
  HotSaleAction,
  MemberManagementAction,
  MemberStructureAction,
  PromotionBopAction,
  ProductRelationAction,
  ReturnBackAction,
  ScopeAction,
  ShopSaleAction,
  SlowSaleAction,
  StatisticAction,
  StockSaleAction,
  SummaryAction,
  TaskAction,
  StaffAction,
  HelpsAction,
  ConfigAction,
  SpellGroupAction,
  PkTargetAction,
  LeaderPkTargetAction,
  ProductSharingTaskAction,
  ProductSharingTasksAction,
  MonthTargetAction,
};
