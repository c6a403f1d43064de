import { scene } from '../../../../shell/router/router';
import type { BenefitListProps } from '../records';

function DistributionDetailScreen(_: BenefitListProps) {
  return null;
}

export const distributionDetailScene = scene({
  key: 'distributionDetail',
  title: '拼团分销明细',
  screen: DistributionDetailScreen,
});
