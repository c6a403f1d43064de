import { miniApp } from '../../../shell/mini_app';
import { PickRetailerScreen } from './screens/PickRetailerScreen';
import {
  pickRetailers,
  watchLoadMorePickRetailers,
  watchLoadPickRetailers,
  watchRefreshPickRetailers,
} from './store/pick_retailers';

/** Somebody whose phone number has several accounts chooses the one to sign in with. */
export default miniApp({
  reducers: { pickRetailers },
  listeners: [watchLoadPickRetailers, watchRefreshPickRetailers, watchLoadMorePickRetailers],
  scenes: [{ key: 'pickRetailer', screen: PickRetailerScreen, hideNavBar: true }],
});
