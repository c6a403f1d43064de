import { actionGroup, noFields } from '#store/actions.ts';
import type { BigOrderTrade } from './big_order_trades';
import type { InstalmentProduct, MemberCoupon } from './records';
import type { PaySceneKey, TradeRequest } from './trade_request';

interface ProductCode {
  /** The activity code, which is also the code of the product. */
  productCode: string;
}

export const ProductAction = actionGroup({
  /** Scans an activity code. With `manual` the user types the code. */
  scanProductCode: (manual?: boolean) => ({ manual }),
  scanProductCodeDone: ({ productCode }: ProductCode) => ({ productCode }),
  scanProductCodeFail: noFields,
  loadProduct: ({ productCode }: ProductCode) => ({ productCode }),
  loadProductDone: ({
    productCode,
    product,
  }: ProductCode & { product: Pick<InstalmentProduct, 'stages'> }) => ({ productCode, product }),
  loadProductFail: ({ productCode, error }: ProductCode & { error: string }) => ({
    productCode,
    error,
  }),
  selectProduct: (product: InstalmentProduct) => ({ product }),
});

export const CouponAction = actionGroup({
  /** A coupon without a code means that no coupon is used. */
  selectCoupon: (coupon: Partial<MemberCoupon>) => ({ coupon }),
});

export interface Member {
  member_mobile: string;
  member_name: string;
}

/**
 * The way to pay: a number of instalments, "aliPay" to pay at once with Alipay, or 0 to pay at once with WeChat. For
 * WeChat the cashier scans the buyer's payment code. Otherwise the buyer scans a code on the screen.
 */
export type Stage = number | 'aliPay';

export interface NewPayment {
  /** Created by the payment page, because the trade has no number yet. */
  id: string;
  scene: PaySceneKey;
  order: TradeRequest;
  /** The buyer's payment code, if the cashier has scanned one. */
  authCode?: string;
}

export const PayAction = actionGroup({
  selectStage: (stage: Stage) => ({ stage }),
  /** Sets the total that staff have agreed with the buyer, in fen. */
  updateOrderTotal: (total: number) => ({ total }),
  clearOrderTotal: noFields,
  changeMemberInfo: (member: Partial<Member>) => ({ member }),
  resetMemberInfo: noFields,

  /** Opens the page that collects the payment of a confirmed order. */
  collect: (scene: PaySceneKey, order: TradeRequest) => ({ scene, order }),
  /** Scans the buyer's payment code for the order. */
  scanAuthCode: (order: TradeRequest) => ({ order }),
  createTrade: (payment: NewPayment) => payment,
  createTradeDone: (id: string, tradeNo: string, qrCode: string) => ({ id, tradeNo, qrCode }),
  createTradeFail: (id: string, error: string) => ({ id, error }),
  /** The buyer's payment code may have been charged, but no answer came. */
  createTradeLost: (id: string) => ({ id }),
  countdown: (id: string, secs: number) => ({ id, secs }),
  payDone: (id: string, trade: BigOrderTrade) => ({ id, trade }),
  payFail: (id: string, trade: BigOrderTrade) => ({ id, trade }),
  cancelPay: (id: string) => ({ id }),
  cancelPayDone: (id: string) => ({ id }),
  /** The trade couldn't be cancelled, so the buyer can still pay. */
  cancelPayFail: (id: string, error: string) => ({ id, error }),
  /** Switches to WeChat Pay: cancels the trade whose code is on the screen, and scans the buyer's payment code. */
  switchToUniPay: (id: string, order: TradeRequest) => ({ id, order }),
});
