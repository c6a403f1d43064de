import { miniApp } from '#frame/mini_app.tsx';
import { ShopHomeScreen } from './screens/ShopHomeScreen';
import { shopManagePart } from './store/shop_manage';

/** Manages a retailer's shops and the accounts that receive their payments. */
export default miniApp({
  parts: [shopManagePart],
  scenes: [{ key: 'shopHome', title: '门店管理', screen: ShopHomeScreen }],
});
