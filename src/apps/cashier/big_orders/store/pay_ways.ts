import type { CashierShop } from '#apps/cashier/current_shop.ts';
import type { Collection } from '#apps/cashier/trades/payments.ts';
import type { PayWay } from '#apps/cashier/trades/TradePaymentPage.tsx';
import { amountOf, type Order } from './order_form';

/** Names the trades of this mini app. */
export const BIG_ORDER = 'big-order';

export interface TradeRequest {
  org_code: string;
  shop_code: string;
  member_mobile: string;
  member_name: string;
  product_code: string;
  /** In fen. */
  amount: number;
  /** How many instalments; 0 for all at once. */
  stage: number;
  coupon_code?: string;
  payment_type?: 'alipay' | 'wechat_pay';
  /** What the amount was agreed on by. It stays here; earlier versions kept none. */
  prepared?: Order;
}

/** Buyers of the same product owe the same: only this tells them apart. */
export const buyerOf = ({ member_name, member_mobile }: TradeRequest) =>
  [member_name, member_mobile].filter(Boolean).join(' ');

type Way = PayWay & Pick<TradeRequest, 'payment_type'>;

/** The buyer scans a code. */
const byShownCode = {
  paidTitle: '支付成功',
  what: '订单',
  creating: '正在生成支付二维码',
  payFailed: '收款失败',
  payment_type: 'alipay',
} as const;

/** The buyer's own code was scanned. */
const byScannedCode = {
  paidTitle: '支付成功',
  what: '订单',
  creating: '支付中, 请稍后',
  createFailed: '收款失败',
  payFailed: '收款失败',
  isScanned: true,
} as const;

/** Every way to pay a big order, by its scene. */
export const payWays = {
  instalmentPay: { ...byShownCode, title: '扫码办分期', createFailed: '提交分期订单失败' },
  aliPay: { ...byShownCode, title: '支付宝支付', createFailed: '提交支付宝订单失败' },
  wechatPay: { ...byScannedCode, title: '微信支付', payment_type: 'wechat_pay' },
  uniPay: { ...byScannedCode, title: '扫码收款', showsCountdown: true },
} satisfies Record<string, Way>;
export type PayScene = keyof typeof payWays;

/** The order as it is collected in one of the ways. */
export function collectionOf(
  scene: PayScene,
  order: Order,
  shop: CashierShop,
  orgCode: string,
): Collection<TradeRequest> {
  const { member, product, coupon, stage } = order;
  const amount = amountOf(order);
  return {
    kind: BIG_ORDER,
    scene,
    amount,
    order: {
      org_code: orgCode,
      shop_code: shop.code,
      ...member,
      member_name: member.member_name.trim(),
      product_code: product!.product_code,
      amount,
      coupon_code: coupon ? coupon.code : '',
      ...paidBy(scene, stage),
      prepared: order,
    },
  };
}

/** The same order, to be paid by a code that the buyer shows. */
export const byBuyersCode = ({
  amount,
  order,
}: Pick<Collection<TradeRequest>, 'amount' | 'order'>): Collection<TradeRequest> => ({
  kind: BIG_ORDER,
  scene: 'wechatPay',
  amount,
  order: {
    ...order,
    ...paidBy('wechatPay', 0),
    prepared: order.prepared && { ...order.prepared, stage: 0 },
  },
});

/** What a request says of the way. */
const paidBy = (scene: PayScene, stage: Order['stage']) => ({
  stage: scene === 'instalmentPay' ? Number(stage) : 0,
  payment_type: (payWays[scene] as Way).payment_type,
});
