import { afterEach, expect, test, vi } from 'vitest';
import { createBackend } from '#host/backend/index.ts';

// Several answers of the sample back-end contain the same amounts. The tests check that these amounts agree.

const FINANCE = '/api/finance_account/api';
const CREDIT = `${FINANCE}/velora/retailers/hebei001/credit_accounts`;
const BILLS = '/cbj/v2/api/retailers/hebei001/retailer_cycle_bills';
const ORDERS = '/velora/hebei001/eos/orders';
const DEBTS = '/cbj/v2/ze3/retailers/hebei001/need_repay_amount.json';
const ALL_ROWS = 'page=1&limit=999';

/** States of an order. */
const TO_BE_PAID = 'TBP';
const TO_BE_RECEIVED = 'TBR';

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** Sends a request to the sample back-end, and returns the body of the answer. */
type Ask = (method: string, path: string, body?: object) => Promise<any>;

function createAsk(): Ask {
  const backend = createBackend();
  return async (method, path, body) => {
    const answer = await backend.request({ method, path, body });
    expect([path, answer.status]).toEqual([path, 200]);
    return answer.body;
  };
}

afterEach(() => {
  vi.useRealTimers();
});

test('quotas, loans, bills and repayments agree for each legal person and the company', async () => {
  await expectSameTotals(createAsk());
});

test('an order on credit lowers the available quota by its exact amount, and a repayment raises it', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const ask = createAsk();
  const getAvailable = async () => (await ask('GET', `${CREDIT}/summary.json`)).available_amount;
  /** The distributor confirms an order within a minute. The bank takes as long to pay out a loan. */
  const waitForDecision = () => vi.setSystemTime(Date.now() + 60_000);
  const availableBefore = await getAvailable();

  const { id, real_amount } = await orderOnCredit(ask);
  waitForDecision();
  const unpaidOrder = await ask('GET', `${ORDERS}/${id}`);
  expect(unpaidOrder.order_state).toBe(TO_BE_PAID);
  expect(await getAvailable()).toBe(availableBefore);

  // Takes the loan.
  await ask('GET', `${ORDERS}/${id}/pay_url`);
  waitForDecision();
  const paidOrder = await ask('GET', `${ORDERS}/${id}`);
  expect(paidOrder.order_state).toBe(TO_BE_RECEIVED);
  expect(sum(paidOrder.repayment_plans.map(({ amount }: any) => amount))).toBe(real_amount);
  expect(await getAvailable()).toBe(availableBefore - real_amount);
  await expectSameTotals(ask);

  const repaidAmount = await repayFirstDebt(ask);
  expect(await getAvailable()).toBe(availableBefore - real_amount + repaidAmount);
  await expectSameTotals(ask);
});

/** Orders the goods in the cart. The first legal person pays with their credit. */
async function orderOnCredit(ask: Ask) {
  const { items: carts } = await ask('GET', '/velora/hebei001/eos/cart');
  const [payer] = await ask('GET', `${CREDIT}/quota_management.json`);
  return ask('POST', ORDERS, {
    cart_item_ids: carts[0].items.map((line: any) => line.id),
    consignee: { address: '城西文新路 6 号' },
    payment_type: 'finance',
    credit_account_id: payer.business_credit_account_id,
    defer_amount: 0,
  });
}

/** Repays all that the first legal person owes now, and returns the amount. */
async function repayFirstDebt(ask: Ask): Promise<number> {
  const { details } = await ask('GET', DEBTS);
  const [debt] = details;
  await ask('POST', '/cbj/v2/api/velora/hebei001/active_pay_backs.json', {
    person_name: debt.borrower_name,
    id_card_no: debt.borrower_id_card,
    amount: debt.need_repay_amount,
  });
  // Lets the bank find the reported transfer at once.
  await ask(
    'PUT',
    `${FINANCE}/velora/dwm/active_pay_backs/active_payment/${debt.financial_credit_account_id}`,
  );
  return debt.need_repay_amount;
}

