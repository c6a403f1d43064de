/*
 * Plays the cashier across two mini apps, big orders and the till, and checks that each takes
 * account of payments left open or just paid in the other. Tests change a trade's state in the
 * backend's data, then let the held polling go on, so that an app learns of it at a known moment.
 * Payments of an earlier run are written straight into the journals before an app is opened again.
 */
import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { bigOrdersOf } from '#host/backend/areas/big_orders.ts';
import type { Backend } from '#host/backend/index.ts';
import { changeAppState } from '#host/browser/app_state.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import {
  answerWith,
  glance,
  holdWaits,
  offline,
  openMiniApp,
  playHost,
  press,
  pressInVain,
  seen,
} from '#host/testing.tsx';
import { presentRetailer } from '#shell/present_launch.ts';
import { journal } from '#store/journal.ts';
import { PAY_QUERY_INTERVAL } from './trades/follow_trade';
import { GLANCE } from './trades/TradePaymentPage';

let askAgain: () => void;
beforeEach(() => {
  askAgain = holdWaits(PAY_QUERY_INTERVAL);
});

/** A buyer who never confirms. */
const scan = async () => ({ cancelled: false, text: '134567890123456784' });

/**
 * The order comes to ¥3,216.00, which is 321600 fen; the tests look for that amount, and some type
 * it at the till. It ends once the order is confirmed, before the code is seen.
 */
async function collectBigOrder() {
  await openMiniApp('CustomerRetainApp');
  await page.getByLabelText('手机号').fill('13800000004');
  await page.getByLabelText('姓名').fill('陈雨欣');
  await page.getByText('支付宝一次性支付').click();
  await page.getByRole('button', { name: /^收款 ¥/ }).click();
  await press('确认');
}

/**
 * 清空 comes first, so that 8 means ¥8.00 whatever was typed before. The last key starts collecting,
 * and there the till may ask about an earlier payment instead.
 */
async function collectAtTill() {
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '8', '扫码支付']) await press(key);
}

test('the till asks about the open code of a big order, and shows what becomes of it', async () => {
  const { backend, requests } = playHost({ screen: { scan } });
  await collectBigOrder();
  await seen('请顾客用支付宝扫描二维码付款');
  closeMiniApp();
  await collectAtTill();
  await seen(/之前的¥3,216.00还在收款中/);
  await press('查看之前的');
  await seen('请顾客用支付宝扫描二维码付款');
  // The till fetches a number for a trade of its own here, so none may be asked for while the
  // cashier looks at the earlier payment.
  expect(requests.filter(({ path }) => path.endsWith('/trade_no.json'))).toEqual([]);
  bigOrdersOf(backend.db)[0]!.state = 'TRADE_SUCCESS';
  // While these waits are held, a press on the button that has just appeared does nothing;
  // endGlance lets the next one count.
  const endGlance = holdWaits(GLANCE);
  await seen('买家信息', askAgain);
  // Meant for the code that stood there until now.
  await pressInVain('完成');
  await glance();
  await seen('买家信息');
  endGlance();
  await press('完成');
  await seen('收银门店');
});

/** A big order is paid while the same amount is typed at the till, which asks about it. */
async function collectPaidBigOrder({ db }: Backend) {
  // The amount is typed before the state changes, so the till hears of the payment while it stands
  // open. It ends at the question, which the caller answers with 查看之前的 or 再收一笔.
  await collectBigOrder();
  await seen('请顾客用支付宝扫描二维码付款');
  closeMiniApp();
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '3', '2', '1', '6']) await press(key);
  bigOrdersOf(db)[0]!.state = 'TRADE_SUCCESS';
  await seen(/之前的大单¥3,216.00收款成功/, askAgain);
  // Each of the two apps asks for itself.
  askAgain();
  await glance();
  await press('扫码支付');
  await seen(/之前的¥3,216.00已收款成功/);
}

test('the till asks before it collects what a big order has just been paid with', async () => {
  const { backend, requests } = playHost({ user: 'manager', screen: { scan } });
  await collectPaidBigOrder(backend);
  await press('查看之前的');
  await seen('买家信息');
  expect(requests.filter(({ path }) => path.endsWith('/trade_no.json'))).toEqual([]);
});

