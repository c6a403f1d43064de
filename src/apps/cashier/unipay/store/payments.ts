import { buffers, type Channel, type Task } from 'redux-saga';
import {
  actionChannel,
  call,
  cancel,
  delay,
  flush,
  fork,
  put,
  race,
  select,
  take,
  takeLatest,
} from 'redux-saga/effects';
import { Toast } from '../../../../components/Toast';
import { Audio } from '../../../../shell/services/audio';
import { asRequestError } from '../../../../shell/services/http';
import { Scanner } from '../../../../shell/services/scanner';
import { storeContext } from '../../../../store/context';
import type { StorePart } from '../../../../store/create_store';
import { listener } from '../../../../store/requests';
import { formatCurrency, plainYuan } from '../../money';
import {
  CashierAction,
  type cashier,
  isOpen,
  PAY_SECONDS,
  type PayRequest,
  type PayResult,
} from './cashier';
import { CashierApi, type TradeAnswer } from './cashier_api';
import { fenOf } from './keypad';

// A payment is followed from the buyer's code until the platform has said what became of its trade number,
// whether or not the cashier still watches it, or already serves the next buyer.

const PAY_QUERY_INTERVAL = 3000;

let lastPayment = 0;

function* readCashier(): Generator<any, ReturnType<typeof cashier>, any> {
  return yield select(({ cashier }) => cashier);
}

function* scan({ totalFee }: ReturnType<typeof CashierAction.scanAuthCode>) {
  const router = yield* storeContext('router');
  const { displayText, isOnDisplay, ...present } = yield* readCashier();
  if (totalFee === undefined && isOnDisplay && isOpen(present)) {
    // Another scan would charge this amount twice.
    Toast.info('这笔收款还在进行中');
    router.open('pay');
    return;
  }
  const amount = totalFee ?? fenOf(displayText);
  Audio.speak('请扫描付款码');
  let authCode: string;
  try {
    authCode = yield call(Scanner.scan);
  } catch {
    yield put(CashierAction.scanAuthCodeFail());
    return;
  }
  if (!authCode) return;
  yield put(CashierAction.scanAuthCodeDone(authCode));
  const { identity } = yield* readCashier();
  yield put(CashierAction.pay({ payment: ++lastPayment, authCode, totalFee: amount, identity }));
  router.open('pay');
}

/** Of several scans under way the last one counts. */
export function* watchScanAuthCode() {
  yield takeLatest(CashierAction.scanAuthCode.type, scan);
}

type Pay = ReturnType<typeof CashierAction.pay>;

export const watchPay = listener(CashierAction.pay.type, function* (request: Pay) {
  const clock: Task = yield fork(countDown, request.payment);
  try {
    yield* follow(request);
  } finally {
    yield cancel(clock);
  }
});

function* countDown(payment: number) {
  for (let secs = PAY_SECONDS - 1; secs >= 0; secs--) {
    yield delay(1000);
    yield put(CashierAction.countdown(payment, secs));
  }
}

function* follow(request: PayRequest) {
  const { payment, identity, totalFee } = request;
  const cancels: Channel<object> = yield actionChannel(
    (action: any) => action.type === CashierAction.cancel.type && action.payment === payment,
    buffers.sliding(1),
  );
  let tradeNo: string;
  try {
    tradeNo = yield call(CashierApi.getTradeNo, request);
  } catch (error) {
    yield* fail(request, asRequestError(error).message);
    return;
  }
  yield put(CashierAction.getTradeNoDone(payment, tradeNo));

  const trade = { tradeNo, identity };
  // A cancel waits for this answer: sent beside the payment, it could arrive first.
  let answer: TradeAnswer | null = yield call(ask, () => CashierApi.pay({ ...request, tradeNo }));
  let pause = 0;
  while (true) {
    if (answer?.code === 'SUCCESS') {
      yield* succeed(request, { total_fee: totalFee, ...answer, identity });
      return;
    }
    if (answer?.code === 'FAILED' && answer.sub_code !== 'PAYING') {
      yield* fail(request, answer.msg);
      return;
    }
    yield put(CashierAction.payConfirming(payment));
    const next: { isCancelled?: object; answer?: TradeAnswer | null } = yield race({
      isCancelled: take(cancels),
      answer: call(query, trade, pause),
    });
    answer = next.answer ?? null;
    pause = PAY_QUERY_INTERVAL;
    if (!next.isCancelled) continue;
    try {
      yield call(CashierApi.cancel, trade);
      yield put(CashierAction.cancelDone(payment));
      yield* announce(request, '交易已取消');
      return;
    } catch (error) {
      // Most often the buyer has just paid.
      yield flush(cancels);
      const { message } = asRequestError(error);
      yield put(CashierAction.cancelFail(payment, message || '取消交易失败'));
      yield* announce(request, '取消交易失败');
      pause = 0;
    }
  }
}

/** A lost answer leaves the outcome unknown. */
const ask = (send: () => Promise<TradeAnswer | null>) => send().catch(() => null);

function* query(trade: Parameters<typeof CashierApi.payQuery>[0], pause: number) {
  yield delay(pause);
  const answer: TradeAnswer | null = yield call(ask, () => CashierApi.payQuery(trade));
  return answer;
}

const channels: Record<string, string> = { WX: '微信', ALI: '支付宝' };

function* succeed(request: PayRequest, result: PayResult) {
  yield put(CashierAction.payDone(request.payment, result));
  const channel = channels[result.pay_type ?? ''] ?? '';
  yield* announce(request, `${channel}收款, ${plainYuan(result.total_fee!)}元`, '收款成功');
}

function* fail(request: PayRequest, reason = '') {
  yield put(CashierAction.payFail(request.payment, reason));
  yield* announce(request, '收款失败');
}

/** What isn't about the payment in front of the cashier says so. */
function* announce({ payment, totalFee }: PayRequest, spoken: string, outcome = spoken) {
  const present = yield* readCashier();
  if (present.payment === payment && !present.isLeft) return Audio.speak(spoken);
  Audio.speak(`之前的${plainYuan(totalFee)}元, ${outcome}`);
  Toast.info(`之前的￥${formatCurrency(totalFee / 100)}${outcome}`, 4);
}

export const paymentsPart: StorePart = { listeners: [watchScanAuthCode, watchPay] };
