import { expect, test } from 'vitest';
import { MemberAction } from './member_actions';

test("by default a list of members is loaded without parameters, and a refresh doesn't empty the list", () => {
  expect(MemberAction.loadMembers('/members.json')).toEqual({
    type: 'LOAD_MEMBERS',
    url: '/members.json',
    params: {},
  });
  const user = { id: 1, org: { code: 'HB' } };
  expect(MemberAction.refreshMembers('/members.json', { state: 1 }, user)).toEqual({
    type: 'REFRESH_MEMBERS',
    url: '/members.json',
    params: { state: 1 },
    user,
    resetParams: false,
  });
});
