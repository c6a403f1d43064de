/*
 * Runs the month target actions through a real store against a played host, and checks what ends
 * up in the state and what was sent. The tests cover loading, saving and the paged log. Answers
 * arrive asynchronously, so results are polled, while effects of the dispatch itself are checked
 * right after it. Setting `backend.network` makes the following requests fail or work again.
 */
import { expect, test } from 'vitest';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { MonthTargetAction, monthTargetPart } from './month_target';

/**
 * `state` is a function because each check needs the current state, not a snapshot from the start.
 */
function createTargetStore() {
  const store = createMiniAppStore(monthTargetPart);
  return { store, state: () => store.getState() };
}

/**
 * `as const` keeps "sales" a literal, as `TargetKind` requires.
 */
const query = { type: 'sales' as const, year_month: '202405', org_code: 'hebei001' };

test('a missing target is 0, a target without a shop is left out, and the callback finds the rows in the store', async () => {
  // The index of a value becomes the code of its shop. Six entries are answered, and the one
  // without a shop is dropped, which leaves five rows.
  const values = [null, undefined, 0, '', 1200];
  playHost({
    answers: {
      'GET /sales_breakdown/:org/targets.json': () => [
        { value: 7 },
        ...values.map((value, code) => ({ shop: { code }, value })),
      ],
    },
  });
  const { store, state } = createTargetStore();
  let storedValues: number[] = [];
  // Reads the store at the moment of the call. If it ran before the rows were stored, it would
  // record an empty list and the poll below would fail.
  const callbackFn = () => {
    storedValues = state().monthTarget.records.map(({ value }: any) => value);
  };
  store.dispatch(MonthTargetAction.loadMonthTarget({ params: query, callbackFn }));
  await expect.poll(() => storedValues).toEqual([0, 0, 0, 0, 1200]);
});

test('targets are saved for their month; the error of a failed save stays until the next save', async () => {
  const { backend, requests } = playHost();
  const { store, state } = createTargetStore();
  const save = (value: number) => {
    const shops = [{ code: 'S001', value }];
    store.dispatch(MonthTargetAction.setMonthTarget({ params: { ...query, shops } }));
  };
  // The played back-end refuses a negative target and names the shop in its message.
  save(-1);
  await expect.poll(() => state().monthOperate.error).toBe('禾贝文新店的指标值不正确');
  // `arrayContaining`, because the targets of the other shops are sent as well.
  expect(requests.at(-1)).toMatchObject({
    path: '/sales_breakdown/202405/batch_update_targets.json',
    body: { type: 'sales', shops: expect.arrayContaining([{ code: 'S001', value: -1 }]) },
  });
  // Loads between the two saves, to show that a successful load leaves the error of the save
  // alone.
  store.dispatch(MonthTargetAction.loadMonthTarget({ params: query }));
  await expect.poll(() => state().monthTarget.loaded).toBe(true);
  expect(state().monthOperate.error).toBeTruthy();
  save(500);
  await expect.poll(() => state().monthOperate.loaded).toBe(true);
  expect(state().monthOperate.error).toBe(null);
  // A failed repeat doesn't count as saved.
  backend.network = 'fail';
  // The save before has left `loaded` true, so the failure has to set it back to false.
  save(500);
  await expect.poll(() => state().monthOperate.error).toBeTruthy();
  expect(state().monthOperate.loaded).toBe(false);
});

test('the log keeps its entries when the next page fails', async () => {
  const { backend } = playHost();
  const { store, state } = createTargetStore();
  const log = () => state().monthTargetHistory;
  // With 5 entries a page, the length of the list tells how many pages it holds.
  const page = (number: number) => ({ params: { org_code: 'hebei001', page: number, limit: 5 } });
  store.dispatch(MonthTargetAction.loadTargetHistory(page(1)));
  await expect.poll(() => log().records.length).toBe(5);
  // The next check runs before any answer can arrive, so it sees the state set by the dispatch.
  store.dispatch(MonthTargetAction.loadMoreTargetHistory(page(2)));
  // In this list `loaded` is false until the requested page has arrived.
  expect(log()).toMatchObject({ loaded: false, loadingMore: true, page: 2 });
  await expect.poll(() => log().records.length).toBe(10);

  backend.network = 'fail';
  store.dispatch(MonthTargetAction.loadMoreTargetHistory(page(3)));
  await expect.poll(() => log().error).toBeTruthy();
  expect(log()).toMatchObject({ loaded: false, loadingMore: false });
  expect(log().records).toHaveLength(10);

  backend.network = 'ok';
  // A refresh replaces the entries instead of adding to them: 10 become 5, and the error of the
  // failed page is gone.
  store.dispatch(MonthTargetAction.refreshTargetHistory(page(1)));
  await expect.poll(() => log().loaded).toBe(true);
  expect(log()).toMatchObject({ error: null, page: 1 });
  expect(log().records).toHaveLength(5);
});