test('the till asks also where that was paid while the phone was put away, and its code lies under the till', async () => {
  const { backend } = playHost({ screen: { scan } });
  await collectBigOrder();
  await seen('请顾客用支付宝扫描二维码付款');
  await openMiniApp('UniPayApp');
  for (const key of ['清空', '3', '2', '1', '6']) await press(key);
  changeAppState('background');
  // Paid after the phone was put away, so neither app can have heard of it earlier. The question
  // must still come at the press, after the return.
  bigOrdersOf(backend.db)[0]!.state = 'TRADE_SUCCESS';
  askAgain();
  await glance();
  askAgain();
  await glance();
  changeAppState('active');
  await press('扫码支付');
  await seen(/之前的¥3,216.00已收款成功/);
});

test('at the till a big order can be paid by the buyer’s own code instead', async () => {
  const { requests, calls } = playHost({
    screen: { scan: async () => ({ cancelled: false, text: '134567890123456781' }) },
  });
  await collectBigOrder();
  await seen('请顾客用支付宝扫描二维码付款');
  closeMiniApp();
  await collectAtTill();
  await press('查看之前的');
  await press('改扫顾客微信付款码');
  await seen('微信交易单号', askAgain);
  const created = requests.filter(({ path }) => path.endsWith('customer_retain/pay.json'));
  // Two orders of the same 321600 fen: the one for the QR code that was given up, then the one
  // that charges the buyer's code.
  expect(created.map(({ body }) => body)).toEqual([
    expect.objectContaining({ amount: 321600, payment_type: 'alipay' }),
    expect.objectContaining({ amount: 321600, payment_type: 'wechat_pay' }),
  ]);
  expect(created.at(-1)!.body).not.toHaveProperty('prepared');
  // That nothing came of the code given up would sound as if the buyer hadn't paid.
  askAgain();
  await glance();
  expect(calls).not.toContainEqual(['speak', expect.stringContaining('没有收到')]);
  await expect.element(page.getByText(/没有收到/)).not.toBeInTheDocument();
});

test('an order that was paid by the other code at the till stands no longer in the form below it', async () => {
  playHost({
    user: 'boss',
    screen: { scan: async () => ({ cancelled: false, text: '134567890123456781' }) },
  });
  await collectBigOrder();
  await seen('请顾客用支付宝扫描二维码付款');
  // Goes back to the form without closing the app, so the form is still there below the till. It
  // is cleared because nothing in it has changed since; a changed one would stay.
  await press('返回');
  await collectAtTill();
  await press('查看之前的');
  await press('改扫顾客微信付款码');
  await seen('微信交易单号', askAgain);
  closeMiniApp();
  await expect.element(page.getByLabelText('手机号')).toHaveValue('');
});

test('what was answered in one cashier app isn’t asked in the other', async () => {
  // The scan is cancelled, so 再收一笔 charges nobody; that the scanner was called shows that the till
  // has accepted the answer.
  const { backend, calls } = playHost({
    user: 'guide',
    screen: { scan: async () => ({ cancelled: true, text: '' }) },
  });
  await collectPaidBigOrder(backend);
  await press('再收一笔');
  await expect.poll(() => calls.some(([ability]) => ability === 'scan')).toBe(true);
  closeMiniApp();
  await collectBigOrder();
  await seen('请顾客用支付宝扫描二维码付款');
});

/** What an earlier run has left open of ¥950. */
async function keepBigOrder({ db }: Backend) {
  // The trade exists in the backend too, so that asking about it finds it still waiting to be
  // paid. The journal entry carries its number and is ten minutes old.
  const trade = bigOrdersOf(db)[0]!;
  trade.state = 'WAIT_BUYER_PAY';
  await journal('open-trade/big-order', presentRetailer()).remember('earlier', {
    ...{ payment: 'earlier', kind: 'big-order', scene: 'instalmentPay', amount: 95000 },
    ...{ at: Date.now() - 600_000, order: {}, tradeNo: trade.trade_no, qrCode: 'code' },
  });
}

test('after a restart the till asks about the open code of a big order', async () => {
  const { backend } = playHost({ user: 'staff', screen: { scan } });
  // The journal's entries belong to presentRetailer(), so an app is started before they are
  // written, and started anew afterwards.
  await openMiniApp('UniPayApp');
  closeMiniApp();
  await keepBigOrder(backend);
  await collectAtTill();
  await seen(/之前的¥950.00还在收款中/);
  await press('查看之前的');
  await seen('请顾客用支付宝扫描二维码付款');
});

