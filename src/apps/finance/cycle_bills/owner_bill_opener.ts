/*
 * Turns a dispatched bill into an open screen: the listener takes the router from the store
 * context and opens the bill's scene.
 */
import { actionGroup, fields } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import { storeContext } from '#store/context.ts';
import type { StorePart } from '#store/create_store.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { ownerBillDetailScene } from './OwnerBillDetailScreen';
import { type CycleBill, choiceOf } from './records';

/** The bill of a legal person. */
type OwnerBill = CycleBill & { financial_credit_account_id: Id; person_name?: string };

export const OwnerBillDetailAction = actionGroup({
  /** Opens the bill of a legal person. No screen dispatches it so far. */
  setOwnerOverviewData: fields<{ overviewData: OwnerBill }>('overviewData'),
});

export const ownerBillOpener: StorePart = {
  listeners: [
    listener(OwnerBillDetailAction.setOwnerOverviewData, function* ({ overviewData }): SagaSteps {
      const router = yield* storeContext('router');
      // `id` is the credit account, not the bill. The bill's id travels in `choice`, which picks
      // the first listed repayment day, or the bill's own id and month if none is listed.
      router.open(ownerBillDetailScene, {
        id: overviewData.financial_credit_account_id,
        person_name: overviewData.person_name,
        choice: choiceOf(overviewData),
      });
    }),
  ],
};
