/*
 * Defines the scene with the key 'orderDetail'. Its screen takes a `url` and an `id` as parameters
 * but draws an empty view whatever they are.
 */
import { LoadEmptyView } from '../../../../components/LoadEmptyView';
import type { Scene } from '../../../../shell/router/router';

interface OrderDetailScreenProps {
  params: { url: string; id: number | string; title?: string };
}

export function OrderDetailScreen(_: OrderDetailScreenProps) {
  return <LoadEmptyView />;
}

/** The mini app gives every screen its user. */
export const orderDetailScene: Scene<OrderDetailScreenProps> = {
  key: 'orderDetail',
  title: '订单详情',
  screen: OrderDetailScreen,
};
