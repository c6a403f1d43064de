import { type Answer, figure, id, record, required, rows, text } from '#store/answer.ts';

// The back-end's answers about promotions. Amounts are in yuan; rates are fractions of one.

export const promotionPlan = record({
  plan_id: required(id),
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
