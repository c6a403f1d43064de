import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { paged } from '#host/backend/area.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  answerWith,
  glance,
  holdRequests,
  loseContact,
  lost,
  openMiniApp,
  playHost,
  press,
  putAway,
  seen,
} from '#host/testing.tsx';
import { button, ordersOf, sentTo, tab } from './testing';

afterEach(() => vi.restoreAllMocks());

/** The form that changes what an order costs; `prepare` has its hand on the order first. */
async function openAmounts(prepare: (order: ReturnType<typeof ordersOf>[number]) => void) {
  const played = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await expect.element(button('调整订单').first()).toBeVisible();
  const order = ordersOf(played).find(({ order_state }) => order_state === 'TBD')!;
  prepare(order);
  await tab('待审核');
  await button('调整订单').first().click();
  return { played, order, price: order.items[0]!.deal_amount };
}

/** The new amounts arrive, but nobody hears of it. */
async function sendUnheard({ backend }: ReturnType<typeof playHost>) {
  const comeRound = loseContact(backend, /change_amount/);
  await press('确认调整');
  await seen(/没有收到结果/);
  await press('确认');
  comeRound();
}

test('the detail of an order also says why its distributor cannot go on with it', async () => {
  playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  const reasons = page.getByText(/^驳回原因：/);
  await expect.poll(() => reasons.elements().length).toBe(1);
  await button(/审核未通过/).click();
  await seen('买家下单');
  expect(reasons.elements()).toHaveLength(2);
});

test.each(['android', 'ios'] as const)(
  'a distributor who comes back from topping up on %s no longer reads that his balance is too low',
  async (platform) => {
    const played = playHost({ hostApp: 'corvan', platform });
    await openMiniApp('OrderPlatformApp');
    await tab('订单');
    const notices = page.getByText(/^平台服务费余额不足/);
    await expect.element(notices.first()).toBeVisible();
    await button('前去充值').first().click();
    await glance();
    const title = page.getByText('采货台', { exact: true });
    // The host app takes its time, and he can't wait.
    await title.click();
    for (const { check_result } of ordersOf(played)) {
      Object.assign(check_result!, { service_fee_enough: true });
    }
    await new Promise((done) => setTimeout(done, 5000));
    if (platform === 'android') putAway(0);
    else await title.click();
    await expect.poll(() => notices.elements()).toHaveLength(0);
  },
);

test('an order that moves up while a colleague approves others isn’t left out of the next page', async () => {
  const rows = Array.from({ length: 12 }, (_, index) => ({
    id: index + 1,
    order_state: 'TBD',
    retailer_name: index === 5 ? '第六家' : '商户',
    items: [],
  }));
  const { backend } = playHost({ hostApp: 'corvan' });
  answerWith(backend, /^GET .*eos\/orders\?.*state=TBD/, (_, { path }) => {
    const body = paged(rows, Object.fromEntries(new URLSearchParams(path.split('?')[1])));
    // He approves two once the first page was read.
    if (rows.length === 12) rows.splice(0, 2);
    return { status: 200, body };
  });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await tab('待审核');
  await expect
    .poll(() => {
      page.getByText('商户').elements().at(-1)?.scrollIntoView();
      return page.getByText('第六家').elements().length;
    })
    .toBe(1);
});

test('who comes back from an order far down the list finds it where it stood, as it is by now', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await seen('待还款订单');
  const order = ordersOf(played)[8]!;
  order.partner_name = '第九家';
  const row = page.getByText(/^第九家/);
  await expect
    .poll(() => {
      page.getByText('实付金额').elements().at(-1)?.scrollIntoView();
      return row.elements().length;
    })
    .toBe(1);
  row.element().scrollIntoView({ block: 'center' });
  const place = () => row.element().getBoundingClientRect().top;
  const stood = place();
  await row.click();
  await seen('买家下单');
  order.partner_name = '第九家，已改名';
  // The next page would take its time, and he would stand at the end of the first one.
  holdRequests(played.backend, /orders\?.*index%5D=2/);
  await press('返回');
  await expect.element(row).toHaveTextContent('第九家，已改名');
  expect(place()).toBe(stood);
});

test('a deferral that a colleague has just agreed on is not set back with another price', async () => {
  const { backend } = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await button('调整订单').first().click();
  await seen(/^收货人：陈国栋 /);
  const amount = page.getByLabelText('金额(元)').first();
  await amount.fill('12');
  await page.getByLabelText('改价原因').fill('老客户');
  const order = ordersOf({ backend }).find(({ order_state }) => order_state === 'TBD')!;
  order.defer_amount = 100;
  await press('确认调整');
  await seen('修改成功');
  expect([order.defer_amount, order.items[0]!.deal_amount]).toEqual([100, 1200]);

  await button('调整订单').first().click();
  await amount.fill('13');
  await page.getByLabelText('改价原因').fill('老客户');
  order.items[0]!.deal_amount = 1100;
  await press('确认调整');
  await seen(/“金额”刚刚被他人修改/);
  await press('确认');
  expect(order.items[0]!.deal_amount).toBe(1100);
});

