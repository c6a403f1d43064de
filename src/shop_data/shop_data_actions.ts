/*
 * Builds the action creators for the data of shops, and the index of their types. Each group has
 * at least one trio: an action that asks for data, one ending in `Done` that carries the result,
 * and one ending in `Fail` that carries the error. The groups are collected in one object, from
 * which both exports are made. The lists of field names at the top are shared, so a change there
 * reaches the requests of several groups at once.
 */
import { MonthTargetAction } from '../month_target/month_target';
import { actionGroup, args, fields, indexTypes, whole } from '../store/actions';

/**
 * The payload of actions that carry nothing. Each call returns a new object.
 */
const none = () => ({});
/**
 * `as const` keeps the exact names in the type. Without it, spreading the list into `fields` would
 * pass plain strings, and the types would no longer know the names.
 */
const scope = ['scopeType', 'districtCode', 'shopCode'] as const;
/**
 * Not built from `scope`, so a name added there must be added here too if these requests need it.
 */
const categoryScope = ['scopeType', 'districtCode', 'categoryCode', 'shopCode'] as const;

const AppAction = actionGroup({
  loadApps: args('scopeType'),
  loadAppsDone: args('records'),
  loadAppsFail: args('error'),
});

/**
 * The period is given as `startDate` and `endDate`, as in the guider performance group. Other
 * groups pass a single `dateRange`, so a period can't be handed from one kind to the other as it
 * is.
 */
const AppraisalAction = actionGroup({
  loadAppraisals: fields('appraisalType', ...scope, 'startDate', 'endDate'),
  loadAppraisalsDone: args('records'),
  loadAppraisalsFail: args('error'),
});

/**
 * The result is the only one made with `whole()`. It lists no field names, so this definition
 * doesn't tell what the payload holds.
 */
const CategoryAction = actionGroup({
  loadCategories: none,
  loadCategoriesDone: whole(),
  loadCategoriesFail: args('error'),
});

const CategorySaleAction = actionGroup({
  loadCategorySales: fields(...scope, 'categoryType', 'dateRange'),
  loadCategorySalesDone: args('records'),
  loadCategorySalesFail: args('error'),
});

/**
 * The groups for hot replenishes, hot sales, return backs and slow sales make the same request. A
 * filter meant for all five belongs in `categoryScope`.
 */
const CommonLackAction = actionGroup({
  loadCommonLacks: fields(...categoryScope),
  loadCommonLacksDone: args('records'),
  loadCommonLacksFail: args('error'),
});

/**
 * The result has two parts, `records` and `data`, like that of the shop sales below. A reducer has
 * to handle both.
 */
const DailySaleAction = actionGroup({
  loadDailySales: fields(...scope, 'dateRange', 'source'),
  loadDailySalesDone: args('records', 'data'),
  loadDailySalesFail: args('error'),
  clearDailySales: none,
});

/**
 * The result and the error carry the `shopCode` of the request. If shops A and B are loaded in
 * turn and A answers last, its guides can still be stored under A.
 */
const GuideAction = actionGroup({
  loadGuides: fields('shopCode'),
  loadGuidesDone: fields('shopCode', 'guides'),
  loadGuidesFail: fields('shopCode', 'error'),
});

const GuiderManagementAction = actionGroup({
  loadGuiderManagement: fields('districtCode', 'shopCode', 'dateRange'),
  loadGuiderManagementDone: args('records'),
  loadGuiderManagementFail: args('error'),
});

/**
 * Holds two separate lists. Sales come in pages, with a `total` beside the records, while customer
 * acquisitions come as records alone.
 */
const GuiderPerformanceAction = actionGroup({
  loadGuiderSales: fields(...scope, 'startDate', 'endDate'),
  loadGuiderSalesDone: args('records', 'total', 'data'),
  loadGuiderSalesFail: args('error'),
  loadMoreGuiderSales: fields(...scope, 'startDate', 'endDate', 'page', 'data'),
  loadMoreGuiderSalesDone: args('records', 'total'),
  loadGuiderCustomerAcquisitions: fields(...scope, 'startDate', 'endDate'),
  loadGuiderCustomerAcquisitionsDone: args('records'),
  loadGuiderCustomerAcquisitionsFail: args('error'),
});

