/*
 * Opens the service fee mini app in a browser on a played host and back-end, then checks both what
 * the user sees and which requests leave the app. The withdrawal tests share one stateful back-end
 * from `accountWithMoney`. Each calls `playHost` with its answers, and adds its faults, before
 * `openForm` opens the app, because opening it already loads the account. The last test skips the
 * screens and dispatches the loads to a store of its own.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { Area } from '#host/backend/area.ts';
import { refuse } from '#host/backend/area.ts';
import {
  expectText,
  interceptRequests,
  loseAnswers,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import {
  feeAccount,
  feeBills,
  monthSums,
  serviceFeesPart,
  statementLines,
} from './store/service_fees';

/**
 * The path as the back-end sees it, with the prefix that `ACCOUNTS_PATH` in the store lacks. The
 * keys of `answers` are a method followed by this path, where a segment with a colon stands for a
 * code or an id.
 */
const ACCOUNTS = '/api/finance_account/api/corvan/service_fee_accounts';

test('a recharge suggests the overdrawn amount, and then the new balance is shown', async () => {
  const { requests } = playHost({ functions: { pay: async () => 'paid' } });
  await openMiniApp('RetailerServiceFeeAccounts');
  await expectText(/^-￥/);
  // Turns a text such as "-￥123.45" into "123.45", which is also the exact text that the payment
  // must carry.
  const overdraft = page.getByText(/^-￥/).element().textContent!.replace(/[-￥]/g, '');
  await press('充值');
  await press('微信支付');
  await press('已支付');
  await expectText('￥0.00');
  // The order matters: the recharge is created first, and the payment follows.
  const [created, paid] = requests.filter(({ method }) => method === 'POST');
  // The recharge is in fen, but the payment below is in yuan as a text. The product needs rounding
  // because, for instance, 19.99 * 100 gives 1998.9999999999998.
  expect(created?.body).toEqual({ amount: Math.round(Number(overdraft) * 100) });
  expect(paid?.body).toMatchObject({
    amount: overdraft,
    source: 'velora',
    account_code: 'hebei001',
    account_type: 'retailer',
  });
});

/** The answers for an account with 1000 yuan. `withdrawals` collects the amounts of its withdrawals in fen. */
function accountWithMoney() {
  // Both answers below share this list, so a balance that is loaded after a withdrawal already
  // counts it as being withdrawn.
  const withdrawals: number[] = [];
  const answers: Area = {
    [`GET ${ACCOUNTS}/:org/retailer/balance`]: () => ({
      id: 7,
      balance: 100_000,
      available_amount: 100_000,
      withdrawing_amount: withdrawals.reduce((total, amount) => total + amount, 0),
    }),
    [`POST ${ACCOUNTS}/withdraw/:id/initiate.json`]: ({ body }) => {
      // Refuses before the amount is recorded, so `withdrawals` holds accepted amounts only.
      // Exactly 100_000 still passes.
      if (body.amount > 100_000) refuse(422, '可用余额不足');
      withdrawals.push(body.amount);
      return {};
    },
  };
  return { withdrawals, answers };
}

/**
 * Opens the withdrawal form and waits until it suggests the whole available amount: 100_000 fen,
 * shown as 1000 yuan. Needs a played host whose account has that amount.
 */
async function openForm() {
  await openMiniApp('RetailerServiceFeeAccounts');
  await press('提现');
  await expect.element(page.getByPlaceholder('请输入提现金额')).toHaveValue('1000');
  await pauseBetweenPresses();
}

