/*
 * Edits, in `MemberEditForm`, the member that the detail screen has loaded into the shared
 * `commerceJourneyMember` slice. It passes no query of its own, so the detail has to come first,
 * and it draws nothing while the slice holds no member.
 */
import { MemberEditForm } from '#features/member_profiles/MemberEditForm.tsx';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { CommerceJourneyMemberAction } from './journey_actions';
import { commerceJourneyMember } from './journey_members';

const { updateCommerceJourneyMember } = CommerceJourneyMemberAction;

/** Edits the member whose detail has opened this screen. */
export function CommerceJourneyMemberEdit() {
  const { member, brands } = useSlice(commerceJourneyMember);
  return (
    member && <MemberEditForm member={member} brands={brands} save={updateCommerceJourneyMember} />
  );
}

export const journeyMemberEditScene = scene({
  key: 'commerceJourneyMemberEdit',
  title: '修改会员信息',
  screen: CommerceJourneyMemberEdit,
});
