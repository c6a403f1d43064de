import type { Action } from 'redux';
import type { Task } from 'redux-saga';
import { call, cancel, delay, fork, put, select } from 'redux-saga/effects';
import { Toast } from '#components/popups/Toast.tsx';
import { formatFenPlain, formatMoney } from '#shell/common/money.ts';
import { Audio } from '#shell/services/audio.ts';
import { asRequestError, reasonOf } from '#shell/services/http.ts';
import { actionGroup } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { listener, type Steps } from '#store/requests.ts';
import { slice } from '#store/slices.ts';
import { followTrade } from './follow_trade';
import { type OpenTrade, type OpenTrades, openTrades } from './open_trades';

/** The countdown that a page shows while its payment is started. */
export const PAY_SECONDS = 60;

/** How the platform says that a trade stands. */
export type TradeState = 'WAIT_BUYER_PAY' | 'TRADE_SUCCESS' | 'TRADE_CLOSED' | 'TRADE_FAILED';
type PayState = TradeState | 'CREATING' | 'PRECREATE_FAIL' | 'UNKNOWN' | 'CANCELING' | 'CANCELED';

/** What the platform answers to a new trade. */
export interface CreatedTrade {
  tradeNo: string;
  /** For the buyer to scan; a trade with the buyer's own code has none. */
  qrCode?: string;
}

/** What is to be collected. */
export interface Collection<Order = any> {
  order: Order;
  /** In fen. */
  amount: number;
  /** The scene that shows the payment. */
  scene: string;
  /** The buyer's own code, which is charged at once. It isn't kept anywhere. */
  authCode?: string;
}

type KeptTrade<Order> = OpenTrade & CreatedTrade & Collection<Order>;

/** In what trades of different platforms differ. */
export interface TradeKind<Order, Trade> {
  /** Under this name the phone keeps those that are open. */
  name: string;
  /** Stands before the amount where one is told that isn't on the screen. */
  title: string;
  /** With the buyer's own code that is already paying. */
  create: (order: Order, authCode?: string) => Promise<CreatedTrade>;
  ask: (trade: { tradeNo: string }) => Promise<Trade>;
  cancel: (trade: { tradeNo: string }) => Promise<unknown>;
  stateOf: (trade: Trade) => string;
  /** A closed trade may still change, so it is asked after while its page is open. */
  canReopen?: boolean;
  /** Said aloud when the money of the trade on the screen is there. */
  spoken?: string;
  /** Runs for each paid trade; as a generator it can put actions. */
  onPaid?: (order: Order) => void;
}

let lastPayment = 0;
/** Names a payment from the press on; its trade number comes later. */
export const newPayment = () => ++lastPayment;

export const PayAction = actionGroup({
  /** Follows on what an earlier run of the program has left open. */
  recallTrades: () => ({}),
  createTrade: (payment: number, collection: Collection) => ({ payment, collection }),
  createTradeDone: (payment: number, trade: CreatedTrade) => ({ payment, trade }),
  /** `isUnknown`: the buyer may have been charged all the same. */
  createTradeFail: (payment: number, error: string, isUnknown: boolean) => ({
    payment,
    error,
    isUnknown,
  }),
  /** One that an earlier run has started. Without a trade number nobody knows yet whether there is a trade. */
  resumeTrade: (payment: number, trade: Collection & Partial<CreatedTrade>) => ({ payment, trade }),
  countdown: (payment: number, secs: number) => ({ payment, secs }),
  /** What the platform says of the trade, open or decided. */
  tradeStands: (payment: number, state: TradeState, trade: unknown) => ({ payment, state, trade }),
  cancelPay: (payment: number) => ({ payment }),
  cancelPayDone: (payment: number, order: any) => ({ payment, order }),
  cancelPayFail: (payment: number, error: string) => ({ payment, error }),
  showPayment: (payment: number) => ({ payment }),
  /** Its page is closed. The trade is followed on. */
  leavePayment: (payment: number) => ({ payment }),
});

