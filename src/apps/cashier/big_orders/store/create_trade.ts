import type { Task } from 'redux-saga';
import { call, cancel, fork, put } from 'redux-saga/effects';
import { announceResult, isPageOpen, resultTexts } from '#apps/cashier/shared/announce_result.ts';
import { countDown } from '#apps/cashier/shared/count_down.ts';
import { followTrade } from '#apps/cashier/shared/follow_trade.ts';
import { openTradeStorage } from '#apps/cashier/shared/open_trades.ts';
import { asRequestError, failureReason } from '#shell/services/http.ts';
import { type Answer, record, required, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { saveErrorText } from '#store/submit.ts';
import { type NewPayment, PayAction } from './actions';
import { singleTrade } from './big_order_trades';
import { paymentTypes, type TradeRequest } from './trade_request';

interface TradeNumber {
  tradeNo: string;
}

interface SentRequest extends TradeRequest {
  payment_type?: string;
  auth_code?: string;
}

const createdTrade = record({
  trade_no: required(text),
  payment: required(
    record({
      /** The code that the buyer scans. Empty if the buyer's own payment code was charged. */
      pay_code: text,
    }),
  ),
});

const BigOrderTradeApi = {
  create: endpoint<SentRequest>(null, 'POST /api/velora/customer_retain/pay.json', {
    body: (request) => request,
  }).answers(createdTrade),
  payQuery: endpoint<TradeNumber>(
    null,
    'GET /api/velora/customer_retain/pay/{tradeNo}/query.json',
  ).answers(singleTrade),
  cancel: endpoint<TradeNumber>(null, 'PUT /api/velora/customer_retain/pay/{tradeNo}/cancel.json'),
};

interface OpenPayment extends TradeNumber {
  id: string;
  /** In fen. */
  amount: number;
}

const paymentStorage = openTradeStorage<OpenPayment>('big-order');

/** Creates the trade of a payment, and follows the trade until it is paid, failed or cancelled. */
export const watchCreateTrade = listener(PayAction.createTrade, function* (payment) {
  const { id, order } = payment;
  const countdownTask: Task = yield fork(countDown, (secs) => PayAction.countdown(id, secs));
  const trade = yield* createTrade(payment);
  yield cancel(countdownTask);
  if (!trade) return;
  const openPayment = { id, tradeNo: trade.trade_no, amount: order.amount };
  yield call(paymentStorage.save, openPayment);
  yield put(PayAction.createTradeDone(id, trade.trade_no, trade.payment.pay_code));
  yield* followPayment(openPayment);
});

/** Creates a trade. Reports a failure, and then returns undefined. */
function* createTrade({
  id,
  scene,
  order,
  authCode,
}: NewPayment): SagaSteps<Answer<typeof createdTrade> | undefined> {
  try {
    return yield call(BigOrderTradeApi.create, {
      ...order,
      // After a switch to WeChat Pay, the order still has its number of instalments.
      stage: scene === 'instalmentPay' ? order.stage : 0,
      payment_type: paymentTypes[scene],
      auth_code: authCode,
    });
  } catch (cause) {
    const { isOutcomeUnknown, isOffline } = asRequestError(cause);
    const payment = { id, amount: order.amount };
    // This request also charges the buyer's payment code, so without an answer the buyer may have paid.
    const mayBePaid = authCode && isOutcomeUnknown && !isOffline;
    if (mayBePaid) {
      yield put(PayAction.createTradeLost(id));
      announceResult(payment, '没有收到收款结果');
    } else {
      yield put(PayAction.createTradeFail(id, failureReason(cause)));
      announceResult(payment, '收款失败');
    }
    return undefined;
  }
}

/** Follows the payments that were open when the program ended. */
export function* resumePayments(): SagaSteps {
  const payments: OpenPayment[] = yield call(paymentStorage.list);
  for (const payment of payments) yield fork(followPayment, payment);
}

/** Requests the status of a trade until it is paid, failed or cancelled, and announces the result. */
function* followPayment(payment: OpenPayment): SagaSteps {
  const { id, tradeNo } = payment;
  let isCancelSent = false;
  const trade = yield* followTrade({
    id,
    query: () => BigOrderTradeApi.payQuery({ tradeNo }),
    isFinal({ state }) {
      // The platform may reopen a closed trade. So the trade counts as open until the cashier cancels or leaves the
      // page.
      if (state === 'TRADE_CLOSED') return isCancelSent || !isPageOpen(id);
      return state in resultTexts;
    },
    cancelAction: PayAction.cancelPay,
    cancel() {
      isCancelSent = true;
      return BigOrderTradeApi.cancel({ tradeNo });
    },
    *onCancelFail(error) {
      yield put(PayAction.cancelPayFail(id, saveErrorText(error, '取消订单失败')));
    },
  });
  // `trade` is undefined if the cashier has cancelled it.
  if (trade?.state === 'TRADE_SUCCESS') {
    yield put(PayAction.payDone(id, { ...trade, amount: trade.amount ?? payment.amount }));
  } else if (trade?.state === 'TRADE_FAILED') yield put(PayAction.payFail(id, trade));
  else yield put(PayAction.cancelPayDone(id));
  const state = trade?.state ?? 'TRADE_CLOSED';
  const spokenOnPage = state === 'TRADE_SUCCESS' ? '支付成功' : undefined;
  announceResult(payment, resultTexts[state]!, spokenOnPage);
  yield call(paymentStorage.remove, tradeNo);
}
