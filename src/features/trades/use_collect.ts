import { formatMoney } from '#shell/common/money.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useSlice } from '#store/hooks.ts';
import { isOpen, pay } from './created_trades';

/**
 * For the button that collects: while a buyer can still pay an earlier trade, it asks whether that is to be looked at,
 * for another would be payable as well.
 */
export function useCollect() {
  const earlier = useSlice({ pay }).payments.findLast(isOpen);
  const router = useRouter();
  return async (collect: () => void) => {
    if (!earlier) return collect();
    const { amount, scene, payment } = earlier;
    const looks = await Notification.confirm({
      message: `之前的${formatMoney(amount)}还在收款中，顾客仍可付款。再收一笔，可能重复收款。`,
      okText: '查看之前的',
      cancelText: '再收一笔',
    });
    if (looks) router.open(scene, { earlier: payment });
    else collect();
  };
}
