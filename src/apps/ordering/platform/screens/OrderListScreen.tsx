/*
 * Lists the buyer's orders under tabs, one for each state offered and one for all orders. The
 * selected tab is the only state kept here, and it is the parameter with which `orders` is loaded,
 * so choosing another tab loads another list. The number of orders to repay is read from a slice
 * of the store and leads to a screen of its own.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { NavBar } from '#components/bars/NavBar.tsx';
import { Tabs } from '#components/bars/Tabs.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { styles } from '#shell/common/styles.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { OrderStates } from '../order_records';
import { OrderCardList } from '../orders/OrderCardList';
import { orders, repayingTotal } from '../store/orders';
import { helperScene } from './HelperScreen';
import { repayingOrderListScene } from './RepayingOrderListScreen';

/**
 * The value `undefined` means no filter. It equals the initial `state`, so the first tab is the
 * one selected at first.
 */
const tabs = [
  { title: '全部', value: undefined },
  // In this state, the distributor reviews the order.
  { title: '待审核', value: OrderStates.TO_BE_DELIVERED },
  { title: '待付款', value: OrderStates.TO_BE_PAID },
  { title: '还款中', value: OrderStates.RECYCLING },
  { title: '已完成', value: OrderStates.FINISHED },
  { title: '已取消', value: OrderStates.CANCELED },
];

export function OrderListScreen({ onLeave }: { onLeave: () => void }) {
  const router = useRouter();
  const [state, setState] = useState<string>();
  const list = useLoaded(orders, { state });
  // Loaded together with `orders`.
  const { result: repayingCount } = useSlice(repayingTotal);
  useSceneReturn(list.refreshInPlace);
  // React does nothing when a state is set to the value it already has, so a press on the current
  // tab has to reload the list explicitly.
  const selectTab = (next?: string) => (next === state ? list.reload() : setState(next));
  // The link to the orders to repay appears only on the tab for all orders, and only if there is
  // at least one.
  return (
    <View style={styles.fullScreen}>
      <NavBar
        type="primary"
        border={false}
        title="采货台"
        onBack={onLeave}
        right={
          <NavBar.Icon
            type="primary"
            icon={<SvgIcon.HelpCircle />}
            accessibilityLabel="采货台说明"
            onPress={() => router.open(helperScene)}
          />
        }
      />
      <Tabs shrink border data={tabs} value={state} onChange={({ value }) => selectTab(value)} />
      <OrderCardList
        store={list}
        header={
          !state && repayingCount > 0 ? (
            <Cell
              isLink
              border={false}
              title="待还款订单"
              value={`${repayingCount}笔`}
              onPress={() => router.open(repayingOrderListScene)}
            />
          ) : null
        }
      />
    </View>
  );
}
