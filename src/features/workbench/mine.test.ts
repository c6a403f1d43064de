/*
 * Drives `minePart` through a store against a played back-end, and checks how two separate loads
 * share one slice. `loadMine` brings the counters and `getStaffsLogo` the member and retailer, and
 * the outcome of either one changes `loaded`.
 */
import { expect, test } from 'vitest';
import { holdRequests, playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { MineActions, minePart } from './mine';

function mineStore() {
  const store = createMiniAppStore(minePart);
  return { store, slice: () => store.getState().mine };
}

const statistic = 'GET /gbj/api/global_backend/velora/statistic.json';
const boss = { phone: '13800000000', code: 'hebei001' };

test('a counter whose number is missing in the answer shows 0', async () => {
  // `qfb` and `purchase_count` are absent and `view_count` is null. Both cases fall back to 0
  // through `withDefault`.
  playHost({ answers: { [statistic]: () => ({ special_package_count: 4, view_count: null }) } });
  const { store, slice } = mineStore();
  store.dispatch(MineActions.loadMine({ org_code: 'hebei001' }));
  await expect.poll(() => slice().loaded).toBe(true);
  expect(slice().tranOptions.map((option: any) => [option.label, option.number])).toEqual([
    ['产品包', 4],
    ['栖枫币', 0],
    ['已购买', 0],
    ['最近浏览', 0],
  ]);
});

test('the page stays refreshing until the logo arrives, even if the counters are there', async () => {
  const { backend } = playHost({
    answers: {
      'GET /staffs/query_member_and_retailer.json': () => ({ retailer: { logo: 'logo-1' } }),
    },
  });
  const answerLogo = holdRequests(backend, /query_member_and_retailer/);
  const { store, slice } = mineStore();
  store.dispatch(MineActions.loadMine({ org_code: 'hebei001' }));
  store.dispatch(MineActions.getStaffsLogo(boss));
  // The counters are there, but the logo's request is still held. GETSTAFFSLOGO set `refreshing`,
  // and the end of the other load must not clear it.
  await expect.poll(() => slice().loading).toBe(false);
  expect(slice().refreshing).toBe(true);
  answerLogo();
  await expect.poll(() => slice().refreshing).toBe(false);
  expect(slice().staffsInfo).toMatchObject({ retailer: { logo: 'logo-1' } });
});

test('the counters stay when the logo fails to load', async () => {
  const { backend } = playHost();
  const { store, slice } = mineStore();
  store.dispatch(MineActions.loadMine({ org_code: 'hebei001' }));
  await expect.poll(() => slice().loaded).toBe(true);
  // Taken before the failure, to compare the same counters after it.
  const { tranOptions } = slice();
  backend.network = 'fail';
  store.dispatch(MineActions.getStaffsLogo(boss));
  await expect.poll(() => slice().error).toBeTruthy();
  // A failed logo resets `loaded` although the counters are still there, so `loaded` alone doesn't
  // tell whether there is something to show.
  expect(slice()).toMatchObject({ loaded: false, refreshing: false, tranOptions });
});
