/*
 * Drives the whole mini app in a browser against a simulated host and checks both the screens and
 * the requests sent. Every test first calls `playHost`, whose `answers` replace single back-end
 * answers, and then `openMiniApp`. With `hostApp: 'corvan'` the tests see the distributor's and
 * reviewer's side, otherwise the retailer's. The recorded `requests` and `calls` grow while the
 * app runs, so counts that may still change are polled. Amounts are given in hundredths: 200_000
 * is shown as 2000.00.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import {
  coverMiniApp,
  expectText,
  holdRequests,
  interceptRequests,
  openMiniApp,
  playHost,
  press,
} from '#host/testing.tsx';

const APP = 'DistributionManagementApp';
/**
 * Keys of `answers` join a method and a path pattern, in which `:org` stands for one path segment.
 * The suffix `.json`, `/summary.json` or `/:id.json` selects the request.
 */
const orders = '/cbj/api/commerce_backend/retailers/:org/purchase_orders';

/**
 * `fields` are spread last, so a test can replace any default, for example `type` to get a gift.
 */
const order = (fields: object = {}) => ({
  id: 7,
  code: 'PH7',
  state: 'delivering',
  type: 'regular',
  org_code: 'hebei001',
  retailer: { code: 'hebei001', name: '禾贝母婴连锁' },
  real_partner: { real_name: '吴建明', company: '安朵商贸' },
  tp_partner: { real_name: '吴建明', company: '安朵商贸' },
  tp_partner_code: 'TP701',
  amount: 200_000,
  qty: 12,
  details: [],
  ...fields,
});

/**
 * Spread this into `answers` to make the list hold exactly one order, so that a button such as
 * 确认采购 can be found without an index.
 */
const listOf = (row: object) => ({ [`GET ${orders}.json`]: () => ({ records: [row], total: 1 }) });

/**
 * `part` may match anywhere in the path. '/purchase_orders.json' therefore counts only loads of
 * the list, while 'purchase_orders' also counts details, summaries and owners.
 */
const count = (requests: { method: string; path: string }[], method: string, part: string) =>
  requests.filter((request) => request.method === method && request.path.includes(part)).length;

test('each tab loads its own orders, and changing the tab resets the state filter', async () => {
  const { requests } = playHost();
  await openMiniApp(APP);
  await press('全部状态');
  await press('待发货');
  await page.getByRole('tab', { name: '回款中' }).click();
  await page.getByRole('tab', { name: '待处理' }).click();
  await expectText('全部状态');
  // The recorded path includes the query string, so the state is read from the part after the
  // question mark.
  const states = requests
    .filter(({ path }) => path.includes('/purchase_orders.json'))
    .map(({ path }) => new URLSearchParams(path.split('?')[1]).get('state'));
  // The four loads are the opening, the filter 待发货, the tab 回款中 and the return to 待处理. The last
  // one asks for 'retailer_ongoing' again and not for 'paid', which proves the reset.
  expect(states).toEqual(['retailer_ongoing', 'paid', 'all_recycling', 'retailer_ongoing']);
});

test('a gift is confirmed once, after a question', async () => {
  const { requests } = playHost({
    answers: {
      ...listOf(order({ type: 'gift' })),
      [`GET ${orders}/:id.json`]: () => order({ type: 'gift' }),
      'GET /cbj/api/commerce_backend/partners/:partner/purchase_orders/:id/owners.json': () => ({
        choose: [],
      }),
      [`PUT ${orders}/:id/confirm_receipt.json`]: () => ({ success: true }),
    },
  });
  await openMiniApp(APP);
  // A double click is two presses in quick succession. Only one may lead to a confirmation, as the
  // count of PUT requests checks below.
  await page.getByRole('button', { name: '确认采购' }).dblClick();
  // `\s` matches the break between the question and the line that names the person and the amount.
  await expectText(/^您确认采购这批商品吗？\s吴建明，¥2000.00$/);
  await press('确定');
  await expectText('操作成功');
  expect(count(requests, 'PUT', 'confirm_receipt')).toBe(1);
  // One load comes from the opening and one from the confirmation. The second may start after the
  // success message, hence the poll.
  await expect.poll(() => count(requests, 'GET', '/purchase_orders.json')).toBe(2);
});

