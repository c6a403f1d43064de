import type { Action } from 'redux';
import { call, delay, fork, put, select, takeLatest } from 'redux-saga/effects';
import { tellNews, tellUntilRead } from '#components/popups/news.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { formatFenPlain, formatMoney } from '#shell/common/money.ts';
import { noop } from '#shell/common/noop.ts';
import { Audio } from '#shell/services/audio.ts';
import { asRequestError, reasonOf } from '#shell/services/http.ts';
import { isAway, isWatched, Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { storeContext } from '#store/context.ts';
import type { StorePart } from '#store/create_store.ts';
import { isUnderWay, LONGEST_WORK } from '#store/old_once.ts';
import { listener, type Steps } from '#store/requests.ts';
import { followTrade, PAY_QUERY_INTERVAL } from './follow_trade';
import { LONGEST_OPEN, type OpenTrades, openTrades } from './open_trades';
import {
  type Collection,
  type CreatedTrade,
  isNews,
  isOpen,
  type KeptTrade,
  known,
  PayAction,
  type Payment,
  type PayStates,
  pay,
  sceneOf,
  type TradeState,
} from './payments';

type Scan = ReturnType<typeof PayAction.scanCode>;

/** What became of a trade, in the words for one that isn't on the screen. */
const endings = {
  paid: '收款成功',
  failed: '收款失败',
  closed: '没有收到，交易已关闭',
  cancelled: '交易已取消',
  cancelFailed: '取消交易失败',
  cancelUnknown: '没有收到取消结果，请核对后再试',
};
export type TradeEnding = keyof typeof endings;

/** Phones are put away with a question or the camera open. After so long another buyer may stand there. */
const LONGEST_BUYER = 3 * 60 * 1000;

/** Whether it is too late to collect what was pressed for at that time; the cashier is told. */
export function isTooLate(pressedAt: number, amount: number) {
  const isLate = Date.now() - pressedAt > LONGEST_BUYER;
  if (isLate) {
    const outcome = `搁置太久，${formatMoney(amount)}没有收款。`;
    Notification.alert(`${outcome}\n请核对顾客和金额后重新收款。`);
  }
  return isLate;
}

const OFFLINE = '网络刚刚断开，没有收款';
/** What has no number can't be cancelled, and only shows once it is paid. */
const OFFLINE_UNNUMBERED = '网络刚刚断开，没有收到付款\n顾客手机上如有付款提示，请勿确认';

/** How a payment is told that isn't on the screen. */
interface Words<Order, Trade> {
  /** Stands before the amount. */
  title?: string;
  /** Whose it is, or what else the cashier knows it by: several may cost the same. */
  marksOf?: (trade: { order: Order; tradeNo?: string | null; trade?: Trade | null }) => string;
  /** The number by which it is looked up whether a colleague has given it back. Not every platform tells. */
  refundCodeOf?: (trade: Trade) => string;
}

/** In what trades of different platforms differ. */
export interface TradeKind<Order, Trade, Before = unknown> extends Words<Order, Trade> {
  /** Under this name the phone keeps those that are open. */
  name: string;
  /** Also charges the buyer's own code, unless there is a `charge`. */
  create: (collection: Collection<Order>) => Promise<CreatedTrade>;
  /** Charges the buyer's own code for a trade that has only got its number. */
  charge?: (trade: KeptTrade<Order> & CreatedTrade, authCode: string) => Promise<Trade>;
  /** For a `create` that charges: without its answer there is no number to ask for. */
  lost?: {
    /** What was there before, so that it isn't taken for what came of the charge. It holds up no payment. */
    before: (order: Order) => Promise<Before>;
    /** The paid trade that came of it, null where there is none, and nothing where that can't be said. */
    find: (trade: KeptTrade<Order> & { before?: Before }) => Promise<Trade | null | undefined>;
  };
  ask: (trade: KeptTrade<Order> & CreatedTrade) => Promise<Trade>;
  cancel: (trade: KeptTrade<Order> & CreatedTrade) => Promise<unknown>;
  /** Nothing where the answer says nothing. */
  stateOf: (trade: Trade) => string | undefined;
  /** Why it was refused, for the cashier. */
  reasonOf?: (trade: Trade) => string | undefined;
  /** A closed trade may still change, so it is asked after while its page is open. */
  canReopen?: boolean;
  /** Which codes of a buyer it takes, and what is told of others. */
  codes?: { pattern: RegExp; refusal: string };
  /** Said aloud of the trade on the screen; those that aren't on it are told aloud too. */
  say?: (ending: TradeEnding, trade: Trade | null) => string | undefined;
}

/** By kind: the cashier apps tell of one another's trades. */
const words = new Map<string, Words<never, never>>();

/** Of a notice that stands until it is read: whether it was. */
type Reading = ReturnType<typeof tellNews>;

type Named = Pick<Payment, 'kind' | 'at' | 'order'> & Partial<Pick<Payment, 'tradeNo' | 'trade'>>;

/** Tells a payment from others of the same amount. */
export const nameOf = (payment: Named) =>
  [
    Formatter.formatDateTime(payment.at, 'MM-DD HH:mm:ss'),
    words.get(payment.kind)?.marksOf?.(payment as never),
  ]
    .filter(Boolean)
    .join(' ');

export const refundCodeOf = ({ kind, trade }: Payment) =>
  trade ? words.get(kind)?.refundCodeOf?.(trade as never) : undefined;

const noticeOf = (payment: Named & Pick<Payment, 'amount'>, outcome: string = endings.paid) =>
  `${nameOf(payment)}\n之前的${words.get(payment.kind)?.title ?? ''}${formatMoney(payment.amount)}${outcome}`;

/** What stands at its end tells one order's number from the next. */
export const endOf = (tradeNo?: string | null) => tradeNo && `订单尾号${tradeNo.slice(-4)}`;

const isNumbered = <Trade extends KeptTrade>(trade: Trade): trade is Trade & CreatedTrade =>
  !!trade.tradeNo;

function* readPayments(): Steps<Payment[]> {
  return yield select(({ pay }: { pay: PayStates }) => pay.payments);
}

function* isShown(payment: string): Steps<boolean> {
  return yield select(({ pay }: { pay: PayStates }) => pay.shown === payment);
}

function* isUnread(payment: string): Steps<boolean> {
  return (yield* readPayments()).some((one) => one.payment === payment && isNews(one));
}

/**
 * Trades that are created first and then paid by the buyer. Each is followed until the platform has decided, also
 * after its page was closed. The buyer's own code is charged once, whatever becomes of the answer.
 */
export function createdTrades<Order, Trade, Before = unknown>(
  kind: TradeKind<Order, Trade, Before>,
): StorePart {
  type Kept = KeptTrade<Order> & { before?: Before };
  type Numbered = Kept & CreatedTrade;
  type Trades = OpenTrades<Kept>;
  type Ending = [outcome: Action, ending?: TradeEnding, answer?: Trade | null];
  const isOwn = (one: Collection): one is Collection<Order> => one.kind === kind.name;
  words.set(kind.name, kind);
  /** How payments have ended, for the other stores that follow them. */
  const ended = new Map<string, Ending>();

  function* scan({ collection }: Scan): Steps {
    const router = yield* storeContext('router');
    Audio.speak('请扫描付款码');
    const unpaid = (yield* readPayments()).filter(({ state }) => state !== 'TRADE_SUCCESS');
    const openedAt = Date.now();
    const authCode: string = yield Scanner.scan().catch(() => '');
    // Nobody sees the news while the camera is open.
    const paid = (yield* readPayments()).filter(
      ({ payment, state }) =>
        state === 'TRADE_SUCCESS' && unpaid.some((one) => one.payment === payment),
    );
    if (!authCode || isTooLate(openedAt, collection.amount)) {
      for (const one of paid) if (one.noticedAt) tellNews(noticeOf(one));
      return;
    }
    if (paid.length) {
      const facts = paid.map(
        (one) => `${nameOf(one)}\n扫码时，之前的${formatMoney(one.amount)}已收款成功。`,
      );
      const isWanted: boolean = yield call(Notification.confirm, {
        message: [...facts, '同一位顾客不用再收，换了顾客再收一笔。'].join('\n'),
        okText: '再收一笔',
        cancelText: '不收了',
      });
      for (const { payment } of paid) yield put(PayAction.noticePayment(payment, null));
      if (!isWanted) return;
    }
    if (kind.codes && !kind.codes.pattern.test(authCode)) Notification.alert(kind.codes.refusal);
    else router.open(sceneOf(collection), { collection: { ...collection, authCode } });
  }

  function* create({ payment, collection }: ReturnType<typeof PayAction.createTrade>): Steps {
    if (!isOwn(collection)) return;
    const trades = yield* openTrades<Kept>(kind.name);
    const { authCode, ...kept } = collection;
    const trade: Kept = { ...kept, payment, at: Date.now() };
    const lost = authCode ? kind.lost : undefined;
    let answer: CreatedTrade;
    try {
      if (lost) {
        trade.before = yield call(lost.before, trade.order);
        trade.at = Date.now();
        yield call(trades.keep, trade);
      }
      answer = yield call(kind.create, collection);
    } catch (cause) {
      const { isUnknown, isOffline } = asRequestError(cause);
      // Otherwise nothing was charged: there was no number to charge, or nobody has seen a code.
      if (!lost || !isUnknown) {
        // A refusal may come from before the payment platform, which collects all the same.
        const found: Trade | null | undefined = lost && (yield call(findCharged, trade));
        if (found) return yield* settle(trade, trades, found, 'TRADE_SUCCESS');
        const failed = PayAction.createTradeFail(payment, isOffline ? OFFLINE : reasonOf(cause));
        return yield* end(trade, trades, failed, authCode ? 'failed' : undefined);
      }
      if (isOffline) yield* noteOffline(trade, trades);
      yield put(PayAction.warnOfTrade(payment, reasonOf(cause) || '没有收到结果'));
      return yield* search(trade, trades);
    }
    const numbered = { ...trade, ...answer };
    yield call(trades.keep, numbered);
    if (authCode && kind.charge) {
      yield put(PayAction.chargeTrade(payment, answer.tradeNo));
      yield* follow(numbered, trades, () => kind.charge!(numbered, authCode));
    } else {
      yield put(PayAction.createTradeDone(payment, answer));
      yield* follow(numbered, trades);
    }
  }

  function* recall({ reads }: ReturnType<typeof PayAction.recallTrades>): Steps {
    const trades = yield* openTrades<Kept>(kind.name);
    const reading = trades.recall();
    let done: () => void = noop;
    const read = reading.then(() => new Promise<void>((resolve) => (done = resolve)));
    read.catch(noop);
    reads.push(read);
    const earlier: Kept[] = yield reading;
    for (const trade of earlier) {
      yield put(PayAction.resumeTrade(trade));
      yield fork(function* (): Steps {
        if (isNumbered(trade)) yield* follow(trade, trades);
        else yield* search(trade, trades);
      });
    }
    done();
  }

  function* noteOffline(trade: Kept, trades: Trades): Steps {
    trade.isOffline = true;
    yield call(trades.keep, trade);
  }

  const findCharged = (trade: Kept) => kind.lost!.find(trade).catch(() => undefined);

  /** Looks for the trade of a charge whose answer got lost. The code isn't charged again. */
  function* search(trade: Kept, trades: Trades): Steps {
    while (trades.isFollowed(trade)) {
      // Two that look for it at once could take it from each other.
      const isSearched = trades.isTold(trade);
      const present: Kept = (yield trades.read(trade).catch(noop)) ?? trade;
      // Whoever has started it got its answer after all.
      const ending = ended.get(trade.payment);
      if (ending) return yield* end(trade, trades, ...ending);
      if (isNumbered(present)) {
        yield put(PayAction.createTradeDone(trade.payment, present));
        return yield* follow(present, trades);
      }
      const found: Trade | null | undefined =
        isSearched && trades.isPresent() ? yield call(findCharged, trade) : undefined;
      if (found) return yield* settle(trade, trades, found, 'TRADE_SUCCESS');
      if (found === null && !isUnderWay(trade)) {
        yield* fail(trade, trades, trade.isOffline ? OFFLINE_UNNUMBERED : '没有收到这笔付款');
        return yield* watchLate(trade, trades);
      }
      // It stays for whoever can say more, but holds up nobody.
      if (Date.now() - trade.at > LONGEST_OPEN) {
        yield put(PayAction.createTradeFail(trade.payment, '没有查到这笔付款，请核对历史订单'));
        return;
      }
      yield put(PayAction.askTradeDone(trade.payment));
      yield delay(PAY_QUERY_INTERVAL);
    }
  }

  /**
   * What got no connection may have arrived all the same, for phones send again by themselves, and the buyer takes a while
   * to confirm. He isn't held up for that, but the cashier hears of it.
   */
  function* watchLate(trade: Kept, trades: Trades): Steps {
    while (isUnderWay({ at: trade.at }) && trades.isTold(trade)) {
      yield delay(PAY_QUERY_INTERVAL);
      // What was paid since is rather that of a newer charge without an answer.
      const hasNewer = (yield* readPayments()).some(
        (one) => isOwn(one) && isOpen(one) && !one.tradeNo && one.at > trade.at,
      );
      if (hasNewer || !trades.isPresent()) continue;
      const found: Trade | null | undefined = yield call(findCharged, trade);
      if (!found) continue;
      yield put(PayAction.resumeTrade(trade));
      return yield* settle(trade, trades, found, 'TRADE_SUCCESS');
    }
  }

  function* follow(trade: Numbered, trades: Trades, first?: () => Promise<Trade>): Steps {
    const { payment } = trade;
    let isWatched = true;
    /** What its page has said last. */
    let told = '';
    let refusal = '';
    /** The charge got no connection, and the trade is cancelled. */
    let isUncharged = false;
    // Another retailer who signs in meanwhile neither asks nor hears of it.
    async function askPlatform() {
      const answer = trades.isPresent() && (await kind.ask(trade));
      if (!answer || !trades.isPresent()) throw { message: '' };
      return answer;
    }
    /** A refused charge of which the platform knows nothing, after a while, hasn't reached it. */
    const stateOf = (answer: Trade) =>
      kind.stateOf(answer) ??
      (refusal && Date.now() - trade.at > LONGEST_WORK ? 'TRADE_FAILED' : undefined);
    const answer = yield* followTrade<Trade>({
      first,
      *onFirstFailed({ isUnknown, isOffline, message }) {
        if (isOffline) yield* noteOffline(trade, trades);
        if (isUnknown) return;
        refusal = message || endings.failed;
        yield put(PayAction.warnOfTrade(payment, refusal));
      },
      async ask() {
        const answer = await askPlatform();
        if (!trade.isOffline || kind.stateOf(answer) !== 'WAIT_BUYER_PAY') return answer;
        // The platform waits for the buyer, whether he was asked or not. Once it is cancelled he certainly doesn't pay.
        try {
          await kind.cancel(trade);
          isUncharged = true;
          return answer;
        } catch (cause) {
          if (asRequestError(cause).isUnknown) throw cause;
          // He may have been asked, and just have paid.
          trade.isOffline = false;
          return askPlatform();
        }
      },
      isFinal(answer) {
        if (!trades.isFollowed(trade) || isUncharged) return true;
        const state = stateOf(answer);
        if (state === 'TRADE_CLOSED') return !kind.canReopen || !isWatched;
        if (state === 'TRADE_SUCCESS' || state === 'TRADE_FAILED') return true;
        return !!state && Date.now() - trade.at > LONGEST_OPEN;
      },
      *onOpen(answer) {
        isWatched = yield* isShown(payment);
        const state = answer ? kind.stateOf(answer) : undefined;
        if (state === 'WAIT_BUYER_PAY' || state === 'TRADE_CLOSED') {
          if (isWatched) told = state;
          yield put(PayAction.askTradeDone(payment, state, answer));
        } else yield put(PayAction.askTradeDone(payment));
      },
      isShown: () => isWatched,
      wishOf({ type, payment: other }) {
        if (other !== payment) return undefined;
        if (type === PayAction.askTrade.type || type === PayAction.showPayment.type) return 'ask';
        return type === PayAction.cancelPay.type ? 'cancel' : undefined;
      },
      cancel: () => kind.cancel(trade),
      isCancelled: (answer) => kind.stateOf(answer) === 'TRADE_CLOSED',
      *onCancelFailed({ isUnknown, message }) {
        const ending = isUnknown ? 'cancelUnknown' : 'cancelFailed';
        const reason = [endings[ending], !isUnknown && message].filter(Boolean).join('：');
        yield put(PayAction.cancelPayFail(payment, reason));
        yield* tell(trade, trades, ending, null, reason);
      },
    });
    if (!trades.isFollowed(trade)) return;
    if (isUncharged) return yield* fail(trade, trades, OFFLINE);
    if (!answer) {
      const cancelled = PayAction.cancelPayDone(payment, trade.order);
      return yield* end(trade, trades, cancelled, 'cancelled');
    }
    yield* settle(trade, trades, answer, stateOf(answer), { told, refusal });
  }

  /** The platform has decided. */
  function* settle(
    trade: Kept,
    trades: Trades,
    answer: Trade,
    state?: string,
    { told = '', refusal = '' } = {},
  ): Steps {
    const { payment } = trade;
    const isPaid = state === 'TRADE_SUCCESS';
    const isFailed = state === 'TRADE_FAILED';
    const isKnown = state === told && !(yield* isShown(payment));
    const ending = isPaid ? 'paid' : isFailed ? 'failed' : 'closed';
    const last: TradeState = isPaid || isFailed ? state : 'TRADE_CLOSED';
    const reason = isPaid ? undefined : kind.reasonOf?.(answer) || refusal;
    const outcome = PayAction.endTrade(payment, last, answer, reason);
    yield* end(trade, trades, outcome, isKnown ? undefined : ending, answer);
  }

  const fail = (trade: Kept, trades: Trades, reason: string) =>
    end(trade, trades, PayAction.createTradeFail(trade.payment, reason), 'failed');

  /** Without an `ending` there is nothing to tell. */
  function* end(trade: Kept, trades: Trades, ...how: Ending): Steps {
    const [outcome, ending, answer] = how;
    ended.set(trade.payment, how);
    const reading = ending && (yield* tell(trade, trades, ending, answer));
    yield put(outcome);
    // The cashier app that tells of it has yet to hear it: until then the phone keeps it.
    if (trades.isTold(trade)) yield fork(forget, trade, trades, reading);
  }

  /**
   * Phones end the program when they like. Until the ending could be read the next run is to tell it, and where a passing
   * notice has told it to know it as long as the buyer may come back.
   */
  function* forget(trade: Kept, trades: Trades, reading?: Reading): Steps {
    yield delay(PAY_QUERY_INTERVAL);
    if (yield* isUnread(trade.payment)) yield call(trades.keep, trade);
    while (isAway() || (yield* isUnread(trade.payment))) yield delay(PAY_QUERY_INTERVAL);
    if (reading && !(yield reading)) return;
    yield call(trades.end, trade);
  }

  /** The cashier knows that it was paid: no cashier app asks about it, and no later run tells it. */
  function* know(payment: string): Steps {
    known.add(payment);
    if (ended.has(payment)) yield call((yield* openTrades(kind.name)).end, { payment });
  }

  function* tell(
    trade: Kept,
    trades: Trades,
    ending: TradeEnding,
    answer: Trade | null = null,
    outcome: string = endings[ending],
  ): Steps<Reading> {
    const { payment, amount } = trade;
    while (!trades.isPresent()) yield delay(PAY_QUERY_INTERVAL);
    if (yield* isShown(payment)) {
      const text = kind.say?.(ending, answer);
      if (text) Audio.speak(text);
      return undefined;
    }
    // Where nobody looks at the phone, it stays until it is read. Whichever cashier app tells it, each may collect next.
    const isHeard = !!trade.heardAt;
    const isTold = trades.isTold(trade);
    // Another cashier app shows its page, which may lie under this one.
    if (ending === 'paid' && (isHeard || !isTold || isWatched())) {
      trade.heardAt ??= Date.now();
      yield put(PayAction.noticePayment(payment, trade.heardAt));
    }
    if (isHeard || !isTold) return undefined;
    const news = noticeOf({ ...trade, trade: answer }, outcome);
    // Its buyer may be about to go with his goods, while a passing notice lies under the camera or a question.
    const reading = ending === 'failed' ? tellUntilRead(news) : tellNews(news);
    if (kind.say) Audio.speak(`之前的${formatFenPlain(amount)}元, ${endings[ending]}`);
    return reading;
  }

  return {
    reducers: { pay },
    listeners: [
      listener(PayAction.createTrade, create),
      listener(PayAction.recallTrades, recall),
      // Before any answer: another cashier app would tell of what the user sees or cancels here.
      listener(PayAction.showPayment, function* ({ payment }) {
        (yield* openTrades(kind.name)).claim(payment);
      }),
      listener(PayAction.noticePayment, function* ({ payment, at }) {
        if (at === null) yield* know(payment);
      }),
      listener(PayAction.leavePayment, function* ({ payment }) {
        // The page may still have waited where only another cashier app has heard it.
        const isRead = (yield* readPayments()).some(
          (one) => one.payment === payment && one.state === 'TRADE_SUCCESS',
        );
        if (isRead && !isAway()) yield* know(payment);
      }),
      // Of several scans under way the last one counts.
      function* watchScanCode() {
        yield takeLatest(
          (action: Action): action is Scan =>
            action.type === PayAction.scanCode.type && isOwn((action as Scan).collection),
          scan,
        );
      },
    ],
  };
}
