import { call, put, select, take } from 'redux-saga/effects';
import { wantsSecondPayment } from '#apps/cashier/shared/wants_second_payment.ts';
import { Audio } from '#shell/services/audio.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { storeContext } from '#store/context.ts';
import { listener } from '#store/listener.ts';
import { type NewPayment, PayAction } from './actions';
import { isOpen, type PayState } from './pay';

/** The props of a payment's page. It collects a new `order`, or shows an earlier payment. */
export interface PayProps extends Partial<Pick<NewPayment, 'order' | 'authCode'>> {
  /** The id of the earlier payment. */
  earlier?: string;
}

const WECHAT_CODE = /^1[0-5]\d{16}$/;

/** Opens the page of a payment. For WeChat Pay the buyer's own code is scanned first. */
export const watchCollect = listener(PayAction.collect, function* ({ scene, order }) {
  const router = yield* storeContext('router');
  const { payments }: PayState = yield select(({ pay }) => pay);

  const earlier = payments.findLast(
    (one) => isOpen(one) && one.order.member_mobile === order.member_mobile,
  );
  if (earlier) {
    const isWanted: boolean = yield call(wantsSecondPayment, earlier.order.amount);
    if (!isWanted) {
      router.open(earlier.scene, { earlier: earlier.id } satisfies PayProps);
      return;
    }
  }

  if (scene === 'wechatPay') yield put(PayAction.scanAuthCode(order));
  else router.open(scene, { order } satisfies PayProps);
});

/** Scans the buyer's own code, and opens the page that charges it. */
export const watchScanAuthCode = listener(PayAction.scanAuthCode, function* ({ order }) {
  const router = yield* storeContext('router');
  Audio.speak('请扫描付款码');
  let authCode: string;
  try {
    authCode = yield call(Scanner.scan);
  } catch {
    // Nothing was scanned: the form stays as it is.
    return;
  }
  if (WECHAT_CODE.test(authCode)) {
    router.open('wechatPay', { order, authCode } satisfies PayProps);
  } else Notification.alert('请扫描微信付款码');
});

/** Cancels the trade whose code is on the screen, and then scans the buyer's own code. */
export const watchSwitchToUniPay = listener(PayAction.switchToUniPay, function* ({ id, order }) {
  const page = (yield* storeContext('router')).here();
  yield put(PayAction.cancelPay(id));
  // Waits for the end of the cancelling, which is the next action of this payment.
  const end: { type: string } = yield take(
    (action: { type: string; id?: string }) => action.id === id,
  );
  // After a failed cancel the buyer may still pay the first code. After the cashier has left the page, no scanner opens.
  if (end.type !== PayAction.cancelPayDone.type || !page.isHere()) return;
  page.close();
  yield put(PayAction.scanAuthCode(order));
});
