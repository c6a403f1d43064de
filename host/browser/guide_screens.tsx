import { distributionDetailScene } from '../../src/apps/roles/guide/distribution/DistributionOrdersScreen';
import type { Scene } from '../../src/shell/router/router';

/** No entry of the guides' app leads here: links name it by its key. */
export const guideScreens: Scene[] = [
  { ...distributionDetailScene, props: { params: { dateType: 'this_month' } } },
];
