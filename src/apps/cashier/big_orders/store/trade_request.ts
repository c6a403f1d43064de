import { yuanToFen } from '#shell/common/money.ts';
import type { PayState } from './pay';

/** An order as the back-end takes it. */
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
  /** Left out if the buyer has no coupons. Empty if none is used, or if they weren't loaded yet. */
  coupon_code?: string;
}

/**
 * The `payment_type` that each payment scene sends to the back-end. `uniPay` charges a scanned payment code, as
 * `wechatPay` does, but sends no `payment_type`.
 */
export const paymentTypes = {
  instalmentPay: 'alipay',
  aliPay: 'alipay',
  wechatPay: 'wechat_pay',
  uniPay: undefined,
} as const;
export type PaySceneKey = keyof typeof paymentTypes;

type OrderForm = Pick<PayState, 'member' | 'product' | 'coupon' | 'stage' | 'orderTotal'>;

/** The discount of the coupon, in fen. */
export const discountOf = ({ coupon }: Pick<OrderForm, 'coupon'>) =>
  yuanToFen(coupon?.code ? coupon.coupon_definition?.discount.content_value : 0);

/** The price after the coupon, in fen. It is 0 if the coupon is worth more. */
export const priceOf = ({ product, coupon }: Pick<OrderForm, 'product' | 'coupon'>) =>
  product ? Math.max(0, Math.round(product.price) - discountOf({ coupon })) : 0;

/** The amount to collect, in fen: the total agreed with the buyer, otherwise the price. */
export const amountOf = (form: Pick<OrderForm, 'product' | 'coupon' | 'orderTotal'>) =>
  form.orderTotal ?? priceOf(form);

/** Creates the order from the filled-in form. */
export const tradeRequestOf = (
  form: OrderForm,
  { orgCode, shopCode }: { orgCode: string; shopCode: string },
): TradeRequest => ({
  org_code: orgCode,
  shop_code: shopCode,
  member_mobile: form.member.member_mobile,
  member_name: form.member.member_name.trim(),
  product_code: form.product!.product_code,
  amount: amountOf(form),
  // With "aliPay" all is paid at once.
  stage: form.stage === 'aliPay' ? 0 : form.stage,
  // `coupon` is null until the coupons are loaded, `{}` if there are none, and has an empty code if none is used.
  coupon_code: form.coupon ? form.coupon.code : '',
});
