/*
 * Builds the store slices that load the dashboards' data and gathers them in one store part. Each
 * slice made here ties an action group to the call that fetches its answer, and its options tell
 * in which state field the answer is kept. A request action starts the call, and the matching done
 * or fail action brings the result back to the slice. `apps` and `pkTarge` put their own `load`
 * over the generated one, because their actions take a bare argument. `shopDataPart` joins these
 * slices with the parts of neighbouring modules.
 */
import { asReceived, rows } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { extraFields } from '#store/slices.ts';
import { articlesPart } from '../articles/documents';
import { performance } from '../boss_home/performance';
import { totalSales } from '../boss_home/store_sales';
import { monthTargetPart } from '../month_target/month_target';
import { unreadCountPart } from '../workbench/dashboard';
import { rolesPart } from '../workbench/roles';
import { workbenchPart } from '../workbench/workbench';
import { assessmentsPart } from './assessments';
import * as calls from './calls';
import * as goodsCalls from './goods_calls';
import * as Goods from './goods_records';
import { guiderSales, promotionBopSummaryStatistics, withLastSalesTime } from './paged_lists';
import { dayParameters, get, getGlobal } from './paths';
import * as People from './people_records';
import * as Records from './records';
import { scopesPart } from './scopes';
import { ShopDataActions as Actions } from './shop_data_actions';
import { guidesPart } from './shop_guides';
import { statisticsPart } from './statistics';

const { sortedBy } = calls;
const { stockList } = goodsCalls;
const { GuiderPerformanceAction, PromotionBopAction, StaffAction } = Actions;

/** Options for slices that keep the answer in the field `records` or `data`, also while it is loaded again. */
const inRecords = { field: 'records', empty: [], keepOnLoad: true } as const;
/**
 * For answers that are one object rather than a list: with null as the empty value, readers must
 * check for null before they read a figure.
 */
const inData = { field: 'data', empty: null, keepOnLoad: true } as const;
/**
 * Same field as `inData`, but the staff calls answer with rows, so the empty value is a list.
 */
const staffsInData = { field: 'data', empty: [], keepOnLoad: true } as const;

/**
 * `load` must stand after the spread, or the generated one would replace it. `load({ scopeType:
 * 'shop' })` calls `loadApps('shop')`, which puts the value back into a payload `{ scopeType:
 * 'shop' }`.
 */
export const apps = {
  ...loadsRecord(Actions.AppAction, 'Apps', calls.workbenchEntries, inRecords),
  // `useLoaded` passes the query as a record, but the action takes a plain argument.
  load: ({ scopeType }: { scopeType?: string }) => Actions.AppAction.loadApps(scopeType),
};
/**
 * The name 'Summary' selects `loadSummary`, `loadSummaryDone` and `loadSummaryFail` from the
 * group, so renaming one of these actions means changing this string too.
 */
export const summary = loadsRecord(Actions.SummaryAction, 'Summary', calls.summary, inData);

/**
 * One answer brings two lists. The standard categories go to the main field, and `extraFields`
 * adds the enterprise ones. Its first argument is the type of the request action, so it must
 * change together with the name `loadCategories`.
 */
export const categories = loadsRecord(
  Actions.CategoryAction,
  'Categories',
  goodsCalls.categoryLists,
  {
    field: 'standardCategories',
    empty: [],
    ...extraFields<{ enterpriseCategories: Goods.Category[] }>('LOAD_CATEGORIES', {
      enterpriseCategories: [],
    }),
  },
);
/**
 * Because `keepOnLoad` leaves the old figures in place during a new request, a separate action is
 * handed over to clear them.
 */
export const stockSale = loadsRecord(
  Actions.StockSaleAction,
  'StockSale',
  goodsCalls.stockOverview,
  {
    field: 'data',
    keepOnLoad: true,
    clearedBy: Actions.StockSaleAction.clearStockSale,
  },
);
/**
 * This slice and the next three get their calls from `stockList` and differ in the row reader and
 * the name passed to it. Reader and name belong together: a copied slice needs both changed.
 */
