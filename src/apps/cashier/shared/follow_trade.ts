import { call, delay, race, take } from 'redux-saga/effects';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import type { Steps } from '#store/requests.ts';

export const PAY_QUERY_INTERVAL = 3000;

interface FollowedTrade<Answer> {
  /** The payment's id. */
  id: string;
  /** Charges the buyer's code before the first question. Gives nothing where the answer was lost. */
  charge?: () => Steps<Answer | undefined>;
  /** Asks the platform how the trade stands. */
  ask: () => Promise<Answer>;
  /** Whether the platform has decided, for this answer is the last one. */
  isDecided: (answer: Answer) => boolean;
  /** The creator of the action that cancels a payment, by its `id`. */
  cancelOn: { type: string };
  cancel: () => Promise<unknown>;
  /** Gets what the cancel has failed with. The trade is asked for again. */
  onCancelFail: (error: RequestError) => Steps;
}

/**
 * Asks for one trade every three seconds until the platform has decided, and gives its answer, or nothing once the trade
 * is cancelled. A lost answer decides nothing, and neither does a failed cancel.
 */
export function* followTrade<Answer>(trade: FollowedTrade<Answer>): Steps<Answer | undefined> {
  const { id, cancelOn } = trade;
  const isCancel = (action: { type: string; id?: string }) =>
    action.type === cancelOn.type && action.id === id;
  let { charge } = trade;
  while (true) {
    const { answer }: { answer?: Answer } = yield race({
      answer: call(askUntilDecided<Answer>, { ...trade, charge }),
      cancel: take(isCancel),
    });
    if (answer) return answer;
    // The code is charged once, also where its answer wasn't awaited.
    charge = undefined;
    try {
      yield call(trade.cancel);
      return undefined;
    } catch (error) {
      yield* trade.onCancelFail(asRequestError(error));
    }
  }
}

function* askUntilDecided<Answer>({
  charge,
  ask,
  isDecided,
}: FollowedTrade<Answer>): Steps<Answer> {
  const charged = charge && (yield* charge());
  if (charged && isDecided(charged)) return charged;
  while (true) {
    const answer: Answer | undefined = yield ask().catch(() => undefined);
    if (answer && isDecided(answer)) return answer;
    yield delay(PAY_QUERY_INTERVAL);
  }
}
