import { miniApp } from '#frame/mini_app.tsx';
import { GuideHomeScreen } from './screens/GuideHomeScreen';
import { guideManagePart } from './store/guides';

/** Manages a shop's guides, and hands over the members of a guide who leaves. */
export default miniApp({
  parts: [guideManagePart],
  scenes: [{ key: 'home', title: '导购员管理', screen: GuideHomeScreen }],
});
