import {
  formatMoney,
  formatYuan,
  type MoneyForm,
  shortDecimals,
  yuanToFen,
} from '#shell/common/money.ts';
import { Utils } from '#shell/common/utils.ts';
import type { Adjustment, AdjustmentLimits, MemberOrder } from './store/orders';

/** The typed prices, in fen. An empty field is null. */
export interface NewPrice {
  goods: number | null;
  freight: number | null;
}

/** Whether the shop's prices have one decimal, not two. */
const countsInTenths = (limits: AdjustmentLimits) => limits.minimum_account_unit === 1;

/**
 * The new price of the goods must be at least `lowest` and less than `highest`, their price before any adjustment. Both
 * are in fen. `lowest` is null if the shop sets no limit.
 */
export function priceRange({ total, freight }: MemberOrder, limits: AdjustmentLimits) {
  const highest = yuanToFen(total) - yuanToFen(freight);
  const { adjust_price_limit: largestDiscount } = limits;
  if (largestDiscount === undefined) return { lowest: null, highest };
  const unit = countsInTenths(limits) ? 10 : 1;
  // Rounded up, since the back-end refuses less than the limit. `toFixed` removes the errors of floating-point numbers,
  // which would otherwise be rounded up too.
  const lowest = Math.ceil(Utils.toFixed(((1 - largestDiscount) * highest) / unit, 4)) * unit;
  return { lowest, highest };
}

/** Cuts a price to tenths of a yuan if the shop counts in them: 125 fen to 120. */
export const cutToUnit = (fen: number | null, limits: AdjustmentLimits) =>
  fen && countsInTenths(limits) ? fen - (fen % 10) : fen;

/** Formats a price with the shop's number of decimals. 12.55 stays 12.55 even if the shop uses only one. */
export const formatPrice = (
  fen: number | undefined,
  limits: AdjustmentLimits,
  sign: MoneyForm['sign'] = '¥',
) =>
  formatMoney(fen, {
    sign,
    digits: countsInTenths(limits) ? shortDecimals((fen ?? 0) / 100) : 2,
    commas: false,
  });

/** The new price of the whole order, in fen. Undefined if it depends on an unknown freight. */
export function priceOf(order: MemberOrder, { goods, freight }: NewPrice): number | undefined {
  if (goods === null && freight === null) return yuanToFen(order.pay_total);
  const { product_total, pay_freight_without_coupon: presentFreight } = order;
  if (freight === null && presentFreight === undefined) return undefined;
  return (goods ?? yuanToFen(product_total)) + (freight ?? yuanToFen(presentFreight));
}

/** Describes a change of price with its member and order, for the question before the change is sent. */
export function describeChange(order: MemberOrder, price: NewPrice): string {
  const { order_no, member, pay_total } = order;
  const orderText = `${member?.name || '会员'}的订单${order_no}`;
  const newTotal = priceOf(order, price);
  if (newTotal === undefined) return `${orderText}：商品改为${formatMoney(price.goods)}，运费另计`;
  if (newTotal === yuanToFen(pay_total)) return `${orderText}：仍需支付${formatMoney(newTotal)}`;
  return `${orderText}：需支付${formatYuan(pay_total)}改为${formatMoney(newTotal)}`;
}

/** The adjustment to send. An empty goods price or reason is taken from the earlier adjustment. */
export const adjustmentOf = (
  { adjustive_price, adjustive_reason }: MemberOrder,
  { goods, freight }: NewPrice,
  reason: string,
): Adjustment => ({
  after_adjustive_price: goods === null ? (adjustive_price ?? null) : goods / 100,
  adjustive_reason: reason || adjustive_reason,
  after_freight_adjustment: freight === null ? null : freight / 100,
});
