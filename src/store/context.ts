import { getContext } from 'redux-saga/effects';
import type { LatestRequest } from '#shell/common/latest_request.ts';
import type { StoreRouter } from '#shell/router/store_router.ts';

/** What the workers of one store share, beside its state. */
export interface StoreContext {
  /** The scene router of the mini app that the store belongs to. */
  router: StoreRouter;
  /** Which request of each line of requests is the newest. */
  lines: Map<object, Map<string, LatestRequest>>;
  /** What is being saved at this moment, each with all actions that asked for it. */
  submitting: Map<object, object[]>;
  /** Action types that a request worker of this store waits for. */
  listening: Set<string>;
  /** `isOver` is set when the store is closed because somebody else has signed in. */
  life: { isOver: boolean };
}

export function* storeContext<Key extends keyof StoreContext>(
  key: Key,
): Generator<unknown, StoreContext[Key], StoreContext[Key]> {
  return yield getContext(key);
}
