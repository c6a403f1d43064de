import { expect, test, vi } from 'vitest';
import type { Page } from '#shell/common/page.ts';
import { actionGroup } from './actions';
import { createMiniAppStore, type StorePart } from './create_store';
import { listener } from './listener';
import { loadListeners } from './load_listeners';
import { listSlice } from './loaded_slices';
import { loadsList } from './loads';
import { saves } from './saves';
import { on, slice } from './slices';

const Memos = actionGroup({
  loadMemos: () => ({}),
  loadMemosDone: (page: Page<string>) => page,
  loadMemosFail: (error: string) => ({ error }),
});

test('a part that is listed twice is in the store once', async () => {
  const call = vi.fn(async () => ['补货']);
  const memosPart: StorePart = {
    reducers: { memos: listSlice(Memos, 'Memos') },
    listeners: loadListeners(Memos, 'Memos', { call, pageSize: 20 }),
  };
  const store = createMiniAppStore({ parts: [memosPart, { parts: [memosPart] }] });
  store.dispatch(Memos.loadMemos());
  await expect.poll(() => store.getState().memos.records).toEqual(['补货']);
  expect(call).toHaveBeenCalledOnce();
});

test('two different slices with the same name are reported', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  createMiniAppStore({
    parts: [{ reducers: { shops: () => 1 } }, { reducers: { shops: () => 2 } }],
  });
  expect(logged.mock.lastCall?.[0]).toContain('shops');
  logged.mockRestore();
});

test('two action groups of one store cannot declare the same action type', () => {
  const memos = listSlice(Memos, 'Memos');
  const Notes = actionGroup({
    openNote: () => ({}),
    loadMemosDone: (notes: string[]) => ({ notes }),
  });
  const watchNotes = listener(Notes.openNote, function* () {});
  const createStore = () => createMiniAppStore({ reducers: { memos }, listeners: [watchNotes] });
  expect(createStore).toThrow('LOAD_MEMOS_DONE');
});

test('an action group can contain the actions of other groups of the store', () => {
  const memos = listSlice(Memos, 'Memos');
  const Dialog = actionGroup({ openMemo: () => ({}) });
  const actions = { ...Memos, ...Dialog };
  const dialog = slice(actions, { isOpen: false }, { OPEN_MEMO: () => ({ isOpen: true }) });
  const watchDialog = listener(Dialog.openMemo, function* () {});
  const createStore = () =>
    createMiniAppStore({ reducers: { memos, dialog }, listeners: [watchDialog] });
  expect(createStore).not.toThrow();
});

test('a list with an action group is loaded, loaded again after a save, and cleared', async () => {
  const ShopMemos = actionGroup({
    loadMemos: (shop: string) => ({ shop }),
    refreshMemos: (shop: string) => ({ shop }),
    loadMemosDone: (page: Page<string>) => page,
    refreshMemosDone: (page: Page<string>) => page,
    loadMemosFail: (error: string) => ({ error }),
    clearMemos: () => ({}),
  });
  const rows = ['补货'];
  const memos = loadsList(ShopMemos, 'Memos', async ({ shop }) => rows.map((row) => shop + row), {
    clearedBy: ShopMemos.clearMemos,
  });
  const addMemo = saves('addMemo', async (memo: string) => rows.push(memo), { reloads: [memos] });
  const store = createMiniAppStore({ parts: [memos, addMemo] });
  const records = () => store.getState().memos.records;
  store.dispatch(memos.load('东店'));
  await expect.poll(records).toEqual(['东店补货']);
  store.dispatch(addMemo.send('盘点'));
  await expect.poll(records).toEqual(['东店补货', '东店盘点']);
  store.dispatch(ShopMemos.clearMemos());
  expect(records()).toEqual([]);
});

test('a search replaces a load, and late answers do not fill a cleared list', async () => {
  const ShopMemos = actionGroup({
    loadMemos: (shop: string) => ({ shop }),
    // A Done action can also keep the page as a whole.
    loadMemosDone: (result: { records: string[]; total: number }) => ({ result }),
    loadMemosFail: (error: string) => ({ error }),
    searchMemos: (shop: string, word: string) => ({ shop, word }),
    clearMemos: () => ({}),
  });
  /** Each function answers one call. They stand in the order of the calls. */
  const answerCall: ((rows: string[]) => void)[] = [];
  const call = () => new Promise<string[]>((answer) => answerCall.push(answer));
  const memos = loadsList(ShopMemos, 'Memos', call, { clearedBy: ShopMemos.clearMemos });
  const store = createMiniAppStore(memos);
  const list = () => store.getState().memos;
  const settled = () => new Promise((done) => setTimeout(done));

  store.dispatch(ShopMemos.loadMemos('东店'));
  store.dispatch(ShopMemos.searchMemos('东店', '奶粉'));
  answerCall[1]!(['奶粉补货']);
  await expect.poll(() => list().records).toEqual(['奶粉补货']);
  answerCall[0]!(['盘点']);
  await settled();
  expect(list().records).toEqual(['奶粉补货']);

  store.dispatch(ShopMemos.searchMemos('东店', '尿裤'));
  expect(list()).toMatchObject({ loading: true, records: [] });
  store.dispatch(ShopMemos.clearMemos());
  answerCall[2]!(['尿裤补货']);
  await settled();
  expect(list()).toMatchObject({ loaded: false, records: [] });
});

test('a save during a refresh stays, although the list was read before it', async () => {
  let rows = [{ id: 1, state: 'open' }];
  const finishMemo = saves('finishMemo', async (id: number) => {
    rows = [{ id, state: 'done' }];
  });
  const answerCall: (() => void)[] = [];
  const memos = loadsList(
    'Memos',
    async (_: object) => {
      const readRows = rows;
      await new Promise<void>((answer) => answerCall.push(answer));
      return readRows;
    },
    {
      handlers: [
        on(finishMemo.actions.finishMemoDone, ({ records }) => ({
          records: records.map((memo) => ({ ...memo, state: 'done' })),
        })),
      ],
    },
  );
  const store = createMiniAppStore({ parts: [memos, finishMemo] });
  const list = () => store.getState().memos;
  store.dispatch(memos.load({}));
  answerCall[0]!();
  await expect.poll(() => list().loaded).toBe(true);

  store.dispatch(memos.refresh({}));
  store.dispatch(finishMemo.send(1));
  await expect.poll(() => list().records).toEqual([{ id: 1, state: 'done' }]);
  answerCall[1]!();
  await expect.poll(() => answerCall).toHaveLength(3);
  answerCall[2]!();
  await expect.poll(() => list().refreshing).toBe(false);
  expect(list().records).toEqual([{ id: 1, state: 'done' }]);
});
