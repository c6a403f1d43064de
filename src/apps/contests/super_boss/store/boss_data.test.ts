import { expect, test } from 'vitest';
import { memberPartWith } from '#features/member_profiles/member.ts';
import { MemberAction } from '#features/member_profiles/member_actions.ts';
import { shortMembersPart } from '#features/member_profiles/member_list.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { AwardAction, acquiredCustomers, bossDataPart } from './boss_data';

test('the first kind of awards is loaded by default, and further pages keep the kind', async () => {
  const { requests } = playHost({
    answers: {
      'GET /members/award_types_cfg.json': () => ['cycle_buy', 'new_customer'],
      'GET /members/award_details.json': ({ query }) => ({ items: [{ id: query.page }], total: 2 }),
      'GET /members/award.json': () => ({ result: { amount: 12 } }),
    },
  });
  const store = createMiniAppStore(bossDataPart);
  const awards = () => store.getState().awards;
  store.dispatch(AwardAction.loadAwards(undefined, 'yesterday'));
  await expect.poll(() => awards().loaded).toBe(true);
  expect(awards()).toMatchObject({
    key: 'cycle_buy',
    keys: ['cycle_buy', 'new_customer'],
    stat: { amount: 12 },
  });
  store.dispatch(AwardAction.loadMoreAwards(awards().key, awards().type, 2));
  await expect.poll(() => awards().records).toEqual([{ id: '1' }, { id: '2' }]);
  store.dispatch(AwardAction.refreshAwards(awards().key, awards().type));
  await expect.poll(() => awards().refreshed).toBe(true);
  expect(awards().keys).toHaveLength(2);
  const paths = requests.map(({ path }) => path);
  expect(paths.filter((path) => path.includes('award_types_cfg'))).toHaveLength(1);
  // The back-end calls the period `award_key`, and the kind of awards `award_type`.
  expect(paths).toContain(
    '/members/award_details.json?award_key=yesterday&award_type=cycle_buy&limit=20&page=2',
  );
});

test('the new customers of a period are the first record of the answer', async () => {
  playHost({ answers: { 'GET /members/acquire_customers.json': () => [{ total: 7 }] } });
  const store = createMiniAppStore(bossDataPart);
  store.dispatch(acquiredCustomers.load({ startDate: '2026-01-01', endDate: '2026-01-31' }));
  await expect.poll(() => store.getState().guideInfo.result).toEqual({ total: 7 });
});

test('a short list of members loads five at a time, and `resetParams` empties it without a request', async () => {
  const url = '/members/operate_new_members.json';
  const answers = { [`GET ${url}`]: () => ({ items: [{ member_no: '1' }], total: 1 }) };
  const { requests } = playHost({ answers });
  const store = createMiniAppStore(shortMembersPart);
  const members = () => store.getState().members;
  store.dispatch(MemberAction.loadMembers(url));
  await expect.poll(() => members().records).toHaveLength(1);
  const resetParams = true;
  store.dispatch(MemberAction.refreshMembers(url, {}, undefined, resetParams));
  await new Promise((done) => setTimeout(done, 50));
  expect(members()).toMatchObject({ loaded: false, refreshing: false, records: [] });
  expect(requests.map(({ path }) => path)).toEqual([`${url}?page=1&limit=5`]);
});

test('`taskCount` limits the tasks that are loaded with a member', async () => {
  const { backend, requests } = playHost({ user: 'guide' });
  const store = createMiniAppStore(memberPartWith({ taskCount: 3 }));
  store.dispatch(MemberAction.loadMember(String(backend.db.world.members[0]!.id)));
  await expect.poll(() => store.getState().member.loadingDetail).toBe(false);
  const { path } = requests.find((one) => one.path.includes('member_tasks'))!;
  expect(path).toContain('limit=3');
});