export const returnBacks = loadsRecord(
  Actions.ReturnBackAction,
  'ReturnBacks',
  stockList(Goods.returnBack, 'return_backs'),
  inRecords,
);
export const hotReplenishes = loadsRecord(
  Actions.HotReplenishAction,
  'HotReplenishes',
  stockList(Goods.hotReplenish, 'hot_replenishes'),
  inRecords,
);
export const commonLacks = loadsRecord(
  Actions.CommonLackAction,
  'CommonLacks',
  stockList(Goods.commonLack, 'common_lacks'),
  inRecords,
);
export const slowSales = loadsRecord(
  Actions.SlowSaleAction,
  'SlowSales',
  stockList(Goods.slowSale, 'slow_sales'),
  inRecords,
);
export const hotSales = loadsRecord(
  Actions.HotSaleAction,
  'HotSales',
  goodsCalls.topSellers,
  inRecords,
);
/**
 * The product itself is kept in `detail`, null when there is none, and its two lists of related
 * goods in extra fields of the same slice. `keepOnLoad` is not set here, unlike in the list slices
 * above that use `inRecords`.
 */
export const productRelation = loadsRecord(
  Actions.ProductRelationAction,
  'ProductRelation',
  goodsCalls.relatedProducts,
  {
    field: 'detail',
    empty: null,
    // Ignores the error it is given and builds the text from the request, so different causes of
    // failure read the same. Barcode 690 gives "查询不到条码为690的商品".
    fail: (_, { barcode }) => `查询不到条码为${barcode}的商品`,
    ...extraFields<Record<'inStoreRelations' | 'inCompanyRelations', Goods.ProductRelationRow[]>>(
      'LOAD_PRODUCT_RELATION',
      { inStoreRelations: [], inCompanyRelations: [] },
    ),
  },
);

/**
 * `sortedBy` wraps the call, so the rows are in order of `proportion` before they reach the slice
 * and screens need not sort them.
 */
export const categorySales = loadsRecord(
  Actions.CategorySaleAction,
  'CategorySales',
  sortedBy('proportion', goodsCalls.salesByCategory),
  inRecords,
);
/**
 * The done action carries the rows in `records` and the time of the latest sales in `data`.
 * `inRecords` covers only the rows, hence the second spread, whose string must match the request
 * action's type.
 */
export const dailySales = loadsRecord(Actions.DailySaleAction, 'DailySales', calls.salesByDay, {
  ...inRecords,
  ...withLastSalesTime('LOAD_DAILY_SALES'),
  clearedBy: Actions.DailySaleAction.clearDailySales,
});
export const shopSales = loadsRecord(Actions.ShopSaleAction, 'ShopSales', calls.salesByShop, {
  ...inRecords,
  ...withLastSalesTime('LOAD_SHOP_SALES'),
});

/**
 * The same members are grouped twice, by phase in the main field and by week age in the extra one.
 * Both come with one answer, so they belong to the same request.
 */
export const memberStructure = loadsRecord(
  Actions.MemberStructureAction,
  'MemberStructure',
  calls.memberGroups,
  {
    field: 'structureGroupByPhase',
    empty: [],
    keepOnLoad: true,
    ...extraFields<{ structureGroupByWeekAge: People.MemberStructureGroup[] }>(
      'LOAD_MEMBER_STRUCTURE',
      {
        structureGroupByWeekAge: [],
      },
    ),
  },
);
/**
 * Renames the query's `guideId` to the parameter `guider_ids`: `{ guideId: 'G7' }` becomes `{
 * guider_ids: 'G7' }`. A null or missing guide is passed on as it is.
 */
export const memberManagement = loadsRecord(
  Actions.MemberManagementAction,
  'MemberManagement',
  getGlobal(
    rows(People.memberScheme),
    '{month}/customer_management.json',
    ({ guideId }: { guideId?: Records.Code | null }) => ({ guider_ids: guideId }),
  ),
  inRecords,
);
export const guiderManagement = loadsRecord(
  Actions.GuiderManagementAction,
  'GuiderManagement',
  sortedBy(
    'amount',
    getGlobal(rows(People.guideManagement), '{month}/shop_guider_management.json'),
  ),
  inRecords,
);
/**
 * The rows are typed as records of unknown values, so code that reads a column has to narrow its
 * type first.
 */
export const guiderCustomerAcquisitions = loadsRecord(
  GuiderPerformanceAction,
  'GuiderCustomerAcquisitions',
  getGlobal(
    rows(asReceived<Record<string, unknown>>()),
    'guides_new_customers.json',
    dayParameters,
  ),
  inRecords,
);
export const appraisals = loadsRecord(
  Actions.AppraisalAction,
  'Appraisals',
  calls.appraisalRows,
  inRecords,
);
/**
 * Shares its action group with `promotionBopSummaryStatistics`; the name passed here keeps the two
 * sets of actions apart.
 */
