import { call, put, select, take } from 'redux-saga/effects';
import { confirmSecondPayment } from '#apps/cashier/shared/confirm_second_payment.ts';
import { Audio } from '#shell/services/audio.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { storeContext } from '#store/context.ts';
import { listener } from '#store/listener.ts';
import { type NewPayment, PayAction } from './actions';
import { isOpen, type PayState } from './pay';

/**
 * The properties of the payment page. A new payment has an `order`, and for WeChat Pay also the scanned `authCode`. An
 * earlier payment has only its id.
 */
export interface PayProps extends Partial<Pick<NewPayment, 'order' | 'authCode'>> {
  earlierId?: string;
}

/** The payment codes of WeChat Pay. */
const WECHAT_CODE = /^1[0-5]\d{16}$/;

/** Opens the payment page of an order. For WeChat Pay the buyer's payment code is scanned first. */
export const watchCollect = listener(PayAction.collect, function* ({ scene, order }) {
  const router = yield* storeContext('router');
  const { payments }: PayState = yield select(({ pay }) => pay);

  const earlierPayment = payments.findLast(
    (payment) => isOpen(payment) && payment.order.member_mobile === order.member_mobile,
  );
  if (earlierPayment) {
    const wantsSecond: boolean = yield call(confirmSecondPayment, earlierPayment.order.amount);
    if (!wantsSecond) {
      router.open(earlierPayment.scene, { earlierId: earlierPayment.id } satisfies PayProps);
      return;
    }
  }

  if (scene === 'wechatPay') yield put(PayAction.scanAuthCode(order));
  else router.open(scene, { order } satisfies PayProps);
});

/** Scans the buyer's payment code, and opens the page that charges the code. */
export const watchScanAuthCode = listener(PayAction.scanAuthCode, function* ({ order }) {
  const router = yield* storeContext('router');
  Audio.speak('请扫描付款码');
  let authCode: string;
  try {
    authCode = yield call(Scanner.scan);
  } catch {
    // The cashier has closed the scanner, and stays at the form.
    return;
  }
  if (WECHAT_CODE.test(authCode)) {
    router.open('wechatPay', { order, authCode } satisfies PayProps);
  } else Notification.alert('请扫描微信付款码');
});

/**
 * Switches from Alipay to WeChat Pay: cancels the trade whose code is on the screen, and then scans the buyer's payment
 * code.
 */
export const watchSwitchToUniPay = listener(PayAction.switchToUniPay, function* ({ id, order }) {
  const page = (yield* storeContext('router')).forShownScene();
  yield put(PayAction.cancelPay(id));
  // The next action of this payment tells how the cancel has ended.
  const result: { type: string } = yield take(
    (action: { type: string; id?: string }) => action.id === id,
  );
  // After a failed cancel the buyer could pay twice: with the code on the screen, and with the scanned one.
  const isCanceled = result.type === PayAction.cancelPayDone.type;
  if (!isCanceled || !page.isShown()) return;
  page.close();
  yield put(PayAction.scanAuthCode(order));
});
