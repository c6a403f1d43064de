import {
  applyMiddleware,
  combineReducers,
  createStore,
  type Middleware,
  type Reducer,
  type Store,
} from 'redux';
import createSagaMiddleware, { END, type Saga, type Task } from 'redux-saga';
import { call, delay, fork } from 'redux-saga/effects';
import { StoreRouter } from '#shell/router/store_router.ts';
import { type AnyAction, refuseDuplicateTypes } from './actions';
import type { StoreContext } from './context';
import { type Listener, requestTypes } from './listener';

// biome-ignore lint/suspicious/noExplicitAny: only its parts know what it holds; `useSlice` and `StateOf` tell it
export interface MiniAppStore extends Store<any> {
  router: StoreRouter;
  /** Starts a background worker on this store. */
  runSaga<S extends Saga>(worker: S, ...args: Parameters<S>): Task;
  /** Whether an action of the type starts a request here. */
  hasListener(type: string): boolean;
  /** Ends every listener. */
  close(): void;
}

/** The reducer of any slice. Only the store calls it. */
type AnyReducer = (state: never, action: never) => unknown;

/**
 * The slices and workers of a feature: `{ reducers: { memos }, listeners: memoRequests }`. Where two parts hold the same
 * piece, the store has it once.
 */
export interface StorePart {
  reducers?: Record<string, AnyReducer>;
  listeners?: (Listener | Saga)[];
  /** Further parts that this one needs. */
  parts?: StorePart[];
}

type Slices = Record<string, Reducer<unknown, AnyAction>>;

interface StoreOptions extends StorePart {
  initialState?: object;
}

const allParts = (part: StorePart): StorePart[] => [...(part.parts ?? []).flatMap(allParts), part];

function joinParts(whole: StorePart) {
  const parts = allParts(whole);
  const reducers: Record<string, AnyReducer> = {};
  for (const [name, reducer] of parts.flatMap((part) => Object.entries(part.reducers ?? {}))) {
    if (reducers[name] && reducers[name] !== reducer) console.error(`Two slices are named ${name}`);
    reducers[name] = reducer;
  }
  const listeners = parts.flatMap((part) => part.listeners ?? []);
  return { reducers, listeners: [...new Set(listeners)] };
}

/** Redux-saga's mark on the actions that workers put. */
const PUT_BY_WORKER = '@@redux-saga/SAGA_ACTION';

/** Milliseconds before a listener that can't start tries again. They double each time. */
const FIRST_PAUSE = 500;

/** A mini app's state with its background workers. */
export function createMiniAppStore({ initialState, ...parts }: StoreOptions): MiniAppStore {
  const { reducers, listeners } = joinParts(parts);
  if (__DEV__) refuseDuplicateTypes([...Object.values(reducers), ...listeners]);
  const router = new StoreRouter();
  const context: StoreContext = {
    router,
    latestRequests: new Map(),
    pendingSubmits: new Map(),
    listenedTypes: new Set(),
    life: { isOver: false },
  };
  const workers = createSagaMiddleware({ context });
  let actions = 0;
  const countOfScreens: Middleware = () => (next) => (action) => {
    if (!(action as AnyAction)?.[PUT_BY_WORKER]) actions++;
    return next(action);
  };

  /**
   * Restarts a listener that has failed: at once, or after a pause where it fails as it starts. The other listeners go on.
   */
  function* keepGoing(listener: Saga) {
    let pause = FIRST_PAUSE;
    while (!context.life.isOver) {
      const startedAt = actions;
      try {
        yield call(listener);
        return;
      } catch (error) {
        console.error('A listener failed:', error);
      }
      if (actions === startedAt) yield delay(pause);
      pause = actions === startedAt ? 2 * pause : FIRST_PAUSE;
    }
  }

  const store = createStore(
    combineReducers((Object.keys(reducers).length > 0 ? reducers : { none: () => null }) as Slices),
    initialState,
    applyMiddleware(countOfScreens, ...(__DEV__ ? [warnOfDeafStore(context)] : []), workers),
  );
  workers.run(function* root() {
    for (const listener of listeners) yield fork(keepGoing, listener as Saga);
  });
  return Object.assign(store, {
    router,
    runSaga: workers.run,
    hasListener: (type: string) => context.listenedTypes.has(type),
    close() {
      context.life.isOver = true;
      store.dispatch(END);
    },
  });
}

const warnOfDeafStore =
  (context: StoreContext): Middleware =>
  () =>
  (next) =>
  (action) => {
    const result = next(action);
    const { type } = action as AnyAction;
    if (requestTypes.has(type) && !context.listenedTypes.has(type)) {
      console.warn(`${type} starts no request: add what declares it to the parts in root.tsx`);
    }
    return result;
  };
