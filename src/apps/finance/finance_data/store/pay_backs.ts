import { CommerceBackendJavaPath, FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import {
  type Answer,
  figure,
  flag,
  id,
  page,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

// Amounts are in fen.

interface OrgQuery {
  org_code: string;
}

/** The amount that a legal person has to repay, and the bank account for it. */
const legalPersonRepayment = record({
  borrower_name: text,
  borrower_id_card: text,
  need_repay_amount: figure,
  financial_credit_account_id: id,
  account_no: text,
  bank_name: text,
});
export type LegalPersonRepayment = Answer<typeof legalPersonRepayment>;

const repaymentSummary = record({
  total_amount: required(figure),
  /** The part that will be repaid from today's customer payments. */
  should_deduct_amount: withDefault(figure, 0),
  details: rows(legalPersonRepayment),
});
export type RepaymentSummary = Answer<typeof repaymentSummary>;

/** A bank transfer that a user reports for a legal person. */
interface PaymentRecordSubmission extends OrgQuery {
  person_name: string;
  id_card_no: string;
  amount: number;
  retailer_name?: string;
}

const paymentRecord = record({
  created_at: text,
  state: text,
  person_name: text,
  amount: figure,
  /** The name of the submitter. */
  operator: text,
  month: text,
});
export type PaymentRecord = Answer<typeof paymentRecord>;

interface RecordQuery extends OrgQuery {
  id_card_no?: string;
  operator?: string;
}

const RECORDS_PATH = '/api/velora/{org_code}/active_pay_backs.json';

const queryRecords = endpoint<RecordQuery & Paging>(
  CommerceBackendJavaPath,
  `GET ${RECORDS_PATH}`,
  {
    query: ({ page, limit, id_card_no, operator }) => ({
      page,
      limit,
      id_card_no: id_card_no || undefined,
      operator: operator || undefined,
    }),
  },
).answers(page(paymentRecord));

/** What the legal persons still have to repay. The slice is named after the scene `payExplain`. */
export const unpaidRepayments = loadsRecord(
  'PayExplain',
  endpoint<OrgQuery>(
    CommerceBackendJavaPath,
    'GET /ze3/retailers/{org_code}/need_repay_amount.json',
  ).answers(repaymentSummary),
);
/** The newest payment records of the retailer. */
export const recentPayRecords = loadsRecord(
  'RecentPayRecords',
  endpoint<OrgQuery>(CommerceBackendJavaPath, `GET ${RECORDS_PATH}`).answers(page(paymentRecord)),
);
export const payRecords = loadsList('PayRecords', queryRecords);

export const createPayRecord = saves(
  'createPayRecord',
  endpoint<PaymentRecordSubmission>(CommerceBackendJavaPath, `POST ${RECORDS_PATH}`, {
    body: ['org_code', 'person_name', 'id_card_no', 'amount', 'retailer_name'],
  }),
  { running: '正在保存...', failure: '保存失败', reloads: [unpaidRepayments, recentPayRecords] },
);

type SearchQuery = OrgQuery & Paging & { keywords?: string };
const searchFields = ({ page, limit, keywords }: SearchQuery) => ({
  page,
  limit,
  keywords: keywords || undefined,
});

/** An option of a filter. */
interface Choice {
  code?: string;
  name: string;
  disabled?: boolean;
}

const queryOwners = endpoint<SearchQuery>(
  FinanceAccountApiPath,
  'GET /velora/retailers/{org_code}/credit_accounts/owners',
  { query: searchFields },
).answers(page(record({ cust_name: text, id_card_no: text, disabled: flag })));
/** The legal persons with a credit account. */
export const owners = loadsList('Owners', async (query: SearchQuery) => {
  const { records, total } = await queryOwners(query);
  const choices = records.map(
    ({ cust_name, id_card_no, disabled }): Choice => ({
      code: id_card_no,
      name: cust_name,
      disabled: disabled || !id_card_no,
    }),
  );
  return { records: choices, total };
});

// Despite its path, this call answers with the submitters.
const queryCreators = endpoint<SearchQuery>(
  CommerceBackendJavaPath,
  'GET /api/velora/{org_code}/active_pay_backs/owners.json',
  { query: searchFields },
).answers(page(record({ operator: text, disabled: flag })));
/** The users who have submitted payment records. */
export const creators = loadsList('Creators', async (query: SearchQuery) => {
  const { records, total } = await queryCreators(query);
  const choices = records.map(
    ({ operator, disabled }): Choice => ({ code: operator, name: operator, disabled }),
  );
  return { records: choices, total };
});

export const payBacksPart: StorePart = {
  parts: [unpaidRepayments, recentPayRecords, payRecords, createPayRecord, owners, creators],
};
