import { yuanToFen } from '#shell/common/money.ts';
import type { PayState } from './pay';

/** What the back-end needs for a trade, whichever way it is paid. */
export interface TradeRequest {
  org_code: string;
  shop_code: string;
  member_mobile: string;
  member_name: string;
  product_code: string;
  /** In fen. */
  amount: number;
  /** The number of instalments, where the order is paid by these. */
  stage: number;
  coupon_code?: string;
}

/** The ways of paying, by the scene that shows the payment, with what the back-end calls them. */
export const paymentTypes = {
  instalmentPay: 'alipay',
  aliPay: 'alipay',
  wechatPay: 'wechat_pay',
  uniPay: undefined,
} as const;
export type PayScene = keyof typeof paymentTypes;

type Form = Pick<PayState, 'member' | 'product' | 'coupon' | 'stage' | 'orderTotal'>;

/** What the coupon takes off the price, in fen. */
export const discountOf = ({ coupon }: Pick<Form, 'coupon'>) =>
  yuanToFen(coupon?.code ? coupon.coupon_definition?.discount.content_value : 0);

/** What the product costs with the coupon, in fen: nothing where the coupon is worth more. */
export const priceOf = ({ product, coupon }: Pick<Form, 'product' | 'coupon'>) =>
  product ? Math.max(0, Math.round(product.price) - discountOf({ coupon })) : 0;

/** What is collected, in fen. */
export const amountOf = (form: Pick<Form, 'product' | 'coupon' | 'orderTotal'>) =>
  form.orderTotal ?? priceOf(form);

/** The order of the form, as it is at this moment. */
export const tradeRequestOf = (
  form: Form,
  { orgCode, shopCode }: { orgCode: string; shopCode: string },
): TradeRequest => ({
  org_code: orgCode,
  shop_code: shopCode,
  member_mobile: form.member.member_mobile,
  member_name: form.member.member_name.trim(),
  product_code: form.product!.product_code,
  amount: amountOf(form),
  stage: Number(form.stage) || 0,
  coupon_code: form.coupon ? form.coupon.code : '',
});
