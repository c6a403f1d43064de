import { useDispatch } from 'react-redux';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { MemberEditForm } from '#features/member_profiles/MemberEditForm.tsx';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { CommerceJourneyMemberAction, type MemberQuery } from './journey_actions';
import { commerceJourneyMember } from './journey_members';

const { loadCommerceJourneyMember, updateCommerceJourneyMember: save } =
  CommerceJourneyMemberAction;

/** Corrects the journey member whose detail is open below. */
export function CommerceJourneyMemberEdit() {
  const dispatch = useDispatch();
  const store = useSlice(commerceJourneyMember);
  const { member, brands, request } = store;
  const reload = () => dispatch(loadCommerceJourneyMember(request as unknown as MemberQuery));
  return (
    <LoadedView store={{ ...store, reload }} isEmpty={!member}>
      {() => <MemberEditForm member={member!} brands={brands} save={save} />}
    </LoadedView>
  );
}

export const journeyMemberEditScene = scene({
  key: 'commerceJourneyMemberEdit',
  title: '修改会员信息',
  screen: CommerceJourneyMemberEdit,
});
