import AsyncStorage from '@react-native-async-storage/async-storage';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Refusal } from '#host/backend/area.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  answerWith,
  changeAnswers,
  glance,
  holdRequests,
  loseAnswers,
  loseContact,
  lost,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';

import {
  button,
  comeBack,
  holdIntervals,
  isTicked,
  letColleagueDo,
  openCart,
  openCheckout,
  ordersOf,
  sentTo,
  tab,
} from './testing';

afterEach(() => vi.restoreAllMocks());

test('what the buyer has chosen outlives a reload; who can no longer borrow has no successor', async () => {
  const played = playHost();
  await openCheckout(played);
  await isTicked('何丽娟');
  await button(/^线下支付/).click();
  await comeBack(played);
  await isTicked('线下支付');

  await button(/^陈国栋/).click();
  const { world } = played.backend.db;
  const borrower = world.staff.find(({ name }) => name === '陈国栋')!;
  changeAnswers(played.backend, /credit_quota/, ([{ credit_accounts }]) => {
    credit_accounts.find(({ id }: any) => id === borrower.id).available_amount = 1;
  });
  await comeBack(played);
  await expect.element(button(/已选中/)).not.toBeInTheDocument();
  await press('提交订单');
  await seen('所选支付方式不可用，请重新选择');
  expect(sentTo(played, /POST .*eos\/orders$/)).toEqual([]);
});

test('an order whose answers are lost is made once, and found at the next press', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  const comeRound = loseContact(played.backend, /POST .*eos\/orders$/);
  const submit = button('提交订单').element() as HTMLElement;
  submit.click();
  submit.click();
  await seen(/没有收到结果/);
  comeRound();
  await press('确认');
  await button(/^手机微信/).click();
  await press('提交订单');
  await seen(/此前已下单成功，请核对/);
  await press('知道了');
  await seen('待审核');
  expect(sentTo(played, /POST .*eos\/orders$/)).toMatchObject([{ payment_type: 'offline' }]);
});

test('the same cart, opened again by a push while it is sent, is ordered once', async () => {
  const played = playHost();
  await openCheckout(played);
  const goOn = holdRequests(played.backend, /GET .*eos\/orders/);
  await press('提交订单');
  await openMiniApp('OrderPlatformApp');
  await page.getByRole('tab', { name: '购物车' }).last().click();
  await button('正常结算').last().click();
  await button('提交订单').last().click();
  goOn();
  // Both show the order.
  await expect.poll(() => page.getByText('待审核').elements()).toHaveLength(2);
  expect(sentTo(played, /POST .*eos\/orders$/)).toHaveLength(1);
});

test('who corrects a deferral after a lost answer reads which amount stands', async () => {
  const played = await openCart(playHost());
  await press('展期结算');
  const deferral = page.getByLabelText('贴息展期金额');
  await deferral.fill('3');
  const comeRound = loseContact(played.backend, /POST .*eos\/orders$/);
  await press('提交订单');
  await seen(/没有收到结果/);
  comeRound();
  await press('确认');
  await deferral.fill('30');
  await press('提交订单');
  await seen(/此前已下单成功，贴息展期金额为¥3.00，/);
  expect(sentTo(played, /POST .*eos\/orders$/)).toMatchObject([{ defer_amount: 300 }]);
});

test('who has ordered learns so also where the order can’t be shown', async () => {
  const played = playHost();
  await openCheckout(played);
  const comeBack = answerWith(played.backend, /GET .*orders.\d+$/, () => lost);
  await press('提交订单');
  await seen(/订单已提交成功/);
  comeBack();
  await press('重新加载');
  await seen('待审核');
});

test('last week’s order of the same goods doesn’t pass for one without an answer when it moves up', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  answerWith(played.backend, /POST .*eos\/orders$/, async (ask) => {
    await ask();
    const orders = ordersOf(played);
    const own = orders.shift()!;
    const others = Array.from({ length: 20 }, (_, index) => ({ ...orders[0]!, id: 9900 + index }));
    orders.splice(0, orders.length, ...others, { ...own, order_time: '2020-01-06 10:00:00' });
    return lost;
  });
  await press('提交订单');
  await seen(/不会重复提交/);
  await press('确认');
  ordersOf(played).shift();
  await press('提交订单');
  await seen(/不会重复提交/);
});

test('an order that arrives after its quantity was corrected is found, and not made again', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  let arrive = (): unknown => expect.unreachable();
  const isOver = answerWith(played.backend, /POST .*eos\/orders$/, (ask) => {
    arrive = ask;
    return lost;
  });
  await press('提交订单');
  await seen(/不会重复提交/);
  isOver();
  await press('确认');
  await button('增加').first().click();
  await seen('¥4,502.40');
  await expect.element(button('提交订单')).toBeEnabled();
  await arrive();
  await press('提交订单');
  await seen(/¥4,502.40的订单.*\s*这是之前提交的吗/);
  await press('是');
  await seen('待审核');
  expect(sentTo(played, /POST .*eos\/orders$/)).toHaveLength(1);
});

