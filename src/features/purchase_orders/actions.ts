import type { Page } from '#shell/common/page.ts';
import type { Untyped } from '#shell/common/untyped.ts';
import { actionGroup, fields, whole } from '#store/actions.ts';
import type { AgreedTerms, OrderQuery, OrderSide } from './api';

interface Operation extends OrderSide {
  id: number | string;
  /** "confirm_receipt", "approve"... */
  operate: string;
  payload?: object;
  agreed?: AgreedTerms;
  /** Called after a success. */
  callbackFn?: () => void;
  /** Called with the answer that refuses an approval. */
  failFn?: (answer: Untyped) => void;
  [field: string]: Untyped;
}

/** An order as its form writes it. */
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
  loadDistributions: whole<OrderQuery>(),
  loadDistributionsDone: page,
  loadDistributionsFail: fields('error'),
  refreshDistributions: whole<OrderQuery>(),
  refreshDistributionsDone: page,
  loadMoreDistributions: whole<OrderQuery>(),
  loadMoreDistributionsDone: page,
  createDistribution: fields<Written>('partner', 'purchaseOrder'),
  createDistributionDone: fields('result'),
  createDistributionFail: fields('error'),
  /** `before`: the order that the form has opened with. */
  updateDistribution: fields<Written & { before: object }>('partner', 'purchaseOrder', 'before'),
  updateDistributionDone: fields('result'),
  updateDistributionFail: fields('error'),
  operateDistribution: whole<Operation>(),
  operateDistributionDone: fields('result'),
  operateDistributionFail: fields('error'),
});
