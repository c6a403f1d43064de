/*
 * Picks the way to pay from the order's payment type when a parent calls `pay` through the ref.
 * The wallet sheet, the loan and the introduction to loans are all rendered from the start, so
 * each can be opened through its own ref. The introduction hands its order on to the loan, and
 * both ways of paying report to `onComplete`, which reloads the order.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { Notification } from '#shell/services/notification.ts';
import { payQuestion } from '../order_buttons';
import { type EosOrder, PaymentTypes } from '../order_records';
import { reloadPaidOrder } from '../store/order_operations';
import { FinancePay, type FinancePayRef } from './FinancePay';
import { Transition, type TransitionRef } from './Transition';
import { UniPay, type UniPayRef } from './UniPay';

export interface OrderPaymentRef {
  /**
   * Resolves once the next step has been started or the user has declined the question, not when
   * the order is paid.
   */
  pay(order: EosOrder): Promise<void>;
}

/** Pays an order by the payment method that was chosen at the checkout. */
export function OrderPayment({ ref }: { ref?: Ref<OrderPaymentRef> }) {
  const dispatch = useDispatch();
  const wallet = useRef<UniPayRef>(null);
  const loan = useRef<FinancePayRef>(null);
  const introduction = useRef<TransitionRef>(null);
  useImperativeHandle(ref, () => ({
    async pay(order) {
      const question = payQuestion(order);
      if (question && !(await Notification.confirm(question))) return;
      if (order.payment_type === PaymentTypes.FINANCE_PAY) {
        // Explains the first loan on this phone, and then pays. Later orders are paid at once.
        await introduction.current?.showIfNeeded(order);
      } else if (order.payment_type === PaymentTypes.UNIPAY) {
        wallet.current?.show(order);
      } else {
        void Notification.alert('请联系经销商完成线下打款');
      }
    },
  }));
  // The order is missing when a wallet payment is reported though no wallet was opened here. The
  // id is then undefined.
  const onComplete = (order?: EosOrder) => dispatch(reloadPaidOrder(order?.id));
  return (
    <>
      <UniPay ref={wallet} onComplete={onComplete} />
      <FinancePay ref={loan} onComplete={onComplete} />
      <Transition ref={introduction} pay={(order) => void loan.current?.show(order)} />
    </>
  );
}
