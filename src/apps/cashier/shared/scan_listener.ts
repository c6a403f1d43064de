import { call, put } from 'redux-saga/effects';
import { Audio } from '#shell/services/audio.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { type ActionCreator, type Listener, listener } from '#store/listener.ts';

interface ScanOptions {
  /** Spoken before the camera opens. */
  prompt: string;
  /** Creates the actions that are dispatched with the code. */
  done: (code: string) => { type: string }[];
  /** Creates the action that is dispatched if there is no code. */
  fail: () => { type: string };
}

/** Listens to the action `scan`: the user scans a code, or types it if the action has `manual`. */
export const scanListener = (
  scan: ActionCreator<{ type: string; manual?: boolean }>,
  { prompt, done, fail }: ScanOptions,
): Listener =>
  listener(scan, function* ({ manual }) {
    if (!manual) Audio.speak(prompt);
    let code: string;
    try {
      code = yield call(Scanner.scan, manual);
    } catch {
      yield put(fail());
      return;
    }
    for (const action of done(code)) yield put(action);
  });
