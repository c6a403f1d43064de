import { miniApp } from '#frame/mini_app.tsx';
import { ShopHomeScreen } from './screens/ShopHomeScreen';
import { shopManagePart } from './store/shop_manage';

/** A retailer's office looks after its shops and the accounts that take their payments. */
export default miniApp({
  parts: [shopManagePart],
  scenes: [{ key: 'shopHome', title: '门店管理', screen: ShopHomeScreen }],
});
