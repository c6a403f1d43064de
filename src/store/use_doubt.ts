import { useState } from 'react';
import type { Ending } from './submit';

/**
 * For a setting that a screen shows and changes: `const [shown, doubt] = useDoubt(consent)`, and then
 * `doubt(await save(…))`. After a change without an answer nobody knows which one stands, and so `shown` holds none
 * until it was read anew.
 */
export function useDoubt<Store extends { loaded: boolean; result: unknown }>(
  store: Store,
): [shown: Store, doubt: (ending?: Ending) => void] {
  const [doubtful, setDoubtful] = useState<{ result: unknown } | null>(null);
  const doubt = (ending?: Ending) => {
    const { isUnknown, isOffline } = ending?.error ?? {};
    if (isUnknown && !isOffline) setDoubtful({ result: store.result });
  };
  return [store.result === doubtful?.result ? { ...store, loaded: false } : store, doubt];
}
