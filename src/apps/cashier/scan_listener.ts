import { call, put } from 'redux-saga/effects';
import { Audio } from '#shell/services/audio.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { type Listener, listener } from '#store/listener.ts';

interface ScansCode {
  /** Spoken before the camera opens. */
  prompt: string;
  /** Creates the actions to dispatch with the code. */
  done: (code: string) => { type: string }[];
  fail: () => { type: string };
}

/** Creates a listener that reads the code of a product. It is scanned, or typed if the action has `manual`. */
export const scanListener = (
  scan: { type: string } & ((manual: boolean) => { type: string; manual?: boolean }),
  { prompt, done, fail }: ScansCode,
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
