import { miniApp } from '#frame/mini_app.tsx';
import { GuideHomeScreen } from './screens/GuideHomeScreen';
import { guideManagePart } from './store/guides';

/** A shop's manager looks after its guides, and after their members when one of them goes. */
export default miniApp({
  parts: [guideManagePart],
  scenes: [{ key: 'home', title: '导购员管理', screen: GuideHomeScreen }],
});
