import { record, rows } from '#store/answer.ts';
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
import * as answers from './answers';
import { assessmentsPart } from './assessments';
import * as goods from './goods_answers';
import * as Goods from './goods_records';
import { guiderSales, promotionBopSummaryStatistics, withLastSalesTime } from './paged_lists';
import { company, get, ofDays } from './paths';
import * as People from './people_records';
import * as Rows from './records';
import { scopesPart } from './scopes';
import { ShopDataActions as Actions } from './shop_data_actions';
import { guidesPart } from './shop_guides';
import { statisticsPart } from './statistics';

const { ranked } = answers;
const { topProducts } = goods;
const { GuiderPerformanceAction, PromotionBopAction, StaffAction } = Actions;

const records = { field: 'records', empty: [] } as const;
const figures = { field: 'data', empty: null } as const;
/** The Done action takes the answer as several arguments. */
const several = { done: <Answer>(answer: Answer) => answer };

export const apps = {
  ...loadsRecord(Actions.AppAction, 'Apps', answers.workbench, records),
  load: ({ scopeType }: { scopeType?: string }) => Actions.AppAction.loadApps(scopeType),
};
export const summary = loadsRecord(Actions.SummaryAction, 'Summary', answers.summary, figures);

export const categories = loadsRecord(Actions.CategoryAction, 'Categories', goods.categoryLists, {
  field: 'standardCategories',
  empty: [],
  ...extraFields<{ enterpriseCategories: Goods.Category[] }>('LOAD_CATEGORIES', {
    enterpriseCategories: [],
  }),
});
export const stockSale = loadsRecord(Actions.StockSaleAction, 'StockSale', goods.stockOverview, {
  field: 'data',
  clearedBy: Actions.StockSaleAction.clearStockSale,
});
export const returnBacks = loadsRecord(
  Actions.ReturnBackAction,
  'ReturnBacks',
  topProducts(Goods.returnBack, 'return_backs'),
  records,
);
export const hotReplenishes = loadsRecord(
  Actions.HotReplenishAction,
  'HotReplenishes',
  topProducts(Goods.hotReplenish, 'hot_replenishes'),
  records,
);
export const commonLacks = loadsRecord(
  Actions.CommonLackAction,
  'CommonLacks',
  topProducts(Goods.commonLack, 'common_lacks'),
  records,
);
export const slowSales = loadsRecord(
  Actions.SlowSaleAction,
  'SlowSales',
  topProducts(Goods.slowSale, 'slow_sales'),
  records,
);
export const hotSales = loadsRecord(Actions.HotSaleAction, 'HotSales', goods.topSellers, records);
export const productRelation = loadsRecord(
  Actions.ProductRelationAction,
  'ProductRelation',
  goods.relatedProducts,
  {
    field: 'detail',
    empty: null,
    fail: (_, { barcode }) => `查询不到条码为${barcode}的商品`,
    ...extraFields<Record<'inStoreRelations' | 'inCompanyRelations', Goods.ProductRelationRow[]>>(
      'LOAD_PRODUCT_RELATION',
      { inStoreRelations: [], inCompanyRelations: [] },
    ),
  },
);

export const categorySales = loadsRecord(
  Actions.CategorySaleAction,
  'CategorySales',
  ranked('proportion', goods.salesByCategory),
  records,
);
export const dailySales = loadsRecord(Actions.DailySaleAction, 'DailySales', answers.salesByDay, {
  ...records,
  ...several,
  ...withLastSalesTime('LOAD_DAILY_SALES'),
  clearedBy: Actions.DailySaleAction.clearDailySales,
});
export const shopSales = loadsRecord(Actions.ShopSaleAction, 'ShopSales', answers.salesByShop, {
  ...records,
  ...several,
  ...withLastSalesTime('LOAD_SHOP_SALES'),
});

export const memberStructure = loadsRecord(
  Actions.MemberStructureAction,
  'MemberStructure',
  answers.memberGroups,
  {
    field: 'structureGroupByPhase',
    empty: [],
    ...several,
    ...extraFields<{ structureGroupByWeekAge: People.MemberStructureGroup[] }>(
      'LOAD_MEMBER_STRUCTURE',
      {
        structureGroupByWeekAge: [],
      },
    ),
  },
);
export const memberManagement = loadsRecord(
  Actions.MemberManagementAction,
  'MemberManagement',
  company(
    rows(People.memberScheme),
    '{month}/customer_management.json',
    ({ guideId }: { guideId?: Rows.Code | null }) => ({ guider_ids: guideId }),
  ),
  records,
);
export const guiderManagement = loadsRecord(
  Actions.GuiderManagementAction,
  'GuiderManagement',
  ranked('amount', company(rows(People.guideManagement), '{month}/shop_guider_management.json')),
  records,
);
export const guiderCustomerAcquisitions = loadsRecord(
  GuiderPerformanceAction,
  'GuiderCustomerAcquisitions',
  company(rows(record({})), 'guides_new_customers.json', ofDays),
  records,
);
export const appraisals = loadsRecord(
  Actions.AppraisalAction,
  'Appraisals',
  answers.appraisalRows,
  records,
);
export const promotionBopPlanStatistics = loadsRecord(
  PromotionBopAction,
  'PromotionBopPlanStatistics',
  answers.planStatistics,
  figures,
);

const staffs = { field: 'data', empty: [] } as const;
export const shopStaffs = loadsRecord(
  StaffAction,
  'ShopStaffs',
  get(rows(People.shopStaff), '/shops/{shopCode}/staffs.json'),
  staffs,
);
export const replacedStaffs = loadsRecord(
  StaffAction,
  'ReplacedStaffs',
  get(rows(People.shopStaff), '/shops/{shopCode}/replaced_staffs.json'),
  staffs,
);
export const searchStaffs = loadsRecord(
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
  staffs,
);
export const helps = loadsRecord(
  Actions.HelpsAction,
  'Helps',
  get(Rows.helpTopics, '/super_data/global/load_helps.json', ({ app }: { app: string }) => ({
    app,
  })),
  { field: 'data', read: ({ helps }) => helps },
);
export const config = loadsRecord(
  Actions.ConfigAction,
  'OrgConfig',
  get(Rows.orgConfig, '/velora_configs/find_org_config.json'),
  { as: 'config', field: 'orgConfig', read: ({ data }) => data },
);

export const spellGroup = loadsRecord(
  Actions.SpellGroupAction,
  'GroupStatistics',
  answers.groupBuyingFigures,
  { as: 'spellGroup', ...records },
);
export const pkTarge = {
  ...loadsRecord(Actions.PkTargetAction, 'PkTarget', answers.shopContests, {
    as: 'pkTarge',
    ...figures,
    keepOnLoad: true,
  }),
  load: ({ shopId }: { shopId?: Rows.Code }) => Actions.PkTargetAction.loadPkTarget(shopId),
};
export const leaderPkTarget = loadsRecord(
  Actions.LeaderPkTargetAction,
  'LeaderPkTarget',
  answers.companyContests,
  { ...figures, keepOnLoad: true },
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