export const promotionBopPlanStatistics = loadsRecord(
  PromotionBopAction,
  'PromotionBopPlanStatistics',
  calls.planStatistics,
  inData,
);

/**
 * The path has a placeholder for the shop, so a query must carry `shopCode`. The two staff slices
 * below need it as well.
 */
export const shopStaffs = loadsRecord(
  StaffAction,
  'ShopStaffs',
  get(rows(People.shopStaff), '/shops/{shopCode}/staffs.json'),
  staffsInData,
);
/** The staff who can stand in for a colleague. */
export const replacedStaffs = loadsRecord(
  StaffAction,
  'ReplacedStaffs',
  get(rows(People.shopStaff), '/shops/{shopCode}/replaced_staffs.json'),
  staffsInData,
);
export const searchStaffs = loadsRecord(
  // `loadsRecord` finds the actions by these names.
  {
    loadSearchStaffs: StaffAction.searchStaffs,
    loadSearchStaffsDone: StaffAction.searchStaffsDone,
    loadSearchStaffsFail: StaffAction.searchStaffsFail,
  },
  'SearchStaffs',
  get(
    rows(People.shopStaff),
    '/shops/{shopCode}/other_staffs_by_keywords.json',
    ({ keywords }: { keywords: string }) => ({ keywords }),
  ),
  staffsInData,
);
/**
 * The done action wraps the topics in `helps` while the slice keeps them in `data`, so `read` has
 * to unpack them.
 */
export const helps = loadsRecord(
  Actions.HelpsAction,
  'Helps',
  get(Records.helpTopics, '/super_data/global/load_helps.json', ({ app }: { app: string }) => ({
    app,
  })),
  { field: 'data', read: ({ helps }) => helps },
);
/**
 * The actions are named after 'OrgConfig' but the state key is `config`, which is why `sliceName`
 * is given. `read` moves the payload's `data` into the field `orgConfig`.
 */
export const config = loadsRecord(
  Actions.ConfigAction,
  'OrgConfig',
  get(Records.orgConfig, '/velora_configs/find_org_config.json'),
  { sliceName: 'config', field: 'orgConfig', read: ({ data }) => data, keepOnLoad: true },
);

/** The figures of group purchases. */
export const spellGroup = loadsRecord(
  Actions.SpellGroupAction,
  'GroupStatistics',
  calls.groupBuyingFigures,
  { sliceName: 'spellGroup', ...inRecords },
);
/** The contests of a shop. */
export const pkTarge = {
  ...loadsRecord(Actions.PkTargetAction, 'PkTarget', calls.shopContests, {
    // The slice's name really has no final "t".
    sliceName: 'pkTarge',
    ...inData,
  }),
  // Unpacks the query as `apps` does, since `loadPkTarget` takes the bare id. Without an id the
  // payload is `{ shopId: undefined }`.
  load: ({ shopId }: { shopId?: Records.Code }) => Actions.PkTargetAction.loadPkTarget(shopId),
};
/** The contests of the whole company. */
export const leaderPkTarget = loadsRecord(
  Actions.LeaderPkTargetAction,
  'LeaderPkTarget',
  calls.companyContests,
  inData,
);

/** The store of the shop keeper's and the district manager's dashboards. */
export const shopDataPart: StorePart = {
  parts: [
    apps,
    summary,
    categories,
    stockSale,
    returnBacks,
    hotReplenishes,
    commonLacks,
    slowSales,
    hotSales,
    productRelation,
    categorySales,
    dailySales,
    shopSales,
    memberStructure,
    memberManagement,
    guiderManagement,
    guiderCustomerAcquisitions,
    appraisals,
    promotionBopPlanStatistics,
    shopStaffs,
    replacedStaffs,
    searchStaffs,
    helps,
    config,
    spellGroup,
    pkTarge,
    leaderPkTarget,
    scopesPart,
    statisticsPart,
    guidesPart,
    guiderSales,
    promotionBopSummaryStatistics,
    assessmentsPart,
    totalSales,
    performance,
    monthTargetPart,
    rolesPart,
    workbenchPart,
    unreadCountPart,
    articlesPart,
  ],
};
