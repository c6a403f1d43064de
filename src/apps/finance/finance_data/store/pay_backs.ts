import { CommerceBackendJavaPath, FinanceAccountApiPath } from '#shell/common/api_paths.ts';
import { formatMoney } from '#shell/common/money.ts';
import type { Paging } from '#shell/common/page.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import {
  type Answer,
  figure,
  flag,
  id,
  needed,
  or,
  page,
  record,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { createsOnce } from '#store/creates_once.ts';
import { endpoint } from '#store/endpoint.ts';
import { markOf } from '#store/journal.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

// Amounts are in fen.

interface OfOrg {
  org_code: string;
}

/** What one legal person is to repay, and into which account. */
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
  total_amount: needed(figure),
  /** What today's payments of customers will repay. */
  should_deduct_amount: or(figure, 0),
  details: rows(legalPersonRepayment),
});
export type RepaymentSummary = Answer<typeof repaymentSummary>;

/** What somebody says to have transferred for a legal person. */
interface PaymentRecordSubmission extends OfOrg {
  person_name: string;
  id_card_no: string;
  amount: number;
  retailer_name?: string;
  /** Who submits it. */
  operator: string;
}

const paymentRecord = record({
  created_at: text,
  state: text,
  person_name: text,
  amount: figure,
  /** Who submitted it. */
  operator: text,
  month: text,
});
export type PaymentRecord = Answer<typeof paymentRecord>;

interface RecordQuery extends OfOrg {
  id_card_no?: string | null;
  operator?: string | null;
}

const RECORDS = '/api/velora/{org_code}/active_pay_backs.json';

const queryRecords = endpoint<RecordQuery & Paging>(CommerceBackendJavaPath, `GET ${RECORDS}`, {
  query: ({ page, limit, id_card_no, operator }) => ({
    page,
    limit,
    id_card_no: id_card_no || undefined,
    operator: operator || undefined,
  }),
}).answers(page(paymentRecord));

export const payExplain = loadsRecord(
  'PayExplain',
  endpoint<OfOrg>(
    CommerceBackendJavaPath,
    'GET /ze3/retailers/{org_code}/need_repay_amount.json',
  ).answers(repaymentSummary),
);
/** Of the whole organisation, the newest first. */
export const recentPayRecords = loadsRecord(
  'RecentPayRecords',
  endpoint<OfOrg>(CommerceBackendJavaPath, `GET ${RECORDS}`).answers(page(paymentRecord)),
);
export const payRecords = loadsList('PayRecords', queryRecords, {
  // Who has seen his record here doesn't hear of it at the next one.
  after: () => void addRecord.settle(),
});

type Keywords = OfOrg & Paging & { keywords?: string };
const found = ({ page, limit, keywords }: Keywords) => ({
  page,
  limit,
  keywords: keywords || undefined,
});

const queryOwners = endpoint<Keywords>(
  FinanceAccountApiPath,
  'GET /velora/retailers/{org_code}/credit_accounts/owners',
  { query: found },
).answers(page(record({ cust_name: text, id_card_no: text, disabled: flag })));

/** The phone keeps no number of an identity card: people of one name are told apart by its mark. */
const marksOf = ({
  org_code,
  person_name,
  id_card_no,
  amount,
  operator,
}: PaymentRecordSubmission) => ({
  org_code,
  person_name,
  person: markOf(id_card_no),
  amount,
  operator,
});
const transferText = ({ person_name, amount }: Partial<PaymentRecordSubmission>) =>
  `${person_name}打款${formatMoney(amount)}`;

const addRecord = createsOnce({
  name: 'payment-record',
  send: endpoint<PaymentRecordSubmission>(CommerceBackendJavaPath, `POST ${RECORDS}`, {
    body: ['org_code', 'person_name', 'id_card_no', 'amount', 'retailer_name'],
  }),
  async list({ org_code, person_name, person, amount }: ReturnType<typeof marksOf>) {
    const rows = { org_code, page: 1, limit: 50 };
    const people = await queryOwners({ ...rows, keywords: person_name });
    // A record holds no more of him than the name.
    const payer = people.records.find(
      ({ id_card_no }) => !!id_card_no && markOf(id_card_no) === person,
    );
    const { records } = await queryRecords({ ...rows, id_card_no: payer?.id_card_no });
    return records
      .filter((one) => one.person_name === person_name && one.amount === amount)
      .map((one) => ({ ...one, isOfPerson: !!payer }));
  },
  idOf: ({ created_at }) => created_at,
  isOnly: ({ operator, isOfPerson }, request) =>
    isOfPerson && !!operator && operator === request.operator,
  nameOf: ({ created_at, operator, ...one }) =>
    `${created_at} ${operator || '-'}提交的${transferText(one)}`,
  nameNew: transferText,
  keep: marksOf,
  subjectOf: ({ person_name, id_card_no }) => [person_name, markOf(id_card_no)],
  answerOf: () => ({}),
  ownerOf: presentRetailer,
});

export const createPayRecord = saves('createPayRecord', addRecord, {
  running: '正在保存...',
  failure: '保存失败',
  renews: [payExplain, recentPayRecords],
});

/** An entry to choose from. What has no `code` can't be looked for. */
interface Choice {
  code?: string;
  name: string;
  disabled?: boolean;
}

/** The legal persons with a credit account. */
export const owners = loadsList('Owners', async (query: Keywords) => {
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

const queryCreators = endpoint<Keywords>(
  CommerceBackendJavaPath,
  'GET /api/velora/{org_code}/active_pay_backs/owners.json',
  { query: found },
).answers(page(record({ operator: text, disabled: flag })));
/** Who has submitted payment records. */
export const creators = loadsList('Creators', async (query: Keywords) => {
  const { records, total } = await queryCreators(query);
  const choices = records.map(
    ({ operator, disabled }): Choice => ({ code: operator, name: operator, disabled }),
  );
  return { records: choices, total };
});

export const payBacksPart: StorePart = {
  parts: [payExplain, recentPayRecords, payRecords, createPayRecord, owners, creators],
};
