import {
  type Answer,
  always,
  byName,
  figure,
  flag,
  type Id,
  id,
  ifTold,
  needed,
  or,
  record,
  rows,
  text,
} from '#store/answer.ts';

// The answers of the back-end. Amounts are in yuan; rates are fractions of one.

export type Code = string | number;

/** A shop, or with a null code all shops of a district. */
export interface ScopeShop {
  id?: Id;
  code: string | null;
  name?: string;
  /** The name that is shown. */
  nickname: string;
  /** The id of its district. */
  parent_id?: Id;
}

/** A district. The entry for all districts has the list of their codes as its code. */
export interface District {
  id?: Id;
  code: Code | null;
  nickname: string;
  /** The shops of the district, after an entry for all of them. */
  shops: ScopeShop[];
}

export const latestTime = record({ latest_sales_time: or(text, null) });
export type LatestSalesTime = Answer<typeof latestTime>;

const progress = record({
  sales: or(figure, null),
  gross_profit: or(figure, null),
  new_customer: or(figure, null),
  /** The part of the month that has gone by. */
  time_escaped: figure,
});
/** The month's targets, and the reached part of them. */
export const targetSummary = record({
  progress: always(progress),
  plan_sales: figure,
  /** A rate when `profit_flag` is 1. */
  plan_total_profit: figure,
  profit_flag: figure,
  plan_new_customer_num: figure,
});
export type TargetSummary = Answer<typeof targetSummary>;

export const salesStatistics = record({
  total_sales: figure,
  real_amount: figure,
  profit: figure,
  profit_rate: figure,
  /** Members who bought. */
  trade_member_num: figure,
  create_member_num: figure,
  per_customer_transaction: figure,
  /** The problems that the back-end has found this month. */
  conclusions: rows(text),
});
export type SalesStatistics = Answer<typeof salesStatistics>;

/** An application in the dashboards' workbench. */
export interface DashboardAppEntry {
  code?: string;
  label: string;
  color: string;
  /** A key of `AppIconImages`. */
  icon: string;
  /** A scene's key, a launch link or a web path. */
  url: string;
  disabled: boolean;
  isNew?: boolean;
}

export const category = record({ code: text, name: text });
export type Category = Answer<typeof category>;

export const stockSaleMetric = record({
  rate: figure,
  /** The best rate in the company. */
  best: figure,
  topn: rows(record({ name: text, rate: or(figure, 0) })),
});
export type StockSaleMetric = Answer<typeof stockSaleMetric>;

export interface StockSale {
  return_backs?: StockSaleMetric;
  hot_replenishes?: StockSaleMetric;
  common_lacks?: StockSaleMetric;
  slow_sales?: StockSaleMetric;
}

const product = { code: text, name: text };
const transit = { transit_quantity: figure, transit_status: text };

export const returnBack = record({
  ...product,
  quantity: figure,
  amount: figure,
  member_num: figure,
  rate: figure,
});
export type ReturnBackRow = Answer<typeof returnBack>;

export const hotReplenish = record({
  ...product,
  ...transit,
  total_quantity: figure,
  stock_quantity: figure,
  /** The days that the stock lasts. */
  stock_day: figure,
});
export type HotReplenishRow = Answer<typeof hotReplenish>;

export const hotSale = record({ ...product, total_quantity: figure });
export type HotSaleRow = Answer<typeof hotSale>;

export const commonLack = record({
  ...product,
  ...transit,
  shop_sales_quantity: figure,
  org_sales_quantity: figure,
});
export type CommonLackRow = Answer<typeof commonLack>;

export const slowSale = record({
  ...product,
  stock_qty: figure,
  no_sales_day: figure,
  ss_product_num: figure,
});
export type SlowSaleRow = Answer<typeof slowSale>;

/** Quantities are those of thirty days. */
export const productSales = record({
  ...product,
  shop_quantity: figure,
  stock_quantity: figure,
  org_quantity: figure,
  seep_rate: figure,
});
export type ProductSalesDetail = Answer<typeof productSales>;

