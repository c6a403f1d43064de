import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import {
  answerWith,
  glance,
  loseAnswers,
  lost,
  openMiniApp,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';
import { Toast } from '#shell/services/toast.ts';

import {
  button,
  cartOf,
  holdIntervals,
  letColleagueDo,
  openCart,
  openCheckout,
  ordersOf,
  sentTo,
  tab,
} from './testing';

afterEach(() => vi.restoreAllMocks());

test('a cart of a hundred lines answers at once to quick taps, and agrees with the back-end afterwards', async () => {
  const shops = cartOf(100);
  const line = shops[0]!.items[0]!;
  let answer = () => {};
  const answered = new Promise<void>((done) => {
    answer = done;
  });
  const played = playHost({
    answers: {
      'GET /velora/:org/eos/cart': () => ({ items: shops }),
      async 'PUT /velora/:org/eos/cart/items/:id/quantity'({ body }) {
        await answered;
        line.quantity = body.quantity;
        // A price that the screen can't know.
        line.deal_amount = body.quantity * 900;
        return {};
      },
    },
  });
  await openCart(played);
  await seen('¥1,000.00');
  const plus = button('增加').first().element() as HTMLElement;
  for (let tap = 0; tap < 8; tap++) plus.click();
  await seen('¥1,080.00');
  answer();
  // The first goes out at once, and of those that follow only the last.
  await expect.poll(() => sentTo(played, /quantity$/)).toEqual([{ quantity: 2 }, { quantity: 9 }]);
  await seen('¥1,071.00');
  await expect.element(button('数量9')).toBeVisible();
});

test('a quantity that is refused is told and taken back, and the others stay', async () => {
  const played = playHost();
  const refusal = { status: 422, body: { status: 422, message: '库存不足' } };
  answerWith(played.backend, /items\/100\/quantity/, () => refusal);
  // It shows for two seconds, which a busy machine may miss.
  const tell = vi.spyOn(Toast, 'fail');
  await openCart(played);
  await button('增加').first().click();
  await button('增加').nth(2).click();
  await expect.poll(() => tell.mock.calls).toEqual([['库存不足']]);
  await expect.element(button('数量5')).toBeVisible();
  await expect.element(button('数量18')).not.toBeInTheDocument();
});

test('a quantity that a colleague has changed meanwhile stays, and is told', async () => {
  const played = playHost();
  const tell = vi.spyOn(Toast, 'fail');
  await openCart(played);
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await played.backend.request({ method: 'PUT', path, body: { quantity: 60 } });
  await button('增加').first().click();
  await expect.poll(() => tell.mock.calls).toEqual([[expect.stringContaining('他人改为60')]]);
  await expect.element(button('数量60')).toBeVisible();
  await button('增加').first().click();
  await expect.element(button('数量66')).toBeVisible();
  // The colleague's, and the second press.
  await expect
    .poll(() => sentTo(played, /quantity$/))
    .toEqual([{ quantity: 60 }, { quantity: 66 }]);
});

test('a colleague’s quantity that arrives under one’s own is not undone by the next press', async () => {
  const played = playHost();
  const tell = vi.spyOn(Toast, 'fail');
  await openCart(played);
  // By the first press the cart is read, and then renewed; by the second one it is read again.
  const held: (() => void)[] = [];
  let asked = 0;
  answerWith(played.backend, /GET .*eos\/cart$/, async (ask) => {
    asked++;
    if (asked === 2 || asked === 3) await new Promise<void>((answer) => held.push(answer));
    return ask();
  });
  const plus = button('增加').first();
  await plus.click();
  await expect.poll(() => held.length).toBe(1);
  await plus.click();
  await expect.poll(() => held.length).toBe(2);
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await played.backend.request({ method: 'PUT', path, body: { quantity: 60 } });
  held[0]!();
  await glance();
  await plus.click();
  await expect.element(button('数量30')).toBeVisible();
  held[1]!();
  await expect.element(button('数量60')).toBeVisible();
  expect(tell).toHaveBeenCalledWith(expect.stringContaining('他人改为60'));
  expect(sentTo(played, /quantity$/)).toEqual([{ quantity: 18 }, { quantity: 60 }]);
});

test.each([
  ['goes on where it has arrived', true],
  ['tells that it hasn’t arrived', false],
])('who checks out after a quantity without an answer %s', async (_, arrives) => {
  const played = playHost();
  await openCart(played);
  let isLost = false;
  const reconnect = answerWith(played.backend, /^/, async (ask, { method, path }) => {
    isLost ||= path.endsWith('quantity');
    if (!isLost || (arrives && method === 'PUT')) await ask();
    return isLost ? lost : ask();
  });
  await button('增加').first().click();
  await seen('加载失败，点击重新加载');
  await expect.element(button('数量18')).toBeVisible();
  reconnect();
  await press('正常结算');
  if (!arrives) {
    await seen(/奶粉.*的数量为12，请核对后再操作/);
    await press('知道了');
    await expect.element(button('数量12').first()).toBeVisible();
    await press('正常结算');
  }
  await seen('禾信金支付');
  await expect.element(button(arrives ? '数量18' : '数量12').first()).toBeVisible();
});

test('lines of which a colleague has just ordered more stay in the cart, and are told', async () => {
  const played = playHost();
  await openCart(played);
  await press('编辑');
  await press('删除');
  await seen(/^确认要删除这3种商品吗\?\s*安朵婴儿配方奶粉.*安朵超薄纸尿裤 M 码 64 片 标准装/);
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await played.backend.request({ method: 'PUT', path, body: { quantity: 60 } });
  await press('确认');
  await seen(/数量刚刚被他人改为60，没有删除/);
  await press('确认');
  expect(sentTo(played, /cart.remove$/)).toEqual([]);
  await expect.element(button('数量60')).toBeVisible();
  await press('删除');
  await press('确认');
  await expect.element(button('数量60')).not.toBeInTheDocument();
});

test('a typed quantity does not undo what a colleague has changed while the keypad stood open', async () => {
  holdIntervals();
  const played = playHost();
  const tell = vi.spyOn(Toast, 'fail');
  await openCheckout(played);
  await button('数量12').first().click();
  await glance();
  const path = '/velora/hebei001/eos/cart/items/100/quantity';
  await played.backend.request({ method: 'PUT', path, body: { quantity: 60 } });
  // The checkout is asked for anew.
  vi.advanceTimersByTime(30_000);
  await expect.element(page.getByText('60', { exact: true })).toBeVisible();
  await press('加1箱');
  await press('完成');
  await expect.poll(() => tell.mock.calls).toEqual([[expect.stringContaining('他人改为60')]]);
  await expect.element(button('数量60')).toBeVisible();
  expect(sentTo(played, /quantity$/)).toEqual([{ quantity: 60 }]);
});

test('goods are in the cart where the buyer says so, not where a colleague has filled it', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  letColleagueDo(played, /again.json$/, {});
  await button('再来一单').first().click();
  await seen(/购物车中商品的数量由\d+变为\d+\s*这是之前提交的吗/);
  await press('不是');
  await seen(/不会重复提交/);
});

