import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { LoadingView } from '../components/LoadingView';
import { MemberAction } from '../guide/guide_actions';
import { scene } from '../shell/router/router';
import { useSlice } from '../store/hooks';
import { MemberEditForm } from './MemberEditForm';
import { member } from './member';

/** Corrects the member whose profile is open below. */
export function MemberEditScreen() {
  const dispatch = useDispatch();
  const { record, brands, updating, saved } = useSlice({ member });
  // A form that was left while it was being saved: what it saved belongs into the new one.
  const isReady = useRef(false);
  isReady.current ||= !updating;
  if (!record || !isReady.current) return <LoadingView />;
  return (
    <MemberEditForm
      member={record}
      brands={brands}
      updating={updating}
      saved={saved}
      onSave={(edited) => dispatch(MemberAction.updateMember(edited))}
    />
  );
}

export const memberEditScene = scene({
  key: 'memberEdit',
  title: '校正会员信息',
  screen: MemberEditScreen,
});
