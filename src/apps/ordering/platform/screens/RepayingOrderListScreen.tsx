import { useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { OrderStates } from '../order_records';
import { OrderCardList } from '../orders/OrderCardList';
import { repayingOrders } from '../store/orders';

/** Orders whose loans are still being paid back. */
function RepayingOrderListScreen() {
  const store = useLoaded(repayingOrders, { state: OrderStates.RECYCLING });
  useSceneReturn(store.refreshInPlace);
  return <OrderCardList store={store} />;
}

export const repayingOrderListScene = scene({
  key: 'repayingOrderList',
  title: '待还款订单',
  screen: RepayingOrderListScreen,
});
