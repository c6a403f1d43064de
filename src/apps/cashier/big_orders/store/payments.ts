import dayjs from 'dayjs';
import { all, call, put, select, take } from 'redux-saga/effects';
import { Toast } from '#components/popups/Toast.tsx';
import {
  type Collection,
  createdTrades,
  PayAction,
  type Payment,
} from '#features/trades/created_trades.ts';
import { formatMoney } from '#shell/common/money.ts';
import { Utils } from '#shell/common/utils.ts';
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
import { type Order, OrderAction } from './order_form';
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
  const send = once<TradeRequest, Created, string[]>({
    name: CHARGES,
    // The code is nobody else's business: the phone doesn't keep it.
    send: (request) => create({ ...request, auth_code: authCode }),
    keyOf,
    before: async (request) =>
      (await paidSince(Date.now(), request)).map(({ trade_no }) => trade_no),
    find: findCharged,
    patience: LONGEST_WORK,
  });
  const lastTry = Date.now() + LONGEST_WORK - 2 * ASK_AGAIN;
  while (true) {
    try {
      return await send(order);
    } catch (error) {
      if (!asRequestError(error).isUnknown || Date.now() > lastTry) throw error;
      await Utils.delay(ASK_AGAIN);
    }
  }
}

const startedAt = Date.now();

/** Tells what became of a charge that an earlier run of the program has heard nothing of. */
async function tellCharge(sent: SentCharge) {
  const charges = journal<SentCharge>(CHARGES);
  const key = keyOf(sent.request);
  while (await charges.find(key)) {
    const isOver = Date.now() - sent.at > LONGEST_WORK;
    const found = await findCharged(sent).catch(() => null);
    if (found || (found === undefined && isOver)) {
      await charges.forget(key);
      const outcome = found ? '收款成功' : '没有收到';
      Toast.info(`之前的大单${formatMoney(sent.request.amount)}${outcome}`, 4);
      return;
    }
    await Utils.delay(ASK_AGAIN);
  }
}

function* watchLostCharges(): Steps {
  yield take(PayAction.recallTrades.type);
  const charges: SentCharge[] = yield call(journal<SentCharge>(CHARGES).list);
  const earlier = charges.filter(({ at }) => at < startedAt);
  yield all(earlier.map((sent) => call(tellCharge, sent)));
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
  cancel: endpoint(null, 'PUT /api/velora/customer_retain/pay/{tradeNo}/cancel.json', {
    needs: 'success',
  }),
  stateOf: ({ state }) => state,
  canReopen: true,
  spoken: '支付成功',
  // Nobody collects the same order again by mistake.
  *onPaid({ member_mobile, product_code }): Steps {
    const { member, product } = yield* readOrder();
    const isSame = member.member_mobile === member_mobile && product?.product_code === product_code;
    if (isSame) yield put(OrderAction.resetMemberInfo());
  },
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
