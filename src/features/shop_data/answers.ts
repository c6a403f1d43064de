/*
 * Builds the shop data calls that take more than a plain request: they choose a path by the query,
 * join several answers or compute figures from them. Sales calls fetch their rows and the latest
 * sales time side by side, then add weather, growth or target rates. Other calls pick a path by
 * appraisal type, activity type or date range. The parameter functions translate the app's query
 * fields into the names the back-end expects.
 */
import dayjs from 'dayjs';
import { contestPath } from '#shell/common/pk_config.ts';
import { rows } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { districtApps, shopApps } from './app_entries';
import { type AppraisalType, AppraisalTypes } from './constants';
import { DateRanges } from './date_ranges';
import {
  type Call,
  company,
  either,
  get,
  isGlobal,
  latestSalesTime,
  ofDays,
  ofDistrict,
  scoped,
} from './paths';
import * as People from './people_records';
import * as Promotions from './promotion_records';
import type { DaysQuery, GroupBuyingQuery, PlanQuery, ScopeQuery, SourceQuery } from './queries';
import * as Rows from './records';

// Calls that need more than one request or path.

/** Sorts the rows by a figure, highest first. Rows without the figure come first. */
export const ranked =
  <Query, Row>(figure: keyof Row, call: Call<Query, Row[]>): Call<Query, Row[]> =>
  async (query) => {
    // A missing figure counts as infinity, which puts its row on top: scores 5, none, 9 end up as
    // none, 9, 5.
    const size = (row: Row) => Number(row[figure] ?? Number.POSITIVE_INFINITY);
    const rows = await call(query);
    // Equal sizes are compared first because infinity minus infinity is NaN, which is no usable
    // order for two rows without the figure. The sort changes the answer's array in place.
    return rows.sort((one, other) => (size(one) === size(other) ? 0 : size(other) - size(one)));
  };

export const summary = scoped(Rows.targetSummary, '{month}/summary.json');

/** The entries are fixed. The back-end only tells whether they may be shown. */
export async function workbench(query: ScopeQuery) {
  const ofCompany = isGlobal(query);
  // The answer itself is not used. If the request fails, the await throws and the caller gets no
  // entries.
  await endpoint(null, `GET /super_data/${ofCompany ? 'global' : 'shops'}/apps.json`)({});
  // Each entry is copied, so the shared constant lists stay unchanged.
  return (ofCompany ? districtApps : shopApps).map((entry) => ({ ...entry, disabled: false }));
}

const weathers = get(rows(Rows.weather), '/promotion_bops/weathers.json', ofDays);

/**
 * Looks up the weather with one request for the whole span instead of one for each day. Rows
 * without a date are dropped.
 */
async function withWeather(answer: Rows.DailySaleRow[]): Promise<Rows.DailySaleRow[]> {
  const rows = answer.filter(({ date }) => date);
  // Without a dated row there is no first or last day to ask for, so the request is skipped.
  if (rows.length === 0) return rows;
  // Takes the span from the first and last row, so the rows must arrive in order of date.
  const days = await weathers({ startDate: rows[0]!.date, endDate: rows.at(-1)!.date });
  // A day that is not in the weather answer keeps its row, with `weather` undefined.
  return rows.map((row) => ({ ...row, weather: days.find(({ date }) => date === row.date)?.text }));
}

const days = rows(Rows.dailySale);
const shopDays = get(days, '/super_data/shops/{shopCode}/{month}/daily_sales.json');
const districtDays = get(days, '/super_data/global/{month}/daily_sales.json', ofDistrict);
const newMemberDays = get(
  days,
  '/super_data/global/{month}/daily_create_member_num.json',
  ofDistrict,
);

/**
 * Any source other than 'sales' asks for new members. For sales, the district's path is used only
 * if the query is global and names no shop; a global query with a `shopCode` gets that shop's
 * days.
 */
export async function salesByDay(query: SourceQuery) {
  const isSales = query.source === 'sales';
  const call = !isSales
    ? newMemberDays
    : query.shopCode || !isGlobal(query)
      ? shopDays
      : districtDays;
  // The two requests do not depend on each other, so they run together; if either fails, the whole
  // call fails. The weather has to wait, as it needs the dates of the rows.
  const [rows, latest] = await Promise.all([call(query), latestSalesTime(query)]);
  return [await withWeather(rows), latest] as const;
}

/**
 * The result is a fraction: 120 after 100 gives 0.2. A missing present value, or an earlier one
 * that is missing or zero, gives null, which avoids a division by zero.
 */
const growth = (present?: number, before?: number) =>
  present == null || !before ? null : (present - before) / before;

const withGrowth = (row: Rows.ShopSaleRow): Rows.ShopSaleRow => ({
  ...row,
  hb_sales_rate: growth(row.total_sales, row.sales_mom),
  tb_sales_rate: growth(row.total_sales, row.sales_yoy),
  hb_real_amount_rate: growth(row.real_amount, row.real_amount_mom),
  tb_real_amount_rate: growth(row.real_amount, row.real_amount_yoy),
});
/**
 * 30 new members with a target of 40 give 0.75. A missing or zero target gives 0, not null as in
 * `growth`.
 */
const withTarget = (row: Rows.ShopSaleRow): Rows.ShopSaleRow => ({
  ...row,
  create_member_rate: row.target ? (row.create_member_num ?? 0) / row.target : 0,
});

const shopSales = rows(Rows.shopSale);
const shopsBySales = ranked(
  'score',
  get(shopSales, '/super_data/global/{month}/shops_sales.json', ofDistrict),
);
const shopsByMembers = ranked(
  'score',
  get(shopSales, '/super_data/global/{month}/create_member_num.json', ofDistrict),
);

