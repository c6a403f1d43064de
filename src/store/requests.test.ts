import { delay, put, take } from 'redux-saga/effects';
import { expect, test, vi } from 'vitest';
import type { Page } from '#shell/common/page.ts';
import { type AnyAction, actionGroup, allFields, args, fields, noFields } from './actions';
import { createMiniAppStore } from './create_store';
import { listener } from './listener';
import { loadListeners } from './load_listeners';
import { listSlice, recordSlice } from './loaded_slices';
import { requestListener } from './requests';

const Months = actionGroup({
  loadMonth: fields('month'),
  loadMonthDone: fields('result'),
  loadMonthFail: fields('error'),
  refreshMonth: fields('month'),
  refreshMonthDone: fields('result'),
});

const Goods = actionGroup({
  loadGoods: fields('word'),
  loadGoodsDone: fields('records', 'total'),
  loadGoodsFail: fields('error'),
  refreshGoods: fields('word'),
  refreshGoodsDone: fields('records', 'total'),
  loadMoreGoods: fields('word', 'page'),
  loadMoreGoodsDone: fields('records', 'total'),
});

/** A back-end that answers when the test calls `answer` or `fail`. */
function backend() {
  const requests: { query: any; answer: (value: any) => void; fail: (error: any) => void }[] = [];
  const call = (query: any) =>
    new Promise<any>((answer, fail) => void requests.push({ query, answer, fail }));
  return { requests, call };
}

const settled = () => new Promise((done) => setTimeout(done));

test('the types of requests and slices follow from the actions', () => {
  interface Memo {
    id: number;
  }
  const Memos = actionGroup({
    loadMemos: (shopId: string) => ({ shopId }),
    loadMemosDone: allFields<Page<Memo>>(),
    loadMemosFail: fields('error'),
  });
  const query = async (_: { shop_id: string }): Promise<Page<Memo>> => ({ records: [], total: 0 });
  // @ts-expect-error the action has `shopId` instead
  loadListeners(Memos, 'Memos', { call: query, pageSize: 20 });
  const call = ({ shopId }: { shopId: string }) => query({ shop_id: shopId });
  // @ts-expect-error only with a page size `loadMemosDone` gets `records` and `total`
  loadListeners(Memos, 'Memos', { call });
  loadListeners(Memos, 'Memos', { call, pageSize: 20 });
  const memos = listSlice(Memos, 'Memos');
  const first: Memo | undefined = memos(undefined, { type: '' }).records[0];
  // @ts-expect-error the rows are memos
  const other: string | undefined = memos(undefined, { type: '' }).records[0];
  expect([first, other]).toEqual([undefined, undefined]);
});

test('action creators with plain arguments get the answer or the error message', async () => {
  const Ranks = actionGroup({
    loadTarget: (shopId?: number) => ({ shopId }),
    loadTargetDone: args('data'),
    loadTargetFail: args('error'),
    loadSales: args('day'),
    loadSalesDone: fields('data', 'day'),
    loadSalesFail: args('error'),
    loadRanks: args('word'),
    loadRanksDone: (page: Page<string>) => page,
    loadRanksFail: args('error'),
  });
  const call = async ({ shopId }: { shopId?: number }) => {
    if (!shopId) throw { message: '没有门店' };
    return { sales: 3 };
  };
  const store = createMiniAppStore({
    reducers: {
      target: recordSlice(Ranks, 'Target', { field: 'data' }),
      ranks: listSlice(Ranks, 'Ranks'),
      sales: (state = null, action: AnyAction) =>
        action.type === 'LOAD_SALES_DONE' ? action : state,
    },
    listeners: [
      ...loadListeners(Ranks, 'Target', { call }),
      ...loadListeners(Ranks, 'Ranks', { call: async () => ['a', 'b'], pageSize: 2 }),
      ...loadListeners(Ranks, 'Sales', {
        call: async () => 5,
        done: (data, { day }) => ({ data, day }),
      }),
    ],
  });
  store.dispatch(Ranks.loadTarget(7));
  store.dispatch(Ranks.loadRanks());
  store.dispatch(Ranks.loadSales('today'));
  await settled();
  expect(store.getState()).toMatchObject({
    target: { data: { sales: 3 } },
    ranks: { records: ['a', 'b'], total: 2 },
    sales: { data: 5, day: 'today' },
  });
  store.dispatch(Ranks.loadTarget());
  await settled();
  expect(store.getState().target.error).toBe('没有门店');
});

