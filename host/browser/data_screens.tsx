import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { useDispatch } from 'react-redux';
import { Cell } from '../../src/components/Cell';
import { districtDataScenes, shopDataScenes } from '../../src/data_screens/scenes';
import { type Reach, useScope } from '../../src/data_screens/scope';
import { useRouter } from '../../src/shell/router/hooks';
import type { Scene } from '../../src/shell/router/router';
import { ShopDataConstants } from '../../src/shop_data/constants';
import { ShopDataActions } from '../../src/shop_data/shop_data_actions';

const dashboards = {
  shop: { scenes: shopDataScenes, app: 'SuperShopKeeperApp' },
  district: { scenes: districtDataScenes, app: 'VovavIdorereApp' },
};

/** What the home of a dashboard loads, and the screens that it opens. */
function Dashboard({ reach }: { reach: Reach }) {
  const router = useRouter();
  const dispatch = useDispatch();
  const { scenes, app } = dashboards[reach];
  useScope(reach, { isFirst: true });
  useEffect(() => {
    dispatch(ShopDataActions.HelpsAction.loadHelps(app));
    dispatch(ShopDataActions.CategoryAction.loadCategories());
  }, []);
  return (
    <ScrollView>
      {Object.values<Scene>(scenes).map((row) => (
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

/** The screens of figures of both dashboards. */
export const dataScreens: Scene[] = [
  { key: 'shopDataScreens', title: '店长的数据', screen: Dashboard, props: { reach: 'shop' } },
  {
    key: 'districtDataScreens',
    title: '经理的数据',
    screen: Dashboard,
    props: { reach: 'district' },
  },
];
