import { miniApp } from '#frame/mini_app.tsx';
import { PickRetailerScreen } from './screens/PickRetailerScreen';
import { pickRetailers } from './store/pick_retailers';

/** Somebody whose phone number has several accounts chooses the one to sign in with. */
export default miniApp({
  parts: [pickRetailers],
  scenes: [{ key: 'pickRetailer', screen: PickRetailerScreen, hideNavBar: true }],
});
