import { useLayoutEffect, useState, useSyncExternalStore } from 'react';

interface StatusBarProps {
  barStyle?: 'default' | 'light-content' | 'dark-content';
  backgroundColor?: string;
  hidden?: boolean;
}

/** The status bars of all mounted components. The one mounted last is used. */
const mounted = new Map<object, StatusBarProps>();
let newest: StatusBarProps = {};
const listeners = new Set<() => void>();

function update() {
  newest = [...mounted.values()].at(-1) ?? {};
  for (const listener of listeners) listener();
}

export function StatusBar({ barStyle, backgroundColor, hidden }: StatusBarProps) {
  const [owner] = useState(() => ({}));
  useLayoutEffect(() => {
    mounted.set(owner, { barStyle, backgroundColor, hidden });
    update();
  }, [barStyle, backgroundColor, hidden]);
  // Only an unmounted bar is removed. One whose properties change keeps its place in the order.
  useLayoutEffect(
    () => () => {
      mounted.delete(owner);
      update();
    },
    [],
  );
  return null;
}

export function useStatusBar(): StatusBarProps {
  return useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    () => newest,
  );
}
