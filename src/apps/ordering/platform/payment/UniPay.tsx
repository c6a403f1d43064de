import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { UNKNOWN_AMOUNT } from '#apps/ordering/credit_payment/purchase.ts';
import { useOnce } from '#components/buttons/use_once.ts';
import type { PayChannel } from '#components/payment/pay_orders.ts';
import { WalletSheet } from '#components/payment/WalletSheet.tsx';
import { useWalletPayment } from '#components/payment/wallet_payment.ts';
import type { AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useHere } from '#shell/router/use_here.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { isPayable } from '../order_rules';
import { Amount } from '../products/Amount';
import type { EosOrder, OrderPayment } from '../records';
import { askOrder } from '../store/orders';

export interface UniPayRef {
  show(order: EosOrder): void;
  hide(): void;
}

interface UniPayProps {
  ref?: Ref<UniPayRef>;
  /** Runs each time the sheet closes. */
  onComplete: () => void;
}

const BUSI_TYPE = 'eos';

/** What is paid of an order, where that is known. */
function payableOf(order?: EosOrder): OrderPayment | undefined {
  const [first] = order?.payments ?? [];
  return first && Number(first.amount) > 0 ? first : undefined;
}

/** Pays an order with a wallet on the phone. */
export function UniPay({ ref, onComplete }: UniPayProps) {
  const [order, setOrder] = useState<EosOrder>();
  const payment = payableOf(order);
  const [isVisible, setVisible] = useState(false);
  const alert = useRef<AlertPopupRef>(null);
  const source = useLaunch().isCorvan ? 'corvan' : 'velora';
  const hide = () => {
    callOff();
    alert.current?.hide();
    setVisible(false);
    onComplete();
  };
  const { isBusy, pay, callOff } = useWalletPayment({
    // Its payment may be given another number, also after it was paid.
    purchase: order ? `${BUSI_TYPE}/order ${order.id}` : '',
    source,
    alert,
    onPaid() {
      Toast.success('支付成功');
      hide();
    },
    onFailed: () => Toast.fail('支付失败'),
  });
  useImperativeHandle(ref, () => ({
    show(next) {
      if (!payableOf(next)) return void Notification.alert(UNKNOWN_AMOUNT);
      setOrder(next);
      setVisible(true);
    },
    hide,
  }));
  // Who has closed the sheet pays nothing any more.
  const here = useHere(isVisible);
  const [payBy, isAsking] = useOnce(async (channel: PayChannel) => {
    // A colleague may have paid it while the sheet was open.
    const fresh = await here(askOrder(order!));
    const due = payableOf(fresh);
    if (!isPayable(fresh) || !due) {
      Toast.info('订单状态已变化，无需再支付');
      return hide();
    }
    setOrder(fresh);
    if (due.amount !== payment?.amount) return Toast.info('支付金额已变化，请核对后再支付');
    const fields = {
      amount: (Number(due.amount) / 100).toFixed(2),
      business_order_no: due.order_no,
      busi_type: BUSI_TYPE,
      source,
    };
    void pay(channel, fields, () => payBy(channel));
  });
  return (
    <WalletSheet
      visible={isVisible}
      label="支付金额"
      isBusy={isBusy || isAsking}
      alert={alert}
      onHide={hide}
      onPay={payBy}
    >
      <Amount fen={payment?.amount ?? 0} size={40} color={Theme.TEXT_COLOR} />
    </WalletSheet>
  );
}
