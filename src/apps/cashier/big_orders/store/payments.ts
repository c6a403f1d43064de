import dayjs from 'dayjs';
import { multicastChannel } from 'redux-saga';
import { put, select, take, takeEvery } from 'redux-saga/effects';
import { createdTrades, isTooLate } from '#apps/cashier/trades/created_trades.ts';
import {
  type KeptTrade,
  PayAction,
  type Payment,
  type PayStates,
} from '#apps/cashier/trades/payments.ts';
import { formatMoney } from '#shell/common/money.ts';
import { presentOwner } from '#shell/present_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup } from '#store/actions.ts';
import { needed, record, text } from '#store/answer.ts';
import { storeContext } from '#store/context.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { journal } from '#store/journal.ts';
import { CLOCKS, ifSoon, isUnderWay } from '#store/old_once.ts';
import { listener, type Steps } from '#store/requests.ts';
import { type BigOrderTrade, decidedTrade, queryTrades } from './big_order_trades';
import { amountOf, isOfTrade, type Order, OrderAction } from './order_form';
import { BIG_ORDER, buyerOf, byBuyersCode, type TradeRequest } from './pay_ways';

const create = endpoint<TradeRequest & { auth_code?: string }>(
  null,
  'POST /api/velora/customer_retain/pay.json',
  { body: ({ prepared, ...request }) => request },
).answers(
  record({
    trade_no: needed(text),
    /** With what the buyer is to scan, unless his own code was charged. */
    payment: needed(record({ pay_code: text })),
  }),
);

/**
 * The user's paid trades of an order's shop since `at`, as far as they could come of it; the newest first. A phone whose
 * clock or time zone is wrong may be at the next day, or still at the last one.
 */
async function paidSince(at: number, { shop_code, member_mobile, amount }: TradeRequest) {
  const { records } = await queryTrades({
    date: dayjs(at).subtract(1, 'day').format('YYYY-MM-DD'),
    endDate: dayjs().add(1, 'day').format('YYYY-MM-DD'),
    ...{ shopCode: shop_code, scope: 'staff', page: 1, limit: 999 },
  });
  return records.filter(
    (trade) => trade.member_mobile === member_mobile && trade.amount === amount,
  );
}

/** What was paid before the buyer's own code was charged. */
interface Before {
  /** Who charges it: the back-end tells others nothing of it. */
  owner: string;
  /** Nothing where the history couldn't be reached. */
  paid?: string[];
}

/** Trades that came of other payments, by either code. */
const known = new Set<string>();

/** For which charge without an answer a trade was found. */
interface Search {
  payment: string;
  /** When that charge was sent, or those that it may have been mixed up with. */
  first: number;
  last: number;
}
/** The same for the next run of the program, which may still look for what became of a charge. */
const charged = () =>
  journal<{ tradeNo: string; at: number } & Partial<Search>>('big-order-charged');

function remember(tradeNo: string, numbers = charged(), search?: Search) {
  known.add(tradeNo);
  return numbers.hold(tradeNo, { tradeNo, at: Date.now(), ...search });
}

/** How many charges have no answer yet: what was paid just now may have come of them. */
let underWay = 0;

type Lost = KeptTrade<TradeRequest> & { before?: Before };

/** The trade that came of a charge. Its paid ones are asked for alone, so it is paid. */
async function findCharged({ payment, order, at, before, isOffline }: Lost) {
  if (before?.owner !== presentOwner()) return undefined;
  const { paid } = before;
  const answer = await paidSince(at, order);
  const earlier = await charged().list();
  const taken = (trade: BigOrderTrade) => earlier.find(({ tradeNo }) => tradeNo === trade.trade_no);
  // The program has ended before it was told.
  const own = answer.find((trade) => taken(trade)?.payment === payment);
  if (own) return own;

  // Nothing tells apart what came of two charges of the same buyer. Where another one has found a payment since, that
  // may have been this one's: then the other's may still come, and is told for this one.
  const swapped = answer.map(taken).filter((one) => one && one.at >= at);
  const first = Math.min(at, ...swapped.map((one) => one?.first ?? at));
  const last = Math.max(at, ...swapped.map((one) => one?.last ?? at));
  const trades = answer.filter(
    // Another charge may have been answered meanwhile.
    (trade) => !known.has(trade.trade_no) && !taken(trade) && !paid?.includes(trade.trade_no),
  );
  const found = trades.findLast(
    ({ trade_at }) => paid || dayjs(trade_at).valueOf() > first - CLOCKS,
  );
  if (found && underWay) return undefined;
  if (found) await remember(found.trade_no, undefined, { payment, first, last });
  const mayCome = isUnderWay({ at: last, isOffline: isOffline && !swapped.length });
  return found ?? (trades.length || mayCome ? undefined : null);
}

