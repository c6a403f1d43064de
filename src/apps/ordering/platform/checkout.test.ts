import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Refusal } from '#host/backend/area.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  changeAnswers,
  expectText,
  holdRequests,
  interceptRequests,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
  waitForDoublePress,
} from '#host/testing.tsx';
import {
  button,
  comeBack,
  isTicked,
  openCart,
  openCheckout,
  type Played,
  sentTo,
  tab,
} from './testing';

const orders = (played: Played) => sentTo(played, /POST .*eos\/orders$/);

test('the chosen way of paying outlives a reload, as long as it can pay the order', async () => {
  const played = playHost();
  await openCheckout(played);
  await isTicked('何丽娟');
  await button(/^线下支付/).click();
  await comeBack(played);
  await isTicked('线下支付');

  await button(/^陈国栋/).click();
  const borrower = played.backend.db.world.staff.find(({ name }) => name === '陈国栋')!;
  changeAnswers(played.backend, /credit_quota/, ([{ credit_accounts }]) => {
    credit_accounts.find(({ id }: any) => id === borrower.id).available_amount = 1;
  });
  await comeBack(played);
  await isTicked('何丽娟');
});

test('an order whose answer was lost is found at the next press, and not made twice', async () => {
  const played = playHost();
  await openCheckout(played);
  loseAnswers(played.backend, /POST .*eos\/orders$/, 1);
  await press('提交订单');
  await expectText(/没有收到结果/);
  await press('知道了');
  await press('提交订单');
  await expectText('买家下单');
  await expectText('待审核');
  expect(orders(played)).toHaveLength(1);
});

test('after a refusal the next press sends the order at once', async () => {
  const played = playHost();
  await openCheckout(played);
  const refusal = { status: 422, body: { message: '系统繁忙' } };
  const recover = interceptRequests(played.backend, /POST .*eos\/orders$/, () => refusal);
  await press('提交订单');
  await expectText(/系统繁忙/);
  await press('知道了');
  recover();
  const before = played.requests.length;
  await press('提交订单');
  await expectText('买家下单');
  expect(played.requests[before]).toMatchObject({
    method: 'POST',
    path: expect.stringMatching(/eos\/orders$/),
  });
});

test('a deferral is sent with the order, up to its total', async () => {
  const played = await openCart(playHost());
  await press('展期结算');
  const deferral = page.getByLabelText('贴息展期金额');
  await deferral.fill('99999');
  await press('提交订单');
  await expectText('贴息展期金额不能大于订单总金额');
  await press('知道了');
  await deferral.fill('30');
  await press('提交订单');
  await expect
    .poll(() => orders(played))
    .toMatchObject([{ defer_amount: 3000, order_type: 'defer' }]);
});

test('an order waits until a changed quantity has arrived', async () => {
  const played = playHost();
  await openCheckout(played);
  const goOn = holdRequests(played.backend, /items\/100\/quantity/);
  await button('增加').first().click();
  await expectText('¥4,502.40');
  await expect.element(button('提交订单')).toBeDisabled();
  goOn();
  await expect.element(button('提交订单')).toBeEnabled();
  await expect.element(page.getByText('合计：').last()).toHaveTextContent('¥4,502.40');
});

test('an order can be sent while prices and credit are loaded again', async () => {
  const played = playHost();
  await openCheckout(played);
  const goOn = holdRequests(played.backend, /credit_quota/);
  await comeBack(played);
  await press('提交订单');
  await expectText('买家下单');
  goOn();
});

test('the back key waits for the answer to an operation, so that a refusal can be read', async () => {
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
  await expectText('审核通道维护中');
  await waitForDoublePress();
  pressBackKey();
  await expect.poll(() => played.calls.map(([ability]) => ability)).toContain('back');
});
