/*
 * Drives the mini app in a browser against a simulated host and back-end, to check deposits and
 * the ways of paying an order. Each test makes its own host with `playHost`, opens a screen
 * through a helper, presses buttons as a user would, and then reads the page, the host's recorded
 * calls or the bodies that were sent. Answers that have to be changed, lost or held are set up
 * before the step that requests them, because a request that has already been answered can't be
 * caught.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { creditOf } from '#host/backend/areas/credit.ts';
import {
  changeAnswers,
  expectText,
  holdRequests,
  interceptRequests,
  loseAnswers,
  offline,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import { formatMoney } from '#shell/common/money.ts';
import {
  button,
  expectTicked,
  openCheckout,
  ordersOf,
  pressTab,
  type SimulatedHost,
  sentBodies,
} from './testing';

/**
 * Keeps the links in the order of the calls, so `at(-1)` is the latest jump and an exact
 * comparison also proves that there was no other.
 */
const jumps = ({ calls }: SimulatedHost) =>
  calls.filter(([ability]) => ability === 'jump').map(([, link]) => String(link));

test('a shop without credit can pay with a wallet', async () => {
  const host = playHost();
  // An empty list means that nobody has a credit. It has to be in place before the checkout opens
  // and asks for the accounts.
  interceptRequests(host.backend, /credit_quota/, () => ({ status: 200, body: [] }));
  await openCheckout();
  await expectText('尚未获得金融额度');
  await expectTicked('手机微信/支付宝支付');
});

/** Opens the deposit of the only legal person whose credit isn't fully activated. */
async function openDeposit(host: SimulatedHost) {
  await openMiniApp('OrderPlatformApp', {
    initialScene: 'guide',
    code: 'edujihuo',
    financialCreditAccountId: creditOf(host.backend.db).owners[1]!.id,
    // Links also carry an amount, but the account's own one counts.
    quotaAmount: 1,
  });
  await press('缴纳平台保证金');
}

test('a double press orders only one deposit, and the credit account determines its amount', async () => {
  const host = playHost();
  await openDeposit(host);
  // The deposit is a fifth of the credit that it activates.
  await expectText('￥10000.00');
  // Two clicks with no pause between them. Together they may cause only one jump and one
  // `auto_create` request.
  await button('缴纳保证金').dblClick();
  const depositLink = expect.stringMatching(/app=EosDepositApp&id=\d+&tp_/);
  await expect.poll(() => jumps(host)).toEqual([depositLink]);
  // The body carries the credit to be activated, not the deposit: a fifth of 5,000,000 fen is
  // 1,000,000 fen, the ￥10000.00 shown above. The amount of 1 from the link would fail here.
  expect(sentBodies(host, /auto_create/)).toMatchObject([{ credit_amount: 5_000_000 }]);

  // The account now says that the deposit is being paid, so the next press opens the list of orders.
  await pauseBetweenPresses();
  await press('缴纳保证金');
  await expect.poll(() => jumps(host).at(-1)).toBe('/rn.html?app=DistributionManagementApp');
  // Still the one body from the double press, so the later press only opened the list.
  expect(sentBodies(host, /auto_create/)).toHaveLength(1);
});

test('a deposit whose answer was lost is not ordered twice', async () => {
  const host = playHost();
  await openDeposit(host);
  // The account must have loaded before requests for it are held below. Otherwise its first load
  // would be held too, and the button could not be pressed.
  await expect.element(button('缴纳保证金')).toBeEnabled();
  // Only the answer is lost. The back-end still carries out the request, which is why the account
  // shows a deposit in progress once it is reloaded.
  loseAnswers(host.backend, /auto_create/, 1);
  const releaseAccount = holdRequests(host.backend, /credit_quota/);
  await press('缴纳保证金');
  await expectText(/没有收到结果/);
  // Only the reloaded account shows whether the deposit was ordered.
  await expect.element(button('缴纳保证金')).toBeDisabled();
  releaseAccount();
  await press('缴纳保证金');
  // The only jump goes to the list of orders. The lost answer led to no jump, and the second press
  // didn't order again.
  await expect.poll(() => jumps(host)).toEqual(['/rn.html?app=DistributionManagementApp']);
  expect(sentBodies(host, /auto_create/)).toHaveLength(1);
});

/**
 * Opens the list of unpaid orders. The first three are to be paid with a wallet, offline and with a loan, in this
 * order.
 */
async function openUnpaidOrders(host: SimulatedHost) {
  await openMiniApp('OrderPlatformApp');
  await pressTab('订单');
  await pressTab('待付款');
  // Counting starts at 0, so this waits until at least three unpaid orders are on the screen.
  await expect.element(button('立即付款').nth(2)).toBeVisible();
  // These are the back-end's own records and not what the page shows, so a test can watch
  // `order_state` change on them after a payment.
  return ordersOf(host).filter(({ order_state }) => order_state === 'TBP');
}

test('after a payment with a wallet, the order waits for the shop to confirm receipt', async () => {
  const host = playHost({ functions: { pay: async () => 'paid' } });
  const [order] = await openUnpaidOrders(host);
  await button('立即付款').first().click();
  await expectText('支付金额');
  // While the reload is held, the paid order stays in the list, which makes its locked button
  // visible.
  const loadOrders = holdRequests(host.backend, /^GET .*eos.orders/);
  await press('支付宝');
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  // It can't be paid twice.
  await expect.element(button('立即付款').first()).toBeDisabled();
  loadOrders();
  // The amount is sent in yuan as a text with two decimals, so 12345 fen would be "123.45". The
  // order is identified by the number of its first payment and not by its own id.
  expect(sentBodies(host, /recharge\/pay$/)).toEqual([
    {
      channel: 'alipay',
      amount: (order!.real_amount / 100).toFixed(2),
      business_order_no: order!.payments[0]!.order_no,
      busi_type: 'eos',
      source: 'velora',
    },
  ]);
  await expect.poll(() => order!.order_state).toBe('TBR');
});

