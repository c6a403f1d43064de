import { type Ref, useImperativeHandle, useRef } from 'react';
import { UNKNOWN_AMOUNT } from '#apps/ordering/credit_payment/purchase.ts';
import { useOnce } from '#components/buttons/use_once.ts';
import { useHere } from '#shell/router/use_here.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast, whileLoading } from '#shell/services/toast.ts';
import { isPayable, payQuestion } from '../order_rules';
import { deferralOf, type EosOrder, PaymentTypes } from '../records';
import { askOrder } from '../store/orders';
import { FinancePay, type FinancePayRef, loansOf } from './FinancePay';
import { Transition, type TransitionRef } from './Transition';
import { UniPay, type UniPayRef } from './UniPay';

export interface OrderPaymentRef {
  pay(order: EosOrder): Promise<void>;
}

interface OrderPaymentProps {
  ref?: Ref<OrderPaymentRef>;
  /** Something may have been paid. */
  onComplete: () => void;
}

/** Pays an order in the way that was chosen for it. */
export function OrderPayment({ ref, onComplete }: OrderPaymentProps) {
  const wallet = useRef<UniPayRef>(null);
  const loan = useRef<FinancePayRef>(null);
  const introduction = useRef<TransitionRef>(null);
  const here = useHere();
  const [pay] = useOnce(async (shown: EosOrder) => {
    // It may have been paid or closed elsewhere meanwhile.
    const order = await here(whileLoading(() => askOrder(shown)));
    if (!isPayable(order)) {
      Toast.info('订单状态已变化');
      return onComplete();
    }
    const isLoan = order.payment_type === PaymentTypes.FINANCE_PAY;
    if (isLoan && (!(Number(order.real_amount) > 0) || deferralOf(order) === undefined))
      throw { message: UNKNOWN_AMOUNT };
    // Not every loan is asked about before the bank's page opens.
    if (isLoan && order.real_amount !== shown.real_amount) {
      Toast.info('订单金额已变化，请核对后再支付');
      return onComplete();
    }
    if (isLoan) await here(loansOf(order).refuseSecond(order));
    const question = payQuestion(order);
    if (question && !(await Notification.confirm(question))) return;
    if (isLoan) {
      await introduction.current?.showIfNeeded(order);
    } else if (order.payment_type === PaymentTypes.UNIPAY) {
      wallet.current?.show(order);
    } else {
      void Notification.alert('请联系经销商完成线下打款');
    }
  });
  useImperativeHandle(ref, () => ({ pay }));
  return (
    <>
      <UniPay ref={wallet} onComplete={onComplete} />
      <FinancePay ref={loan} onComplete={onComplete} />
      <Transition ref={introduction} pay={(order) => void loan.current?.show(order)} />
    </>
  );
}
