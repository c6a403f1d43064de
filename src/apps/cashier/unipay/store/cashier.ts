import { PAY_SECONDS } from '#apps/cashier/shared/count_down.ts';
import { ShopAction } from '#apps/cashier/shared/current_shop.ts';
import { actionGroup } from '#store/actions.ts';
import { slice } from '#store/slices.ts';
import type { TradeAnswer } from './cashier_api';
import { type KeyType, processKey } from './keypad';
import type { CashierIdentity } from './signed_request';

/** A payment can be cancelled once the countdown shows this many seconds or fewer. */
const PAY_CANCEL_THRESHOLD = 30;

interface NewPayment {
  /** Created by the payment page, because the trade has no number yet. */
  id: string;
  /** The amount in fen. */
  totalFee: number;
  identity: CashierIdentity;
}

/** A payment whose trade was created. The phone keeps it until its result is known. */
export interface OpenPayment extends NewPayment {
  tradeNo: string;
}

export const CashierAction = actionGroup({
  signIn: (identity: Partial<CashierIdentity>) => ({ identity }),
  typeKey: (keyType: KeyType, keyValue: string) => ({ keyType, keyValue }),
  /** Scans the buyer's payment code. Collects the displayed amount, or `totalFee` to repeat a failed payment. */
  scanAuthCode: (totalFee?: number) => ({ totalFee }),
  pay: (payment: NewPayment & { authCode: string }) => payment,
  /** The platform has created the trade. */
  getTradeNoDone: (id: string, tradeNo: string) => ({ id, tradeNo }),
  /**
   * The result is still open: the buyer has to confirm the payment, or the answer was lost. `error` says why the charge
   * was refused, if the trade couldn't be cancelled after that.
   */
  payConfirming: (id: string, error = '') => ({ id, error }),
  /** Shows a payment that was open when the program ended. */
  resumePay: (payment: OpenPayment) => ({ payment }),
  payDone: (id: string, result: TradeAnswer) => ({ id, result, tradeTime: new Date() }),
  payFail: (id: string, error: string) => ({ id, error }),
  cancel: (id: string) => ({ id }),
  cancelDone: (id: string) => ({ id }),
  cancelFail: (id: string, error: string) => ({ id, error }),
  countdown: (id: string, secs: number) => ({ id, secs }),
});

export type PayState = 'PAYING' | 'CONFIRMING' | 'SUCCESS' | 'FAIL' | 'CANCELING' | 'CANCELED';

export interface Payment extends NewPayment {
  state: PayState;
  tradeNo: string | null;
  /** Remaining seconds of the countdown. */
  timer: number;
  canCancel: boolean;
  /** Why the payment or its cancel has failed. */
  error: string;
  result: TradeAnswer | null;
  /** When the phone received the successful result. */
  tradeTime: Date | null;
}

/** Whether the result of the payment is still unknown. */
export const isOpen = ({ state }: Payment) =>
  state === 'PAYING' || state === 'CONFIRMING' || state === 'CANCELING';

export interface CashierState {
  /** The typed amount in yuan. */
  displayText: string;
  /** Id of the payment that collects the displayed amount. Null for an amount that is being typed. */
  displayedPaymentId: string | null;
  identity: CashierIdentity;
  payments: Payment[];
}

const initial: CashierState = {
  displayText: '',
  displayedPaymentId: null,
  identity: {} as CashierIdentity,
  payments: [],
};

const newPayment = (
  { id, totalFee, identity }: NewPayment,
  changes: Partial<Payment> = {},
): Payment => ({
  id,
  totalFee,
  identity,
  state: 'PAYING',
  tradeNo: null,
  timer: PAY_SECONDS,
  canCancel: false,
  error: '',
  result: null,
  tradeTime: null,
  ...changes,
});

/** Changes the payment with this id. */
const updatePayment = ({ payments }: CashierState, id: string, changes: Partial<Payment>) => ({
  payments: payments.map((one) => (one.id === id ? { ...one, ...changes } : one)),
});

/** Ends a payment, and clears the display unless the cashier has typed the next amount. */
const endPayment = (state: CashierState, id: string, changes: Partial<Payment>) => ({
  ...updatePayment(state, id, { ...changes, canCancel: false }),
  ...(state.displayedPaymentId === id && { displayText: '', displayedPaymentId: null }),
});

export const cashier = slice({ ...CashierAction, ...ShopAction }, initial, {
  SET_CURRENT_SHOP: ({ identity }, { shop }) => ({
    identity: { ...identity, shop_code: shop.code, shop_name: shop.name },
  }),
  SIGN_IN: (state, { identity }) => ({ identity: { ...state.identity, ...identity } }),
  TYPE_KEY({ displayText, displayedPaymentId }, { keyType, keyValue }) {
    const startsNewAmount = displayedPaymentId !== null && keyType === 'number';
    return {
      displayText: processKey(startsNewAmount ? '' : displayText, keyType, keyValue),
      displayedPaymentId: null,
    };
  },
  PAY: ({ payments }, payment) => ({
    payments: [...payments, newPayment(payment)],
    displayedPaymentId: payment.id,
  }),
  GET_TRADE_NO_DONE: (state, { id, tradeNo }) => updatePayment(state, id, { tradeNo }),
  PAY_CONFIRMING: (state, { id, error }) =>
    updatePayment(state, id, { state: 'CONFIRMING', error }),
  RESUME_PAY({ payments }, { payment }) {
    const resumedPayment = newPayment(payment, {
      tradeNo: payment.tradeNo,
      state: 'CONFIRMING',
      timer: 0,
      canCancel: true,
    });
    return { payments: [...payments, resumedPayment] };
  },
  PAY_DONE: (state, { id, result, tradeTime }) =>
    endPayment(state, id, { state: 'SUCCESS', result, tradeTime }),
  PAY_FAIL: (state, { id, error }) => endPayment(state, id, { state: 'FAIL', error }),
  CANCEL: (state, { id }) => updatePayment(state, id, { state: 'CANCELING', error: '' }),
  CANCEL_DONE: (state, { id }) => endPayment(state, id, { state: 'CANCELED' }),
  // The status of the trade is requested again.
  CANCEL_FAIL: (state, { id, error }) => updatePayment(state, id, { state: 'CONFIRMING', error }),
  COUNTDOWN: (state, { id, secs }) =>
    updatePayment(state, id, { timer: secs, canCancel: secs <= PAY_CANCEL_THRESHOLD }),
});
