import { call, put, select } from 'redux-saga/effects';
import { tellNews, tellUntilRead } from '#components/popups/news.ts';
import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { noop } from '#shell/common/noop.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import { Audio } from '#shell/services/audio.ts';
import { asRequestError, reasonOf } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { actionGroup, failure, none, recordActions } from '#store/actions.ts';
import { type Answer, always, figure, needed, record, text, told } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { journal } from '#store/journal.ts';
import { loadsRecord } from '#store/loads.ts';
import { LONGEST_BOOKING, LONGEST_WORK, throwUnsent, unknown } from '#store/old_once.ts';
import { listener, type Steps } from '#store/requests.ts';
import { endingText, submitWorker } from '#store/submit.ts';

const payment = record({
  trade_no: needed(text),
  /** S accepted, U being confirmed, F failed; nothing while no refund was asked for. */
  refund_status: text,
  /** There once the refund is booked. */
  refund_financial_order_no: text,
  refund_at: text,
  retailer_name: text,
  /** In fen. Nobody gives back what he isn't told. */
  amount: needed(figure),
  result_code: text,
  body: text,
  agent_name: text,
  gmt_payment: text,
  unipay_order_no: text,
  financial_order_no: text,
});

/** A payment as the refund sees it. */
export interface RefundOrder extends Answer<typeof payment> {
  /** A refund was sent that the record doesn't show yet. */
  sent?: SentRefund;
  /** When a refund was sent whose answer got lost, and which neither the record shows by now nor anybody waits for. */
  lostAt?: number;
}

interface SentRefund {
  at: number;
  /** The platform has taken it on; otherwise its answer got lost. */
  isAccepted: boolean;
  /** The number of its order, until somebody has heard what became of it. */
  refundCode?: string;
}

export const RefundAction = actionGroup({
  scanRefundCode: ({ callbackFn }: { callbackFn?: (code: string) => void } = {}) => ({
    callbackFn,
  }),
  scanRefundCodeDone: (refundCode: string) => ({ refundCode }),
  scanRefundCodeFail: none,
});

const numbered = (orderNO: string) => ({ orderNO });
const answered = (result: RefundOrder) => ({ result });

export const OrderAction = actionGroup({
  ...recordActions('Order', numbered, answered, failure),
  /** `refundCode` is the number by which the order was found. */
  refund: (tradeNo: string, refundCode: string) => ({ tradeNo, refundCode }),
  refundDone: (tradeNo: string) => ({ tradeNo }),
  refundFail: (tradeNo: string, error: string) => ({ tradeNo, error }),
});

const get = endpoint<{ orderNO: string }>(
  UnipayBackendApiPath,
  'GET /trade_status/{orderNO}.json',
).answers(record({ trade_log: needed(payment) }));
const putRefund = endpoint<{ tradeNo: string }>(
  UnipayBackendApiPath,
  'PUT /trade/{tradeNo}/refund.json',
);

const refusal = always(record({ code: text, msg: text }));

/** Refunds that the platform's records don't show yet. None is sent a second time. */
const sentRefunds = () => journal<SentRefund>('refund', presentRetailer());
/** Whether nobody may send another one, since this may still show. */
const isAwaited = ({ at, isAccepted }: SentRefund) =>
  Date.now() - at <= (isAccepted ? LONGEST_BOOKING : LONGEST_WORK);

interface Failure extends Refund {
  text: string;
  at: number;
}

/** Failures that nobody has read yet. The buyer waits for his money, and phones end the program when they like. */
const unreadFailures = () => journal<Failure>('refund, unread', presentRetailer());
const telling = new Set<string>();

async function tellFailure(
  { tradeNo, text }: Failure,
  failures: ReturnType<typeof unreadFailures>,
) {
  if (telling.has(tradeNo)) return;
  telling.add(tradeNo);
  const isRead = await Notification.alert({ message: text, okText: '确认' });
  telling.delete(tradeNo);
  if (isRead) await failures.forget(tradeNo);
}

/** A colleague may have given the money back since the order was looked up. */
async function checkUnrefunded(orderNO: string) {
  const { trade_log } = await get({ orderNO }).catch(throwUnsent);
  if (trade_log.refund_status || trade_log.refund_financial_order_no) {
    throw { message: '该订单刚刚已有退款，没有再次退款' };
  }
}

interface Refund {
  tradeNo: string;
  refundCode: string;
}

/** Two mini apps may be asked for the same refund, and the phone notes it only after a last look at the order. */
const underWay = new Map<string, Promise<void>>();

/** What was given back, as far as this run knows, in whichever mini app and by whom. */
const givenBack = new Set<string | null>();
export const isGivenBack = (tradeNo: string | null) => givenBack.has(tradeNo);

export const RefundApi = {
  /** The payment, with what its record doesn't tell yet. */
  async get(order: { orderNO: string }): Promise<RefundOrder> {
    const { trade_log } = await get(order);
    const { trade_no, refund_status, refund_financial_order_no } = trade_log;
    if (refund_status === 'S') givenBack.add(trade_no);
    const refunds = sentRefunds();
    const sent = await refunds.find(trade_no);
    if (!sent) return trade_log;
    if (refund_status || refund_financial_order_no || Date.now() - sent.at > LONGEST_BOOKING) {
      await refunds.forget(trade_no);
      return trade_log;
    }
    // Had it been accepted, the record could be late all the same: the user hears of it before he sends another.
    return { ...trade_log, ...(isAwaited(sent) ? { sent } : { lostAt: sent.at }) };
  },

  refund(refund: Refund): Promise<void> {
    const key = `${presentRetailer()}/${refund.tradeNo}`;
    const sending = underWay.get(key) ?? send(refund).finally(() => underWay.delete(key));
    underWay.set(key, sending);
    return sending;
  },
};

