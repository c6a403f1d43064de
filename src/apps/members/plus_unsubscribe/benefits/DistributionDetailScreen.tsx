/*
 * Shows the group purchases of a member, one `GroupOrderCard` for each, from the store of
 * `distributionOrders`. `benefitQuery` derives the membership to ask for from the record in
 * `params`.
 */
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { type GroupOrder, GroupOrderCard } from '#features/order_detail/GroupOrderCard.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import type { BenefitListProps } from '../records';
import { benefitQuery } from './benefit_query';
import { distributionOrders } from './benefits';

/** Lists the group purchases that earned the member a reward. */
const DistributionDetailScreen = ({ params }: BenefitListProps) => (
  <SimplePagedList
    store={useLoaded(distributionOrders, benefitQuery(params))}
    itemView={drawOrder}
    empty="没有找到相关数据"
  />
);

/**
 * Being defined outside the component, it stays the same function from one render to the next.
 */
const drawOrder = ({ item }: { item: GroupOrder }) => <GroupOrderCard order={item} />;

export const distributionDetailScene = scene({
  key: 'distributionDetail',
  title: '拼团分销明细',
  screen: DistributionDetailScreen,
});
