import { LoadingView } from '#components/loading/LoadingView.tsx';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { MemberAction } from '../guide_data/guide_actions';
import { MemberEditForm } from './MemberEditForm';
import { member } from './member';

/** Corrects the member whose profile is open below. */
export function MemberEditScreen() {
  const { record, brands } = useSlice({ member });
  if (!record) return <LoadingView />;
  return <MemberEditForm member={record} brands={brands} save={MemberAction.updateMember} />;
}

export const memberEditScene = scene({
  key: 'memberEdit',
  title: '校正会员信息',
  screen: MemberEditScreen,
});
