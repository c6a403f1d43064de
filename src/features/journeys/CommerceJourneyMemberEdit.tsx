import { useDispatch } from 'react-redux';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { MemberEdit } from '../member_profiles/MemberEditScreen';
import { CommerceJourneyMemberAction } from './journey_actions';
import { commerceJourneyMember } from './journey_members';

/** Corrects the journey member whose detail is open below. */
export function CommerceJourneyMemberEdit() {
  const dispatch = useDispatch();
  const { member, brands, updating, saved } = useSlice({ commerceJourneyMember });
  return (
    <MemberEdit
      {...{ record: member, brands, updating, saved }}
      onSave={(edited) => dispatch(CommerceJourneyMemberAction.updateCommerceJourneyMember(edited))}
    />
  );
}

export const journeyMemberEditScene = scene({
  key: 'commerceJourneyMemberEdit',
  title: '修改会员信息',
  screen: CommerceJourneyMemberEdit,
});
