/*
 * Assembles a mini app whose `Screens` scene lists the entries of `screens`, where a tap opens the
 * chosen one by its key. The same array also supplies the scenes, so a new entry becomes listed
 * and reachable at once, but the reducers and listeners it needs have to be added separately.
 */
import { ScrollView } from 'react-native';
import { Cell } from '../../src/components/Cell';
import { Text } from '../../src/components/Text';
import { MyBundlesPage } from '../../src/shared_stores/MyBundlesPage';
import {
  productionBundle,
  watchLoadProductionBundle,
  watchRefreshProductionBundle,
} from '../../src/shared_stores/product_bundles';
import { miniApp } from '../../src/shell/mini_app';
import type { Scene } from '../../src/shell/router/router';
import { useRouter } from '../../src/shell/router/SceneRouter';

/** The screens that several mini apps share, each with what it needs of a store. */
const screens: Scene[] = [
  { key: 'productionBundle', title: '我的产品包', screen: MyBundlesPage, hideNavBar: true },
];
const reducers = { productionBundle };
const listeners = [watchLoadProductionBundle, watchRefreshProductionBundle];

/** Scenes that belong to the mini apps around them. */
const elsewhere: Scene[] = ['productDetail'].map((key) => ({ key, title: key, screen: Opened }));

/**
 * Drops the three values that `sceneProps` supplies, so that the text shows only what else the
 * scene received.
 */
function Opened({ org, user, staff, ...props }: Record<string, unknown>) {
  return <Text style={{ padding: 16 }}>{JSON.stringify(props, null, 2)}</Text>;
}

function Screens() {
  const router = useRouter();
  return (
    <ScrollView>
      {screens.map(({ key, title }) => (
        <Cell key={key} title={title} isLink onPress={() => router.open(key)} />
      ))}
    </ScrollView>
  );
}

export default miniApp({
  reducers,
  listeners,
  scenes: [{ key: 'screens', title: '共用页面', screen: Screens }, ...screens, ...elsewhere],
  // `user` and `staff` are the same object here, and `org` is the retailer in that record.
  sceneProps: ({ staff }) => ({ org: staff.retailer, user: staff, staff }),
});
