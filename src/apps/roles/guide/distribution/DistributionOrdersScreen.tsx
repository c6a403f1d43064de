/*
 * Lists a guide's group purchase orders for one period, starting with the period passed by the
 * caller or else today. The period bar changes local state, which feeds the query of the order
 * slice; paging is left to the list, and each row is a shared order card.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { type GroupOrder, GroupOrderCard } from '#features/order_detail/GroupOrderCard.tsx';
import { styles } from '#shell/common/styles.ts';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { GuidePeriodBar } from '../GuidePeriodBar';
import type { GuidePeriod } from '../periods';
import { distributionOrders } from './distribution';

interface DistributionOrdersScreenProps {
  /**
   * Optional as a whole, so the scene can be opened without parameters.
   */
  params?: { dateType?: GuidePeriod };
}

/** Lists the group purchases that came through the guide, with the guide's rewards. */
export function DistributionOrdersScreen({ params }: DistributionOrdersScreenProps) {
  const [period, setPeriod] = useState(params?.dateType || 'today');
  const list = useLoaded(distributionOrders, { dateType: period });
  return (
    <View style={styles.navBodyStyle}>
      <GuidePeriodBar period={period} onChoose={setPeriod} />
      <SimplePagedList store={list} empty="没有找到相关数据" itemView={drawOrder} />
    </View>
  );
}

/**
 * Kept at module level, so the list gets the same function on each render.
 */
const drawOrder = ({ item }: { item: GroupOrder }) => <GroupOrderCard order={item} />;

export const distributionDetailScene: Scene<DistributionOrdersScreenProps> = {
  key: 'distributionDetail',
  title: '分销明细',
  screen: DistributionOrdersScreen,
};