test('an order can be paid on its page, in front of the list', async () => {
  const host = playHost({ functions: { pay: async () => 'paid' } });
  const [order] = await openUnpaidOrders(host);
  await page.getByText(order!.partner_name).first().click();
  await press('去支付');
  await press('支付宝');
  await expectText('等待签收付款');
  await press('返回');
  // No third button means that at most two unpaid orders are left, so the paid one has gone from
  // the list behind the page.
  await expect.element(button('立即付款').nth(2)).not.toBeInTheDocument();
});

test('an order is locked until it is loaded only if a wallet was opened for it', async () => {
  const host = playHost({ functions: { pay: async () => 'cancelled' } });
  await openUnpaidOrders(host);
  // Nothing releases these requests, so an order that gets locked stays locked until the test
  // ends.
  holdRequests(host.backend, /^GET .*eos.orders/);
  const pay = button('立即付款').first();
  const closeSheet = async () => {
    await press('返回');
    await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  };
  // First case: no wallet was chosen, so `UniPay` has no order to report when its sheet closes,
  // and nothing is reloaded.
  await pay.click();
  await closeSheet();
  await expect.element(pay).toBeEnabled();

  // Second case: the request for the payment fails once, so no wallet opens. The order must stay
  // payable, although a channel was pressed.
  interceptRequests(host.backend, /recharge\/pay$/, () => offline, 1);
  await pay.click();
  await press('支付宝');
  await press('确定');
  await closeSheet();
  await expect.element(pay).toBeEnabled();

  await pay.click();
  await press('支付宝');
  // Third case: the wallet did open, and the query for the result shows that it has returned.
  // Closing the sheet now reports the order even though the user cancelled, because only a reload
  // can tell whether it was paid.
  await expect.poll(() => sentBodies(host, /pay\/query/)).toHaveLength(1);
  await closeSheet();
  await expect.element(pay).toBeDisabled();
});

test('an order is up to date when WeChat reports its payment late, while the sheet is open again', async () => {
  // The test itself decides when WeChat reports its result, so the payment stays pending through
  // all the steps before `endPayment`.
  const { promise: outcome, resolve: endPayment } = Promise.withResolvers<'paid'>();
  const host = playHost({ functions: { pay: () => outcome } });
  await openUnpaidOrders(host);
  await button('立即付款').first().click();
  await press('微信支付');
  await press('已完成');
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  // The order is still unpaid for the back-end, so its button works again after the reload and the
  // sheet can be opened a second time.
  await button('立即付款').first().click();
  await expectText('支付金额');
  endPayment('paid');
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  await expect.element(button('立即付款').nth(2)).not.toBeInTheDocument();
});

test('the list is up to date when WeChat reports a payment after its order was left', async () => {
  const { promise: outcome, resolve: endPayment } = Promise.withResolvers<'paid'>();
  const host = playHost({ functions: { pay: () => outcome } });
  const [order] = await openUnpaidOrders(host);
  await page.getByText(order!.partner_name).first().click();
  await press('去支付');
  await press('微信支付');
  await press('已完成');
  await press('返回');
  await expect.element(button('去支付')).not.toBeInTheDocument();
  await expect.element(button('立即付款').nth(2)).toBeEnabled();
  // The order's page has closed by now, so the list has to react to the report without it.
  endPayment('paid');
  await expect.element(button('立即付款').nth(2)).not.toBeInTheDocument();
});

test('a payment that was cancelled in WeChat can be started again at once', async () => {
  const host = playHost({ functions: { pay: async () => 'cancelled' } });
  await openUnpaidOrders(host);
  for (const _ of ['first', 'second']) {
    await button('立即付款').first().click();
    await press('微信支付');
    await expectText('请确认是否完成支付');
    // `UniPay` ignores a result other than paid, so the question stays open until it is answered.
    // This answer closes the sheet too.
    await press('未支付');
    await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
    await pauseBetweenPresses();
  }
  expect(sentBodies(host, /recharge\/pay$/)).toHaveLength(2);
});

test('the introduction to loans is shown only once, even if the payment was cancelled', async () => {
  const host = playHost();
  // Only a purchase through an intermediary has to be confirmed before the bank's page opens.
  changeAnswers(host.backend, /GET .*eos.orders\?/, ({ records }) => {
    for (const order of records) {
      Object.assign(order, { tp_partner_code: 'TP702', tp_partner_name: '晨芽' });
    }
  });
  // The third unpaid order is the one to be paid with a loan.
  const [, , order] = await openUnpaidOrders(host);
  const amount = formatMoney(order!.real_amount);
  await button('立即付款').nth(2).click();
  for (let step = 0; step < 3; step++) await press('点击继续');
  // `\s` stands for the break between the question and the amount.
  const question = new RegExp(`^通过晨芽向.*采购\\s${amount}$`);
  await expectText(question);
  await press('确认');
  await expectText(/^请确认是否完成支付\s/);
  await press('未支付');
  await pauseBetweenPresses();

  await button('立即付款').nth(2).click();
  // The question appears without any press on 点击继续, which proves that the three steps were skipped
  // this time.
  await expectText(question);
  await press('确认');
  await expectText(/^请确认是否完成支付\s/);
  expect(jumps(host).filter((link) => link.includes('pay_url'))).toHaveLength(2);
});

test('a shop that pays offline is told to contact the distributor', async () => {
  await openUnpaidOrders(playHost());
  await button('立即付款').nth(1).click();
  await expectText('请联系经销商完成线下打款');
});
