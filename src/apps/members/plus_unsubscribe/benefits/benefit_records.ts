import { type Answer, figure, id, record, text, withDefault } from '#store/answer.ts';
import type { PlusMemberInfo, PlusScope } from '../records';

/** The membership whose benefits a list shows. */
export interface BenefitQuery {
  memberId: PlusMemberInfo['id'];
  scopeType: PlusScope;
}

/** What a member is paid for bringing a friend who opened or renewed PLUS. */
export const cashback = record({
  /** In yuan. */
  price: figure,
  /** "fail" if the payment failed, otherwise "init". */
  state: text,
  /** The phone number of the member, not of the friend. */
  phone: text,
  /** The shop in which the friend opened or renewed PLUS. */
  shop: text,
  execute_time: text,
});
export type Cashback = Answer<typeof cashback>;

export const beanRecord = record({
  /** "plus" or "minus" */
  action_type: text,
  amount: withDefault(figure, 0),
  order_no: text,
  time: text,
});
export type BeanRecord = Answer<typeof beanRecord>;

export const couponRecord = record({
  coupon_name: text,
  /** In yuan. */
  money: figure,
  coupon_code: text,
  send_time: text,
  use_time: text,
  order_no: text,
  order_state: text,
  /** "优惠券" or "兑换券" */
  coupon_type: text,
  /** "used", or "init" if unused. Coupons in other states are not listed. */
  state: text,
});
export type CouponRecord = Answer<typeof couponRecord>;

// What the user chooses. The records hold other texts for the same types and states.
export const COUPON = 'COUPON';
export const VOUCHER = 'VOUCHER';
export const USED = 'USED';
export const UNUSED = 'UNUSED';

export interface CouponQuery extends BenefitQuery {
  couponType: typeof COUPON | typeof VOUCHER;
  couponState: typeof USED | typeof UNUSED;
}

/** Goods that the member bought at the PLUS price. */
export const specialPurchase = record({
  /** Id of the order. */
  id,
  product_name: text,
  product_count: withDefault(figure, 0),
  /** The money that the PLUS price saved, in yuan. */
  cheap_price: figure,
  shop_name: text,
  order_no: text,
  sales_time: text,
});
export type SpecialPurchase = Answer<typeof specialPurchase>;
