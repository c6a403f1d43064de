import { type GroupOrder, GroupOrderCard } from '#features/order_detail/GroupOrderCard.tsx';
import { scene } from '#shell/router/router.ts';
import type { BenefitListProps } from '../records';
import { BenefitList } from './BenefitList';
import { DistributionOrderAction } from './benefit_actions';
import { distributionOrders } from './benefits';

/** Group purchases that the member brought, with their rewards. */
const DistributionDetailScreen = ({ params }: BenefitListProps) => (
  <BenefitList
    of={params}
    slice={{ distributionOrders }}
    load={DistributionOrderAction.loadDistributionOrder}
    loadMore={DistributionOrderAction.loadMoreDistributionOrder}
    itemView={drawOrder}
    empty="没有找到相关数据"
  />
);

const drawOrder = ({ item }: { item: GroupOrder }) => <GroupOrderCard order={item} />;

export const distributionDetailScene = scene({
  key: 'distributionDetail',
  title: '拼团分销明细',
  screen: DistributionDetailScreen,
});
