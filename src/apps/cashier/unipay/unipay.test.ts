/*
 * Drives the whole mini app in a browser, against a simulated host and back-end. Each test first
 * sets up the host, then opens the app, presses buttons by their text, and checks what is visible,
 * which requests were sent or which trades the back-end holds. Scanner codes are used up in order,
 * so a test lists one for each scan that it causes. Changed answers are put in place before the
 * step that requests them.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { BACK_BUTTON_DELAY } from '#apps/cashier/shared/PaymentPage.tsx';
import { tradesOf } from '#host/backend/trades.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  changeAnswers,
  expectText,
  holdTimers,
  interceptRequests,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import { wait } from './testing';

/** Codes of buyers. The simulated platform decides by the last digit what happens to the payment. */
const PAID = '134567890123456789';
const REFUSED = '134567890123456782';
const ANSWER_LOST = '134567890123456783';
const NEVER_CONFIRMED = '134567890123456784';

/** Simulates a host whose scanner returns these codes one after the other. */
const playScanner = (...codes: string[]) =>
  playHost({ functions: { scan: async () => ({ cancelled: false, text: codes.shift()! }) } });

/**
 * The pattern sees the method and the path joined by a space, as in "POST /…/pay.json", so one
 * expression can select by both.
 */
const requestsTo = (requests: { method: string; path: string }[], path: RegExp) =>
  requests.filter((request) => path.test(`${request.method} ${request.path}`));

test('a typed amount is collected once by scanning a code, even if the answer is lost', async () => {
  // The payment goes through, but the answer to the charge does not arrive. The app must learn the
  // outcome without charging again, which the single request to `pay.json` proves at the end.
  const { requests, backend } = playScanner(ANSWER_LOST);
  await openMiniApp('UniPayApp');
  // The keys give 12.5 yuan, which the history shows as 12.50 and the back-end stores as 1250 fen.
  for (const key of ['1', '2', '.', '5']) await press(key);
  await press('扫码支付');
  await expectText('收款成功');
  await expectText('微信支付');
  await press('返回');
  await press('交易历史');
  await expectText('￥12.50');
  expect(requestsTo(requests, /POST .*\/pay\.json/)).toHaveLength(1);
  expect(tradesOf(backend.db)[0]).toMatchObject({ amount: 1250, result_status: 'S' });
});

test('the typed amount stays while a shop is chosen, the history is opened or the camera is closed', async () => {
  // The first scan is cancelled, as if the cashier had closed the camera. Once this list is empty,
  // further scans return a code that is paid.
  const scans = [{ cancelled: true, text: '' }];
  const { requests } = playHost({
    functions: { scan: async () => scans.shift() ?? { cancelled: false, text: PAID } },
  });
  await openMiniApp('UniPayApp');
  // The 9 is cleared and must not turn up again. The amount then grows across the interruptions:
  // 1, then 12 after the choice of a shop, 125 after the history and 125.6 after the closed
  // camera. The charge must be 12560 fen, in the name of the chosen shop.
  await press('9');
  await press('清空');
  await press('1');
  const name = '禾贝古墩店';
  await page.getByRole('button', { name: /店$/ }).click();
  await page.getByRole('radio', { name }).click();
  await pauseBetweenPresses();
  await press('2');
  await press('交易历史');
  await expectText('收银历史');
  await press('返回');
  await press('5');
  await press('扫码支付');
  await press('.');
  await press('6');
  await expectText('125.6');
  // The scan key takes one press per second.
  await wait(1);
  await press('扫码支付');
  await expectText('收款成功');
  const body = { total_fee: 12560, shop_name: name };
  expect(requestsTo(requests, /POST .*\/pay\.json/)).toMatchObject([{ body }]);
});

test('after a refused payment the same amount can be collected with another code', async () => {
  const { requests } = playScanner(REFUSED, PAID);
  await openMiniApp('UniPayApp');
  await press('8');
  await press('扫码支付');
  await expectText('用户余额不足，请更换支付方式');
  await press('重新扫码');
  await expectText('收款成功');
  // The new scan repeats the amount of the refused payment, so 8 yuan is charged as 800 fen both
  // times.
  const charges = requestsTo(requests, /POST .*\/pay\.json/).map(({ body }: any) => body.total_fee);
  expect(charges).toEqual([800, 800]);
});

test('a pending payment can be left after a minute, and the cashier is told of it before the same amount is collected again', async () => {
  const { backend, requests } = playScanner(NEVER_CONFIRMED);
  // Holds back the timer of the back button until `endMinute` is called, so that the test need not
  // wait for it. This has to happen before the payment page starts the timer.
  const endMinute = holdTimers(BACK_BUTTON_DELAY);
  await openMiniApp('UniPayApp');
  await press('7');
  await press('扫码支付');
  await expectText('等待用户确认支付');
  await expect.element(page.getByText('返回')).not.toBeInTheDocument();
  endMinute();
  await press('返回');
  await press('7');
  await press('扫码支付');
  await expectText('之前的¥7.00还在收款中');
  await press('查看');
  await expectText('等待用户确认支付');
  // Viewing the earlier payment starts no new one. Although the scan key was pressed twice, only
  // one trade number was requested.
  const newTrades = requestsTo(requests, /trade_no/);
  expect(newTrades).toHaveLength(1);
  await press('返回');
  // The buyer confirms only after the cashier has left the payment page. From here on the status
  // request reports success, and the cashier must still be told of it.
  interceptRequests(backend, /pay\/status/, () => ({
    status: 200,
    body: { code: 'SUCCESS', pay_type: 'WX', total_fee: 700 },
  }));
  await expectText('之前的¥7.00收款成功');
});

