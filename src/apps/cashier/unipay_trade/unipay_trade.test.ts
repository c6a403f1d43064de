/*
 * Drives the payment report in a browser against a played host, pressing buttons by their visible
 * texts. Each test prepares the host before it opens the app, because the report loads from it at
 * once. Expected sums and rows are computed from the host's own trades, which the tests also
 * change directly to create a failed, late or unlinked payment. Routes can be given other answers
 * to play refusals, lost answers and incomplete data. Refund tests share the scanner host and
 * `scanAndRefund`, and tests of linking start with `openUnmatched`.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { Area } from '#host/backend/area.ts';
import { Refusal, refuse } from '#host/backend/area.ts';
import { day } from '#host/backend/dates.ts';
import type { Backend } from '#host/backend/index.ts';
import { type Trade, tradesBetween, tradesOf } from '#host/backend/trades.ts';
import {
  changeAnswers,
  expectText,
  holdRequests,
  interceptRequests,
  leavePhoneForHours,
  offline,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';

/** The payments of yesterday, because today may have none yet. */
const paidYesterday = ({ db }: Backend) =>
  tradesBetween(db, 'S001', day(-1), day(-1)).filter(({ result_status }) => result_status === 'S');
/**
 * Amounts are in fen, so 12800 and 200 give 13000, which `expectSum` compares with the 130 yuan on
 * the page. No payments give 0.
 */
const sumOf = (trades: Trade[]) => trades.reduce((sum, { amount }) => sum + amount, 0);
/**
 * `nth` counts from 0, so this is the second sum in the report. The locator is looked up anew at
 * each use, so it can be defined before the app is open.
 */
const yesterdaysSum = page.getByRole('button', { name: /累计聚合收款/ }).nth(1);
/** Waits until the sum of yesterday is that of these payments. */
const expectSum = (trades: Trade[]) =>
  expect
    .poll(() => Number(yesterdaysSum.element().textContent?.replace(/[¥,]|累计聚合收款/g, '')))
    .toBe(sumOf(trades) / 100);

test('the sum of a day is that of the listed payments', async () => {
  const { backend } = playHost();
  const paid = paidYesterday(backend);
  await openMiniApp('UnipayTradeApp');
  await expectSum(paid);
  await yesterdaysSum.click();
  // `elements()` below reads the page at once without waiting, so the end of the list must be
  // visible first. Otherwise rows could be missing.
  await expectText('没有更多了');
  const rows = page.getByText(/^\+¥/).elements();
  // Turns "+¥1,234.50" into 1234.5, which equals an amount of 123450 fen divided by 100. The
  // comparison also covers the order of the rows.
  const amounts = rows.map(({ textContent }) => Number(textContent!.replace(/[+¥,]/g, '')));
  expect(amounts).toEqual(paid.map(({ amount }) => amount / 100));
});

test('the report loads new payments after the phone was put away for some hours', async () => {
  const { backend } = playHost();
  const paid = paidYesterday(backend);
  await openMiniApp('UnipayTradeApp');
  await expectSum(paid);
  // The copy keeps the shop, day and status of a counted payment, so it belongs to the same sum.
  // It needs its own number, and raises the sum by 128 yuan.
  const late = { ...paid[0]!, trade_no: 'UP-late', amount: 12800 };
  // Goes into the host's own array after the first sum was shown, so only a new request can bring
  // it to the page.
  tradesOf(backend.db).unshift(late);
  leavePhoneForHours(3);
  await expectSum([...paid, late]);
});

/** Plays a host whose scanner reads the order number of the first payment of yesterday. */
function playHostWithScanner(answers?: Area) {
  // `paid` is declared further down. This works because the function runs only when the app scans,
  // long after `paid` is set; a call during `playHost` would throw.
  const scan = async () => ({ cancelled: false, text: paid[0]!.financial_order_no });
  const { backend } = playHost({ functions: { scan }, answers });
  const paid = paidYesterday(backend);
  return { backend, paid };
}

