import { actionGroup, args, failure, fields, none, recordActions } from '#store/actions.ts';
import { MonthTargetAction } from '../month_target/month_target';
import { TaskAction } from '../routine_tasks/task_actions';
import type { AppraisalType } from './constants';
import type * as Rows from './records';

type Code = Rows.Code | null;

/** The shop or district to query. Without a `scopeType` it is a shop. */
export interface ScopeQuery {
  scopeType?: string;
  districtCode?: Code;
  shopCode?: Code;
}
export interface RangeQuery extends ScopeQuery {
  /** One of `DateRanges`. */
  dateRange?: string;
}
/** Days as "2024-05-01". */
export interface DaysQuery extends ScopeQuery {
  startDate: string;
  endDate: string;
}
export interface CategoryQuery extends ScopeQuery {
  categoryCode: string;
}
export interface SourceQuery extends RangeQuery {
  /** "sales", or "customer" for new members. */
  source: string;
}

const scope = ['scopeType', 'districtCode', 'shopCode'] as const;
const categoryScope = ['scopeType', 'districtCode', 'categoryCode', 'shopCode'] as const;
const days = [...scope, 'startDate', 'endDate'] as const;

const AppAction = actionGroup({
  loadApps: (scopeType?: string) => ({ scopeType }),
  loadAppsDone: (records: Rows.DashboardAppEntry[]) => ({ records }),
  loadAppsFail: failure,
});

const AppraisalAction = actionGroup({
  loadAppraisals: fields<DaysQuery & { appraisalType: AppraisalType }>('appraisalType', ...days),
  loadAppraisalsDone: (records: Rows.AppraisalRow[]) => ({ records }),
  loadAppraisalsFail: failure,
});

const CategoryAction = actionGroup({
  loadCategories: none,
  loadCategoriesDone: (categories: {
    standardCategories: Rows.Category[];
    enterpriseCategories: Rows.Category[];
  }) => categories,
  loadCategoriesFail: failure,
});

const CategorySaleAction = actionGroup({
  /** `categoryType` is 0 for the standard categories and 1 for the company's own. */
  loadCategorySales: fields<RangeQuery & { categoryType: number }>(
    ...scope,
    'categoryType',
    'dateRange',
  ),
  loadCategorySalesDone: (records: Rows.CategorySaleRow[]) => ({ records }),
  loadCategorySalesFail: failure,
});

const CommonLackAction = actionGroup({
  loadCommonLacks: fields<CategoryQuery>(...categoryScope),
  loadCommonLacksDone: (records: Rows.CommonLackRow[]) => ({ records }),
  loadCommonLacksFail: failure,
});

const DailySaleAction = actionGroup({
  loadDailySales: fields<SourceQuery>(...scope, 'dateRange', 'source'),
  loadDailySalesDone: (records: Rows.DailySaleRow[], data: Rows.LatestSalesTime) => ({
    records,
    data,
  }),
  loadDailySalesFail: failure,
  clearDailySales: none,
});

const GuideAction = actionGroup({
  loadGuides: fields<{ shopCode: Code }>('shopCode'),
  loadGuidesDone: fields<{ shopCode: Code; guides: Rows.ShopGuide[] }>('shopCode', 'guides'),
  loadGuidesFail: fields<{ shopCode: Code; error: string }>('shopCode', 'error'),
});

const GuiderManagementAction = actionGroup({
  loadGuiderManagement: fields<RangeQuery>('districtCode', 'shopCode', 'dateRange'),
  loadGuiderManagementDone: (records: Rows.GuiderManagementRow[]) => ({ records }),
  loadGuiderManagementFail: failure,
});

const GuiderPerformanceAction = actionGroup({
  loadGuiderSales: fields<DaysQuery>(...days),
  loadGuiderSalesDone: (
    records: Rows.GuiderSaleRow[],
    total: number,
    data: Rows.LatestSalesTime,
  ) => ({ records, total, data }),
  loadGuiderSalesFail: failure,
  loadMoreGuiderSales: fields<DaysQuery & { page: number; data?: unknown }>(
    ...days,
    'page',
    'data',
  ),
  loadMoreGuiderSalesDone: (records: Rows.GuiderSaleRow[], total: number) => ({ records, total }),
  loadGuiderCustomerAcquisitions: fields<DaysQuery>(...days),
  loadGuiderCustomerAcquisitionsDone: (records: Record<string, unknown>[]) => ({ records }),
  loadGuiderCustomerAcquisitionsFail: failure,
});

