import AsyncStorage from '@react-native-async-storage/async-storage';
import { helpTopicScene } from '#features/product_sharing/HelpTopicPopup.tsx';
import { productSharingTaskListScene } from '#features/product_sharing/ProductSharingTaskListScreen.tsx';
import { productSharingPart } from '#features/product_sharing/save_resources.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { noop } from '#shell/common/noop.ts';

/** The tasks (商品打卡任务) in which a shop guide shares products with customers. */
export default miniApp({
  parts: [productSharingPart],
  scenes({ contentHost }) {
    // Other code of the host app may read this entry. No mini app does.
    AsyncStorage.setItem('contentHost', JSON.stringify(contentHost)).catch(noop);
    return [productSharingTaskListScene, helpTopicScene];
  },
});
