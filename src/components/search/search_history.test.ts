/*
 * Tests the search history on two levels: the storage functions directly, and a Redux store whose
 * saga calls them and puts the resulting lists into the state. Storage work runs in a queue for
 * each namespace and finishes later, so the store tests poll for results, except where the reducer
 * has to act at once.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { applyMiddleware, combineReducers, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { expect, test, vi } from 'vitest';
import {
  clearOthersSearchHistory,
  readHistory,
  SearchHistoryActions,
  SearchHistoryStorage,
  searchHistory,
  watchSearchHistory,
} from './search_history';

const { loadSearchHistory, addSearchHistory, removeSearchHistory, clearSearchHistory } =
  SearchHistoryActions;

/**
 * Reads the entry without the module's own parsing, so that a removed entry (null) differs from a
 * saved empty list.
 */
const storedKeywords = async (namespace: string) =>
  JSON.parse((await AsyncStorage.getItem(`search-history/${namespace}`)) ?? 'null');

/**
 * Each call starts with an empty state, but all stores share the phone's storage and the queues of
 * the module.
 */
function openStore() {
  const saga = createSagaMiddleware();
  const store = createStore(
    combineReducers({ searchHistory: searchHistory as any }),
    applyMiddleware(saga),
  );
  // The saga can only run once the middleware is part of a store, and it misses actions dispatched
  // before this.
  saga.run(watchSearchHistory);
  return { dispatch: store.dispatch, history: () => store.getState().searchHistory };
}

test('keeps the latest 20 keywords, without duplicates', async () => {
  // k0 to k19, exactly as many as the history may hold.
  const keywords = Array.from({ length: 20 }, (_, i) => `k${i}`);
  await AsyncStorage.setItem('search-history/eos/product', JSON.stringify(keywords));

  const moved = await SearchHistoryStorage.add('k1', 'eos/product');
  expect(moved).toEqual(['k1', 'k0', ...keywords.slice(2)]);
  // The 21st keyword pushes out k19: three keywords in front and k2 to k18 make 20 again.
  const cut = await SearchHistoryStorage.add('new', 'eos/product');
  expect(cut).toEqual(['new', 'k1', 'k0', ...keywords.slice(2, 19)]);
  // `add` resolves before its list is saved, but this read queues behind the saving.
  expect(await SearchHistoryStorage.get('eos/product')).toEqual(cut);
});

// Some of these texts fail to parse, others parse to something without `every`, and the list fails
// because of its number.
test.each(['{"a":1}', '"text"', '[1,"a"]', 'null', '[', ''])(
  'reads the broken entry %j as empty',
  async (text) => {
    await AsyncStorage.setItem('search-history/default', text);
    expect(await SearchHistoryStorage.get()).toEqual([]);
  },
);

test('changes in quick succession all count, in the store and on the phone; an empty keyword is ignored', async () => {
  const { dispatch, history } = openStore();
  for (const value of ['a', 'b', '', 'c']) dispatch(addSearchHistory({ value }));
  // The list grows to c, b, a before this takes out b.
  dispatch(removeSearchHistory({ value: 'b' }));
  dispatch(addSearchHistory({ namespace: 'other', value: 'x' }));
  await expect.poll(() => history()).toEqual({ default: ['c', 'a'], other: ['x'] });
  // Polls separately, because the store gets a list before it is saved.
  await expect.poll(() => storedKeywords('default')).toEqual(['c', 'a']);

  // A new store knows nothing yet, so its list can only come from storage. It loads just the
  // default namespace.
  const later = openStore();
  later.dispatch(loadSearchHistory());
  await expect.poll(() => later.history()).toEqual({ default: ['c', 'a'] });
});

test('clearing empties one namespace at once, even while a keyword is added', async () => {
  const { dispatch, history } = openStore();
  dispatch(addSearchHistory({ namespace: 'other', value: 'x' }));
  dispatch(addSearchHistory({ value: 'a' }));
  await expect.poll(() => history()).toEqual({ default: ['a'], other: ['x'] });

  dispatch(addSearchHistory({ value: 'b' }));
  dispatch(clearSearchHistory());
  // No polling here: the reducer empties the list during the dispatch, while the adding still
  // waits for storage.
  expect(history()).toEqual({ default: [], other: ['x'] });
  // This read waits in the queue until both the adding and the clearing are through.
  expect(await SearchHistoryStorage.get()).toEqual([]);
  expect(await storedKeywords('default')).toBeNull();
  // The keyword that was being added doesn't come back.
  expect(history()).toEqual({ default: [], other: ['x'] });
});

test('a keyword shows even if the phone can’t save it, or couldn’t read the earlier ones', async () => {
  const { dispatch, history } = openStore();
  vi.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  dispatch(addSearchHistory({ value: 'a' }));
  await expect.poll(() => history()).toEqual({ default: ['a'] });

  // Only the next read fails, which is the one of the loading. The queue goes on after a failure,
  // so the adding reads normally.
  vi.spyOn(AsyncStorage, 'getItem').mockRejectedValueOnce(new Error('broken'));
  dispatch(loadSearchHistory());
  dispatch(addSearchHistory({ value: 'b' }));
  // "a" is gone, because it was never saved.
  await expect.poll(() => history()).toEqual({ default: ['b'] });
});

test("the next user of the phone doesn't see the keywords of the last one", async () => {
  // Returns nothing to wait for, but later reads and writes of histories wait for the owner check.
  clearOthersSearchHistory('钱芳');
  await SearchHistoryStorage.add('13805713507', 'members');
  await AsyncStorage.multiSet([
    ['searchHistory', '["奶粉"]'], // keywords of the article search
    ['unrelated', '5'],
  ]);
  // The same owner again, so nothing is deleted.
  clearOthersSearchHistory('钱芳');
  expect(await SearchHistoryStorage.get('members')).toEqual(['13805713507']);
  clearOthersSearchHistory('许文静');
  expect(await SearchHistoryStorage.get('members')).toEqual([]);
  // This key lies outside the namespaces, so `SearchHistoryStorage.get` can't reach it.
  expect(await readHistory('searchHistory')).toEqual([]);
  expect(await AsyncStorage.getItem('unrelated')).toBe('5');
});
