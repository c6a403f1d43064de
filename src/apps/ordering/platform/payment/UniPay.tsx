import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { PAID, type PayChannel } from '#components/payment/pay_orders.ts';
import { WalletSheet } from '#components/payment/WalletSheet.tsx';
import { useWalletPayment } from '#components/payment/wallet_payment.ts';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import type { EosOrder } from '../order_records';
import { Amount } from '../products/Amount';

export interface UniPayRef {
  show(order: EosOrder): void;
  hide(): void;
}

interface UniPayProps {
  ref?: Ref<UniPayRef>;
  /**
   * Runs when the sheet closes after a wallet was opened, whether the order is paid or not, and after each payment that
   * the phone reports. It may be for an order that was paid on another screen.
   */
  onComplete: (order?: EosOrder) => void;
}

/** Pays an order with WeChat Pay or Alipay. */
export function UniPay({ ref, onComplete }: UniPayProps) {
  const [order, setOrder] = useState<EosOrder>();
  const payment = order?.payments[0];
  /** The order for which a wallet was opened last. WeChat Pay can report its payment after the sheet has closed. */
  const paidOrder = useRef<EosOrder>(undefined);
  const [isVisible, setVisible] = useState(false);
  const resultQuestion = useRef<AlertPopupRef>(null);
  const source = useLaunch().isCorvan ? 'corvan' : 'velora';
  const close = () => {
    resultQuestion.current?.hide();
    setVisible(false);
  };
  const hide = () => {
    close();
    if (order && order === paidOrder.current) onComplete(order);
  };
  const { isBusy, pay, alert } = useWalletPayment({
    source,
    onClosed({ state }) {
      if (state !== PAID) return;
      close();
      onComplete(paidOrder.current);
    },
  });
  useImperativeHandle(ref, () => ({
    show(next) {
      setOrder(next);
      setVisible(true);
    },
    hide,
  }));

  /** Both answers close the sheet, because the order shows whether it is paid. */
  const askResult = () =>
    resultQuestion.current?.show({
      title: '提示',
      content: '请确认是否完成支付',
      cancel: '未支付',
      confirm: '已完成',
      cancelFn: hide,
      confirmFn: hide,
    });
  const payBy = async (channel: PayChannel) => {
    const fields = {
      amount: formatPlainMoney(payment?.amount),
      business_order_no: payment?.order_no,
      busi_type: 'eos',
      source,
    };
    // After WeChat Pay the user is asked for the result. If the payment is reported meanwhile, the question closes.
    const isOpened = await pay(channel, fields, channel === 'wxpay' ? askResult : undefined);
    if (isOpened) paidOrder.current = order;
  };
  return (
    <>
      <WalletSheet
        visible={isVisible}
        label="支付金额"
        isBusy={isBusy}
        alert={alert}
        onHide={hide}
        onPay={payBy}
      >
        <Amount fen={payment?.amount} size={40} color={Theme.TEXT_COLOR} />
      </WalletSheet>
      <AlertPopup ref={resultQuestion} />
    </>
  );
}
