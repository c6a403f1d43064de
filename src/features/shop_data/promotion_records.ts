import { type Answer, figure, id, record, required, rows, text } from '#store/answer.ts';

// The back-end's answers about promotions. Amounts are in yuan, and rates are fractions of 1.

export const promotionPlan = record({
  plan_id: required(id),
  label: text,
  /** The kind of promotion: "dm", "hot", "weekend" or "supplement". */
  activity_type: text,
  last_updated_at: text,
  sales: figure,
  real_amount: figure,
  profit_rate: figure,
  score: figure,
});
export type PromotionPlan = Answer<typeof promotionPlan>;

const commonFigures = {
  sales: figure,
  real_amount: figure,
  profit: figure,
  profit_rate: figure,
  /** Daily sales per guide, and per square metre. */
  human_effect: figure,
  floor_effect: figure,
  /** Items per order. */
  related_num: figure,
  score: figure,
  last_updated_at: text,
};
const promotionSummary = record({ ...commonFigures, per_cus_sales: figure, unit_sales: figure });
const shopResults = record({ ...commonFigures, shop_name: text });
const guideResults = record({
  ...commonFigures,
  shop_name: text,
  guider_name: text,
  guider_code: text,
});
const activityResults = record({
  ...commonFigures,
  label: text,
  description: text,
  order_num: figure,
  member_num: figure,
  quantity: figure,
  new_member_num: figure,
  /** Members who are new to the category. */
  category_num_member_num: figure,
  /** Members of the last six months. */
  r6_member_num: figure,
  active_member_rate: figure,
});
/**
 * The results of a promotion. The report on the whole promotion has the summaries, the report on one kind of activities
 * has `activity_statistics`.
 */
export const promotionReport = record({
  conclusions: rows(text),
  summary: promotionSummary,
  shops_summary: rows(shopResults),
  guider_summary: rows(guideResults),
  activity_statistics: rows(activityResults),
});
export type PromotionSummary = Answer<typeof promotionSummary>;
export type ShopResults = Answer<typeof shopResults>;
export type GuideResults = Answer<typeof guideResults>;
export type ActivityResults = Answer<typeof activityResults>;
/**
 * `activityType` is the kind of activities that was asked for: "all", "brand", "category" or "sku". It isn't the
 * `activity_type` of a plan, such as "dm" or "hot".
 */
export type PromotionPlanStatistics = Answer<typeof promotionReport> & { activityType: string };
