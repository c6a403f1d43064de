import dayjs from 'dayjs';
import { all, call, put, select, take } from 'redux-saga/effects';
import { Toast } from '#components/popups/Toast.tsx';
import {
  type Collection,
  createdTrades,
  newPayment,
  PayAction,
  type Payment,
} from '#features/trades/created_trades.ts';
import { formatMoney } from '#shell/common/money.ts';
import { Utils } from '#shell/common/utils.ts';
import { presentOwner } from '#shell/owner.ts';
import { Audio } from '#shell/services/audio.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { actionGroup } from '#store/actions.ts';
import { storeContext } from '#store/context.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { journal } from '#store/journal.ts';
import { LONGEST_WORK, once, type Sent } from '#store/once.ts';
import { listener, type Steps } from '#store/requests.ts';
import { type BigOrderTrade, queryTrades } from './big_order_trades';
import { isOfTrade, type Order, OrderAction } from './order_form';
import { paidBy, type TradeRequest } from './pay_ways';

type Created = Pick<BigOrderTrade, 'trade_no' | 'payment'>;

const create = endpoint<TradeRequest & { auth_code?: string }, Created>(
  null,
  'POST /api/velora/customer_retain/pay.json',
  { body: (request) => request, needs: ['trade_no', 'payment'] },
);

const ASK_AGAIN = 3000;

/** The paid trades of an order's shop since the day when it was sent. */
async function paidSince(at: number, { shop_code }: TradeRequest) {
  const days = [...new Set([at, Date.now()].map((time) => dayjs(time).format('YYYY-MM-DD')))];
  const answers = await Promise.all(
    days.map((date) =>
      queryTrades({ date, shopCode: shop_code, scope: 'staff', page: 1, limit: 999 }),
    ),
  );
  return answers.flatMap(({ records }) => records);
}

type SentCharge = Sent<TradeRequest, string[]>;

/** The paid trade that came of a charge, if there is one. */
const findCharged = async ({ request, before, at }: SentCharge) =>
  (await paidSince(at, request)).find(
    ({ trade_no, member_mobile, amount }) =>
      !before.includes(trade_no) &&
      member_mobile === request.member_mobile &&
      amount === request.amount,
  );

const CHARGES = 'big-order-charge';
const keyOf = ({ member_mobile, product_code, amount }: TradeRequest) => [
  member_mobile,
  product_code,
  amount,
];

/**
 * Charges the buyer's own code. When the answer gets lost, nobody has a trade number to ask for: then the order is
 * looked for among those that were paid, also before another code of the buyer is charged for it.
 */
async function charge(order: TradeRequest, authCode: string): Promise<Created> {
  const owner = presentOwner();
  let isSent = false;
  const tryOnce = () =>
    once<TradeRequest, Created, string[]>({
      name: CHARGES,
      // The code is nobody else's business: the phone doesn't keep it.
      send(request) {
        isSent = true;
        return create({ ...request, auth_code: authCode });
      },
      keyOf,
      // Whoever signs in meanwhile has nothing to do with it.
      ownerOf: () => owner,
      before: async (request) =>
        (await paidSince(Date.now(), request)).map(({ trade_no }) => trade_no),
      find: findCharged,
      // The buyer may have paid in another way by the time that a code could be charged again.
      patience: isSent ? Number.POSITIVE_INFINITY : LONGEST_WORK,
    })(order);
  const lastTry = Date.now() + LONGEST_WORK - 2 * ASK_AGAIN;
  while (true) {
    try {
      return await tryOnce();
    } catch (error) {
      if (!asRequestError(error).isUnknown || Date.now() > lastTry) throw error;
      await Utils.delay(ASK_AGAIN);
    }
  }
}

const startedAt = Date.now();

/** What became of a charge: null where nothing was paid, and nothing where another try has settled it. */
async function settleCharge(sent: SentCharge): Promise<BigOrderTrade | null | undefined> {
  const charges = journal<SentCharge>(CHARGES);
  const key = keyOf(sent.request);
  while (await charges.find(key)) {
    const isOver = Date.now() - sent.at > LONGEST_WORK;
    const found = await findCharged(sent).catch(() => null);
    if (found || (found === undefined && isOver)) {
      await charges.forget(key);
      return found ?? null;
    }
    await Utils.delay(ASK_AGAIN);
  }
  return undefined;
}

