import { afterEach, expect, test, vi } from 'vitest';
import { type Backend, createBackend } from '#host/backend/index.ts';

// Several answers of the sample back-end contain the same amounts. The tests check that these amounts agree.

const FINANCE = '/api/finance_account/api';
const CREDIT = `${FINANCE}/velora/retailers/hebei001/credit_accounts`;
const BILLS = '/cbj/v2/api/retailers/hebei001/retailer_cycle_bills';
const ORDERS = '/velora/hebei001/eos/orders';
const ALL_ROWS = 'page=1&limit=999';

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

afterEach(() => {
  vi.useRealTimers();
});

test('quotas, loans, bills and repayments agree for each legal person and the company', async () => {
  await expectSameTotals(createBackend());
});

test('an order paid on credit lowers the available quota to the fen until it is repaid', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const backend = createBackend();
  const ask = async (method: string, path: string, body?: object) => {
    const answer = await backend.request({ method, path, body });
    expect([path, answer.status]).toEqual([path, 200]);
    return answer.body as any;
  };
  const getAvailable = async () => (await ask('GET', `${CREDIT}/summary.json`)).available_amount;
  const waitOneMinute = () => vi.setSystemTime(Date.now() + 60_000);
  const availableBefore = await getAvailable();
  const {
    items: [cart],
  } = await ask('GET', '/velora/hebei001/eos/cart');
  const [{ business_credit_account_id: payer }] = await ask(
    'GET',
    `${CREDIT}/quota_management.json`,
  );
  const { id, real_amount } = await ask('POST', ORDERS, {
    cart_item_ids: cart.items.map((line: any) => line.id),
    consignee: { address: '城西文新路 6 号' },
    payment_type: 'finance',
    credit_account_id: payer,
    defer_amount: 0,
  });
  waitOneMinute();
  const unpaid = await ask('GET', `${ORDERS}/${id}`);
  const [toBePaid, toBeReceived] = ['TBP', 'TBR'];
  expect(unpaid.order_state).toBe(toBePaid);
  expect(await getAvailable()).toBe(availableBefore);
  await ask('GET', `${ORDERS}/${id}/pay_url`);
  waitOneMinute();
  const paid = await ask('GET', `${ORDERS}/${id}`);
  expect(paid.order_state).toBe(toBeReceived);
  expect(sum(paid.repayment_plans.map(({ amount }: any) => amount))).toBe(real_amount);
  expect(await getAvailable()).toBe(availableBefore - real_amount);
  await expectSameTotals(backend);

  const { details } = await ask('GET', '/cbj/v2/ze3/retailers/hebei001/need_repay_amount.json');
  const [due] = details;
  await ask('POST', '/cbj/v2/api/velora/hebei001/active_pay_backs.json', {
    person_name: due.borrower_name,
    id_card_no: due.borrower_id_card,
    amount: due.need_repay_amount,
  });
  await ask(
    'PUT',
    `${FINANCE}/velora/dwm/active_pay_backs/active_payment/${due.financial_credit_account_id}`,
  );
  expect(await getAvailable()).toBe(availableBefore - real_amount + due.need_repay_amount);
  await expectSameTotals(backend);
});

/** Compares the amounts of all answers about credit: for each legal person, for the company, and for each bill. */
async function expectSameTotals(backend: Backend) {
  const get = async (path: string) => {
    const { status, body } = await backend.request({ method: 'GET', path });
    expect([path, status]).toEqual([path, 200]);
    return body as any;
  };

  /** The amounts of each legal person, to add them up for the company. */
  const company = {
    total: [] as number[],
    used: [] as number[],
    due: [] as number[],
    deposit: [] as number[],
  };
  const persons = await get(`${CREDIT}/credit_amount_used_summary`);
  const repayments = await get('/cbj/v2/ze3/retailers/hebei001/need_repay_amount.json');
  const quotas = await get(`${CREDIT}/quota_management.json`);
  for (const { financial_credit_account_id: id, ...person } of persons) {
    const quota = quotas.find((one: any) => one.business_credit_account_id === id);
    const flows = await get(
      `${CREDIT}/flows.json?financial_credit_account_id=${id}&business_type=PURCHASING_BUSINESS&${ALL_ROWS}`,
    );
    const exported = await get(
      `${CREDIT}/flows/export?financial_credit_account_id=${id}&business_type=PURCHASING_BUSINESS`,
    );
    const loans = await get(`${CREDIT}/${id}/loans.json?state=unsettled&${ALL_ROWS}`);
    const bills = await get(`${BILLS}/${id}/person_bills.json?${ALL_ROWS}`);
    const account = await get(`${FINANCE}/velora/hebei001/bills/${id}.json`);
    const owed = quota.used_amount;
    expect(exported).toEqual(flows.records);
    expect(quota.total_amount - quota.available_amount).toBe(owed);
    expect(person.total_purchase_amount - person.total_repay_amount).toBe(owed);
    expect(sum(flows.records.map(({ amount }: any) => amount))).toBe(owed);
    expect(sum(loans.records.map((loan: any) => loan.amount - loan.paid_amount))).toBe(owed);
    expect(sum(bills.records.map(({ left_amount }: any) => left_amount))).toBe(owed);
    const openBills = bills.records.filter(({ state }: any) => state === 'published');
    expect(sum(openBills.map(({ left_amount }: any) => left_amount))).toBe(account.repayment_price);
    const due = repayments.details.find((one: any) => one.financial_credit_account_id === id);
    expect(due?.need_repay_amount ?? 0).toBe(account.repayment_price);
    expect(due?.account_no ?? account.bank_card_no).toBe(account.bank_card_no);
    company.total.push(quota.total_amount);
    company.used.push(owed);
    company.due.push(account.repayment_price);
    company.deposit.push(account.deposit_amount);
  }

  const [account] = (await get(`${FINANCE}/velora/hebei001/bills.json?${ALL_ROWS}`)).records;
  const summary = await get(`${CREDIT}/summary.json`);
  const platformAccount = await get(
    `${FINANCE}/corvan/service_fee_accounts/hebei001/retailer/balance`,
  );
  expect(summary.total_amount).toBe(sum(company.total));
  expect(summary.total_amount - summary.available_amount).toBe(sum(company.used));
  expect(account).toMatchObject({
    repayment_price: sum(company.due),
    deposit_amount: sum(company.deposit),
    available_amount: summary.available_amount,
  });
  expect(repayments.total_amount).toBe(sum(company.due));
  expect(platformAccount.lock_amount).toBe(sum(company.deposit));

  for (const bill of (await get(`${BILLS}.json?${ALL_ROWS}`)).records) {
    const lines = await get(`${BILLS}/${bill.id}/details.json?${ALL_ROWS}`);
    expect(sum(lines.records.map(({ amount }: any) => amount))).toBe(bill.left_amount);
    expect(sum(bill.repay_plans.map(({ left_amount }: any) => left_amount))).toBe(bill.left_amount);
    for (const plan of bill.repay_plans) {
      const shares = plan.person_repay_plans.map(({ left_amount }: any) => left_amount);
      expect(sum(shares)).toBe(plan.left_amount);
    }
  }
}