test('after a lost answer the next press reports the pending withdrawal, and asks before sending another', async () => {
  const { withdrawals, answers } = accountWithMoney();
  const { backend, requests } = playHost({ answers });
  // Only the first POST loses its answer. The back-end still handles it, so the withdrawal exists
  // although the app can't know that.
  loseAnswers(backend, /^POST/, 1);
  await openForm();
  await page.getByPlaceholder('请输入提现金额').fill('19.99');
  // Taken once the form is open, so the request at this index is the first one that the press
  // causes.
  const countBefore = requests.length;
  await press('确定');
  await expectText('没有收到结果，请核对后再试');
  // The first press doesn't look for an earlier withdrawal.
  expect(requests[countBefore]!.method).toBe('POST');
  // This press loads the balance first. It finds 1999 fen being withdrawn, which is at least the
  // 1999 fen of the form, so the app asks instead of sending.
  await press('确定');
  await expectText(/该账户正在提现¥19.99\s*还要再提交一份吗？/);
  await press('不用了');
  await expect.element(page.getByPlaceholder('请输入提现金额')).not.toBeInTheDocument();
  // A single entry shows that neither the second press nor the declined question sent another
  // withdrawal.
  expect(withdrawals).toEqual([1999]);
  await expectText('（提现中￥19.99）');
});

test('after a failure the form keeps the typed amount, and the next press sends it at once', async () => {
  const { withdrawals, answers } = accountWithMoney();
  const { backend } = playHost({ answers });
  // Answers in place of the back-end, so the failed withdrawal never reaches `withdrawals`. An
  // answer with status 500 is a known failure, unlike a lost one, so the next press has nothing to
  // look for.
  interceptRequests(backend, /^POST/, () => ({ status: 500, body: { message: '系统繁忙' } }), 1);
  await openForm();
  await page.getByPlaceholder('请输入提现金额').fill('700');
  await press('确定');
  await expectText(/系统繁忙/);
  await expect.element(page.getByPlaceholder('请输入提现金额')).toHaveValue('700');
  await press('确定');
  await expectText('提现申请成功');
  expect(withdrawals).toEqual([70_000]);
});

// Each row spoils one field and leaves the others as the form filled them in, so the message must
// come from that field. The second row has a name, but not one of a company.
test.each<[field: string, text: string, message: string]>([
  ['请输入账户名', '', '请输入收款账户名'],
  ['请输入账户名', '小店铺子', '收款账户要求为对公账户'],
  ['请输入账号', '', '请输入收款账号'],
  ['请输入开户行', '', '请输入开户行'],
  ['请输入提现金额', '0', '请输入提现金额'],
])('a withdrawal with %s "%s" is not sent', async (field, text, message) => {
  const { withdrawals, answers } = accountWithMoney();
  playHost({ answers });
  await openForm();
  await page.getByPlaceholder(field).fill(text);
  await press('确定');
  await expectText(message);
  expect(withdrawals).toEqual([]);
});

test('long company names are not shortened, and the spaces of a pasted account number are removed', async () => {
  const { requests } = playHost({ answers: accountWithMoney().answers });
  await openForm();
  const bank_card = {
    account_name: '石家庄贝乐母婴用品有限公司',
    bank_branch_name: '澄川银行股份有限公司石家庄建华支行',
    account_no: '3328580300003967419',
  };
  await page.getByPlaceholder('请输入账户名').fill(bank_card.account_name);
  await page.getByPlaceholder('请输入开户行').fill(bank_card.bank_branch_name);
  // The number has 19 digits, more than a JavaScript number can hold exactly, so it has to stay a
  // text all the way. The space at the end must go as well.
  await page.getByPlaceholder('请输入账号').fill('3328 5803 0000 3967 419 ');
  await press('确定');
  await expect
    .poll(() => requests.find(({ method }) => method === 'POST')?.body)
    .toMatchObject({ properties: { bank_card } });
});