const HotReplenishAction = actionGroup({
  loadHotReplenishes: fields<CategoryQuery>(...categoryScope),
  loadHotReplenishesDone: (records: Rows.HotReplenishRow[]) => ({ records }),
  loadHotReplenishesFail: failure,
});

const HotSaleAction = actionGroup({
  loadHotSales: fields<CategoryQuery>(...categoryScope),
  loadHotSalesDone: (records: Rows.HotSaleRow[]) => ({ records }),
  loadHotSalesFail: failure,
});

const MemberManagementAction = actionGroup({
  loadMemberManagement: fields<RangeQuery & { guideId?: Code }>(
    'districtCode',
    'shopCode',
    'guideId',
    'dateRange',
  ),
  loadMemberManagementDone: (records: Rows.MemberOperationScheme[]) => ({ records }),
  loadMemberManagementFail: failure,
});

const MemberStructureAction = actionGroup({
  loadMemberStructure: fields<ScopeQuery>('districtCode', 'shopCode'),
  loadMemberStructureDone: (
    structureGroupByPhase: Rows.MemberStructureGroup[],
    structureGroupByWeekAge: Rows.MemberStructureGroup[],
  ) => ({ structureGroupByPhase, structureGroupByWeekAge }),
  loadMemberStructureFail: failure,
});

/** `month` is "2024-05". */
export interface PlansQuery {
  districtCode?: Code;
  month: string;
}

export interface PlanQuery {
  districtCode?: Code;
  planId: Rows.Code;
  /** "all", or "brand", "category" or "sku". */
  activityType: string;
}

const PromotionBopAction = actionGroup({
  loadPromotionBopSummaryStatistics: fields<PlansQuery & { limit?: number }>(
    'districtCode',
    'month',
    'limit',
  ),
  loadPromotionBopSummaryStatisticsDone: (records: Rows.PromotionPlan[], total: number) => ({
    records,
    total,
  }),
  loadPromotionBopSummaryStatisticsFail: failure,
  refreshPromotionBopSummaryStatistics: fields<PlansQuery>('districtCode', 'month'),
  refreshPromotionBopSummaryStatisticsDone: (records: Rows.PromotionPlan[], total: number) => ({
    records,
    total,
  }),
  loadMorePromotionBopSummaryStatistics: fields<PlansQuery & { page: number }>(
    'districtCode',
    'month',
    'page',
  ),
  loadMorePromotionBopSummaryStatisticsDone: (records: Rows.PromotionPlan[], total: number) => ({
    records,
    total,
  }),
  loadMorePromotionBopSummaryStatisticsFail: failure,
  resetPromotionBopSummaryStatistics: none,
  loadPromotionBopPlanStatistics: fields<PlanQuery>('districtCode', 'planId', 'activityType'),
  loadPromotionBopPlanStatisticsDone: (data: Rows.PromotionPlanStatistics) => ({ data }),
  loadPromotionBopPlanStatisticsFail: failure,
});

const ProductRelationAction = actionGroup({
  loadProductRelation: fields<{ barcode: string; shopCode: Code }>('barcode', 'shopCode'),
  loadProductRelationDone: (found: {
    detail: Rows.ProductSalesDetail;
    inStoreRelations: Rows.ProductRelationRow[];
    inCompanyRelations: Rows.ProductRelationRow[];
  }) => found,
  loadProductRelationFail: failure,
});

