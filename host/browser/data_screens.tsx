/*
 * Provides two index screens from which each data screen of the shop and district dashboards can
 * be opened. Both entries of `dataScreens` use the same component, and their `dashboard` prop
 * selects the scenes and the app name.
 */
import { ScrollView } from 'react-native';
import { Cell } from '#components/layout/Cell.tsx';
import { useCommonData } from '#features/data_screens/common_data.ts';
import { districtDataScenes, shopDataScenes } from '#features/data_screens/scenes.ts';
import { type Dashboard, useScope } from '#features/data_screens/scope.ts';
import { ShopDataConstants } from '#features/shop_data/constants.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';

/**
 * The keys are the values of the `dashboard` prop, and `app` is what `useCommonData` gets.
 */
const dashboards = {
  shop: { scenes: shopDataScenes, app: 'SuperShopKeeperApp' },
  district: { scenes: districtDataScenes, app: 'VovavIdorereApp' },
};

/** Loads the data of a dashboard's home, and draws links to its screens. */
function DashboardLinks({ dashboard }: { dashboard: Dashboard }) {
  const router = useRouter();
  const { scenes, app } = dashboards[dashboard];
  // The results of these two hooks aren't used here; they are called for their effects, before any
  // link can be pressed.
  useScope(dashboard, { loadsShops: true });
  useCommonData(app);
  // Every link passes the same `scopeType`, whichever dashboard is shown.
  return (
    <ScrollView>
      {Object.values<Scene<{ params?: object }>>(scenes).map((scene) => (
        <Cell
          key={scene.key}
          title={scene.title}
          label={scene.key}
          isLink
          onPress={() => router.open(scene, { params: { scopeType: ShopDataConstants.GLOBAL } })}
        />
      ))}
    </ScrollView>
  );
}

/** For each dashboard, a screen with links to its data screens. */
export const dataScreens: Scene[] = [
  {
    key: 'shopDataScreens',
    title: '店长的数据',
    screen: DashboardLinks,
    props: { dashboard: 'shop' },
  },
  {
    key: 'districtDataScreens',
    title: '经理的数据',
    screen: DashboardLinks,
    props: { dashboard: 'district' },
  },
];