test('the withdrawal form does not open if the user has gone to another scene', async () => {
  // Keeps the request for the bank cards open until the test resolves it, so that the user can
  // leave in the meantime.
  const cards = Promise.withResolvers<object[]>();
  const { answers } = accountWithMoney();
  const { requests } = playHost({
    answers: {
      ...answers,
      [`GET ${ACCOUNTS}/:id/find_default_settlement_card`]: () => cards.promise,
    },
  });
  await openMiniApp('RetailerServiceFeeAccounts');
  await press('提现');
  // Leaving makes sense only once the cards are being loaded. Without this wait the test could
  // pass without covering the late answer.
  await expect.poll(() => requests.at(-1)?.path).toMatch(/settlement_card/);
  await press('常见问题');
  await pauseBetweenPresses();
  cards.resolve([]);
  await press('返回');
  await pauseBetweenPresses();
  await expect.element(page.getByPlaceholder('请输入提现金额')).not.toBeInTheDocument();
  // Shows that the account is on screen again, so the form isn't missing merely because another
  // scene covers it.
  await expect.element(page.getByRole('button', { name: '提现' })).toBeVisible();
});

test('an amount above the balance is reduced to the balance', async () => {
  playHost({ answers: accountWithMoney().answers });
  await openForm();
  // One fen too much. The field corrects itself while the user types, before any press of the
  // button.
  await page.getByPlaceholder('请输入提现金额').fill('1000.01');
  await expect.element(page.getByPlaceholder('请输入提现金额')).toHaveValue('1000');
});

test('if the account fails to load, the user can only load it again', async () => {
  const { backend } = playHost();
  const refusal = { status: 422, body: { message: '银行系统维护中' } };
  // Refuses only the first load of the balance, so that loading again succeeds.
  interceptRequests(backend, /\/balance$/, () => refusal, 1);
  await openMiniApp('RetailerServiceFeeAccounts');
  await expectText(/银行系统维护中/);
  expect(page.getByRole('button', { name: '提现' }).elements()).toHaveLength(0);
  await press('重新加载');
  await expectText('循环支用');
});

test('the distributors’ host app shows the account of the distributor', async () => {
  // With this host app `useAccountOwner` chooses the distributor, so the balance is asked for
  // under "partner" instead of "retailer".
  const { requests } = playHost({
    hostApp: 'corvan',
    answers: {
      [`GET ${ACCOUNTS}/:code/partner/balance`]: () => ({
        id: 7,
        balance: 0,
        available_amount: -12_345,
      }),
      'POST /api/finance_account/api/corvan/service_fee_transfer_records/:code/online': () => ({}),
    },
  });
  await openMiniApp('RetailerServiceFeeAccounts');
  await expectText(/直收模式/);
  await press('充值');
  await press('微信支付');
  // Polls for the newest POST, because the one that creates the recharge comes first and has
  // neither of these fields.
  await expect
    .poll(() => requests.findLast(({ method }) => method === 'POST')?.body)
    .toMatchObject({ source: 'corvan', account_type: 'partner' });
});

test('every request for the account of a distributor sends the role "partner"', async () => {
  const store = createMiniAppStore({ parts: [serviceFeesPart] });
  const { requests } = playHost();
  const owner = { code: 'P1', role: 'partner' } as const;
  const period = { operate_type: 'paid', begin_date: '2026-12-01', end_date: '2026-12-24' };
  store.dispatch(feeAccount.load(owner));
  store.dispatch(feeBills.load(owner));
  store.dispatch(statementLines.load({ ...owner, ...period }));
  store.dispatch(monthSums.load({ ...owner, date: '2026-12' }));
  await expect.poll(() => requests.length).toBe(4);
  // Cuts each path after "service_fee_", which leaves "accounts/P1/partner/balance" of the first.
  // The role is a part of the path in two of the requests and the query parameter `type` in the
  // other two.
  const paths = requests.map(({ path }) => path.replace(/.*service_fee_/, ''));
  expect(paths[0]).toBe('accounts/P1/partner/balance');
  expect(paths[1]).toMatch(/^bills\/list\?.*type=partner/);
  expect(paths[2]).toMatch(/^accounts\/paginate\/details\?.*type=partner/);
  expect(paths[3]).toBe('accounts/P1/partner/balance_of_month?date=2026-12');
});
