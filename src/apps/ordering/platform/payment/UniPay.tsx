import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { WalletSheet } from '#components/payment/WalletSheet.tsx';
import { useWalletPayment } from '#components/payment/wallet_payment.ts';
import type { AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import { Toast } from '#components/popups/Toast.tsx';
import { Theme } from '#shell/common/theme.ts';
import { Context } from '#shell/context.ts';
import { Notification } from '#shell/services/notification.ts';
import { Amount } from '../products/Amount';
import type { EosOrder, OrderPayment } from '../records';

export interface UniPayRef {
  show(order: EosOrder): void;
}

interface UniPayProps {
  ref?: Ref<UniPayRef>;
  /** Runs each time the sheet closes. */
  onComplete: () => void;
}

const BUSI_TYPE = 'eos';

/** Pays an order with a wallet on the phone. */
export function UniPay({ ref, onComplete }: UniPayProps) {
  const [payment, setPayment] = useState<OrderPayment>();
  const [isVisible, setVisible] = useState(false);
  const alert = useRef<AlertPopupRef>(null);
  const source = Context.isCorvan() ? 'corvan' : 'velora';
  const hide = () => {
    callOff();
    alert.current?.hide();
    setVisible(false);
    onComplete();
  };
  const { isBusy, pay, callOff } = useWalletPayment({
    purchase: payment ? `${BUSI_TYPE}/${payment.order_no}` : '',
    source,
    alert,
    onPaid: hide,
    onFailed: () => Toast.fail('支付失败'),
  });
  useImperativeHandle(ref, () => ({
    show({ payments = [] }) {
      const [first] = payments;
      if (!first) return void Notification.alert('支付失败');
      setPayment(first);
      setVisible(true);
    },
  }));
  return (
    <WalletSheet
      visible={isVisible}
      label="支付金额"
      isBusy={isBusy}
      alert={alert}
      onHide={hide}
      onPay={(channel) =>
        pay(channel, {
          amount: (Number(payment?.amount) / 100).toFixed(2),
          business_order_no: payment?.order_no,
          busi_type: BUSI_TYPE,
          source,
        })
      }
    >
      <Amount fen={payment?.amount ?? 0} size={40} color={Theme.TEXT_COLOR} />
    </WalletSheet>
  );
}
