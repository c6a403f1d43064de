import { getContext } from 'redux-saga/effects';
import type { LatestRequest } from '#shell/common/latest_request.ts';
import type { StoreRouter } from '#shell/router/store_router.ts';

/** What the workers of one store share besides its state. They read it with `yield* storeContext('router')`. */
export interface StoreContext {
  /** The scene router of the mini app that the store belongs to. */
  router: StoreRouter;
  /** The newest requests, by their `RequestTarget` and then by the key of the record. */
  latestRequests: Map<object, Map<string, LatestRequest>>;
  /** The actions whose request to save is pending. Each has a list of the equal actions that await the same answer. */
  pendingSubmits: Map<object, object[]>;
  /** The action types that have a listener in this store. */
  listenedTypes: Set<string>;
}

export function* storeContext<Key extends keyof StoreContext>(
  key: Key,
): Generator<unknown, StoreContext[Key], StoreContext[Key]> {
  return yield getContext(key);
}
