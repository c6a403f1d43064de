/*
 * Adds up the simulated backend's financial figures along several routes and expects the same sums
 * everywhere. For each legal person it compares quota, flows, loans and bills, and collects four
 * amounts in `company`. After the loop those amounts must add up to the company's own summary,
 * account and repayments. Finally each company bill is checked against its lines and its repayment
 * plans. A change to the backend's data in one place thus has to be carried through to the others.
 */
import { expect, test } from 'vitest';
import { createBackend } from '#host/backend/index.ts';
import { sum } from './testing';

const FINANCE = '/api/finance_account/api';
const CREDIT = `${FINANCE}/velora/retailers/hebei001/credit_accounts`;
const BILLS = '/cbj/v2/api/retailers/hebei001/retailer_cycle_bills';
/**
 * The sums need complete lists, so one page has to hold all records; beyond 999 they would come
 * out short.
 */
const ALL = 'page=1&limit=999';

test('quotas, loans, bills and what is to be repaid agree for each legal person and the company', async () => {
  const backend = createBackend();
  const get = async (path: string) => {
    const { status, body } = await backend.request({ method: 'GET', path });
    // The path is compared along with the status, so a failure names the request that caused it.
    expect([path, status]).toEqual([path, 200]);
    return body as any;
  };
  const company: Record<string, number[]> = { total: [], used: [], due: [], deposit: [] };
  const used = await get(`${CREDIT}/credit_amount_used_summary`);
  const repayments = await get('/cbj/v2/ze3/retailers/hebei001/need_repay_amount.json');
  const quotas = await get(`${CREDIT}/quota_management.json`);
  for (const { financial_credit_account_id: id, ...person } of used) {
    // The same id goes by another field name in the quotas.
    const quota = quotas.find((one: any) => one.business_credit_account_id === id);
    const flows = await get(
      `${CREDIT}/flows.json?financial_credit_account_id=${id}&business_type=PURCHASING_BUSINESS&${ALL}`,
    );
    const exported = await get(
      `${CREDIT}/flows/export?financial_credit_account_id=${id}&business_type=PURCHASING_BUSINESS`,
    );
    const loans = await get(`${CREDIT}/${id}/loans.json?state=unsettled&${ALL}`);
    const bills = await get(`${BILLS}/${id}/person_bills.json?${ALL}`);
    const account = await get(`${FINANCE}/velora/hebei001/bills/${id}.json`);
    // What the person owes is the yardstick for the checks below: used quota, purchases less
    // repayments, flows, unpaid parts of loans and open parts of bills must all equal it.
    const owed = quota.used_amount;
    expect(exported).toEqual(flows.records);
    expect(quota.total_amount - quota.available_amount).toBe(owed);
    expect(person.total_purchase_amount - person.total_repay_amount).toBe(owed);
    expect(sum(flows.records.map(({ amount }: any) => amount))).toBe(owed);
    expect(sum(loans.records.map((loan: any) => loan.amount - loan.paid_amount))).toBe(owed);
    expect(sum(bills.records.map(({ left_amount }: any) => left_amount))).toBe(owed);
    // Bills in another state count towards what is owed, but not towards what is to be repaid now.
    const open = bills.records.filter(({ state }: any) => state === 'published');
    expect(sum(open.map(({ left_amount }: any) => left_amount))).toBe(account.repayment_price);
    const due = repayments.details.find((one: any) => one.financial_credit_account_id === id);
    // A person may be absent from the repayments, and then the account must show 0 to be repaid.
    expect(due?.need_repay_amount ?? 0).toBe(account.repayment_price);
    // For an absent person the card number is compared with itself, so this checks just those who
    // are listed.
    expect(due?.account_no ?? account.bank_card_no).toBe(account.bank_card_no);
    company.total!.push(quota.total_amount);
    company.used!.push(owed);
    company.due!.push(account.repayment_price);
    company.deposit!.push(account.deposit_amount);
  }

  // The list's first record is the company's account, which is compared with the sums over the
  // persons.
  const [account] = (await get(`${FINANCE}/velora/hebei001/bills.json?${ALL}`)).records;
  const summary = await get(`${CREDIT}/summary.json`);
  const platform = await get(`${FINANCE}/corvan/service_fee_accounts/hebei001/retailer/balance`);
  expect(summary.total_amount).toBe(sum(company.total!));
  expect(summary.total_amount - summary.available_amount).toBe(sum(company.used!));
  expect(account).toMatchObject({
    repayment_price: sum(company.due!),
    deposit_amount: sum(company.deposit!),
    available_amount: summary.available_amount,
  });
  expect(repayments.total_amount).toBe(sum(company.due!));
  // The deposits of all persons together are the locked part of the balance in the service fee
  // account.
  expect(platform.lock_amount).toBe(sum(company.deposit!));

  for (const bill of (await get(`${BILLS}.json?${ALL}`)).records) {
    const lines = await get(`${BILLS}/${bill.id}/details.json?${ALL}`);
    expect(sum(lines.records.map(({ amount }: any) => amount))).toBe(bill.left_amount);
    expect(sum(bill.repay_plans.map(({ left_amount }: any) => left_amount))).toBe(bill.left_amount);
    // Each plan is divided once more among the legal persons, and their shares must add up to the
    // plan, not just to the bill.
    for (const plan of bill.repay_plans) {
      const shares = plan.person_repay_plans.map(({ left_amount }: any) => left_amount);
      expect(sum(shares)).toBe(plan.left_amount);
    }
  }
});
