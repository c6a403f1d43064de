import { useCommonData } from '../../../data_screens/common_data';
import { ProductEntryScreen, productEntryScene } from '../../../data_screens/ProductEntryScreen';
import { useScope } from '../../../data_screens/scope';
import { miniApp } from '../../../shell/mini_app';
import { shopDataPart } from '../../../shop_data/shop_data';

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
