/*
 * Drives the two bill apps in a browser against a played host. Expected names and debts are mostly
 * read from the backend's `db`, so the sample data can change without breaking the assertions.
 * Faults are chosen by a function that sees each request, while `answers`, `changeAnswers` and
 * `interceptRequests` replace what the backend says. The host has to be played before
 * `openMiniApp`. Locators such as `months` search the page again on each use, so one constant
 * serves before and after a press.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { playUnreliableHost } from '#apps/finance/testing.ts';
import { type Area, refuse } from '#host/backend/area.ts';
import { creditOf, owed } from '#host/backend/areas/credit.ts';
import { cardOf, loansOf } from '#host/backend/areas/cycle_bills.ts';
import type { BackendRequest } from '#host/backend/index.ts';
import { repay } from '#host/backend/order_payments.ts';
import {
  changeAnswers,
  expectText,
  interceptRequests,
  leavePhoneForHours,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';
import { Formatter } from '#shell/common/formatter.ts';

/**
 * Method and path as the keys of `answers` need them. Alone it is the search for one account; with
 * `/bills.json` it is the list, and with `/bills/:id.json` a single account.
 */
const ACCOUNTS = 'GET /api/finance_account/api/velora/:org';
/**
 * Takes the last match because screens below the open one stay in the page with their own back
 * buttons.
 */
const goBack = () => page.getByRole('button', { name: '返回', exact: true }).last().click();

/** Whether a request looks for an account by the name and phone of its owner. */
const isAccountSearch = ({ path }: BackendRequest) => path.includes('owner_name=');

// Both faults leave the second account without data at the moment of the check, which is when a
// number kept from the first account would show.
test.each(['late', 'refused'] as const)(
  'an account number never shows under another name, even if the next answer is %s',
  async (nextFault) => {
    // Starts undefined so that the first account loads normally. The function below reads the
    // variable at each request, so setting it later affects only the requests that follow.
    let fault: typeof nextFault | undefined;
    const { backend } = playUnreliableHost((request) =>
      /bills\/\d+\.json/.test(request) ? fault : undefined,
    );
    const [first, second] = creditOf(backend.db).owners;
    const firstNumber = page.getByText(Formatter.formatBankNumber(cardOf(first!).account_no));
    await openMiniApp('CompanyBillApp');
    await press(`${first!.name}的账单`);
    // The list of accounts behind this screen shows the number too.
    await expect.poll(() => firstNumber.elements()).toHaveLength(2);
    await pauseBetweenPresses();
    await goBack();
    await pauseBetweenPresses();
    // Set only now, after the first account was shown and left, so that just the second account's
    // request fails or waits.
    fault = nextFault;
    await press(`${second!.name}的账单`);
    await expectText(`${second!.name}账户`);
    await pauseBetweenPresses();
    // The one match left is the entry in the list behind. Two matches would mean that the second
    // person's screen still shows the first person's number.
    expect(firstNumber.elements()).toHaveLength(1);
  },
);

test('the list shows the accounts of all legal persons, even if they fill several pages', async () => {
  const { backend } = playHost();
  const { owners } = creditOf(backend.db);
  // Copies the first owner until there are 45, each with its own id and name, so that each entry
  // can be looked up by its label.
  for (let id = 7001; owners.length < 45; id += 1) {
    owners.push({ ...owners[0]!, id, name: `法人${id}` });
  }
  await openMiniApp('CompanyBillApp');
  for (const { name } of owners) {
    await expect.element(page.getByLabelText(`${name}的账单`)).toBeInTheDocument();
  }
});

