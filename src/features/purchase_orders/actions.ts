import type { Page } from '#shell/common/page.ts';
import { actionGroup, allFields, fields, listActions } from '#store/actions.ts';
import { type Answer, figure, flag, type Id, record, text, withDefault } from '#store/answer.ts';
import type { Operation, OrderQuery } from './sided_requests';

/** The server's answer when a user approves an order: a success, or why the server refuses. Amounts are in fen. */
export const approval = record({
  success: flag,
  deposit_check_result: record({
    enough: withDefault(flag, undefined),
    funder_code: text,
    need_amount: figure,
    suggest_amount: figure,
  }),
  service_fee_check_result: record({ enough: withDefault(flag, undefined), gap: figure }),
  message: text,
});
export type RefusedApproval = Partial<Answer<typeof approval>>;

interface OperationWithCallbacks extends Operation {
  /** Called after a success. */
  callbackFn?: () => void;
  /** Called with the server's answer if it refuses an approval. */
  failFn?: (answer: RefusedApproval) => void;
}

interface OrderToSave {
  partner: { code: string };
  purchaseOrder: object;
}

export interface ContractStatus {
  /** False if the distributor hasn't signed its contract. The list of orders is hidden then. */
  contractStatus?: boolean | null;
}
const page = fields<Page<unknown> & ContractStatus>('records', 'total', 'contractStatus');

/** "Distributions" are purchase orders, with which a distributor places goods in a retailer's shops. */
export const DistributionsAction = actionGroup({
  ...listActions('Distributions', {
    query: allFields<OrderQuery>(),
    nextPage: allFields<OrderQuery>(),
    done: page,
  }),
  createDistribution: fields<OrderToSave>('partner', 'purchaseOrder'),
  createDistributionDone: fields('result'),
  createDistributionFail: fields('error'),
  updateDistribution: fields<OrderToSave & { purchaseOrder: { id: Id } }>(
    'partner',
    'purchaseOrder',
  ),
  updateDistributionDone: fields('result'),
  updateDistributionFail: fields('error'),
  operateDistribution: allFields<OperationWithCallbacks>(),
  operateDistributionDone: fields('result'),
  operateDistributionFail: fields('error'),
});
