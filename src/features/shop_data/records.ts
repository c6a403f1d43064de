import type { Untyped } from '#shell/common/untyped.ts';

// What the back-end answers. Amounts are in yuan; rates and proportions are fractions of one.

export type Code = string | number;

/** A shop, or with a null code all shops of a district. */
export interface ScopeShop {
  id?: number | string;
  code: string | null;
  name?: string;
  /** Shown everywhere. */
  nickname: string;
  /** The id of its district. */
  parent_id?: number | string;
}

/** A district, or all of them, whose code then is the list of theirs. */
export interface District {
  id?: number | string;
  code: Code | null;
  nickname: string;
  /** After an entry for all of them. */
  shops: ScopeShop[];
}

export interface LatestSalesTime {
  latest_sales_time?: string | null;
}

/** The month's targets and how much of them is reached. */
export interface TargetSummary {
  progress: {
    sales: number | null;
    gross_profit: number | null;
    new_customer: number | null;
    /** The part of the month that has gone by. */
    time_escaped?: number;
  };
  plan_sales?: number;
  /** A rate when `profit_flag` is 1. */
  plan_total_profit?: number;
  profit_flag?: number;
  plan_new_customer_num?: number;
}

export interface SalesStatistics {
  total_sales?: number;
  real_amount?: number;
  profit?: number;
  profit_rate?: number;
  /** Members who bought. */
  trade_member_num?: number;
  create_member_num?: number;
  per_customer_transaction?: number;
  /** What the back-end finds worth saying about the month. */
  conclusions?: string[];
}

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

export interface Category {
  code: string;
  name: string;
}

export interface StockSaleMetric {
  rate?: number;
  /** The best of the company. */
  best?: number;
  topn?: { name: string; rate: number }[];
}

export interface StockSale {
  return_backs?: StockSaleMetric;
  hot_replenishes?: StockSaleMetric;
  common_lacks?: StockSaleMetric;
  slow_sales?: StockSaleMetric;
}

interface ProductRow {
  code?: string;
  name: string;
}
interface Transit {
  transit_quantity?: number;
  transit_status?: string;
}
export interface ReturnBackRow extends ProductRow {
  quantity?: number;
  amount?: number;
  member_num?: number;
  rate?: number;
}
export interface HotReplenishRow extends ProductRow, Transit {
  total_quantity?: number;
  stock_quantity?: number;
  /** Days that the stock lasts. */
  stock_day?: number;
}
export interface HotSaleRow extends ProductRow {
  code: string;
  total_quantity?: number;
}
export interface CommonLackRow extends ProductRow, Transit {
  shop_sales_quantity?: number;
  org_sales_quantity?: number;
}
export interface SlowSaleRow extends ProductRow {
  stock_qty?: number;
  no_sales_day?: number;
  ss_product_num?: number;
}

/** Quantities are those of thirty days. */
export interface ProductSalesDetail extends ProductRow {
  code: string;
  shop_quantity?: number;
  stock_quantity?: number;
  org_quantity?: number;
  seep_rate?: number;
}

export interface ProductRelationRow extends ProductRow {
  /** How many of the receipts hold this product too. */
  related_rate?: number;
  total_quantity?: number;
  order_num?: number;
  member_num?: number;
}

/** `tb` compares with the year before, `hb` with the period before. */
export interface CategorySaleRow {
  categoryi_name: string;
  proportion?: number;
  amount?: number;
  profit_rate?: number;
  tb_rate?: number;
  hb_rate?: number;
  quantity?: number;
  member_num?: number;
}

export interface DailySaleRow {
  /** "2024-05-01". */
  date: string;
  amount?: number;
  create_member_num?: number;
  real_amount?: number;
  /** From the first of the month. */
  sum_amount?: number;
  sum_real_amount?: number;
  hb_rate?: number | null;
  tb_rate?: number | null;
  hb_real_rate?: number | null;
  tb_real_rate?: number | null;
  weather?: string;
}

