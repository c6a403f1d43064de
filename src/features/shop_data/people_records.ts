import {
  type Answer,
  figure,
  type Id,
  id,
  optionalText,
  record,
  required,
  text,
  withDefault,
} from '#store/answer.ts';

// The back-end's answers about members, guides and other staff. Amounts are in yuan, and rates are fractions of 1.

export const memberGroup = record({ group_name: text, member_num: withDefault(figure, 0) });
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
  /** The average number of days until members come back. */
  return_date: figure,
  return_num: figure,
  /** Talks with members that a task asked for, and those that the guide started. */
  task_num: figure,
  self_num: figure,
});
export type GuiderManagementRow = Answer<typeof guideManagement>;

export interface ShopGuide {
  id: Id | null;
  name: string;
}
export const shopGuide = record({ id: required(id), name: text });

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

/** The result of a guide or shop in an appraisal. Each kind of appraisal fills its own fields. */
export const appraisal = record({
  guider_name: text,
  user_no: text,
  shop_name: text,
  /** An amount, or a text. The shape `id` reads both. */
  reward: id,

  // Talks with members: tasks, the finished part, and the part of the members who came back.
  task_num: figure,
  finish_rate: figure,
  return_rate: figure,

  // Gifts for orders: members who can get one, and those who have taken it.
  up_num: figure,
  award_num: figure,
  award_rate: figure,

  // New members who have become regular ones, and those who haven't.
  success_num: figure,
  natural_num: figure,

  // Members who were upgraded: new customers by registering, existing customers by binding.
  register_num: figure,
  bind_num: figure,
  upgrade_rate: figure,
});
export type AppraisalRow = Answer<typeof appraisal>;

export const shopStaff = record({ id: required(id), name: text, avatar: optionalText });
export type ShopStaff = Answer<typeof shopStaff>;

export const checkInActivity = record({ id: required(id), name: text });
/** A check-in activity. The entry for all activities of a month has the id null. */
export interface CheckInActivity {
  id: Id | null;
  name: string;
}

// Assessments are the results of check-ins.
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
export const assessedShop = record({ ...assessed, shop_id: required(id) });
export type ShopAssessmentRow = Answer<typeof assessedShop>;
export const assessedGuide = record({ ...assessed, guider_name: text });
export type GuideAssessmentRow = Answer<typeof assessedGuide>;
