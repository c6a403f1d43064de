import { LoadEmptyView } from '../../../../components/LoadEmptyView';
import type { Scene } from '../../../../shell/router/router';
import type { GuidePeriod } from '../periods';

interface OrderListScreenProps {
  params: { title?: string; url: 'orders'; dateType?: GuidePeriod };
}

export function OrderListScreen(_: OrderListScreenProps) {
  return <LoadEmptyView />;
}

/** The mini app gives every screen its user. */
export const orderListScene: Scene<OrderListScreenProps> = {
  key: 'orderList',
  title: '订单信息',
  screen: OrderListScreen,
};
