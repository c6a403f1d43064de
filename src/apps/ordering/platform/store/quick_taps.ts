import { call, put, takeLatest } from 'redux-saga/effects';
import { asRequestError, errorMessage } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';
import type { AnyAction } from '#store/actions.ts';
import type { SagaSteps } from '#store/listener.ts';
import { saveErrorText } from '#store/submit.ts';

interface QuickTaps<A, Answer> {
  /** The action of a tap. A handler of the slice shows the change at once. */
  on: { type: string };
  send: (action: A) => Promise<unknown>;
  /** Reads the slice's data again after the last tap. */
  read: (action: A) => Promise<Answer>;
  done: (answer: Answer) => AnyAction;
  fail: (message: string) => AnyAction;
}

/** A listener for quick taps, as on a quantity: each one is sent at once, and nobody waits for the answer. */
export const sendsTaps = <A, Answer>({ on, send, read, done, fail }: QuickTaps<A, Answer>) =>
  function* watch(): SagaSteps {
    yield takeLatest(on.type, function* (action: unknown): SagaSteps {
      try {
        yield call(send, action as A);
      } catch (cause) {
        Toast.fail(saveErrorText(asRequestError(cause), '修改失败'));
      }
      try {
        yield put(done(yield call(read, action as A)));
      } catch (cause) {
        yield put(fail(errorMessage(cause)));
      }
    });
  };