const trades = createdTrades<TradeRequest, BigOrderTrade, Before>({
  name: BIG_ORDER,
  title: '大单',
  marksOf: ({ order }) => buyerOf(order),
  async create({ order, authCode }) {
    // The next cashier may have signed in before the answer.
    const numbers = charged();
    if (!authCode) {
      const { trade_no, payment } = await create(order);
      if (!payment.pay_code) throw { message: '' };
      await remember(trade_no, numbers);
      return { tradeNo: trade_no, qrCode: payment.pay_code };
    }
    underWay++;
    try {
      // The code is nobody else's business: the phone doesn't keep it.
      const { trade_no } = await create({ ...order, auth_code: authCode });
      await remember(trade_no, numbers);
      return { tradeNo: trade_no };
    } finally {
      underWay--;
    }
  },
  lost: {
    async before(order) {
      const owner = presentOwner();
      const paid = paidSince(Date.now(), order).then((trades) =>
        trades.map(({ trade_no }) => trade_no),
      );
      return { owner, paid: await ifSoon(paid) };
    },
    find: findCharged,
  },
  ask: endpoint(null, 'GET /api/velora/customer_retain/pay/{tradeNo}/query.json').answers(
    decidedTrade,
  ),
  cancel: endpoint(null, 'PUT /api/velora/customer_retain/pay/{tradeNo}/cancel.json'),
  stateOf: ({ state }) => state,
  canReopen: true,
  codes: { pattern: /^1[0-5]\d{16}$/, refusal: '请扫描微信付款码' },
  say: (ending) => (ending === 'paid' ? '支付成功' : undefined),
});

export const SwitchAction = actionGroup({
  /** Gives up the code on the screen for the buyer's own. */
  switchToUniPay: (payment: Payment<TradeRequest>) => ({ payment }),
});

const watchSwitchToUniPay = listener(
  SwitchAction.switchToUniPay,
  function* ({ payment: collected }) {
    const { payment, order, amount } = collected;
    const pressedAt = Date.now();
    const router = (yield* storeContext('router')).here();
    yield put(PayAction.cancelPay(payment));
    const ends: string[] = [
      PayAction.cancelPayDone.type,
      PayAction.cancelPayFail.type,
      PayAction.endTrade.type,
    ];
    const end: { type: string } = yield take(
      (action: { type: string; payment?: string }) =>
        action.payment === payment && ends.includes(action.type),
    );
    // Otherwise the buyer may still pay the first code, or has.
    if (end.type !== PayAction.cancelPayDone.type) return;
    const isShown: boolean = yield select(({ pay }: { pay: PayStates }) => pay.shown === payment);
    // Whoever has left the page, or put the phone away, serves another buyer by now.
    if (!isShown || isTooLate(pressedAt, amount)) return;
    yield put(OrderAction.payByBuyersCode(order));
    router.close();
    yield put(PayAction.scanCode(byBuyersCode(collected)));
  },
);

function* findPaid(payment: string): Steps<TradeRequest | undefined> {
  const { payments }: PayStates<TradeRequest> = yield select(({ pay }) => pay);
  return payments.find(
    (one) => one.payment === payment && one.kind === BIG_ORDER && one.state === 'TRADE_SUCCESS',
  )?.order;
}

/** Orders that were read as paid, in whichever cashier app: one may lie over the form, and have collected them. */
const readOrders = multicastChannel<TradeRequest>();

/** The payments of big orders, without the form: the other cashier apps follow them as well. */
export const bigOrderTradesPart: StorePart = {
  parts: [trades],
  listeners: [
    watchSwitchToUniPay,
    listener(PayAction.readPaid, function* ({ payment }) {
      const paid = yield* findPaid(payment);
      if (paid) readOrders.put(paid);
    }),
  ],
};

/**
 * Nobody collects the same order again by mistake, nor where he has typed it once more before he looked. Gives whether the
 * form stays, for it was changed since.
 */
function* endOrder(paid: TradeRequest): Steps<boolean> {
  const order: Order = yield select(({ order }) => order);
  if (!isOfTrade(order, paid)) return false;
  const isSame =
    order.member.member_name.trim() === paid.member_name &&
    amountOf(order) === paid.amount &&
    (order.coupon?.code || '') === (paid.coupon_code || '');
  if (isSame) yield put(OrderAction.resetMemberInfo());
  return !isSame;
}

function* tellChanged({ payment }: ReturnType<typeof PayAction.endTrade>): Steps {
  const paid = yield* findPaid(payment);
  if (!paid || !(yield* endOrder(paid))) return;
  Notification.alert(
    `顾客${paid.member_mobile}已付款${formatMoney(paid.amount)}，之后修改的内容仍在，请勿重复收款`,
  );
}

export const paymentsPart: StorePart = {
  parts: [bigOrderTradesPart],
  listeners: [
    function* watchPaid() {
      yield takeEvery(PayAction.endTrade.type, tellChanged);
    },
    function* watchReadOrders(): Steps {
      while (true) yield* endOrder(yield take(readOrders, () => true));
    },
  ],
};
