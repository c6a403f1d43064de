import { useRef, useState } from 'react';
import { tellFailure } from './tell_failure';

/**
 * Runs the function of a press once at a time: `const [save, isSaving] = useOnce(async () => {…})`. A failure is told by a
 * toast. A single button that shows no state needs only to give the promise in its `onPress`. To open something after an
 * answer, take `useHere` with it.
 */
export function useOnce<Args extends unknown[]>(
  run: (...args: Args) => Promise<unknown>,
  /** Told where a failure has no message of its own. */
  failure?: string,
): [start: (...args: Args) => Promise<void>, isRunning: boolean] {
  const [isRunning, setRunning] = useState(false);
  const latest = useRef({ run, failure });
  latest.current = { run, failure };
  const isBusy = useRef(false);
  const [start] = useState(() => async (...args: Args) => {
    // The state is known at the next draw only, and a second press may come before it.
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(true);
    try {
      await latest.current.run(...args);
    } catch (error) {
      tellFailure(error, latest.current.failure);
    } finally {
      isBusy.current = false;
      setRunning(false);
    }
  });
  return [start, isRunning];
}
