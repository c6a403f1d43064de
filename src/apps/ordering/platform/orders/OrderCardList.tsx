/*
 * Shows a paged list of order cards above a single OrderPayment that the cards share. A card's pay
 * button calls onPay, which reaches that component through a ref.
 */
import { type ReactElement, useCallback, useEffect, useRef } from 'react';
import type { FlatList } from '#components/list/ScrollView.tsx';
import { SimplePagedList, type SimplePagedListProps } from '#components/list/SimplePagedList.tsx';
import type { Reloads } from '#store/hooks.ts';
import type { EosOrder } from '../order_records';
import { OrderPayment, type OrderPaymentRef } from '../payment/OrderPayment';
import { OrderCard } from './OrderCard';

interface OrderCardListProps {
  store: SimplePagedListProps<EosOrder>['store'] & Reloads;
  header?: ReactElement | null;
}

/** A list of orders with their buttons and payment. */
export function OrderCardList({ store, header }: OrderCardListProps) {
  const payment = useRef<OrderPaymentRef>(null);
  const list = useRef<FlatList<EosOrder>>(null);
  // The empty dependency list keeps this function the same between renders. That works because the
  // ref is read at the press, not when the row is drawn.
  const drawRow = useCallback(
    ({ item }: { item: EosOrder }) => (
      <OrderCard order={item} onPay={(order) => payment.current?.pay(order)} />
    ),
    [],
  );
  // Rows that were loaded anew, such as those of another state, are shown from the top.
  useEffect(() => {
    // Runs after the first render and whenever loading changes, but scrolls only when loading is
    // over.
    if (!store.loading) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [store.loading]);
  return (
    <>
      <SimplePagedList
        ref={list}
        store={store}
        itemView={drawRow}
        empty="您还没有相关订单"
        ListHeaderComponent={header}
      />
      <OrderPayment ref={payment} />
    </>
  );
}
