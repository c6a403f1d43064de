import { call, delay, race, take } from 'redux-saga/effects';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import type { SagaSteps } from '#store/listener.ts';

/** Milliseconds between two requests for the status of a trade. */
export const PAY_QUERY_INTERVAL = 3000;

interface FollowedTrade<Answer> {
  /** Id of the payment. */
  id: string;
  /** Charges the buyer's code before the first status request. Returns undefined if the result is unknown. */
  charge?: () => SagaSteps<Answer | undefined>;
  /** Requests the status of the trade. */
  query: () => Promise<Answer>;
  /** Whether a status is final. */
  isFinal: (answer: Answer) => boolean;
  /** Creator of the action with which the cashier cancels a payment. The action has the payment's `id`. */
  cancelAction: { type: string };
  /** Sends the cancel to the platform. */
  cancel: () => Promise<unknown>;
  /** Called when the cancel has failed. */
  onCancelFail: (error: RequestError) => SagaSteps;
}

/**
 * Requests the status of a trade every three seconds until the status is final, and returns the final answer. Returns
 * undefined once the trade is cancelled. After a lost answer or a failed cancel the requests go on.
 */
export function* followTrade<Answer>(trade: FollowedTrade<Answer>): SagaSteps<Answer | undefined> {
  const { id, cancelAction } = trade;
  const cancelsThisPayment = (action: { type: string; id?: string }) =>
    action.type === cancelAction.type && action.id === id;
  let { charge } = trade;
  while (true) {
    const { answer }: { answer?: Answer } = yield race({
      answer: call(awaitFinalAnswer<Answer>, { ...trade, charge }),
      cancel: take(cancelsThisPayment),
    });
    if (answer) return answer;
    // The buyer's code must not be charged again.
    charge = undefined;
    try {
      yield call(trade.cancel);
      return undefined;
    } catch (error) {
      yield* trade.onCancelFail(asRequestError(error));
    }
  }
}

function* awaitFinalAnswer<Answer>({
  charge,
  query,
  isFinal,
}: FollowedTrade<Answer>): SagaSteps<Answer> {
  const chargeAnswer = charge && (yield* charge());
  if (chargeAnswer && isFinal(chargeAnswer)) return chargeAnswer;
  while (true) {
    const answer: Answer | undefined = yield query().catch(() => undefined);
    if (answer && isFinal(answer)) return answer;
    yield delay(PAY_QUERY_INTERVAL);
  }
}
