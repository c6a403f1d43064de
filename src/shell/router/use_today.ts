import { useContext, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { Formatter } from '../common/formatter';
import { useLatestCallback } from '../common/use_latest_callback';
import { SceneVisibleContext } from './hooks';

export const formatToday = () => Formatter.formatDay(new Date());

/**
 * Returns the value that `read` creates from the current time, and a function that updates the value. The value is also
 * updated when the scene becomes visible, because the program may stay open overnight.
 */
export function useClock<Value>(read: () => Value): [Value, update: () => Value] {
  const isShown = useContext(SceneVisibleContext);
  const [value, setValue] = useState(read);
  const update = useLatestCallback(() => {
    const newValue = read();
    setValue(newValue);
    return newValue;
  });
  useEffect(() => {
    if (!isShown) return;
    update();
    const subscription = AppState.addEventListener('change', update);
    return () => subscription.remove();
  }, [isShown]);
  return [value, update];
}

/** The current day, such as "2024-05-01". */
export const useToday = () => useClock(formatToday)[0];

/** Absence in milliseconds after which the data on screen is refreshed. */
const LONG_ABSENCE = 10 * 60 * 1000;

/** Calls `run` when the scene becomes visible again after ten minutes, or on another day. */
export function useRefreshOnReturn(run: () => void) {
  const isShown = useContext(SceneVisibleContext);
  /** The day on which the user last entered the scene. Empty before the first time. */
  const lastDay = useRef('');
  /** When the user left the scene. Infinite while it is visible. */
  const leftAt = useRef(Infinity);
  const runLatest = useLatestCallback(run);
  useEffect(() => {
    if (!isShown) return;
    // iOS reports "inactive" and then "background". The first time counts.
    const leave = () => {
      leftAt.current = Math.min(leftAt.current, Date.now());
    };
    const enter = () => {
      const today = formatToday();
      const isReturn = lastDay.current !== '';
      const isOutdated = lastDay.current !== today || Date.now() - leftAt.current > LONG_ABSENCE;
      lastDay.current = today;
      leftAt.current = Infinity;
      if (isReturn && isOutdated) runLatest();
    };
    enter();
    const subscription = AppState.addEventListener('change', (state) =>
      state === 'active' ? enter() : leave(),
    );
    return () => {
      subscription.remove();
      leave();
    };
  }, [isShown]);
}