/** Scans the order number of a payment, and refunds the payment. */
async function scanAndRefund() {
  await press('开始退款');
  await expectText('退款说明');
  // The button that opened the explanation has the same name, so the last one is taken.
  await page.getByRole('button', { name: '开始退款' }).last().click();
  await press('扫一扫');
  await press('确认退款');
}

test('a refund started from the report lowers its sum', async () => {
  const { paid } = playHostWithScanner();
  await openMiniApp('UnipayTradeApp');
  await expectSum(paid);
  await scanAndRefund();
  await expectText('退款成功');
  await page.getByRole('button', { name: '返回', exact: true }).last().click();
  // Waits until the result page is left, so that the next press on the back button leaves the
  // explanation and not the result again.
  await expectText('退款说明');
  await page.getByRole('button', { name: '返回' }).last().click();
  // The scanner read the number of `paid[0]`, so exactly this payment must be gone. Payments of
  // 500, 300 and 200 fen would go from 10 to 5 yuan.
  await expectSum(paid.slice(1));
});

/** A refund is accepted first, and booked once it has an order number. */
const booked = { refund_status: 'S', refund_financial_order_no: 'RF1' } as const;

// Each row gives what the host does with the refund, the alert to close first, and the text that
// must remain. A null alert skips the closing step.
test.each<
  [outcome: string, refund: (trade: Trade) => unknown, alert: string | null, shown: RegExp]
>([
  ['refused', () => refuse(422, '余额不足'), '余额不足', /^确认退款$/],
  [
    'booked, but the answer is lost',
    (trade) => {
      // The refund is booked before the error is thrown, so host and app disagree. The page can
      // only show the refunded amount if it asks for the state again after the failure.
      Object.assign(trade, booked);
      throw new Refusal(0, 'timeout');
    },
    '网络不给力',
    /^已退款 ¥/,
  ],
  ['accepted', (trade) => Object.assign(trade, { refund_status: 'S' }), null, /^退款中$/],
  ['unknown', (trade) => Object.assign(trade, { refund_status: 'U' }), null, /^系统繁忙请重试$/],
])('the page shows the state of a refund that is %s', async (_, refund, alert, shown) => {
  playHostWithScanner({
    'PUT /api/unipay_backend/trade/:number/refund.json': ({ params, db }) =>
      refund(tradesOf(db).find(({ trade_no }) => trade_no === params.number)!),
  });
  await openMiniApp('UnipayTradeApp');
  await scanAndRefund();
  if (alert) {
    await expectText(alert);
    await press('确认');
  }
  await expectText(shown);
});

test("an accepted refund is still shown when the order can't be loaded again", async () => {
  const { backend } = playHostWithScanner();
  // The failure is set up only when the refund is sent, so the order still loads normally after
  // the scan. It applies to one request: the load after the refund fails, and the retry succeeds.
  interceptRequests(backend, /^PUT/, (forward) => {
    const times = 1;
    interceptRequests(backend, /trade_status/, () => offline, times);
    return forward();
  });
  await openMiniApp('UnipayTradeApp');
  await scanAndRefund();
  await expectText('加载失败，点击重新加载');
  await expectText('退款中');
  await press('加载失败，点击重新加载');
  await expectText('退款成功');

  // Without a number nothing is searched, and the order stays.
  await page.getByPlaceholder('请输入交易订单号或点击右侧扫一扫').fill('');
  await press('搜索');
  await expectText('请输入交易订单号');
  await expectText('退款成功');
});

