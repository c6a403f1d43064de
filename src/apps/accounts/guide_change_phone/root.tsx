import { miniApp } from '#frame/mini_app.tsx';
import { GuideChangePhoneScreen } from './screens/GuideChangePhoneScreen';
import { guideChangePhonePart } from './store/guide_change_phone';

/** A shopping guide moves to a new phone number, and takes the own member data along. */
export default miniApp({
  parts: [guideChangePhonePart],
  scenes: [{ key: 'home', title: '导购更换手机号', screen: GuideChangePhoneScreen }],
});