/** What an earlier run has left open at the till: the amounts, the oldest first. */
async function keepTrades(...amounts: number[]) {
  for (const [index, amount] of amounts.entries()) {
    // With 3100, 3200 and 3300 they are three, two and one minutes old, so the last amount is the
    // newest.
    await keepTrade(`left-${index}`, amount, {
      at: Date.now() - 60_000 * (amounts.length - index),
    });
  }
}

const keepTrade = (payment: string, amount: number, more: { at: number; heardAt?: number }) =>
  journal('open-trade/till', presentRetailer()).remember(payment, {
    ...{ payment, kind: 'till', scene: 'pay', amount, order: {}, tradeNo: payment },
    ...more,
  });

test('after a restart a payment that a notice has told of reads as paid, also while the network is away', async () => {
  const { backend } = playHost({ user: 'manager', screen: { scan } });
  // With no status to be had, what says that it was paid is heardAt alone.
  answerWith(backend, /pay\/status\.json$/, () => offline);
  await openMiniApp('UniPayApp');
  closeMiniApp();
  await keepTrade('heard', 800, { at: Date.now() - 60_000, heardAt: Date.now() - 30_000 });
  await collectAtTill();
  await seen(/之前的¥8.00已收款成功/);
});

// The entry has the same heardAt as in the test before, but the back-end answers REFUND. That
// outweighs the notice: the till goes on and collects from the new buyer.
test('after a restart a payment that was given back since no longer reads as paid', async () => {
  playHost({
    user: 'boss',
    screen: { scan: async () => ({ cancelled: false, text: '134567890123456789' }) },
    answers: {
      'POST /api/unipay_backend/pay/status.json': () => ({ code: 'FAILED', sub_code: 'REFUND' }),
    },
  });
  await openMiniApp('UniPayApp');
  closeMiniApp();
  await keepTrade('heard', 800, { at: Date.now() - 60_000, heardAt: Date.now() - 30_000 });
  await collectAtTill();
  await seen('收款成功');
});

test('after a restart the till asks about what was collected last, also where an older big order is open', async () => {
  const { backend } = playHost({ user: 'keeper', screen: { scan } });
  await openMiniApp('UniPayApp');
  closeMiniApp();
  await keepBigOrder(backend);
  // Of ¥8, which is collected now.
  await keepTrades(80);
  // 80 fen is ¥0.80 and one minute old, the big order ten minutes; the later one is asked about,
  // whichever app it came from.
  await collectAtTill();
  await seen(/之前的¥0.80还在收款中/);
});

test('of many payments that only notices have told of, the next buyer waits for one question', async () => {
  const { requests } = playHost({
    user: 'guide',
    screen: { scan },
    answers: {
      'POST /api/unipay_backend/pay/status.json': () => ({ code: 'SUCCESS', pay_type: 'WX' }),
    },
  });
  await openMiniApp('UniPayApp');
  closeMiniApp();
  await keepTrades(3100, 3200, 3300);
  await openMiniApp('UniPayApp');
  await seen(/之前的¥33.00收款成功/);
  for (const key of ['清空', '8', '扫码支付']) await press(key);
  await seen(/之前的¥33.00已收款成功/);
  await press('再收一笔');
  await seen('￥8.00');
  // Until the phone has noted that, it would reach the next test.
  await glance();
  // One number, for the ¥8.00: the three earlier payments needed none, and a single answer, 再收一笔,
  // was enough to go on.
  expect(requests.filter(({ path }) => path.endsWith('/trade_no.json'))).toHaveLength(1);
});

test('big orders ask about what the till is still collecting', async () => {
  // Whoever signs in anew finds nothing that the other tests have left open.
  const { requests } = playHost({ user: 'admin', screen: { scan } });
  await collectAtTill();
  await seen('等待用户确认支付');
  closeMiniApp();
  await collectBigOrder();
  await seen(/之前的¥8.00还在收款中/);
  await press('查看之前的');
  await seen('等待用户确认支付');
  await glance();
  // The question comes before the order is sent, so looking at the earlier payment leaves nothing
  // created.
  expect(requests.filter(({ path }) => path.endsWith('customer_retain/pay.json'))).toEqual([]);
});
