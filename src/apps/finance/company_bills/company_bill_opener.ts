/*
 * Turns an action that carries a bill into opening the company's bill screen. The listener takes
 * effect once `companyBillOpener` is among the parts of a store, whose router it then uses.
 */
import { type CycleBill, choiceOf } from '#apps/finance/cycle_bills/records.ts';
import { actionGroup, fields } from '#store/actions.ts';
import { storeContext } from '#store/context.ts';
import type { StorePart } from '#store/create_store.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { companyBillDetailScene } from './screens/CompanyBillDetailScreen';

export const CompanyBillDetailAction = actionGroup({
  /** Opens the company's bill. No screen dispatches it so far. */
  setCompanyOverviewData: fields<{ overviewData: CycleBill }>('overviewData'),
});

export const companyBillOpener: StorePart = {
  listeners: [
    listener(
      CompanyBillDetailAction.setCompanyOverviewData,
      function* ({ overviewData }): SagaSteps {
        const router = yield* storeContext('router');
        // The scene gets the choice of bill, plan and month, not the bill itself.
        router.open(companyBillDetailScene, { choice: choiceOf(overviewData) });
      },
    ),
  ],
};