test('confirming an order whose payment has begun opens its payments', async () => {
  const message = '你已支付过一笔订单或者有一笔正在支付中，切勿重复提交请求，请稍后重试！';
  playHost({
    answers: {
      ...listOf(order()),
      'GET /cbj/api/commerce_backend/partners/:partner/purchase_orders/:id/owners.json': () => {
        // The refusal comes when the app asks who can pay, before any payer is chosen. Its message
        // is shown as it is, and closing it leads to the payments.
        refuse(422, message);
      },
      [`GET ${orders}/:id/payments.json`]: () => [],
      [`GET ${orders}/:id.json`]: () => order(),
    },
  });
  await openMiniApp(APP);
  await press('确认采购');
  await expectText(message);
  await press('确认');
  await expectText('岚拓智慧支付');
});

/** Opens the choice of the payer for the second order. The first one is a gift, which nobody has to pay. */
const openPayers = () => page.getByRole('button', { name: '确认采购' }).nth(1).click();

test('the choice of another payer can be sent again after a lost answer', async () => {
  const { backend, requests } = playHost();
  // The requests are matched as method and path, so this fails every POST and lets the lists load.
  // The returned function ends the failures.
  const endFailures = interceptRequests(backend, /^POST/, () => ({ status: 500, body: '' }));
  await openMiniApp(APP);
  await openPayers();
  await page.getByRole('checkbox', { name: /何丽娟/ }).click();
  await press('去支付');
  await expectText(/没有收到结果/);
  await press('确认');
  // Has to come before the second press, or that request would fail as well. The payer isn't
  // ticked again: the choice must have outlived the failure.
  endFailures();
  await press('去支付');
  await expectText('岚拓智慧支付');
  await expect.element(page.getByText('何丽娟', { exact: true })).toBeVisible();
  // Only the second request has reached the back-end.
  expect(count(requests, 'POST', 'owners.json')).toBe(1);
});

test('the summary and the choice of the payer are shown although one of their lists is missing', async () => {
  playHost({
    answers: {
      // `accounts` is null here and `acquiescence` is null below. Each screen has to show its
      // total, 1_234_500 as ￥12345.00, instead of failing on the missing list.
      [`GET ${orders}/summary.json`]: () => ({ total_used_amount: 1_234_500, accounts: null }),
      'GET /cbj/api/commerce_backend/partners/:partner/purchase_orders/:id/owners.json': () => ({
        total_amount: 1_234_500,
        choose: [
          { financial_account_id: 1, owner_name: '何丽娟', amount: 9_000_000, lock_amount: 0 },
          { financial_account_id: 2, owner_name: '韩志强', amount: 9_000_000, lock_amount: 0 },
        ],
        acquiescence: null,
      }),
    },
  });
  await openMiniApp(APP);
  await page.getByRole('tab', { name: '汇总' }).click();
  await expectText('￥12345.00');
  await expectText('法人详情');
  await expectText('暂无数据');
  await page.getByRole('tab', { name: '待处理' }).click();
  await openPayers();
  await expectText('系统为您推荐');
  await expectText('￥12345.00');
});

test('arrears disappear from the summary once they are paid in another mini app', async () => {
  // A negative balance is a debt: -15_141 is shown as 151.41. The answer reads this variable at
  // each request, so a later change reaches the next load.
  let balance = -15_141;
  const path = '/api/finance_account/api/corvan/service_fee_accounts/balance/retailer/:org';
  playHost({ answers: { [`GET ${path}`]: () => ({ balance }) } });
  await openMiniApp(APP);
  await page.getByRole('tab', { name: '汇总' }).click();
  await expectText('已欠费 151.41');
  const returnToApp = coverMiniApp();
  // The balance changes while the app is covered. It has to be set before the return, which makes
  // the app load it again.
  balance = 0;
  returnToApp();
  await expect.element(page.getByText(/已欠费/)).not.toBeInTheDocument();
});

