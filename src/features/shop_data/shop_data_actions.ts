import { actionGroup, args, fields, whole } from '#store/actions.ts';
import { MonthTargetAction } from '../month_target/month_target';
import { TaskAction } from '../routine_tasks/task_actions';
import type { AppraisalType } from './constants';
import type * as Rows from './records';

const none = () => ({});

type Code = Rows.Code | null;

/** Whose figures: of the shop, or without one of the district. Without a type it is a shop's. */
export interface ScopeQuery {
  scopeType?: string;
  districtCode?: Code;
  shopCode?: Code;
}
interface RangeQuery extends ScopeQuery {
  /** One of `DateRanges`. */
  dateRange?: string;
}
/** Days as "2024-05-01". */
interface DaysQuery extends ScopeQuery {
  startDate: string;
  endDate: string;
}
interface CategoryQuery extends ScopeQuery {
  categoryCode: string;
}
interface SourceQuery extends RangeQuery {
  /** "sales", or "customer" for new members. */
  source: string;
}

const scope = ['scopeType', 'districtCode', 'shopCode'] as const;
const categoryScope = ['scopeType', 'districtCode', 'categoryCode', 'shopCode'] as const;
const days = [...scope, 'startDate', 'endDate'] as const;

const AppAction = actionGroup({
  loadApps: (scopeType?: string) => ({ scopeType }),
  loadAppsDone: (records: Rows.DashboardAppEntry[]) => ({ records }),
  loadAppsFail: args('error'),
});

const AppraisalAction = actionGroup({
  loadAppraisals: fields<DaysQuery & { appraisalType: AppraisalType }>('appraisalType', ...days),
  loadAppraisalsDone: (records: Rows.AppraisalRow[]) => ({ records }),
  loadAppraisalsFail: args('error'),
});

const CategoryAction = actionGroup({
  loadCategories: none,
  loadCategoriesDone: whole<{
    standardCategories: Rows.Category[];
    enterpriseCategories: Rows.Category[];
  }>(),
  loadCategoriesFail: args('error'),
});

const CategorySaleAction = actionGroup({
  /** `categoryType` is 0 for the standard categories and 1 for the company's own. */
  loadCategorySales: fields<RangeQuery & { categoryType: number }>(
    ...scope,
    'categoryType',
    'dateRange',
  ),
  loadCategorySalesDone: (records: Rows.CategorySaleRow[]) => ({ records }),
  loadCategorySalesFail: args('error'),
});

const CommonLackAction = actionGroup({
  loadCommonLacks: fields<CategoryQuery>(...categoryScope),
  loadCommonLacksDone: (records: Rows.CommonLackRow[]) => ({ records }),
  loadCommonLacksFail: args('error'),
});

const DailySaleAction = actionGroup({
  loadDailySales: fields<SourceQuery>(...scope, 'dateRange', 'source'),
  loadDailySalesDone: (records: Rows.DailySaleRow[], data: Rows.LatestSalesTime) => ({
    records,
    data,
  }),
  loadDailySalesFail: args('error'),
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
  loadGuiderManagementFail: args('error'),
});

const GuiderPerformanceAction = actionGroup({
  loadGuiderSales: fields<DaysQuery>(...days),
  loadGuiderSalesDone: (
    records: Rows.GuiderSaleRow[],
    total: number,
    data: Rows.LatestSalesTime,
  ) => ({ records, total, data }),
  loadGuiderSalesFail: args('error'),
  loadMoreGuiderSales: fields<DaysQuery & { page: number; data?: unknown }>(
    ...days,
    'page',
    'data',
  ),
  loadMoreGuiderSalesDone: (records: Rows.GuiderSaleRow[], total: number) => ({ records, total }),
  loadGuiderCustomerAcquisitions: fields<DaysQuery>(...days),
  loadGuiderCustomerAcquisitionsDone: (records: Record<string, any>[]) => ({ records }),
  loadGuiderCustomerAcquisitionsFail: args('error'),
});

const HotReplenishAction = actionGroup({
  loadHotReplenishes: fields<CategoryQuery>(...categoryScope),
  loadHotReplenishesDone: (records: Rows.HotReplenishRow[]) => ({ records }),
  loadHotReplenishesFail: args('error'),
});

const HotSaleAction = actionGroup({
  loadHotSales: fields<CategoryQuery>(...categoryScope),
  loadHotSalesDone: (records: Rows.HotSaleRow[]) => ({ records }),
  loadHotSalesFail: args('error'),
});

