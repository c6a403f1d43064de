/*
 * Fills the shared member form from the `commerceJourneyMember` slice and gives it the journeys'
 * own update action to save with. It dispatches no load, so it relies on the detail screen to have
 * asked for the member.
 */
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { MemberEditForm } from '../member_profiles/MemberEditForm';
import { CommerceJourneyMemberAction } from './journey_actions';
import { commerceJourneyMember } from './journey_members';

/** Corrects the journey member whose detail is open below. */
export function CommerceJourneyMemberEdit() {
  const { member, brands } = useSlice({ commerceJourneyMember });
  // The form is mounted only once there is a member to fill it with.
  if (!member) return <LoadingView />;
  const save = CommerceJourneyMemberAction.updateCommerceJourneyMember;
  return <MemberEditForm member={member} brands={brands} save={save} />;
}

export const journeyMemberEditScene = scene({
  key: 'commerceJourneyMemberEdit',
  title: '修改会员信息',
  screen: CommerceJourneyMemberEdit,
});