/**
 * The source decides both the ranking and the figures added to its rows, so the two choices must
 * stay in step. Mapping keeps the ranked order.
 */
export async function salesByShop(query: SourceQuery) {
  const isSales = query.source === 'sales';
  const [rows, latest] = await Promise.all([
    (isSales ? shopsBySales : shopsByMembers)(query),
    latestSalesTime(query),
  ]);
  return [rows.map(isSales ? withGrowth : withTarget), latest] as const;
}

const groupsBy = (type: number) =>
  company(rows(People.memberGroup), 'customer_structure.json', () => ({ group_type: type }));
const groupsByPhase = groupsBy(0);
const groupsByWeekAge = groupsBy(1);
/**
 * The result is a pair told apart by position only: the groups by phase first, those by week age
 * second.
 */
export const memberGroups = (query: ScopeQuery) =>
  Promise.all([groupsByPhase(query), groupsByWeekAge(query)]);

/**
 * The `Record` type makes the compiler ask for a path whenever an appraisal type is added.
 */
const appraisalPaths: Record<AppraisalType, string> = {
  [AppraisalTypes.COMMUNICATION]: 'guider_check_communication',
  [AppraisalTypes.DDYL]: 'shop_check_ddyl',
  [AppraisalTypes.NEW_CUSTOMER_REGULARIZATION]: 'guider_check_new_customer',
  [AppraisalTypes.CUSTOMER_UPGRADING]: 'shop_check_upgrade',
};
/**
 * The call is built anew for each query because its path depends on the appraisal type.
 */
export const appraisalRows = (query: DaysQuery & { appraisalType: AppraisalType }) =>
  company(rows(People.appraisal), `${appraisalPaths[query.appraisalType]}.json`, ofDays)(query);

/**
 * Takes out the two plan fields under their new names and leaves the rest of the query to
 * `ofDistrict`.
 */
const planOf = ({ activityType, planId, ...query }: PlanQuery) => ({
  plan_id: planId,
  activity_type: activityType,
  ...ofDistrict(query),
});
const reportAt = (path: string) =>
  get(Promotions.promotionReport, `/promotion_bops/${path}`, planOf);
const wholePlan = reportAt('summary_plan_statistics.json');
const activitiesOfPlan = reportAt('activity_type_statistics.json');

export async function planStatistics(
  query: PlanQuery,
): Promise<Promotions.PromotionPlanStatistics> {
  const { activityType } = query;
  // 'all' selects the summary of the whole plan; any other type goes to the statistics by activity
  // type.
  const report = await (activityType === 'all' ? wholePlan : activitiesOfPlan)(query);
  // The requested type is added to the report, so a reader can tell which activity the figures
  // belong to.
  return { ...report, activityType };
}

const noActivity = { id: null, name: '无打卡活动' };
const allActivities = { id: null, name: '全部活动' };
const activities = get(
  rows(People.checkInActivity),
  '/api/group_buying/product_sharing_task_publishings',
  ({ month }: { month?: string | null }) => ({ month: month || undefined }),
);

/**
 * The result is never empty. Its first entry is a made-up one with a null id: "all" before real
 * activities, or "none" on its own.
 */
export async function checkInActivities({ month }: { month?: string | null }) {
  const answer = await activities({ month });
  return answer.length > 0 ? [allActivities, ...answer] : [noActivity];
}

/**
 * Counts in local calendar days: with 1 March 2023 as today, 1 gives "20230228".
 */
const dayNumber = (ago: number) => dayjs().subtract(ago, 'day').format('YYYYMMDD');
/** The first and last day, counted back from today. */
const groupBuyingDays: Record<string, [number, number]> = {
  [DateRanges.TODAY]: [0, 0],
  [DateRanges.YESTERDAY]: [1, 1],
  [DateRanges.RECENTLY_THIRTY_DAY]: [30, 0],
};
/**
 * An unknown range falls back to an empty pair and is refused. The check is against undefined
 * because 0, meaning today, is a valid day. What is thrown is a plain object with a `message`, not
 * an `Error`.
 */
const groupBuyingQuery = ({ dateRange, shopCode }: GroupBuyingQuery) => {
  const [first, last] = groupBuyingDays[dateRange] ?? [];
  if (first === undefined || last === undefined) throw { message: '请选择日期范围' };
  return {
    shop_code: shopCode ?? '',
    begin_date_id: dayNumber(first),
    end_date_id: dayNumber(last),
  };
};
const groups = rows(Rows.groupBuying);
/** The user's own figures may come as a single record. */
const ownGroups = { ...groups, read: (answer: unknown) => groups.read([answer].flat()) };
/**
 * `flat` turns a single record into a list of one and leaves a list of records as it is, so both
 * forms pass the same reader.
 */
const ownGroupBuying = get(ownGroups, '/api/group/my.json');
const groupBuying = either(
  get(groups, '/api/group/shop_statistics.json', groupBuyingQuery),
  get(groups, '/api/group/guider_statistics.json', groupBuyingQuery),
);
export const groupBuyingFigures = (query: GroupBuyingQuery) =>
  query.dateRange === DateRanges.MINE ? ownGroupBuying({}) : groupBuying(query);

/**
 * A missing shop is sent as an empty text, so the field is always present.
 */
const shopIds = ({ shopId }: { shopId?: Rows.Code | null }) => ({ shopIds: shopId ?? '' });
export const shopContests = endpoint<{ shopId?: Rows.Code | null }>(
  contestPath,
  'POST /queryStoreActivity',
  { query: shopIds, body: shopIds },
).answers(Rows.contestSummary);
export const companyContests = endpoint<object>(contestPath, 'POST /queryCorpsActivity', {
  body: () => null,
}).answers(Rows.contestSummary);
