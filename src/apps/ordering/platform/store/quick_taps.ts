import { call, put, takeLatest } from 'redux-saga/effects';
import { asRequestError, failureReason } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';
import type { AnyAction } from '#store/actions.ts';
import type { SagaSteps } from '#store/listener.ts';
import { saveErrorText } from '#store/submit.ts';

interface QuickTaps<Tap, Answer> {
  /** The action of a tap. The slice handles it too, and shows the change at once. */
  on: { type: string };
  send: (action: Tap) => Promise<unknown>;
  /** Loads the slice's data again after the last tap. */
  reload: (action: Tap) => Promise<Answer>;
  done: (answer: Answer) => AnyAction;
  fail: (message: string) => AnyAction;
}

/**
 * Makes a listener for quick taps, such as those on a quantity. Each tap is sent at once, but the slice only takes the
 * data that is loaded after the last one.
 */
export const quickTapsListener = <Tap, Answer>({
  on,
  send,
  reload,
  done,
  fail,
}: QuickTaps<Tap, Answer>) =>
  function* watch(): SagaSteps {
    yield takeLatest(on.type, function* (action: unknown): SagaSteps {
      try {
        yield call(send, action as Tap);
      } catch (cause) {
        Toast.fail(saveErrorText(asRequestError(cause), '修改失败'));
      }
      // The data is loaded again even after a failure, because the slice already shows the change.
      try {
        yield put(done(yield call(reload, action as Tap)));
      } catch (cause) {
        yield put(fail(failureReason(cause)));
      }
    });
  };
