import { useCommonData } from '#features/data_screens/common_data.ts';
import {
  ProductEntryScreen,
  productEntryScene,
} from '#features/data_screens/ProductEntryScreen.tsx';
import { useScope } from '#features/data_screens/scope.ts';
import { shopDataPart } from '#features/shop_data/shop_data.ts';
import { miniApp } from '#frame/mini_app.tsx';

/** Loads what the product screens need: shops, categories and the help texts of the shop keeper's dashboard. */
function HomeScreen() {
  useScope('shop', { loadsShops: true });
  useCommonData('SuperShopKeeperApp');
  return <ProductEntryScreen />;
}

/** Shows which goods are bought together. The shop keeper's dashboard has the same screen. */
export default miniApp({
  parts: [shopDataPart],
  scenes: [{ ...productEntryScene, key: 'home', screen: HomeScreen }],
});
