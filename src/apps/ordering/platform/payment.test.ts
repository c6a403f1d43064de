import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { creditOf } from '#host/backend/areas/credit.ts';
import { ordersOf as purchaseOrdersOf } from '#host/backend/areas/purchase_orders.ts';
import { day } from '#host/backend/chance.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  changeAnswers,
  glance,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';
import { formatMoney } from '#shell/common/money.ts';
import type { Id } from '#store/answer.ts';
import { LONGEST_WORK } from '#store/old_once.ts';
import { button, isTicked, letColleagueDo, openCheckout, ordersOf, sentTo, tab } from './testing';

afterEach(() => vi.restoreAllMocks());

test('a shop without credit can order all the same', async () => {
  const played = playHost();
  answerWith(played.backend, /credit_quota/, () => ({ status: 200, body: [] }));
  await openCheckout(played);
  await seen('尚未获得金融额度');
  await isTicked('手机微信/支付宝支付');
});

test('a credit is activated by one deposit, of the amount that its account tells, and that can be paid later', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp', {
    initialScene: 'guide',
    code: 'edujihuo',
    financialCreditAccountId: creditOf(played.backend.db).owners[1]!.id,
    quotaAmount: 1,
  });
  await seen('缴纳平台保证金引导');
  await press('缴纳平台保证金');
  await seen('￥10000.00');
  await button('缴纳保证金').dblClick();
  const opened = () =>
    played.calls.filter(([ability]) => ability === 'jump').map(([, link]) => link);
  const payment = expect.stringMatching(/app=EosDepositApp&id=\d+&tp_/);
  await expect.poll(opened).toEqual([payment]);
  await glance();
  await glance();
  // More is ordered meanwhile than a page shows.
  const orders = played.backend.db.table('purchase_orders', (): any[] => []);
  const goods = orders.find(({ buz_type }) => buz_type !== 'quota_activation');
  orders.unshift(...Array.from({ length: 25 }, (_, index) => ({ ...goods, id: 9000 + index })));
  await press('缴纳保证金');
  await expect.poll(opened).toEqual([payment, opened()[0]]);
  expect(sentTo(played, /auto_create/)).toMatchObject([{ credit_amount: 5_000_000 }]);
});

/** The form in which the deposit of a credit is paid. */
async function openDeposit(financialCreditAccountId: Id, more = {}) {
  await openMiniApp('OrderPlatformApp', {
    initialScene: 'guide',
    code: 'edujihuo',
    financialCreditAccountId,
    ...more,
  });
  await press('缴纳平台保证金');
  await seen('￥10000.00');
}

test('a deposit is ordered once, also while its account does not tell of it yet', async () => {
  const played = playHost();
  const { id } = creditOf(played.backend.db).owners[1]!;
  changeAnswers(played.backend, /credit_quota/, ([{ credit_accounts }]) => {
    credit_accounts.find((one: any) => one.id === id).quota_activation_state = null;
  });
  await openDeposit(id);
  const opened = () =>
    played.calls.filter(([ability]) => ability === 'jump').map(([, link]) => link);
  for (const times of [1, 2]) {
    await press('缴纳保证金');
    await expect.poll(opened).toHaveLength(times);
  }
  expect(new Set(opened()).size).toBe(1);

  const orders = played.backend.db.table('purchase_orders', (): any[] => []);
  orders[0].payments[0].state = 'succeed';
  // The shops of a chain have ordered more meanwhile than a page shows.
  const goods = { ...orders[0], buz_type: 'retailer_sales', payments: [] };
  orders.unshift(...Array.from({ length: 25 }, (_, index) => ({ ...goods, id: 9000 + index })));
  await press('缴纳保证金');
  await seen(/该额度正在激活中/);
  expect(sentTo(played, /auto_create/)).toHaveLength(1);
});

