import AsyncStorage from '@react-native-async-storage/async-storage';
import { helpTopicScene } from '#features/product_sharing/HelpTopicPopup.tsx';
import { productSharingTaskListScene } from '#features/product_sharing/ProductSharingTaskListScreen.tsx';
import { productSharingPart } from '#features/product_sharing/save_resources.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { noop } from '#shell/common/noop.ts';

/** The check-in tasks of a guide. */
export default miniApp({
  parts: [productSharingPart],
  scenes({ contentHost }) {
    // Code outside the mini apps reads this entry.
    AsyncStorage.setItem('contentHost', JSON.stringify(contentHost)).catch(noop);
    return [productSharingTaskListScene, helpTopicScene];
  },
});
