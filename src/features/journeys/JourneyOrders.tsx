/*
 * Lists the orders of a journey page by page. The guide from `useJourneyOwner`, the journey and
 * the member make up one query; its load action goes to `useLoaded` with the slice, and
 * `SimplePagedList` draws each record through `drawOrder`.
 */
import type { ReactElement } from 'react';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { useLoaded } from '#store/hooks.ts';
import { CommerceJourneyOrderAction } from './journey_actions';
import { commerceJourneyOrders } from './journey_members';
import type { JourneyOrder } from './journey_records';
import { OrderCard } from './OrderCard';
import { useJourneyOwner } from './use_journey_owner';

interface JourneyOrdersProps {
  journeyId: string;
  /** Of one member, or '' for the orders of all. */
  tlId: string | number;
  header?: ReactElement;
  /** Only the header shows. */
  isFolded?: boolean;
}

/** What was bought on a journey. */
export function JourneyOrders({ journeyId, tlId, header, isFolded }: JourneyOrdersProps) {
  const query = { ...useJourneyOwner(), journeyId, tlId };
  const orders = useLoaded(
    { commerceJourneyOrders },
    CommerceJourneyOrderAction.loadCommerceJourneyOrders(query),
  );
  // An emptied copy, so the slice keeps its orders and unfolding shows them again. The hook above
  // runs in both cases, as hooks must not depend on a condition.
  const folded = { ...orders, records: [], loading: false, loaded: false, error: null };
  return (
    <SimplePagedList
      store={isFolded ? folded : orders}
      ListHeaderComponent={header}
      empty="没有找到符合条件的订单"
      itemView={drawOrder}
    />
  );
}

/**
 * Maps the back-end's names onto the card's. A product whose name is missing or empty is shown by
 * its barcode.
 */
const drawOrder = ({ item }: { item: JourneyOrder }) => (
  <OrderCard
    shop={item.shop_name}
    orderNo={item.order_no}
    quantity={item.order_qty}
    total={item.total_amount}
    time={item.sales_time}
    items={item.order_items?.map(({ name, barcode, qty, price }) => ({
      name: name || barcode,
      quantity: qty,
      price,
    }))}
  />
);