test.each(['CompanyBillApp', 'OwnerBillApp'])(
  '%s shows the current debt when the user comes back hours later',
  async (app) => {
    const { backend } = playHost();
    await openMiniApp(app);
    const debt = page.getByText(/^当前剩余应还：/).first();
    await expect.element(debt).toBeVisible();
    // The pattern fits both the list, `bills.json`, and a single account such as `bills/5.json`,
    // because the two apps load their debt from different paths.
    changeAnswers(backend, /bills(\/\d+)?\.json/, (answer) => {
      // A list holds its accounts in `records`; a single account is the answer itself and is
      // wrapped to share the loop. The 1234 fen must appear as ¥12.34.
      for (const account of answer.records ?? [answer]) account.repayment_price = 1234;
    });
    leavePhoneForHours(20);
    await expect.element(debt).toHaveTextContent('¥12.34');
  },
);

test('late lines of another bill are ignored, and the spreadsheet belongs to the chosen bill', async () => {
  // While this is true, requests for bill lines are held back. It turns false just before the
  // other month is chosen, so only the first bill's lines stay outstanding.
  let isFirstBill = true;
  const { calls, sendLateAnswers } = playUnreliableHost((request) =>
    isFirstBill && /details\.json/.test(request) ? 'late' : undefined,
  );
  await openMiniApp('CompanyBillApp');
  await press('企业账单');
  await page
    .getByRole('button', { name: /剩余应还/ })
    .first()
    .click();
  await expectText('本期账单金额');
  // The button with the month of the bill, and the months in the picker that it opens.
  const months = page.getByRole('button', { name: /^\d{4}-\d\d$/ });
  await months.last().click();
  // The picker has to be open with at least four matches before the one at index 3 can be read and
  // pressed.
  await expect.poll(() => months.elements().length).toBeGreaterThan(3);
  // Read before the press, because the same position may hold something else once the picker has
  // closed.
  const chosen = months.nth(3).element().textContent!;
  await pauseBetweenPresses();
  isFirstBill = false;
  await months.nth(3).click();
  await expect.element(months.last()).toHaveTextContent(chosen);
  // The end mark of the list shows that the chosen bill's lines have arrived. Without this wait
  // the snapshot below could be taken from an empty list.
  await expect.element(page.getByText('没有更多了').last()).toBeVisible();
  const orderNumbers = () =>
    page
      .getByText(/^铺货单号/)
      .elements()
      .map(({ textContent }) => textContent);
  const chosenNumbers = orderNumbers();
  // Releases the first bill's lines after the snapshot. If the screen accepted them, the order
  // numbers would differ from `chosenNumbers`.
  sendLateAnswers();
  await waitForLateAnswer();
  expect(orderNumbers()).toEqual(chosenNumbers);

  await press('账单下载');
  // The ids of the company's sample bills are made of a 1 and the month.
  const billId = `1${chosen.replace('-', '')}`;
  // For the month "2024-05" the shared address must end in `/bills/1202405/summary/export.xls`.
  // The first bill's id there would mean that the download ignores the choice.
  await expect
    .poll(() => calls.at(-1))
    .toEqual([
      'shareToWeChat',
      expect.objectContaining({
        url: expect.stringMatching(`/bills/${billId}/summary/export.xls$`),
      }),
    ]);
});

test('a repayment that the bank reports also settles the bills and accounts behind, and a failed report loads neither', async () => {
  const { backend, requests } = playHost();
  const { db } = backend;
  const owner = creditOf(db).owners[0]!;
  const unsettled = page.getByRole('button', { name: /剩余应还/ });
  await openMiniApp('CompanyBillApp');
  await press(`${owner.name}的账单`);
  await unsettled.first().click();
  await expectText('账单明细');
  const refusal = { status: 422, body: { message: '银行系统维护中' } };
  // The count of 1 limits the refusal to the first report, so the second press of the same button
  // gets through to the backend.
  interceptRequests(backend, /^PUT/, () => refusal, 1);
  await press('刷新');
  await expectText('银行系统维护中');
  await press('确认');
  // Both requests were made on the way to this screen. A third would mean that the refused report
  // had reloaded something.
  expect(requests.filter(({ path }) => path.includes('/bills'))).toHaveLength(2);
  // Repays exactly what the owner's loans still owe, directly in the database. The app can learn
  // of it only through the next report, and the debt must then be ¥0.00.
  repay(db, owner.id, owed(loansOf(db, owner)));
  await press('刷新');
  // The card above the bills, and the one in the list of accounts.
  await expect.poll(() => page.getByText('当前剩余应还：¥0.00').elements()).toHaveLength(2);
  await expect.poll(() => unsettled.elements()).toEqual([]);
});