const HotReplenishAction = actionGroup({
  loadHotReplenishes: fields(...categoryScope),
  loadHotReplenishesDone: args('records'),
  loadHotReplenishesFail: args('error'),
});

const HotSaleAction = actionGroup({
  loadHotSales: fields(...categoryScope),
  loadHotSalesDone: args('records'),
  loadHotSalesFail: args('error'),
});

const MemberManagementAction = actionGroup({
  loadMemberManagement: fields('districtCode', 'shopCode', 'guideId', 'dateRange'),
  loadMemberManagementDone: args('records'),
  loadMemberManagementFail: args('error'),
});

/**
 * One request returns the same structure grouped in two ways, by phase and by week age.
 */
const MemberStructureAction = actionGroup({
  loadMemberStructure: fields('districtCode', 'shopCode'),
  loadMemberStructureDone: args('structureGroupByPhase', 'structureGroupByWeekAge'),
  loadMemberStructureFail: args('error'),
});

/**
 * The summary is a paged list: the first load takes a `limit`, a further one takes a `page`. The
 * plan statistics are a single `data` object with a trio of their own. The type for resetting them
 * has no creator here and is named at the end, in `ShopDataActionTypes`.
 */
const PromotionBopAction = actionGroup({
  loadPromotionBopSummaryStatistics: fields('districtCode', 'month', 'limit'),
  loadPromotionBopSummaryStatisticsDone: args('records', 'total'),
  loadPromotionBopSummaryStatisticsFail: args('error'),
  refreshPromotionBopSummaryStatistics: fields('districtCode', 'month'),
  refreshPromotionBopSummaryStatisticsDone: args('records', 'total'),
  loadMorePromotionBopSummaryStatistics: fields('districtCode', 'month', 'page'),
  loadMorePromotionBopSummaryStatisticsDone: args('records', 'total'),
  loadMorePromotionBopSummaryStatisticsFail: args('error'),
  resetPromotionBopSummaryStatistics: none,
  loadPromotionBopPlanStatistics: fields('districtCode', 'planId', 'activityType'),
  loadPromotionBopPlanStatisticsDone: args('data'),
  loadPromotionBopPlanStatisticsFail: args('error'),
});

const ProductRelationAction = actionGroup({
  loadProductRelation: fields('barcode', 'shopCode'),
  loadProductRelationDone: fields('detail', 'inStoreRelations', 'inCompanyRelations'),
  loadProductRelationFail: args('error'),
});

const ReturnBackAction = actionGroup({
  loadReturnBacks: fields(...categoryScope),
  loadReturnBacksDone: args('records'),
  loadReturnBacksFail: args('error'),
});

const ScopeAction = actionGroup({
  loadScopes: args('scopeType'),
  // A list that is left out becomes an empty one: `{ shops: [s] }` gives `{ districts: [], shops:
  // [s] }`. The defaults replace only undefined, so null passes through. The argument itself is
  // required, because undefined can't be destructured.
  loadScopesDone: ({ districts = [], shops = [] }: { districts?: any; shops?: any }) => ({
    districts,
    shops,
  }),
  loadScopesFail: args('error'),
  setCurrentShop: args('shop'),
  setCurrentDistrict: args('district'),
  loadLastSalesTime: fields(...scope),
  loadLastSalesTimeDone: args('data'),
  loadLastSalesTimeFail: args('error'),
});

/**
 * Filters by district only. Unlike the daily sales, the request names neither a `scopeType` nor a
 * `shopCode`.
 */
const ShopSaleAction = actionGroup({
  loadShopSales: fields('districtCode', 'dateRange', 'source'),
  loadShopSalesDone: args('records', 'data'),
  loadShopSalesFail: args('error'),
});