function prepareMonths() {
  const server = backend();
  const listeners = loadListeners(Months, 'Month', { call: server.call });
  const store = createMiniAppStore({
    reducers: { month: recordSlice(Months, 'Month') },
    listeners,
  });
  return { ...server, store, month: () => store.getState().month };
}

function prepareGoods() {
  const server = backend();
  const listeners = loadListeners(Goods, 'Goods', { call: server.call, pageSize: 2 });
  const store = createMiniAppStore({
    reducers: { goods: listSlice(Goods, 'Goods') },
    listeners,
  });
  return { ...server, store, list: () => store.getState().goods };
}

test('a late answer for an earlier month does not replace the newer month', async () => {
  const { store, requests, month } = prepareMonths();
  store.dispatch(Months.loadMonth({ month: '2026-10' }));
  store.dispatch(Months.loadMonth({ month: '2026-11' }));
  expect(requests.map(({ query }) => query.month)).toEqual(['2026-10', '2026-11']);
  requests[1]!.answer('November');
  await settled();
  requests[0]!.answer('October');
  await settled();
  expect(month()).toMatchObject({ result: 'November', loading: false, loaded: true });
});

test('a failure for an earlier month does not end the loading of the newer month', async () => {
  const { store, requests, month } = prepareMonths();
  store.dispatch(Months.loadMonth({ month: '2026-10' }));
  store.dispatch(Months.loadMonth({ month: '2026-11' }));
  requests[0]!.fail({ message: '网络不给力' });
  await settled();
  expect(month()).toMatchObject({ loading: true, error: null });
});

test('`onSuccess` finds the answer in the store, and does not run for an outdated answer', async () => {
  const server = backend();
  const found: string[] = [];
  const listeners = loadListeners(Months, 'Month', {
    call: server.call,
    onSuccess: (answer) => void found.push(`${answer}: ${store.getState().month.result}`),
  });
  const store = createMiniAppStore({
    reducers: { month: recordSlice(Months, 'Month') },
    listeners,
  });
  for (const month of ['1', '2', '3']) store.dispatch(Months.loadMonth({ month }));
  server.requests[0]!.answer('old');
  server.requests[1]!.fail({ message: '' });
  server.requests[2]!.answer('new');
  await settled();
  expect(found).toEqual(['new: new']);
});

test.each([
  ['an answer', true, 'refresh 2026-11'],
  ['a failure', false, 'failed: 网络不给力'],
])('after %s its callback runs, which can be a generator', async (_, succeeds, step) => {
  const steps: string[] = [];
  const store = createMiniAppStore({
    reducers: {},
    listeners: [
      requestListener({
        on: Months.loadMonth,
        call: async () => {
          if (!succeeds) throw { message: '网络不给力' };
        },
        done: () => Months.loadMonthDone({}),
        fail: ({ message }) => Months.loadMonthFail({ error: message }),
        *onSuccess(_answer, { month }) {
          yield put(Months.refreshMonth({ month }));
        },
        onFailure: ({ message }) => void steps.push(`failed: ${message}`),
      }),
      listener(Months.refreshMonth, function* ({ month }: any) {
        steps.push(`refresh ${month}`);
      }),
    ],
  });
  store.dispatch(Months.loadMonth({ month: '2026-11' }));
  await settled();
  expect(steps).toEqual([step]);
});

test('the answer of a refresh also ends an earlier load', async () => {
  const { store, requests, month } = prepareMonths();
  store.dispatch(Months.loadMonth({ month: '2026-10' }));
  store.dispatch(Months.refreshMonth({ month: '2026-10' }));
  requests[1]!.answer('new');
  requests[0]!.answer('old');
  await settled();
  expect(month()).toMatchObject({ result: 'new', loading: false, refreshing: false, loaded: true });
});

