import { actionGroup } from '#store/actions.ts';
import { slice } from '#store/slices.ts';

/** How the platform says that a trade stands. */
export type TradeState = 'WAIT_BUYER_PAY' | 'TRADE_SUCCESS' | 'TRADE_CLOSED' | 'TRADE_FAILED';
type PayState = TradeState | 'CREATING' | 'PRECREATE_FAIL' | 'CANCELING' | 'CANCELED';

/** What the platform answers to a new trade. */
export interface CreatedTrade {
  tradeNo: string;
  /** For the buyer to scan; a trade with the buyer's own code has none. */
  qrCode?: string;
}

/** What is to be collected. */
export interface Collection<Order = unknown> {
  /** The name of the kind that the trade is of. */
  kind: string;
  order: Order;
  /** In fen. */
  amount: number;
  /** The scene that shows the payment. */
  scene: string;
  /** The buyer's own code, which is charged once. It isn't kept anywhere. */
  authCode?: string;
}

/** Under this key every cashier app has the scene: two of them call different ones the same. */
export const sceneOf = ({ kind, scene }: Pick<Collection, 'kind' | 'scene'>) => `${kind}/${scene}`;

/** A payment as the phone keeps it while it is open. */
export interface KeptTrade<Order = unknown> extends Omit<Collection<Order>, 'authCode'> {
  payment: string;
  at: number;
  tradeNo?: string;
  qrCode?: string;
  /** The charge got no connection: what can't be found wasn't collected. */
  isOffline?: boolean;
  /** When a passing notice has said that it was paid: the next run only knows it, for another buyer may owe the same. */
  heardAt?: number;
}

let count = 0;
/** Names a payment from the press on, also for the next run of the program; its trade number comes later. */
export const newPayment = () => `${Date.now().toString(36)}-${++count}`;

export const PayAction = actionGroup({
  /** Follows on what an earlier run of the program has left open; `reads` gets what there is to wait for. */
  recallTrades: (reads: Promise<void>[] = []) => ({ reads }),
  /** Scans the buyer's own code and collects by it. */
  scanCode: (collection: Collection) => ({ collection }),
  createTrade: (payment: string, collection: Collection) => ({
    payment,
    collection,
    at: Date.now(),
  }),
  /** One that an earlier run has started. */
  resumeTrade: (trade: KeptTrade) => ({ trade }),
  /** The trade has its number, and the buyer's code is being charged. */
  chargeTrade: (payment: string, tradeNo: string) => ({ payment, tradeNo }),
  createTradeDone: (payment: string, trade: CreatedTrade) => ({ payment, trade }),
  createTradeFail: (payment: string, error: string) => ({ payment, error }),
  /** Something went wrong that decides nothing. */
  warnOfTrade: (payment: string, error: string) => ({ payment, error }),
  /** Asks the platform at once. */
  askTrade: (payment: string) => ({ payment }),
  /** The platform was asked; nothing where it has said nothing. */
  askTradeDone: (payment: string, state?: TradeState, trade?: unknown) => ({
    payment,
    state,
    trade,
  }),
  /** The platform has decided. */
  endTrade: (payment: string, state: TradeState, trade: unknown, error?: string) => ({
    payment,
    state,
    trade,
    error,
  }),
  cancelPay: (payment: string) => ({ payment }),
  cancelPayDone: (payment: string, order: unknown) => ({ payment, order }),
  cancelPayFail: (payment: string, error: string) => ({ payment, error }),
  showPayment: (payment: string, amount: number) => ({ payment, amount }),
  /** Its page says that it is paid. */
  readPaid: (payment: string) => ({ payment }),
  /** Its page is closed. The trade is followed on. */
  leavePayment: (payment: string) => ({ payment }),
  /** Only a passing notice has said, at that time, that it was paid; null once the cashier was asked. */
  noticePayment: (payment: string, at: number | null) => ({ payment, at }),
});

export interface Payment<Order = unknown, Trade = unknown>
  extends Omit<Collection<Order>, 'authCode'> {
  payment: string;
  /** When it was started. */
  at: number;
  state: PayState;
  tradeNo: string | null;
  qrCode: string | null;
  /** The last answer of the platform. */
  trade: Trade | null;
  /** How often the platform was asked. */
  questions: number;
  /** How many of the last ones got no answer. */
  unanswered: number;
  error: string | null;
  /** When it was paid once its page was left, and only a passing notice has said so. */
  noticedAt: number | null;
}

