import {
  type Answer,
  blankIfMissing,
  figure,
  flag,
  type Id,
  id,
  optionalText,
  record,
  rows,
  text,
  valuesByName,
  withDefault,
} from '#store/answer.ts';

// The answers of the back-end. Amounts are in yuan, and rates are fractions of 1.

export type Code = string | number;

/** A shop. The entry for all shops of a district has the code null. */
export interface ScopeShop {
  id?: Id;
  code: string | null;
  name?: string;
  /** The name that is shown. */
  nickname: string;
  /** The id of the shop's district. */
  parent_id?: Id;
}

/** A district. The entry for all districts has their joined codes: "3,5". */
export interface District {
  id?: Id;
  code: Code | null;
  nickname: string;
  /** An entry for all shops of the district, then each shop. */
  shops: ScopeShop[];
}

export const latestTime = record({ latest_sales_time: withDefault(text, null) });
export type LatestSalesTime = Answer<typeof latestTime>;

/** The reached part of each target. */
const progress = record({
  sales: withDefault(figure, null),
  gross_profit: withDefault(figure, null),
  new_customer: withDefault(figure, null),
  /** The part of the month that has gone by. */
  time_escaped: figure,
});
/** The month's targets, and how far they are reached. */
export const targetSummary = record({
  progress: blankIfMissing(progress),
  plan_sales: figure,
  /** The target of the gross profit: a rate if `profit_flag` is 1, otherwise an amount. */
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

/** An application in the workbench of a dashboard. */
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

/** `hb` compares with the period before, `tb` with the year before. `real` stands for received amounts. */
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

/** `mom` is the figure of the month before, `yoy` that of the same month last year. */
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
  // Computed from the figures: the growth since the month before (`hb`) and since last year (`tb`).
  hb_sales_rate?: number | null;
  tb_sales_rate?: number | null;
  hb_real_amount_rate?: number | null;
  tb_real_amount_rate?: number | null;
  /** The reached part of the target for new members. */
  create_member_rate?: number;
};

const helpFields = { column_name: text, column_spec: text };
const helpTopic = record({
  /** The topic's title, and the situation in which its figures are used. */
  scene: record(helpFields),
  columns: rows(record({ ...helpFields, column_algorithm: text, memo: text })),
});
export type HelpTopic = Answer<typeof helpTopic>;
/** The help topics by their codes. */
export const helpTopics = valuesByName(helpTopic);
export type HelpTopics = Answer<typeof helpTopics>;

/** `guide_profit` allows to show the gross profit of the guides. */
const profitSetting = record({ guide_profit: flag });
/** The settings for the dashboards of shop keepers and district managers. */
export const orgConfig = record({ super_shop: profitSetting, super_retailer: profitSetting });
export type OrgConfig = Answer<typeof orgConfig>;

export const groupBuying = record({
  name: text,
  visit_mem_num: figure,
  sales_money: figure,
  reward_money: figure,
  total_money: figure,
});
export type GroupBuyingRow = Answer<typeof groupBuying>;

/** The contests of a shop, or of the whole company. */
export const contestSummary = record({
  /** The number of contests that are not settled yet. */
  un_settling: withDefault(figure, 0),
  /** The number of contests settled in the past month. */
  settling: withDefault(figure, 0),
  mobile_ranking_dtos: rows(
    record({
      id,
      activity_name: optionalText,
      ranking: figure,
      total: figure,
      complete_rate: figure,
      end_date: text,
      // Both are passed on to the contest app.
      split_status: figure,
      split_type: figure,
    }),
  ),
});
export type PkActivitySummary = Answer<typeof contestSummary>;
