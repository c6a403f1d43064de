import { getContext } from 'redux-saga/effects';
import type { LatestRequest } from '#shell/common/latest_request.ts';
import type { StoreRouter } from '#shell/router/store_router.ts';

/** What the workers of one store share, beside its state. */
export interface StoreContext {
  /** The scene router of the mini app that the store belongs to. */
  router: StoreRouter;
  /** The newest request of each kind. */
  latestRequests: Map<object, Map<string, LatestRequest>>;
  /** The actions whose requests are pending, each with the equal actions that wait for the same answer. */
  pendingSubmits: Map<object, object[]>;
  /** Action types that a request worker of this store waits for. */
  listenedTypes: Set<string>;
  /** `isOver` is set when the store is closed because somebody else has signed in. */
  life: { isOver: boolean };
}

export function* storeContext<Key extends keyof StoreContext>(
  key: Key,
): Generator<unknown, StoreContext[Key], StoreContext[Key]> {
  return yield getContext(key);
}
