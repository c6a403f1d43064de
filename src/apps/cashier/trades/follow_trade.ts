import { AppState } from 'react-native';
import type { UnknownAction } from 'redux';
import { buffers, type Channel, channel, type Task } from 'redux-saga';
import { call, cancel, delay, flush, fork, race, take } from 'redux-saga/effects';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import type { Steps } from '#store/requests.ts';

export const PAY_QUERY_INTERVAL = 3000;
/** A trade that nobody looks at any more is asked after ever more seldom, but never later than after so long. */
const LONGEST_PAUSE = 60_000;
/** How long the platform is waited for while the cashier can do nothing else. */
export const LONGEST_ANSWER = 5000;

type Wish = 'ask' | 'cancel';

interface FollowedTrade<Answer> {
  /** The first answer may be that to the payment itself. */
  first?: () => Promise<Answer>;
  /** Gets what `first` failed with. It decides nothing: the trade is asked for. */
  onFirstFailed?: (error: RequestError) => Steps;
  /** Asks the platform how the trade stands. */
  ask: () => Promise<Answer>;
  /** The platform has decided: nothing will change any more. */
  isFinal: (answer: Answer) => boolean;
  /** Gets each answer that leaves the trade open; null for a lost one. */
  onOpen?: (answer: Answer | null) => Steps;
  /** Whether its page stands open. */
  isShown: () => boolean;
  /** Tells the actions that want something of this very trade: that it is asked after at once, or cancelled. */
  wishOf: (action: UnknownAction) => Wish | undefined;
  cancel: () => Promise<unknown>;
  /** Tells that a cancel has worked although its answer got lost, where that is no final answer. */
  isCancelled?: (answer: Answer) => boolean;
  /** The trade stands as before, or, where the error is unknown, it may still be cancelled. */
  onCancelFailed: (error: RequestError) => Steps;
}

/**
 * Follows one trade until the platform has decided, and gives its answer, or null once the trade is cancelled.
 * A lost answer decides nothing, and neither does a refused cancel, for which most often the buyer has just paid.
 * Money is on its way: it goes on even when the store closes, because the next cashier has signed in.
 */
export function* followTrade<Answer>(trade: FollowedTrade<Answer>): Steps<Answer | null> {
  // Unlike a channel of the store's actions, this one stays open.
  const wishes = channel<Wish>(buffers.expanding());
  const listening: Task = yield fork(function* (): Steps {
    while (true) {
      const wish = trade.wishOf(yield take('*'));
      if (wish) wishes.put(wish);
    }
  });
  const returns = AppState.addEventListener('change', (state) => {
    if (state === 'active') wishes.put('ask');
  });
  try {
    return yield* followUntilDecided(trade, wishes);
  } finally {
    returns.remove();
    yield cancel(listening);
  }
}

function* followUntilDecided<Answer>(
  trade: FollowedTrade<Answer>,
  wishes: Channel<Wish>,
): Steps<Answer | null> {
  // A cancel waits for the first answer: sent beside the payment, it could arrive before it.
  let answer: Answer | null = null;
  try {
    if (trade.first) answer = yield call(trade.first);
  } catch (error) {
    if (trade.onFirstFailed) yield* trade.onFirstFailed(asRequestError(error));
  }
  let pause = 0;
  let seenAt = Date.now();
  while (true) {
    if (answer && trade.isFinal(answer)) return answer;
    if (trade.onOpen) yield* trade.onOpen(answer);
    const next: { wish?: Wish; answer?: Answer | null } = yield race({
      wish: take(wishes),
      answer: call(askAfter, pause, trade.ask),
    });
    answer = next.answer ?? null;
    if (next.wish || trade.isShown()) seenAt = Date.now();
    const unseen = (Date.now() - seenAt) / 10;
    pause = Math.min(Math.max(PAY_QUERY_INTERVAL, unseen), LONGEST_PAUSE);
    if (!next.wish) continue;
    if (next.wish === 'ask') {
      answer = yield call(quietly, trade.ask);
      continue;
    }
    try {
      yield call(trade.cancel);
      return null;
    } catch (error) {
      // The buyer may have just paid, or only the answer got lost: the trade itself tells.
      const failure = asRequestError(error);
      const isDecided = () => !!answer && (trade.isCancelled?.(answer) || trade.isFinal(answer));
      answer = yield call(quietly, trade.ask);
      if (failure.isUnknown && !isDecided()) {
        // It may still be on its way.
        const asking = function* (): Steps {
          while (!isDecided()) answer = yield call(askAfter, PAY_QUERY_INTERVAL, trade.ask);
        };
        yield race([call(asking), delay(LONGEST_ANSWER)]);
      }
      yield flush(wishes);
      if (answer && trade.isCancelled?.(answer)) return null;
      if (answer && trade.isFinal(answer)) return answer;
      yield* trade.onCancelFailed(failure);
    }
  }
}

const quietly = (send: () => Promise<unknown>) => send().catch(() => null);

function* askAfter(pause: number, ask: () => Promise<unknown>): Steps<unknown> {
  yield delay(pause);
  return yield call(quietly, ask);
}
