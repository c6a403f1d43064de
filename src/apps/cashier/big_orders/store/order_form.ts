import { PayAction } from '#apps/cashier/trades/payments.ts';
import { yuanToFen } from '#shell/common/money.ts';
import { actionGroup, none } from '#store/actions.ts';
import { slice } from '#store/slices.ts';
import type { TradeRequest } from './pay_ways';
import { ProductAction } from './product_by_code';
import type { InstalmentProduct, MemberCoupon } from './records';

interface Member {
  member_mobile: string;
  member_name: string;
}

/** A number of instalments; "aliPay" for all at once by a code that the buyer scans, 0 by the buyer's own. */
export type Stage = number | 'aliPay';

export const OrderAction = actionGroup({
  selectProduct: (product: InstalmentProduct) => ({ product }),
  selectStage: (stage: Stage) => ({ stage }),
  /** In fen; null for the price itself. */
  updateOrderTotal: (total: number | null) => ({ total }),
  changeMemberInfo: (member: Partial<Member>) => ({ member }),
  resetMemberInfo: none,
  selectCoupon: (coupon: Partial<MemberCoupon>) => ({ coupon }),
  /** A code that the buyer was to scan was given up for his own. */
  payByBuyersCode: (trade: TradeRequest) => ({ trade }),
});

const initial = {
  product: null as InstalmentProduct | null,
  stage: 0 as Stage,
  member: { member_mobile: '', member_name: '' } as Member,
  /** Null until the buyer's coupons were looked for; without a code where there are none. */
  coupon: null as Partial<MemberCoupon> | null,
  /** What the buyer pays in the end, where staff have changed it. */
  orderTotal: null as number | null,
  /** Such an amount that holds no more, for whoever hasn't noticed. */
  formerTotal: null as number | null,
};
export type Order = typeof initial;

/** A changed amount is for one buyer, one product and one coupon. */
const withoutTotal = ({ orderTotal, formerTotal }: Order) => ({
  orderTotal: null,
  formerTotal: orderTotal ?? formerTotal,
});

/** Whether a trade is about the order that is being prepared. */
export const isOfTrade = (
  { member, product }: Pick<Order, 'member' | 'product'>,
  trade: { member_mobile: string; product_code: string },
) => member.member_mobile === trade.member_mobile && product?.product_code === trade.product_code;

/** The order that is being prepared. */
export const order = slice({ ...OrderAction, ...ProductAction, ...PayAction }, initial, {
  SELECT_PRODUCT: (order, { product }) => ({
    coupon: order.product?.product_code === product.product_code ? order.coupon : null,
    ...withoutTotal(order),
    product,
    stage: product.stages[0] ?? 0,
  }),
  /** The product itself stays: only its ways to pay were asked for. */
  LOAD_PRODUCT_DONE: (_, { product }) => ({ stage: product.stages[0] ?? 0 }),
  SELECT_STAGE: (_, { stage }) => ({ stage }),
  UPDATE_ORDER_TOTAL: (_, { total }) => ({ orderTotal: total, formerTotal: null }),
  CHANGE_MEMBER_INFO(order, { member: changes }) {
    const member = { ...order.member, ...changes };
    const isSame = member.member_mobile === order.member.member_mobile;
    return isSame ? { member } : { ...withoutTotal(order), coupon: null, member };
  },
  RESET_MEMBER_INFO: () => ({
    coupon: null,
    orderTotal: null,
    formerTotal: null,
    member: initial.member,
  }),
  SELECT_COUPON: (order, { coupon }) => ({ ...withoutTotal(order), coupon }),
  PAY_BY_BUYERS_CODE: (order, { trade }) =>
    isOfTrade(order, trade)
      ? { stage: 0, orderTotal: order.orderTotal ?? trade.prepared?.orderTotal ?? null }
      : {},
  // A slow cancel may end after another amount was agreed on.
  CANCEL_PAY_DONE: (order, { order: trade }) =>
    isOfTrade(order, trade as TradeRequest) && order.orderTotal === (trade as TradeRequest).amount
      ? withoutTotal(order)
      : {},
});

/** What the coupon takes off the price, in fen. */
export const discountOf = ({ coupon }: Pick<Order, 'coupon'>) =>
  yuanToFen(coupon?.code ? coupon.coupon_definition?.discount.content_value : 0);

/** What the product costs with the coupon, in fen: nothing where that is worth more. */
export const priceOf = ({ product, coupon }: Pick<Order, 'product' | 'coupon'>) =>
  product ? Math.max(0, Math.round(product.price) - discountOf({ coupon })) : 0;

/** What is collected, in fen. */
export const amountOf = (order: Order) => order.orderTotal || priceOf(order);
