import { miniApp } from '#frame/mini_app.tsx';
import { GuideChangePhoneScreen } from './screens/GuideChangePhoneScreen';
import { guideChangePhonePart } from './store/guide_change_phone';

/** Changes a guide's phone number, and that of the guide's own member card. */
export default miniApp({
  parts: [guideChangePhonePart],
  scenes: [{ key: 'home', title: '导购更换手机号', screen: GuideChangePhoneScreen }],
});
