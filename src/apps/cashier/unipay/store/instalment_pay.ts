import { call, fork, put } from 'redux-saga/effects';
import { announceResult, resultTexts } from '#apps/cashier/shared/announce_result.ts';
import { followTrade } from '#apps/cashier/shared/follow_trade.ts';
import { openTradeStorage } from '#apps/cashier/shared/open_trades.ts';
import { UnipayApiPath } from '#shell/common/api_paths.ts';
import { yuanToFen } from '#shell/common/money.ts';
import { failureReason } from '#shell/services/http.ts';
import { actionGroup } from '#store/actions.ts';
import { record, required, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { slice } from '#store/slices.ts';
import { saveErrorText } from '#store/submit.ts';
import type { InstalmentPlan, InstalmentProduct } from './instalment_schemas';
import { InstalmentTradeApi, type InstalmentTradeRecord } from './instalment_trades';
import type { CashierIdentity } from './signed_request';

/** The order of a product with the chosen plan, as it is sent to the back-end. */
export const instalmentOrder = (
  identity: CashierIdentity,
  product: InstalmentProduct,
  plan: InstalmentPlan,
  instalmentCode: string,
) => ({
  retailer_code: identity.retailer_code,
  shop_code: identity.shop_code,
  shop_name: identity.shop_name,
  device_no: identity.device_no,
  device_name: identity.device_name,
  // `device_name` holds the name of the person who collects the payment.
  guider_name: identity.device_name,
  product_id: product.id,
  product_code: product.code,
  product_name: product.product_name,
  hotcakes_code: instalmentCode,
  instalment_schema_id: plan.instalment_schema_id,
  instalment_schema_item_id: plan.id,
  stage: plan.stage,
  price: plan.price,
  cash: plan.cash,
});
type InstalmentOrder = ReturnType<typeof instalmentOrder>;

const InstalmentPayApi = {
  /** Creates a trade. The `trade_no` of this answer is the merchant's order number. */
  create: endpoint<InstalmentOrder>(UnipayApiPath, 'POST /instalment/pay.json', {
    body: (order) => order,
  }).answers(record({ trade_no: required(text), qr_code: required(text) })),
  payQuery: InstalmentTradeApi.get,
  cancel: endpoint<{ tradeNo: string }>(UnipayApiPath, 'PUT /instalment/pay/{tradeNo}/cancel'),
};

/** The payment page creates the `id` of a payment, because the trade has no number yet. */
export const InstalmentPayAction = actionGroup({
  precreateInstalmentPay: (id: string, order: InstalmentOrder) => ({ id, order }),
  precreateInstalmentPayDone: (id: string, tradeNo: string, qrCode: string) => ({
    id,
    tradeNo,
    qrCode,
  }),
  precreateInstalmentPayFail: (id: string, error: string) => ({ id, error }),
  /** The trade is paid, closed or failed. */
  instalmentPayDone: (id: string, trade: InstalmentTradeRecord) => ({ id, trade }),
  cancelInstalmentPay: (id: string) => ({ id }),
  cancelInstalmentPayDone: (id: string) => ({ id }),
  /** The cancel was refused, or its answer was lost. */
  cancelInstalmentPayFail: (id: string, error: string) => ({ id, error }),
});

interface InstalmentPayment {
  /** Once the payment has ended, this is the trade's own state, such as "TRADE_SUCCESS". */
  state: 'CREATING' | 'PRECREATE_FAIL' | 'WAIT_BUYER_PAY' | 'CANCELING' | string;
  /** The code that the buyer scans. */
  qrCode: string;
  trade: InstalmentTradeRecord | null;
  error: string;
}

type InstalmentPayments = Record<string, InstalmentPayment>;

/**
 * Changes one payment; the slice keeps the others. A payment that was resumed after a restart isn't in the slice, and
 * stays out of it.
 */
const updatePayment = (
  payments: InstalmentPayments,
  id: string,
  changes: Partial<InstalmentPayment>,
): InstalmentPayments => (payments[id] ? { [id]: { ...payments[id], ...changes } } : {});

/** The payments that were started, by their ids. */
export const instalmentPay = slice(InstalmentPayAction, {} as InstalmentPayments, {
  PRECREATE_INSTALMENT_PAY: (_, { id }) => ({
    [id]: { state: 'CREATING', qrCode: '', trade: null, error: '' },
  }),
  PRECREATE_INSTALMENT_PAY_DONE: (payments, { id, qrCode }) =>
    updatePayment(payments, id, { state: 'WAIT_BUYER_PAY', qrCode }),
  PRECREATE_INSTALMENT_PAY_FAIL: (payments, { id, error }) =>
    updatePayment(payments, id, { state: 'PRECREATE_FAIL', error }),
  INSTALMENT_PAY_DONE: (payments, { id, trade }) =>
    updatePayment(payments, id, { state: trade.trade_status, trade }),
  CANCEL_INSTALMENT_PAY: (payments, { id }) =>
    updatePayment(payments, id, { state: 'CANCELING', error: '' }),
  CANCEL_INSTALMENT_PAY_DONE: (payments, { id }) =>
    updatePayment(payments, id, { state: 'TRADE_CLOSED' }),
  CANCEL_INSTALMENT_PAY_FAIL: (payments, { id, error }) =>
    updatePayment(payments, id, { state: 'WAIT_BUYER_PAY', error }),
});

interface OpenPayment {
  id: string;
  tradeNo: string;
  /** The amount in fen. */
  amount: number;
}

const paymentStorage = openTradeStorage<OpenPayment>('instalment');

/** Creates a trade, and follows the trade until it is paid, failed or cancelled. */
const watchPrecreateInstalmentPay = listener(
  InstalmentPayAction.precreateInstalmentPay,
  function* ({ id, order }) {
    let trade: { trade_no: string; qr_code: string };
    try {
      trade = yield call(InstalmentPayApi.create, order);
    } catch (error) {
      yield put(InstalmentPayAction.precreateInstalmentPayFail(id, failureReason(error)));
      return;
    }
    const payment = { id, tradeNo: trade.trade_no, amount: yuanToFen(order.price) };
    yield call(paymentStorage.save, payment);
    yield put(InstalmentPayAction.precreateInstalmentPayDone(id, payment.tradeNo, trade.qr_code));
    yield* followPayment(payment);
  },
);

/** Follows the payments that were open when the program ended. */
function* resumePayments(): SagaSteps {
  const payments: OpenPayment[] = yield call(paymentStorage.list);
  for (const payment of payments) yield fork(followPayment, payment);
}

/** Requests the status of a trade until it is final or cancelled, and announces the result. */
function* followPayment(payment: OpenPayment): SagaSteps {
  const { id, tradeNo } = payment;
  const trade = yield* followTrade({
    id,
    query: () => InstalmentPayApi.payQuery({ tradeNo }),
    isFinal: ({ trade_status }) => trade_status in resultTexts,
    cancelAction: InstalmentPayAction.cancelInstalmentPay,
    cancel: () => InstalmentPayApi.cancel({ tradeNo }),
    *onCancelFail(error) {
      yield put(
        InstalmentPayAction.cancelInstalmentPayFail(id, saveErrorText(error, '取消交易失败')),
      );
    },
  });
  if (trade) {
    const price = trade.price ?? payment.amount / 100;
    yield put(InstalmentPayAction.instalmentPayDone(id, { ...trade, price }));
  } else yield put(InstalmentPayAction.cancelInstalmentPayDone(id));
  announceResult(payment, resultTexts[trade?.trade_status ?? 'TRADE_CLOSED']!);
  yield call(paymentStorage.remove, tradeNo);
}

export const instalmentPayPart: StorePart = {
  reducers: { instalmentPay },
  listeners: [watchPrecreateInstalmentPay, resumePayments],
};
