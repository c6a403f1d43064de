import { useRef, useState } from 'react';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { showError } from './show_error';

/**
 * Runs an async function, and ignores further calls until it has ended:
 * `const [save, isSaving] = useAsyncAction(async () => {…})`. An error is shown as a toast.
 *
 * To block just the pressed button, return the promise from its `onPress` instead. To open a scene after the answer,
 * use `useStillHere` as well.
 */
export function useAsyncAction<Args extends unknown[]>(
  run: (...args: Args) => Promise<unknown>,
  /** Shown when the error has no message for the user. */
  failure?: string,
): [start: (...args: Args) => Promise<void>, isRunning: boolean] {
  const [isRunning, setRunning] = useState(false);
  // A second press may come before `isRunning` is drawn.
  const isBusy = useRef(false);
  const start = useLatestCallback(async (...args: Args) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(true);
    try {
      await run(...args);
    } catch (error) {
      showError(error, failure);
    } finally {
      isBusy.current = false;
      setRunning(false);
    }
  });
  return [start, isRunning];
}
