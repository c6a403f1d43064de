import { useEffect, useRef, useState } from 'react';
import { noop } from '#shell/common/noop.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { asRequestError } from '#shell/services/http.ts';
import { onNativeEvent } from '#shell/services/native_events.ts';
import type { PaySource } from '#shell/services/payment.ts';
import type { AlertPopupRef } from '../popups/AlertPopup';
import {
  getPayment,
  getPayParams,
  openWallet,
  type PayChannel,
  type PayFields,
  type Payment,
} from './pay_orders';

interface WalletPaymentOptions {
  source: PaySource;
  /** Called when a wallet has closed, with the payment as the platform reports it. */
  onClosed: (payment: Payment) => void;
}

/**
 * Pays with a wallet on the phone. The result is read from the platform, because the wallet's own answer is not
 * reliable.
 */
export function useWalletPayment({ source, onClosed }: WalletPaymentOptions) {
  const alert = useRef<AlertPopupRef>(null);
  const [isBusy, setBusy] = useState(false);

  /** Shows a message in `alert`, which the screen passes to its `WalletSheet`. */
  const showMessage = (content: string, onConfirm = noop) =>
    alert.current?.show({
      title: '提示',
      content,
      confirm: '确定',
      confirmFn() {
        alert.current?.hide();
        onConfirm();
      },
    });
  const showError = (error: unknown) => showMessage(asRequestError(error).message || '支付失败');

  /**
   * Creates a payment order and opens the wallet. `onAnswer` runs between the two, also if the order couldn't
   * be created. Returns true if the wallet was opened.
   */
  async function pay(channel: PayChannel, fields: PayFields, onAnswer?: () => void) {
    setBusy(true);
    try {
      const order = await getPayParams({ channel, ...fields }).finally(onAnswer);
      // Not awaited, because some host apps never tell that the wallet has opened.
      openWallet(order, channel, fields.busi_type, source).catch(showError);
      return true;
    } catch (error) {
      showError(error);
    } finally {
      setBusy(false);
    }
  }

  const loadResult = useLatestCallback(async (orderNo: string) => {
    setBusy(true);
    const payment = await getPayment({ orderNo }).catch(noop);
    setBusy(false);
    if (payment) onClosed(payment);
    else showMessage('没有收到结果，请核对后再试', () => loadResult(orderNo));
  });
  useEffect(
    () => onNativeEvent('usmpayFinish', ({ tarveloOrderNo }) => loadResult(tarveloOrderNo)),
    [],
  );
  return { isBusy, pay, showMessage, alert };
}