async function send({ tradeNo, refundCode }: Refund) {
  const refunds = sentRefunds();
  const failures = unreadFailures();
  const retailer = presentRetailer();
  let at: number;
  try {
    const earlier = await refunds.find(tradeNo);
    if (earlier && isAwaited(earlier)) throw unknown();
    await checkUnrefunded(refundCode);
    // The platform's time counts from here.
    at = Date.now();
    await refunds.sendNoted(tradeNo, { at, isAccepted: false, refundCode }, async () => {
      // The platform refuses with an ordinary answer.
      const { code, msg } = told(refusal, await putRefund({ tradeNo }));
      if (code === 'FAILED') throw { message: msg };
    });
  } catch (cause) {
    const error = asRequestError(cause);
    // No buyer waits for what the phone couldn't send.
    const isUnknown = error.isUnknown && !error.isOffline;
    // Another order may be on the screen by now.
    const order = `订单${refundCode}${isUnknown ? '的退款' : '退款失败'}`;
    const ending = { ...error, isUnknown, message: `${order}\n${reasonOf(error)}`.trim() };
    const failure = { tradeNo, refundCode, text: endingText(ending, ''), at: Date.now() };
    await failures.hold(tradeNo, failure);
    const sent = await refunds.find(tradeNo).catch(noop);
    if (sent?.refundCode) await refunds.hold(tradeNo, { at: sent.at, isAccepted: false });
    if (presentRetailer() === retailer) void tellFailure(failure, failures);
    throw ending;
  }
  givenBack.add(tradeNo);
  await failures.forget(tradeNo);
  await refunds.hold(tradeNo, { at, isAccepted: true });
}

const startedAt = Date.now();
const outcomes: Record<string, string> = { S: '的退款申请已受理', F: '退款失败' };

/** Tells what became of those over which the program has ended, or another user has signed in. */
export async function recallRefunds() {
  const failures = unreadFailures();
  for (const failure of await failures.list().catch(() => [])) {
    const answer = await get({ orderNO: failure.refundCode }).catch(noop);
    // A colleague has given it back since.
    if (answer?.trade_log.refund_status === 'S') await failures.forget(failure);
    else void tellFailure(failure, failures);
  }
  const refunds = sentRefunds();
  for (const sent of await refunds.list().catch(() => [])) {
    const { at, refundCode } = sent;
    if (!refundCode || at >= startedAt) continue;
    const answer = await get({ orderNO: refundCode }).catch(noop);
    const outcome = outcomes[answer?.trade_log.refund_status ?? ''];
    const text = `订单${refundCode}${outcome ?? '的退款没有收到结果，请查询该订单核对'}`;
    if (await tellUntilRead(text)) await refunds.hold(sent, { at, isAccepted: false });
  }
}

const SUPPORT = '请截屏找岚拓工作人员';

export const watchScanRefundCode = listener(
  RefundAction.scanRefundCode,
  function* ({ callbackFn }) {
    Audio.speak('请扫描付款码');
    let code: string;
    try {
      code = yield call(Scanner.scan);
    } catch {
      yield put(RefundAction.scanRefundCodeFail());
      return;
    }
    if (!code) return;
    yield put(RefundAction.scanRefundCodeDone(code));
    callbackFn?.(code);
  },
);

/** The order may have been left for another one by now. */
function* refreshRefunded(refundCode: string): Steps<boolean> {
  const { request } = yield select(({ order }) => order);
  const isPresent = request?.orderNO === refundCode;
  if (isPresent) yield put(OrderAction.refreshOrder(refundCode));
  return isPresent;
}

export const watchRefund = submitWorker({
  on: OrderAction.refund,
  call: RefundApi.refund,
  done: (_, { tradeNo }) => OrderAction.refundDone(tradeNo),
  fail: ({ message }, { tradeNo }) =>
    OrderAction.refundFail(tradeNo, message || `退款失败，${SUPPORT}`),
  *after(_, { refundCode }, router): Steps {
    const isPresent = yield* refreshRefunded(refundCode);
    if (!isPresent || !router.isHere()) tellNews(`订单${refundCode}的退款申请已受理`);
  },
  // Whoever has sent it may have left by now.
  refused: () => true,
  failed: (_, { refundCode }) => refreshRefunded(refundCode),
});

/** How refunds stand, by trade: the next buyer's may be on the screen by now. */
type Refunds = Record<string, 'sending' | 'accepted' | 'failed' | undefined>;
type Known = { refunds: Refunds };

const stands =
  (now: Refunds[string]) =>
  ({ refunds }: Known, { tradeNo }: { tradeNo: string }) => ({
    refunds: { ...refunds, [tradeNo]: now },
  });

/** The record tells what became of those that stand so. */
const settles =
  (...ended: Refunds[string][]) =>
  (state: Known, { result: { trade_no: tradeNo } }: { result: RefundOrder }) =>
    ended.includes(state.refunds[tradeNo]) ? stands(undefined)(state, { tradeNo }) : {};

export const order = loadsRecord(OrderAction, 'Order', RefundApi.get, {
  fail: ({ message }) => message || `获取数据失败，${SUPPORT}`,
  empty: null,
  more: { refunds: {} as Refunds },
  live: ['refunds'],
  handlers: {
    LOAD_ORDER_DONE: settles('accepted', 'failed'),
    REFRESH_ORDER_DONE: settles('failed'),
    REFUND: stands('sending'),
    REFUND_DONE: stands('accepted'),
    REFUND_FAIL: stands('failed'),
  },
});

/** Giving a payment back: for every mini app that shows `RefundScreen`. */
export const refundPart: StorePart = {
  parts: [order],
  listeners: [watchScanRefundCode, watchRefund],
};
