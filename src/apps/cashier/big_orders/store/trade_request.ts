import { yuanToFen } from '#shell/common/money.ts';
import type { PayState } from './pay';

/** The order that is sent to the back-end, for every way of paying. */
export interface TradeRequest {
  org_code: string;
  shop_code: string;
  member_mobile: string;
  member_name: string;
  product_code: string;
  /** In fen. */
  amount: number;
  /** The number of instalments. 0 if all is paid at once. */
  stage: number;
  coupon_code?: string;
}

/** The back-end's names for the ways of paying, by the scene of the payment. */
export const paymentTypes = {
  instalmentPay: 'alipay',
  aliPay: 'alipay',
  wechatPay: 'wechat_pay',
  uniPay: undefined,
} as const;
export type PayScene = keyof typeof paymentTypes;

type Form = Pick<PayState, 'member' | 'product' | 'coupon' | 'stage' | 'orderTotal'>;

/** The discount of the coupon, in fen. */
export const discountOf = ({ coupon }: Pick<Form, 'coupon'>) =>
  yuanToFen(coupon?.code ? coupon.coupon_definition?.discount.content_value : 0);

/** The price after the coupon, in fen. It is 0 if the coupon is worth more. */
export const priceOf = ({ product, coupon }: Pick<Form, 'product' | 'coupon'>) =>
  product ? Math.max(0, Math.round(product.price) - discountOf({ coupon })) : 0;

/** The amount to collect, in fen. */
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