// An answer without `result_status` counts as a failure, since `refreshTrade` requires that field.
// The list is then not updated, and the payment stays failed.
test.each<[status: string, answer: () => unknown, alert?: string]>([
  ['支付成功', () => ({ result_status: 'S' })],
  ['确认中', () => ({ result_status: 'U' })],
  ['交易失败', () => refuse(503, '支付平台繁忙'), '支付平台繁忙'],
  ['交易失败', () => ({}), '没有收到结果，请核对后再试'],
])('a failed trade shows this state after a new check: %s', async (status, answer, alert) => {
  const answers: Area = { 'PUT /api/unipay_backend/trade_logs/refresh': answer };
  const { backend, requests } = playHost({ answers });
  const [trade, ...others] = tradesOf(backend.db).filter(({ shop_code }) => shop_code === 'S001');
  trade!.result_status = 'F';
  // Leaves exactly one failed payment in the shop, which the button text starting with 1 below
  // relies on.
  for (const other of others) other.result_status = 'S';
  await openMiniApp('UnipayTradeApp');
  await page.getByRole('tab', { name: '月报' }).click();
  await page.getByRole('button', { name: /^1\s*收款失败/ }).click();
  await press('核实交易状态');
  await expectText(new RegExp(`执行交易核实\\? \\s${trade!.trade_no}，`));
  await press('确定');
  if (alert) {
    await expectText(alert);
    await press('知道了');
  }
  await expectText(status);
  // The whole list is compared, so a second request after an alert would fail the test too.
  expect(requests.filter(({ method }) => method === 'PUT').map(({ path }) => path)).toEqual([
    `/api/unipay_backend/trade_logs/refresh?trade_no=${trade!.trade_no}`,
  ]);
});

/**
 * Replaces the first two characters of the payment number: "UP123" becomes "XS123".
 */
const receiptNumberOf = ({ trade_no }: Trade) => `XS${trade_no.slice(2)}`;

/** Opens a payment of yesterday, the only one without a receipt. */
async function openUnmatched(backend: Backend) {
  for (const trade of tradesBetween(backend.db, 'S001', day(-1), day(-1))) {
    // Fills only missing numbers and keeps existing ones. Every other payment of the day needs a
    // receipt, because the click on 小票未找到 below must match a single element.
    trade.retailer_order_no ??= receiptNumberOf(trade);
  }
  const trade = paidYesterday(backend).find(({ matched_mode }) => matched_mode === 'auto_equal')!;
  // Both fields are removed before the app opens, so the list already loads the payment as
  // unlinked.
  delete trade.retailer_order_no;
  delete trade.matched_mode;
  await openMiniApp('UnipayTradeApp');
  await yesterdaysSum.click();
  await page.getByText('小票未找到').click();
  await expectText('匹配的可能是以下订单');
  return trade;
}

const receiptField = page.getByPlaceholder('请输入小票号或后4位进行搜索').last();

test('a payment is linked to a receipt that was found by its number', async () => {
  const { backend, requests } = playHost();
  const trade = await openUnmatched(backend);
  await press('检查');
  await expectText('请输入正确的小票号信息');
  const number = receiptNumberOf(trade);
  // A copied number may contain a space.
  await receiptField.fill(`${number.slice(0, 4)} ${number.slice(4)}`);
  await press('检查');
  await expectText('确定要与订单做匹配吗？');
  // The slash and the question mark would change the path of the request if they were not encoded.
  // The shop must get the normal message for an unknown receipt.
  await receiptField.fill('no/such?receipt');
  await press('检查');
  await expectText('没有找到该小票');
  // The receipt that was found first is not offered for another number.
  expect(page.getByText('确定要与订单做匹配吗？').elements()).toEqual([]);
  await receiptField.fill(number);
  await press('检查');
  await expectText('确定要与订单做匹配吗？');
  // The receipt also disappears while another number is being typed.
  await receiptField.fill('0000');
  await expect.element(page.getByText('确定要与订单做匹配吗？')).not.toBeInTheDocument();
  await receiptField.fill(number);
  await press('检查');
  await press('确认上传并建立匹配关系');
  await press('确定');
  await expectText('匹配成功');
  // `toMatchObject` also compares the length of an array, so exactly one link was sent. Its body
  // holds the number without the typed space.
  expect(requests.filter(({ method }) => method === 'POST')).toMatchObject([
    { path: expect.stringContaining(trade.trade_no), body: { order_no: number } },
  ]);
  // `trade` is the host's own object, so this checks what was stored and not just what the page
  // says.
  expect(trade).toMatchObject({ retailer_order_no: number, matched_mode: 'manual_equal' });
  await page.getByRole('button', { name: '返回' }).last().click();
  // The label disappears because a successful link reloads the list of payments, which takes a
  // moment.
  await expect.poll(() => page.getByText('小票未找到').elements()).toEqual([]);
});

