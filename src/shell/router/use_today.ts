import { useContext, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { Formatter } from '../common/formatter';
import { useSteady } from '../common/use_steady';
import { ShownContext } from './hooks';

export const formatToday = () => Formatter.formatDay(new Date());

/** Which day it is for whoever sees the scene. The phone may lie there overnight with the program open. */
export function useToday(): string {
  const isShown = useContext(ShownContext);
  const [today, setToday] = useState(formatToday);
  useEffect(() => {
    if (!isShown) return;
    const look = () => setToday(formatToday());
    look();
    const watch = AppState.addEventListener('change', look);
    return () => watch.remove();
  }, [isShown]);
  return today;
}

/** Runs when the scene is seen again on another day: what it calls today's is yesterday's by then. */
export function useNewDay(run: () => void) {
  const today = useToday();
  const seen = useRef(today);
  const runLatest = useSteady(run);
  useEffect(() => {
    if (seen.current !== today) runLatest();
    seen.current = today;
  }, [today]);
}
