import { miniApp } from '#frame/mini_app.tsx';
import { memberChangeHelpScene } from './screens/MemberChangeHelpScreen';
import { memberChangeHomeScene } from './screens/MemberChangeHome';
import { changeWizard } from './store/change_wizard';
import { memberChanges, needMergeMembers } from './store/member_changes';
import { wizardRequests } from './store/wizard_requests';
import { changePhoneScene, mergeMembersScene, upgradeMemberScene } from './wizard/ChangeWizard';

/** Staff change the phone numbers of members, and merge or upgrade their cards. */
export default miniApp({
  parts: [memberChanges, needMergeMembers],
  reducers: { changeWizard },
  listeners: wizardRequests,
  scenes: [
    memberChangeHomeScene,
    changePhoneScene,
    mergeMembersScene,
    upgradeMemberScene,
    memberChangeHelpScene,
  ],
});