test('a linked receipt may lack its number, but a found receipt needs one', async () => {
  const { backend } = playHost();
  const [trade] = paidYesterday(backend);
  trade!.matched_mode = 'auto_unequal';
  trade!.retailer_order_no = receiptNumberOf(trade!);
  // Opening a linked receipt and searching for one use the same path, so both answers lose the
  // number. `getReceipt` accepts that and the page shows a dash, while `findReceipt` requires the
  // number and fails.
  changeAnswers(backend, /receipts\//, (receipt) => delete receipt.order_no);
  await openMiniApp('UnipayTradeApp');
  await yesterdaysSum.click();
  await page.getByText('小票后4位').first().click();
  await expectText('商品合计');
  await expect.element(page.getByText('-', { exact: true })).toBeVisible();
  await receiptField.fill(receiptNumberOf(trade!));
  await press('检查');
  await expectText('查找小票失败，请重试');
});

test('no other receipt can be chosen while a payment is being linked', async () => {
  const { backend } = playHost();
  await openUnmatched(backend);
  // The link stays unanswered until `answer()` is called, which keeps the page in the state under
  // test.
  const answer = holdRequests(backend, /^POST/);
  const choices = page.getByRole('button', { name: '选择' });
  await choices.first().click();
  await press('确定');
  await expectText('正在匹配小票号,请稍后...');
  // `force` presses the button even if the running notice covers it.
  await choices.last().click({ force: true });
  // The check below passes at once while no dialog is there, so a dialog that opens slightly later
  // needs this time to show up.
  await pauseBetweenPresses();
  await expect.element(page.getByText('确定要进行匹配吗?')).not.toBeInTheDocument();
  answer();
  await expectText('匹配成功');
});

test('the bill of a period is sent to a WeChat chat', async () => {
  const { calls } = playHost();
  await openMiniApp('UnipayTradeApp');
  // The second button belongs to yesterday, so the period in the address begins and ends with
  // `day(-1)`.
  await page.getByRole('button', { name: '下载账单' }).nth(1).click();
  await press('下载聚合支付账单');
  await expect
    .poll(() => calls.find(([ability]) => ability === 'shareToWeChat')?.[1])
    .toMatchObject({
      scene: 'session',
      type: 'file',
      title: '聚合支付账单明细.xls',
      url: expect.stringMatching(
        `/api/unipay_backend/retailers/hebei001/daily_trade_summary/historical/daily_bill.xls\\?begin_date=${day(-1)}&end_date=${day(-1)}$`,
      ),
    });
});

test("the report offers a retry if its shops can't be loaded", async () => {
  playHost({ answers: { 'GET /shops.json': () => refuse(500, '') } });
  await openMiniApp('UnipayTradeApp');
  await expectText('重新加载');
  await expect.element(page.getByText('加载中')).not.toBeInTheDocument();
});

// An empty list is a valid answer and not a failure, so the page must explain itself instead of
// offering a retry.
test('a shop without payments shows how far back the report goes', async () => {
  playHost({
    answers: { 'GET /api/unipay_backend/shops/:code/trade/summary.json': () => [] },
  });
  await openMiniApp('UnipayTradeApp');
  await expectText('无交易数据');
  await page.getByRole('tab', { name: '周报' }).click();
  await expectText('本页仅显示近4周数据');
});
