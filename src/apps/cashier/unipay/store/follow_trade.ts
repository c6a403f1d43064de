import type { Action, UnknownAction } from 'redux';
import { buffers, type Channel } from 'redux-saga';
import { actionChannel, call, delay, flush, race, take } from 'redux-saga/effects';
import { asRequestError } from '../../../../shell/services/http';
import type { Steps } from '../../../../store/requests';

const PAY_QUERY_INTERVAL = 3000;

interface FollowedTrade<Answer> {
  /** The first answer may be that to the payment itself. */
  first?: () => Promise<Answer>;
  /** Asks the platform how the trade stands. */
  ask: () => Promise<Answer>;
  /** The platform has decided: nothing will change any more. */
  isFinal: (answer: Answer) => boolean;
  /** The trade is known to be open, or its state is not known. */
  onOpen?: () => Steps;
  /** Tells the actions that are to cancel this very trade. */
  isCancel: (action: UnknownAction) => boolean;
  cancel: () => Promise<unknown>;
  onCancelFailed: (message: string) => Steps;
}

/**
 * Follows one trade until the platform has decided, and gives its answer, or null once the trade is cancelled.
 * A lost answer decides nothing, and neither does a refused cancel, for which most often the buyer has just paid.
 */
export function* followTrade<Answer>(trade: FollowedTrade<Answer>): Steps<Answer | null> {
  const cancels: Channel<object> = yield actionChannel(
    (action: Action) => trade.isCancel(action as UnknownAction),
    buffers.sliding(1),
  );
  // A cancel waits for the first answer: sent beside the payment, it could arrive before it.
  let answer: Answer | null = trade.first ? yield call(quietly, trade.first) : null;
  let pause = 0;
  while (true) {
    if (answer && trade.isFinal(answer)) return answer;
    if (trade.onOpen) yield* trade.onOpen();
    const next: { cancel?: object; answer?: Answer | null } = yield race({
      cancel: take(cancels),
      answer: call(askAfter, pause, trade.ask),
    });
    answer = next.answer ?? null;
    pause = PAY_QUERY_INTERVAL;
    if (!next.cancel) continue;
    try {
      yield call(trade.cancel);
      return null;
    } catch (error) {
      yield flush(cancels);
      yield* trade.onCancelFailed(asRequestError(error).message);
      pause = 0;
    }
  }
}

const quietly = (send: () => Promise<unknown>) => send().catch(() => null);

function* askAfter(pause: number, ask: () => Promise<unknown>): Steps<unknown> {
  yield delay(pause);
  return yield call(quietly, ask);
}