test('a refresh after a failed load shows the data', async () => {
  const { store, requests, month } = prepareMonths();
  store.dispatch(Months.loadMonth({ month: '2026-10' }));
  requests[0]!.fail({ message: '网络不给力' });
  await settled();
  expect(month()).toMatchObject({ error: '网络不给力', loaded: false });
  store.dispatch(Months.refreshMonth({ month: '2026-10' }));
  requests[1]!.answer('data');
  await settled();
  expect(month()).toMatchObject({ error: null, loaded: true, result: 'data' });
});

test('a failure without a message gets a general message', async () => {
  const { store, requests, month } = prepareMonths();
  store.dispatch(Months.loadMonth({}));
  requests[0]!.fail({ message: '' });
  await settled();
  expect(month().error).toBe('获取数据失败，请截屏反馈技术支持.');
});

test('the rows of the next page are added to the list', async () => {
  const { store, requests, list } = prepareGoods();
  store.dispatch(Goods.loadGoods({ word: '奶粉' }));
  expect(requests[0]!.query).toMatchObject({ word: '奶粉', page: 1, limit: 2 });
  // Some back-ends name the rows `items`.
  requests[0]!.answer({ items: ['a', 'b'], total: 3 });
  await settled();
  store.dispatch(Goods.loadMoreGoods({ word: '奶粉', page: 2 }));
  expect(list()).toMatchObject({ loadingMore: true, page: 2 });
  requests[1]!.answer({ records: ['c'], total: 3 });
  await settled();
  expect(list()).toMatchObject({ records: ['a', 'b', 'c'], total: 3, loadingMore: false });
});

const loadNextPage = Goods.loadMoreGoods({ word: '奶粉', page: 2 });

test.each([
  ['requested before a new search', [loadNextPage, Goods.loadGoods({ word: '尿裤' })]],
  ['requested during a refresh', [Goods.refreshGoods({ word: '奶粉' }), loadNextPage]],
])('a next page %s is not added to the new rows', async (_, actions) => {
  const { store, requests, list } = prepareGoods();
  store.dispatch(Goods.loadGoods({ word: '奶粉' }));
  requests[0]!.answer({ records: ['old1', 'old2'], total: 9 });
  await settled();
  for (const action of actions) store.dispatch(action);
  const nextPage = requests.find(({ query }) => query.page === 2)!;
  const newRows = requests.findLast(({ query }) => query.page === 1)!;
  newRows.answer({ records: ['new'], total: 1 });
  await settled();
  nextPage.answer({ records: ['old3', 'old4'], total: 9 });
  await settled();
  expect(list()).toMatchObject({ records: ['new'], total: 1, page: 1, loadingMore: false });
});

test('a list returns to its last loaded page if the next page fails', async () => {
  const { store, requests, list } = prepareGoods();
  store.dispatch(Goods.loadGoods({}));
  requests[0]!.answer({ records: ['a', 'b'], total: 4 });
  await settled();
  store.dispatch(Goods.loadMoreGoods({ page: 2 }));
  requests[1]!.fail({ message: '网络不给力' });
  await settled();
  expect(list()).toMatchObject({ page: 1, records: ['a', 'b'], error: '网络不给力' });
});

test('a list returns to its last loaded page if a failed refresh has interrupted the next page', async () => {
  const { store, requests, list } = prepareGoods();
  store.dispatch(Goods.loadGoods({}));
  requests[0]!.answer({ records: ['a', 'b'], total: 4 });
  await settled();
  store.dispatch(Goods.loadMoreGoods({ page: 2 }));
  store.dispatch(Goods.refreshGoods({}));
  requests[1]!.answer({ records: ['c', 'd'], total: 4 });
  requests[2]!.fail({ message: '网络不给力' });
  await settled();
  expect(list()).toMatchObject({ page: 1, records: ['a', 'b'], failed: 'refresh' });
});

test('a list that stays while it is loaded again keeps only the pages that are requested', () => {
  const reduce = listSlice(Goods, 'Goods', { pageSize: 2, keepOnLoad: true });
  const afterTwoPages = [
    Goods.loadGoods({}),
    Goods.loadGoodsDone({ records: ['a', 'b'], total: 5 }),
    Goods.loadMoreGoods({ page: 2 }),
    Goods.loadMoreGoodsDone({ records: ['c', 'd'], total: 5 }),
  ].reduce(reduce, undefined);
  const loaded = { loaded: true, total: 5 };
  const opened = reduce(afterTwoPages, Goods.loadGoods({}));
  expect(opened).toMatchObject({ ...loaded, records: ['a', 'b'], page: 1 });
  const returned = reduce(afterTwoPages, { ...Goods.loadGoods({}), pages: 3 });
  expect(returned).toMatchObject({ ...loaded, records: ['a', 'b', 'c', 'd'], page: 2 });
});

