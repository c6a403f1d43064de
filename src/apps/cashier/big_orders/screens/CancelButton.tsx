import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { PayAction } from '../store/actions';
import type { Payment } from '../store/pay';

/** Cancels the trade, and clears the total that staff have agreed with the buyer. */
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
      // A trade can't be cancelled before it has a number.
      disabled={!tradeNo}
      loading={isCanceling}
      text={isCanceling ? '订单取消中' : '取消订单'}
      onPress={cancel}
    />
  );
}
