/*
 * Drives the order screens in a browser, through the buttons, tabs and texts a user sees. Each
 * test first calls playHost, then opens the mini app and presses the tab 订单, because the later
 * steps need the orders to be on screen. The orders from ordersOf(host) are the backend's own
 * objects: a test edits them to play a change on the server, or reads them to see what the app's
 * requests did. Where a test must act on a list that hasn't reloaded, holdRequests keeps the
 * matching requests unanswered.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import {
  expectText,
  holdRequests,
  leavePhoneForHours,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import { button, ordersOf, pressTab, sentBodies } from './testing';

afterEach(() => vi.restoreAllMocks());

const reactivateMiniApp = () => leavePhoneForHours(0);

test('the detail of a rejected order shows the reason to its distributor', async () => {
  playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await pressTab('订单');
  const reasons = page.getByText(/^驳回原因：/);
  // Waiting for exactly one reason in the list makes the later count meaningful: one from the list
  // plus one from the detail gives 2.
  await expect.poll(() => reasons.elements().length).toBe(1);
  await button(/审核未通过/).click();
  await expectText('买家下单');
  // The list behind the detail still has its own.
  expect(reasons.elements()).toHaveLength(2);
});

test.each(['android', 'ios'] as const)(
  'the notice of a low balance disappears after the account was topped up on %s',
  async (platform) => {
    const host = playHost({ hostApp: 'corvan', platform });
    await openMiniApp('OrderPlatformApp');
    await pressTab('订单');
    const notices = page.getByText(/^平台服务费余额不足/);
    await expect.element(notices.first()).toBeVisible();
    await button('前去充值').first().click();
    await pauseBetweenPresses();
    const title = page.getByText('采货台', { exact: true });
    // The host app opens the top-up page slowly, so the distributor presses something else meanwhile.
    await title.click();
    // This plays the top-up on the server. The rows on screen were loaded earlier, so the notices
    // can only go once the app fetches the orders again. Object.assign throws on undefined, so
    // each order needs a check_result here.
    for (const { check_result } of ordersOf(host)) {
      Object.assign(check_result!, { service_fee_enough: true });
    }
    await new Promise((done) => setTimeout(done, 5000));
    // By now the page has opened, and the distributor closes it. Android then reactivates the mini app. On iPhones,
    // only the next touch shows that the page has closed.
    if (platform === 'android') reactivateMiniApp();
    else await title.click();
    await expect.poll(() => notices.elements()).toHaveLength(0);
  },
);

test('after its detail was open, an order far down the list is up to date and stays in place', async () => {
  const host = playHost();
  await openMiniApp('OrderPlatformApp');
  await pressTab('订单');
  await expectText('待还款订单');
  // Index 8 is the ninth order. It gets its name before the list is scrolled, so that its row
  // already shows the name when it loads.
  const order = ordersOf(host)[8]!;
  order.partner_name = '第九家';
  const row = page.getByText(/^第九家/);
  await expect
    .poll(() => {
      // Each poll scrolls to the last row loaded so far, which makes the list fetch more until the
      // ninth order appears.
      page.getByText('实付金额').elements().at(-1)?.scrollIntoView();
      return row.elements().length;
    })
    .toBe(1);
  row.element().scrollIntoView({ block: 'center' });
  const readTop = () => row.element().getBoundingClientRect().top;
  const topBefore = readTop();
  await row.click();
  await expectText('买家下单');
  // The new name still begins with 第九家, so the same locator finds the row before and after the
  // change.
  order.partner_name = '第九家，已改名';
  // One request has to reload all rows: a request for the second page would stay without an answer.
  holdRequests(host.backend, /orders\?.*index%5D=2/);
  await press('返回');
  await expect.element(row).toHaveTextContent('第九家，已改名');
  expect(readTop()).toBe(topBefore);
});

test('a distributor changes a price and gives the reason', async () => {
  const host = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await pressTab('订单');
  await button('调整订单').first().click();
  await expectText(/^收货人：陈国栋 /);
  // Nothing has been changed yet, so this press must only bring up the message. The single body
  // expected at the end also proves that it sent no request.
  await press('确认调整');
  await expectText('您没有对商品进行改价');
  await press('知道了');
  await page.getByLabelText('金额(元)').first().fill('12');
  await page.getByLabelText('改价原因').fill('老客户');
  await press('确认调整');
  const order = ordersOf(host).find(({ order_state }) => order_state === 'TBD')!;
  // The form takes yuan and the backend stores hundredths, so 12 becomes 1200.
  await expect.poll(() => order.items[0]!.deal_amount).toBe(1200);
  expect(sentBodies(host, /change_amount/)).toEqual([
    {
      defer_amount: 0,
      items: [{ id: order.items[0]!.id, deal_amount: 1200 }],
      change_reason: '老客户',
    },
  ]);
});

test('a distributor accepts one order after the other, before they are loaded again', async () => {
  const host = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await pressTab('订单');
  const accept = button('审核发货');
  await expect.element(accept.first()).toBeVisible();
  // A low balance would disable the button.
  for (const order of ordersOf(host)) order.check_result = undefined;
  await pressTab('待审核');
  await expect.element(accept.first()).toBeEnabled();
  // With the reload held, the accepted order keeps its row, so index 1 still means the second
  // order.
  holdRequests(host.backend, /^GET .*orders/);
  for (const index of [0, 1]) {
    await accept.nth(index).click();
    await expect.element(page.getByText(/是否确认审核发货|会支付到贵单位/)).toBeVisible();
    await press(/^确认/);
    await expect.poll(() => sentBodies(host, /deliver.json$/).length).toBe(index + 1);
  }
  await expect.element(accept.first()).toBeDisabled();
});

test('a shop cancels an order and deletes it, before the list has loaded again', async () => {
  const { backend } = playHost();
  await openMiniApp('OrderPlatformApp');
  await pressTab('订单');
  await pressTab('待审核');
  await expect.element(button('取消订单').first()).toBeVisible();
  // The hold starts only after the buttons are visible, since the list itself could not load
  // otherwise.
  holdRequests(backend, /^GET .*orders/);
  await button('取消订单').first().click();
  await press('确认');
  await button('删除订单').click();
  await press('确认');
  await expect.element(button('删除订单')).not.toBeInTheDocument();
});

test('choosing another tab also reloads the number of orders whose loans are being paid back', async () => {
  const host = playHost();
  await openMiniApp('OrderPlatformApp');
  await pressTab('订单');
  await expectText('待还款订单');
  const requestCount = () =>
    host.requests.filter(({ path }) => /orders\?.*state=RECYCLING/.test(path)).length;
  // The baseline is taken once the first figures are shown, so that their request is already
  // counted.
  const countBefore = requestCount();
  await pressTab('待付款');
  await expect.poll(requestCount).toBe(countBefore + 1);
});
