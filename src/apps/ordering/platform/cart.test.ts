/*
 * Runs the ordering mini app in a browser against a simulated host and checks its cart from the
 * outside. A test starts with playHost, opens the cart or the whole app, presses what a user would
 * press, and then reads the screen or the requests that the simulated back-end received. Refused,
 * held and changed answers are set up before the press that they are meant for. Mocks are restored
 * after each test, so a spy can't leak into the next one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import {
  expectText,
  holdRequests,
  interceptRequests,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import { Toast } from '#shell/services/toast.ts';
import { button, cartWithLines, openCart, pressTab, sentBodies } from './testing';

afterEach(() => vi.restoreAllMocks());

/**
 * Stands in for the back-end's answer to both a quantity change and an addition. Its message must
 * reach the user word for word.
 */
const refuseAsSoldOut = () => ({ status: 422, body: { message: '库存不足' } });

test('a cart of a hundred lines shows quick taps at once, and the amounts of the back-end afterwards', async () => {
  const shopCarts = cartWithLines(100);
  const line = shopCarts[0]!.items[0]!;
  // Both handlers share the object `line`: the PUT changes it, so a later GET of the cart returns
  // the new quantity and amount.
  const host = playHost({
    answers: {
      'GET /velora/:org/eos/cart': () => ({ items: shopCarts }),
      'PUT /velora/:org/eos/cart/items/:id/quantity'({ body }) {
        line.quantity = body.quantity;
        // A discount that only the back-end knows.
        line.deal_amount = body.quantity * 900;
        return {};
      },
    },
  });
  await openCart();
  await expectText('¥1,000.00');
  // Holding the answers separates the two phases: what the app shows on its own, and what it shows
  // once the back-end has answered.
  const answerTaps = holdRequests(host.backend, /quantity$/);
  const plus = button('增加').first().element() as HTMLElement;
  // These are plain DOM clicks without a wait between them, so all eight happen before any answer.
  // The line goes from 1 to 9 and the total grows by 8 × ¥10.00.
  for (let tap = 0; tap < 8; tap++) plus.click();
  await expectText('¥1,080.00');
  answerTaps();
  // Nine pieces at 900 fen cost ¥81.00 instead of ¥90.00, so the total drops by ¥9.00 from
  // ¥1,080.00.
  await expectText('¥1,071.00');
  await expect.element(button('数量9')).toBeVisible();
  // Each tap sends its own request; quick taps aren't merged into one.
  expect(sentBodies(host, /quantity$/)).toHaveLength(8);
});

test('a refused quantity is reported and taken back, and other lines keep theirs', async () => {
  const host = playHost();
  // The pattern fits only the line with id 100, so the change of the third line, id 102, is
  // accepted.
  interceptRequests(host.backend, /items\/100\/quantity/, refuseAsSoldOut);
  // The toast disappears after two seconds, so a slow test could miss it on the screen.
  const showError = vi.spyOn(Toast, 'fail');
  await openCart();
  await button('增加').first().click();
  await button('增加').nth(2).click();
  await expect.poll(() => showError.mock.calls).toEqual([['库存不足']]);
  // The third line goes from 4 to 5. The first line, which is sold in sixes, goes from 12 to 18 and back.
  await expect.element(button('数量5')).toBeVisible();
  await expect.element(button('数量18')).not.toBeInTheDocument();
});

test('selected lines are deleted after a question', async () => {
  const host = playHost();
  await openCart();
  await press('编辑');
  await press('删除');
  await expectText('确认要删除这3种商品吗?');
  await press('确认');
  // No line is ticked here first: all three start out selected. They go in one request, not one
  // for each line.
  await expect.poll(() => sentBodies(host, /cart.remove$/)).toEqual([{ ids: [100, 101, 102] }]);
});

test('a press on the current category or brand loads its goods again', async () => {
  const host = playHost();
  await openMiniApp('OrderPlatformApp');
  const requestCounts = () => [
    sentBodies(host, /eos\/brands.json/).length,
    sentBodies(host, /eos\/products.json/).length,
  ];
  // Opening the app loads each list once. A category press then loads both lists, while a brand
  // press loads only the products.
  await expect.poll(requestCounts).toEqual([1, 1]);
  await pressTab('奶粉');
  await expect.poll(requestCounts).toEqual([2, 2]);
  await pressTab('安朵');
  await expect.poll(requestCounts).toEqual([2, 3]);
});

test('ordering again puts the goods of an order into the cart', async () => {
  const host = playHost();
  await openMiniApp('OrderPlatformApp');
  await pressTab('订单');
  await button('再来一单').first().click();
  // The cart opens.
  await expectText('展期结算');
  expect(sentBodies(host, /again.json$/)).toHaveLength(1);
});

test('the popup with the options stays open until the goods are in the cart', async () => {
  const host = playHost();
  await openMiniApp('OrderPlatformApp');
  // The refusal stays in force until stopRefusing is called, so the same popup is confirmed twice:
  // once refused, once accepted.
  const stopRefusing = interceptRequests(host.backend, /^POST .*cart/, refuseAsSoldOut);
  await button(/^加入购物车/)
    .first()
    .click();
  await press('确定');
  await expectText('库存不足');
  await expect.element(button('确定')).toBeVisible();
  stopRefusing();
  await press('确定');
  await expectText('添加购物车成功');
  await expect.element(button('确定')).not.toBeInTheDocument();
});

test('the trial cart of a distributor is emptied when the mini app closes', async () => {
  const host = playHost({ hostApp: 'corvan' });
  await openMiniApp('OrderPlatformApp');
  const addFirstProduct = async () => {
    await button(/^加入购物车/)
      .first()
      .click();
    await press('确定');
    await expectText('添加购物车成功');
    await pauseBetweenPresses();
  };
  await addFirstProduct();
  await addFirstProduct();
  await pressTab('购物车');
  // The product is sold in sixes.
  await expect.element(button('数量12')).toBeVisible();
  // The quantity is counted as usual, but a distributor can't check out.
  await expect.element(button('去结算 (12)')).toBeDisabled();
  await button('返回').first().click();
  await expect.poll(() => host.calls).toContainEqual(['back']);

  // The same host is opened a second time, so goods that outlived the closing would show up here.
  await openMiniApp('OrderPlatformApp');
  await pressTab('购物车');
  await expectText('购物车空空如也');
  // The trial cart never reaches the back-end.
  expect(sentBodies(host, /cart/)).toEqual([]);
});