export interface Payment<Order = any, Trade = any> extends Collection<Order> {
  payment: number;
  state: PayState;
  tradeNo: string | null;
  qrCode: string | null;
  /** Seconds left of the countdown, which runs until the trade is created. */
  timer: number;
  /** The last answer of the platform. */
  trade: Trade | null;
  error: string | null;
}

/** The platform hasn't said yet what became of it. */
export const isOpen = ({ state }: Payment) =>
  state === 'CREATING' || state === 'WAIT_BUYER_PAY' || state === 'CANCELING';

interface PayStates {
  /** The payment on the screen. */
  shown: number | null;
  payments: Payment[];
}

const begun = (payment: number, { order, amount, scene }: Collection): Payment => ({
  payment,
  order,
  amount,
  scene,
  state: 'CREATING',
  tradeNo: null,
  qrCode: null,
  timer: PAY_SECONDS,
  trade: null,
  error: null,
});

/** Changes nothing but the payment that the action is about. */
const own =
  <Action extends { payment: number }>(
    change: (action: Action, payment: Payment) => Partial<Payment>,
  ) =>
  ({ payments }: PayStates, action: Action) => ({
    payments: payments.map((one) =>
      one.payment === action.payment ? { ...one, ...change(action, one) } : one,
    ),
  });

const created = ({ tradeNo, qrCode }: Partial<CreatedTrade>) => ({
  state: 'WAIT_BUYER_PAY' as const,
  tradeNo,
  qrCode: qrCode ?? null,
  error: null,
});

export const pay = slice(PayAction, { shown: null, payments: [] } as PayStates, {
  CREATE_TRADE: ({ payments }, { payment, collection }) => ({
    shown: payment,
    payments: [...payments.filter(isOpen), begun(payment, collection)],
  }),
  RESUME_TRADE: ({ payments }, { payment, trade }) => ({
    payments: [
      ...payments,
      { ...begun(payment, trade), timer: 0, ...(trade.tradeNo && created(trade)) },
    ],
  }),
  CREATE_TRADE_DONE: own(({ trade }) => created(trade)),
  CREATE_TRADE_FAIL: own(({ error, isUnknown }) => ({
    state: isUnknown ? 'UNKNOWN' : 'PRECREATE_FAIL',
    error,
  })),
  COUNTDOWN: own(({ secs }) => ({ timer: secs })),
  TRADE_STANDS: own(({ state, trade }) => ({ state, trade })),
  CANCEL_PAY: own((_, payment) =>
    payment.state === 'WAIT_BUYER_PAY' ? { state: 'CANCELING', error: null } : {},
  ),
  CANCEL_PAY_DONE: own(() => ({ state: 'CANCELED' })),
  CANCEL_PAY_FAIL: own(({ error }) => ({ state: 'WAIT_BUYER_PAY', error })),
  SHOW_PAYMENT: (_, { payment }) => ({ shown: payment }),
  LEAVE_PAYMENT: ({ shown }, { payment }) => (shown === payment ? { shown: null } : {}),
});

function* isShown(payment: number): Steps<boolean> {
  return yield select(({ pay }: { pay: PayStates }) => pay.shown === payment);
}

/**
 * Trades that are created first and then paid by the buyer. Each is followed until the platform has decided, also
 * after its page was closed.
 */
