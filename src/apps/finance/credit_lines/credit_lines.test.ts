/*
 * Runs the Finance mini app in a browser against a simulated back-end and checks what the user
 * sees and which calls reach the host. A test first sets up the host, with replaced, late or
 * refused answers where it needs them, and then opens the mini app at a scene. Expected sums are
 * computed from the back-end's own data where possible. Checks that something is absent come after
 * a wait for visible content, since they would also pass on a page that is still loading.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { playUnreliableHost } from '#apps/finance/testing.ts';
import { type Area, refuse } from '#host/backend/area.ts';
import { creditOf, owed, totalAmount } from '#host/backend/areas/credit.ts';
import {
  expectText,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';

/**
 * Start of the keys for replaced answers; `:org` stands for whichever organization is asked for.
 */
const CREDIT = '/api/finance_account/api/velora/retailers/:org/credit_accounts';

test('the flows belong to the person who was chosen last, even if earlier answers arrive late', async () => {
  const { backend, calls, sendLateAnswers } = playUnreliableHost((request) => {
    // `third` is assigned further down, before the mini app opens and sends requests. The "&"
    // after the id keeps an id such as 1 from matching 12.
    const isForThird = request.includes(`account_id=${third!.id}&`);
    return request.includes('flows.json') && !isForThird ? 'late' : undefined;
  });
  const { owners, loans } = creditOf(backend.db);
  const [first, second, third] = owners;
  await openMiniApp('Finance', { initialScene: 'bill', financialCreditAccountId: second!.id });
  // Goes from the second person to the first and then to the third, which leaves the flows of the
  // first two unanswered until `sendLateAnswers`.
  for (const [current, next] of [
    [second, first],
    [first, third],
  ]) {
    // The button with the current name opens the choice.
    await press(current!.name);
    await press(next!.name);
    await pauseBetweenPresses();
  }
  const loansOfThird = loans.filter(({ owner_id }) => owner_id === third!.id);
  await expectText(formatPlainMoney(owed(loansOfThird), '￥'));
  const latestLoan = `+${formatPlainMoney(loansOfThird.at(-1)!.amount)}`;
  await expectText(latestLoan);
  sendLateAnswers();
  // Gives a late answer time to replace the list; without this wait the next check could pass too
  // early.
  await waitForLateAnswer();
  await expectText(latestLoan);
  // The export must carry the third person's name and id and the initial filter: purchases, both
  // kinds of flow and no dates.
  await press('明细下载');
  await expect
    .poll(() => JSON.stringify(calls.at(-1)))
    .toMatch(
      new RegExp(
        `${third!.name}用款明细.xls.*flows/export\\?financial_credit_account_id=${third!.id}&business_type=PURCHASING_BUSINESS&operate_type=&begin_date=&end_date=`,
      ),
    );
});

test('each choice of a filter loads the flows and the totals, even if the same option is chosen again', async () => {
  const { requests } = playHost();
  // Counts the requests for the totals and for the first page of the flows. Later pages, loaded by
  // scrolling, don't match `page=1&`.
  const countRequests = () =>
    [/used_summary/, /flows\.json.*page=1&/].map(
      (pattern) => requests.filter(({ path }) => pattern.test(path)).length,
    );
  await openMiniApp('Finance', { initialScene: 'bill' });
  await press('全部明细');
  await press('还款');
  // One load on opening and one for the choice make two of each.
  await expect.poll(countRequests).toEqual([2, 2]);
  await pauseBetweenPresses();
  // Opens the filter, whose button shows the chosen option, and chooses the same option in the sheet.
  await page.getByRole('button', { name: '还款', exact: true }).click();
  // With the sheet open, two buttons have this name: the filter itself and the option. The option
  // is the last.
  await page.getByRole('button', { name: '还款', exact: true }).last().click();
  await expect.poll(countRequests).toEqual([3, 3]);
});

test('the loans and deposits of an account without an id can’t be opened', async () => {
  // The person has no account id. Amounts are in hundredths, so 12300 appears as ¥123.00.
  const person = { cust_name: '陈国栋', apply_state: 1, used_amount: 12300 };
  playHost({ answers: { [`GET ${CREDIT}/quota_management.json`]: () => [person] } });
  await openMiniApp('Finance');
  await expectText('¥123.00');
  // `elements()` looks at once and doesn't wait, so the amount above must be visible first.
  expect(page.getByRole('button', { name: /已用额度|保证金/ }).elements()).toEqual([]);
});

test('the quotas are shown even if the balance of the platform account fails to load', async () => {
  // Refuses the balance request alone; the total of all the owners' grants must still appear.
  const { backend } = playUnreliableHost((request) =>
    request.includes('service_fee_accounts/balance') ? 'refused' : undefined,
  );
  await openMiniApp('Finance');
  await expectText('平台账户余额加载失败，点此重试');
  await expectText(
    formatPlainMoney(totalAmount(creditOf(backend.db).owners.flatMap(({ grants }) => grants))),
  );
});

test('flows that fail with code 302 offer only the way back', async () => {
  const flows = () => refuse(500, '请重新登录', 302);
  playHost({ answers: { [`GET ${CREDIT}/flows.json`]: flows } });
  await openMiniApp('Finance', { initialScene: 'bill' });
  await expectText('系统异常');
  await expect.element(page.getByRole('button', { name: '返回上一页' })).toBeVisible();
  // Checked once the way back is visible, when the error page has been drawn.
  await expect.element(page.getByText('重新加载')).not.toBeInTheDocument();
});

