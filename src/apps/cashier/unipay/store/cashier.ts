import { ShopAction } from '#apps/cashier/current_shop.ts';
import { PAY_SECONDS } from '#apps/cashier/shared/count_down.ts';
import { actionGroup } from '#store/actions.ts';
import { slice } from '#store/slices.ts';
import type { TradeAnswer } from './cashier_api';
import { type KeyType, processKey } from './keypad';
import type { CashierIdentity } from './signed_request';

/** A cancel is offered with so many seconds left. */
const PAY_CANCEL_THRESHOLD = 30;

/** What is to be collected, by the id that the payment has from the moment its page opens. */
interface NewPayment {
  id: string;
  /** In fen. */
  totalFee: number;
  identity: CashierIdentity;
}

/** A payment that has its trade number. */
export interface OpenPayment extends NewPayment {
  tradeNo: string;
}

export const CashierAction = actionGroup({
  signIn: (identity: Partial<CashierIdentity>) => ({ identity }),
  typeKey: (keyType: KeyType, keyValue: string) => ({ keyType, keyValue }),
  /** Scans the buyer's code for the amount on the display, or for that of an earlier payment. */
  scanAuthCode: (totalFee?: number) => ({ totalFee }),
  pay: (payment: NewPayment & { authCode: string }) => payment,
  getTradeNoDone: (id: string, tradeNo: string) => ({ id, tradeNo }),
  /** The buyer has still to confirm, or nobody knows: the platform is asked. */
  payConfirming: (id: string) => ({ id }),
  /** Goes on with a payment that was open when the program ended. */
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
  /** Seconds left of the countdown. */
  timer: number;
  canCancel: boolean;
  /** Why the payment or its cancel was refused. */
  error: string;
  result: TradeAnswer | null;
  /** When the phone heard of the success. */
  tradeTime: Date | null;
}

/** The platform hasn't said yet what became of it. */
export const isOpen = ({ state }: Payment) =>
  state === 'PAYING' || state === 'CONFIRMING' || state === 'CANCELING';

export interface CashierState {
  /** The amount in yuan, as typed. */
  displayText: string;
  /** The id of the payment that collects the amount on the display. The next digit begins a new amount. */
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

const begun = (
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

/** Changes one payment and leaves the others as they are. */
const change = ({ payments }: CashierState, id: string, changes: Partial<Payment>) => ({
  payments: payments.map((one) => (one.id === id ? { ...one, ...changes } : one)),
});

/** The payment is over. Its amount leaves the display, unless another one was typed meanwhile. */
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
    payments: [...payments, begun(payment)],
    collectedBy: payment.id,
  }),
  GET_TRADE_NO_DONE: (state, { id, tradeNo }) => change(state, id, { tradeNo }),
  PAY_CONFIRMING: (state, { id }) => change(state, id, { state: 'CONFIRMING' }),
  RESUME_PAY({ payments }, { payment }) {
    const { tradeNo } = payment;
    const resumed = begun(payment, { tradeNo, state: 'CONFIRMING', timer: 0, canCancel: true });
    return { payments: [...payments, resumed] };
  },
  PAY_DONE: (state, { id, result, tradeTime }) =>
    end(state, id, { state: 'SUCCESS', result, tradeTime }),
  PAY_FAIL: (state, { id, error }) => end(state, id, { state: 'FAIL', error }),
  CANCEL: (state, { id }) => change(state, id, { state: 'CANCELING', error: '' }),
  CANCEL_DONE: (state, { id }) => end(state, id, { state: 'CANCELED' }),
  // The trade stands as before, and is asked for again.
  CANCEL_FAIL: (state, { id, error }) => change(state, id, { state: 'CONFIRMING', error }),
  COUNTDOWN: (state, { id, secs }) =>
    change(state, id, { timer: secs, canCancel: secs <= PAY_CANCEL_THRESHOLD }),
});
