import type { Reducer } from 'redux';
import { MemberAction } from '../guide_data/guide_actions';
import type { MemberListRow, MemberProfile } from './member_records';

const savedRow = (row: MemberListRow, { name, birthday, baby_birthday }: MemberProfile) => ({
  ...row,
  name,
  // The form also carries the day that showed before.
  ...(birthday && birthday !== baby_birthday?.slice(0, 10) && { baby_birthday: birthday }),
});

/** A list of members that shows at once what was corrected in a profile. */
export const withSavedRows =
  <State extends { records: MemberListRow[] }>(list: Reducer<State, any>): Reducer<State, any> =>
  (before, action) => {
    const state = list(before, action);
    const saved: MemberProfile | undefined =
      action.type === MemberAction.updateMemberDone.type ? action.member : undefined;
    if (!saved) return state;
    const records = state.records.map((row) =>
      row.member_no === saved.member_no ? savedRow(row, saved) : row,
    );
    return { ...state, records };
  };
