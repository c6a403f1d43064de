/*
 * Wraps the reducer of a member list: the list handles an action first, then a finished save
 * writes the name and birthday into the rows with the saved member number.
 */
import type { Reducer } from 'redux';
import type { AnyAction } from '#store/actions.ts';
import { isSameId } from '#store/answer.ts';
import { MemberAction } from './member_actions';
import type { MemberListRow, MemberProfile } from './member_records';

/** Shows what was corrected in a profile in a list of members too. */
export const withSavedRows =
  <State extends { records: MemberListRow[] }>(
    list: Reducer<State, AnyAction>,
  ): Reducer<State, AnyAction> =>
  (before, action) => {
    const state = list(before, action);
    // A save that failed ends without a member, and then the rows stay as they are.
    if (action.type !== MemberAction.updateMemberDone.type || !action.member) return state;
    const { member_no, name, birthday, baby_birthday } = action.member as MemberProfile;
    const correct = (row: MemberListRow) =>
      isSameId(row.member_no, member_no)
        ? { ...row, name, baby_birthday: birthday ?? baby_birthday }
        : row;
    return { ...state, records: state.records.map(correct) };
  };
