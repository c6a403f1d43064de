import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import { tradesOf } from '#host/backend/trades.ts';
import {
  expectText,
  holdRequests,
  interceptRequests,
  moveClockByMinutes,
  openMiniApp,
  playHost,
  press,
  timedOut,
} from '#host/testing.tsx';

const REFUND = 'PUT /api/unipay_backend/trade/:number/refund.json';

/** Scans the code of a paid order, and opens its refund. */
async function openRefund(answers?: Area) {
  let code = '';
  const scan = async () => ({ cancelled: false, text: code });
  const { backend, requests } = playHost({ answers, functions: { scan } });
  const [order, other] = tradesOf(backend.db).filter((one) => one.result_status === 'S');
  code = order!.financial_order_no;
  // Only with this parameter the home has the button for refunds.
  await openMiniApp('UniPayApp', { instalment_pay: '1' });
  await press('智慧收银扫码退');
  await expectText('确认退款');
  /** The refunds that have reached the back-end. */
  const receivedRefunds = () => requests.filter(({ method }) => method === 'PUT');
  return { backend, order: order!, other: other!, receivedRefunds };
}

async function search(number: string) {
  await page.getByPlaceholder(/请输入交易订单号/).fill(number);
  await press('搜索');
}

test('an order is found by its number, even with spaces around the number, and refunded', async () => {
  const { other, receivedRefunds } = await openRefund();
  await search('no such order');
  await expectText('商户单号nosuchorder不存在');
  await search(` ${other.financial_order_no} `);
  await press('确认退款');
  await expectText('退款成功');
  expect(receivedRefunds()).toMatchObject([
    { path: `/api/unipay_backend/trade/${other.trade_no}/refund.json`, body: {} },
  ]);
  // A new search shows the order with its refund.
  await press('搜索');
  await expectText(/^已退款 ¥/);
});

test('after a lost answer the next press finds the refund, and sends no second one', async () => {
  const { backend, order, receivedRefunds } = await openRefund();
  interceptRequests(backend, /^PUT/, (ask) => {
    // Loading the order again fails too, so that the screen still offers the refund.
    interceptRequests(backend, /trade_status/, () => timedOut, 1);
    return ask().then(() => timedOut);
  });
  await press('确认退款');
  await expectText(/没有收到结果，请核对后再试/);
  await press('确认');
  await press('确认退款');
  await expectText('退款成功');
  expect(order.refund_status).toBe('S');
  expect(receivedRefunds()).toHaveLength(1);
});

test('a refund that never arrived is sent again, but only after a minute', async () => {
  const { backend, receivedRefunds } = await openRefund();
  interceptRequests(backend, /^PUT/, () => timedOut, 1);
  await press('确认退款');
  await press('确认');
  await press('确认退款');
  await expectText('没有收到结果，请一分钟后再试');
  await press('确认');
  moveClockByMinutes(2);
  await press('确认退款');
  await expectText('退款成功');
  expect(receivedRefunds()).toHaveLength(1);
});

test('the failure of a slow refund is shown, but leaves the next order unchanged', async () => {
  const { backend, other } = await openRefund({ [REFUND]: () => refuse(422, '余额不足') });
  const arrive = holdRequests(backend, /^PUT/);
  await press('确认退款');
  await expectText('退款中');
  await search(other.financial_order_no);
  await expectText(other.unipay_order_no);
  arrive();
  await expectText('余额不足');
  await press('确认');
  await expectText(other.unipay_order_no);
  await expectText('确认退款');
});
