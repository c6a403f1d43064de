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

export const DistributionsAction = actionGroup({
  loadDistributions: whole<OrderQuery>(),
  loadDistributionsDone: fields('records', 'total', 'contractStatus'),
  loadDistributionsFail: fields('error'),
  refreshDistributions: whole<OrderQuery>(),
  refreshDistributionsDone: fields('records', 'total', 'contractStatus'),
  loadMoreDistributions: whole<OrderQuery>(),
  loadMoreDistributionsDone: fields('records', 'total', 'contractStatus'),
  createDistribution: fields('partner', 'purchaseOrder'),
  createDistributionDone: fields('result'),
  createDistributionFail: fields('error'),
  /** `before`: the order that the form has opened with. */
  updateDistribution: fields<{ partner: { code: string }; purchaseOrder: object; before: object }>(
    'partner',
    'purchaseOrder',
    'before',
  ),
  updateDistributionDone: fields('result'),
  updateDistributionFail: fields('error'),
  operateDistribution: whole<Operation>(),
  operateDistributionDone: fields('result'),
  operateDistributionFail: fields('error'),
});