test('goods that are put into the cart anew after a lost answer are ordered again only by who wants it', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  const { backend } = played;
  const cart = '/velora/hebei001/eos/cart';
  const { body } = await backend.request({ method: 'GET', path: cart });
  const { product_id, stock_id } = (body as any).items[0].items[0];
  const comeRound = loseContact(backend, /POST .*eos\/orders$/);
  await press('提交订单');
  await seen(/不会重复提交/);
  await press('确认');
  closeMiniApp();
  comeRound();
  // All shops of a chain order at the same time.
  const orders = ordersOf(played);
  const others = Array.from({ length: 25 }, (_, index) => ({ ...orders[1]!, id: 9900 + index }));
  orders.unshift(...others);
  const line = { product_id, stock_id, quantity: 7 };
  await backend.request({ method: 'POST', path: `${cart}/items`, body: line });
  await openCheckout(played);
  await press('提交订单');
  await seen(/的订单，收货人：.*这次要提交的是：.*的订单，收货人：/s);
  await press('不用了');
  await seen(/之前的提交已经成功/);
  expect(sentTo(played, /POST .*eos\/orders$/)).toHaveLength(1);
});

test('a colleague’s order of the same goods for another shop doesn’t open as one’s own', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  const consignee = { name: '王海燕', phone: '13800000000', address: '滨江路1号' };
  letColleagueDo(played, /POST .*eos\/orders$/, { consignee });
  await press('提交订单');
  await seen(/收货人：王海燕 滨江路1号\s*这是之前提交的吗/);
  await press('不是');
  await seen(/不会重复提交/);
  await press('确认');
  await expect.element(button('提交订单')).toBeVisible();
});

test('a colleague’s order of another size doesn’t open as one’s own', async () => {
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  const { backend } = played;
  const cart = '/velora/hebei001/eos/cart';
  const { body } = await backend.request({ method: 'GET', path: cart });
  const { product_id, stock_id, quantity } = (body as any).items[0].items[1];
  const line = { product_id, stock_id: stock_id + 1, quantity };
  await backend.request({ method: 'POST', path: `${cart}/items`, body: line });
  letColleagueDo(played, /POST .*eos\/orders$/, { cart_item_ids: [100, 1000, 102] });
  await press('提交订单');
  await seen(/这是之前提交的吗/);
  await press('不是');
  await seen(/不会重复提交/);
});

test('what a colleague changed in the cart meanwhile is shown before it is ordered', async () => {
  const played = playHost();
  await openCheckout(played);
  const { backend } = played;
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  const change = await backend.request({ method: 'PUT', path, body: { quantity: 18 } });
  expect(change.status).toBe(200);
  await press('提交订单');
  await seen(/数量或价格有变动/);
  await press('确认');
  await expect.element(page.getByText('合计：').last()).toHaveTextContent('¥4,502.40');
  expect(sentTo(played, /POST .*eos\/orders$/)).toEqual([]);
  await press('提交订单');
  await expect.poll(() => sentTo(played, /POST .*eos\/orders$/)).toHaveLength(1);
  await seen('¥4,502.40');
});

test('an order that never arrived is compared with the cart again when it is sent anew', async () => {
  const played = playHost();
  await openCheckout(played);
  const { backend } = played;
  const comeRound = answerWith(played.backend, /POST .*eos\/orders$/, () => lost);
  await press('提交订单');
  await seen(/不会重复提交/);
  await press('确认');
  comeRound();
  const [[key, sent]] = (await AsyncStorage.multiGet(await AsyncStorage.getAllKeys())).filter(
    ([name]) => name.startsWith('eos-order/'),
  ) as [[string, string]];
  const { at, ...open } = JSON.parse(sent);
  await AsyncStorage.setItem(key, JSON.stringify({ ...open, at: at - 5 * 60_000 }));
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await backend.request({ method: 'PUT', path, body: { quantity: 18 } });
  await press('提交订单');
  await seen(/数量或价格有变动/);
  await press('确认');
  expect(sentTo(played, /POST .*eos\/orders$/)).toEqual([]);
});

