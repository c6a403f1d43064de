import type { Id } from '#store/answer.ts';
// Amounts are in yuan, dates and times are texts.

/** Whose benefits are asked for; it stands in the path. */
export const PlusScopeTypes = {
  /** A member whose PLUS is in force. */
  MEMBER_INFO: 'member_info',
  /** A membership that was taken back. */
  MEMBER_UNSUBSCRIBE: 'member_unsubscribe',
} as const;
export type PlusScope = (typeof PlusScopeTypes)[keyof typeof PlusScopeTypes];

export interface PlusMemberListItem {
  id: Id;
  member_no?: string;
  name?: string;
  phone?: string;
  open_date?: string;
  end_date?: string;
}

export interface UnsubscribedListItem {
  id: Id;
  state?: string;
  member_no?: string;
  member_name?: string;
  phone?: string;
  recede_begin_date?: string;
  recede_end_date?: string;
  recede_time?: string;
  operator?: string;
}

interface CouponCounts {
  coupons_count?: number;
  ticket_count?: number;
}

/** A member who holds PLUS, with what it brought so far. */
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

interface Granted {
  sum?: number;
  amount?: number;
  used?: number;
  /** Taken back. */
  unused?: number;
}

/** A membership that was taken back. */
export interface UnsubscribeRecord {
  id: Id;
  state?: string;
  member_no?: string;
  member_name?: string;
  phone?: string;
  recede_begin_date?: string;
  recede_end_date?: string;
  recede_time?: string;
  /** "由…推荐开通" */
  referrer?: string;
  buy_total?: number;
  op?: string;
  recede_total?: number | string;
  /** A content id or an address. */
  recede_image?: string | null;
  recede_type?: string;
  recede_other_type?: string | null;
  desc?: string | null;
  save_sum?: number;
  coupon_info?: Granted;
  ticket_info?: Granted;
  bean_info?: Granted;
  referrer_info?: Granted;
  group_info?: Granted;
  buy_info?: Granted;
}

/** What the lists behind a benefit are opened with. */
export interface BenefitListProps {
  params: { member: PlusMemberInfo | UnsubscribeRecord; scopeType?: PlusScope };
}
