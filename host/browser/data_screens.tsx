import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { useDispatch } from 'react-redux';
import { Cell } from '#components/layout/Cell.tsx';
import { districtDataScenes, shopDataScenes } from '#features/data_screens/scenes.ts';
import { type Dashboard, useScope } from '#features/data_screens/scope.ts';
import { ShopDataConstants } from '#features/shop_data/constants.ts';
import { ShopDataActions } from '#features/shop_data/shop_data_actions.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';

const dashboards = {
  shop: { scenes: shopDataScenes, app: 'SuperShopKeeperApp' },
  district: { scenes: districtDataScenes, app: 'VovavIdorereApp' },
};

/** Loads the data of a dashboard's home, and draws links to its screens. */
function DashboardLinks({ dashboard }: { dashboard: Dashboard }) {
  const router = useRouter();
  const dispatch = useDispatch();
  const { scenes, app } = dashboards[dashboard];
  useScope(dashboard, { loadsShops: true });
  useEffect(() => {
    dispatch(ShopDataActions.HelpsAction.loadHelps(app));
    dispatch(ShopDataActions.CategoryAction.loadCategories());
  }, []);
  return (
    <ScrollView>
      {Object.values<Scene<{ params?: object }>>(scenes).map((row) => (
        <Cell
          key={row.key}
          title={row.title}
          label={row.key}
          isLink
          onPress={() => router.open(row, { params: { scopeType: ShopDataConstants.GLOBAL } })}
        />
      ))}
    </ScrollView>
  );
}

/** The screens with figures of both dashboards. */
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
