/*
 * Edits the open member by passing the slice's record and brands to the form, with `updateMember`
 * as its save action. Nothing is drawn while there is no record.
 */
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { MemberEditForm } from './MemberEditForm';
import { member } from './member';
import { MemberAction } from './member_actions';

/** Edits the member whose profile is open. */
export function MemberEditScreen() {
  const { record, brands } = useSlice(member);
  return (
    record && <MemberEditForm member={record} brands={brands} save={MemberAction.updateMember} />
  );
}

export const memberEditScene = scene({
  key: 'memberEdit',
  title: '校正会员信息',
  screen: MemberEditScreen,
});
