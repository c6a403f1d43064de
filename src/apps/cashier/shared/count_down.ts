import { delay, put } from 'redux-saga/effects';
import type { AnyAction } from '#store/actions.ts';
import type { SagaSteps } from '#store/listener.ts';

/** Length of a payment's countdown, in seconds. */
export const PAY_SECONDS = 60;

/** Counts the seconds of a payment down to 0, and dispatches an action each second. */
export function* countDown(tick: (seconds: number) => AnyAction): SagaSteps {
  for (let seconds = PAY_SECONDS - 1; seconds >= 0; seconds--) {
    yield delay(1000);
    yield put(tick(seconds));
  }
}