export function createdTrades<Order, Trade>(kind: TradeKind<Order, Trade>): StorePart {
  type Kept = KeptTrade<Order>;

  function* create({ payment, collection }: ReturnType<typeof PayAction.createTrade>) {
    const trades = yield* openTrades<Kept>(kind.name);
    const { authCode, ...kept } = collection;
    const clock: Task = yield fork(countDown, (secs) => PayAction.countdown(payment, secs));
    let trade: Kept;
    try {
      const answer: CreatedTrade = yield call(kind.create, kept.order, authCode);
      trade = { ...kept, ...answer, at: Date.now() };
    } catch (cause) {
      const { isUnknown } = asRequestError(cause);
      // A code that nobody has seen can't be paid.
      const isOpen = !!isUnknown && !!authCode;
      yield put(PayAction.createTradeFail(payment, reasonOf(cause), isOpen));
      if (authCode && !(yield* isShown(payment))) {
        announce(kept.amount, isOpen ? '没有收到结果，请核对' : '收款失败');
      }
      return;
    } finally {
      yield cancel(clock);
    }
    yield call(trades.begin, trade);
    yield put(PayAction.createTradeDone(payment, trade));
    yield* follow(payment, trade, trades);
  }

  function* recall(): Steps {
    const trades = yield* openTrades<Kept>(kind.name);
    const earlier: Kept[] = yield call(trades.recall);
    for (const trade of earlier) {
      const payment = newPayment();
      yield put(PayAction.resumeTrade(payment, trade));
      yield fork(follow, payment, trade, trades);
    }
  }

  function* follow(payment: number, trade: Kept, trades: OpenTrades<Kept>) {
    let isWatched = true;
    /** What its page has said last. */
    let told = '';
    const answer = yield* followTrade<Trade>({
      // Whoever signs in meanwhile neither asks nor hears of it.
      async ask() {
        const answer = trades.isPresent() && (await kind.ask(trade));
        if (!answer || !trades.isPresent()) throw { message: '' };
        return answer;
      },
      isFinal(answer) {
        if (!trades.isFollowed(trade)) return true;
        const state = kind.stateOf(answer);
        if (state === 'TRADE_CLOSED') return !kind.canReopen || !isWatched;
        return state === 'TRADE_SUCCESS' || state === 'TRADE_FAILED';
      },
      *onOpen(answer) {
        isWatched = yield* isShown(payment);
        const state = answer && kind.stateOf(answer);
        if (state === 'WAIT_BUYER_PAY' || state === 'TRADE_CLOSED') {
          if (isWatched) told = state;
          yield put(PayAction.tradeStands(payment, state, answer));
        }
      },
      isCancel: ({ type, payment: other }) =>
        type === PayAction.cancelPay.type && other === payment,
      cancel: () => kind.cancel(trade),
      isCancelled: (answer) => kind.stateOf(answer) === 'TRADE_CLOSED',
      *onCancelFailed(reason) {
        yield put(PayAction.cancelPayFail(payment, reason));
        if (!(yield* isShown(payment))) Toast.fail(reason);
      },
    });
    if (!trades.isFollowed(trade)) return;
    const state = answer ? (kind.stateOf(answer) as TradeState) : 'TRADE_CLOSED';
    const isPaid = state === 'TRADE_SUCCESS';
    const outcome = isPaid ? '收款成功' : '没有收到，交易已关闭';
    if (!(yield* isShown(payment))) {
      if (state !== told) announce(trade.amount, outcome);
    } else if (isPaid && kind.spoken) Audio.speak(kind.spoken);
    yield put(
      answer
        ? PayAction.tradeStands(payment, state, answer)
        : PayAction.cancelPayDone(payment, trade.order),
    );
    if (isPaid) yield call(() => kind.onPaid?.(trade.order));
    yield call(trades.end, trade);
  }

  function announce(amount: number, outcome: string) {
    Toast.info(`之前的${kind.title}${formatMoney(amount)}${outcome}`, 4);
    if (kind.spoken) Audio.speak(`之前的${formatFenPlain(amount)}元, ${outcome}`);
  }

  return {
    reducers: { pay },
    listeners: [
      listener(PayAction.createTrade.type, create),
      listener(PayAction.recallTrades.type, recall),
    ],
  };
}

export function* countDown(tick: (secs: number) => Action): Steps {
  for (let secs = PAY_SECONDS - 1; secs >= 0; secs--) {
    yield delay(1000);
    yield put(tick(secs));
  }
}
