import dayjs from 'dayjs';
import { contestPath } from '#shell/common/pk_config.ts';
import type { Untyped } from '#shell/common/untyped.ts';
import { endpoint } from '#store/endpoint.ts';
import { districtApps, shopApps } from './app_entries';
import { AppraisalTypes } from './constants';
import { DateRanges } from './date_ranges';
import {
  type Ask,
  company,
  either,
  isGlobal,
  latestSalesTime,
  list,
  ofDays,
  ofDistrict,
  ofRange,
  places,
  record,
  scoped,
  together,
  whole,
} from './paths';
import type { Category, DailySaleRow, ShopSaleRow } from './records';
import type { ScopeQuery } from './shop_data_actions';

// Answers that take more than one request, or more than one path.

/** Highest first; rows without the figure come before all others. */
export const ranked =
  (figure: string, ask: Ask): Ask =>
  async (asked) => {
    const size = (row: Record<string, number | undefined>) =>
      row[figure] ?? Number.POSITIVE_INFINITY;
    const rows: Untyped[] = await ask(asked);
    return rows.sort((one, other) => (size(one) === size(other) ? 0 : size(other) - size(one)));
  };

const summary = scoped(record, '{month}/summary.json');

export async function targetSummary(asked: ScopeQuery) {
  const answer = await summary(asked);
  const progress = { sales: null, gross_profit: null, new_customer: null, ...answer.progress };
  return { ...answer, progress };
}

/** The back-end only says whether the workbench may be shown. */
export async function workbench(asked: ScopeQuery) {
  const ofCompany = isGlobal(asked);
  await endpoint(null, `GET /super_data/${ofCompany ? 'global' : 'shops'}/apps.json`)({});
  return (ofCompany ? districtApps : shopApps).map((entry) => ({ ...entry, disabled: false }));
}

const bothCategories = together(
  list('/super_data/global/standard_categories.json'),
  list('/super_data/global/categories.json'),
);

export async function categoryLists() {
  const [standard, enterpriseCategories] = await bothCategories({});
  // Its code asks for the goods of a category.
  const standardCategories = standard.filter(({ code }: Category) => code);
  return { standardCategories, enterpriseCategories };
}

const stockSales = scoped(places, 'stock_sales.json');

export async function stockOverview(asked: ScopeQuery) {
  const metrics = await stockSales(asked);
  if (!Array.isArray(metrics)) throw { message: '' };
  const [return_backs, hot_replenishes, common_lacks, slow_sales] = metrics;
  return { return_backs, hot_replenishes, common_lacks, slow_sales };
}

export const topProducts = (name: string): Ask =>
  scoped(list, `{categoryCode}/${name}.json`, () => ({ limit: 50 }));

const hotSalesPath = '{categoryCode}/hot_sales.json';
const twenty = () => ({ limit: 20 });
/** A district's scope may ask for one of its shops. */
export const topSellers = either(
  company(list, hotSalesPath, twenty),
  scoped(list, hotSalesPath, twenty),
);

const ten = () => ({ limit: 10 });
const product = together(
  record('/super_data/shops/{shopCode}/{barcode}/detail.json'),
  list('/super_data/shops/{shopCode}/{barcode}/relates.json', ten),
  list('/super_data/global/{barcode}/relates.json', ten),
);

export async function relatedProducts(asked: { barcode: string }) {
  const [detail, inStoreRelations, inCompanyRelations] = await product(asked);
  if (!detail.code) throw { message: '' };
  return { detail, inStoreRelations, inCompanyRelations };
}

const categoryType = ({ categoryType }: { categoryType: number }) => ({
  category_type: categoryType,
});
export const salesByCategory = either(
  company(list, '{month}/category_sales_with_stock.json', categoryType),
  list('/super_data/shops/{shopCode}/category_sales.json', (asked) => ({
    ...ofRange(asked),
    ...categoryType(asked),
    shop_codes: asked.shopCode,
  })),
);

const weathers = list('/promotion_bops/weathers.json', ofDays);

async function withWeather(answer: DailySaleRow[]): Promise<DailySaleRow[]> {
  const rows = answer.filter(({ date }) => date);
  if (rows.length === 0) return rows;
  const days = await weathers({ startDate: rows[0]!.date, endDate: rows.at(-1)!.date });
  return rows.map((row) => ({
    ...row,
    weather: days.find(({ date }: { date: string }) => date === row.date)?.text,
  }));
}

const shopDays = list('/super_data/shops/{shopCode}/{month}/daily_sales.json');
const districtDays = list('/super_data/global/{month}/daily_sales.json', ofDistrict);
const newMemberDays = list('/super_data/global/{month}/daily_create_member_num.json', ofDistrict);

