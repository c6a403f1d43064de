import type { Reducer } from 'redux';
import type { AnyAction } from '#store/actions.ts';
import { isSameId } from '#store/answer.ts';
import { MemberAction } from './member_actions';
import type { MemberListRow, MemberProfile } from './member_records';

const savedRow = (row: MemberListRow, { name, birthday, baby_birthday }: MemberProfile) => ({
  ...row,
  name,
  // The form also carries the day that showed before.
  ...(birthday && birthday !== baby_birthday?.slice(0, 10) && { baby_birthday: birthday }),
});

const loadedRow = (
  row: MemberListRow,
  { name = row.name, baby_birthday = row.baby_birthday }: MemberProfile,
) => ({ ...row, name, baby_birthday: baby_birthday ?? '' });

/** A list of members that shows at once what was corrected in a profile, and what one says that was opened. */
export const withSavedRows =
  <State extends { records: MemberListRow[] }>(
    list: Reducer<State, AnyAction>,
  ): Reducer<State, AnyAction> =>
  (before, action) => {
    const state = list(before, action);
    const saved = action.type === MemberAction.updateMemberDone.type && action.member;
    const loaded = action.type === MemberAction.loadMemberDone.type && action.record;
    if (!saved && !loaded) return state;
    const known = (saved || loaded) as MemberProfile;
    const rowOf = saved ? savedRow : loadedRow;
    const records = state.records.map((row) =>
      isSameId(row.member_no, known.member_no) ? rowOf(row, known) : row,
    );
    return { ...state, records };
  };