test('an account with neither id nor phone is reported as not found', async () => {
  const { requests } = playHost({
    answers: { [`${ACCOUNTS}/bills.json`]: () => [{ owner_name: '陈国栋', phone: null }] },
  });
  await openMiniApp('CompanyBillApp');
  await press('陈国栋的账单');
  await expectText('未查询到账户');
  expect(page.getByRole('button', { name: '用款明细' }).elements()).toEqual([]);
  // With `phone` null there is nothing to search by, so the app has to give up without sending a
  // request.
  expect(requests.some(isAccountSearch)).toBe(false);
});

// An empty answer counts as "no account", whereas a failed request offers to load again. Mixing
// them up would tell users with an account that they have none.
test.each<[string, Area, string]>([
  ['the user has no account', { [ACCOUNTS]: () => ({}) }, '未查询到账户'],
  ['the search for the account fails', { [ACCOUNTS]: () => refuse(503, '繁忙') }, '重新加载'],
])('the user is told if %s', async (_, answers, text) => {
  playHost({ answers });
  await openMiniApp('OwnerBillApp');
  await expectText(text);
});

test('a link to an account opens its bills, and from there its loans and repayments', async () => {
  const { backend, calls, requests } = playHost();
  const { id, name } = creditOf(backend.db).owners[1]!;
  // The id is passed as text, as in a link. Knowing it makes the search by name and phone
  // needless, which the check of the requests confirms.
  await openMiniApp('OwnerBillApp', { creditAccountId: String(id) });
  await expectText(`${name}账户`);
  expect(requests.some(isAccountSearch)).toBe(false);
  await page
    .getByRole('button', { name: /剩余应还/ })
    .first()
    .click();
  await expectText('账单明细');
  const months = page.getByText(/^\d{4}-\d\d$/);
  // The press needs a single match, so it also shows that one month is visible before the picker
  // opens.
  await months.click();
  await expect.poll(() => months.elements().length).toBeGreaterThan(2);
  await press('取消');
  await pauseBetweenPresses();
  await goBack();
  await expectText(`${name}账户`);
  await press('用款明细');
  await expect
    .poll(() => calls.at(-1))
    .toEqual(['jump', `/rn.html?app=Finance&initialScene=bill&financialCreditAccountId=${id}`]);
});

test('an account without the name of its owner is shown under the title of the screen', async () => {
  // The answer has a debt but no `owner_name`, so the heading cannot be built from the name and
  // falls back to the title.
  playHost({ answers: { [`${ACCOUNTS}/bills/:id.json`]: () => ({ repayment_price: 1234 }) } });
  await openMiniApp('OwnerBillApp', { creditAccountId: 5 });
  await expectText('当前剩余应还：¥12.34');
  await expectText('法人账单');
});

test('a missing debt is shown as "-", not as 0', async () => {
  // `left_amount` is left out on purpose. Its field in `records.ts` has no default of 0, so the
  // gap has to reach the screen as "-".
  const bill = { id: 1, bill_month: '2026-12', title: '12月账单', state: 'published' };
  playHost({
    answers: {
      [`${ACCOUNTS}/bills/:id.json`]: () => ({ owner_name: '陈国栋' }),
      'GET /cbj/v2/api/retailers/:org/retailer_cycle_bills/:id/person_bills.json': () => ({
        records: [bill],
        total: 1,
      }),
    },
  });
  await openMiniApp('OwnerBillApp', { creditAccountId: 5 });
  await expectText('当前剩余应还：-');
  await expectText('12月账单');
  await expectText('剩余应还-');
  // A zero would tell the user that nothing is due, although the amount is merely unknown.
  expect(page.getByText('¥0.00').elements()).toEqual([]);
});