test('what is ordered stays in sight until the order is answered', async () => {
  const played = playHost();
  await openCheckout(played);
  const { backend } = played;
  const prices = Promise.withResolvers<void>();
  const order = Promise.withResolvers<void>();
  const isAnswered = vi.fn();
  let asked = 0;
  // The order asks for them as well.
  answerWith(played.backend, /pre_generate/, async (ask) => {
    if (asked++) return ask();
    await prices.promise;
    return ask().finally(isAnswered);
  });
  const isSent = vi.fn();
  answerWith(played.backend, /POST .*eos\/orders$/, async () => {
    isSent();
    await order.promise;
    return { status: 422, body: { status: 422, message: '库存不足' } };
  });
  await button(/文新路/).click();
  await button('返回').last().click();
  await press('提交订单');
  await expect.poll(() => isSent.mock.calls.length).toBe(1);
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await backend.request({ method: 'PUT', path, body: { quantity: 18 } });
  prices.resolve();
  await expect.poll(() => isAnswered.mock.calls.length).toBe(1);
  await glance();
  await expect.element(page.getByText('¥4,502.40')).not.toBeInTheDocument();
  order.resolve();
  await seen('库存不足');
  await expect.element(page.getByText('¥4,502.40').first()).toBeInTheDocument();
});

test('an order waits until it is known whether a changed quantity has arrived', async () => {
  const played = playHost();
  await openCheckout(played);
  loseAnswers(played.backend, /items\/100\/quantity/);
  const tell = holdRequests(played.backend, /pre_generate/);
  await button('增加').first().click();
  await seen(/没有收到结果/);
  await expect.element(button('提交订单')).toBeDisabled();
  // It would pay back the former total.
  await expect.element(button('查看还款计划')).toBeDisabled();
  tell();
  await expect.element(button('提交订单')).toBeEnabled();
  await expect.element(button('查看还款计划')).toBeEnabled();
  await seen('¥4,502.40');
});

test('a quantity that a colleague has changed while the buyer looked elsewhere is told first', async () => {
  holdIntervals();
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await played.backend.request({ method: 'PUT', path, body: { quantity: 60 } });
  vi.advanceTimersByTime(30_000);
  await expect.element(button('数量60')).toBeVisible();
  await press('提交订单');
  await seen('商品数量有变动，请核对后再提交');
  await press('知道了');
  const orders = () => sentTo(played, /POST .*eos\/orders$/);
  expect(orders()).toEqual([]);
  await press('提交订单');
  await expect.poll(() => orders().length).toBe(1);
});

test('a price that was raised while the buyer looked elsewhere is told first, also after a press that failed', async () => {
  holdIntervals();
  const played = playHost();
  await openCheckout(played);
  await button(/^线下支付/).click();
  const recover = answerWith(played.backend, /POST .*eos\/orders$/, () => ({
    status: 422,
    body: { message: '系统繁忙' },
  }));
  await press('提交订单');
  await seen('系统繁忙');
  await press('确认');
  recover();
  played.requests.length = 0;
  changeAnswers(played.backend, /pre_generate/, (draft) => {
    draft.items[0].deal_price += 100;
    draft.total_amount += 100 * draft.items[0].quantity;
  });
  const total = page.getByText('合计：').last();
  const before = total.element().textContent!;
  vi.advanceTimersByTime(30_000);
  await expect.element(total).not.toHaveTextContent(before);
  await press('提交订单');
  await seen('商品价格有变动，请核对后再提交');
  await press('知道了');
  const orders = () => sentTo(played, /POST .*eos\/orders$/);
  expect(orders()).toEqual([]);
  await press('提交订单');
  await expect.poll(() => orders().length).toBe(1);
});

test('instalments that have changed while the buyer looked on are told before he borrows', async () => {
  holdIntervals();
  const played = playHost();
  await openCheckout(played);
  const offer = (period: number) =>
    changeAnswers(played.backend, /pre_generate/, ({ items }) => {
      for (const item of items) item.period = period;
    });
  const orders = () => sentTo(played, /POST .*eos\/orders$/);
  offer(9);
  const drafts = () => sentTo(played, /pre_generate/).length;
  const before = drafts();
  vi.advanceTimersByTime(30_000);
  await expect.poll(drafts).toBeGreaterThan(before);
  await expect.element(page.getByText('9期免息').last()).toBeVisible();
  await press('提交订单');
  await seen('分期期数有变动，请核对后再提交');
  await press('知道了');
  // Nobody has drawn this one yet.
  offer(2);
  await press('提交订单');
  await seen('分期期数或还款金额有变动，请核对后再提交');
  await press('确认');
  expect(orders()).toEqual([]);
  await press('提交订单');
  await expect.poll(() => orders().length).toBe(1);
});

test('nobody leaves before an order has answered: a refusal would be told nowhere', async () => {
  let refuseIt = () => {};
  const played = playHost({
    hostApp: 'corvan',
    answers: {
      'PUT /velora/:org/eos/orders/:id/approve.json': () =>
        new Promise((_, refused) => {
          refuseIt = () => refused(new Refusal(422, { message: '审核通道维护中' }));
        }),
    },
  });
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await button('提交审核').click();
  await expect.poll(() => sentTo(played, /approve/).length).toBe(1);
  pressBackKey();
  refuseIt();
  await seen('审核通道维护中');
  await glance();
  pressBackKey();
  await expect.poll(() => played.calls.map(([ability]) => ability)).toContain('back');
});
