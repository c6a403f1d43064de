/*
 * Tests two things: how a tile's parameters gain the address and filters of its member list, and
 * how the dashboard kept on the phone is used. The table calls `withMemberList` directly. The
 * later tests dispatch `dashboard.load` on a real store with a played host, so the answers pass
 * through the record readers and the listener that reads AsyncStorage. Answers that never resolve
 * hold a load open, which is when a cached dashboard may show.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { Utils } from '#shell/common/utils.ts';
import { signInAs } from '#shell/testing.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { dashboard, dashboardPart, withMemberList } from './dashboard';

// A `url` found in the fixed lists replaces the tile's own address, while "orders" is in no list
// and keeps its query unsplit. In the last case `keys=age,level` turns those two fields into tag
// lists and "05-01~05-31" into a start and an end. `shop=7` is not among the keys, so it stays in
// the address.
test.each([
  [
    'whose `url` stands for a member list',
    { url: 'menu', params: { url: '/old.json' } },
    { url: '/members/operate_cycle_buys.json' },
  ],
  [
    'without a member list',
    { url: 'orders', params: { url: '/old.json?a=1' } },
    { url: '/old.json?a=1' },
  ],
  [
    'whose `key` stands for a member list',
    { url: 'new_customer', params: { key: 'old_customer' } },
    {
      key: 'old_customer',
      url: '/members/old_members_with_tags.json',
      filterKeys: [],
      filters: { tags: {} },
    },
  ],
  ['with an unknown `key`', { url: 'new_customer', params: { key: 'other' } }, { key: 'other' }],
  [
    'with filters in the address of its member list',
    {
      url: 'new_customer',
      params: {
        url: '/members/all.json?keys=age,level&age=1,2&level=a&birthday=05-01~05-31&shop=7',
      },
    },
    {
      url: '/members/all.json?shop=7',
      filterKeys: ['age', 'level'],
      filters: {
        tags: { age: ['1', '2'], level: ['a'] },
        birthday: { start: '05-01', end: '05-31' },
      },
    },
  ],
])('the parameters of a tile %s', (_, tile, params) => {
  expect(withMemberList(tile).params).toEqual(params);
});

test('missing lists of a template are empty, also in the cached template', async () => {
  signInAs('甲');
  // Covers three gaps: a null group is dropped, a group without `items` gets an empty list, and
  // the `{}` beside this section gets an empty title and list.
  const section = { title: '经营', items: [null, { type: 'group-col-2' }] };
  const answers = {
    'GET /rodoz_areru/dashboard_template.json': () => ({ items: [null, section, {}] }),
    'GET /rodoz_areru/member_totals.json': () => ({}),
  };
  // Creates a new store on each call, so the second template can't be left over from the first
  // load.
  const loadTemplate = async () => {
    const store = createMiniAppStore(dashboardPart);
    store.dispatch(dashboard.load({ useCache: true }));
    await expect.poll(() => store.getState().dashboard.loaded).toBe(true);
    return store.getState().dashboard.result.template;
  };
  const complete = {
    items: [
      { title: '经营', items: [{ type: 'group-col-2', items: [] }] },
      { title: '', items: [] },
    ],
  };
  playHost({ answers });
  expect(await loadTemplate()).toMatchObject(complete);
  // The phone keeps an incomplete template. No answer replaces it, because the totals never arrive.
  await AsyncStorage.setItem('dashboardTemplate', JSON.stringify({ items: [section, {}] }));
  // Replaces only the template in the cache. The owner and the metrics are still those written by
  // the first load, and `readCache` gives null without them.
  playHost({
    answers: { ...answers, 'GET /rodoz_areru/member_totals.json': () => new Promise(() => {}) },
  });
  expect(await loadTemplate()).toMatchObject(complete);
});

test('the cached dashboard shows until the answer comes, but only to the same user', async () => {
  // The host reads this variable at each request, so assigning it later changes the next answer.
  let totals: unknown = { S_BYJR: 1 };
  playHost({
    answers: {
      'GET /rodoz_areru/dashboard_template.json': () => ({ items: [] }),
      'GET /rodoz_areru/member_totals.json': () => totals,
    },
  });
  /** Starts loading, and returns a function that reads the current figure. */
  const openDashboard = () => {
    const store = createMiniAppStore(dashboardPart);
    store.dispatch(dashboard.load({ useCache: true }));
    return () => store.getState().dashboard.result.data?.S_BYJR;
  };
  signInAs('甲');
  await expect.poll(openDashboard()).toBe(1);
  // The saga doesn't wait for the cache to be written, so the test must do so before it opens the
  // dashboard again.
  await expect.poll(() => AsyncStorage.getItem('dashboardData')).toContain('1');

  // Holding the answer back proves that the 1 comes from the cache, and that the later 2 replaces
  // it.
  const newTotals = Promise.withResolvers();
  totals = newTotals.promise;
  const shownFigure = openDashboard();
  await expect.poll(shownFigure).toBe(1);
  newTotals.resolve({ S_BYJR: 2 });
  await expect.poll(shownFigure).toBe(2);

  totals = new Promise(() => {});
  // The cache still names the first user as its owner, so `readCache` returns null for this one.
  signInAs('乙');
  const otherUsersFigure = openDashboard();
  // By then the phone would have read the cached dashboard.
  await Utils.delay(100);
  expect(otherUsersFigure()).toBeUndefined();
});