const MemberManagementAction = actionGroup({
  loadMemberManagement: fields<RangeQuery & { guideId?: Code }>(
    'districtCode',
    'shopCode',
    'guideId',
    'dateRange',
  ),
  loadMemberManagementDone: (records: Rows.MemberOperationScheme[]) => ({ records }),
  loadMemberManagementFail: args('error'),
});

const MemberStructureAction = actionGroup({
  loadMemberStructure: fields<ScopeQuery>('districtCode', 'shopCode'),
  loadMemberStructureDone: (
    structureGroupByPhase: Rows.MemberStructureGroup[],
    structureGroupByWeekAge: Rows.MemberStructureGroup[],
  ) => ({ structureGroupByPhase, structureGroupByWeekAge }),
  loadMemberStructureFail: args('error'),
});

/** `month` is "2024-05". */
interface PlansQuery {
  districtCode?: Code;
  month: string;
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
  loadPromotionBopSummaryStatisticsFail: args('error'),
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
  loadMorePromotionBopSummaryStatisticsFail: args('error'),
  resetPromotionBopSummaryStatistics: none,
  /** `activityType` is "all", or "brand", "category" or "sku". */
  loadPromotionBopPlanStatistics: fields<{
    districtCode?: Code;
    planId: Rows.Code;
    activityType: string;
  }>('districtCode', 'planId', 'activityType'),
  loadPromotionBopPlanStatisticsDone: (data: Rows.PromotionPlanStatistics) => ({ data }),
  loadPromotionBopPlanStatisticsFail: args('error'),
});

const ProductRelationAction = actionGroup({
  loadProductRelation: fields<{ barcode: string; shopCode: Code }>('barcode', 'shopCode'),
  loadProductRelationDone: fields<{
    detail: Rows.ProductSalesDetail;
    inStoreRelations: Rows.ProductRelationRow[];
    inCompanyRelations: Rows.ProductRelationRow[];
  }>('detail', 'inStoreRelations', 'inCompanyRelations'),
  loadProductRelationFail: args('error'),
});

const ReturnBackAction = actionGroup({
  loadReturnBacks: fields<CategoryQuery>(...categoryScope),
  loadReturnBacksDone: (records: Rows.ReturnBackRow[]) => ({ records }),
  loadReturnBacksFail: args('error'),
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
  loadScopesFail: args('error'),
  setCurrentShop: (shop: Rows.ScopeShop | null) => ({ shop }),
  setCurrentDistrict: (district: Rows.District | null) => ({ district }),
  loadLastSalesTime: fields<ScopeQuery>(...scope),
  loadLastSalesTimeDone: (data: Rows.LatestSalesTime) => ({ data }),
  loadLastSalesTimeFail: args('error'),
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
  loadShopSalesFail: args('error'),
});

const SlowSaleAction = actionGroup({
  loadSlowSales: fields<CategoryQuery>(...categoryScope),
  loadSlowSalesDone: (records: Rows.SlowSaleRow[]) => ({ records }),
  loadSlowSalesFail: args('error'),
});

const StatisticAction = actionGroup({
  loadStatistics: fields<RangeQuery>(...scope, 'dateRange'),
  loadStatisticsDone: (data: Rows.SalesStatistics, dateRange?: string) => ({ data, dateRange }),
  loadStatisticsFail: args('error', 'dateRange'),
});

const StockSaleAction = actionGroup({
  loadStockSale: fields<ScopeQuery>(...scope),
  loadStockSaleDone: (data: Rows.StockSale) => ({ data }),
  loadStockSaleFail: args('error'),
  clearStockSale: none,
});

const SummaryAction = actionGroup({
  loadSummary: fields<ScopeQuery>(...scope),
  loadSummaryDone: (data: Rows.TargetSummary) => ({ data }),
  loadSummaryFail: args('error'),
});

const StaffAction = actionGroup({
  loadShopStaffs: fields<{ shopCode?: Code }>('shopCode'),
  loadShopStaffsDone: (data: Rows.ShopStaff[]) => ({ data }),
  loadShopStaffsFail: args('error'),
  loadReplacedStaffs: fields<{ shopCode?: Code }>('shopCode'),
  loadReplacedStaffsDone: (data: Rows.ShopStaff[]) => ({ data }),
  loadReplacedStaffsFail: args('error'),
  searchStaffs: fields<{ keywords: string; shopCode?: Code }>('keywords', 'shopCode'),
  searchStaffsDone: (data: Rows.ShopStaff[]) => ({ data }),
  searchStaffsFail: args('error'),
});

