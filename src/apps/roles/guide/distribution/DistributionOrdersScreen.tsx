import { LoadEmptyView } from '../../../../components/LoadEmptyView';
import type { Scene } from '../../../../shell/router/router';
import type { GuidePeriod } from '../periods';

interface DistributionOrdersScreenProps {
  params: { dateType: GuidePeriod };
}

export function DistributionOrdersScreen(_: DistributionOrdersScreenProps) {
  return <LoadEmptyView />;
}

/** The mini app gives every screen its user. */
export const distributionDetailScene: Scene<DistributionOrdersScreenProps> = {
  key: 'distributionDetail',
  title: '分销明细',
  screen: DistributionOrdersScreen,
};
