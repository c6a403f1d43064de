/*
 * Tests loading, paging and refreshing of the sample list through a real store. Fake timers
 * replace the API's delay of one second.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createMiniAppStore } from '#store/create_store.ts';
import { DataActions, datas } from './datas';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function open() {
  const store = createMiniAppStore(datas);
  return async (action: { type: string }) => {
    store.dispatch(action);
    // Matches the delay in `DataApi.query`. The async variant also lets pending promises run, so
    // the answer is in the store before the state is read.
    await vi.advanceTimersByTimeAsync(1000);
    return store.getState().datas;
  };
}

test('pages are loaded one after the other until the list is complete', async () => {
  const send = open();
  const counts = [(await send(DataActions.loadDatas({}))).records.length];
  for (const page of [2, 3, 4]) {
    counts.push((await send(DataActions.loadMoreDatas({ page }))).records.length);
  }
  // The 50 rows come as 20, 20 and 10. Page 4 is past the end and adds nothing.
  expect(counts).toEqual([20, 40, 50, 50]);
});

test('a refresh after a failed load brings the rows', async () => {
  const send = open();
  // The sample API refuses a negative `q`.
  expect(await send(DataActions.loadDatas({ q: -1 }))).toMatchObject({
    error: '参数错误',
    loaded: false,
  });
  const state = await send(DataActions.refreshDatas({}));
  expect(state).toMatchObject({ error: null, loaded: true, total: 50 });
  expect(state.records).toHaveLength(20);
});
