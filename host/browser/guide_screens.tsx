import { distributionDetailScene } from '#apps/roles/guide/distribution/DistributionOrdersScreen.tsx';
import type { Scene } from '#shell/router/router.ts';

/** No entry of the guides' app leads here: links name it by its key. */
export const guideScreens: Scene[] = [
  { ...distributionDetailScene, props: { params: { dateType: 'this_month' } } },
];