test('two legal persons with the same name each show their own amounts, also after a reload', async () => {
  const names = ['陈国栋', '陈国栋', '何丽娟'];
  // Gives 100, 200 and 300, shown as ￥1.00, ￥2.00 and ￥3.00. The first two rows share a name, so
  // only the amounts tell them apart.
  let accounts = names.map((person_name, index) => ({
    person_name,
    used_amount: index * 100 + 100,
  }));
  playHost({
    answers: { [`GET ${orders}/summary.json`]: () => ({ total_used_amount: 9900, accounts }) },
  });
  await openMiniApp(APP);
  await page.getByRole('tab', { name: '汇总' }).click();
  // Reads the amounts in the order of the page. The pattern takes a single digit other than 0
  // before the point, which leaves out the total of 9900, shown as ￥99.00.
  const amounts = () =>
    page
      .getByText(/^￥[1-9]\.00$/)
      .elements()
      .map(({ textContent }) => textContent);
  await expect.poll(amounts).toEqual(['￥1.00', '￥2.00', '￥3.00']);
  const [first, second, other] = accounts;
  // The first round moves the third person to the top and expects 3, 4, 5. The second restores 1,
  // 2, 3. Each round differs from the one before, so the poll can't pass on rows that haven't been
  // reloaded.
  for (const reloaded of [
    [other!, { ...first!, used_amount: 400 }, { ...second!, used_amount: 500 }],
    [first!, second!, other!],
  ]) {
    const returnToApp = coverMiniApp();
    accounts = reloaded;
    returnToApp();
    await expect
      .poll(amounts)
      .toEqual(reloaded.map(({ used_amount }) => `￥${used_amount / 100}.00`));
  }
});

test('a link can choose the first screen, but not the retailer whose orders are shown', async () => {
  const { requests, calls } = playHost({
    answers: { [`GET ${orders}/:id.json`]: () => order({ id: 'a/b' }) },
  });
  await openMiniApp(APP, {
    initialScene: 'distributionDetail',
    id: 'a/b',
    title: '常规铺货详情',
    scene: 'review',
    retailer: { code: 'other' },
  });
  await expectText('常规铺货详情');
  await expectText('PH7');
  // Compares all requests: the list isn't loaded, the retailer is hebei001 despite 'other' in the
  // link, and the slash of the id is encoded as %2F so that it stays one path segment.
  expect(requests.map(({ path }) => path)).toEqual([
    '/cbj/api/commerce_backend/retailers/hebei001/purchase_orders/a%2Fb.json',
  ]);
  await press('返回');
  // The detail was the first screen, so there is no list to return to and the app asks the host to
  // go back.
  await expect.poll(() => calls.map(([ability]) => ability)).toContain('back');
});

test('a distributor without a contract is led to sign it, and then sees its orders', async () => {
  let result = false;
  const { requests, calls } = playHost({
    hostApp: 'corvan',
    answers: { 'GET /velora/:partner/contracts/check': () => ({ result }) },
  });
  await openMiniApp(APP);
  const question = page.getByText('尚未完成经销商合作合同签约，请先签约后，再使用此功能，谢谢');
  await expect.element(question).toBeVisible();
  await press('前去签约');
  // The link may stand anywhere in the arguments of a host call, so the calls are searched as one
  // text.
  await expect.poll(() => JSON.stringify(calls)).toContain('contract.html#/form?partnerCode=TP701');
  expect(count(requests, 'GET', 'purchase_orders')).toBe(0);
  // Must be set before the pull, because the refresh asks for the contract again and would
  // otherwise get the old answer.
  result = true;
  // Pulls the page down to refresh it.
  await userEvent.dragAndDrop(question, question, {
    sourcePosition: { x: 50, y: 5 },
    targetPosition: { x: 50, y: 300 },
  });
  await expectText('全部商户');
});

