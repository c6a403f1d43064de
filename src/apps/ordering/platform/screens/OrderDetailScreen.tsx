/*
 * Shows one order with its state, payment, consignee and goods, and the operations that can be
 * done on it. `OrderDetailScreen` loads the order and owns the payment component and the title
 * bar, while `Detail` lays out the loaded order. A press on pay in `Detail` goes up through
 * `onPay` to the payment component, which receives the order as it was last rendered.
 */
import { useRef } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { ConsigneeCell } from '../checkout/ConsigneeCell';
import type { EosOrder } from '../order_records';
import { DistributorNotices, OrderGoods, OrderParty } from '../orders/OrderCard';
import { OrderOperations } from '../orders/OrderOperations';
import { OrderPaymentInfo } from '../orders/OrderPaymentInfo';
import { OrderStateHeader, OrderSteps } from '../orders/OrderStateHeader';
import { OrderPayment, type OrderPaymentRef } from '../payment/OrderPayment';
import { order as orderRecord } from '../store/orders';
import { useFadingBar } from '../use_fading_bar';

function OrderDetailScreen({ id }: { id: Id }) {
  const store = useLoaded(orderRecord, { id });
  // `OrderPayment` is rendered outside `LoadedView`, so it stays mounted whatever that view shows
  // while the order is refreshed.
  const payment = useRef<OrderPaymentRef>(null);
  // The two results belong together but go to different places: `bar` is rendered here after the
  // content, and `scrollProps` must reach the scroll view inside `Detail`.
  const { bar, scrollProps } = useFadingBar('订单详情');
  useSceneReturn(store.refresh);
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={store}>
        {(order) => (
          <Detail
            order={order}
            refreshControl={pullToRefresh(store)}
            onPay={() => payment.current?.pay(order)}
            scrollProps={scrollProps}
          />
        )}
      </LoadedView>
      {bar}
      <OrderPayment ref={payment} />
    </View>
  );
}

interface DetailProps {
  order: EosOrder;
  refreshControl: ReturnType<typeof pullToRefresh>;
  /**
   * Called from two places, the state header at the top and the operations in the foot.
   */
  onPay: () => void;
  scrollProps: ScrollViewProps;
}

function Detail({ order, refreshControl, onPay, scrollProps }: DetailProps) {
  const router = useRouter();
  // Both may be missing from an order, and their sections are then left out.
  const { consignee, payment_summary } = order;
  // The scene has no navigation bar of its own, so the header's top padding keeps its content
  // clear of the bar drawn by the screen. `scrollProps` is spread last and would override an
  // earlier property of the same name. Once the order is deleted there is nothing left to show, so
  // `onDeleted` closes the scene.
  return (
    <>
      <ScrollView
        style={styles.fill}
        contentContainerStyle={local.page}
        refreshControl={refreshControl}
        {...scrollProps}
      >
        <OrderStateHeader
          order={order}
          onPay={onPay}
          style={{ paddingTop: Theme.NAV_BAR_HEIGHT }}
        />
        <OrderSteps order={order} />
        {payment_summary && <OrderPaymentInfo order={order} summary={payment_summary} />}
        {consignee && <ConsigneeCell readOnly value={consignee} />}
        <View style={local.goods}>
          <View style={local.party}>
            <OrderParty order={order} />
          </View>
          <OrderGoods order={order} />
          <DistributorNotices order={order} />
        </View>
      </ScrollView>
      <View style={[styles.bt, local.foot, styles.safeAreaInsetBottom]}>
        <OrderOperations order={order} onPay={onPay} onDeleted={router.close} />
      </View>
    </>
  );
}

export const orderDetailScene = scene({
  key: 'orderDetail',
  title: '订单详情',
  screen: OrderDetailScreen,
  hideNavBar: true,
});

const local = StyleSheet.create({
  page: { gap: Theme.PADDING_MD, paddingBottom: Theme.PADDING_LG },
  goods: { backgroundColor: Theme.WHITE },
  party: { flexDirection: 'row', padding: Theme.PADDING_MD },
  foot: { backgroundColor: Theme.WHITE },
});
