import type { Id } from '#store/answer.ts';
import type { PlusMemberInfo, PlusScope } from '../records';

/** Whose benefits a list shows. */
export interface BenefitsOf {
  memberId: PlusMemberInfo['id'];
  scopeType: PlusScope;
}

/** What a friend's PLUS brought the member; the price is in yuan. */
export interface Cashback {
  price?: number | string;
  /** "init" once it is paid, "fail" when that failed. */
  state?: string;
  phone?: string;
  /** Where the friend opened or renewed it. */
  shop?: string;
  execute_time?: string;
}

export interface BeanRecord {
  action_type?: 'plus' | 'minus';
  amount?: number;
  order_no?: string;
  time?: string;
}

export const COUPON = 'COUPON';
export const VOUCHER = 'VOUCHER';
export const USED = 'USED';
export const UNUSED = 'UNUSED';

export interface CouponRecord {
  coupon_type: '优惠券' | '兑换券';
  /** "used" or "init". */
  state: string;
  coupon_name?: string;
  /** In yuan. */
  money?: number | string;
  coupon_code?: string;
  send_time?: string;
  use_time?: string;
  order_no?: string;
  order_state?: string;
}

export interface CouponsOf extends BenefitsOf {
  couponType: typeof COUPON | typeof VOUCHER;
  couponState: typeof USED | typeof UNUSED;
}

/** Goods that the member got at the PLUS price. */
export interface SpecialPurchase {
  /** Of the order. */
  id: Id;
  product_name?: string;
  product_count?: number;
  /** What the price saved, in yuan. */
  cheap_price?: number;
  shop_name?: string;
  order_no?: string;
  sales_time?: string;
}
