import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { PayAction } from '../store/actions';
import type { Payment } from '../store/pay';

/** Cancels the order, and with it a price that was changed for it. */
export function CancelButton({ payment: { id, state, tradeNo } }: { payment: Payment }) {
  const dispatch = useDispatch();
  const isCanceling = state === 'CANCELING';
  const cancel = () => {
    dispatch(PayAction.cancelPay(id));
    dispatch(PayAction.clearOrderTotal());
  };
  return (
    <Button
      size="large"
      type="primary"
      // Without its number nobody can cancel it.
      disabled={!tradeNo}
      loading={isCanceling}
      text={isCanceling ? '订单取消中' : '取消订单'}
      onPress={cancel}
    />
  );
}