const ReturnBackAction = actionGroup({
  loadReturnBacks: fields<CategoryQuery>(...categoryScope),
  loadReturnBacksDone: (records: Rows.ReturnBackRow[]) => ({ records }),
  loadReturnBacksFail: failure,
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
  loadLastSalesTime: fields<ScopeQuery>(...scope),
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

const SlowSaleAction = actionGroup({
  loadSlowSales: fields<CategoryQuery>(...categoryScope),
  loadSlowSalesDone: (records: Rows.SlowSaleRow[]) => ({ records }),
  loadSlowSalesFail: failure,
});

const StatisticAction = actionGroup({
  loadStatistics: fields<RangeQuery>(...scope, 'dateRange'),
  loadStatisticsDone: (data: Rows.SalesStatistics, dateRange?: string) => ({ data, dateRange }),
  loadStatisticsFail: args('error', 'dateRange'),
});

const StockSaleAction = actionGroup({
  loadStockSale: fields<ScopeQuery>(...scope),
  loadStockSaleDone: (data: Rows.StockSale) => ({ data }),
  loadStockSaleFail: failure,
  clearStockSale: none,
});

const SummaryAction = actionGroup({
  loadSummary: fields<ScopeQuery>(...scope),
  loadSummaryDone: (data: Rows.TargetSummary) => ({ data }),
  loadSummaryFail: failure,
});

const StaffAction = actionGroup({
  loadShopStaffs: fields<{ shopCode?: Code }>('shopCode'),
  loadShopStaffsDone: (data: Rows.ShopStaff[]) => ({ data }),
  loadShopStaffsFail: failure,
  loadReplacedStaffs: fields<{ shopCode?: Code }>('shopCode'),
  loadReplacedStaffsDone: (data: Rows.ShopStaff[]) => ({ data }),
  loadReplacedStaffsFail: failure,
  searchStaffs: fields<{ keywords: string; shopCode?: Code }>('keywords', 'shopCode'),
  searchStaffsDone: (data: Rows.ShopStaff[]) => ({ data }),
  searchStaffsFail: failure,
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

export interface GroupBuyingQuery {
  scopeType?: string;
  dateRange: string;
  /** The codes of several shops, joined. */
  shopCode?: Code;
}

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

/** `month` is the first day of the month. Without a `taskId` all its activities count. */
interface AssessmentQuery {
  taskId?: Code;
  month?: string;
}
export interface DistrictAssessmentQuery extends AssessmentQuery {
  districtId?: Code;
  uncompletedOnly?: boolean;
}
export interface ShopAssessmentQuery extends AssessmentQuery {
  /** Holds the shop's id. */
  shopCode?: Code;
}
interface Assessments<Row> {
  records: Row[];
  total: number;
  /** Only with the first page. */
  statisticData?: Rows.AssessmentStatistics;
}
interface MoreAssessments<Row> {
  records: Row[];
  total: number;
  page?: number;
}
type Next<Query> = Query & { page: number };

const ofDistrict = ['districtId', 'taskId', 'month', 'uncompletedOnly'] as const;
const ofShop = ['month', 'shopCode', 'taskId'] as const;
const first = ['records', 'total', 'statisticData'] as const;
const more = ['records', 'total', 'page'] as const;

const ProductSharingTaskAction = actionGroup({
  /** Assesses the shops, or else the guides. */
  setQueryShop: (queryShop: boolean) => ({ queryShop }),
  loadShopProductSharingTask: fields<DistrictAssessmentQuery>(...ofDistrict),
  loadShopProductSharingTaskDone: fields<Assessments<Rows.ShopAssessmentRow>>(...first),
  loadShopProductSharingTaskFail: failure,
  loadMoreShopProductSharingTask: fields<Next<DistrictAssessmentQuery>>(...ofDistrict, 'page'),
  loadMoreShopProductSharingTaskDone: fields<MoreAssessments<Rows.ShopAssessmentRow>>(...more),
  loadMoreShopProductSharingTaskFail: failure,
  loadShopGuiderProductSharingTask: fields<ShopAssessmentQuery>(...ofShop),
  loadShopGuiderProductSharingTaskDone: fields<Assessments<Rows.GuideAssessmentRow>>(...first),
  loadShopGuiderProductSharingTaskFail: failure,
  loadMoreShopGuiderProductSharingTask: fields<Next<ShopAssessmentQuery>>(...ofShop, 'page'),
  loadMoreShopGuiderProductSharingTaskDone: fields<MoreAssessments<Rows.GuideAssessmentRow>>(
    ...more,
  ),
  loadMoreShopGuiderProductSharingTaskFail: failure,
  loadGuiderProductSharingTask: fields<DistrictAssessmentQuery>(...ofDistrict),
  loadGuiderProductSharingTaskDone: fields<Assessments<Rows.GuideAssessmentRow>>(...first),
  loadGuiderProductSharingTaskFail: failure,
  loadMoreGuiderProductSharingTask: fields<Next<DistrictAssessmentQuery>>(...ofDistrict, 'page'),
  loadMoreGuiderProductSharingTaskDone: fields<MoreAssessments<Rows.GuideAssessmentRow>>(...more),
  loadMoreGuiderProductSharingTaskFail: failure,
});

const ProductSharingTasksAction = actionGroup({
  loadProductSharingTasks: fields<{ month?: string | null }>('month'),
  loadProductSharingTasksDone: (records: Rows.CheckInActivity[]) => ({ records }),
  loadProductSharingTasksFail: failure,
  setCurrentTask: (task: Rows.CheckInActivity | null) => ({ task }),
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