export const productRelation = record({
  ...product,
  /** The share of receipts that contain this product too. */
  related_rate: figure,
  total_quantity: figure,
  order_num: figure,
  member_num: figure,
});
export type ProductRelationRow = Answer<typeof productRelation>;

/** `tb` compares with the year before, `hb` with the period before. */
export const categorySale = record({
  categoryi_name: text,
  proportion: figure,
  amount: figure,
  profit_rate: figure,
  tb_rate: figure,
  hb_rate: figure,
  quantity: figure,
  member_num: figure,
});
export type CategorySaleRow = Answer<typeof categorySale>;

export const dailySale = record({
  /** "2024-05-01". */
  date: text,
  amount: figure,
  create_member_num: figure,
  real_amount: figure,
  /** The sum since the first of the month. */
  sum_amount: figure,
  sum_real_amount: figure,
  hb_rate: figure,
  tb_rate: figure,
  hb_real_rate: figure,
  tb_real_rate: figure,
});
export type DailySaleRow = Answer<typeof dailySale> & { weather?: string };

export const weather = record({ date: text, text });

/** `mom` is the month before, `yoy` the same month of the year before. */
export const shopSale = record({
  shop_code: text,
  shop_name: text,
  score: figure,
  total_sales: figure,
  sales_mom: figure,
  sales_yoy: figure,
  real_amount: figure,
  real_amount_mom: figure,
  real_amount_yoy: figure,
  create_member_num: figure,
  target: figure,
});
export type ShopSaleRow = Answer<typeof shopSale> & {
  hb_sales_rate?: number | null;
  tb_sales_rate?: number | null;
  hb_real_amount_rate?: number | null;
  tb_real_amount_rate?: number | null;
  create_member_rate?: number;
};

export const memberGroup = record({ group_name: text, member_num: or(figure, 0) });
export type MemberStructureGroup = Answer<typeof memberGroup>;

export const memberScheme = record({
  scheme_name: text,
  task_num: figure,
  finish_num: figure,
  /** Members who came back to the shop. */
  return_num: figure,
});
export type MemberOperationScheme = Answer<typeof memberScheme>;

export const guideManagement = record({
  guider_name: text,
  shop_name: text,
  amount: figure,
  /** Days until members come back. */
  return_date: figure,
  return_num: figure,
  task_num: figure,
  self_num: figure,
});
export type GuiderManagementRow = Answer<typeof guideManagement>;

export interface ShopGuide {
  id: Id | null;
  name: string;
}
export const shopGuide = record({ id: needed(id), name: text });

export const guideSale = record({
  guider_name: text,
  user_no: text,
  shop_name: text,
  daily_sales_amount: figure,
  /** Days with sales. */
  date_num: figure,
  total_amount: figure,
  real_amount: figure,
  profit: figure,
  shop_sales_rate: figure,
  shop_real_amount_rate: figure,
  per_customer_transaction: figure,
});
export type GuiderSaleRow = Answer<typeof guideSale>;

/** Which fields there are depends on the indicator. */
export const appraisal = record({
  guider_name: text,
  user_no: text,
  shop_name: text,
  /** An amount, or a text. */
  reward: id,
  task_num: figure,
  finish_rate: figure,
  return_rate: figure,
  up_num: figure,
  award_num: figure,
  award_rate: figure,
  success_num: figure,
  natural_num: figure,
  register_num: figure,
  bind_num: figure,
  upgrade_rate: figure,
});
export type AppraisalRow = Answer<typeof appraisal>;

export const promotionPlan = record({
  plan_id: needed(id),
  label: text,
  /** "dm", "hot", "weekend" or "supplement". */
  activity_type: text,
  last_updated_at: text,
  sales: figure,
  real_amount: figure,
  profit_rate: figure,
  score: figure,
});
export type PromotionPlan = Answer<typeof promotionPlan>;

