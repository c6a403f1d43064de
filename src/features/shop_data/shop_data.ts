import type { StorePart } from '#store/create_store.ts';
import { articlesPart } from '../articles/documents';
import { performancePart } from '../boss_home/performance';
import { store } from '../boss_home/store_sales';
import { monthTargetPart } from '../month_target/month_target';
import { unreadCountPart } from '../workbench/dashboard';
import { rolesPart } from '../workbench/roles';
import { workbenchPart } from '../workbench/workbench';
import * as answers from './answers';
import { assessmentsPart } from './assessments';
import { loads, reducersOf } from './loads';
import { guiderSalesPart, promotionPlansPart } from './pages';
import { company, list, ofDays, record } from './paths';
import { scopesPart } from './scopes';
import { ShopDataActions as Actions } from './shop_data_actions';
import { guidesPart } from './shop_guides';
import { statisticsPart } from './statistics';

const { ranked, topProducts } = answers;

const none = { records: [] };
const sales = { records: [], lastSalesTime: null };
/** Sales come with the time up to which they are counted. */
const withTime = <Row>({
  records,
  data,
}: {
  records: Row[];
  data: { latest_sales_time?: any };
}) => ({
  records,
  lastSalesTime: (data.latest_sales_time ?? null) as string | null,
});

const { searchStaffs: load, searchStaffsDone, searchStaffsFail } = Actions.StaffAction;
const searching = { load, loadDone: searchStaffsDone, loadFail: searchStaffsFail };

/**
 * What the store knows: the piece's name, the actions that ask for it, what it holds without an answer, and
 * where the answer comes from.
 */
const table = {
  apps: loads(Actions.AppAction, 'Apps', none, answers.workbench),
  summary: loads(Actions.SummaryAction, 'Summary', { data: null }, answers.targetSummary),

  categories: loads(
    Actions.CategoryAction,
    'Categories',
    { standardCategories: [], enterpriseCategories: [] },
    answers.categoryLists,
  ),
  stockSale: loads(Actions.StockSaleAction, 'StockSale', { data: {} }, answers.stockOverview, {
    clearedBy: Actions.StockSaleAction.clearStockSale,
  }),
  returnBacks: loads(Actions.ReturnBackAction, 'ReturnBacks', none, topProducts('return_backs')),
  hotReplenishes: loads(
    Actions.HotReplenishAction,
    'HotReplenishes',
    none,
    topProducts('hot_replenishes'),
  ),
  commonLacks: loads(Actions.CommonLackAction, 'CommonLacks', none, topProducts('common_lacks')),
  slowSales: loads(Actions.SlowSaleAction, 'SlowSales', none, topProducts('slow_sales')),
  hotSales: loads(Actions.HotSaleAction, 'HotSales', none, answers.topSellers),
  productRelation: loads(
    Actions.ProductRelationAction,
    'ProductRelation',
    { detail: null, inStoreRelations: [], inCompanyRelations: [] },
    answers.relatedProducts,
    { fail: (_, { barcode }) => `查询不到条码为${barcode}的商品` },
  ),

  categorySales: loads(
    Actions.CategorySaleAction,
    'CategorySales',
    none,
    ranked('proportion', answers.salesByCategory),
  ),
  dailySales: loads(Actions.DailySaleAction, 'DailySales', sales, answers.salesByDay, {
    read: withTime,
    clearedBy: Actions.DailySaleAction.clearDailySales,
  }),
  shopSales: loads(Actions.ShopSaleAction, 'ShopSales', sales, answers.salesByShop, {
    read: withTime,
  }),

  memberStructure: loads(
    Actions.MemberStructureAction,
    'MemberStructure',
    { structureGroupByPhase: [], structureGroupByWeekAge: [] },
    answers.memberGroups,
  ),
  memberManagement: loads(
    Actions.MemberManagementAction,
    'MemberManagement',
    none,
    company(list, '{month}/customer_management.json', ({ guideId }) => ({ guider_ids: guideId })),
  ),
  guiderManagement: loads(
    Actions.GuiderManagementAction,
    'GuiderManagement',
    none,
    ranked('amount', company(list, '{month}/shop_guider_management.json')),
  ),
  guiderCustomerAcquisitions: loads(
    Actions.GuiderPerformanceAction,
    'GuiderCustomerAcquisitions',
    none,
    company(list, 'guides_new_customers.json', ofDays),
  ),
  appraisals: loads(Actions.AppraisalAction, 'Appraisals', none, answers.appraisalRows),
  promotionBopPlanStatistics: loads(
    Actions.PromotionBopAction,
    'PromotionBopPlanStatistics',
    { data: null },
    answers.planStatistics,
  ),

  shopStaffs: loads(
    Actions.StaffAction,
    'ShopStaffs',
    { data: [] },
    list('/shops/{shopCode}/staffs.json'),
  ),
  replacedStaffs: loads(
    Actions.StaffAction,
    'ReplacedStaffs',
    { data: [] },
    list('/shops/{shopCode}/replaced_staffs.json'),
  ),
  searchStaffs: loads(
    Actions.StaffAction,
    'ShopStaffs',
    { data: [] },
    list('/shops/{shopCode}/other_staffs_by_keywords.json', ({ keywords }) => ({ keywords })),
    { kinds: searching },
  ),
  helps: loads(
    Actions.HelpsAction,
    'Helps',
    { data: {} },
    record('/super_data/global/load_helps.json', ({ app }) => ({ app })),
    { read: ({ helps }) => ({ data: helps }) },
  ),
  config: loads(
    Actions.ConfigAction,
    'OrgConfig',
    { orgConfig: {} },
    record('/velora_configs/find_org_config.json'),
    { read: ({ data }) => ({ orgConfig: data }) },
  ),

  spellGroup: loads(Actions.SpellGroupAction, 'GroupStatistics', none, answers.groupBuyingFigures),
  pkTarge: loads(Actions.PkTargetAction, 'PkTarget', { data: null }, answers.shopContests, {
    keepOnLoad: true,
  }),
  leaderPkTarget: loads(
    Actions.LeaderPkTargetAction,
    'LeaderPkTarget',
    { data: null },
    answers.companyContests,
    { keepOnLoad: true },
  ),
};

export const {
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
} = reducersOf(table);

/** Everything that the dashboards of a shop or of districts are built on. */
export const shopDataPart: StorePart = {
  reducers: reducersOf(table),
  listeners: Object.values(table).flatMap(({ listeners }) => listeners),
  parts: [
    scopesPart,
    statisticsPart,
    guidesPart,
    guiderSalesPart,
    promotionPlansPart,
    assessmentsPart,
    store,
    performancePart,
    monthTargetPart,
    rolesPart,
    workbenchPart,
    unreadCountPart,
    articlesPart,
  ],
};
