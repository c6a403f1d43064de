import { useLaunch } from '../../../../shell/mini_app';
import { useRouter } from '../../../../shell/router/hooks';
import { openEntry } from '../../dashboards/WorkbenchCard';
import { appraiseScene } from '../appraisals/AppraiseListScreen';
import { shareDistributionScene } from '../distribution/DistributionHomeScreen';

const scenes = {
  [appraiseScene.key]: appraiseScene,
  [shareDistributionScene.key]: shareDistributionScene,
};

/** Opens what an entry of the home stands for: a scene, another mini app or a page. */
export function useOpenApp() {
  const router = useRouter();
  const { staff, contentHost } = useLaunch();
  return (url: string) =>
    openEntry(url, {
      router,
      scenes,
      given: { params: { currentApp: 'ZurUzeraZovar' } },
      told: { shop: staff.shop, contentHost, page: 'ZurUzeraZovar' },
    });
}