/** Nobody collects the same order again by mistake. */
function* endOrder(paid: TradeRequest): Steps {
  if (isOfTrade(yield* readOrder(), paid)) yield put(OrderAction.resetMemberInfo());
}

/** Follows on a charge that an earlier run of the program has heard nothing of. Until then it counts as open. */
function* recallCharge(sent: SentCharge): Steps {
  const { request: order } = sent;
  const { amount } = order;
  const payment = newPayment();
  yield put(PayAction.resumeTrade(payment, { order, amount, scene: 'wechatPay' }));
  const trade: BigOrderTrade | null | undefined = yield call(settleCharge, sent);
  if (trade) {
    yield put(PayAction.tradeStands(payment, 'TRADE_SUCCESS', trade));
    yield* endOrder(order);
  } else yield put(PayAction.createTradeFail(payment, '', trade === undefined));
  if (trade === undefined) return;
  Toast.info(`之前的大单${formatMoney(amount)}${trade ? '收款成功' : '没有收到'}`, 4);
}

function* watchLostCharges(): Steps {
  yield take(PayAction.recallTrades.type);
  const charges: SentCharge[] = yield call(journal<SentCharge>(CHARGES).list);
  const earlier = charges.filter(({ at }) => at < startedAt);
  yield all(earlier.map((sent) => call(recallCharge, sent)));
}

function* readOrder(): Steps<Order> {
  return yield select(({ order }) => order);
}

const bigOrders = createdTrades<TradeRequest, BigOrderTrade>({
  name: 'big-order',
  title: '大单',
  async create(order, authCode) {
    const { trade_no, payment } = await (authCode ? charge(order, authCode) : create(order));
    if (!authCode && !payment?.pay_code) throw { message: '' };
    return { tradeNo: String(trade_no), qrCode: authCode ? undefined : payment!.pay_code };
  },
  ask: endpoint(null, 'GET /api/velora/customer_retain/pay/{tradeNo}/query.json', {
    needs: ['state', 'amount'],
  }),
  cancel: endpoint(null, 'PUT /api/velora/customer_retain/pay/{tradeNo}/cancel.json'),
  stateOf: ({ state }) => state,
  canReopen: true,
  spoken: '支付成功',
  onPaid: endOrder,
});

export const ScanAction = actionGroup({
  /** Collects by the buyer's own code. */
  scanAuthCode: (collection: Collection<TradeRequest>) => ({ collection }),
  /** Gives up the code on the screen for the buyer's own. */
  switchToUniPay: (payment: Payment<TradeRequest>) => ({ payment }),
});

const WECHAT_CODE = /^1[0-5]\d{16}$/;

const watchScanAuthCode = listener(
  ScanAction.scanAuthCode.type,
  function* ({ collection }: ReturnType<typeof ScanAction.scanAuthCode>) {
    const router = yield* storeContext('router');
    Audio.speak('请扫描付款码');
    let authCode: string;
    try {
      authCode = yield call(Scanner.scan);
    } catch {
      return;
    }
    if (WECHAT_CODE.test(authCode)) {
      router.open('wechatPay', { collection: { ...collection, authCode } });
    } else {
      Notification.alert('请扫描微信付款码');
    }
  },
);

const watchSwitchToUniPay = listener(
  ScanAction.switchToUniPay.type,
  function* ({ payment }: ReturnType<typeof ScanAction.switchToUniPay>) {
    const router = (yield* storeContext('router')).here();
    const { orderTotal } = yield* readOrder();
    yield put(PayAction.cancelPay(payment.payment));
    const ends: string[] = [
      PayAction.cancelPayDone.type,
      PayAction.cancelPayFail.type,
      PayAction.tradeStands.type,
    ];
    const end: { type: string } = yield take(
      (action: { type: string; payment?: number }) =>
        action.payment === payment.payment && ends.includes(action.type),
    );
    // Otherwise the buyer may still pay the first code, or has.
    if (end.type !== PayAction.cancelPayDone.type) return;
    yield put(OrderAction.selectStage(0));
    yield put(OrderAction.updateOrderTotal(orderTotal));
    router.close();
    const { amount, order } = payment;
    const scene = 'wechatPay';
    yield put(ScanAction.scanAuthCode({ scene, amount, order: { ...order, ...paidBy(scene, 0) } }));
  },
);

export const paymentsPart: StorePart = {
  parts: [bigOrders],
  listeners: [watchLostCharges, watchScanAuthCode, watchSwitchToUniPay],
};
