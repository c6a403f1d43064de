import type { Reducer } from 'redux';
import type { AnyAction } from '#store/actions.ts';
import { isSameId } from '#store/answer.ts';
import { MemberAction } from './member_actions';
import type { MemberListRow, MemberProfile } from './member_records';

/** Wraps the reducer of a list of members, so that the list shows the changes when a profile is edited. */
export const withEditedProfiles =
  <State extends { records: MemberListRow[] }>(
    reduceList: Reducer<State, AnyAction>,
  ): Reducer<State, AnyAction> =>
  (before, action) => {
    const state = reduceList(before, action);
    if (action.type !== MemberAction.updateMemberDone.type || !action.member) return state;
    const { member_no, name, birthday, baby_birthday } = action.member as MemberProfile;
    // The form saves the baby's birthday as `birthday`, but the lists show the field `baby_birthday`.
    const withChanges = (row: MemberListRow) =>
      isSameId(row.member_no, member_no)
        ? { ...row, name, baby_birthday: birthday ?? baby_birthday ?? '' }
        : row;
    return { ...state, records: state.records.map(withChanges) };
  };
