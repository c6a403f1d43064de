import { actionGroup, none } from '#store/actions.ts';
import type { BigOrderTrade } from './big_order_trades';
import type { InstalmentProduct, MemberCoupon } from './records';
import type { PayScene, TradeRequest } from './trade_request';

interface OfCode {
  /** Of the product's activity. */
  productCode: string;
}

export const ProductAction = actionGroup({
  /** `manual`: the code is typed. */
  scanProductCode: (manual?: boolean) => ({ manual }),
  scanProductCodeDone: ({ productCode }: OfCode) => ({ productCode }),
  scanProductCodeFail: none,
  loadProduct: ({ productCode }: OfCode) => ({ productCode }),
  loadProductDone: ({
    productCode,
    product,
  }: OfCode & { product: Pick<InstalmentProduct, 'stages'> }) => ({ productCode, product }),
  loadProductFail: ({ productCode, error }: OfCode & { error: string }) => ({
    productCode,
    error,
  }),
  selectProduct: (product: InstalmentProduct) => ({ product }),
});

export const CouponAction = actionGroup({
  /** The coupon without a code is the choice of none. */
  selectCoupon: (coupon: Partial<MemberCoupon>) => ({ coupon }),
});

export interface Member {
  member_mobile: string;
  member_name: string;
}

/**
 * A number of instalments. To pay all at once it is "aliPay" if the buyer scans a code, and 0 if staff scan the buyer's.
 */
export type Stage = number | 'aliPay';

/** A payment as its page starts it. The page gives it an id when it opens. */
export interface NewPayment {
  id: string;
  scene: PayScene;
  order: TradeRequest;
  /** The buyer's own code. */
  authCode?: string;
}

export const PayAction = actionGroup({
  selectStage: (stage: Stage) => ({ stage }),
  /** In fen. */
  updateOrderTotal: (total: number) => ({ total }),
  clearOrderTotal: none,
  changeMemberInfo: (member: Partial<Member>) => ({ member }),
  resetMemberInfo: none,

  /** The cashier has confirmed the order. */
  collect: (scene: PayScene, order: TradeRequest) => ({ scene, order }),
  /** Scans the buyer's own code for the order. */
  scanAuthCode: (order: TradeRequest) => ({ order }),
  createTrade: (payment: NewPayment) => payment,
  createTradeDone: (id: string, tradeNo: string, qrCode: string) => ({ id, tradeNo, qrCode }),
  createTradeFail: (id: string, error: string) => ({ id, error }),
  /** The buyer's own code was charged, but no answer came. */
  createTradeLost: (id: string) => ({ id }),
  countdown: (id: string, secs: number) => ({ id, secs }),
  payDone: (id: string, trade: BigOrderTrade) => ({ id, trade }),
  payFail: (id: string, trade: BigOrderTrade) => ({ id, trade }),
  cancelPay: (id: string) => ({ id }),
  cancelPayDone: (id: string) => ({ id }),
  /** The trade couldn't be cancelled. The payment goes on. */
  cancelPayFail: (id: string, error: string) => ({ id, error }),
  /** Gives up the code on the screen for the buyer's own. */
  switchToUniPay: (id: string, order: TradeRequest) => ({ id, order }),
});
