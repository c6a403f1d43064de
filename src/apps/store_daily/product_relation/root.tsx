import { useCommonData } from '#features/data_screens/common_data.ts';
import {
  ProductEntryScreen,
  productEntryScene,
} from '#features/data_screens/ProductEntryScreen.tsx';
import { useScope } from '#features/data_screens/scope.ts';
import { shopDataPart } from '#features/shop_data/shop_data.ts';
import { miniApp } from '#frame/mini_app.tsx';

/** The way in loads what the dashboard's home has loaded there. */
function HomeScreen() {
  useScope('shop', { isFirst: true });
  useCommonData('SuperShopKeeperApp');
  return <ProductEntryScreen />;
}

/** What is bought with goods, without the dashboard around it. */
export default miniApp({
  parts: [shopDataPart],
  scenes: [{ ...productEntryScene, key: 'home', screen: HomeScreen }],
});