test('a deposit that was left unpaid for weeks is found without reading all that a chain has ordered', async () => {
  const played = playHost();
  const { id } = creditOf(played.backend.db).owners[1]!;
  await openDeposit(id);
  const opened = () =>
    played.calls.filter(([ability]) => ability === 'jump').map(([, link]) => link);
  await press('缴纳保证金');
  await expect.poll(opened).toHaveLength(1);
  const orders = played.backend.db.table('purchase_orders', (): any[] => []);
  const [deposit] = orders;
  deposit.created_at = `${day(-21)} 10:00:00`;
  const goods = { ...deposit, buz_type: 'retailer_sales', state: 'finished', payments: [] };
  const others = Array.from({ length: 300 }, (_, index) => {
    const created_at = `${day(-Math.floor(index / 15))} 09:00:00`;
    return { ...goods, id: 9000 + index, created_at };
  });
  orders.unshift(...others);
  const asked = () => sentTo(played, /GET .*purchase_orders\.json/).length;
  const before = asked();
  await press('缴纳保证金');
  await expect.poll(opened).toHaveLength(2);
  expect(new Set(opened()).size).toBe(1);

  deposit.payments[0].state = 'succeed';
  deposit.pay_at = `${day()} 10:00:00`;
  await press('缴纳保证金');
  await seen(/该额度正在激活中/);
  expect(sentTo(played, /auto_create/)).toHaveLength(1);
  expect(asked() - before).toBeLessThan(10);
});

test('a deposit that was closed unpaid is not paid once a later one is', async () => {
  const played = playHost();
  const { id } = creditOf(played.backend.db).owners[1]!;
  await openDeposit(id);
  const opened = () => played.calls.filter(([ability]) => ability === 'jump');
  await press('缴纳保证金');
  await expect.poll(opened).toHaveLength(1);
  const orders = played.backend.db.table('purchase_orders', (): any[] => []);
  const [paid] = orders;
  orders.push({ ...structuredClone(paid), id: 9000, state: 'closed' });
  paid.payments[0].state = 'succeed';
  await press('缴纳保证金');
  await seen(/该额度正在激活中/);
  expect(opened()).toHaveLength(1);
});

test('no deposit is ordered for a credit that a colleague has activated meanwhile', async () => {
  const played = playHost();
  const { id } = creditOf(played.backend.db).owners[1]!;
  await openDeposit(id);
  changeAnswers(played.backend, /credit_quota/, ([{ credit_accounts }]) => {
    credit_accounts.find((one: any) => one.id === id).inactive_amount = 0;
  });
  await press('缴纳保证金');
  await seen(/待激活的额度刚刚有变动/);
  await press('确认');
  await expect.element(button('缴纳保证金')).toBeDisabled();
  expect(sentTo(played, /auto_create/)).toEqual([]);
});

test('a deposit without an answer never opens that for another legal person', async () => {
  const played = playHost();
  const [other, own] = creditOf(played.backend.db).owners;
  other!.name = own!.name;
  letColleagueDo(played, /auto_create/, { credit_account_id: other!.id });
  await openDeposit(own!.id, { quotaAmount: 5_000_000 });
  await glance();
  for (const _ of ['lost', 'looked for']) {
    const before = played.requests.length;
    await press('缴纳保证金');
    await expect.poll(() => played.requests.length).toBeGreaterThan(before);
    await expect.element(button('缴纳保证金')).toBeEnabled();
    await glance();
  }
  expect(sentTo(played, /auto_create/)).toHaveLength(1);
  expect(played.calls.filter(([ability]) => ability === 'jump')).toEqual([]);
});

test('an order that a wallet has paid goes on', async () => {
  const played = playHost({ screen: { pay: async () => 'paid' } as object });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('支付金额');
  await press('支付宝');
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  const [sent] = sentTo(played, /recharge\/pay$/);
  expect(sent).toMatchObject({ busi_type: 'eos', source: 'velora', channel: 'alipay' });
  const paid = ordersOf(played).find(
    ({ payments }) => payments[0]?.order_no === (sent as any).business_order_no,
  )!;
  expect((sent as any).amount).toBe((paid.real_amount / 100).toFixed(2));
  await expect.poll(() => paid.order_state).toBe('TBR');
});

