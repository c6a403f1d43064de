import { useRef, useState } from 'react';
import { showError } from './show_error';

/**
 * Runs an async function once at a time: `const [save, isSaving] = useAsyncAction(async () => {…})`. An error is shown as
 * a toast. A single button that shows no state doesn't need it: return the promise from `onPress`. To open
 * something after the answer, combine it with `useStillHere`.
 */
export function useAsyncAction<Args extends unknown[]>(
  run: (...args: Args) => Promise<unknown>,
  /** Shown when the error has no message of its own. */
  failure?: string,
): [start: (...args: Args) => Promise<void>, isRunning: boolean] {
  const [isRunning, setRunning] = useState(false);
  const latest = useRef({ run, failure });
  latest.current = { run, failure };
  const isBusy = useRef(false);
  const [start] = useState(() => async (...args: Args) => {
    // A second press may come before the new state is drawn.
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(true);
    try {
      await latest.current.run(...args);
    } catch (error) {
      showError(error, latest.current.failure);
    } finally {
      isBusy.current = false;
      setRunning(false);
    }
  });
  return [start, isRunning];
}