export const salesByDay: Ask = async (asked) => {
  const isSales = asked.source === 'sales';
  const days = !isSales
    ? newMemberDays
    : asked.shopCode || !isGlobal(asked)
      ? shopDays
      : districtDays;
  const [rows, latest] = await together(days, latestSalesTime)(asked);
  return [await withWeather(rows), latest];
};

const growth = (present?: number, before?: number) =>
  present == null || !before ? null : (present - before) / before;

const withGrowth = (row: ShopSaleRow): ShopSaleRow => ({
  ...row,
  hb_sales_rate: growth(row.total_sales, row.sales_mom),
  tb_sales_rate: growth(row.total_sales, row.sales_yoy),
  hb_real_amount_rate: growth(row.real_amount, row.real_amount_mom),
  tb_real_amount_rate: growth(row.real_amount, row.real_amount_yoy),
});
const withTarget = (row: ShopSaleRow): ShopSaleRow => ({
  ...row,
  create_member_rate: row.target ? (row.create_member_num ?? 0) / row.target : 0,
});

const shopsBySales = ranked(
  'score',
  list('/super_data/global/{month}/shops_sales.json', ofDistrict),
);
const shopsByMembers = ranked(
  'score',
  list('/super_data/global/{month}/create_member_num.json', ofDistrict),
);

export const salesByShop: Ask = async (asked) => {
  const isSales = asked.source === 'sales';
  const [rows, latest] = await together(
    isSales ? shopsBySales : shopsByMembers,
    latestSalesTime,
  )(asked);
  return [rows.map(isSales ? withGrowth : withTarget), latest];
};

export const memberGroups = together(
  ...[0, 1].map((type) => company(list, 'customer_structure.json', () => ({ group_type: type }))),
);

const appraisalPaths: Record<string, string> = {
  [AppraisalTypes.COMMUNICATION]: 'guider_check_communication',
  [AppraisalTypes.DDYL]: 'shop_check_ddyl',
  [AppraisalTypes.NEW_CUSTOMER_REGULARIZATION]: 'guider_check_new_customer',
  [AppraisalTypes.CUSTOMER_UPGRADING]: 'shop_check_upgrade',
};
export const appraisalRows: Ask = (asked) =>
  company(list, `${appraisalPaths[asked.appraisalType]}.json`, ofDays)(asked);

const planOf = ({ activityType, planId, ...asked }: Untyped) => ({
  plan_id: planId,
  activity_type: activityType,
  ...ofDistrict(asked),
});
const wholePlan = record('/promotion_bops/summary_plan_statistics.json', planOf);
const activitiesOfPlan = record('/promotion_bops/activity_type_statistics.json', planOf);

export const planStatistics: Ask = async (asked) => {
  const { activityType } = asked;
  return {
    ...(await (activityType === 'all' ? wholePlan : activitiesOfPlan)(asked)),
    activityType,
  };
};

const noActivity = { id: null, name: '无打卡活动' };
const allActivities = { id: null, name: '全部活动' };
const activities = list('/api/group_buying/product_sharing_task_publishings', ({ month }) => ({
  month: month || undefined,
}));

export async function checkInActivities({ month }: { month?: string | null }) {
  const answer = await activities({ month });
  return answer.length > 0 ? [allActivities, ...answer] : [noActivity];
}

const dayNumber = (ago: number) => dayjs().subtract(ago, 'day').format('YYYYMMDD');
/** First and last day, counted back from today. */
const groupBuyingDays: Record<string, [number, number]> = {
  [DateRanges.TODAY]: [0, 0],
  [DateRanges.YESTERDAY]: [1, 1],
  [DateRanges.RECENTLY_THIRTY_DAY]: [30, 0],
};
const groupBuyingQuery = ({ dateRange, shopCode }: Untyped) => {
  const [first, last] = groupBuyingDays[dateRange] ?? [];
  if (first === undefined || last === undefined) throw { message: '请选择日期范围' };
  return {
    shop_code: shopCode ?? '',
    begin_date_id: dayNumber(first),
    end_date_id: dayNumber(last),
  };
};
const ownGroupBuying = endpoint(null, 'GET /api/group/my.json');
const groupBuying = either(
  list('/api/group/shop_statistics.json', groupBuyingQuery),
  list('/api/group/guider_statistics.json', groupBuyingQuery),
);
export const groupBuyingFigures: Ask = async (asked) => {
  if (asked.dateRange !== DateRanges.MINE) return groupBuying(asked);
  // The user's own may be one record.
  return [await ownGroupBuying({})].flat().filter((row) => row != null);
};

const shopIds = ({ shopId }: { shopId?: string | number | null }) => ({ shopIds: shopId ?? '' });
export const shopContests = whole(
  endpoint(contestPath, 'POST /queryStoreActivity', { query: shopIds, body: shopIds, needs: [] }),
);
export const companyContests = whole(
  endpoint(contestPath, 'POST /queryCorpsActivity', { body: () => null, needs: [] }),
);
