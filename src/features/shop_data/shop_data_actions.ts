import { actionGroup, args, failure, fields, none, recordActions } from '#store/actions.ts';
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
  Code,
  GroupBuyingQuery,
  PlanQuery,
  PlansQuery,
  RangeQuery,
  ScopeQuery,
  SourceQuery,
} from './queries';
import { scopeFields } from './queries';
import type * as Rows from './records';

const AppAction = actionGroup({
  loadApps: (scopeType?: string) => ({ scopeType }),
  loadAppsDone: (records: Rows.DashboardAppEntry[]) => ({ records }),
  loadAppsFail: failure,
});

const DailySaleAction = actionGroup({
  loadDailySales: fields<SourceQuery>(...scopeFields, 'dateRange', 'source'),
  loadDailySalesDone: (records: Rows.DailySaleRow[], data: Rows.LatestSalesTime) => ({
    records,
    data,
  }),
  loadDailySalesFail: failure,
  clearDailySales: none,
});

const PromotionBopAction = actionGroup({
  loadPromotionBopSummaryStatistics: fields<PlansQuery & { limit?: number }>(
    'districtCode',
    'month',
    'limit',
  ),
  loadPromotionBopSummaryStatisticsDone: (records: Promotions.PromotionPlan[], total: number) => ({
    records,
    total,
  }),
  loadPromotionBopSummaryStatisticsFail: failure,
  refreshPromotionBopSummaryStatistics: fields<PlansQuery>('districtCode', 'month'),
  refreshPromotionBopSummaryStatisticsDone: (
    records: Promotions.PromotionPlan[],
    total: number,
  ) => ({
    records,
    total,
  }),
  loadMorePromotionBopSummaryStatistics: fields<PlansQuery & { page: number }>(
    'districtCode',
    'month',
    'page',
  ),
  loadMorePromotionBopSummaryStatisticsDone: (
    records: Promotions.PromotionPlan[],
    total: number,
  ) => ({
    records,
    total,
  }),
  loadMorePromotionBopSummaryStatisticsFail: failure,
  resetPromotionBopSummaryStatistics: none,
  loadPromotionBopPlanStatistics: fields<PlanQuery>('districtCode', 'planId', 'activityType'),
  loadPromotionBopPlanStatisticsDone: (data: Promotions.PromotionPlanStatistics) => ({ data }),
  loadPromotionBopPlanStatisticsFail: failure,
});

const ScopeAction = actionGroup({
  loadScopes: (scopeType?: string) => ({ scopeType }),
  loadScopesDone: ({
    districts = [],
    shops = [],
  }: {
    districts?: Rows.District[] | null;
    shops?: Rows.ScopeShop[] | null;
  }) => ({ districts, shops }),
  loadScopesFail: failure,
  setCurrentShop: (shop: Rows.ScopeShop | null) => ({ shop }),
  setCurrentDistrict: (district: Rows.District | null) => ({ district }),
  loadLastSalesTime: fields<ScopeQuery>(...scopeFields),
  loadLastSalesTimeDone: (data: Rows.LatestSalesTime) => ({ data }),
  loadLastSalesTimeFail: failure,
});

const ShopSaleAction = actionGroup({
  loadShopSales: fields<Pick<SourceQuery, 'districtCode' | 'dateRange' | 'source'>>(
    'districtCode',
    'dateRange',
    'source',
  ),
  loadShopSalesDone: (records: Rows.ShopSaleRow[], data: Rows.LatestSalesTime) => ({
    records,
    data,
  }),
  loadShopSalesFail: failure,
});

const StatisticAction = actionGroup({
  loadStatistics: fields<RangeQuery>(...scopeFields, 'dateRange'),
  loadStatisticsDone: (data: Rows.SalesStatistics, dateRange?: string) => ({ data, dateRange }),
  loadStatisticsFail: args('error', 'dateRange'),
});

const SummaryAction = actionGroup({
  loadSummary: fields<ScopeQuery>(...scopeFields),
  loadSummaryDone: (data: Rows.TargetSummary) => ({ data }),
  loadSummaryFail: failure,
});

const HelpsAction = actionGroup({
  /** `app` is the registry key of the mini app whose topics are wanted. */
  loadHelps: (app: string) => ({ app }),
  loadHelpsDone: (helps: Rows.HelpTopics) => ({ helps }),
  loadHelpsFail: failure,
});

const ConfigAction = actionGroup({
  loadOrgConfig: none,
  loadOrgConfigDone: (data: Rows.OrgConfig) => ({ data }),
  loadOrgConfigFail: failure,
});

const SpellGroupAction = actionGroup({
  ...recordActions(
    'GroupStatistics',
    fields<GroupBuyingQuery>('scopeType', 'dateRange', 'shopCode'),
    (records: Rows.GroupBuyingRow[]) => ({ records }),
    failure,
  ),
  refreshGroupStatisticsFail: failure,
});

const PkTargetAction = actionGroup({
  loadPkTarget: (shopId?: Code) => ({ shopId }),
  loadPkTargetDone: (data: Rows.PkActivitySummary) => ({ data }),
  loadPkTargetFail: failure,
});

const LeaderPkTargetAction = actionGroup({
  loadLeaderPkTarget: args('key', 'range'),
  loadLeaderPkTargetDone: (data: Rows.PkActivitySummary) => ({ data }),
  loadLeaderPkTargetFail: failure,
});

const groups = {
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
};

/** All action groups of the dashboards. */
export const ShopDataActions = { ...groups, MonthTargetAction };
