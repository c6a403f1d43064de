import { fork, take } from 'redux-saga/effects';
import { groupOf } from './actions';
import { storeContext } from './context';

/** The steps of a saga. */
// biome-ignore lint/suspicious/noExplicitAny: each `yield` returns another type, which the worker names
export type SagaSteps<Result = void> = Generator<unknown, Result, any>;
export type Listener = () => SagaSteps;

/**
 * The action types of all declared listeners. A store warns if an action has one of these types but its listener is
 * missing.
 */
export const declaredTypes = new Set<string>();

export type ActionCreator<A> = { type: string } & ((...args: never) => A);

/**
 * Runs a worker for each action of a creator: `listener(MemoActions.openMemo, function* ({ id }) { … })`. An error of
 * the worker is logged, and the listener goes on.
 */
export function listener<On extends ActionCreator<{ type: string }>>(
  on: On,
  worker: (action: ReturnType<On>) => SagaSteps,
): Listener {
  const { type } = on;
  declaredTypes.add(type);
  function* runSafely(action: ReturnType<On>) {
    try {
      yield* worker(action);
    } catch (error) {
      console.error(`${type}:`, error);
    }
  }
  function* watch(): SagaSteps {
    const listenedTypes = yield* storeContext('listenedTypes');
    listenedTypes.add(type);
    while (true) {
      const action: ReturnType<On> = yield take(type);
      yield fork(runSafely, action);
    }
  }
  // A store checks the action groups of its listeners for duplicate types.
  const group = __DEV__ && groupOf.get(on);
  if (group) groupOf.set(watch, group);
  return watch;
}