test('a reviewer reads why an approval failed, and gives a reason for a rejection', async () => {
  const { requests } = playHost({ hostApp: 'corvan' });
  await openMiniApp(APP, { initialScene: 'review' });
  // No answer is replaced here, so the default back-end refuses this approval for lack of a
  // deposit. The order stays in the list and can then be rejected.
  await page.getByRole('button', { name: '审核通过' }).first().click();
  await press('确定');
  await expectText('保证金不足');
  await press('关闭');
  await page.getByRole('button', { name: '审核不通过' }).first().click();
  await expectText('禾贝母婴连锁，¥31150.00');
  await page.getByLabelText('请输入不通过的原因').fill('备货过多');
  await press('提交');
  await expect
    .poll(() => requests.find(({ path }) => path.includes('reject'))?.body)
    .toEqual({
      description: '备货过多',
    });
  // The rejected order has to leave the list once the form is sent.
  await expect.element(page.getByText('禾贝母婴连锁（陈国栋）')).not.toBeInTheDocument();
});

test('a reviewer approves one order after the other, before the list has loaded again', async () => {
  const path = '/cbj/api/commerce_backend/partners/:partner/purchase_orders/:id/approve.json';
  // The default back-end refuses the approval of the first order, so this answer lets both
  // approvals succeed.
  const { backend, requests } = playHost({
    hostApp: 'corvan',
    answers: { [`PUT ${path}`]: () => ({ success: true }) },
  });
  await openMiniApp(APP, { initialScene: 'review' });
  const approve = page.getByRole('button', { name: '审核通过' });
  await expect.element(approve.first()).toBeVisible();
  // Holds only later loads of the list. The first one has to be finished by now, which the visible
  // button proves, or there would be no orders to approve.
  holdRequests(backend, /^GET .*purchase_orders\.json/);
  // With the reload held, both rows stay in place, so index 1 is still the second order. Waiting
  // for the request count keeps the two approvals apart.
  for (const index of [0, 1]) {
    await approve.nth(index).click();
    await press('确定');
    await expect.poll(() => count(requests, 'PUT', 'approve')).toBe(index + 1);
  }
  // The approved order is still listed, but it can't be approved a second time.
  await expect.element(approve.first()).toBeDisabled();
});

test('choosing the same retailer again reloads its orders', async () => {
  const { requests } = playHost({ hostApp: 'corvan' });
  await openMiniApp(APP);
  // The filter's label changes from 全部商户 to the chosen name, so the second round presses that
  // name. The opening is load 1, the first choice load 2 and the same choice again load 3.
  for (const [filter, loads] of [
    ['全部商户', 2],
    ['小禾苗母婴生活馆', 3],
  ] as const) {
    await press(filter);
    await page.getByText('小禾苗母婴生活馆(沈丽娟)').click();
    await expect.poll(() => count(requests, 'GET', '/purchase_orders.json')).toBe(loads);
  }
});

test('the retailer filter stays after an approval', async () => {
  playHost({ hostApp: 'corvan' });
  await openMiniApp(APP, { initialScene: 'review' });
  await press('全部商户');
  // The picker writes the legal person in half-width brackets, the orders in full-width ones. The
  // two texts therefore never match each other's elements.
  await page.getByText('小禾苗母婴生活馆(沈丽娟)').click();
  await expect.element(page.getByText('禾贝母婴连锁（陈国栋）')).not.toBeInTheDocument();
  await page.getByText('小禾苗母婴生活馆（沈丽娟）').first().click();
  await expectText('总金额');
  await press('审核通过');
  await expectText(/^确定要通过吗\?\s小禾苗母婴生活馆，¥/);
  await press('确定');
  // 总金额 stands on the detail screen, so its absence shows that the approval has led back to the
  // list.
  await expect.element(page.getByText('总金额')).not.toBeInTheDocument();
  await expectText('小禾苗母婴生活馆（沈丽娟）');
  await expect.element(page.getByText('禾贝母婴连锁（陈国栋）')).not.toBeInTheDocument();
});