/** The platform hasn't said yet what became of it. */
export const isOpen = ({ state }: Payment) =>
  state === 'CREATING' || state === 'WAIT_BUYER_PAY' || state === 'CANCELING';

/** A buyer who has paid without the cashier's knowing may still stand there. */
const NEWS_FOR = 30 * 60 * 1000;

/** Payments that the cashier knows to be paid, from whichever cashier app. */
export const known = new Set<string>();

/** The cashier may not have heard yet that it was paid. Once it was given back the same buyer pays anew. */
export const isNews = ({ payment, noticedAt }: Payment) =>
  noticedAt !== null && Date.now() - noticedAt < NEWS_FOR && !known.has(payment);

export interface PayStates<Order = unknown, Trade = unknown> {
  /** The payment on the screen. */
  shown: string | null;
  /** The one that the cashier has dealt with last. Its amount may have been a wrong one. */
  last: string | null;
  payments: Payment<Order, Trade>[];
}

const begun = (
  payment: string,
  { kind, order, amount, scene }: Collection,
  at: number,
): Payment => ({
  ...{ payment, at, kind, order, amount, scene },
  state: 'CREATING',
  tradeNo: null,
  qrCode: null,
  trade: null,
  questions: 0,
  unanswered: 0,
  error: null,
  noticedAt: null,
});

/** Changes nothing but the payment that the action is about. */
const own =
  <Action extends { payment: string }>(
    change: (action: Action, payment: Payment) => Partial<Payment>,
  ) =>
  ({ payments }: PayStates, action: Action) => ({
    payments: payments.map((one) =>
      one.payment === action.payment ? { ...one, ...change(action, one) } : one,
    ),
  });

const created = ({ tradeNo, qrCode }: CreatedTrade) => ({
  state: 'WAIT_BUYER_PAY' as const,
  tradeNo,
  qrCode: qrCode ?? null,
  error: null,
});

export const pay = slice(PayAction, { shown: null, last: null, payments: [] } as PayStates, {
  CREATE_TRADE: ({ shown, payments }, { payment, collection, at }) => ({
    shown: payment,
    last: payment,
    payments: [
      ...payments.filter((one) => isOpen(one) || one.noticedAt || one.payment === shown),
      begun(payment, collection, at),
    ],
  }),
  RESUME_TRADE({ last, payments }, { trade }) {
    const resumed: Payment = {
      ...begun(trade.payment, trade, trade.at),
      ...(trade.tradeNo && created({ ...trade, tradeNo: trade.tradeNo })),
      // It was paid, though the platform has yet to say so again.
      noticedAt: trade.heardAt ?? null,
    };
    const others = payments.filter(({ payment }) => payment !== trade.payment);
    // Each kind is read by itself.
    const all = [...others, resumed].sort((one, other) => one.at - other.at);
    return { payments: all, last: all.at(-1) === resumed ? resumed.payment : last };
  },
  CHARGE_TRADE: own(({ tradeNo }) => ({ tradeNo })),
  CREATE_TRADE_DONE: own(({ trade }) => created(trade)),
  CREATE_TRADE_FAIL: own(({ error }) => ({ state: 'PRECREATE_FAIL', error })),
  WARN_OF_TRADE: own(({ error }) => ({ error })),
  ASK_TRADE_DONE: own(({ state, trade }, payment) => ({
    questions: payment.questions + 1,
    unanswered: state ? 0 : payment.unanswered + 1,
    ...(state && { trade, state: payment.state === 'CANCELING' ? payment.state : state }),
  })),
  END_TRADE: own(({ state, trade, error = null }, { noticedAt }) => ({
    ...{ state, trade, error },
    // What a notice has called paid may have been given back since.
    noticedAt: state === 'TRADE_SUCCESS' ? noticedAt : null,
  })),
  CANCEL_PAY: own((_, payment) =>
    payment.tradeNo && isOpen(payment) ? { state: 'CANCELING', error: null } : {},
  ),
  CANCEL_PAY_DONE: own(() => ({ state: 'CANCELED', error: null })),
  CANCEL_PAY_FAIL: own(({ error }) => ({ state: 'WAIT_BUYER_PAY', error })),
  SHOW_PAYMENT: ({ payments }, { payment }) => ({
    shown: payment,
    last: payment,
    payments: payments.map((one) => (one.payment === payment ? { ...one, noticedAt: null } : one)),
  }),
  NOTICE_PAYMENT: own(({ at }) => ({ noticedAt: at })),
  LEAVE_PAYMENT: ({ shown }, { payment }) => ({ shown: shown === payment ? null : shown }),
});
