import type { Task } from 'redux-saga';
import { call, cancel, delay, fork, put } from 'redux-saga/effects';
import { countDown } from '#apps/cashier/shared/count_down.ts';
import { followTrade, PAY_QUERY_INTERVAL } from '#apps/cashier/shared/follow_trade.ts';
import { openTradeStorage } from '#apps/cashier/shared/open_trades.ts';
import { asRequestError, failureReason } from '#shell/services/http.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { CashierAction, type OpenPayment } from './cashier';
import { CashierApi, createRefusal, type TradeAnswer } from './cashier_api';

const paymentStorage = openTradeStorage<OpenPayment>('till');

/** Collects a payment. A final result stops the countdown. */
export const watchPay = listener(CashierAction.pay, function* (payment) {
  const tick = (secs: number) => CashierAction.countdown(payment.id, secs);
  const countdownTask: Task = yield fork(countDown, tick);
  yield* collect(payment);
  yield cancel(countdownTask);
});

/** Creates the trade number, charges the buyer's code, and follows the trade until it ends. */
function* collect({
  id,
  authCode,
  totalFee,
  identity,
}: ReturnType<typeof CashierAction.pay>): SagaSteps {
  let tradeNo: string;
  try {
    tradeNo = yield call(CashierApi.getTradeNo, { authCode, totalFee, identity });
  } catch (error) {
    // The buyer wasn't charged yet.
    yield put(CashierAction.payFail(id, failureReason(error)));
    return;
  }
  yield put(CashierAction.getTradeNoDone(id, tradeNo));
  const payment = { id, totalFee, identity, tradeNo };
  yield call(paymentStorage.save, payment);
  yield* followPayment(payment, () => charge(payment, authCode));
}

/** Follows the payments that were open when the program ended. */
export function* resumePayments(): SagaSteps {
  const payments: OpenPayment[] = yield call(paymentStorage.list);
  for (const payment of payments) {
    yield put(CashierAction.resumePay(payment));
    yield fork(followPayment, payment);
  }
}

/** Requests the status of a payment until it is final or cancelled, and reports the result. */
function* followPayment(
  payment: OpenPayment,
  charge?: () => SagaSteps<TradeAnswer | undefined>,
): SagaSteps {
  const { id, tradeNo, totalFee } = payment;
  const answer = yield* followTrade({
    id,
    charge,
    query: () => CashierApi.payQuery(payment),
    isFinal,
    cancelAction: CashierAction.cancel,
    cancel: () => CashierApi.cancel(payment),
    *onCancelFail({ isOutcomeUnknown, message }) {
      // After a lost answer the trade may have been cancelled, so no failure is announced.
      yield put(
        isOutcomeUnknown ? CashierAction.payConfirming(id) : CashierAction.cancelFail(id, message),
      );
    },
  });
  const isCancelled = !answer;
  if (isCancelled) yield put(CashierAction.cancelDone(id));
  else if (answer.code !== 'SUCCESS') yield put(CashierAction.payFail(id, answer.msg));
  else yield put(CashierAction.payDone(id, { ...answer, total_fee: answer.total_fee ?? totalFee }));
  yield call(paymentStorage.remove, tradeNo);
}

/** Whether the payment has ended. "FAILED" without a `sub_code` only means that the status request has failed. */
const isFinal = ({ code, sub_code }: TradeAnswer) =>
  code === 'SUCCESS' || (code === 'FAILED' && !!sub_code && sub_code !== 'PAYING');

/** Charges the buyer's payment code. Returns the platform's answer, or undefined if the result is unknown. */
function* charge(payment: OpenPayment, authCode: string): SagaSteps<TradeAnswer | undefined> {
  let answer: TradeAnswer | undefined;
  let refusal = '';
  try {
    answer = yield call(CashierApi.pay, { ...payment, authCode });
  } catch (cause) {
    const error = asRequestError(cause);
    const isAnswerLost = error.isOutcomeUnknown && !error.isOffline;
    if (!isAnswerLost) answer = yield* cancelFailedCharge(payment, failureReason(error));
  }
  // The charge was refused, for instance because the buyer's code has expired.
  if (answer?.code === 'FAILED' && !answer.sub_code) {
    refusal = answer.msg;
    answer = yield* cancelFailedCharge(payment, refusal);
  }
  if (!answer || !isFinal(answer)) yield put(CashierAction.payConfirming(payment.id, refusal));
  return answer;
}

/**
 * Cancels the trade after the charge was refused or had no connection. The phone may resend the failed charge by
 * itself, even after another code was scanned, and then the buyer would pay twice. Returns undefined if the platform
 * refuses the cancel: the buyer may have paid.
 */
function* cancelFailedCharge(
  payment: OpenPayment,
  reason: string,
): SagaSteps<TradeAnswer | undefined> {
  while (true) {
    try {
      yield call(CashierApi.cancel, payment);
      return createRefusal(reason);
    } catch (error) {
      if (!asRequestError(error).isOutcomeUnknown) return undefined;
      yield delay(PAY_QUERY_INTERVAL);
    }
  }
}