const HelpsAction = actionGroup({
  /** `app` is the registry key of the mini app whose topics are wanted. */
  loadHelps: (app: string) => ({ app }),
  loadHelpsDone: (helps: Record<string, Rows.HelpTopic>) => ({ helps }),
  loadHelpsFail: args('error'),
});

const ConfigAction = actionGroup({
  loadOrgConfig: none,
  loadOrgConfigDone: (data: Rows.OrgConfig) => ({ data }),
  loadOrgConfigFail: args('error'),
});

interface GroupBuyingQuery {
  scopeType?: string;
  dateRange: string;
  /** Codes of several shops, joined. */
  shopCode?: Code;
}

const SpellGroupAction = actionGroup({
  loadGroupStatistics: fields<GroupBuyingQuery>('scopeType', 'dateRange', 'shopCode'),
  loadGroupStatisticsDone: args('records'),
  loadGroupStatisticsFail: args('error'),
  refreshGroupStatistics: fields<GroupBuyingQuery>('scopeType', 'dateRange', 'shopCode'),
  refreshGroupStatisticsDone: args('records'),
  refreshGroupStatisticsFail: args('error'),
});

const PkTargetAction = actionGroup({
  loadPkTarget: (shopId?: Code) => ({ shopId }),
  loadPkTargetDone: (data: Rows.PkActivitySummary) => ({ data }),
  loadPkTargetFail: args('error'),
});

const LeaderPkTargetAction = actionGroup({
  loadLeaderPkTarget: args('key', 'range'),
  loadLeaderPkTargetDone: (data: Rows.PkActivitySummary) => ({ data }),
  loadLeaderPkTargetFail: args('error'),
});

/** Without an activity all of the month, whose first day `month` is. */
interface AssessmentQuery {
  taskId?: Code;
  month?: string;
}
interface DistrictAssessmentQuery extends AssessmentQuery {
  districtId?: Code;
  uncompletedOnly?: boolean;
}
interface ShopAssessmentQuery extends AssessmentQuery {
  /** Holds the shop's id. */
  shopCode?: Code;
}
interface Assessments<Row> {
  records: Row[];
  total: number;
  statisticData: Rows.AssessmentStatistics;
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
  loadShopProductSharingTaskFail: args('error'),
  loadMoreShopProductSharingTask: fields<Next<DistrictAssessmentQuery>>(...ofDistrict, 'page'),
  loadMoreShopProductSharingTaskDone: fields<MoreAssessments<Rows.ShopAssessmentRow>>(...more),
  loadMoreShopProductSharingTaskFail: args('error'),
  loadShopGuiderProductSharingTask: fields<ShopAssessmentQuery>(...ofShop),
  loadShopGuiderProductSharingTaskDone: fields<Assessments<Rows.GuideAssessmentRow>>(...first),
  loadShopGuiderProductSharingTaskFail: args('error'),
  loadMoreShopGuiderProductSharingTask: fields<Next<ShopAssessmentQuery>>(...ofShop, 'page'),
  loadMoreShopGuiderProductSharingTaskDone: fields<MoreAssessments<Rows.GuideAssessmentRow>>(
    ...more,
  ),
  loadMoreShopGuiderProductSharingTaskFail: args('error'),
  loadGuiderProductSharingTask: fields<DistrictAssessmentQuery>(...ofDistrict),
  loadGuiderProductSharingTaskDone: fields<Assessments<Rows.GuideAssessmentRow>>(...first),
  loadGuiderProductSharingTaskFail: args('error'),
  loadMoreGuiderProductSharingTask: fields<Next<DistrictAssessmentQuery>>(...ofDistrict, 'page'),
  loadMoreGuiderProductSharingTaskDone: fields<MoreAssessments<Rows.GuideAssessmentRow>>(...more),
  loadMoreGuiderProductSharingTaskFail: args('error'),
});

const ProductSharingTasksAction = actionGroup({
  loadProductSharingTasks: fields<{ month?: string | null }>('month'),
  loadProductSharingTasksDone: (records: Rows.CheckInActivity[]) => ({ records }),
  loadProductSharingTasksFail: args('error'),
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

/** What the store of shop data is built on. */
export const ShopDataActions = { ...groups, MonthTargetAction };
