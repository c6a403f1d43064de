import { PAY_SECONDS } from '#apps/cashier/shared/count_down.ts';
import { slice } from '#store/slices.ts';
import {
  CouponAction,
  type Member,
  type NewPayment,
  PayAction,
  ProductAction,
  type Stage,
} from './actions';
import type { BigOrderTrade } from './big_order_trades';
import type { InstalmentProduct, MemberCoupon } from './records';

export interface Payment extends Omit<NewPayment, 'authCode'> {
  state:
    | 'CREATING'
    | 'PRECREATE_FAIL'
    /** The buyer's own code was charged, but no answer came. */
    | 'UNKNOWN'
    | 'WAIT_BUYER_PAY'
    | 'CANCELING'
    | 'CANCELED'
    | 'TRADE_SUCCESS'
    | 'TRADE_FAILED';
  tradeNo: string | null;
  /** The code for the buyer to scan. */
  qrCode: string;
  /** Seconds left of the countdown, which ends once the trade is created. */
  timer: number;
  /** The trade in its final state. */
  trade: BigOrderTrade | null;
  error: string;
}

const newPayment = ({ id, scene, order }: NewPayment): Payment => ({
  ...{ id, scene, order },
  state: 'CREATING',
  tradeNo: null,
  qrCode: '',
  timer: PAY_SECONDS,
  trade: null,
  error: '',
});

const openStates: Payment['state'][] = ['CREATING', 'UNKNOWN', 'WAIT_BUYER_PAY', 'CANCELING'];
/** Whether the buyer may still pay, or may have paid without an answer. */
export const isOpen = ({ state }: Payment) => openStates.includes(state);

const noMember: Member = { member_mobile: '', member_name: '' };

const initial = {
  product: null as InstalmentProduct | null,
  stage: 0 as Stage,
  member: noMember,
  /** Null until the buyer's coupons were looked for. */
  coupon: null as Partial<MemberCoupon> | null,
  /** The total that staff have set in place of the price, in fen. */
  orderTotal: null as number | null,
  payments: [] as Payment[],
};
export type PayState = typeof initial;

/** Changes one payment and leaves the others as they are. */
const change = ({ payments }: PayState, id: string, changes: Partial<Payment>) => ({
  payments: payments.map((one) => (one.id === id ? { ...one, ...changes } : one)),
});

/** The order that is being prepared, and the payments that were started. */
export const pay = slice({ ...ProductAction, ...CouponAction, ...PayAction }, initial, {
  SELECT_PRODUCT: (state, { product }) => ({
    product,
    stage: product.stages[0] ?? 0,
    orderTotal: null,
    coupon: state.product?.product_code === product.product_code ? state.coupon : null,
  }),
  /** Only brings the product's instalments. The product itself stays. */
  LOAD_PRODUCT_DONE: (_, { product }) => ({ stage: product.stages[0] ?? 0 }),
  SELECT_STAGE: (_, { stage }) => ({ stage }),
  SELECT_COUPON: (_, { coupon }) => ({ coupon }),
  UPDATE_ORDER_TOTAL: (_, { total }) => ({ orderTotal: total }),
  CLEAR_ORDER_TOTAL: () => ({ orderTotal: null }),
  // A coupon is for one number. A changed price stays while the number is corrected.
  CHANGE_MEMBER_INFO({ member, coupon, orderTotal }, { member: changes }) {
    const changed = { ...member, ...changes };
    const isSame = changed.member_mobile === member.member_mobile;
    return {
      member: changed,
      coupon: isSame ? coupon : null,
      orderTotal: changed.member_mobile ? orderTotal : null,
    };
  },
  RESET_MEMBER_INFO: () => ({ member: noMember, coupon: null, orderTotal: null }),

  SWITCH_TO_UNI_PAY: () => ({ stage: 0 }),

  CREATE_TRADE: ({ payments }, payment) => ({ payments: [...payments, newPayment(payment)] }),
  CREATE_TRADE_DONE: (state, { id, tradeNo, qrCode }) =>
    change(state, id, { state: 'WAIT_BUYER_PAY', tradeNo, qrCode }),
  CREATE_TRADE_FAIL: (state, { id, error }) =>
    change(state, id, { state: 'PRECREATE_FAIL', error }),
  CREATE_TRADE_LOST: (state, { id }) => change(state, id, { state: 'UNKNOWN' }),
  COUNTDOWN: (state, { id, secs }) => change(state, id, { timer: secs }),
  PAY_DONE(state, { id, trade }) {
    const paid = state.payments.find((one) => one.id === id);
    // The form may be about the next buyer by now.
    const isSameBuyer = paid?.order.member_mobile === state.member.member_mobile;
    return {
      ...change(state, id, { state: 'TRADE_SUCCESS', trade }),
      ...(isSameBuyer && { member: noMember, coupon: null, orderTotal: null }),
    };
  },
  PAY_FAIL: (state, { id, trade }) => change(state, id, { state: 'TRADE_FAILED', trade }),
  CANCEL_PAY: (state, { id }) => change(state, id, { state: 'CANCELING', error: '' }),
  CANCEL_PAY_DONE: (state, { id }) => change(state, id, { state: 'CANCELED' }),
  CANCEL_PAY_FAIL: (state, { id, error }) => change(state, id, { state: 'WAIT_BUYER_PAY', error }),
});
