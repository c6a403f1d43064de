import AsyncStorage from '@react-native-async-storage/async-storage';
import { helpTopicScene } from '#features/product_sharing/HelpTopicPopup.tsx';
import { productSharingTaskListScene } from '#features/product_sharing/ProductSharingTaskListScreen.tsx';
import { productSharingPart } from '#features/product_sharing/save_resources.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { noop } from '#shell/common/noop.ts';

/** What guides are asked to share, outside their own app. */
export default miniApp({
  parts: [productSharingPart],
  scenes({ contentHost }) {
    // For readers outside the mini apps.
    AsyncStorage.setItem('contentHost', JSON.stringify(contentHost)).catch(noop);
    return [productSharingTaskListScene, helpTopicScene];
  },
});
