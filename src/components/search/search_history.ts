import AsyncStorage from '@react-native-async-storage/async-storage';
import { call, put, takeEvery } from 'redux-saga/effects';
import { noop } from '#shell/common/noop.ts';
import { type ActionOf, actionGroup, whole } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';

/** The namespace of a search field. Fields without one share "default". */
interface Field {
  namespace?: string;
}

interface Keyword extends Field {
  value: string;
}

export const SearchHistoryActions = actionGroup({
  loadSearchHistory: whole<Field>(),
  addSearchHistory: whole<Keyword>(),
  removeSearchHistory: whole<Keyword>(),
  clearSearchHistory: whole<Field>(),
  updateSearchHistory: whole<Field & { history: string[] }>(),
});

type Action = ActionOf<typeof SearchHistoryActions>;

/** Keywords by namespace, newest first. */
export type SearchHistoryState = Record<string, string[]>;

export function searchHistory(state: SearchHistoryState = {}, action: Action): SearchHistoryState {
  switch (action.type) {
    case 'UPDATE_SEARCH_HISTORY':
      return { ...state, [action.namespace ?? 'default']: action.history };
    case 'CLEAR_SEARCH_HISTORY':
      return { ...state, [action.namespace ?? 'default']: [] };
    default:
      return state;
  }
}

const LONGEST = 20;

export const SearchHistoryStorage = {
  get(namespace = 'default'): Promise<string[]> {
    log('read', namespace);
    return inTurn(namespace, readHistory);
  },

  async add(keyword: string, namespace = 'default'): Promise<string[] | undefined> {
    if (!keyword) return undefined;
    log('add', namespace);
    const added = async (key: string) =>
      [keyword, ...without(keyword, await readHistory(key))].slice(0, LONGEST);
    return inTurn(namespace, added, writeHistory);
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

// Leaves out the keyword, because users search for names and phone numbers.
const log = (operation: string, namespace: string) =>
  console.debug(`Search history ${namespace}: ${operation}`);

const lastTurns = new Map<string, Promise<unknown>>();

/**
 * Runs the operations on one namespace one after the other, so that each reads what the last one has written.
 * Resolves with the new list without waiting for the write.
 */
function inTurn(
  namespace: string,
  next: (key: string) => Promise<string[]>,
  save?: (key: string, history: string[]) => Promise<void>,
): Promise<string[]> {
  const key = `search-history/${namespace}`;
  const history = (lastTurns.get(key) ?? Promise.resolve()).then(() => next(key));
  const saved = history.then((list) => save?.(key, list));
  lastTurns.set(key, saved.catch(noop));
  return history;
}

const OWNER = 'search-history-owner';
const isHistory = (key: string) => /^search-?history/i.test(key);
let owned: Promise<unknown> = Promise.resolve();

/** Deletes the histories of another user of the phone. Their keys don't have the user's name. */
export function clearOthersSearchHistory(owner: string) {
  const own = async () => {
    const last = await AsyncStorage.getItem(OWNER);
    if (last === owner) return;
    if (last) await AsyncStorage.multiRemove((await AsyncStorage.getAllKeys()).filter(isHistory));
    await AsyncStorage.setItem(OWNER, owner);
  };
  owned = owned.then(own).catch(noop);
}

/** Reads the keywords under a storage key. Empty if the entry is broken. */
export async function readHistory(key: string): Promise<string[]> {
  await owned;
  const text = await AsyncStorage.getItem(key);
  try {
    const history = JSON.parse(text ?? '[]');
    return history.every((entry: unknown) => typeof entry === 'string') ? history : [];
  } catch {
    return [];
  }
}

export async function writeHistory(key: string, history: string[]) {
  await owned;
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
  const history: string[] | undefined = yield call(handle, action);
  const { namespace } = action;
  if (history) yield put(SearchHistoryActions.updateSearchHistory({ namespace, history }));
}

/** Resolves with undefined if the phone's storage fails. The list on screen then stays. */
async function handle(action: Action): Promise<string[] | undefined> {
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
