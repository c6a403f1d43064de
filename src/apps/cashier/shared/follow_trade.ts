import { call, delay, race, take } from 'redux-saga/effects';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import type { SagaSteps } from '#store/listener.ts';

export const PAY_QUERY_INTERVAL = 3000;

interface FollowedTrade<Answer> {
  /** Id of the payment. */
  id: string;
  /** Charges the buyer's code, before the first status request. Returns undefined if the answer was lost. */
  charge?: () => SagaSteps<Answer | undefined>;
  /** Requests the status of the trade. */
  query: () => Promise<Answer>;
  /** Whether a status is final. */
  isDecided: (answer: Answer) => boolean;
  /** The action that cancels a payment, by its `id`. */
  cancelOn: { type: string };
  cancel: () => Promise<unknown>;
  /** Called when the cancel has failed. The status requests then go on. */
  onCancelFail: (error: RequestError) => SagaSteps;
}

/**
 * Requests the status of a trade every three seconds until it is final, and returns it. Returns undefined once the
 * trade is cancelled. After a lost answer or a failed cancel the requests go on.
 */
export function* followTrade<Answer>(trade: FollowedTrade<Answer>): SagaSteps<Answer | undefined> {
  const { id, cancelOn } = trade;
  const isCancel = (action: { type: string; id?: string }) =>
    action.type === cancelOn.type && action.id === id;
  let { charge } = trade;
  while (true) {
    const { answer }: { answer?: Answer } = yield race({
      answer: call(queryUntilDecided<Answer>, { ...trade, charge }),
      cancel: take(isCancel),
    });
    if (answer) return answer;
    // The code is charged only once, even if its answer was lost.
    charge = undefined;
    try {
      yield call(trade.cancel);
      return undefined;
    } catch (error) {
      yield* trade.onCancelFail(asRequestError(error));
    }
  }
}

function* queryUntilDecided<Answer>({
  charge,
  query,
  isDecided,
}: FollowedTrade<Answer>): SagaSteps<Answer> {
  const charged = charge && (yield* charge());
  if (charged && isDecided(charged)) return charged;
  while (true) {
    const answer: Answer | undefined = yield query().catch(() => undefined);
    if (answer && isDecided(answer)) return answer;
    yield delay(PAY_QUERY_INTERVAL);
  }
}