/** Compares the amounts of all answers about credit. */
async function expectSameTotals(ask: Ask) {
  const get: Get = (path) => ask('GET', path);
  const persons = await get(`${CREDIT}/credit_amount_used_summary`);
  const totals: PersonTotals[] = [];
  for (const person of persons) totals.push(await expectSamePersonTotals(get, person));
  await expectSameCompanyTotals(get, totals);
  const { records: bills } = await get(`${BILLS}.json?${ALL_ROWS}`);
  for (const bill of bills) await expectSameBillTotals(get, bill);
}

type Get = (path: string) => Promise<any>;

interface PersonTotals {
  quota: number;
  used: number;
  /** What has to be repaid now. */
  due: number;
  deposit: number;
}

async function expectSamePersonTotals(get: Get, person: any): Promise<PersonTotals> {
  const id = person.financial_credit_account_id;
  // The answers name the id of the person's account in two ways.
  const ofPerson = (row: any) =>
    (row.business_credit_account_id ?? row.financial_credit_account_id) === id;
  const quota = (await get(`${CREDIT}/quota_management.json`)).find(ofPerson);
  const used = quota.used_amount;
  expect(quota.total_amount - quota.available_amount).toBe(used);
  expect(person.total_purchase_amount - person.total_repay_amount).toBe(used);

  const flowQuery = `financial_credit_account_id=${id}&business_type=PURCHASING_BUSINESS`;
  const flows = await get(`${CREDIT}/flows.json?${flowQuery}&${ALL_ROWS}`);
  expect(sum(flows.records.map(({ amount }: any) => amount))).toBe(used);
  expect(await get(`${CREDIT}/flows/export?${flowQuery}`)).toEqual(flows.records);
  const loans = await get(`${CREDIT}/${id}/loans.json?state=unsettled&${ALL_ROWS}`);
  expect(sum(loans.records.map((loan: any) => loan.amount - loan.paid_amount))).toBe(used);
  const bills = await get(`${BILLS}/${id}/person_bills.json?${ALL_ROWS}`);
  expect(sum(bills.records.map(({ left_amount }: any) => left_amount))).toBe(used);

  const account = await get(`${FINANCE}/velora/hebei001/bills/${id}.json`);
  const due = account.repayment_price;
  const openBills = bills.records.filter(({ state }: any) => state === 'published');
  expect(sum(openBills.map(({ left_amount }: any) => left_amount))).toBe(due);
  const { details } = await get(DEBTS);
  const debt = details.find(ofPerson);
  expect(debt?.need_repay_amount ?? 0).toBe(due);
  if (debt) expect(debt.account_no).toBe(account.bank_card_no);
  return { quota: quota.total_amount, used, due, deposit: account.deposit_amount };
}

/** Compares the amounts of the company with the sums of its legal persons. */
async function expectSameCompanyTotals(get: Get, persons: PersonTotals[]) {
  const used = sum(persons.map((person) => person.used));
  const due = sum(persons.map((person) => person.due));
  const deposit = sum(persons.map((person) => person.deposit));

  const summary = await get(`${CREDIT}/summary.json`);
  expect(summary.total_amount).toBe(sum(persons.map(({ quota }) => quota)));
  expect(summary.total_amount - summary.available_amount).toBe(used);
  const { records: accounts } = await get(`${FINANCE}/velora/hebei001/bills.json?${ALL_ROWS}`);
  const [company] = accounts;
  expect(company).toMatchObject({
    repayment_price: due,
    deposit_amount: deposit,
    available_amount: summary.available_amount,
  });
  const repayments = await get(DEBTS);
  expect(repayments.total_amount).toBe(due);
  const platformAccount = await get(
    `${FINANCE}/corvan/service_fee_accounts/hebei001/retailer/balance`,
  );
  expect(platformAccount.lock_amount).toBe(deposit);
}

/** Compares the amount of a bill with its lines and repayment plans, and each plan with the shares of its persons. */
async function expectSameBillTotals(get: Get, bill: any) {
  const lines = await get(`${BILLS}/${bill.id}/details.json?${ALL_ROWS}`);
  expect(sum(lines.records.map(({ amount }: any) => amount))).toBe(bill.left_amount);
  expect(sum(bill.repay_plans.map(({ left_amount }: any) => left_amount))).toBe(bill.left_amount);
  for (const plan of bill.repay_plans) {
    const shares = plan.person_repay_plans.map(({ left_amount }: any) => left_amount);
    expect(sum(shares)).toBe(plan.left_amount);
  }
}
