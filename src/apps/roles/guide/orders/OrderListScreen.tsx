/*
 * Shows the guide's orders as a paged list under a bar of periods. The chosen period is kept as
 * state and forms the query of `orders` together with the launched user, so a choice in the bar
 * changes what the list shows. The store hands over the rows, and `drawOrder` turns each into a
 * card.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { OrderCard } from '#features/order_detail/OrderCard.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { GuidePeriodBar } from '../GuidePeriodBar';
import type { GuidePeriod } from '../periods';
import { orders, type SalesOrder } from './orders';

interface OrderListScreenProps {
  params: { title?: string; dateType?: GuidePeriod };
}

/** Lists the guide's orders of one period. */
export function OrderListScreen({ params: { title, dateType } }: OrderListScreenProps) {
  const { staff: user } = useLaunch();
  // `dateType` only sets the first period; after that the bar decides. Without one the list starts
  // on today.
  const [period, setPeriod] = useState(dateType || 'today');
  const list = useLoaded(orders, { period, user });
  useSceneBar({ title });
  return (
    <View style={styles.navBodyStyle}>
      <GuidePeriodBar period={period} onChoose={setPeriod} />
      <SimplePagedList store={list} empty="没有找到符合条件的订单" itemView={drawOrder} />
    </View>
  );
}

/**
 * Spreading `line` keeps its quantity and price, while `name` is added because the card doesn't
 * know `product_name`.
 */
const drawOrder = ({ item }: { item: SalesOrder }) => (
  <OrderCard
    shop={item.shop_name}
    orderNo={item.order_no}
    quantity={item.total_quantity}
    total={Formatter.formatCurrency(item.total_amount)}
    time={item.sales_time}
    items={item.order_items.map((line) => ({ ...line, name: line.product_name }))}
  />
);

export const orderListScene: Scene<OrderListScreenProps> = {
  key: 'orderList',
  title: '订单信息',
  screen: OrderListScreen,
};
