/*
 * Checks the checkout and the sending of orders in the running app, with a simulated back-end
 * whose requests can be held, refused or left without an answer. The tests compare what the user
 * reads with what was really sent, because an order must be created neither twice nor with
 * outdated figures. The last test covers the back key during an operation on an existing order.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  changeAnswers,
  expectText,
  holdRequests,
  interceptRequests,
  leavePhoneForHours,
  loseAnswers,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';
import {
  button,
  expectTicked,
  openCart,
  openCheckout,
  pressTab,
  reloadCheckout,
  type SimulatedHost,
  sentBodies,
} from './testing';

/**
 * The pattern ends at `orders`, so requests for a single order aren't counted.
 */
const sentOrders = (host: SimulatedHost) => sentBodies(host, /POST .*eos\/orders$/);

test('the chosen payment method stays after a reload, as long as it can pay the order', async () => {
  const host = playHost();
  await openCheckout();
  await expectTicked('何丽娟');
  await button(/^线下支付/).click();
  await reloadCheckout(host);
  await expectTicked('线下支付');

  await button(/^陈国栋/).click();
  const borrower = host.backend.db.world.staff.find(({ name }) => name === '陈国栋')!;
  changeAnswers(host.backend, /credit_quota/, ([{ credit_accounts }]) => {
    // One fen can't pay the order, so the stored choice no longer holds and the reload returns to
    // the borrower ticked at the start.
    credit_accounts.find(({ id }: any) => id === borrower.id).available_amount = 1;
  });
  await reloadCheckout(host);
  await expectTicked('何丽娟');
});

test('an order whose answer was lost is found by the next press, and not created twice', async () => {
  const host = playHost();
  await openCheckout();
  // Only the first answer is lost. The back-end has created the order all the same, which the
  // second press has to find out.
  loseAnswers(host.backend, /POST .*eos\/orders$/, 1);
  await press('提交订单');
  await expectText(/没有收到结果/);
  await press('知道了');
  await press('提交订单');
  await expectText('买家下单');
  await expectText('待审核');
  expect(sentOrders(host)).toHaveLength(1);
});

test('after a refusal the next press sends the order at once', async () => {
  const host = playHost();
  await openCheckout();
  const refusal = { status: 422, body: { message: '系统繁忙' } };
  const stopRefusing = interceptRequests(host.backend, /POST .*eos\/orders$/, () => refusal);
  await press('提交订单');
  await expectText(/系统繁忙/);
  await press('知道了');
  stopRefusing();
  // The index of the first request after the second press. It must be the order itself, with no
  // search for an earlier order before it, because a refusal leaves no doubt about the outcome.
  const before = host.requests.length;
  await press('提交订单');
  await expectText('买家下单');
  expect(host.requests[before]).toMatchObject({
    method: 'POST',
    path: expect.stringMatching(/eos\/orders$/),
  });
});

test('a deferred amount stays overnight, is sent with the order, and can’t exceed its total', async () => {
  const host = playHost();
  await openCart();
  await press('展期结算');
  const deferAmount = page.getByLabelText('贴息展期金额');
  await deferAmount.fill('99999');
  await press('提交订单');
  await expectText('贴息展期金额不能大于订单总金额');
  await press('知道了');
  // The field is in yuan and the request in fen: 30 is sent as 3000.
  await deferAmount.fill('30');
  // The absence falls between typing and submitting, so the amount has to survive it.
  leavePhoneForHours(24);
  await press('提交订单');
  await expect
    .poll(() => sentOrders(host))
    .toMatchObject([{ defer_amount: 3000, order_type: 'defer' }]);
});

test('an order can be submitted only after a changed quantity is saved', async () => {
  const host = playHost();
  await openCheckout();
  const releaseRequests = holdRequests(host.backend, /items\/100\/quantity/);
  await button('增加').first().click();
  // The new total shows while the request is still held, yet the order must wait for the answer.
  await expectText('¥4,502.40');
  await expect.element(button('提交订单')).toBeDisabled();
  releaseRequests();
  await expect.element(button('提交订单')).toBeEnabled();
  await expect.element(page.getByText('合计：').last()).toHaveTextContent('¥4,502.40');
});

test('an order can be submitted while prices and credit are loaded again', async () => {
  const host = playHost();
  await openCheckout();
  // The credit answer stays away until the end, so the order goes through during the reload.
  const releaseRequests = holdRequests(host.backend, /credit_quota/);
  await reloadCheckout(host);
  await press('提交订单');
  await expectText('买家下单');
  releaseRequests();
});

test('the back key doesn’t leave while an operation is sent, so that a refusal can be read', async () => {
  // Keeps the approval unanswered until the test resolves it, so the first back press surely falls
  // within the operation.
  const answer = Promise.withResolvers<void>();
  const host = playHost({
    hostApp: 'corvan',
    answers: {
      'PUT /velora/:org/eos/orders/:id/approve.json': async () => {
        await answer.promise;
        refuse(422, '审核通道维护中');
      },
    },
  });
  await openMiniApp('OrderPlatformApp');
  await pressTab('订单');
  await button('提交审核').click();
  await expect.poll(() => sentBodies(host, /approve/).length).toBe(1);
  // This press must have no effect, or the refusal would have no screen to appear on. The second
  // one, after the refusal, does leave.
  pressBackKey();
  answer.resolve();
  await expectText('审核通道维护中');
  await pauseBetweenPresses();
  pressBackKey();
  await expect.poll(() => host.calls.map(([ability]) => ability)).toContain('back');
});
