import dayjs from 'dayjs';
import { contestPath } from '#shell/common/pk_config.ts';
import { rows } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { districtApps, shopApps } from './app_entries';
import { type AppraisalType, AppraisalTypes } from './constants';
import { DateRanges } from './date_ranges';
import {
  byScope,
  type Call,
  dayParameters,
  districtParameter,
  get,
  getByScope,
  getGlobal,
  isDistrictQuery,
  latestSalesTime,
} from './paths';
import * as People from './people_records';
import * as Promotions from './promotion_records';
import type {
  DaysQuery,
  GroupBuyingQuery,
  PromotionReportQuery,
  ScopeQuery,
  SourceQuery,
} from './queries';
import * as Records from './records';

// The simpler requests, one GET request to one path, stand with their slices in `shop_data.ts`.

/** Sorts the rows of an answer by a figure, highest first. Rows without the figure come before all others. */
export const sortedBy =
  <Query, Row>(figure: keyof Row, call: Call<Query, Row[]>): Call<Query, Row[]> =>
  async (query) => {
    const valueOf = (row: Row) => Number(row[figure] ?? Number.MAX_VALUE);
    const answer = await call(query);
    return answer.sort((a, b) => valueOf(b) - valueOf(a));
  };

export const summary = getByScope(Records.targetSummary, '{month}/summary.json');

/** The entries of the workbench. They are fixed, but only shown if the request succeeds. */
export async function workbenchEntries(query: ScopeQuery) {
  const isDistrict = isDistrictQuery(query);
  await endpoint(null, `GET /super_data/${isDistrict ? 'global' : 'shops'}/apps.json`)({});
  return (isDistrict ? districtApps : shopApps).map((entry) => ({ ...entry, disabled: false }));
}

const weathers = get(rows(Records.weather), '/promotion_bops/weathers.json', dayParameters);

async function withWeather(sales: Records.DailySaleRow[]): Promise<Records.DailySaleRow[]> {
  const days = sales.filter(({ date }) => date);
  if (days.length === 0) return days;
  const weatherByDay = await weathers({ startDate: days[0]!.date, endDate: days.at(-1)!.date });
  return days.map((day) => ({
    ...day,
    weather: weatherByDay.find(({ date }) => date === day.date)?.text,
  }));
}

const dayRows = rows(Records.dailySale);
const shopDays = get(dayRows, '/super_data/shops/{shopCode}/{month}/daily_sales.json');
const districtDays = get(dayRows, '/super_data/global/{month}/daily_sales.json', districtParameter);
const newMemberDays = get(
  dayRows,
  '/super_data/global/{month}/daily_create_member_num.json',
  districtParameter,
);

function queryDays(query: SourceQuery) {
  if (query.source !== 'sales') return newMemberDays(query);
  const isWholeDistrict = isDistrictQuery(query) && !query.shopCode;
  return isWholeDistrict ? districtDays(query) : shopDays(query);
}

/** The sales or new members of each day, and the time of the last sale. */
export async function salesByDay(query: SourceQuery) {
  const [days, lastSale] = await Promise.all([queryDays(query), latestSalesTime(query)]);
  return { records: await withWeather(days), data: lastSale };
}

const growth = (current?: number, earlier?: number) =>
  current == null || !earlier ? null : (current - earlier) / earlier;

/** Adds the growth since the month before (`hb`) and since the same month last year (`tb`). */
const withGrowth = (row: Records.ShopSaleRow): Records.ShopSaleRow => ({
  ...row,
  hb_sales_rate: growth(row.total_sales, row.sales_mom),
  tb_sales_rate: growth(row.total_sales, row.sales_yoy),
  hb_real_amount_rate: growth(row.real_amount, row.real_amount_mom),
  tb_real_amount_rate: growth(row.real_amount, row.real_amount_yoy),
});
const withTargetRate = (row: Records.ShopSaleRow): Records.ShopSaleRow => ({
  ...row,
  create_member_rate: row.target ? (row.create_member_num ?? 0) / row.target : 0,
});

const shopRows = rows(Records.shopSale);
const salesRanking = sortedBy(
  'score',
  get(shopRows, '/super_data/global/{month}/shops_sales.json', districtParameter),
);
const newMemberRanking = sortedBy(
  'score',
  get(shopRows, '/super_data/global/{month}/create_member_num.json', districtParameter),
);

/** The sales or new members of each shop, and the time of the last sale. */
export async function salesByShop(query: SourceQuery) {
  const isSales = query.source === 'sales';
  const [shops, lastSale] = await Promise.all([
    (isSales ? salesRanking : newMemberRanking)(query),
    latestSalesTime(query),
  ]);
  return { records: shops.map(isSales ? withGrowth : withTargetRate), data: lastSale };
}

