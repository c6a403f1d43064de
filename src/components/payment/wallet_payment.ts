import { useEffect, useRef, useState } from 'react';
import { noop } from '#shell/common/noop.ts';
import { useSteady } from '#shell/common/use_steady.ts';
import { asRequestError } from '#shell/services/http.ts';
import { onNativeEvent } from '#shell/services/native_events.ts';
import type { AlertPopupRef } from '../popups/AlertPopup';
import {
  getPayment,
  getPayParams,
  openWallet,
  type PayChannel,
  type PayFields,
  type Payment,
  type PaySource,
} from './pay_orders';

interface WalletPaymentOptions {
  /** The host app that the wallet returns to. */
  source: PaySource;
  /** Gets what the platform says of a payment whose wallet has closed. */
  onClosed: (payment: Payment) => void;
}

/** Pays with the wallets on the phone. How a payment has ended, only the platform knows. */
export function useWalletPayment({ source, onClosed }: WalletPaymentOptions) {
  const alert = useRef<AlertPopupRef>(null);
  const [isBusy, setBusy] = useState(false);

  /** Says something in the sheet's message box. */
  const tell = (content: string) =>
    alert.current?.show({
      title: '提示',
      content,
      confirm: '确定',
      confirmFn: () => alert.current?.hide(),
    });
  const tellError = (error: unknown) => tell(asRequestError(error).message || '支付失败');

  /** `onAnswer` runs once the platform has answered, well or not, and before the user reads a failure. */
  async function pay(channel: PayChannel, fields: PayFields, onAnswer?: () => void) {
    setBusy(true);
    try {
      const order = await getPayParams({ channel, ...fields }).finally(onAnswer);
      openWallet(order, channel, fields.busi_type, source).catch(tellError);
    } catch (error) {
      tellError(error);
    }
    setBusy(false);
  }

  const findOutcome = useSteady(async (orderNo: string) => {
    setBusy(true);
    const payment = await getPayment({ orderNo }).catch(noop);
    setBusy(false);
    if (payment) onClosed(payment);
  });
  useEffect(
    () => onNativeEvent('usmpayFinish', ({ tarveloOrderNo }) => findOutcome(tarveloOrderNo)),
    [],
  );
  return { isBusy, pay, tell, alert };
}
