/*
 * Checks which shop and district are current after scopes load, after a choice, and after a reload
 * that brings another list. Each test starts a store with just the scopes part, answers the two
 * kinds of load ("SHOP" for own shops, "GLOBAL" for districts with their shops) and compares the
 * slice. Choices take effect within the dispatch, whereas answers have to be awaited.
 */
import { expect, test } from 'vitest';
import { type Area, refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { scopesPart } from './scopes';
import { ShopDataActions } from './shop_data_actions';

const { loadScopes, setCurrentShop, setCurrentDistrict, loadLastSalesTime } =
  ShopDataActions.ScopeAction;

/**
 * Returns once loading has ended, whether it succeeded or failed, so tests of errors can use it
 * too. `scopes` reads the state afresh at each call.
 */
async function load(scopeType: string, answers: Area) {
  playHost({ answers });
  const { dispatch, getState } = createMiniAppStore(scopesPart);
  const scopes = () => getState().scopes;
  dispatch(loadScopes(scopeType));
  await expect.poll(() => scopes().loading).toBe(false);
  return { dispatch, scopes };
}

// The shop without a code is dropped before the first one is chosen, so "A" has no previous shop.
test('a shop keeper starts with the first shop that has a code, and can step to its neighbours', async () => {
  const { dispatch, scopes } = await load('SHOP', {
    'GET /shops.json': () => [
      { name: '没有编码的店' },
      ...['A', 'B', 'C'].map((code) => ({ code, name: `${code}店` })),
    ],
  });
  expect(scopes()).toMatchObject({
    loaded: true,
    currentDistrict: null,
    currentShop: { nickname: 'A店' },
    previousShop: undefined,
    nextShop: { code: 'B' },
  });
  dispatch(setCurrentShop({ code: 'C', nickname: 'C店' }));
  expect(scopes()).toMatchObject({ previousShop: { code: 'B' }, nextShop: undefined });
  // A shop outside the list has the index -1. Without the check for that, index + 1 would be 0 and
  // "A" would wrongly appear as the next shop.
  dispatch(setCurrentShop({ code: 'X', nickname: '旧店' }));
  expect(scopes()).toMatchObject({ previousShop: undefined, nextShop: undefined });
});

test('a manager can choose all districts together, and in each district all shops together', async () => {
  const { dispatch, scopes } = await load('GLOBAL', {
    'GET /super_data/global/districts.json': () => [
      { id: 3, nickname: '东区' },
      { id: 5, nickname: '西区' },
    ],
    'GET /super_data/global/shops.json': () => [
      { id: 1, code: 's1', nickname: '一店', parent_id: 3 },
      { id: 2, code: 's2', nickname: '二店', parent_id: 5 },
      { id: 3, code: 's3', nickname: '三店', parent_id: 3 },
    ],
  });
  const { districts } = scopes();
  const choices = districts.map((district: any) => [
    district.nickname,
    district.code,
    district.shops.map((shop: any) => shop.code),
  ]);
  expect(choices).toEqual([
    // The entry for all shops has no code.
    ['全部分区', '3,5', [null, 's1', 's2', 's3']],
    ['东区', 3, [null, 's1', 's3']],
    ['西区', 5, [null, 's2']],
  ]);
  expect(scopes()).toMatchObject({
    currentShop: { nickname: '全部门店' },
    nextShop: { code: 's1' },
  });
  // Index 2 is 西区, because the entry for all districts comes first. Its neighbours are now sought
  // among its own shops, so "s2" follows, not "s1".
  dispatch(setCurrentDistrict(districts[2]));
  expect(scopes()).toMatchObject({
    currentShop: { nickname: '西区全部门店', code: null },
    previousShop: undefined,
    nextShop: { code: 's2' },
  });
});

// Each row holds the codes of the second answer, the shop picked while it loads, and the expected
// outcome. Without a pick, the new first shop "N" wins, even though "B" was chosen before the
// reload. A picked "B" stays if the new answer has it; otherwise "N" replaces it.
test.each([
  [['N', 'A', 'B'], undefined, 'N'],
  [['N', 'A', 'B'], 'B', 'B'],
  [['N', 'A'], 'B', 'N'],
  [[], 'B', '您没有可管理的门店'],
])(
  'the first shop is chosen at once while the shops load again; the answer %j after the choice of %s leads to %s',
  async (codes, choice, result) => {
    // Read at each request, so the reload below gets the row's codes.
    let answer = ['A', 'B'];
    const { dispatch, scopes } = await load('SHOP', {
      'GET /shops.json': () => answer.map((code) => ({ code })),
    });
    dispatch(setCurrentShop({ code: 'B', nickname: 'B店' }));
    answer = codes;
    dispatch(loadScopes('SHOP'));
    // Checked without waiting: the dispatch itself goes back to the first shop of the earlier
    // list.
    expect(scopes().currentShop.code).toBe('A');
    if (choice) dispatch(setCurrentShop({ code: choice, nickname: '' }));
    await expect.poll(() => scopes().loading).toBe(false);
    // An empty answer resets the current shop to null, so the error is compared instead.
    expect(scopes().currentShop?.code ?? scopes().error).toBe(result);
  },
);

// The two kinds of user load from different paths, so both are answered with an empty list. In the
// global case districts may exist, but without shops there is still nothing to select.
test.each(['SHOP', 'GLOBAL'])('a user without shops (%s) gets a message', async (scopeType) => {
  const { scopes } = await load(scopeType, {
    'GET /shops.json': () => [],
    'GET /super_data/global/shops.json': () => [],
  });
  expect(scopes()).toMatchObject({ loaded: false, error: '您没有可管理的门店' });
});

test('a failure without a message shows a general one', async () => {
  const { scopes } = await load('SHOP', { 'GET /shops.json': () => refuse(400, '') });
  expect(scopes().error).toMatch('获取数据失败');
});

test("the time of the last sale is cleared while another shop's time is loading", async () => {
  const { dispatch, scopes } = await load('GLOBAL', {});
  // Neither query has a district, so the shop code alone decides whether the time belongs to the
  // same scope.
  dispatch(loadLastSalesTime({ shopCode: 'S001' }));
  await expect.poll(() => scopes().lastSalesTime).toBeTruthy();
  dispatch(loadLastSalesTime({ shopCode: 'S002' }));
  // No polling here, since the old time must be gone as soon as the second load is dispatched,
  // before its answer comes.
  expect(scopes().lastSalesTime).toBeNull();
});
