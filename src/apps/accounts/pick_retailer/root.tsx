import { miniApp } from '#frame/mini_app.tsx';
import { PickRetailerScreen } from './screens/PickRetailerScreen';
import { pickRetailers } from './store/pick_retailers';

/** Chooses the account to sign in with, for a phone number that has several. */
export default miniApp({
  parts: [pickRetailers],
  scenes: [{ key: 'pickRetailer', screen: PickRetailerScreen, hideNavBar: true }],
});