test('a wallet pays nothing that a colleague has paid meanwhile, and no unknown amount', async () => {
  const played = playHost({ screen: { pay: async () => 'paid' } as object });
  const orders = () => ordersOf(played);
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('支付金额');
  const unpaid = orders().filter(({ order_state }) => order_state === 'TBP');
  for (const order of unpaid) order.order_state = 'TBR';
  await press('支付宝');
  await seen('订单状态已变化，无需再支付');
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  for (const order of unpaid) Object.assign(order, { order_state: 'TBP', payments: [{}] });
  await tab('全部');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('没有查到需支付的金额，请稍后再试');
  expect(sentTo(played, /recharge\/pay$/)).toEqual([]);
});

test('what a colleague has paid while a question about the first try stood there is not paid again', async () => {
  const played = playHost({ screen: { pay: () => new Promise(() => {}) } as object });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('支付金额');
  await press('支付宝');
  await expect.poll(() => sentTo(played, /recharge\/pay$/)).toHaveLength(1);
  await expect.element(page.getByText('支付中')).not.toBeInTheDocument();
  await press('微信支付');
  await seen(/暂未查到.*的支付结果/);
  for (const order of ordersOf(played)) {
    if (order.order_state === 'TBP') order.order_state = 'TBR';
  }
  await press('未支付');
  await seen('订单状态已变化，无需再支付');
  expect(sentTo(played, /recharge\/pay$/)).toHaveLength(1);
});

test('a payment that the order was given anew while its sheet stood open is told as paid', async () => {
  const played = playHost({ screen: { pay: async () => 'paid' } as object });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('支付金额');
  for (const { payments } of ordersOf(played)) {
    if (payments?.[0]) payments[0].order_no += '-2';
  }
  await press('支付宝');
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  expect(sentTo(played, /recharge\/pay$/)).toMatchObject([
    { business_order_no: expect.stringMatching(/-2$/) },
  ]);
});

test('an order that was paid is not paid again under another number of its payment', async () => {
  const played = playHost({
    screen: {
      pay: async () => {
        for (const { payments } of ordersOf(played)) {
          if (payments?.[0]) payments[0].order_no += '-2';
        }
        return 'paid';
      },
    } as object,
  });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  for (const _ of ['paid', 'not booked']) {
    await button('立即付款').first().click();
    await seen('支付金额');
    await press('支付宝');
    await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
    await glance();
  }
  expect(sentTo(played, /recharge\/pay$/)).toHaveLength(1);
});

test('no wallet opens for who has closed its sheet before the order was looked up', async () => {
  const played = playHost({ screen: { pay: async () => 'paid' } as object });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').first().click();
  await seen('支付金额');
  const answer = Promise.withResolvers<void>();
  const isAnswered = vi.fn();
  answerWith(played.backend, /GET .*orders.\d+$/, async (ask) => {
    await answer.promise;
    return ask().finally(isAnswered);
  });
  await press('支付宝');
  await button('返回').last().click();
  await expect.element(page.getByText('支付金额')).not.toBeInTheDocument();
  answer.resolve();
  await expect.poll(() => isAnswered.mock.calls.length).toBe(1);
  await glance();
  expect(sentTo(played, /recharge\/pay$/)).toEqual([]);
});

test('an order is not lent for twice while the bank decides', async () => {
  const played = playHost();
  changeAnswers(played.backend, /GET .*orders.\d+$/, (order) =>
    Object.assign(order, { tp_partner_code: 'TP702', tp_partner_name: '晨芽' }),
  );
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').nth(2).click();
  const orders = ordersOf(played);
  const amount = formatMoney(
    orders.find((one) => one.order_state === 'TBP' && one.payment_type === 'finance')!.real_amount,
  );
  for (const _ of '123') await press('点击继续');
  await seen(new RegExp(`^通过晨芽向.*采购\\s${amount}$`));
  await press('确认');
  await seen(new RegExp(`^请确认是否完成支付\\s.+，${amount}$`));
  await press('已完成');
  await button('立即付款').nth(2).click();
  await seen(/还没有收到银行的结果/);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  onTestFinished(() => void vi.useRealTimers());
  await button('立即付款').nth(2).click();
  await seen(/可能重复借款。\s通过晨芽向/);
  await press('取消');
  expect(played.calls.filter(([, link]) => /pay_url/.test(String(link)))).toHaveLength(1);
});

