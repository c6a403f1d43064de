import type { Task } from 'redux-saga';
import { call, cancel, delay, fork, put } from 'redux-saga/effects';
import { countDown } from '#apps/cashier/shared/count_down.ts';
import { followTrade, PAY_QUERY_INTERVAL } from '#apps/cashier/shared/follow_trade.ts';
import { openTradeStorage } from '#apps/cashier/shared/open_trades.ts';
import { asRequestError, errorMessage } from '#shell/services/http.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { CashierAction, type OpenPayment } from './cashier';
import { CashierApi, refusal, type TradeAnswer } from './cashier_api';

const paymentStorage = openTradeStorage<OpenPayment>('till');

/** Collects one payment during its countdown. */
export const watchPay = listener(CashierAction.pay, function* (payment) {
  const tick = (secs: number) => CashierAction.countdown(payment.id, secs);
  const counting: Task = yield fork(countDown, tick);
  yield* collect(payment);
  yield cancel(counting);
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
    yield put(CashierAction.payFail(id, errorMessage(error)));
    return;
  }
  yield put(CashierAction.getTradeNoDone(id, tradeNo));
  const payment = { id, totalFee, identity, tradeNo };
  yield call(paymentStorage.save, payment);
  yield* follow(payment, () => charge(payment, authCode));
}

/** Follows the payments that were open when the program ended. */
export function* resumePayments(): SagaSteps {
  const payments: OpenPayment[] = yield call(paymentStorage.list);
  for (const payment of payments) {
    yield put(CashierAction.resumePay(payment));
    yield fork(follow, payment);
  }
}

/** Requests the status of a payment until it is final or cancelled. */
function* follow(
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
    *onCancelFail({ isUnknown, message }) {
      yield put(
        isUnknown ? CashierAction.payConfirming(id) : CashierAction.cancelFail(id, message),
      );
    },
  });
  if (!answer) yield put(CashierAction.cancelDone(id));
  else if (answer.code !== 'SUCCESS') yield put(CashierAction.payFail(id, answer.msg));
  else yield put(CashierAction.payDone(id, { ...answer, total_fee: answer.total_fee ?? totalFee }));
  yield call(paymentStorage.remove, tradeNo);
}

/** Without a `sub_code` the status request has failed, not the payment. */
const isFinal = ({ code, sub_code }: TradeAnswer) =>
  code === 'SUCCESS' || (code === 'FAILED' && !!sub_code && sub_code !== 'PAYING');

/** Charges the buyer's code once. Returns the platform's answer, or undefined if the status has to be requested. */
function* charge(payment: OpenPayment, authCode: string): SagaSteps<TradeAnswer | undefined> {
  let answer: TradeAnswer | undefined;
  try {
    answer = yield call(CashierApi.pay, { ...payment, authCode });
  } catch (cause) {
    const error = asRequestError(cause);
    const isAnswerLost = error.isUnknown && !error.isOffline;
    if (!isAnswerLost) answer = yield* giveUp(payment, errorMessage(error));
  }
  if (!answer || !isFinal(answer)) yield put(CashierAction.payConfirming(payment.id));
  return answer;
}

/**
 * Cancels a trade whose charge was refused or had no connection, before another code can be scanned. Phones repeat
 * requests by themselves, so the charge may still have arrived. Returns undefined if the cancel is refused, because
 * the buyer may have paid.
 */
function* giveUp(payment: OpenPayment, msg: string): SagaSteps<TradeAnswer | undefined> {
  while (true) {
    try {
      yield call(CashierApi.cancel, payment);
      return refusal(msg);
    } catch (error) {
      if (!asRequestError(error).isUnknown) return undefined;
      yield delay(PAY_QUERY_INTERVAL);
    }
  }
}
