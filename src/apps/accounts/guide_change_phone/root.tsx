import { miniApp } from '../../../shell/mini_app';
import { routes } from '../../../shell/routes';
import { GuideChangePhoneScreen } from './screens/GuideChangePhoneScreen';
import {
  guide,
  guideByPhone,
  newMember,
  oldMember,
  watchChangePhone,
  watchLoadGuide,
  watchLoadGuideByPhone,
  watchLoadOldMember,
  watchMergeMember,
  watchRefreshGuide,
  watchRefreshOldMember,
  watchSearchNewMember,
} from './store/guide_change_phone';

/** A shopping guide moves to a new phone number, and takes the own member data along. */
export default miniApp({
  reducers: { routes, guide, oldMember, newMember, guideByPhone },
  listeners: [
    watchLoadGuide,
    watchRefreshGuide,
    watchLoadOldMember,
    watchSearchNewMember,
    watchChangePhone,
    watchMergeMember,
    watchLoadGuideByPhone,
    watchRefreshOldMember,
  ],
  scenes: [{ key: 'home', title: '导购更换手机号', screen: GuideChangePhoneScreen }],
});