test('a price is not lowered again where a colleague has just lowered that of other goods', async () => {
  const { backend, requests } = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await button('调整订单').first().click();
  const amount = page.getByLabelText('金额(元)').first();
  await amount.fill('12');
  await page.getByLabelText('改价原因').fill('老客户');
  const order = ordersOf({ backend }).find(({ order_state }) => order_state === 'TBD')!;
  order.items[1]!.deal_amount = 100;
  await press('确认调整');
  await seen(/刚刚被他人修改.*订单合计会变为¥13.00/s);
  await press('确认');
  await expect.element(amount).toHaveValue('12');
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('a price is not lowered below the deferral that a colleague has just agreed on', async () => {
  const { backend, requests } = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await button('调整订单').first().click();
  const amount = page.getByLabelText('金额(元)').first();
  await amount.fill('0.01');
  await page.getByLabelText('改价原因').fill('老客户');
  const order = ordersOf({ backend }).find(({ order_state }) => order_state === 'TBD')!;
  order.defer_amount = order.items.reduce((sum, { deal_amount }) => sum + deal_amount, 0);
  await press('确认调整');
  await seen(/刚刚被他人修改.*贴息展期金额不能大于订单总金额/s);
  await press('确认');
  await expect.element(amount).toHaveValue('0.01');
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

test.each([
  ['is not made again', '3', [300]],
  ['is put right in the same form', '4', [300, 400]],
])('a deferral alone that was changed without an answer %s', async (_, corrected, sent) => {
  const { played, order, price } = await openAmounts((one) => {
    one.is_defer_order = true;
  });
  await page.getByLabelText('贴息展期金额').fill('3');
  await page.getByLabelText('改价原因').fill('老客户');
  await sendUnheard(played);
  expect([order.defer_amount, order.items[0]!.deal_amount]).toEqual([300, price]);
  await page.getByLabelText('贴息展期金额').fill(corrected);
  await press('确认调整');
  await seen('修改成功');
  const changes = sentTo(played, /change_amount/) as { defer_amount: number }[];
  expect(changes.map(({ defer_amount }) => defer_amount)).toEqual(sent);
});

test('a price that is taken back doesn’t count as done while the one before it stands', async () => {
  const { played, order, price } = await openAmounts((one) => {
    one.is_defer_order = true;
  });
  const amount = page.getByLabelText('金额(元)').first();
  await page.getByLabelText('贴息展期金额').fill('3');
  await page.getByLabelText('改价原因').fill('老客户');
  await amount.fill('12');
  await sendUnheard(played);
  await amount.fill(String(price / 100));
  answerWith(played.backend, /change_amount/, () => lost, 1);
  await press('确认调整');
  await seen(/没有收到结果/);
  await press('确认');
  expect(order.items[0]!.deal_amount).toBe(1200);
  await press('确认调整');
  await seen('修改成功');
  expect([order.defer_amount, order.items[0]!.deal_amount]).toEqual([300, price]);
});

test('the price that an order had can be set again after another one that got no answer', async () => {
  const { played, order, price } = await openAmounts(() => {});
  const amount = page.getByLabelText('金额(元)').first();
  await page.getByLabelText('改价原因').fill('老客户');
  await amount.fill('12');
  await sendUnheard(played);
  expect(order.items[0]!.deal_amount).toBe(1200);
  await amount.fill(String(price / 100));
  pressBackKey();
  await seen(/还没有保存/);
  await press('继续填写');
  await press('确认调整');
  await seen('修改成功');
  expect(order.items[0]!.deal_amount).toBe(price);
});

test('no price is changed where nobody knows which line it is of', async () => {
  const { played } = await openAmounts(({ items }) => {
    for (const item of items) Object.assign(item, { id: null });
  });
  await page.getByLabelText('金额(元)').first().fill('12');
  await page.getByLabelText('改价原因').fill('老客户');
  await press('确认调整');
  await seen('没有查到全部商品的信息，暂时不能改价');
  expect(sentTo(played, /change_amount/)).toEqual([]);
});

test('a deferral that was not told is no deferral of 0', async () => {
  const { played } = await openAmounts((one) => {
    Object.assign(one, { is_defer_order: true, defer_amount: null });
  });
  await page.getByLabelText('金额(元)').first().fill('12');
  await page.getByLabelText('改价原因').fill('老客户');
  await press('确认调整');
  await seen('请填写贴息展期金额');
  await press('知道了');
  expect(sentTo(played, /change_amount/)).toEqual([]);
  await page.getByLabelText('贴息展期金额').fill('3');
  await press('确认调整');
  await seen('修改成功');
  expect(sentTo(played, /change_amount/)).toMatchObject([{ defer_amount: 300 }]);
});

test('an order goes out for the amount that its distributor has agreed to', async () => {
  const played = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await expect.element(button('审核发货').first()).toBeVisible();
  const orders = ordersOf(played);
  for (const order of orders) order.check_result = undefined;
  await tab('待审核');
  await button('审核发货').first().click();
  await expect.element(page.getByText(/是否确认审核发货|会支付到贵单位/)).toBeVisible();
  for (const order of orders) order.real_amount = 123_456;
  await press(/^确认/);
  await expect.element(page.getByText('¥1,234.56').first()).toBeVisible();
  expect(sentTo(played, /deliver.json$/)).toEqual([]);
});

test('goods are received for the amount that the shop has agreed to', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await expect.element(button('再来一单').first()).toBeVisible();
  const orders = ordersOf(played);
  orders[0]!.order_state = 'TBR';
  await tab('待付款');
  await tab('全部');
  await button('确认收货').first().click();
  await seen(/您是否已收到该订单商品/);
  orders[0]!.real_amount = 123_456;
  await press('确认');
  await expect.element(page.getByText('¥1,234.56').first()).toBeVisible();
  expect(sentTo(played, /receive.json$/)).toEqual([]);
});

test('an order isn’t called off for a price that its distributor has just changed', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await expect.element(button('取消订单').first()).toBeVisible();
  await button('取消订单').first().click();
  await seen(/您确认取消该订单吗/);
  for (const order of ordersOf(played)) order.real_amount = 123_456;
  await press('确认');
  await expect.element(page.getByText('¥1,234.56').first()).toBeVisible();
  expect(sentTo(played, /close.json$/)).toEqual([]);
});