test.each([
  ['采货台', '铺货管理'],
  ['铺货管理', '采货台'],
] as const)(
  'who has just borrowed for an order in %s is warned before he does so in %s',
  async (...lists) => {
    localStorage.setItem('firstEosLoan', 'true');
    const played = playHost({
      answers: {
        'GET /cbj/v2/api/retailers/:org/business_contracts/state.json': () => ({ result: true }),
      },
    });
    await openMiniApp('OrderPlatformApp');
    await tab('订单');
    const { real_amount: amount } = ordersOf(played).find(
      (one) => one.order_state === 'TBP' && one.payment_type === 'finance',
    )!;
    const [loan, ...others] = purchaseOrdersOf(played.backend.db);
    for (const one of others) if (one.state === 'delivering') one.state = 'closed';
    const fields = { state: 'delivering', type: 'regular', buz_type: 'eos_loan' };
    Object.assign(loan!, fields, { amount, charge_retailer_amount: amount });
    const ways = {
      async 采货台() {
        closeMiniApp();
        await openMiniApp('OrderPlatformApp');
        await tab('订单');
        await tab('待付款');
        await button('立即付款').nth(2).click();
      },
      async 铺货管理() {
        closeMiniApp();
        await openMiniApp('DistributionManagementApp');
        await press('确认采购');
        await press('去支付');
        await press('立即支付');
        await seen(/您确认要/);
      },
    };
    const [first, second] = lists;
    await ways[first]();
    if (first === '铺货管理') await press('确认');
    await seen(/支付结果|是否完成支付/);
    await ways[second]();
    await seen(new RegExp(`在${first}.*可能重复借款`));
    await press('取消');
    const pages = played.calls.filter(([, link]) => /pay_url|loan\.json/.test(String(link)));
    expect(pages).toHaveLength(1);
  },
);

test.each([
  ['a colleague has closed', (order: any) => Object.assign(order, { order_state: 'CO' })],
  [
    'is to be paid back otherwise',
    (order: any) => {
      for (const payment of order.payments) payment.period = 9;
    },
  ],
])('an order that %s while loans were explained is not lent for', async (_, change) => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await button('立即付款').nth(2).click();
  await press('点击继续');
  for (const order of ordersOf(played)) change(order);
  await press('点击继续');
  await press('点击继续');
  await seen('订单已变化，请核对后再支付');
  expect(played.calls.filter(([, link]) => /pay_url/.test(String(link)))).toEqual([]);
});

test.each([
  ['amount', { real_amount: null }],
  ['deferral', { is_defer_order: true, defer_amount: null }],
])('nothing is lent for an order whose %s was not told', async (_, untold) => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await expect.element(button('立即付款').nth(2)).toBeVisible();
  for (const order of ordersOf(played)) Object.assign(order, untold);
  await button('立即付款').nth(2).click();
  await seen('没有查到需支付的金额，请稍后再试');
  await expect.element(page.getByText('点击继续')).not.toBeInTheDocument();
});

test('nothing is lent for another amount than stood beside the button', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await expect.element(button('立即付款').nth(2)).toBeVisible();
  for (const order of ordersOf(played)) order.real_amount = 123_456;
  await button('立即付款').nth(2).click();
  await seen('订单金额已变化，请核对后再支付');
  await expect.element(page.getByText('¥1,234.56').first()).toBeVisible();
  await expect.element(page.getByText('点击继续')).not.toBeInTheDocument();
});

test('an order that a colleague has closed meanwhile is not paid', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待付款');
  await expect.element(button('立即付款').first()).toBeVisible();
  for (const order of ordersOf(played)) order.order_state = 'CO';
  await button('立即付款').first().click();
  await seen('订单状态已变化');
  await expect.element(button('立即付款')).not.toBeInTheDocument();
});