const promoted = {
  sales: figure,
  real_amount: figure,
  profit: figure,
  profit_rate: figure,
  human_effect: figure,
  floor_effect: figure,
  related_num: figure,
  score: figure,
  last_updated_at: text,
};
const promotedAsWhole = record({ ...promoted, per_cus_sales: figure, unit_sales: figure });
const promotedInShop = record({ ...promoted, shop_name: text });
const promotedByGuide = record({
  ...promoted,
  shop_name: text,
  guider_name: text,
  guider_code: text,
});
const promotedActivity = record({
  ...promoted,
  label: text,
  description: text,
  order_num: figure,
  member_num: figure,
  quantity: figure,
  new_member_num: figure,
  category_num_member_num: figure,
  r6_member_num: figure,
  active_member_rate: figure,
});
/**
 * The results of a promotion. The whole has figures by shop and guide, a kind has its activities.
 */
export const promotionReport = record({
  conclusions: rows(text),
  summary: promotedAsWhole,
  shops_summary: rows(promotedInShop),
  guider_summary: rows(promotedByGuide),
  activity_statistics: rows(promotedActivity),
});
export type PromotionSummary = Answer<typeof promotedAsWhole>;
export type PromotedShop = Answer<typeof promotedInShop>;
export type PromotingGuide = Answer<typeof promotedByGuide>;
export type PromotedActivity = Answer<typeof promotedActivity>;
/** `activityType` names the tab. */
export type PromotionPlanStatistics = Answer<typeof promotionReport> & { activityType: string };

export const shopStaff = record({ id: needed(id), name: text, avatar: ifTold });
export type ShopStaff = Answer<typeof shopStaff>;

const helpText = { column_name: text, column_spec: text };
const helpTopic = record({
  scene: record(helpText),
  columns: rows(record({ ...helpText, column_algorithm: text, memo: text })),
});
export type HelpTopic = Answer<typeof helpTopic>;
/** The help topics by their codes. */
export const helpTopics = byName(helpTopic);
export type HelpTopics = Answer<typeof helpTopics>;

const profitRight = record({ guide_profit: flag });
export const orgConfig = record({ super_shop: profitRight, super_retailer: profitRight });
export type OrgConfig = Answer<typeof orgConfig>;

export const groupBuying = record({
  name: text,
  visit_mem_num: figure,
  sales_money: figure,
  reward_money: figure,
  total_money: figure,
});
export type GroupBuyingRow = Answer<typeof groupBuying>;

/** The contests that a user takes part in. */
export const contestSummary = record({
  un_settling: or(figure, 0),
  settling: or(figure, 0),
  mobile_ranking_dtos: rows(
    record({
      id: needed(id),
      activity_name: ifTold,
      ranking: figure,
      total: figure,
      complete_rate: figure,
      end_date: text,
      split_status: figure,
      split_type: figure,
    }),
  ),
});
export type PkActivitySummary = Answer<typeof contestSummary>;

export const checkInActivity = record({ id: needed(id), name: text });
/** A check-in activity. Without an id it stands for all of the month. */
export interface CheckInActivity {
  id: Id | null;
  name: string;
}

export const assessmentStatistics = record({
  tasks_count: figure,
  uncompleted_count: figure,
  shops_count: figure,
  guiders_count: figure,
  complete_rate: figure,
});
export type AssessmentStatistics = Answer<typeof assessmentStatistics>;

const assessed = {
  shop_name: text,
  /** The check-ins that were due, those that were made, and those that reached the target. */
  records_count: figure,
  started_count: figure,
  completed_count: figure,
  execution_rate: figure,
  complete_rate: figure,
};
export const assessedShop = record({ ...assessed, shop_id: needed(id) });
export type ShopAssessmentRow = Answer<typeof assessedShop>;
export const assessedGuide = record({ ...assessed, guider_name: text });
export type GuideAssessmentRow = Answer<typeof assessedGuide>;
