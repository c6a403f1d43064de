import { call, select } from 'redux-saga/effects';
import { confirmSecondPayment } from '#apps/cashier/shared/confirm_second_payment.ts';
import { yuanToFen } from '#shell/common/money.ts';
import { Audio } from '#shell/services/audio.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { storeContext } from '#store/context.ts';
import { listener } from '#store/listener.ts';
import type { payScene } from '../screens/CashierPayScreen';
import { CashierAction, type CashierState, isOpen } from './cashier';

/** Scans the buyer's payment code, and opens the page that collects the payment. */
export const watchScanAuthCode = listener(CashierAction.scanAuthCode, function* (action) {
  const router = yield* storeContext('router');
  const { displayText, payments }: CashierState = yield select(({ cashier }) => cashier);
  // A failed payment is repeated with its own amount, not with that of the keypad.
  const totalFee = action.totalFee ?? yuanToFen(displayText);

  const earlierPayment = payments.findLast(
    (payment) => isOpen(payment) && payment.totalFee === totalFee,
  );
  if (earlierPayment) {
    const wantsSecond: boolean = yield call(confirmSecondPayment, totalFee);
    if (!wantsSecond) return router.open<typeof payScene>('pay', { earlierId: earlierPayment.id });
  }

  Audio.speak('请扫描付款码');
  try {
    const authCode: string = yield call(Scanner.scan);
    router.open<typeof payScene>('pay', { scanned: { authCode, totalFee } });
  } catch {
    // The cashier has closed the scanner, and stays at the keypad.
  }
});
