import { useRef, useState } from 'react';
import { tellFailure } from './tell_failure';

/**
 * For what a press starts: `const [save, isSaving] = useOnce(async () => {…})`. Until it has ended, well or not,
 * further presses do nothing. A failure is told by a toast, unless the function catches it and tells it itself.
 * What it opens after an answer waits for that with `useHere`. A `Press` or `Button` alone does without: it waits for
 * the promise of its `onPress`.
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
