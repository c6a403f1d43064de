import { FinancialAction } from '#features/boss_home/boss_groups.ts';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** The retailer's credit; amounts are in fen. */
export interface FinancialSummary {
  /**
   * "init", "applying", "audit", "refused", "unactivated", "activated", "annual_verification" or
   * "disabled".
   */
  quota_state?: string;
  /** Of the signed-in user. */
  quota_amount?: number;
  used_amount?: number;
  /** Legal persons of the retailer, and what they have together. */
  owner_count?: number;
  retailer_quota_amount?: number;
  retailer_used_amount?: number;
  wait_repay_amount?: number;
  repay_date?: string | null;
  financial_credit_account_id?: Id;
  /** Consignment orders so far. */
  total_purchase_count?: number;
  total_purchase_amount?: number;
  /** Orders of the ordering platform so far. */
  total_eos_count?: number;
  total_eos_amount?: number;
}

export const financial = loadsRecord(
  FinancialAction,
  'Financial',
  endpoint<{ org: string }, FinancialSummary>(
    CommerceBackendJavaPathV3,
    'GET /{org}/financial/summary',
    { needs: ['quota_state'] },
  ),
);
