import { appGuideScene } from '#features/routine_tasks/AppGuideScreen.tsx';
import type { ScopeShop } from '#features/shop_data/records.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';

/**
 * Returns a function that opens another mini app for this shop. A host app that doesn't report `os_version` is too old
 * for that: the update guide opens instead.
 */
export function useOpenForShop({ id, code, name, nickname }: ScopeShop) {
  const router = useRouter();
  const { appInfo } = useLaunch();
  return (app: string) => {
    if (!appInfo.os_version) return router.open(appGuideScene);
    const shop = { id, code, name, nickname };
    // `page` tells the opened mini app that the user comes from the shop keeper's app.
    Page.jump(urlAppend(`/rn.html?app=${app}`, { shop, page: 'ZidezUvaz' }));
  };
}
