import { VeloraFinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { type Answer, figure, flag, id, record, rows, text, withDefault } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

// Amounts are in fen.

export interface OrgQuery {
  org_code: string;
}

export const CREDIT_ACCOUNTS_PATH = '/retailers/{org_code}/credit_accounts';

/** The quota of all legal persons of the retailer together. */
const quotaSummary = record({ total_amount: figure, available_amount: figure });

/** The credit account of one legal person. */
const creditAccount = record({
  business_credit_account_id: id,
  cust_name: text,
  /** Id of the legal person in the bank's credit check. */
  owner_id: id,
  /** Code of the bank, such as "xib". */
  funder_code: text,
  /** "FREEZING" if the account is frozen. */
  state: text,
  /** "0" before the person has applied for credit, "1" afterwards, "4" when the bank's yearly check is due. */
  apply_state: text,
  shop_count: withDefault(figure, 0),
  /** The shops of the person. `state` tells whether a shop has applied for credit. */
  shops: rows(record({ shop_name: text, state: flag })),
  total_amount: withDefault(figure, 0),
  available_amount: withDefault(figure, 0),
  used_amount: withDefault(figure, 0),
  /** The quota that was activated by paying deposits. */
  activate_amount: withDefault(figure, 0),
  /** The paid deposits. */
  activate_deposit_amount: withDefault(figure, 0),
  /** Address of the loan agreement. */
  credit_contract: text,
});
export type QuotaManagementAccount = Answer<typeof creditAccount>;

export const getQuotaSummary = endpoint<OrgQuery>(
  VeloraFinanceAccountApiPath,
  `GET ${CREDIT_ACCOUNTS_PATH}/summary.json`,
).answers(quotaSummary);

export const getCreditAccounts = endpoint<OrgQuery>(
  VeloraFinanceAccountApiPath,
  `GET ${CREDIT_ACCOUNTS_PATH}/quota_management.json`,
).answers(rows(creditAccount));
