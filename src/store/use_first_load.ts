import { useEffect, useState } from 'react';

/**
 * Loads when the screen opens, and tells whether it has. Before that the store still holds what the
 * last opening left there.
 */
export function useFirstLoad(load: () => void): boolean {
  const [isAsked, setAsked] = useState(false);
  useEffect(() => {
    load();
    setAsked(true);
  }, []);
  return isAsked;
}
