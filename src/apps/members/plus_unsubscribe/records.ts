import {
  type Answer,
  blankIfMissing,
  figure,
  type Id,
  id,
  record,
  required,
  text,
  withDefault,
} from '#store/answer.ts';
import type { RefundReason } from './refund_reasons';

// Amounts are in yuan, dates and times are texts.

/** The part of a request's path that tells the kind of membership. */
export const PlusScopeTypes = {
  /** A membership in force. */
  MEMBER_INFO: 'member_info',
  /** A cancelled membership. */
  MEMBER_UNSUBSCRIBE: 'member_unsubscribe',
} as const;
export type PlusScope = (typeof PlusScopeTypes)[keyof typeof PlusScopeTypes];

export const plusMemberListItem = record({
  id: required(id),
  member_no: text,
  name: text,
  phone: text,
  open_date: text,
  end_date: text,
});
export type PlusMemberListItem = Answer<typeof plusMemberListItem>;

/** The fields of a cancelled membership, in lists and in the full record. */
const unsubscription = {
  id: required(id),
  state: text,
  member_no: text,
  member_name: text,
  phone: text,
  /** The first and the last day of the cancelled term. */
  recede_begin_date: text,
  recede_end_date: text,
  /** When the term was cancelled. */
  recede_time: text,
};
export const unsubscribedListItem = record({ ...unsubscription, operator: text });
export type UnsubscribedListItem = Answer<typeof unsubscribedListItem>;

interface CouponCounts {
  coupons_count?: number;
  ticket_count?: number;
}

/** A PLUS member with the benefits received so far. Stays as the back-end sent it, because a refund sends it back. */
export interface PlusMemberInfo {
  id: Id;
  member_no?: string;
  member_name?: string;
  phone?: string;
  start_date?: string;
  end_date?: string;
  /** Such as "由张丽推荐开通". */
  referee?: string;
  pay_total?: number;
  plus_coupon_sum?: number;
  plus_coupon_used_amount?: CouponCounts;
  plus_coupon_unused_count?: CouponCounts;
  plus_bean_sum?: number;
  plus_bean_used_sum?: number;
  plus_bean_unused_sum?: number;
  /** How many friends the member referred. */
  referee_amount?: number;
  referee_sum?: number;
  plus_group_unused_sum?: number;
  group_sum?: number;
  buy_info?: { buy_amount?: number; cheap_price_sum?: number };
  /** The level to which the member falls back. */
  back_level?: string;
}

/** What the clerk enters to cancel a membership. */
export interface RefundInput {
  /** The amount as typed, such as "0.50". */
  recede_total: string;
  recede_type: RefundReason;
  /** What was typed for the reason "其他". */
  recede_other_type: string | null;
  recede_desc: string | null;
  /** A content id. */
  recede_image?: string;
  /** When the clerk confirmed the cancellation. */
  recede_time: string;
}

const benefitCounts = blankIfMissing(
  record({
    /** The number of pieces granted, friends referred or goods bought. */
    amount: withDefault(figure, 0),
    used: withDefault(figure, 0),
    /** The number of unused pieces that were taken back. */
    unused: withDefault(figure, 0),
    /** The value in yuan. */
    sum: figure,
  }),
);

export const unsubscribeRecord = record({
  ...unsubscription,
  /** Such as "由张丽推荐开通". */
  referrer: text,
  buy_total: figure,
  /** Name of the person who cancelled the membership. */
  op: text,
  /** The amount as typed, such as "0.50". */
  recede_total: text,
  /** A content id or an address. */
  recede_image: text,
  /** A `RefundReason`. */
  recede_type: text,
  recede_other_type: text,
  desc: text,
  save_sum: figure,
  coupon_info: benefitCounts,
  ticket_info: benefitCounts,
  bean_info: benefitCounts,
  referrer_info: benefitCounts,
  /** The rewards for group purchases in yuan: the `sum` of all, and the `amount` that was taken back. */
  group_info: record({ sum: figure, amount: figure }),
  buy_info: benefitCounts,
});
export type UnsubscribeRecord = Answer<typeof unsubscribeRecord>;

export interface BenefitListProps {
  params: { member: PlusMemberInfo | UnsubscribeRecord };
}
