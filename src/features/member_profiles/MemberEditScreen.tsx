import { useDispatch } from 'react-redux';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { MemberEditForm } from './MemberEditForm';
import { member } from './member';
import { MemberAction } from './member_actions';

/** Corrects the member whose profile is open below. */
export function MemberEditScreen() {
  const dispatch = useDispatch();
  const store = useSlice(member);
  const { record, brands, request } = store;
  const reload = () => dispatch(MemberAction.loadMember(request?.memberNo as string));
  return (
    <LoadedView store={{ ...store, reload }} isEmpty={!record}>
      {() => <MemberEditForm member={record!} brands={brands} save={MemberAction.updateMember} />}
    </LoadedView>
  );
}

export const memberEditScene = scene({
  key: 'memberEdit',
  title: '校正会员信息',
  screen: MemberEditScreen,
});
