import { FinancialAction } from '#features/boss_home/home_actions.ts';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { type Answer, figure, id, record, required, text, withDefault } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

// Amounts are in fen.
const financialSummary = record({
  /**
   * "init", "applying", "audit", "refused", "unactivated", "activated", "annual_verification" or
   * "disabled".
   */
  quota_state: required(text),
  /** The credit of the signed-in user. */
  quota_amount: figure,
  used_amount: figure,
  /** The number of the retailer's legal persons. */
  owner_count: figure,
  /** The credit of all legal persons together. */
  retailer_quota_amount: figure,
  retailer_used_amount: figure,
  wait_repay_amount: figure,
  repay_date: text,
  financial_credit_account_id: id,
  /** All consignment orders so far. */
  total_purchase_count: withDefault(figure, 0),
  total_purchase_amount: figure,
  /** All orders of the ordering platform so far. */
  total_eos_count: withDefault(figure, 0),
  total_eos_amount: figure,
});
export type FinancialSummary = Answer<typeof financialSummary>;

/** The retailer's credit, and its orders so far. */
export const creditSummary = loadsRecord(
  FinancialAction,
  'Financial',
  endpoint<{ org: string }>(CommerceBackendJavaPathV3, 'GET /{org}/financial/summary').answers(
    financialSummary,
  ),
  { keepOnLoad: true },
);
