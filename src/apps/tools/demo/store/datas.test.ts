import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createMiniAppStore } from '#store/create_store.ts';
import { DataActions, datas } from './datas';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function open() {
  const store = createMiniAppStore(datas);
  return async (action: { type: string }) => {
    store.dispatch(action);
    await vi.advanceTimersByTimeAsync(1000);
    return store.getState().datas;
  };
}

test('pages are loaded one after the other until the list is complete', async () => {
  const after = open();
  const counts = [(await after(DataActions.loadDatas({}))).records.length];
  for (const page of [2, 3, 4]) {
    counts.push((await after(DataActions.loadMoreDatas({ page }))).records.length);
  }
  expect(counts).toEqual([20, 40, 50, 50]);
});

test('a successful refresh after a failed load shows the rows', async () => {
  const after = open();
  expect(await after(DataActions.loadDatas({ q: -1 }))).toMatchObject({
    error: '参数错误',
    loaded: false,
  });
  const state = await after(DataActions.refreshDatas({}));
  expect(state).toMatchObject({ error: null, loaded: true, total: 50 });
  expect(state.records).toHaveLength(20);
});
