import type { Task } from 'redux-saga';
import { call, cancel, delay, fork, put } from 'redux-saga/effects';
import { countDown } from '#apps/cashier/shared/count_down.ts';
import { followTrade, PAY_QUERY_INTERVAL } from '#apps/cashier/shared/follow_trade.ts';
import { openTrades } from '#apps/cashier/shared/open_trades.ts';
import { asRequestError, reasonOf } from '#shell/services/http.ts';
import { listener, type Steps } from '#store/requests.ts';
import { CashierAction, type OpenPayment } from './cashier';
import { CashierApi, refusal, type TradeAnswer } from './cashier_api';

const keptPayments = openTrades<OpenPayment>('till');

/** Collects one payment, while its seconds are counted down. */
export const watchPay = listener(CashierAction.pay, function* (payment) {
  const tick = (secs: number) => CashierAction.countdown(payment.id, secs);
  const counting: Task = yield fork(countDown, tick);
  yield* collect(payment);
  yield cancel(counting);
});

/** Gets the trade number, charges the buyer's code, and follows the trade to its end. */
function* collect({
  id,
  authCode,
  totalFee,
  identity,
}: ReturnType<typeof CashierAction.pay>): Steps {
  let tradeNo: string;
  try {
    tradeNo = yield call(CashierApi.getTradeNo, { authCode, totalFee, identity });
  } catch (error) {
    // Nothing was charged yet.
    yield put(CashierAction.payFail(id, reasonOf(error)));
    return;
  }
  yield put(CashierAction.getTradeNoDone(id, tradeNo));
  const payment = { id, totalFee, identity, tradeNo };
  yield call(keptPayments.keep, payment);
  yield* follow(payment, () => charge(payment, authCode));
}

/** Goes on with the payments that were open when the program ended. */
export function* resumePayments(): Steps {
  const payments: OpenPayment[] = yield call(keptPayments.list);
  for (const payment of payments) {
    yield put(CashierAction.resumePay(payment));
    yield fork(follow, payment);
  }
}

/** Asks for a payment until the platform has decided, or the cashier has cancelled it. */
function* follow(payment: OpenPayment, charge?: () => Steps<TradeAnswer | undefined>): Steps {
  const { id, tradeNo, totalFee } = payment;
  const answer = yield* followTrade({
    id,
    charge,
    ask: () => CashierApi.payQuery(payment),
    isDecided,
    cancelOn: CashierAction.cancel,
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
  yield call(keptPayments.forget, tradeNo);
}

/** Without a `sub_code` it is the question that has failed, not the payment. */
const isDecided = ({ code, sub_code }: TradeAnswer) =>
  code === 'SUCCESS' || (code === 'FAILED' && !!sub_code && sub_code !== 'PAYING');

/** Charges the buyer's code, once. Gives the platform's answer, or nothing where the trade has to be asked for. */
function* charge(payment: OpenPayment, authCode: string): Steps<TradeAnswer | undefined> {
  let answer: TradeAnswer | undefined;
  try {
    answer = yield call(CashierApi.pay, { ...payment, authCode });
  } catch (cause) {
    const error = asRequestError(cause);
    const mayHaveArrived = error.isUnknown && !error.isOffline;
    if (!mayHaveArrived) answer = yield* giveUp(payment, reasonOf(error));
  }
  if (!answer || !isDecided(answer)) yield put(CashierAction.payConfirming(payment.id));
  return answer;
}

/**
 * Cancels a trade whose charge was refused or got no connection, before another code can be scanned: phones repeat requests by
 * themselves, so the charge may have arrived all the same. Gives nothing where the cancel is refused, for then the buyer may
 * have paid.
 */
function* giveUp(payment: OpenPayment, msg: string): Steps<TradeAnswer | undefined> {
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