test('a slow camera opens only once, even after several presses', async () => {
  /** Functions that end the scans with a code. */
  const endScans: ((text: string) => void)[] = [];
  // Each scan stays open until the test ends it, so the second press falls into the time when the
  // camera is still busy.
  const scan = () =>
    new Promise<{ cancelled: boolean; text: string }>((answer) =>
      endScans.push((text) => answer({ cancelled: false, text })),
    );
  const { backend } = playHost({ functions: { scan } });
  // Two different order numbers show which of the two scans led to the visible text.
  const [firstTrade, secondTrade] = tradesOf(backend.db);
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  for (const _ of [1, 2]) await press('智慧收银扫码退');
  expect(endScans).toHaveLength(1);
  endScans[0]!(firstTrade!.financial_order_no);
  await expectText(firstTrade!.financial_order_no);
  for (const _ of [1, 2]) await press('扫一扫');
  expect(endScans).toHaveLength(2);
  endScans[1]!(secondTrade!.financial_order_no);
  await expectText(secondTrade!.financial_order_no);
  // Only one page was opened.
  pressBackKey();
  // A single step back must reach the keypad. If the second press had opened another page, that
  // step would only have uncovered the first one.
  await expectText('扫码支付');
});

test('a chosen plan shows a code for the buyer, until the trade is cancelled', async () => {
  // The first code belongs to no product and leads to the error with its button for another scan.
  // The second belongs to the sample product.
  const { requests } = playScanner('no such code', '6901234500000');
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('花呗分期付');
  await press('扫描商品码');
  await expectText('分期商品码无效，请重新扫码');
  await press('重新扫码');
  await page.getByText(/花呗分6期支付/).click();
  await press('提交订单');
  await expectText('请顾客用支付宝扫描二维码付款');
  await press('取消交易');
  await expectText('交易已取消');
  // The sample product costs 1608 yuan, 60 of them in cash.
  expect(requestsTo(requests, /POST .*instalment/)).toMatchObject([
    { body: { stage: 6, price: 1548 } },
  ]);
});

test('a plan without a price is not offered, and a product without one is refused', async () => {
  const { backend } = playScanner('6901234500000', '6901234500000');
  // Only the plan with 6 stages loses its price. The plan with 3 stages keeps its own, and shows
  // that the list has loaded before the absence of the other is checked.
  changeAnswers(backend, /schemas\.json/, (schemas: any[]) => {
    schemas.find(({ stage }) => stage === 6).instalment_schema_items[0].price = null;
  });
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('花呗分期付');
  await press('扫描商品码');
  await expectText(/花呗分3期支付/);
  await expect.element(page.getByText(/花呗分6期支付/)).not.toBeInTheDocument();
  // This applies to the second scan, which requests the plans again. Now the product itself has no
  // price, so an error takes the place of the list.
  changeAnswers(backend, /schemas\.json/, (schemas: any[]) => {
    for (const { instalment_product } of schemas) instalment_product.price = null;
  });
  await press('扫描商品码');
  await expectText('没有查到商品价格，请稍后再试');
});

test('an instalment trade whose answer names no price shows "-"', async () => {
  const { backend } = playHost();
  // In JavaScript `null + 0` is 0, so a page that simply added price and cash would show a sum of
  // zero where the price is unknown.
  changeAnswers(backend, /HB\d+\/query/, (trade) => Object.assign(trade, { price: null, cash: 0 }));
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('花呗分期付');
  await press('历史订单');
  await page
    .getByText(/^订单号: /)
    .first()
    .click();
  await expect.element(page.getByText('-', { exact: true })).toBeVisible();
});

test.each([
  ['交易历史', /trade\/details/],
  ['历史订单', /instalment\/pay\/details/],
])(
  '%s: a refresh that is answered with code 302 shows the page for system errors',
  async (history, list) => {
    const { backend } = playHost();
    // The first load has to succeed, so that the later failure hits a refresh. The body has both
    // `records` and `items`, so it serves either history.
    interceptRequests(backend, list, () => ({
      status: 200,
      body: { records: [], items: [], total: 0 },
    }));
    await openMiniApp('UniPayApp', { instalment_pay: '1' });
    // The instalment history is reached from the instalment page, the other one directly from the
    // keypad.
    if (history === '历史订单') await press('花呗分期付');
    await press(history);
    const empty = page.getByText('无交易数据');
    await expect.element(empty).toBeVisible();
    interceptRequests(backend, list, () => ({ status: 302, body: '请重新登录' }));
    // Turning the wheel upwards at the top of the list stands for the pull that refreshes it. The
    // event has to bubble, because it starts at the text inside the list.
    empty.element().dispatchEvent(new WheelEvent('wheel', { deltaY: -300, bubbles: true }));
    await expectText('返回上一页');
  },
);
