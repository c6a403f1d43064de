import { call, put, select } from 'redux-saga/effects';
import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { currentCompanyKey } from '#shell/current_launch.ts';
import { Audio } from '#shell/services/audio.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { actionGroup, failure, noFields, recordActions } from '#store/actions.ts';
import { type Answer, figure, record, required, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { loadsRecord } from '#store/loads.ts';
import { once } from '#store/once.ts';
import { on, trackProgress } from '#store/slices.ts';
import { submitListener } from '#store/submit.ts';

const tradeLog = record({
  trade_no: required(text),
  /** "S" if the refund is accepted, "U" if its result is unknown, "F" if it has failed. Empty without a refund. */
  refund_status: text,
  /** Number of the refund. Empty until the refund is booked. */
  refund_financial_order_no: text,
  refund_at: text,
  retailer_name: text,
  /** The amount in fen. */
  amount: required(figure),
  result_code: text,
  body: text,
  agent_name: text,
  gmt_payment: text,
  unipay_order_no: text,
  financial_order_no: text,
});
/** A payment, and its refund if there is one. */
export type RefundOrder = Answer<typeof tradeLog>;

/** Only scans. The refund itself is among the `OrderAction`s. */
export const RefundAction = actionGroup({
  /** Scans an order number, and calls `callbackFn` with it. */
  scanRefundCode: ({ callbackFn }: { callbackFn?: (code: string) => void } = {}) => ({
    callbackFn,
  }),
  scanRefundCodeDone: (refundCode: string) => ({ refundCode }),
  scanRefundCodeFail: noFields,
});

export const OrderAction = actionGroup({
  ...recordActions('Order', {
    query: (orderNO: string) => ({ orderNO }),
    done: (result: RefundOrder) => ({ result }),
    fail: failure,
  }),
  /** `refundCode` is the order number that was searched. */
  refund: (tradeNo: string, refundCode: string) => ({ tradeNo, refundCode }),
  refundDone: (result: unknown) => ({ result }),
  refundFail: failure,
});

const getStatus = endpoint<{ orderNO: string }>(
  UnipayBackendApiPath,
  'GET /trade_status/{orderNO}.json',
).answers(record({ trade_log: required(tradeLog) }));

export const RefundApi = {
  get: async (order: { orderNO: string }): Promise<RefundOrder> =>
    (await getStatus(order)).trade_log,

  /** Refunds a payment. After a lost answer the next call first looks for the earlier refund. */
  refund: once({
    name: 'refund',
    send: endpoint<{ tradeNo: string; refundCode: string }>(
      UnipayBackendApiPath,
      'PUT /trade/{tradeNo}/refund.json',
    ),
    keep: ({ tradeNo, refundCode }) => ({ tradeNo, refundCode }),
    async find({ refundCode }): Promise<unknown> {
      const order = await RefundApi.get({ orderNO: refundCode });
      // A failed refund counts too: the screen then shows the failure.
      return order.refund_status ? order : undefined;
    },
    ownerOf: currentCompanyKey,
  }),
};

const ASK_SUPPORT = '请截屏找岚拓工作人员';

const watchScanRefundCode = listener(RefundAction.scanRefundCode, function* ({ callbackFn }) {
  Audio.speak('请扫描付款码');
  try {
    const code: string = yield call(Scanner.scan);
    if (!code) return;
    yield put(RefundAction.scanRefundCodeDone(code));
    callbackFn?.(code);
  } catch {
    yield put(RefundAction.scanRefundCodeFail());
  }
});

/** Loads the order again, unless the user has searched another one meanwhile. */
function* refreshOrder(refundCode: string): SagaSteps {
  const { request } = yield select(({ order }) => order);
  if (request?.orderNO === refundCode) yield put(OrderAction.refreshOrder(refundCode));
}

const watchRefund = submitListener(OrderAction, 'refund', {
  call: RefundApi.refund,
  // The texts for a refusal without a message: `fail` is for the store, `failure` for the alert.
  fail: ({ message }) => message || `退款失败，${ASK_SUPPORT}`,
  failure: '退款失败',
  onSuccess: (_, { refundCode }) => refreshOrder(refundCode),
  onFailure: (_, { refundCode }) => refreshOrder(refundCode),
});

const refundProgress = trackProgress({
  REFUND: ['refunding', 'refunded', 'refundError', 'refundResult'],
});

/** The searched order, and the progress of its refund. */
export const order = loadsRecord(OrderAction, 'Order', RefundApi.get, {
  fail: ({ message }) => message || `获取数据失败，${ASK_SUPPORT}`,
  empty: null,
  ...refundProgress,
  handlers: [
    ...refundProgress.handlers,
    // The next order starts without the state of the last refund.
    on(OrderAction.loadOrder, () => refundProgress.initialFields),
  ],
});

/** The store part for `RefundScreen`. */
export const refundPart: StorePart = {
  parts: [order],
  listeners: [watchScanRefundCode, watchRefund],
};