const SlowSaleAction = actionGroup({
  loadSlowSales: fields(...categoryScope),
  loadSlowSalesDone: args('records'),
  loadSlowSalesFail: args('error'),
});

/**
 * The result repeats the `dateRange`, so that the numbers can be matched to the period they cover.
 */
const StatisticAction = actionGroup({
  loadStatistics: fields(...scope, 'dateRange'),
  loadStatisticsDone: args('data', 'dateRange'),
  loadStatisticsFail: args('error'),
});

const StockSaleAction = actionGroup({
  loadStockSale: fields(...scope),
  loadStockSaleDone: args('data'),
  loadStockSaleFail: args('error'),
  clearStockSale: none,
});

const SummaryAction = actionGroup({
  loadSummary: fields(...scope),
  loadSummaryDone: args('data'),
  loadSummaryFail: args('error'),
});

/**
 * Names in the past tense, such as `skippedStepItem` or `finishedTask`, are requests as well;
 * their results are the actions ending in `Done`. The four actions for the next and previous step
 * carry nothing, so the current position has to come from the state, while `specifiedStep` names
 * its target. The history is a paged list beside the single task, with its own load, refresh and
 * reset.
 */
const TaskAction = actionGroup({
  loadTasks: fields('shopCode'),
  loadTasksDone: args('data'),
  loadTasksFail: args('error'),
  loadTask: fields('taskId', 'shopCode'),
  loadTaskDone: args('data'),
  loadTaskFail: args('error'),
  refreshTask: fields('taskId', 'shopCode'),
  refreshTaskDone: args('data'),
  refreshTaskFail: args('error'),
  skippedStepItem: fields('taskId', 'shopCode', 'item'),
  skippedStepItemDone: args('data'),
  skippedStepItemFail: args('error'),
  finishedStepItem: fields('taskId', 'shopCode', 'item'),
  finishedStepItemDone: args('data'),
  finishedStepItemFail: args('error'),
  finishedTask: fields('taskId', 'task', 'flag', 'remark'),
  finishedTaskDone: args('data'),
  finishedTaskFail: args('error'),
  updateStepItem: fields('taskId', 'stepItem'),
  updateStepItemDone: args('data'),
  updateStepItemFail: args('error'),
  updateAttendance: fields('taskId', 'stepItem', 'member', 'attendance'),
  updateAttendanceDone: args('data'),
  updateAttendanceFail: args('error'),
  updateCustomReportContent: fields('taskId', 'stepItemId', 'detail'),
  loadHistoryTasks: fields('shopCode', 'taskId', 'limit'),
  loadHistoryTasksDone: args('records', 'total'),
  loadHistoryTasksFail: args('error'),
  refreshHistoryTasks: fields('shopCode', 'taskId'),
  refreshHistoryTasksDone: args('records', 'total'),
  loadMoreHistoryTasks: fields('shopCode', 'page', 'taskId'),
  loadMoreHistoryTasksDone: args('records', 'total'),
  loadMoreHistoryTasksFail: args('error'),
  resetHistoryTasks: none,
  nextStep: none,
  previousStep: none,
  previewNextStep: none,
  previewPreviousStep: none,
  specifiedStep: fields('stepItem', 'item'),
  toolReportLog: fields('shopId', 'action'),
});

/**
 * Three lists of staff return the same kind of payload. Only the action type tells a search result
 * from the staff of a shop.
 */
const StaffAction = actionGroup({
  loadShopStaffs: fields('shopCode'),
  loadShopStaffsDone: args('data'),
  loadShopStaffsFail: args('error'),
  loadReplacedStaffs: fields('shopCode'),
  loadReplacedStaffsDone: args('data'),
  loadReplacedStaffsFail: args('error'),
  searchStaffs: fields('keywords', 'shopCode'),
  searchStaffsDone: args('data'),
  searchStaffsFail: args('error'),
});

const HelpsAction = actionGroup({
  loadHelps: args('app'),
  loadHelpsDone: args('helps'),
  loadHelpsFail: args('error'),
});

const ConfigAction = actionGroup({
  loadOrgConfig: none,
  loadOrgConfigDone: args('data'),
  loadOrgConfigFail: args('error'),
});

