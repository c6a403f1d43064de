/*
 * Checks the defaults of the action creators, then runs stores against a played back-end to see
 * which requests the actions cause.
 */
import { expect, test } from 'vitest';
import { playHost, waitForLateAnswer } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { memberPartWith } from './member';
import { MemberAction } from './member_actions';
import { shortPageMembersPart } from './member_list';

test('by default `params` is empty and `resetParams` is false', () => {
  // `toEqual` ignores keys that are undefined, so the `user: undefined` in the action needs no
  // mention here.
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

test('with short pages members load five at a time, and `resetParams` empties the list without a request', async () => {
  const url = '/members/operate_new_members.json';
  const answers = { [`GET ${url}`]: () => ({ items: [{ member_no: '1' }], total: 1 }) };
  const { requests } = playHost({ answers });
  const store = createMiniAppStore(shortPageMembersPart);
  const members = () => store.getState().members;
  store.dispatch(MemberAction.loadMembers(url));
  // The list must hold a row before the reset, or the empty list below would prove nothing.
  await expect.poll(() => members().records).toHaveLength(1);
  const resetParams = true;
  store.dispatch(MemberAction.refreshMembers(url, {}, undefined, resetParams));
  // A request sent by mistake gets time to show up before the checks.
  await waitForLateAnswer();
  expect(members()).toMatchObject({ loaded: false, refreshing: false, records: [] });
  // The one request is that of the first load. This path isn't among those that `hasShortPages`
  // knows, so the limit of 5 comes from `shortPageMembersPart`.
  expect(requests.map(({ path }) => path)).toEqual([`${url}?page=1&limit=5`]);
});

test('`taskCount` limits the tasks that are loaded with a member', async () => {
  const { backend, requests } = playHost({ user: 'guide' });
  const store = createMiniAppStore(memberPartWith({ taskCount: 3 }));
  store.dispatch(MemberAction.loadMember(String(backend.db.world.members[0]!.id)));
  // Loading sets the flag to true, so false means that the lists, and with them the tasks, have
  // been requested and have settled.
  await expect.poll(() => store.getState().member.loadingDetail).toBe(false);
  const { path } = requests.find((request) => request.path.includes('member_tasks'))!;
  expect(path).toContain('limit=3');
});
