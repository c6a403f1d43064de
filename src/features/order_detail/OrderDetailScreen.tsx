import { StyleSheet } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { OrderCard } from './OrderCard';
import { type OrderRecord, order } from './order';

interface OrderDetailScreenProps {
  /** `url` is the back-end's path of the order. */
  params: { url: string; title?: string };
}

export function OrderDetailScreen({ params: { url, title } }: OrderDetailScreenProps) {
  useSceneBar({ title: title || '订单详情' });
  const store = useLoaded(order, url);
  return (
    <ScrollView
      style={styles.navBodyStyle}
      contentContainerStyle={local.content}
      refreshControl={pullToRefresh(store)}
    >
      <LoadedView store={store}>
        {store.record && <OrderCard {...cardProps(store.record)} />}
      </LoadedView>
    </ScrollView>
  );
}

/** Sales and group purchases have different names for the same fields. */
const cardProps = (order: OrderRecord) => ({
  shop: order.shop_name,
  orderNo: order.order_no,
  quantity: order.product_count ?? order.quantity ?? order.total_quantity,
  total: formatExactYuan(order.pay_total ?? order.order_total ?? order.total_amount),
  time: order.sales_time,
  items: (order.items ?? order.order_items)?.map((item) => ({
    name: item.product_name || item.name,
    quantity: item.product_count ?? item.quantity,
    price: item.price ?? item.amount,
  })),
});

const local = StyleSheet.create({ content: { flexGrow: 1 } });

export const orderDetailScene: Scene<OrderDetailScreenProps> = {
  key: 'orderDetail',
  title: '订单详情',
  screen: OrderDetailScreen,
};
