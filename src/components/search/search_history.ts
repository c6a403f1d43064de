import AsyncStorage from '@react-native-async-storage/async-storage';
import { call, put, takeEvery } from 'redux-saga/effects';
import { noop } from '#shell/common/noop.ts';
import { type ActionOf, actionGroup, allFields } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';

/** The search field that a history belongs to. Fields without a namespace share "default". */
interface SearchField {
  namespace?: string;
}

export const SearchHistoryActions = actionGroup({
  loadSearchHistory: allFields<SearchField>(),
  addSearchHistory: allFields<SearchField & { value: string }>(),
  removeSearchHistory: allFields<SearchField & { value: string }>(),
  clearSearchHistory: allFields<SearchField>(),
  updateSearchHistory: allFields<SearchField & { history: string[] }>(),
});

type Action = ActionOf<typeof SearchHistoryActions>;

/** Keywords by namespace, newest first. */
export type SearchHistoryState = Record<string, string[]>;

export function searchHistory(state: SearchHistoryState = {}, action: Action): SearchHistoryState {
  switch (action.type) {
    case 'UPDATE_SEARCH_HISTORY':
      return { ...state, [action.namespace ?? 'default']: action.history };
    // Empties the list at once, before the phone's storage is cleared.
    case 'CLEAR_SEARCH_HISTORY':
      return { ...state, [action.namespace ?? 'default']: [] };
    default:
      return state;
  }
}

const MAX_KEYWORDS = 20;

export const SearchHistoryStorage = {
  get(namespace = 'default'): Promise<string[]> {
    log('read', namespace);
    return inTurn(namespace, readHistory);
  },

  async add(keyword: string, namespace = 'default'): Promise<string[] | undefined> {
    if (!keyword) return undefined;
    log('add', namespace);
    const moveToFront = async (key: string) =>
      [keyword, ...without(keyword, await readHistory(key))].slice(0, MAX_KEYWORDS);
    return inTurn(namespace, moveToFront, writeHistory);
  },

  remove(keyword: string, namespace = 'default'): Promise<string[]> {
    log('remove', namespace);
    return inTurn(namespace, async (key) => without(keyword, await readHistory(key)), writeHistory);
  },

  clear: (namespace = 'default') =>
    inTurn(
      namespace,
      async () => [],
      (key) => AsyncStorage.removeItem(key),
    ),
};

// The log has no keywords, because users search for names and phone numbers.
const log = (operation: string, namespace: string) =>
  console.debug(`Search history ${namespace}: ${operation}`);

/** The last operation on each storage key. */
const lastOperations = new Map<string, Promise<unknown>>();

/**
 * Runs the operations on one namespace one after the other, so that each reads the list that the previous one has
 * saved. Resolves with the new list, without waiting until it is saved.
 */
function inTurn(
  namespace: string,
  getNewList: (key: string) => Promise<string[]>,
  save?: (key: string, history: string[]) => Promise<void>,
): Promise<string[]> {
  const key = `search-history/${namespace}`;
  const previous = lastOperations.get(key) ?? Promise.resolve();
  const newList = previous.then(() => getNewList(key));
  const saved = newList.then((list) => save?.(key, list));
  lastOperations.set(key, saved.catch(noop));
  return newList;
}

const OWNER_KEY = 'search-history-owner';
/** Search fields use the keys "search-history/…", and the article search "searchHistory". */
const isHistoryKey = (key: string) => /^(search-history\/|searchHistory$)/.test(key);
/** Resolves when the histories of an earlier user are deleted. */
let ownerChecked: Promise<unknown> = Promise.resolve();

/** Deletes all search histories if they belong to another user, and notes the new owner. */
export function clearOthersSearchHistory(owner: string) {
  const checkOwner = async () => {
    const lastOwner = await AsyncStorage.getItem(OWNER_KEY);
    if (lastOwner === owner) return;
    if (lastOwner) {
      const keys = await AsyncStorage.getAllKeys();
      await AsyncStorage.multiRemove(keys.filter(isHistoryKey));
    }
    await AsyncStorage.setItem(OWNER_KEY, owner);
  };
  ownerChecked = ownerChecked.then(checkOwner).catch(noop);
}

/** Reads the keywords under a storage key. Empty if the entry is broken. */
export async function readHistory(key: string): Promise<string[]> {
  await ownerChecked;
  const text = await AsyncStorage.getItem(key);
  try {
    const history = JSON.parse(text ?? '[]');
    return history.every((entry: unknown) => typeof entry === 'string') ? history : [];
  } catch {
    return [];
  }
}

export async function writeHistory(key: string, history: string[]) {
  await ownerChecked;
  await AsyncStorage.setItem(key, JSON.stringify(history));
}

const without = (keyword: string, history: string[]) =>
  history.filter((entry) => entry !== keyword);

export function* watchSearchHistory() {
  yield takeEvery(
    [
      SearchHistoryActions.loadSearchHistory.type,
      SearchHistoryActions.addSearchHistory.type,
      SearchHistoryActions.removeSearchHistory.type,
      SearchHistoryActions.clearSearchHistory.type,
    ],
    updateHistory,
  );
}

function* updateHistory(action: Action) {
  const history: string[] | undefined = yield call(runOnStorage, action);
  const { namespace } = action;
  if (history) yield put(SearchHistoryActions.updateSearchHistory({ namespace, history }));
}

/** Resolves with the new list, or with undefined if there is no keyword to add or the phone's storage fails. */
async function runOnStorage(action: Action): Promise<string[] | undefined> {
  const { namespace } = action;
  try {
    switch (action.type) {
      case 'LOAD_SEARCH_HISTORY':
        return await SearchHistoryStorage.get(namespace);
      case 'ADD_SEARCH_HISTORY':
        return await SearchHistoryStorage.add(action.value, namespace);
      case 'REMOVE_SEARCH_HISTORY':
        return await SearchHistoryStorage.remove(action.value, namespace);
      case 'CLEAR_SEARCH_HISTORY':
        return await SearchHistoryStorage.clear(namespace);
    }
  } catch {
    return undefined;
  }
}

export const searchHistoryPart: StorePart = {
  reducers: { searchHistory },
  listeners: [watchSearchHistory],
};
