import { expect, test, vi } from 'vitest';
import { DataStore } from './data_store';

/** An API whose requests wait until the test answers them. */
function pendingApi() {
  const requests: { params: any; answer(value: unknown): void; fail(error: unknown): void }[] = [];
  const query = (params: any) =>
    new Promise((answer, fail) => {
      requests.push({ params, answer, fail });
    });
  return { query, requests };
}

const rows = (from: number, count: number) => Array.from({ length: count }, (_, i) => from + i);

test('pages are loaded one after the other until the list is complete', async () => {
  const query = vi.fn(async ({ page }: any) => ({
    records: rows((page - 1) * 10, page < 3 ? 10 : 5),
    total: 25,
  }));
  const beforeload = vi.fn();
  const store = DataStore.createArrayStore(
    { list: query },
    {
      queryAction: 'list',
      paged: true,
      pageSize: 10,
      extraParams: (state: any, props: any) => ({ ...state, ...props }),
      events: { beforeload },
    },
  );
  store.connect(() => ({ state: { type: 1 }, props: { shop: 'S' } }));
  await store.load();
  expect(store.read()).toMatchObject({
    items: rows(0, 10),
    total: 25,
    loaded: true,
    hasMore: true,
  });
  // The second call changes nothing, as the next page is already loading.
  await Promise.all([store.next(), store.next()]);
  await store.next();
  // There is no fourth page.
  await store.next();
  expect(store.read()).toMatchObject({ items: rows(0, 25), hasMore: false, loadingMore: false });
  expect(query.mock.calls.map(([params]) => params)).toEqual(
    [1, 2, 3].map((page) => ({ page, limit: 10, type: 1, shop: 'S' })),
  );
  expect(beforeload).toHaveBeenCalledTimes(3);
});

test('the newest load counts, even if an older one answers later', async () => {
  const { query, requests } = pendingApi();
  const store = DataStore.createArrayStore({ query });
  const loads = [store.load(), store.reload()];
  requests[1]!.answer(['new']);
  await loads[1];
  requests[0]!.fail(new Error('late'));
  await loads[0];
  expect(store.read()).toMatchObject({ items: ['new'], loaded: true, loading: false });
  expect(store.read().error).toBeUndefined();
});

test('the answer for a next page is dropped after a refresh', async () => {
  const { query, requests } = pendingApi();
  const store = DataStore.createArrayStore({ query }, { paged: true, pageSize: 1 });
  const loaded = store.load();
  requests[0]!.answer({ items: ['a'], total: 3 });
  await loaded;
  const nextPage = store.next();
  const refreshed = store.refresh();
  expect(store.read()).toMatchObject({ refreshing: true, loadingMore: false, items: ['a'] });
  // During a refresh, no next page is requested.
  store.next();
  requests[2]!.answer({ items: ['A'], total: 3 });
  await refreshed;
  requests[1]!.answer({ items: ['b'], total: 3 });
  await nextPage;
  expect(store.items).toEqual(['A']);
  store.next();
  expect(requests.map(({ params }) => params.page)).toEqual([1, 2, 1, 2]);
});

test('a failure keeps the rows and sets `error`, and the next success clears it', async () => {
  const query = vi.fn();
  const store = DataStore.createArrayStore({ query }, { paged: true, pageSize: 1 });
  query.mockRejectedValueOnce('offline');
  await store.load();
  expect(store.read()).toMatchObject({ error: 'offline', loaded: false, empty: false });
  query.mockResolvedValueOnce({ items: ['a'], total: 2 });
  await store.refresh();
  expect(store.read()).toMatchObject({ error: undefined, loaded: true, refreshing: false });
  const failureWithoutMessage = {};
  query.mockRejectedValueOnce(failureWithoutMessage);
  await store.next();
  expect(store.read()).toMatchObject({
    items: ['a'],
    error: '加载失败',
    loadingMore: false,
    hasMore: true,
  });
  query.mockResolvedValueOnce({ items: ['b'], total: 2 });
  await store.next();
  expect(store.items).toEqual(['a', 'b']);
  expect(query.mock.calls.map(([{ page }]) => page)).toEqual([1, 1, 2, 2]);
});

test('a store without pages keeps the answer unchanged', async () => {
  const query = vi.fn();
  const store = DataStore.createArrayStore({ query });
  const answer = { records: ['a'] };
  query.mockResolvedValueOnce(answer).mockResolvedValueOnce([]);
  await store.load();
  expect(store.items).toBe(answer);
  expect(query).toHaveBeenCalledWith({});
  await store.load();
  expect(store.read()).toMatchObject({ empty: true, hasMore: false });
});
