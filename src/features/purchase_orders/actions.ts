import type { Page } from '#shell/common/page.ts';
import { actionGroup, fields, whole } from '#store/actions.ts';
import type { Operation, OrderQuery } from './api';

/** Why an order wasn't approved. Amounts are in fen. */
export interface DepositCheck {
  deposit_check_result?: {
    enough: boolean;
    funder_code?: string;
    need_amount?: number;
    suggest_amount?: number;
  };
  service_fee_check_result?: { enough: boolean; gap?: number };
  message?: string;
}

interface ToldOperation extends Operation {
  /** Called after a success. */
  callbackFn?: () => void;
  /** Called with the answer that refuses an approval. */
  failFn?: (answer: DepositCheck) => void;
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
  operateDistribution: whole<ToldOperation>(),
  operateDistributionDone: fields('result'),
  operateDistributionFail: fields('error'),
});