/** `mom` is the month before, `yoy` the same month of the year before. */
export interface ShopSaleRow {
  shop_code?: string;
  shop_name?: string;
  score?: number;
  total_sales?: number;
  sales_mom?: number;
  sales_yoy?: number;
  real_amount?: number;
  real_amount_mom?: number;
  real_amount_yoy?: number;
  hb_sales_rate?: number | null;
  tb_sales_rate?: number | null;
  hb_real_amount_rate?: number | null;
  tb_real_amount_rate?: number | null;
  create_member_num?: number;
  target?: number;
  create_member_rate?: number;
}

export interface MemberStructureGroup {
  group_name: string;
  member_num: number;
}

export interface MemberOperationScheme {
  scheme_name: string;
  task_num?: number;
  finish_num?: number;
  /** Members who came back to the shop. */
  return_num?: number;
}

export interface GuiderManagementRow {
  guider_name?: string;
  shop_name?: string;
  amount?: number;
  /** Days until members come back. */
  return_date?: number;
  return_num?: number;
  task_num?: number;
  self_num?: number;
}

export interface ShopGuide {
  id: number | string | null;
  name: string;
}

export interface GuiderSaleRow {
  guider_name?: string;
  user_no?: string;
  shop_name?: string;
  daily_sales_amount?: number;
  /** Days with sales. */
  date_num?: number;
  total_amount?: number;
  real_amount?: number;
  profit?: number;
  shop_sales_rate?: number;
  shop_real_amount_rate?: number;
  per_customer_transaction?: number;
}

/** Which fields there are depends on the indicator. */
export interface AppraisalRow {
  guider_name?: string;
  user_no?: string;
  shop_name?: string;
  reward?: string | number;
  task_num?: number;
  finish_rate?: number;
  return_rate?: number;
  up_num?: number;
  award_num?: number;
  award_rate?: number;
  success_num?: number;
  natural_num?: number;
  register_num?: number;
  bind_num?: number;
  upgrade_rate?: number;
}

export interface PromotionPlan {
  plan_id: number | string;
  label: string;
  /** "dm", "hot", "weekend" or "supplement". */
  activity_type?: string;
  last_updated_at?: string;
  sales?: number;
  real_amount?: number;
  profit_rate?: number;
  score?: number;
}

/** Figures of a plan; `activityType` says of which tab. */
export interface PromotionPlanStatistics {
  activityType: string;
  conclusions?: string[];
  summary?: Record<string, Untyped>;
  shops_summary?: Record<string, Untyped>[];
  guider_summary?: Record<string, Untyped>[];
  activity_statistics?: Record<string, Untyped>[];
}

export interface ShopStaff {
  id: number | string;
  name: string;
  avatar?: string;
  [field: string]: Untyped;
}

interface HelpText {
  column_name?: string;
  column_spec?: string;
}

export interface HelpTopic {
  scene?: HelpText | null;
  columns?: (HelpText & { column_algorithm?: string; memo?: string })[] | null;
}

export interface OrgConfig {
  super_shop?: { guide_profit?: boolean };
  super_retailer?: { guide_profit?: boolean };
}

export interface PkActivitySummary {
  un_settling?: number;
  settling?: number;
  mobile_ranking_dtos?: Untyped[];
}

/** A check-in activity; without an id all of the month. */
export interface CheckInActivity {
  id: number | string | null;
  name: string;
}

export interface AssessmentStatistics {
  tasks_count?: number;
  uncompleted_count?: number;
  shops_count?: number;
  guiders_count?: number;
  complete_rate?: number;
}

interface AssessmentRow {
  shop_name?: string;
  /** How often there was to check in, how often somebody did, and how often it reached the target. */
  records_count?: number;
  started_count?: number;
  completed_count?: number;
  execution_rate?: number;
  complete_rate?: number;
}
export interface ShopAssessmentRow extends AssessmentRow {
  shop_id: number | string;
}
export interface GuideAssessmentRow extends AssessmentRow {
  guider_name?: string;
}
