import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLeave } from '#shell/router/use_leave.ts';
import { useSlice } from '#store/hooks.ts';
import { CashierAction, cashier, isOpen } from '../store/cashier';
import { PaymentPage } from './PaymentPage';

/** The payment under way. Closed early, it goes on without the page. */
export function CashierPayScreen() {
  const present = useSlice({ cashier });
  const { payment, totalFee } = present;
  const dispatch = useDispatch();
  const leave = useLeave();
  useEffect(() => {
    if (payment === null) return;
    dispatch(CashierAction.leavePayment(payment, false));
    return () => void dispatch(CashierAction.leavePayment(payment, true));
  }, [payment]);
  return (
    <PaymentPage
      title={isOpen(present) ? '收款中' : '交易详情'}
      onBack={leave}
      onRetry={() => leave(() => dispatch(CashierAction.scanAuthCode(totalFee)))}
    />
  );
}

/** The same page for whoever opens it from elsewhere in the till. */
export function CashierPayResultScreen() {
  const { totalFee } = useSlice({ cashier });
  const dispatch = useDispatch();
  const router = useRouter();
  const leave = useLeave(() => router.backTo('home'));
  return (
    <PaymentPage
      title="收款"
      onBack={leave}
      onRetry={() => leave(() => dispatch(CashierAction.scanAuthCode(totalFee)))}
    />
  );
}
