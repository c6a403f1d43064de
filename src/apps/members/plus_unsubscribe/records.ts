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

// Amounts are in yuan, dates and times are texts.

/** The kind of membership, as it is written in the path of a request. */
export const PlusScopeTypes = {
  /** A member whose PLUS is in force. */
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

/** The fields of a cancelled membership that come in lists and in its own record. */
const unsubscription = {
  id: required(id),
  state: text,
  member_no: text,
  member_name: text,
  phone: text,
  recede_begin_date: text,
  recede_end_date: text,
  recede_time: text,
};
export const unsubscribedListItem = record({ ...unsubscription, operator: text });
export type UnsubscribedListItem = Answer<typeof unsubscribedListItem>;

interface CouponCounts {
  coupons_count?: number;
  ticket_count?: number;
}

/** A PLUS member with the benefits received so far. A refund sends the whole record back unchanged. */
export interface PlusMemberInfo {
  id: Id;
  member_no?: string;
  member_name?: string;
  phone?: string;
  start_date?: string;
  end_date?: string;
  /** "由…推荐开通" */
  referee?: string;
  pay_total?: number;
  plus_coupon_sum?: number;
  plus_coupon_used_amount?: CouponCounts;
  plus_coupon_unused_count?: CouponCounts;
  plus_bean_sum?: number;
  plus_bean_used_sum?: number;
  plus_bean_unused_sum?: number;
  referee_amount?: number;
  referee_sum?: number;
  plus_group_unused_sum?: number;
  group_sum?: number;
  buy_info?: { buy_amount?: number; cheap_price_sum?: number };
  /** The level to which the member falls back. */
  back_level?: string;
}

/** What the clerk fills in to cancel a membership. */
export interface RefundFields {
  /** The amount as it was typed. */
  recede_total: string;
  recede_type: string;
  recede_other_type: string | null;
  recede_desc: string | null;
  /** A content id. */
  recede_image?: string;
  recede_time: string;
}

const counts = record({
  amount: withDefault(figure, 0),
  used: withDefault(figure, 0),
  /** Taken back. */
  unused: withDefault(figure, 0),
  sum: figure,
});
const granted = blankIfMissing(counts);

export const unsubscribeRecord = record({
  ...unsubscription,
  /** "由…推荐开通" */
  referrer: text,
  buy_total: figure,
  op: text,
  /** As it was typed: "0.50". */
  recede_total: text,
  /** A content id or an address. */
  recede_image: text,
  recede_type: text,
  recede_other_type: text,
  desc: text,
  save_sum: figure,
  coupon_info: granted,
  ticket_info: granted,
  bean_info: granted,
  referrer_info: granted,
  /** `amount` is money: the rewards that were taken back. */
  group_info: record({ sum: figure, amount: figure }),
  buy_info: granted,
});
export type UnsubscribeRecord = Answer<typeof unsubscribeRecord>;

/** The properties of the screens that list one benefit. */
export interface BenefitListProps {
  params: { member: PlusMemberInfo | UnsubscribeRecord };
}