test('goods ordered again are told to be in the cart, which may not show them yet', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  let isOrdered = false;
  answerWith(played.backend, /again.json$|GET .*cart/, async (ask, { method }) => {
    if (isOrdered) return lost;
    isOrdered = method === 'POST';
    return ask();
  });
  await button('再来一单').first().click();
  await seen('已加入购物车');
});

test('goods ordered again without an answer are asked about, also once their order has gone on', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  const comeRound = loseAnswers(played.backend, /again.json$/);
  await button('再来一单').first().click();
  await seen(/这是之前提交的吗/);
  await press('稍后再说');
  await seen(/不会重复提交/);
  comeRound();
  const [order] = ordersOf(played);
  order!.order_state = 'TBD';
  await tab('待审核');
  await button('再来一单').first().click();
  await seen(/还要再提交一份吗/);
  await press('不用了');
  expect(played.requests.filter(({ path }) => path.endsWith('again.json'))).toHaveLength(1);
});

test('what was chosen stays until it is in the cart', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  const refused = { status: 422, body: { message: '库存不足' } };
  const comeRound = answerWith(played.backend, /^POST .*cart/, () => refused);
  await button(/^加入购物车/)
    .first()
    .click();
  await press('确定');
  await seen('库存不足');
  await expect.element(button('确定')).toBeVisible();
  comeRound();
  await press('确定');
  await seen('添加购物车成功');
  await expect.element(button('确定')).not.toBeInTheDocument();
});

test('a distributor tries its goods in a cart that ends with the visit', async () => {
  const played = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  const add = async () => {
    await button(/^加入购物车/)
      .first()
      .click();
    await press('确定');
    await seen('添加购物车成功');
    await glance();
  };
  await add();
  await add();
  await tab('购物车');
  await expect.element(button('数量12')).toBeVisible();
  await expect.element(button('去结算 (12)')).toBeDisabled();
  await button('返回').first().click();
  await expect.poll(() => played.calls).toContainEqual(['back']);

  await openMiniApp('OrderPlatformApp');
  await tab('购物车');
  await seen('购物车空空如也');
  expect(sentTo(played, /cart/)).toEqual([]);
});