/**
 * A refresh takes the same fields as a load but has its own three types, so a reducer can treat
 * the two differently.
 */
const SpellGroupAction = actionGroup({
  loadGroupStatistics: fields('scopeType', 'dateRange', 'shopCode'),
  loadGroupStatisticsDone: args('records'),
  loadGroupStatisticsFail: args('error'),
  refreshGroupStatistics: fields('scopeType', 'dateRange', 'shopCode'),
  refreshGroupStatisticsDone: args('records'),
  refreshGroupStatisticsFail: args('error'),
});

/**
 * Takes a `shopId`, where the loaders above filter by `shopCode`. The two are separate fields and
 * must not be swapped.
 */
const PkTargetAction = actionGroup({
  loadPkTarget: args('shopId'),
  loadPkTargetDone: args('data'),
  loadPkTargetFail: args('error'),
});

const LeaderPkTargetAction = actionGroup({
  loadLeaderPkTarget: args('key', 'range'),
  loadLeaderPkTargetDone: args('data'),
  loadLeaderPkTargetFail: args('error'),
});

/**
 * These requests name a `districtId`, not the `districtCode` of `scope`.
 */
const taskOfShops = ['districtId', 'taskId', 'month', 'uncompletedOnly'] as const;
const taskOfGuides = ['month', 'shopCode', 'taskId'] as const;

/**
 * Three paged lists with the same results. The first load brings `statisticData`, and later pages
 * bring their `page` number instead, so the statistics must be kept from the first load. The shop
 * and the guider lists are both requested with `taskOfShops`; only the list of a shop's guiders
 * uses `taskOfGuides`.
 */
const ProductSharingTaskAction = actionGroup({
  loadShopProductSharingTask: fields(...taskOfShops),
  loadShopProductSharingTaskDone: fields('records', 'total', 'statisticData'),
  loadShopProductSharingTaskFail: args('error'),
  loadMoreShopProductSharingTask: fields(...taskOfShops, 'page'),
  loadMoreShopProductSharingTaskDone: fields('records', 'total', 'page'),
  loadMoreShopProductSharingTaskFail: args('error'),
  loadShopGuiderProductSharingTask: fields(...taskOfGuides),
  loadShopGuiderProductSharingTaskDone: fields('records', 'total', 'statisticData'),
  loadShopGuiderProductSharingTaskFail: args('error'),
  loadMoreShopGuiderProductSharingTask: fields(...taskOfGuides, 'page'),
  loadMoreShopGuiderProductSharingTaskDone: fields('records', 'total', 'page'),
  loadMoreShopGuiderProductSharingTaskFail: args('error'),
  loadGuiderProductSharingTask: fields(...taskOfShops),
  loadGuiderProductSharingTaskDone: fields('records', 'total', 'statisticData'),
  loadGuiderProductSharingTaskFail: args('error'),
  loadMoreGuiderProductSharingTask: fields(...taskOfShops, 'page'),
  loadMoreGuiderProductSharingTaskDone: fields('records', 'total', 'page'),
  loadMoreGuiderProductSharingTaskFail: args('error'),
});

/**
 * Differs from the group above by one letter: this one loads the tasks of a month and sets the
 * current one, that one loads the records of a task.
 */
const ProductSharingTasksAction = actionGroup({
  loadProductSharingTasks: fields('month'),
  loadProductSharingTasksDone: args('records'),
  loadProductSharingTasksFail: args('error'),
  setCurrentTask: args('task'),
});

/**
 * A new group must be entered here to reach both exports. `MonthTargetAction` is added only to the
 * creators below, so its types are not taken into `ShopDataActionTypes`.
 */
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

/**
 * The two names passed as text belong to no creator in `groups`, so they have to be listed by
 * hand.
 */
export const ShopDataActionTypes = indexTypes(
  groups,
  'RESET_RELATED_PRODUCTS',
  'RESET_PROMOTION_BOP_PLAN_STATISTICS',
);
