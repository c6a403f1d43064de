import { openEntry } from '#apps/roles/dashboards/WorkbenchCard.tsx';
import { productSharingTaskListScene } from '#features/product_sharing/ProductSharingTaskListScreen.tsx';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { Utils } from '#shell/common/utils.ts';
import { type Launch, useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { appraiseScene } from '../appraisals/AppraiseListScreen';
import { shareDistributionScene } from '../distribution/DistributionHomeScreen';

const scenes = {
  [appraiseScene.key]: appraiseScene,
  [shareDistributionScene.key]: shareDistributionScene,
  [productSharingTaskListScene.key]: productSharingTaskListScene,
};

/** The name of the guide's app, by which the opened scene or app knows where the user comes from. */
const GUIDE_APP = 'ZurUzeraZovar';

/** Opens an entry of the home: a scene, another mini app or a page. */
export function useOpenApp() {
  const router = useRouter();
  const { staff, contentHost, appInfo } = useLaunch();
  return useLatestCallback((url: string) => {
    if (url === productSharingTaskListScene.key && !supportsProductSharing(appInfo)) {
      return Notification.alert(OUTDATED);
    }
    openEntry(url, {
      router,
      scenes,
      props: { params: { currentApp: GUIDE_APP } },
      parameters: { shop: staff.shop, contentHost, page: GUIDE_APP },
    });
  });
}

const OUTDATED = '检测到您的velora版本过低，请联系技术支持咨询升级velora版本！';

/** Product sharing tasks need version 2.15 of the host app or a newer one. */
const supportsProductSharing = ({ soft_version }: Launch['appInfo']) =>
  Utils.getVersionNumber(soft_version) >= Utils.getVersionNumber('2.15');
