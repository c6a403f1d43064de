import type { ReactElement } from 'react';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { OrderCard } from '#features/order_detail/OrderCard.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import type { JourneyOrder } from './journey_records';
import { commerceJourneyOrders } from './journeys';
import { useGuideQuery } from './use_guide_query';

interface JourneyOrdersProps {
  journeyId: string;
  /** The member's id. By default the orders of all members are listed. */
  tlId?: Id;
  header?: ReactElement;
  /** Shows only the header. The orders are loaded all the same. */
  isFolded?: boolean;
}

/** Lists the orders of a journey. */
export function JourneyOrders({ journeyId, tlId = '', header, isFolded }: JourneyOrdersProps) {
  const orders = useLoaded(commerceJourneyOrders, { ...useGuideQuery(), journeyId, tlId });
  // Not `loaded`, because an empty list that is loaded says that there are no orders.
  const hiddenOrders = { ...orders, records: [], loading: false, loaded: false, error: null };
  return (
    <SimplePagedList
      store={isFolded ? hiddenOrders : orders}
      ListHeaderComponent={header}
      empty="没有找到符合条件的订单"
      itemView={drawOrder}
    />
  );
}

const drawOrder = ({ item }: { item: JourneyOrder }) => (
  <OrderCard
    shop={item.shop_name}
    orderNo={item.order_no}
    quantity={item.order_qty}
    total={formatExactYuan(item.total_amount)}
    time={item.sales_time}
    items={item.order_items.map(({ name, barcode, qty, price }) => ({
      name: name || barcode,
      quantity: qty,
      price,
    }))}
  />
);