test('two stores with the same listeners are independent', async () => {
  const { requests, call } = backend();
  const listeners = loadListeners(Months, 'Month', { call });
  const open = () =>
    createMiniAppStore({ reducers: { month: recordSlice(Months, 'Month') }, listeners });
  const [boss, guide] = [open(), open()];
  boss.dispatch(Months.loadMonth({ month: '1' }));
  guide.dispatch(Months.loadMonth({ month: '2' }));
  requests[0]!.answer('boss');
  requests[1]!.answer('guide');
  await settled();
  expect(boss.getState().month.result).toBe('boss');
  expect(guide.getState().month.result).toBe('guide');
});

test('after an error a listener goes on, and so do the others', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const Steps = actionGroup({ first: (fails: boolean) => ({ fails }), second: noFields });
  const seen: string[] = [];
  const store = createMiniAppStore({
    reducers: {},
    listeners: [
      listener(Steps.first, function* ({ fails }) {
        if (fails) throw new Error('callback failed');
        seen.push('first');
      }),
      listener(Steps.second, function* () {
        seen.push('second');
      }),
      function* broken() {
        throw new Error('cannot start');
      },
    ],
  });
  store.dispatch(Steps.first(true));
  store.dispatch(Steps.first(false));
  store.dispatch(Steps.second());
  expect(seen).toEqual(['first', 'second']);
  expect(logged).toHaveBeenCalledTimes(2);
  logged.mockRestore();
});

test('a listener that fails at its start is not restarted at once', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  let starts = 0;
  createMiniAppStore({
    reducers: {},
    listeners: [
      function* restless() {
        // Ends the test if the listener is restarted again and again.
        if (++starts > 9) return;
        yield put({ type: 'STARTED' });
        throw new Error('cannot start');
      },
    ],
  });
  expect(starts).toBe(1);
  logged.mockRestore();
});

test('a listener that fails again right after its restart is restarted after a pause', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const seen: string[] = [];
  const store = createMiniAppStore({
    reducers: {},
    listeners: [
      function* fragile() {
        while (true) {
          const { word } = yield take('WORD');
          if (word === 'bad') throw new Error('cannot read');
          seen.push(word);
        }
      },
      // Sends the second bad word. The first one comes from the test, and restarts the listener without a pause.
      function* sendBadWord() {
        yield delay(10);
        yield put({ type: 'WORD', word: 'bad' });
      },
    ],
  });
  store.dispatch({ type: 'WORD', word: 'bad' });
  await expect.poll(() => logged).toHaveBeenCalledTimes(2);
  await expect
    .poll(() => {
      store.dispatch({ type: 'WORD', word: 'good' });
      return seen;
    })
    .toContain('good');
  logged.mockRestore();
});

test('an error in the program is logged, and the user sees a general message', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const listeners = loadListeners(Months, 'Month', {
    call: async () => null as unknown as { rows: string[] },
    done: ({ rows }) => ({ result: rows }),
  });
  const store = createMiniAppStore({
    reducers: { month: recordSlice(Months, 'Month') },
    listeners,
  });
  store.dispatch(Months.loadMonth({}));
  await settled();
  expect(store.getState().month.error).toBe('获取数据失败，请截屏反馈技术支持.');
  expect(logged).toHaveBeenCalledWith(expect.any(TypeError));
  logged.mockRestore();
});

test('an action without a listener in the store logs a warning', () => {
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Declares the listeners, but adds them to no store.
  loadListeners(Months, 'Month', { call: async () => null });
  createMiniAppStore({ reducers: {} }).dispatch(Months.loadMonth({}));
  expect(warned).toHaveBeenCalledWith(expect.stringContaining('LOAD_MONTH'));
  warned.mockRestore();
});
