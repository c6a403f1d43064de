import { ShopAction } from '#apps/cashier/current_shop.ts';
import type { CashierIdentity } from '#apps/cashier/signed_request.ts';
import { PAY_SECONDS } from '#features/trades/created_trades.ts';
import { yuanToFen } from '#shell/common/money.ts';
import { actionGroup } from '#store/actions.ts';
import { slice } from '#store/slices.ts';
import type { TradeAnswer } from './cashier_api';
import { type KeyType, processKey } from './keypad';

/** Seconds left of the countdown from which on a payment can be cancelled. */
const PAY_CANCEL_THRESHOLD = 30;

export interface PayRequest {
  /** Names the payment from the press on; its trade number comes later. */
  payment: number;
  authCode: string;
  /** In fen. */
  totalFee: number;
  identity: CashierIdentity;
  /** Of a payment that an earlier run of the program has started. */
  tradeNo?: string;
}

export type PayResult = TradeAnswer & { identity: CashierIdentity };

export const CashierAction = actionGroup({
  signIn: (identity: Partial<CashierIdentity>) => ({ identity }),
  typeKey: (keyType: KeyType, keyValue: string) => ({ keyType, keyValue }),
  /** Without an amount, the one on the display is collected. */
  scanAuthCode: (totalFee?: number) => ({ totalFee }),
  scanAuthCodeDone: (authCode: string) => ({ authCode }),
  scanAuthCodeFail: () => ({}),
  pay: (request: PayRequest) => request,
  getTradeNoDone: (payment: number, tradeNo: string) => ({ payment, tradeNo }),
  /** The server turned the request down; what became of the trade is still asked. */
  payRefused: (payment: number, error: string) => ({ payment, error }),
  payConfirming: (payment: number) => ({ payment }),
  payDone: (payment: number, result: PayResult) => ({ payment, result }),
  payFail: (payment: number, error: string) => ({ payment, error }),
  cancel: (payment: number) => ({ payment }),
  cancelDone: (payment: number) => ({ payment }),
  cancelFail: (payment: number, error: string) => ({ payment, error }),
  countdown: (payment: number, secs: number) => ({ payment, secs }),
  /** The cashier has closed the payment's page, or opened it again. */
  leavePayment: (payment: number, isLeft: boolean) => ({ payment, isLeft }),
});

export type PayState =
  'PENDING' | 'PAYING' | 'CONFIRMING' | 'CANCELING' | 'SUCCESS' | 'FAIL' | 'CANCELED';

interface CashierState {
  /** The amount in yuan, as typed. */
  displayText: string;
  identity: CashierIdentity;
  /** The payment that the following fields are about: the one started last. */
  payment: number | null;
  state: PayState;
  totalFee: number;
  tradeNo: string | null;
  timer: number;
  canCancel: boolean;
  error: string | null;
  result: PayResult | null;
  tradeTime: Date | null;
  /** Its page is closed. */
  isLeft: boolean;
  /** An earlier run has started it, and the cashier hasn't seen its page since. */
  isRecalled: boolean;
  /** The display still shows the amount of this payment. */
  isOnDisplay: boolean;
}

const initial: CashierState = {
  displayText: '',
  identity: {} as CashierIdentity,
  payment: null,
  state: 'PENDING',
  totalFee: 0,
  tradeNo: null,
  timer: PAY_SECONDS,
  canCancel: false,
  error: null,
  result: null,
  tradeTime: null,
  isLeft: false,
  isRecalled: false,
  isOnDisplay: false,
};

/** The platform hasn't said yet what became of the payment. */
export const isOpen = ({ state }: Pick<CashierState, 'state'>) =>
  state === 'PAYING' || state === 'CONFIRMING' || state === 'CANCELING';

/** Only what is about the payment in the slice changes it. */
const own =
  <Action extends { payment: number }>(
    change: (state: CashierState, action: Action) => Partial<CashierState>,
  ) =>
  (state: CashierState, action: Action) =>
    action.payment === state.payment ? change(state, action) : {};

const settled = ({ displayText, isOnDisplay }: CashierState) => ({
  displayText: isOnDisplay ? '' : displayText,
  canCancel: false,
  error: null,
});

export const cashier = slice({ ...CashierAction, ...ShopAction }, initial, {
  SET_CURRENT_SHOP: ({ identity }, { shop }) => ({
    identity: { ...identity, shop_code: shop.code, shop_name: shop.name },
  }),
  SIGN_IN: (state, { identity }) => ({ identity: { ...state.identity, ...identity } }),
  // A digit after an amount that was collected belongs to the next buyer's.
  TYPE_KEY: ({ displayText, isOnDisplay }, { keyType, keyValue }) => ({
    displayText: processKey(
      isOnDisplay && keyType === 'number' ? '' : displayText,
      keyType,
      keyValue,
    ),
    isOnDisplay: false,
  }),
  PAY: ({ displayText, identity }, { payment, totalFee, tradeNo }) => ({
    ...initial,
    displayText,
    identity,
    payment,
    totalFee,
    state: 'PAYING' as const,
    ...(tradeNo && { tradeNo, timer: 0, canCancel: true, isLeft: true, isRecalled: true }),
    isOnDisplay: yuanToFen(displayText) === totalFee,
  }),
  GET_TRADE_NO_DONE: own(({ timer }, { tradeNo }) => ({
    tradeNo,
    canCancel: timer <= PAY_CANCEL_THRESHOLD,
  })),
  PAY_REFUSED: own((_, { error }) => ({ error })),
  PAY_CONFIRMING: own(({ state }) => (state === 'PAYING' ? { state: 'CONFIRMING' } : {})),
  PAY_DONE: own((state, { result }) => ({
    ...settled(state),
    state: 'SUCCESS',
    result,
    tradeTime: new Date(),
  })),
  // The amount stays on the display: it is still to be collected.
  PAY_FAIL: own((_, { error }) => ({ state: 'FAIL', canCancel: false, error })),
  CANCEL: own((state) => (isOpen(state) ? { state: 'CANCELING' } : {})),
  CANCEL_DONE: own((state) => ({ ...settled(state), state: 'CANCELED' })),
  CANCEL_FAIL: own((_, { error }) => ({ state: 'PAYING', error })),
  COUNTDOWN: own(({ tradeNo }, { secs }) => ({
    timer: secs,
    canCancel: !!tradeNo && secs <= PAY_CANCEL_THRESHOLD,
  })),
  LEAVE_PAYMENT: own((state, { isLeft }) => {
    if (isLeft || !state.isRecalled) return { isLeft };
    const isOnDisplay = yuanToFen(state.displayText) === state.totalFee;
    return { isLeft, isRecalled: false, isOnDisplay };
  }),
});
