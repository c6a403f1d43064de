import { StyleSheet } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { OrderCard } from './OrderCard';
import { type OrderRecord, order } from './order';

interface OrderDetailScreenProps {
  params: { url: string; id: Id; title?: string };
}

/** One order, from the path that its opener knows. */
export function OrderDetailScreen({ params: { url, title } }: OrderDetailScreenProps) {
  useSceneBar({ title: title || '订单详情' });
  const found = useLoaded(order, url);
  return (
    <ScrollView
      style={styles.navBodyStyle}
      contentContainerStyle={local.content}
      refreshControl={pullToRefresh(found)}
    >
      <LoadedView store={found}>
        {found.record && <OrderCard {...cardOf(found.record)} />}
      </LoadedView>
    </ScrollView>
  );
}

/** The first figure that is present, also when it is 0. */
const figure = (...values: (number | undefined)[]) => values.find((value) => value !== undefined);

const cardOf = (order: OrderRecord) => ({
  shop: order.shop_name,
  orderNo: order.order_no,
  quantity: figure(order.product_count, order.quantity, order.total_quantity),
  total: formatExactYuan(figure(order.pay_total, order.order_total, order.total_amount)),
  time: order.sales_time,
  items: (order.items ?? order.order_items)?.map((item) => ({
    name: item.product_name || item.name,
    quantity: figure(item.product_count, item.quantity),
    price: figure(item.price, item.amount),
  })),
});

const local = StyleSheet.create({ content: { flexGrow: 1 } });

/** The detail of an order. */
export const orderDetailScene: Scene<OrderDetailScreenProps> = {
  key: 'orderDetail',
  title: '订单详情',
  screen: OrderDetailScreen,
};
