import { afterEach, expect, test, vi } from 'vitest';
import {
  expectText,
  interceptRequests,
  openMiniApp,
  playHost,
  press,
  waitForDoublePress,
} from '#host/testing.tsx';
import { Toast } from '#shell/services/toast.ts';

import { button, cartOf, openCart, sentTo, tab } from './testing';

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
  await expectText('¥1,000.00');
  const plus = button('增加').first().element() as HTMLElement;
  for (let tap = 0; tap < 8; tap++) plus.click();
  await expectText('¥1,080.00');
  answer();
  await expectText('¥1,071.00');
  await expect.element(button('数量9')).toBeVisible();
  expect(sentTo(played, /quantity$/)).toHaveLength(8);
});

test('a quantity that is refused is told and taken back, and the others stay', async () => {
  const played = playHost();
  const refusal = { status: 422, body: { status: 422, message: '库存不足' } };
  interceptRequests(played.backend, /items\/100\/quantity/, () => refusal);
  // It shows for two seconds, which a busy machine may miss.
  const tell = vi.spyOn(Toast, 'fail');
  await openCart(played);
  await button('增加').first().click();
  await button('增加').nth(2).click();
  await expect.poll(() => tell.mock.calls).toEqual([['库存不足']]);
  await expect.element(button('数量5')).toBeVisible();
  await expect.element(button('数量18')).not.toBeInTheDocument();
});

test('selected lines are deleted after a question', async () => {
  const played = await openCart(playHost());
  await press('编辑');
  await press('删除');
  await expectText('确认要删除这3种商品吗?');
  await press('确认');
  await expect.poll(() => sentTo(played, /cart.remove$/)).toEqual([{ ids: [100, 101, 102] }]);
});

test('the category or brand that is chosen again loads its goods again', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  const loads = () =>
    ['brands', 'products'].map((what) => sentTo(played, new RegExp(`eos/${what}.json`)).length);
  await expect.poll(loads).toEqual([1, 1]);
  await tab('奶粉');
  await expect.poll(loads).toEqual([2, 2]);
  await tab('安朵');
  await expect.poll(loads).toEqual([2, 3]);
});

test('the goods of an order are put into the cart again', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  await tab('订单');
  await button('再来一单').first().click();
  await expectText('展期结算');
  expect(sentTo(played, /again.json$/)).toHaveLength(1);
});

test('the chosen options stay open until the goods are in the cart', async () => {
  const played = playHost();
  await openMiniApp('OrderPlatformApp');
  const refused = { status: 422, body: { message: '库存不足' } };
  const comeRound = interceptRequests(played.backend, /^POST .*cart/, () => refused);
  await button(/^加入购物车/)
    .first()
    .click();
  await press('确定');
  await expectText('库存不足');
  await expect.element(button('确定')).toBeVisible();
  comeRound();
  await press('确定');
  await expectText('添加购物车成功');
  await expect.element(button('确定')).not.toBeInTheDocument();
});

test('the trial cart of a distributor is emptied when the mini app is left', async () => {
  const played = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  const add = async () => {
    await button(/^加入购物车/)
      .first()
      .click();
    await press('确定');
    await expectText('添加购物车成功');
    await waitForDoublePress();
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
  await expectText('购物车空空如也');
  expect(sentTo(played, /cart/)).toEqual([]);
});
