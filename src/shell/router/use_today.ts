import { useContext, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { Formatter } from '../common/formatter';
import { useSteady } from '../common/use_steady';
import { ShownContext } from './hooks';

export const formatToday = () => Formatter.formatDay(new Date());

/**
 * Gives what `read` makes of the present time, and a function that reads it anew. It also does so whenever the scene is seen
 * again: the phone may lie there overnight with the program open.
 */
export function useClock<Value>(read: () => Value): [Value, look: () => Value] {
  const isShown = useContext(ShownContext);
  const [seen, see] = useState(read);
  const look = useSteady(() => {
    const now = read();
    see(now);
    return now;
  });
  useEffect(() => {
    if (!isShown) return;
    look();
    const watch = AppState.addEventListener('change', look);
    return () => watch.remove();
  }, [isShown]);
  return [seen, look];
}

/** Which day it is. */
export const useToday = () => useClock(formatToday)[0];

/** After so long the data on the screen are taken for old. */
const LONG_AWAY = 10 * 60 * 1000;

/** Runs when the scene is seen again after long, or on another day: what it shows of today is of then. */
export function useLateReturn(run: () => void) {
  const isShown = useContext(ShownContext);
  const seen = useRef({ day: formatToday(), until: Infinity });
  const runLatest = useSteady(run);
  useEffect(() => {
    if (!isShown) return;
    const leave = () => {
      seen.current.until = Math.min(seen.current.until, Date.now());
    };
    const look = () => {
      const { day, until } = seen.current;
      seen.current = { day: formatToday(), until: Infinity };
      if (day !== formatToday() || Date.now() - until > LONG_AWAY) runLatest();
    };
    look();
    const watch = AppState.addEventListener('change', (state) =>
      state === 'active' ? look() : leave(),
    );
    return () => {
      watch.remove();
      leave();
    };
  }, [isShown]);
}
