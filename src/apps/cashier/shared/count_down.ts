import { delay, put } from 'redux-saga/effects';
import type { AnyAction } from '#store/actions.ts';
import type { Steps } from '#store/requests.ts';

/** Where the countdown of a payment begins. */
export const PAY_SECONDS = 60;

/** Counts the seconds of a payment down to 0, with an action for each. */
export function* countDown(tick: (seconds: number) => AnyAction): Steps {
  for (let seconds = PAY_SECONDS - 1; seconds >= 0; seconds--) {
    yield delay(1000);
    yield put(tick(seconds));
  }
}
