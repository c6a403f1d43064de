import type { Page } from '#shell/common/page.ts';
import { actionGroup, fields, listActions, whole } from '#store/actions.ts';
import { type Answer, figure, flag, type Id, or, record, text } from '#store/answer.ts';
import type { Operation, OrderQuery } from './sided_requests';

/** The answer to an approval: a success, or the reasons against it. Amounts are in fen. */
export const approval = record({
  success: flag,
  deposit_check_result: record({
    enough: or(flag, undefined),
    funder_code: text,
    need_amount: figure,
    suggest_amount: figure,
  }),
  service_fee_check_result: record({ enough: or(flag, undefined), gap: figure }),
  message: text,
});
export type DepositCheck = Partial<Answer<typeof approval>>;

interface ToldOperation extends Operation {
  /** Called after a success. */
  callbackFn?: () => void;
  /** Called with the answer that refuses an approval. */
  failFn?: (answer: DepositCheck) => void;
}

/** A new or changed order. */
export interface Written {
  partner: { code: string };
  purchaseOrder: object;
}

/** False hides the list: the distributor's contract has not been signed. */
export interface ContractStatus {
  contractStatus?: boolean | null;
}
const page = fields<Page<unknown> & ContractStatus>('records', 'total', 'contractStatus');

export const DistributionsAction = actionGroup({
  ...listActions('Distributions', whole<OrderQuery>(), whole<OrderQuery>(), page),
  createDistribution: fields<Written>('partner', 'purchaseOrder'),
  createDistributionDone: fields('result'),
  createDistributionFail: fields('error'),
  updateDistribution: fields<Written & { purchaseOrder: { id: Id } }>('partner', 'purchaseOrder'),
  updateDistributionDone: fields('result'),
  updateDistributionFail: fields('error'),
  operateDistribution: whole<ToldOperation>(),
  operateDistributionDone: fields('result'),
  operateDistributionFail: fields('error'),
});
