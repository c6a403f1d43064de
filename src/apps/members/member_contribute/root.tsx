import { memberScene } from '#features/member_profiles/MemberDetailScreen.tsx';
import { memberPart } from '#features/member_profiles/member.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { contributeHomeScene } from './screens/MemberContributeHome';
import { newMembers, newMemberTotals } from './store/new_members';

/** Lists the guide's new members and the rewards for them. A link can open one member's profile. */
export default miniApp({
  parts: [newMembers, newMemberTotals, memberPart],
  scenes: ({ params }) => [contributeHomeScene, { ...memberScene, initial: !!params.memberNo }],
});
