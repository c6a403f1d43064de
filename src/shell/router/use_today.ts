import { useContext, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { Formatter } from '../common/formatter';
import { useLatestCallback } from '../common/use_latest_callback';
import { SceneVisibleContext } from './hooks';

export const formatToday = () => Formatter.formatDay(new Date());

/**
 * Returns the value that `read` creates from the current time, and a function to read it again. It is also read
 * again whenever the scene becomes visible, because the program may stay open overnight.
 */
export function useClock<Value>(read: () => Value): [Value, look: () => Value] {
  const isShown = useContext(SceneVisibleContext);
  const [seen, see] = useState(read);
  const look = useLatestCallback(() => {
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

/** The current day, such as "2024-05-01". */
export const useToday = () => useClock(formatToday)[0];

/** Data on screen is refreshed after this time away, in milliseconds. */
const LONG_AWAY = 10 * 60 * 1000;

/** Runs when the scene becomes visible again after `LONG_AWAY`, or on another day. */
export function useRefreshOnReturn(run: () => void) {
  const isShown = useContext(SceneVisibleContext);
  /** The day is empty until the scene has been visible. */
  const seen = useRef({ day: '', until: Infinity });
  const runLatest = useLatestCallback(run);
  useEffect(() => {
    if (!isShown) return;
    const leave = () => {
      seen.current.until = Math.min(seen.current.until, Date.now());
    };
    const look = () => {
      const { day, until } = seen.current;
      const today = formatToday();
      seen.current = { day: today, until: Infinity };
      if (day && (day !== today || Date.now() - until > LONG_AWAY)) runLatest();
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
