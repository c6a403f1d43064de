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
    /** The buyer may have been charged, but no answer came. */
    | 'UNKNOWN'
    | 'WAIT_BUYER_PAY'
    | 'CANCELING'
    | 'CANCELED'
    | 'TRADE_SUCCESS'
    | 'TRADE_FAILED';
  tradeNo: string | null;
  /** The code for the buyer to scan. */
  qrCode: string;
  /** Seconds left of the countdown, which runs only while the trade is being created. */
  timer: number;
  /** The trade in its final state. */
  trade: BigOrderTrade | null;
  error: string;
}

const newPayment = ({ id, scene, order }: NewPayment): Payment => ({
  id,
  scene,
  order,
  state: 'CREATING',
  tradeNo: null,
  qrCode: '',
  timer: PAY_SECONDS,
  trade: null,
  error: '',
});

const openStates: Payment['state'][] = ['CREATING', 'UNKNOWN', 'WAIT_BUYER_PAY', 'CANCELING'];
/** Whether the buyer can still pay, or may have paid although no answer came. */
export const isOpen = ({ state }: Payment) => openStates.includes(state);

const noMember: Member = { member_mobile: '', member_name: '' };

/** The highest number of instalments that a product offers. It comes first. */
const mostInstalments = ({ stages }: Pick<InstalmentProduct, 'stages'>) => stages[0] ?? 0;

const initial = {
  product: null as InstalmentProduct | null,
  /** The way to pay: the number of instalments, 0 for one payment with WeChat, or "aliPay". */
  stage: 0 as Stage,
  member: noMember,
  /** Null until the buyer's coupons are loaded. Without a code if no coupon is used. */
  coupon: null as Partial<MemberCoupon> | null,
  /** The total in fen that staff have agreed with the buyer, if any. */
  orderTotal: null as number | null,
  payments: [] as Payment[],
};
export type PayState = typeof initial;

/** Changes the payment with this id. */
const updatePayment = ({ payments }: PayState, id: string, changes: Partial<Payment>) => ({
  payments: payments.map((payment) => (payment.id === id ? { ...payment, ...changes } : payment)),
});

/** The order in the form, and the payments that were started. */
export const pay = slice({ ...ProductAction, ...CouponAction, ...PayAction }, initial, {
  SELECT_PRODUCT: (state, { product }) => ({
    product,
    stage: mostInstalments(product),
    orderTotal: null,
    coupon: state.product?.product_code === product.product_code ? state.coupon : null,
  }),
  // Only the number of instalments comes from the loaded product. The selected product stays.
  LOAD_PRODUCT_DONE: (_, { product }) => ({ stage: mostInstalments(product) }),
  SELECT_STAGE: (_, { stage }) => ({ stage }),
  SELECT_COUPON: (_, { coupon }) => ({ coupon }),
  UPDATE_ORDER_TOTAL: (_, { total }) => ({ orderTotal: total }),
  CLEAR_ORDER_TOTAL: () => ({ orderTotal: null }),
  // A coupon belongs to one mobile number. The agreed total stays while the number is corrected, and is cleared
  // together with the number.
  CHANGE_MEMBER_INFO({ member, coupon, orderTotal }, { member: changes }) {
    const newMember = { ...member, ...changes };
    const isSameNumber = newMember.member_mobile === member.member_mobile;
    return {
      member: newMember,
      coupon: isSameNumber ? coupon : null,
      orderTotal: newMember.member_mobile ? orderTotal : null,
    };
  },
  RESET_MEMBER_INFO: () => ({ member: noMember, coupon: null, orderTotal: null }),

  SWITCH_TO_UNI_PAY: () => ({ stage: 0 }),

  CREATE_TRADE: ({ payments }, payment) => ({ payments: [...payments, newPayment(payment)] }),
  CREATE_TRADE_DONE: (state, { id, tradeNo, qrCode }) =>
    updatePayment(state, id, { state: 'WAIT_BUYER_PAY', tradeNo, qrCode }),
  CREATE_TRADE_FAIL: (state, { id, error }) =>
    updatePayment(state, id, { state: 'PRECREATE_FAIL', error }),
  CREATE_TRADE_LOST: (state, { id }) => updatePayment(state, id, { state: 'UNKNOWN' }),
  COUNTDOWN: (state, { id, secs }) => updatePayment(state, id, { timer: secs }),
  PAY_DONE(state, { id, trade }) {
    const payment = state.payments.find((one) => one.id === id);
    // The cashier may already be filling in the form for the next buyer.
    const isFormOfBuyer = payment?.order.member_mobile === state.member.member_mobile;
    return {
      ...updatePayment(state, id, { state: 'TRADE_SUCCESS', trade }),
      ...(isFormOfBuyer && { member: noMember, coupon: null, orderTotal: null }),
    };
  },
  PAY_FAIL: (state, { id, trade }) => updatePayment(state, id, { state: 'TRADE_FAILED', trade }),
  CANCEL_PAY: (state, { id }) => updatePayment(state, id, { state: 'CANCELING', error: '' }),
  CANCEL_PAY_DONE: (state, { id }) => updatePayment(state, id, { state: 'CANCELED' }),
  CANCEL_PAY_FAIL: (state, { id, error }) =>
    updatePayment(state, id, { state: 'WAIT_BUYER_PAY', error }),
});
