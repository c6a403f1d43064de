import AsyncStorage from '@react-native-async-storage/async-storage';
import { helpTopicScene } from '../../../product_sharing/HelpTopicPopup';
import { productSharingTaskListScene } from '../../../product_sharing/ProductSharingTaskListScreen';
import { productSharingPart } from '../../../product_sharing/save_resources';
import { noop } from '../../../shell/common/noop';
import { miniApp } from '../../../shell/mini_app';

/** What guides are asked to share, outside their own app. */
export default miniApp({
  parts: [productSharingPart],
  scenes({ contentHost }) {
    // For readers outside the mini apps.
    AsyncStorage.setItem('contentHost', JSON.stringify(contentHost)).catch(noop);
    return [productSharingTaskListScene, helpTopicScene];
  },
});