/**
 * The "&" in the name must arrive as %26, or it would end the `owner_name` parameter. The
 * `owner_id` matches the id 9 of the person answered below.
 */
const account = { cust_name: '何&佳', owner_id: 9 };
// Both accounts are frozen, so `apply_state` alone decides: 4 leads to the yearly check, 1 to the
// documents.
test.each<[string, object, link: string]>([
  [
    'a frozen account that is due for its yearly check opens the page for this check',
    { state: 'FREEZING', apply_state: 4 },
    '/api/finance_account_dwm/api/dwm/dwm_credit?org_code=hebei001&is_annual_verification=true&owner_name=何%26佳&showNavBar=true&banCrossWalk=true&web_redirect_url=Finance',
  ],
  [
    'any other account opens the page for the documents',
    { state: 'FREEZING', apply_state: 1 },
    '/h5-vue-redirect/material_to_bank.html#/material?org_code=hebei001&task_id=77&owner_id=9&banCrossWalk=true&type=retailer',
  ],
])('%s', async (_, states, link) => {
  const answers: Area = {
    [`GET ${CREDIT}/quota_management.json`]: () => [{ ...account, ...states }],
    'GET /gbj/velora/collect/owner/:org.json': () => [
      {
        id: 9,
        name: '何&佳',
        phone: '13800000000',
        credit_status: 'crediting',
        collect_task_id: 77,
      },
    ],
  };
  const { calls } = playHost({ answers });
  await openMiniApp('Finance', { initialScene: 'financeManage' });
  await press('申请额度');
  await press('立即申请');
  await expect.poll(() => calls.at(-1)).toEqual(['jump', link]);
});

test('applying for credit shows a message if the legal person of the account is unknown', async () => {
  const { calls } = playHost({
    answers: {
      // Neither the account nor the person below has an id. If two missing ids counted as equal,
      // the documents of a stranger would be opened.
      [`GET ${CREDIT}/quota_management.json`]: () => [{ cust_name: '何&佳', apply_state: 1 }],
      // Like the account, this person has no id, but is someone else.
      'GET /gbj/velora/collect/owner/:org.json': () => [
        { name: '别人', phone: '13800000001', credit_status: 'crediting', collect_task_id: 78 },
      ],
    },
  });
  await openMiniApp('Finance', { initialScene: 'financeManage' });
  await press('申请额度');
  await press('立即申请');
  await expectText(/没有查询到何&佳的授信资料/);
  // The message is already visible here, so a wrong jump would have been recorded.
  expect(calls.filter(([name]) => name === 'jump')).toEqual([]);
});

test('a loan whose last step failed is shown as failed, with its contracts', async () => {
  // The amount is missing.
  const detail = {
    funder_code: 'xib',
    flows: [{ content: '提交申请' }, { content: '银行拒绝', after_state: 'FAIL' }],
    contracts: [{ scene_type: 'loan', scene_type_cn: '借款合同（电子版）', url: '/contract' }],
  };
  // The pattern covers any account and loan, so whichever loan is pressed first gets this detail.
  const answers: Area = {
    'GET /api/finance_account/api/velora/retailers/:org/transactions/:account/detail/:csn.json':
      () => detail,
  };
  const { calls } = playHost({ answers });
  await openMiniApp('Finance', { initialScene: 'bill' });
  await page
    .getByRole('button', { name: /^借款-/ })
    .first()
    .click();
  await expectText('借款失败');
  // The missing amount is shown as zero. The anchors keep an amount such as 10.00 from matching.
  await expectText(/^0\.00$/);
  // The card also lists contracts that the back-end hasn't sent yet.
  await expectText('受托支付申请书');
  await page.getByRole('button', { name: /借款合同（电子版）/ }).click();
  await expect.poll(() => calls.at(-1)).toEqual(['jump', '/contract']);
});

test('the unsettled loans are still shown after a visit to the settled loans', async () => {
  const { backend } = playHost();
  const { owners, loans } = creditOf(backend.db);
  // The unsettled loans of the first owner, whose account is the first on the home screen.
  const unsettled = loans.filter(
    ({ owner_id, repaid_on }) => owner_id === owners[0]!.id && !repaid_on,
  );
  await openMiniApp('Finance');
  await page
    .getByRole('button', { name: /^已用额度/ })
    .first()
    .click();
  const count = page.getByText(String(unsettled.length), { exact: true });
  await expect.element(count).toBeVisible();
  const title = (name: string) => page.getByRole('heading', { name, exact: true });
  await expect.element(title('已用额度')).toBeVisible();
  await press('历史借款');
  await expect.element(title('历史借款')).toBeVisible();
  await expect.element(page.getByText('已结清').first()).toBeVisible();
  // The screen below may still be in the page with its own back button, so the last one is
  // pressed.
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect.element(count).toBeVisible();
  // Counts the rows themselves, as the number in the header could be right above an empty list.
  expect(page.getByText('剩余金额').elements()).toHaveLength(unsettled.length);
});

test('the remaining amount of a loan is right even if the back-end sends texts instead of numbers', async () => {
  // 400000 - 100000 - 50000 leaves 250000 hundredths, shown as 2500.00. Adding the two texts with
  // "+" would join them to "10000050000" instead.
  const loan = { id: 1, amount: '400000', paid_amount: '100000', wait_repay_amount: '50000' };
  playHost({
    answers: { [`GET ${CREDIT}/:account/loans.json`]: () => ({ records: [loan], total: 1 }) },
  });
  await openMiniApp('Finance');
  await page
    .getByRole('button', { name: /^已用额度/ })
    .first()
    .click();
  await expectText('2500.00元');
});
