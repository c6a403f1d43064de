import { distributionDetailScene } from '#apps/roles/guide/distribution/DistributionOrdersScreen.tsx';
import type { Scene } from '#shell/router/router.ts';

/** Scenes of the guides' mini app that no button opens, only links. */
export const guideScreens: Scene[] = [
  { ...distributionDetailScene, props: { params: { dateType: 'this_month' } } },
];
