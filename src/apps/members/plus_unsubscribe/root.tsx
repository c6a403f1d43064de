import { BackButton } from '#components/bars/BackButton.tsx';
import { memberScene } from '#features/member_profiles/MemberDetailScreen.tsx';
import { memberPart } from '#features/member_profiles/member.ts';
import { membersPart } from '#features/member_profiles/member_list.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { BackHandler } from '#shell/services/device.ts';
import { benefitsPart } from './benefits/benefits';
import { plusMemberSearchScene } from './screens/PlusMemberSearchScreen';
import { refundDetailScene } from './screens/RefundDetailScreen';
import { unsubscribedMembersScene } from './screens/UnsubscribedMemberListScreen';
import { plusMember, unsubscribedMember } from './store/plus_member';
import { plusMembers, unsubscribedMembers } from './store/plus_member_lists';
import { recedePlusMember, updateImage } from './store/refunds';

/** Cancels customers' PLUS memberships, and lists those cancelled before. */
export default miniApp({
  parts: [
    plusMembers,
    unsubscribedMembers,
    plusMember,
    unsubscribedMember,
    recedePlusMember,
    updateImage,
    benefitsPart,
    memberPart,
    membersPart,
  ],
  scenes: ({ params }) => [
    plusMemberSearchScene,
    unsubscribedMembersScene,
    refundDetailScene,
    // If a link for one member opened the mini app, going back from a profile closes the mini app.
    params.memberNo
      ? { ...memberScene, left: <BackButton onPress={BackHandler.exitApp} /> }
      : memberScene,
  ],
});
