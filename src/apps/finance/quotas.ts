import { VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { countedEndpoint } from '#store/endpoint.ts';

// Amounts are in fen.

export type Id = string | number;

export interface OfOrg {
  org_code: string;
}

/** The quota of all legal persons together. */
interface CreditSummary {
  total_amount: number;
  available_amount: number;
}

/** The credit account of one legal person. */
export interface QuotaManagementAccount {
  business_credit_account_id: Id;
  cust_name: string;
  /** Of the person among those whose credit the bank checks. */
  owner_id?: Id;
  /** The bank. */
  funder_code?: string;
  state?: string;
  /** 0 before the person has applied, 1 afterwards, 4 when the bank wants to look again. */
  apply_state?: Id;
  shop_count?: number;
  /** A shop with a state has applied. */
  shops?: { shop_name: string; state?: Id | null }[];
  total_amount?: number;
  available_amount?: number;
  used_amount?: number;
  /** What deposits have activated, and these. */
  activate_amount?: number;
  activate_deposit_amount?: number;
  /** Address of the loan agreement. */
  credit_contract?: string | null;
}

export const getSummary = countedEndpoint<OfOrg, CreditSummary>(
  VeloraFinanceAccountApiPath,
  'GET /retailers/{org_code}/credit_accounts/summary.json',
  { needs: ['total_amount', 'available_amount'] },
);

export const getQuotas = countedEndpoint<OfOrg, QuotaManagementAccount[]>(
  VeloraFinanceAccountApiPath,
  'GET /retailers/{org_code}/credit_accounts/quota_management.json',
  { needs: 'list' },
);