const memberGroupsBy = (type: number) =>
  getGlobal(rows(People.memberGroup), 'customer_structure.json', () => ({ group_type: type }));
const groupsByPhase = memberGroupsBy(0);
const groupsByAge = memberGroupsBy(1);
export async function memberGroups(query: ScopeQuery) {
  const [byPhase, byAge] = await Promise.all([groupsByPhase(query), groupsByAge(query)]);
  return { structureGroupByPhase: byPhase, structureGroupByWeekAge: byAge };
}

const appraisalPaths: Record<AppraisalType, string> = {
  [AppraisalTypes.COMMUNICATION]: 'guider_check_communication',
  [AppraisalTypes.DDYL]: 'shop_check_ddyl',
  [AppraisalTypes.NEW_CUSTOMER_REGULARIZATION]: 'guider_check_new_customer',
  [AppraisalTypes.CUSTOMER_UPGRADING]: 'shop_check_upgrade',
};
export const appraisalRows = (query: DaysQuery & { appraisalType: AppraisalType }) =>
  getGlobal(
    rows(People.appraisal),
    `${appraisalPaths[query.appraisalType]}.json`,
    dayParameters,
  )(query);

const planParameters = ({ activityType, planId, ...query }: PromotionReportQuery) => ({
  plan_id: planId,
  activity_type: activityType,
  ...districtParameter(query),
});
const reportAt = (path: string) =>
  get(Promotions.promotionReport, `/promotion_bops/${path}`, planParameters);
const planReport = reportAt('summary_plan_statistics.json');
const activityReport = reportAt('activity_type_statistics.json');

export async function planStatistics(
  query: PromotionReportQuery,
): Promise<Promotions.PromotionPlanStatistics> {
  const { activityType } = query;
  const report = await (activityType === 'all' ? planReport : activityReport)(query);
  return { ...report, activityType };
}

const noActivity = { id: null, name: '无打卡活动' };
const allActivities = { id: null, name: '全部活动' };
const activities = get(
  rows(People.checkInActivity),
  '/api/group_buying/product_sharing_task_publishings',
  ({ month }: { month?: string | null }) => ({ month: month || undefined }),
);

export async function checkInActivities({ month }: { month?: string | null }) {
  const answer = await activities({ month });
  return answer.length > 0 ? [allActivities, ...answer] : [noActivity];
}

const dateId = (daysAgo: number) => dayjs().subtract(daysAgo, 'day').format('YYYYMMDD');
/** The first and last day of each date range, as a number of days before today. */
const groupBuyingDays: Record<string, [first: number, last: number]> = {
  [DateRanges.TODAY]: [0, 0],
  [DateRanges.YESTERDAY]: [1, 1],
  // Thirty days and today.
  [DateRanges.RECENTLY_THIRTY_DAY]: [30, 0],
};
const groupBuyingParameters = ({ dateRange, shopCode }: GroupBuyingQuery) => {
  const days = groupBuyingDays[dateRange];
  if (!days) throw { message: '请选择日期范围' };
  const [first, last] = days;
  return {
    shop_code: shopCode ?? '',
    begin_date_id: dateId(first),
    end_date_id: dateId(last),
  };
};
const groupRows = rows(Records.groupBuying);
/** The back-end may send the user's own figures as a single record instead of a list. */
const ownGroupRows = { ...groupRows, read: (answer: unknown) => groupRows.read([answer].flat()) };
const ownGroupBuying = get(ownGroupRows, '/api/group/my.json');
const groupBuying = byScope(
  get(groupRows, '/api/group/shop_statistics.json', groupBuyingParameters),
  get(groupRows, '/api/group/guider_statistics.json', groupBuyingParameters),
);
/** "MINE" is no period: it asks for the user's own figures of all time. */
export const groupBuyingFigures = (query: GroupBuyingQuery) =>
  query.dateRange === DateRanges.MINE ? ownGroupBuying({}) : groupBuying(query);

const shopIds = ({ shopId }: { shopId?: Records.Code | null }) => ({ shopIds: shopId ?? '' });
/** The back-end of the contests gets the shop's id in the query and again in the body. */
export const shopContests = endpoint<{ shopId?: Records.Code | null }>(
  contestPath,
  'POST /queryStoreActivity',
  { query: shopIds, body: shopIds },
).answers(Records.contestSummary);
export const companyContests = endpoint<object>(contestPath, 'POST /queryCorpsActivity', {
  body: () => null,
}).answers(Records.contestSummary);
