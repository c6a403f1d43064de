/*
 * Takes a payment from the scan of a buyer's code to its announced outcome. A scan puts a `pay`
 * action, and the listener for that action obtains a trade number, records the trade, charges the
 * code and follows the trade until it is final or cancelled. Trades still on record are put
 * through the same `pay` action after sign-in and before a scan, but carry their number, which
 * skips the charge. The number must be on record before the charge is sent.
 */
import type { Task } from 'redux-saga';
import { call, cancel, fork, join, put, select, spawn, takeLatest } from 'redux-saga/effects';
import { Toast } from '#components/popups/Toast.tsx';
import { countDown, newPayment } from '#features/trades/created_trades.ts';
import { followTrade } from '#features/trades/follow_trade.ts';
import { type OpenTrade, openTrades } from '#features/trades/open_trades.ts';
import { formatFenPlain, formatMoney, yuanToFen } from '#shell/common/money.ts';
import { Audio } from '#shell/services/audio.ts';
import { reasonOf } from '#shell/services/http.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { storeContext } from '#store/context.ts';
import type { StorePart } from '#store/create_store.ts';
import { listener, type Steps } from '#store/requests.ts';
import { CashierAction, cashier, isOpen, type PayRequest, type PayResult } from './cashier';
import { CashierApi, type TradeAnswer } from './cashier_api';

// A payment is followed from the buyer's code until the platform has said what became of its trade number,
// whether or not the cashier still watches it, or already serves the next buyer.

type TillTrade = OpenTrade & Pick<PayRequest, 'totalFee' | 'identity'>;
const tillTrades = () => openTrades<TillTrade>('till');

/** Follows on what an earlier run of the program has left open. */
function* recall(): Steps {
  const trades = yield* tillTrades();
  const earlier: TillTrade[] = yield call(trades.recall);
  // The empty `authCode` is never charged: with a `tradeNo` in the request, `follow` goes straight
  // to asking for the status.
  for (const { tradeNo, totalFee, identity } of earlier) {
    yield put(
      CashierAction.pay({ payment: newPayment(), authCode: '', totalFee, identity, tradeNo }),
    );
  }
}

export const watchSignIn = listener(CashierAction.signIn.type, recall);

function* readCashier(): Steps<ReturnType<typeof cashier>> {
  return yield select(({ cashier }) => cashier);
}

function* scan({ totalFee }: ReturnType<typeof CashierAction.scanAuthCode>) {
  const router = yield* storeContext('router');
  // Of its own: another press ends this one.
  yield join(yield spawn(recall));
  // Read after the recall, since the `pay` actions it puts can change which payment is present.
  const { displayText, isOnDisplay, isRecalled, ...present } = yield* readCashier();
  // An open recalled payment blocks every scan. Any other open payment blocks only a scan without
  // its own `totalFee` while `isOnDisplay` is set, so a scan that brings an amount can serve the
  // next buyer.
  if (isOpen(present) && (isRecalled || (totalFee === undefined && isOnDisplay))) {
    // Another scan would charge this amount twice.
    Toast.info('这笔收款还在进行中');
    router.open('pay');
    return;
  }
  const amount = totalFee ?? yuanToFen(displayText);
  Audio.speak('请扫描付款码');
  let authCode: string;
  try {
    authCode = yield call(Scanner.scan);
  } catch {
    yield put(CashierAction.scanAuthCodeFail());
    return;
  }
  // An empty code ends the scan with neither a Done nor a Fail action.
  if (!authCode) return;
  yield put(CashierAction.scanAuthCodeDone(authCode));
  // Read again because the state may have changed while the scanner was open.
  const { identity } = yield* readCashier();
  yield put(CashierAction.pay({ payment: newPayment(), authCode, totalFee: amount, identity }));
  router.open('pay');
}

/** Of several scans under way the last one counts. */
export function* watchScanAuthCode() {
  yield takeLatest(CashierAction.scanAuthCode.type, scan);
}

type Pay = ReturnType<typeof CashierAction.pay>;

export const watchPay = listener(CashierAction.pay.type, function* (request: Pay) {
  const { payment, tradeNo } = request;
  const clock: Task | null = tradeNo
    ? null
    : yield fork(countDown, (secs) => CashierAction.countdown(payment, secs));
  try {
    yield* follow(request);
  } finally {
    // The fork is attached, so without this cancel the countdown would go on after the result and
    // keep this saga alive.
    if (clock) yield cancel(clock);
  }
});

