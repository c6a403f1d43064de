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
import { declaredTypes, type Listener } from './listener';

// biome-ignore lint/suspicious/noExplicitAny: the types of the slices are known to `useSlice` and `StateOf`
export interface MiniAppStore extends Store<any> {
  router: StoreRouter;
  /** Starts a background worker on this store. */
  runSaga<S extends Saga>(worker: S, ...args: Parameters<S>): Task;
  /** Whether this store has a listener for an action type. */
  hasListener(type: string): boolean;
  /** Ends all listeners. */
  close(): void;
}

/** The reducer of any slice. Only the store calls it. */
type AnyReducer = (state: never, action: never) => unknown;

/**
 * Slices and listeners that belong together: `{ reducers: { memos }, listeners: memoRequests }`. Several parts may
 * contain the same slice or listener. The store then has it only once.
 */
export interface StorePart {
  reducers?: Record<string, AnyReducer>;
  listeners?: (Listener | Saga)[];
  /** Further parts that this part needs. */
  parts?: StorePart[];
}

type Slices = Record<string, Reducer<unknown, AnyAction>>;

interface StoreOptions extends StorePart {
  initialState?: object;
}

const allParts = (part: StorePart): StorePart[] => [...(part.parts ?? []).flatMap(allParts), part];

function joinParts(root: StorePart) {
  const parts = allParts(root);
  const reducers: Record<string, AnyReducer> = {};
  for (const [name, reducer] of parts.flatMap((part) => Object.entries(part.reducers ?? {}))) {
    if (reducers[name] && reducers[name] !== reducer) console.error(`Two slices are named ${name}`);
    reducers[name] = reducer;
  }
  const listeners = parts.flatMap((part) => part.listeners ?? []);
  return { reducers, listeners: [...new Set(listeners)] };
}

/** Redux-saga adds this field to the actions that workers dispatch. */
const IS_FROM_WORKER = '@@redux-saga/SAGA_ACTION';

/** The first pause, in milliseconds, before a failed listener is restarted. Each further pause is twice as long. */
const FIRST_PAUSE = 500;

/** Creates the store of a mini app, and starts its listeners. */
export function createMiniAppStore({ initialState, ...part }: StoreOptions): MiniAppStore {
  const { reducers, listeners } = joinParts(part);
  if (__DEV__) refuseDuplicateTypes([...Object.values(reducers), ...listeners]);
  const router = new StoreRouter();
  const context: StoreContext = {
    router,
    latestRequests: new Map(),
    pendingSubmits: new Map(),
    listenedTypes: new Set(),
  };
  const workers = createSagaMiddleware({ context });
  let isClosed = false;
  let screenActionCount = 0;
  const countScreenActions: Middleware = () => (next) => (action) => {
    if (!(action as AnyAction)?.[IS_FROM_WORKER]) screenActionCount++;
    return next(action);
  };

  /**
   * Runs a listener, and restarts it after a failure. If no screen has dispatched an action since the start, the start
   * itself has failed: the listener then pauses before it is restarted, so that it doesn't fail in an endless loop.
   */
  function* runWithRestarts(listener: Saga) {
    let pause = FIRST_PAUSE;
    while (!isClosed) {
      const countAtStart = screenActionCount;
      try {
        yield call(listener);
        return;
      } catch (error) {
        console.error('A listener failed:', error);
      }
      if (screenActionCount === countAtStart) {
        yield delay(pause);
        pause *= 2;
      } else {
        pause = FIRST_PAUSE;
      }
    }
  }

  // `combineReducers` needs at least one slice.
  const slices = Object.keys(reducers).length > 0 ? reducers : { none: () => null };
  const store = createStore(
    combineReducers(slices as Slices),
    initialState,
    applyMiddleware(
      countScreenActions,
      ...(__DEV__ ? [warnOfMissingListener(context)] : []),
      workers,
    ),
  );
  workers.run(function* root() {
    for (const listener of listeners) yield fork(runWithRestarts, listener as Saga);
  });
  return Object.assign(store, {
    router,
    runSaga: workers.run,
    hasListener: (type: string) => context.listenedTypes.has(type),
    close() {
      isClosed = true;
      store.dispatch(END);
    },
  });
}

/** Warns about actions whose listener isn't among the parts of the store. */
const warnOfMissingListener =
  (context: StoreContext): Middleware =>
  () =>
  (next) =>
  (action) => {
    const result = next(action);
    const { type } = action as AnyAction;
    if (declaredTypes.has(type) && !context.listenedTypes.has(type)) {
      console.warn(`${type} has no listener: add its part to the parts in root.tsx`);
    }
    return result;
  };
