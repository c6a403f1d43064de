import { LoadEmptyView } from '../../../../components/LoadEmptyView';
import type { Scene } from '../../../../shell/router/router';

interface DistributionHomeScreenProps {
  params: { currentApp?: string };
}

export function DistributionHomeScreen(_: DistributionHomeScreenProps) {
  return <LoadEmptyView />;
}

/** The mini app gives every screen its user. */
export const shareDistributionScene: Scene<DistributionHomeScreenProps> = {
  key: 'shareDistribution',
  title: '拼团分销',
  screen: DistributionHomeScreen,
};
