import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { MemberAction } from '../guide_data/guide_actions';
import { MemberEditForm, type MemberEditFormProps } from './MemberEditForm';
import { member } from './member';
import type { EditableMember } from './member_records';

interface MemberEditProps<Member extends EditableMember>
  extends Omit<MemberEditFormProps<Member>, 'member'> {
  record: Member | null;
}

/** The form for the member who is open in the store. */
export function MemberEdit<Member extends EditableMember>({
  record,
  ...form
}: MemberEditProps<Member>) {
  // A form that was left while it was being saved: what it saved belongs into the new one.
  const isReady = useRef(false);
  isReady.current ||= !form.updating;
  if (!record || !isReady.current) return <LoadingView />;
  return <MemberEditForm {...form} member={record} />;
}

/** Corrects the member whose profile is open below. */
export function MemberEditScreen() {
  const dispatch = useDispatch();
  const { record, brands, updating, saved } = useSlice({ member });
  return (
    <MemberEdit
      {...{ record, brands, updating, saved }}
      onSave={(edited) => dispatch(MemberAction.updateMember(edited))}
    />
  );
}

export const memberEditScene = scene({
  key: 'memberEdit',
  title: '校正会员信息',
  screen: MemberEditScreen,
});
