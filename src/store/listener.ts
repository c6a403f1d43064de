import { fork, take } from 'redux-saga/effects';
import { groupOf } from './actions';
import { storeContext } from './context';

/** The steps of a saga. */
// biome-ignore lint/suspicious/noExplicitAny: each step gives back something else, which its worker names
export type SagaSteps<Result = void> = Generator<unknown, Result, any>;
export type Listener = () => SagaSteps;

/** All action types that start a request. A store without a listener for a dispatched one warns. */
export const requestTypes = new Set<string>();

/** Makes actions of one type. */
export type ActionCreator<A> = { type: string } & ((...args: never) => A);

/** Runs a worker for each such action. A worker's own error is logged and the listener goes on. */
export function listener<On extends ActionCreator<{ type: string }>>(
  on: On,
  worker: (action: ReturnType<On>) => SagaSteps,
): Listener {
  const { type } = on;
  requestTypes.add(type);
  function* guarded(action: ReturnType<On>) {
    try {
      yield* worker(action);
    } catch (error) {
      console.error(`${type}:`, error);
    }
  }
  function* watch(): SagaSteps {
    const listening = yield* storeContext('listenedTypes');
    listening.add(type);
    while (true) {
      const action: ReturnType<On> = yield take(type);
      yield fork(guarded, action);
    }
  }
  const group = __DEV__ && groupOf.get(on);
  if (group) groupOf.set(watch, group);
  return watch;
}
