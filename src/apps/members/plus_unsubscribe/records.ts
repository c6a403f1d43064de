import {
  type Answer,
  always,
  figure,
  type Id,
  id,
  needed,
  or,
  record,
  text,
} from '#store/answer.ts';

// Amounts are in yuan, dates and times are texts.

/** Whose benefits are asked for; it stands in the path. */
export const PlusScopeTypes = {
  /** A member whose PLUS is in force. */
  MEMBER_INFO: 'member_info',
  /** A membership that was taken back. */
  MEMBER_UNSUBSCRIBE: 'member_unsubscribe',
} as const;
export type PlusScope = (typeof PlusScopeTypes)[keyof typeof PlusScopeTypes];

export const plusMemberListItem = record({
  id: needed(id),
  member_no: text,
  name: text,
  phone: text,
  open_date: text,
  end_date: text,
});
export type PlusMemberListItem = Answer<typeof plusMemberListItem>;

/** A membership that was taken back, as lists and its own record tell it. */
const unsubscription = {
  id: needed(id),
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

/** A member who holds PLUS, with what it brought so far. It goes back whole with the refund, just as it came. */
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

/** What the clerk fills in when a membership is taken back. */
export interface RefundFields {
  /** As typed. */
  recede_total: string;
  recede_type: string;
  recede_other_type: string | null;
  recede_desc: string | null;
  /** A content id. */
  recede_image?: string;
  recede_time: string;
}

const counts = record({
  amount: or(figure, 0),
  used: or(figure, 0),
  /** Taken back. */
  unused: or(figure, 0),
  sum: figure,
});
const granted = always(counts);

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
  /** `amount` is money too: what was taken back of the rewards. */
  group_info: record({ sum: figure, amount: figure }),
  buy_info: granted,
});
export type UnsubscribeRecord = Answer<typeof unsubscribeRecord>;

/** What the lists behind a benefit are opened with. */
export interface BenefitListProps {
  params: { member: PlusMemberInfo | UnsubscribeRecord };
}
