import { ShopAction } from '#apps/cashier/current_shop.ts';
import { PAY_SECONDS } from '#apps/cashier/shared/count_down.ts';
import { actionGroup } from '#store/actions.ts';
import { slice } from '#store/slices.ts';
import type { TradeAnswer } from './cashier_api';
import { type KeyType, processKey } from './keypad';
import type { CashierIdentity } from './signed_request';

/** A payment can be cancelled when this many seconds are left. */
const PAY_CANCEL_THRESHOLD = 30;

/** A payment to collect. It has its id as soon as its page opens. */
interface NewPayment {
  id: string;
  /** The amount in fen. */
  totalFee: number;
  identity: CashierIdentity;
}

/** A payment with a trade number. */
export interface OpenPayment extends NewPayment {
  tradeNo: string;
}

export const CashierAction = actionGroup({
  signIn: (identity: Partial<CashierIdentity>) => ({ identity }),
  typeKey: (keyType: KeyType, keyValue: string) => ({ keyType, keyValue }),
  /** Scans the buyer's code to collect the displayed amount, or that of an earlier payment. */
  scanAuthCode: (totalFee?: number) => ({ totalFee }),
  pay: (payment: NewPayment & { authCode: string }) => payment,
  getTradeNoDone: (id: string, tradeNo: string) => ({ id, tradeNo }),
  /** The buyer has to confirm the payment, or its result is unknown. The status is requested. */
  payConfirming: (id: string) => ({ id }),
  /** Follows a payment that was open when the program ended. */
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

/** Whether the platform's result is still pending. */
export const isOpen = ({ state }: Payment) =>
  state === 'PAYING' || state === 'CONFIRMING' || state === 'CANCELING';

export interface CashierState {
  /** The typed amount in yuan. */
  displayText: string;
  /** Id of the payment that collects the displayed amount. The next digit starts a new amount. */
  collectedBy: string | null;
  identity: CashierIdentity;
  payments: Payment[];
}

const initial: CashierState = {
  displayText: '',
  collectedBy: null,
  identity: {} as CashierIdentity,
  payments: [],
};

const newPayment = (
  { id, totalFee, identity }: NewPayment,
  changes: Partial<Payment> = {},
): Payment => ({
  ...{ id, totalFee, identity },
  state: 'PAYING',
  tradeNo: null,
  timer: PAY_SECONDS,
  canCancel: false,
  error: '',
  result: null,
  tradeTime: null,
  ...changes,
});

/** Changes one payment, and keeps the others. */
const change = ({ payments }: CashierState, id: string, changes: Partial<Payment>) => ({
  payments: payments.map((one) => (one.id === id ? { ...one, ...changes } : one)),
});

/** Ends a payment. Its amount is cleared, unless another one was typed meanwhile. */
const end = (state: CashierState, id: string, changes: Partial<Payment>) => ({
  ...change(state, id, { ...changes, canCancel: false }),
  ...(state.collectedBy === id && { displayText: '', collectedBy: null }),
});

export const cashier = slice({ ...CashierAction, ...ShopAction }, initial, {
  SET_CURRENT_SHOP: ({ identity }, { shop }) => ({
    identity: { ...identity, shop_code: shop.code, shop_name: shop.name },
  }),
  SIGN_IN: (state, { identity }) => ({ identity: { ...state.identity, ...identity } }),
  TYPE_KEY: ({ displayText, collectedBy }, { keyType, keyValue }) => ({
    displayText: processKey(
      collectedBy && keyType === 'number' ? '' : displayText,
      keyType,
      keyValue,
    ),
    collectedBy: null,
  }),
  PAY: ({ payments }, payment) => ({
    payments: [...payments, newPayment(payment)],
    collectedBy: payment.id,
  }),
  GET_TRADE_NO_DONE: (state, { id, tradeNo }) => change(state, id, { tradeNo }),
  PAY_CONFIRMING: (state, { id }) => change(state, id, { state: 'CONFIRMING' }),
  RESUME_PAY({ payments }, { payment }) {
    const { tradeNo } = payment;
    const resumed = newPayment(payment, {
      tradeNo,
      state: 'CONFIRMING',
      timer: 0,
      canCancel: true,
    });
    return { payments: [...payments, resumed] };
  },
  PAY_DONE: (state, { id, result, tradeTime }) =>
    end(state, id, { state: 'SUCCESS', result, tradeTime }),
  PAY_FAIL: (state, { id, error }) => end(state, id, { state: 'FAIL', error }),
  CANCEL: (state, { id }) => change(state, id, { state: 'CANCELING', error: '' }),
  CANCEL_DONE: (state, { id }) => end(state, id, { state: 'CANCELED' }),
  // The trade is still open, so its status is requested again.
  CANCEL_FAIL: (state, { id, error }) => change(state, id, { state: 'CONFIRMING', error }),
  COUNTDOWN: (state, { id, secs }) =>
    change(state, id, { timer: secs, canCancel: secs <= PAY_CANCEL_THRESHOLD }),
});