function* follow(request: PayRequest) {
  const { payment, identity, totalFee } = request;
  const trades = yield* tillTrades();
  let { tradeNo = '' } = request;
  // Fixed before `tradeNo` is filled in below; afterwards new and recalled trades look the same.
  const isEarlier = !!tradeNo;
  if (!isEarlier) {
    try {
      tradeNo = yield call(CashierApi.getTradeNo, request);
    } catch (error) {
      // Without a number nothing was charged.
      yield* fail(request, reasonOf(error));
      return;
    }
    yield put(CashierAction.getTradeNoDone(payment, tradeNo));
    // Comes before the charge, so that a trade whose charge is cut short by the program's end can
    // still be recalled.
    yield call(trades.begin, { tradeNo, totalFee, identity, at: Date.now() });
  }

  const trade = { tradeNo, identity };
  let refusal = '';
  const answer = yield* followTrade<TradeAnswer | null>({
    first: isEarlier ? undefined : () => CashierApi.pay({ ...request, tradeNo }),
    *onFirstFailed(error) {
      // With an unknown outcome the buyer may have paid, so nothing is reported as refused.
      if (error.isUnknown) return;
      refusal = error.message;
      yield put(CashierAction.payRefused(payment, refusal));
    },
    ask: () => CashierApi.payQuery(trade),
    isFinal: (answer) =>
      !trades.isFollowed(trade) ||
      answer?.code === 'SUCCESS' ||
      (answer?.code === 'FAILED' && answer.sub_code !== 'PAYING'),
    *onOpen(answer) {
      if (answer?.sub_code === 'PAYING') yield put(CashierAction.payConfirming(payment));
    },
    isCancel: ({ type, payment: other }) => type === CashierAction.cancel.type && other === payment,
    cancel: () => CashierApi.cancel(trade),
    *onCancelFailed(reason) {
      yield put(CashierAction.cancelFail(payment, reason));
      yield* announce(request, '取消交易失败');
    },
  });
  // `isFinal` also stops the loop for a trade that is no longer followed. Its answer may then be
  // null, which would be reported below as a cancel.
  if (!trades.isFollowed(trade)) return;
  if (!answer) {
    yield put(CashierAction.cancelDone(payment));
    yield* announce(request, '交易已取消');
  } else if (answer.code === 'SUCCESS') {
    // A missing or zero `total_fee` gives way to the requested amount: 0 with a request of 1250
    // fen is reported as 1250.
    yield* succeed(request, { ...answer, total_fee: answer.total_fee || totalFee, identity });
  } else {
    yield* fail(request, answer.msg || refusal);
  }
  // Last, so that a trade stays on record until its outcome has been reported.
  yield call(trades.end, trade);
}

const channels: Record<string, string> = { WX: '微信', ALI: '支付宝' };

function* succeed(request: PayRequest, result: PayResult) {
  yield put(CashierAction.payDone(request.payment, result));
  const channel = channels[result.pay_type ?? ''] ?? '';
  // The short outcome is for a payment no longer in front of the cashier, where `announce` adds
  // the amount itself.
  yield* announce(request, `${channel}收款, ${formatFenPlain(result.total_fee)}元`, '收款成功');
}

function* fail(request: PayRequest, reason = '') {
  yield put(CashierAction.payFail(request.payment, reason));
  yield* announce(request, '收款失败');
}

/** What isn't about the payment in front of the cashier says so. */
function* announce({ payment, totalFee }: PayRequest, spoken: string, outcome = spoken) {
  // Read at the time of the announcement, because another payment may have taken this one's place
  // while it was followed.
  const present = yield* readCashier();
  if (present.payment === payment && !present.isLeft) return Audio.speak(spoken);
  Audio.speak(`之前的${formatFenPlain(totalFee)}元, ${outcome}`);
  Toast.info(`之前的${formatMoney(totalFee)}${outcome}`, 4);
}

export const paymentsPart: StorePart = {
  reducers: { cashier },
  listeners: [watchSignIn, watchScanAuthCode, watchPay],
};
