import dayjs from 'dayjs';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { PAY_QUERY_INTERVAL } from '#apps/cashier/trades/follow_trade.ts';
import { newPayment } from '#apps/cashier/trades/payments.ts';
import { tapOn, wait } from '#apps/cashier/trades/testing.ts';
import { pressAt } from '#components/testing.tsx';
import { type Area, Refusal, refuse } from '#host/backend/area.ts';
import { bigOrdersOf } from '#host/backend/areas/big_orders.ts';
import { couponsOf } from '#host/backend/areas/members.ts';
import { changeAppState } from '#host/browser/app_state.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  answerWith,
  changeAnswers,
  glance,
  holdRequests,
  holdWaits,
  loseAnswers,
  offline,
  openMiniApp,
  passHours,
  playHost,
  press,
  seen,
} from '#host/testing.tsx';
import { presentOwner, presentRetailer } from '#shell/present_launch.ts';
import { journal } from '#store/journal.ts';

const WECHAT_CODE = '13456789012345678';

let askAgain: () => void;

beforeEach(() => {
  askAgain = holdWaits(PAY_QUERY_INTERVAL);
});

/** Whoever signs in after another finds nothing of his form. Open payments belong to their retailer. */
const users = ['boss', 'admin'];

/** Opens the mini app on a phone whose scanner reads these codes. */
async function open({
  answers,
  codes = [],
}: {
  answers?: Area;
  codes?: (string | Promise<string>)[];
} = {}) {
  const scan = async () => ({ cancelled: false, text: await codes.shift()! });
  const { backend, requests, calls } = playHost({ answers, user: users[0], screen: { scan } });
  users.reverse();
  await openMiniApp('CustomerRetainApp');
  await seen('活动商品');
  const created = () => requests.filter(({ path }) => path.endsWith('/pay.json'));
  return {
    ...{ backend, requests, calls, created },
    body: () => created().at(-1)?.body as any,
    /** Changes the product on offer from now on. */
    offer: (changes: object) =>
      changeAnswers(backend, /instalment_products\.json$/, ([product]) =>
        Object.assign(product, changes),
      ),
  };
}

async function fill(mobile: string, name = '陈雨欣') {
  await page.getByLabelText('手机号').fill(mobile);
  await page.getByLabelText('姓名').fill(name);
}

async function collect(way?: string) {
  if (way) await page.getByText(way).click();
  await page.getByRole('button', { name: /^收款 ¥/ }).click();
  await press('确认');
}

/** Two members, of whom only the first has a coupon of 30 yuan. */
function buyersOf({ db }: Awaited<ReturnType<typeof open>>['backend']) {
  const has = (member: (typeof db.world.members)[number]) => couponsOf(db, member).length > 0;
  const { members } = db.world;
  return [members.find(has)!.phone, members.find((one) => !has(one))!.phone] as const;
}

test('a coupon, and an amount with it, is for its own buyer', async () => {
  const { backend, body } = await open();
  const [lucky, other] = buyersOf(backend);
  await fill(lucky);
  await seen('收款 ¥3,186.00');
  await fill(other);
  await seen('收款 ¥3,216.00');
  await collect();
  await seen(/请顾客用支付宝/);
  expect(body()).toMatchObject({ member_mobile: other, amount: 321600, stage: 12 });
  expect(body().coupon_code).toBeUndefined();
});

test("a late answer about another buyer's coupons changes nothing", async () => {
  let late: (coupons: unknown[]) => void = () => {};
  const answers: Area = {
    'GET /api/quenta/global/coupons/find_by_phone.json': ({ query }) =>
      query.phone === '13900000001' ? new Promise((answer) => (late = answer)) : [],
  };
  await open({ answers });
  await fill('13900000001');
  await seen('查询中');
  await fill('13900000002');
  await seen('暂无可用优惠券');
  const discount = { content_value: 500 };
  late([{ name: '老客券', code: 'A', coupon_definition: { discount, desc: '' } }]);
  await glance();
  await seen('暂无可用优惠券');
  await seen('收款 ¥3,216.00');
});

test('a cashier who collects while the coupons could not be looked for hears so first', async () => {
  const { backend } = await open();
  const [withCoupon, other] = buyersOf(backend);
  const comeRound = loseAnswers(backend, /find_by_phone/);
  const submit = () => page.getByRole('button', { name: /^收款 ¥/ }).click();
  await fill(withCoupon);
  await seen('查询失败，点击重试');
  await submit();
  await seen(/未扣减优惠/);
  await press('返回修改');
  comeRound();
  await fill(other);
  await seen('暂无可用优惠券');
  await submit();
  await seen('请确认顾客手机号');
  await expect.element(page.getByText(/未扣减优惠/)).not.toBeInTheDocument();
});

test('a name may have a space, as it is typed', async () => {
  const { body } = await open();
  await fill('13800000009', '');
  await userEvent.type(page.getByLabelText('姓名'), 'Li Ming ');
  await collect();
  await expect.poll(body).toMatchObject({ member_name: 'Li Ming' });
});

test('a changed price is at least the old one, and goes out in whole fen', async () => {
  const { body } = await open();
  await fill('13800000009');
  const change = async (yuan: string) => {
    await press('订单改价');
    await page.getByLabelText('调整后实付:').fill(yuan);
    await press('确认');
  };
  await change('3216');
  await seen('调整后实付金额不能小于订单原金额');
  await press('确定');
  await change('4024.10');
  await collect('支付宝一次性支付');
  await seen(/请顾客用支付宝/);
  expect(body()).toMatchObject({ amount: 402410, stage: 0, payment_type: 'alipay' });
});

test('a product that was entered without a price keeps nobody from selling the others', async () => {
  const product = { product_code: 'HD1', product_name: '奶粉', price: 321600, stages: ['3'] };
  const unpriced = [null, 0].map((price) => ({ ...product, product_code: `HD${price}`, price }));
  await open({
    answers: {
      'GET /api/velora/customer_retain/instalment_products.json': () => [product, ...unpriced],
    },
  });
  await seen('收款 ¥3,216.00');
});

test('a price that has changed while the form stood open is told before it is collected', async () => {
  const { created, body, offer } = await open();
  await fill('13800000009');
  await seen('收款 ¥3,216.00');
  offer({ price: 350000 });
  await collect('支付宝一次性支付');
  await seen(/价格刚刚变为¥3,500.00，现在应收¥3,500.00，请核对后再收款/);
  await press('知道了');
  expect(created()).toEqual([]);
  await seen('收款 ¥3,500.00');
  await collect();
  await seen(/请顾客用支付宝/);
  // In the way that the buyer has chosen.
  expect(body()).toMatchObject({ amount: 350000, stage: 0 });
});

test('instalments that are no longer offered are told before the buyer is asked for them', async () => {
  const { created, offer } = await open();
  await fill('13800000009');
  await seen('收款 ¥3,216.00');
  offer({ stages: [3] });
  await collect();
  await seen(/刚刚取消了12期分期，请核对后再收款/);
  expect(created()).toEqual([]);
});

test.each([
  [
    'less',
    20,
    '老客券刚刚变为减¥20.00，现在应收¥3,196.00，请核对后再收款',
    { amount: 319600, coupon_code: 'A' },
  ],
  ['nothing any more', 0, '老客券已不可用，现在应收¥3,216.00，请核对后再收款', { amount: 321600 }],
])(
  'a coupon that is worth %s by now is told before the order is collected',
  async (_, worth, news, charged) => {
    let content_value = 30;
    const { created, body } = await open({
      answers: {
        'GET /api/quenta/global/coupons/find_by_phone.json': () =>
          content_value
            ? [{ name: '老客券', code: 'A', coupon_definition: { discount: { content_value } } }]
            : [],
      },
    });
    await fill('13900000018');
    await seen('收款 ¥3,186.00');
    content_value = worth;
    await collect('支付宝一次性支付');
    await seen(news);
    expect(created()).toEqual([]);
    await press('知道了');
    await collect();
    await expect.poll(body).toMatchObject(charged);
  },
);

const failed: Area = {
  'GET /api/velora/customer_retain/pay/:number/query.json': ({ params, db }) => ({
    ...bigOrdersOf(db).find(({ trade_no }) => trade_no === params.number),
    state: 'TRADE_FAILED',
  }),
};

const cancelledUnheard: Area = {
  'PUT /api/velora/customer_retain/pay/:number/cancel.json': ({ params, db }) => {
    bigOrdersOf(db).find(({ trade_no }) => trade_no === params.number)!.state = 'TRADE_CLOSED';
    throw new Refusal(0, 'timeout');
  },
};

test.each<[outcome: string, mobile: string, cancel: boolean, shown: string, answers?: Area]>([
  ['paid', '13800000001', false, '买家信息'],
  ['not created', '13800000007', false, '该门店未开通大单收款'],
  ['failed', '13800000004', false, '收款失败', failed],
  ['cancelled', '13800000004', true, '订单已取消'],
  ['cancelled, but the answer got lost', '13800000004', true, '订单已取消', cancelledUnheard],
  ['paid while it is cancelled', '13800000005', true, '买家信息'],
])(
  'the screen says what the platform says of the trade: %s',
  async (_, mobile, cancels, shown, answers) => {
    await open({ answers });
    await fill(mobile);
    await collect();
    if (cancels) await press('取消订单');
    await seen(shown);
    await page.getByRole('button', { name: /^(返回|完成)$/ }).click();
    await seen('活动商品');
    // Only a paid order is done with.
    const isPaid = shown === '买家信息';
    await expect.element(page.getByLabelText('手机号')).toHaveValue(isPaid ? '' : mobile);
  },
);

test('a buyer whose payment has failed is charged by another code', async () => {
  const { created } = await open({
    answers: failed,
    codes: [`${WECHAT_CODE}1`, `${WECHAT_CODE}2`],
  });
  await fill('13800000004');
  await collect('微信一次性支付');
  await seen('收款失败', askAgain);
  await press('重新扫码');
  await expect.poll(created).toHaveLength(2);
  await seen('收款失败', askAgain);
});

test('who is asked for the shop while he checks the number collects for the one that he names', async () => {
  const { backend, body } = await open();
  const shop = page.getByRole('button', { name: /店$/ });
  const [first] = /.*店/.exec(shop.element().textContent)!;
  await shop.click();
  await page.getByRole('radio', { name: '禾贝古墩店' }).click();
  await fill('13800000009');
  await page.getByRole('button', { name: /^收款 ¥/ }).click();
  await seen('请确认顾客手机号');
  changeAppState('background');
  passHours(24);
  changeAppState('active');
  await seen('现在为哪家门店收款？');
  await press(first);
  await press('确认');
  const { code } = backend.db.world.shops.find(({ name }) => name === first)!;
  await expect.poll(body).toMatchObject({ shop_code: code });
});

test('who taps on and on for another code still reads that the buyer has just paid by the first', async () => {
  const { backend } = await open();
  await fill('13800000005');
  await collect('支付宝一次性支付');
  await seen('请顾客用支付宝扫描二维码付款');
  answerWith(backend, /cancel/, async (ask) => {
    await wait(0.5);
    return ask();
  });
  await tapOn('改扫顾客微信付款码', 1.9);
  await seen('买家信息');
});

test.each([
  ['fast', 0.5],
  ['slowly', 0.7],
])('who taps on %s until the code comes doesn’t cancel the order with it', async (_, pause) => {
  const { backend, requests } = await open();
  const arrive = holdRequests(backend, /POST .*\/pay\.json/);
  await fill('13800000004');
  await collect('支付宝一次性支付');
  await seen('正在生成支付二维码');
  await wait(1.5);
  /** Where "取消订单" comes up. */
  const tap = () => pressAt(195, 530, performance.now());
  tap();
  await wait(pause - 0.4);
  arrive();
  await wait(0.4);
  tap();
  await seen('请顾客用支付宝扫描二维码付款');
  expect(requests.filter(({ path }) => path.endsWith('/cancel.json'))).toEqual([]);
  await wait(1);
  tap();
  await seen('订单已取消');
});

test('a cashier whose phone can’t ask after the code on the screen hears so, until it can again', async () => {
  const { backend } = await open();
  await fill('13800000004');
  await collect('支付宝一次性支付');
  await seen('请顾客用支付宝扫描二维码付款');
  const warning = page.getByText('网络不给力，付款结果可能晚到');
  await expect.element(warning).not.toBeInTheDocument();
  const reconnect = answerWith(backend, /query/, () => offline);
  await seen('网络不给力，付款结果可能晚到', askAgain);
  reconnect();
  await expect
    .poll(() => {
      askAgain();
      return warning.query();
    })
    .toBeNull();
  await press('取消订单');
  await seen('订单已取消');
});

test('who presses once more while the camera opens finds no question about the paid order', async () => {
  const code = Promise.withResolvers<string>();
  const { calls } = await open({ codes: [code.promise] });
  await fill('13900000041');
  await collect('微信一次性支付');
  await press(/^收款 ¥/);
  await seen('请确认顾客手机号');
  code.resolve(`${WECHAT_CODE}1`);
  await press('完成');
  await glance();
  await expect.element(page.getByText('请确认顾客手机号')).not.toBeInTheDocument();
  expect(calls.filter(([ability]) => ability === 'scan')).toHaveLength(1);
});

test('a refused cancel leaves the code to the buyer; another one is asked about first', async () => {
  const { created, calls } = await open();
  await fill('13800000006');
  await collect();
  for (const way of ['取消订单', '改扫顾客微信付款码']) {
    await press(way);
    await seen(/支付平台繁忙/);
  }
  expect(calls.map(([ability]) => ability)).not.toContain('scan');
  await seen('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await glance();
  await collect();
  await press('查看之前的');
  await seen('请顾客用支付宝扫描二维码付款');
  expect(created()).toHaveLength(1);
});

test('before the code on the screen is given up, what else the buyer can still pay is asked about', async () => {
  const { answers } = playSlowBuyer();
  const { created, calls } = await open({ answers, codes: [`${WECHAT_CODE}1`] });
  await fill('13900000021');
  await collect('支付宝一次性支付');
  await seen('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await glance();
  await collect();
  await press('再收一笔');
  await press('改扫顾客微信付款码');
  await seen(/13900000021\n之前的¥3,216.00还在收款中/);
  expect(calls.map(([ability]) => ability)).not.toContain('scan');
  await press('再收一笔');
  await expect.poll(() => created().length).toBe(3);
});

test('another code is not charged at a price that has changed since', async () => {
  const { created, offer } = await open({
    codes: [`${WECHAT_CODE}1`, `${WECHAT_CODE}2`],
    answers: { 'POST /api/velora/customer_retain/pay.json': () => refuse(422, '余额不足') },
  });
  await fill('13900000023');
  await collect('微信一次性支付');
  await seen('余额不足');
  offer({ price: 350000 });
  await press('重新扫码');
  await seen(/价格刚刚变为¥3,500.00，现在应收¥3,500.00，请核对后再收款/);
  await glance();
  expect(created()).toHaveLength(1);
});

test("the buyer's own code takes the place of the one on the screen, for the same order", async () => {
  const { backend, requests, body } = await open({ codes: [`${WECHAT_CODE}1`] });
  const [lucky] = buyersOf(backend);
  await fill(lucky);
  await seen('收款 ¥3,186.00');
  await collect();
  await press('改扫顾客微信付款码');
  await seen('微信交易单号');
  const coupon_code = expect.stringMatching(/^YHQ/);
  expect(body()).toMatchObject({
    ...{ amount: 318600, coupon_code, stage: 0, payment_type: 'wechat_pay' },
    auth_code: `${WECHAT_CODE}1`,
  });
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
  await press('完成');
  await fill(lucky);
  await seen('暂无可用优惠券');
});

test('a coupon that the buyer has just paid with isn’t said to be invalid when another code is to be scanned', async () => {
  const { backend, created } = await open();
  const [lucky] = buyersOf(backend);
  await fill(lucky);
  await seen('收款 ¥3,186.00');
  await collect('支付宝一次性支付');
  await seen(/请顾客用支付宝/);
  // The phone has asked for the first time.
  await glance();
  bigOrdersOf(backend.db)[0]!.state = 'TRADE_SUCCESS';
  await press('改扫顾客微信付款码');
  await seen('买家信息');
  expect(created()).toHaveLength(1);
});

test('what was charged although the answer got lost is found, and not charged again', async () => {
  const { created } = await open({ codes: [`${WECHAT_CODE}3`] });
  await fill('13900000003');
  await collect('微信一次性支付');
  await seen('微信交易单号');
  expect(created()).toHaveLength(1);
});

test('a code that was charged without network for a second is scanned again at once', async () => {
  const { backend, created } = await open({ codes: [`${WECHAT_CODE}1`, `${WECHAT_CODE}1`] });
  answerWith(backend, /POST .*\/pay\.json/, () => offline, 1);
  await fill('13900000001');
  await collect('微信一次性支付');
  await seen(/网络刚刚断开，没有收到付款/);
  await press('重新扫码');
  await seen('微信交易单号');
  expect(created()).toHaveLength(1);
});

test('only a WeChat code is charged', async () => {
  const { created } = await open({ codes: ['28123456789012345678'] });
  await fill('13900000004');
  await collect('微信一次性支付');
  await seen('请扫描微信付款码');
  expect(created()).toEqual([]);
});

/** A payment as an earlier run of the program has left it. */
function leaveOpen(fields: object) {
  const payment = newPayment();
  return journal('open-trade/big-order', presentRetailer()).remember(payment, {
    ...{ payment, kind: 'big-order', scene: 'wechatPay', amount: 95000 },
    ...{ at: Date.now() - 10 * 60 * 1000, ...fields },
  });
}

test('after a restart it is told what became of an open trade', async () => {
  const { backend } = await open();
  const [paid] = bigOrdersOf(backend.db);
  closeMiniApp();
  const order = { member_mobile: paid!.member_mobile };
  await leaveOpen({ tradeNo: paid!.trade_no, scene: 'aliPay', order });
  await openMiniApp('CustomerRetainApp');
  await seen('之前的大单¥950.00收款成功');
});

test('after a restart a charge without an answer counts as open, until its outcome is told', async () => {
  await open();
  closeMiniApp();
  const order = { member_mobile: '13900000005', product_code: 'HD2001', amount: 95000 };
  await leaveOpen({ order, before: { owner: presentOwner(), paid: [] } });
  let isDown = true;
  const payment = { properties: { pay_type: 'WX' } };
  // Figures may come as texts.
  const records = [{ ...order, amount: '95000', trade_no: 'DD1', payment }];
  const path = 'GET /api/velora/customer_retain/staff_trades.json';
  // The same user as before.
  users.reverse();
  const { created } = await open({
    answers: { [path]: () => (isDown ? refuse(500, '') : { records, total: 1 }) },
  });
  await fill(order.member_mobile);
  await collect('支付宝一次性支付');
  await seen(/之前的¥950.00还在收款中/);
  await press('查看之前的');
  await seen('支付中, 请稍后');
  expect(created()).toEqual([]);
  isDown = false;
  await seen('微信交易单号', askAgain);
});

test.each([
  ['ahead', -1],
  ['behind', 1],
])(
  'a charge without an answer is found though the phone’s clock is half a day %s',
  async (_, days) => {
    const trade_at = dayjs().add(days, 'day').format('YYYY-MM-DD HH:mm:ss');
    const order = { member_mobile: '13900000017', amount: 95000 };
    const answers: Area = {
      'GET /api/velora/customer_retain/staff_trades.json': ({ query }) => {
        const isAsked = query.begin_date! <= trade_at && trade_at.slice(0, 10) <= query.end_date!;
        const records = isAsked ? [{ ...order, trade_no: `DD3${days}`, trade_at }] : [];
        return { records, total: records.length };
      },
    };
    await open({ answers });
    closeMiniApp();
    await leaveOpen({ order, before: { owner: presentOwner(), paid: [] } });
    await openMiniApp('CustomerRetainApp');
    await seen('之前的大单¥950.00收款成功');
  },
);

test('what another charge has brought before a restart isn’t taken for one without an answer', async () => {
  const order = { member_mobile: '13900000016', amount: 95000 };
  const trade = { ...order, trade_no: 'DD2', trade_at: new Date().toISOString() };
  const answers: Area = {
    'GET /api/velora/customer_retain/staff_trades.json': () => ({ records: [trade], total: 1 }),
  };
  await open({ answers });
  closeMiniApp();
  await leaveOpen({ order, before: { owner: presentOwner(), paid: [] } });
  await journal('big-order-charged').hold('DD2', { tradeNo: 'DD2', at: Date.now() });
  await openMiniApp('CustomerRetainApp');
  await seen('之前的大单¥950.00收款失败');
});

test('a colleague on the same phone is asked about an open payment before the next', async () => {
  await open();
  await fill('13800000004');
  await collect('支付宝一次性支付');
  await seen(/请顾客用支付宝/);
  closeMiniApp();
  const { created } = await open();
  await fill('13800000001');
  await collect('支付宝一次性支付');
  await seen(/13800000004\n之前的¥3,216.00还在收款中/);
  expect(created()).toEqual([]);
});

/** A buyer who pays the shown code when the test says so. */
function playSlowBuyer() {
  let state = 'WAIT_BUYER_PAY';
  const answers: Area = {
    'GET /api/velora/customer_retain/pay/:number/query.json': ({ params, db }) => ({
      ...bigOrdersOf(db).find(({ trade_no }) => trade_no === params.number),
      state,
    }),
  };
  const pay = () => {
    state = 'TRADE_SUCCESS';
  };
  return { answers, pay };
}

test('who reads that a buyer has paid whom he has typed once more doesn’t find him in the form', async () => {
  const { answers, pay } = playSlowBuyer();
  await open({ answers });
  await fill('13900000031');
  await collect('支付宝一次性支付');
  await seen('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await glance();
  await fill('13900000032');
  pay();
  await seen(/之前的大单¥3,216.00收款成功/, askAgain);
  await fill('13900000031');
  await collect();
  await press('查看之前的');
  await seen('买家信息');
  await press('完成');
  await expect.element(page.getByLabelText('手机号')).toHaveValue('');
});

test('the code and the last question name the buyer, who may still be the one before', async () => {
  const { created } = await open();
  await fill('13800000004');
  await collect('支付宝一次性支付');
  await seen('陈雨欣 13800000004');
  await press('返回');
  await page.getByLabelText('手机号').fill('13900000013');
  await page.getByRole('button', { name: /^收款 ¥/ }).click();
  await seen('139 0000 0013');
  await expect.element(page.getByText('陈雨欣', { exact: true })).toBeVisible();
  await press('返回修改');
  expect(created()).toHaveLength(1);
});

test('what was paid while the question stands there is told, and not collected twice', async () => {
  const { answers, pay } = playSlowBuyer();
  const { created } = await open({ answers });
  await fill('13900000006');
  await collect('支付宝一次性支付');
  await press('返回');
  await glance();
  await collect();
  await seen(/之前的¥3,216.00还在收款中/);
  pay();
  await press('再收一笔');
  // Another buyer may owe the same.
  await seen(/陈雨欣 13900000006\s之前的大单¥3,216.00收款成功/);
  await glance();
  expect(created()).toHaveLength(1);
  await expect.element(page.getByLabelText('手机号')).toHaveValue('');
});

test('a payment that arrives takes the question about it back', async () => {
  const { answers, pay } = playSlowBuyer();
  const { created } = await open({ answers });
  await fill('13900000012');
  await collect('支付宝一次性支付');
  await press('返回');
  await glance();
  await collect();
  const question = page.getByText(/还在收款中/);
  await expect.element(question).toBeVisible();
  pay();
  await expect
    .poll(() => {
      askAgain();
      return question.query();
    })
    .toBeNull();
  await seen('之前的大单¥3,216.00收款成功');
  expect(created()).toHaveLength(1);
});

/** Asks for another code of the buyer, while the cancel of the first is slow. */
async function changeCodeSlowly() {
  let cancelled = () => {};
  const { answers } = playSlowBuyer();
  const path = 'PUT /api/velora/customer_retain/pay/:number/cancel.json';
  answers[path] = () => new Promise((done) => (cancelled = () => done({ success: true })));
  const { calls, created } = await open({ answers, codes: [`${WECHAT_CODE}1`] });
  await fill('13900000007');
  await collect();
  await press('改扫顾客微信付款码');
  await seen('正在取消订单');
  async function checkUnscanned() {
    await glance();
    expect(calls.map(([ability]) => ability)).not.toContain('scan');
    expect(created()).toHaveLength(1);
  }
  return { cancel: () => cancelled(), checkUnscanned };
}

test('no scanner opens for a page that was left during a slow cancel', async () => {
  const { cancel, checkUnscanned } = await changeCodeSlowly();
  pressBackKey();
  await seen('活动商品');
  await fill('13900000008');
  cancel();
  await seen(/之前的大单¥3,216.00交易已取消/);
  await checkUnscanned();
  await page.getByText('花呗分12期支付').click();
  await expect.element(page.getByLabelText('手机号')).toHaveValue('13900000008');
});

test('no scanner opens for the next buyer when the phone was put away during a slow cancel', async () => {
  const { cancel, checkUnscanned } = await changeCodeSlowly();
  passHours(0.1);
  cancel();
  await seen(/搁置太久，¥3,216.00没有收款/);
  await checkUnscanned();
});

test('an amount that was agreed on during a slow cancel of another one stays', async () => {
  let cancelled = () => {};
  const { answers } = playSlowBuyer();
  const path = 'PUT /api/velora/customer_retain/pay/:number/cancel.json';
  answers[path] = () => new Promise((done) => (cancelled = () => done({ success: true })));
  const { body } = await open({ answers });
  const changePrice = async (yuan: string) => {
    await press('订单改价');
    await page.getByPlaceholder('请输入金额').fill(yuan);
    await press('确认');
  };
  await fill('13900000013');
  await changePrice('3300');
  await collect('支付宝一次性支付');
  await press('取消订单');
  await seen('正在取消订单');
  pressBackKey();
  await glance();
  await changePrice('3400');
  cancelled();
  await seen('之前的大单¥3,300.00交易已取消');
  await glance();
  await collect();
  await expect.poll(() => body().amount).toBe(340_000);
});

test('a changed price that holds no more is named before less is collected', async () => {
  await open();
  const submit = () => page.getByRole('button', { name: /^收款 ¥/ }).click();
  const changePrice = async () => {
    await press('订单改价');
    await page.getByLabelText('调整后实付:').fill('4000');
    await press('确认');
    await seen('收款 ¥4,000.00');
  };
  await fill('13900000024');
  await changePrice();
  await submit();
  await press('返回修改');
  await page.getByLabelText('手机号').fill('13800000004');
  await seen('暂无可用优惠券');
  await submit();
  await seen('改价¥4,000.00已失效，将收款¥3,216.00');
  await press('返回修改');
  await changePrice();
  await collect('支付宝一次性支付');
  await press('取消订单');
  await press('返回');
  await submit();
  await seen('改价¥4,000.00已失效，将收款¥3,216.00');
});

test('looking at the coupons changes nothing', async () => {
  await open();
  await fill('13900000009');
  await press('订单改价');
  await page.getByLabelText('调整后实付:').fill('4000');
  await press('确认');
  await seen('收款 ¥4,000.00');
  await page.getByText('暂无可用优惠券').click();
  await seen('选择优惠券');
  await press('取消');
  await glance();
  await seen('收款 ¥4,000.00');
});

test('a coupon worth more than the order leaves nothing to collect', async () => {
  const coupon_definition = { discount: { content_value: 5000 }, desc: '' };
  const { created } = await open({
    answers: {
      'GET /api/quenta/global/coupons/find_by_phone.json': () => [
        { name: '大额券', code: 'A', coupon_definition },
      ],
    },
  });
  await fill('13900000010');
  await seen('收款 ¥0.00');
  await page.getByRole('button', { name: /^收款 ¥/ }).click();
  await seen('优惠后金额为0，无需收款');
  expect(created()).toEqual([]);
});

test('a coupon whose worth was not told is not used up for the full price', async () => {
  const coupon_definition = { discount: {}, desc: '' };
  const { body } = await open({
    answers: {
      'GET /api/quenta/global/coupons/find_by_phone.json': () => [
        { name: '老客券', code: 'A', coupon_definition },
      ],
    },
  });
  await fill('13900000014');
  await seen('不使用券');
  await collect('支付宝一次性支付');
  await seen(/请顾客用支付宝/);
  expect(body()).toMatchObject({ amount: 321600, coupon_code: '' });
});

test("a buyer's code is charged also while the history can't be reached", async () => {
  const { created } = await open({
    codes: [`${WECHAT_CODE}1`],
    answers: { 'GET /api/velora/customer_retain/staff_trades.json': () => refuse(500, '') },
  });
  await fill('13900000011');
  await collect('微信一次性支付');
  await seen('微信交易单号');
  expect(created()).toHaveLength(1);
});

test('what a second code has paid isn’t taken for what became of the first', async () => {
  const records: object[] = [];
  const trade = {
    ...{ trade_no: 'DD9', state: 'TRADE_SUCCESS', amount: 321600, member_mobile: '13900000013' },
    payment: { properties: { pay_type: 'WX' } },
  };
  let charges = 0;
  let looked = () => {};
  const { calls } = await open({
    codes: [`${WECHAT_CODE}1`, `${WECHAT_CODE}2`],
    answers: {
      'GET /api/velora/customer_retain/staff_trades.json': () => {
        looked();
        return { records, total: 1 };
      },
      'GET /api/velora/customer_retain/pay/:number/query.json': () => trade,
      'POST /api/velora/customer_retain/pay.json': async () => {
        if (!charges++) throw new Refusal(0, 'timeout');
        records.push(trade);
        // The first one is looked for meanwhile, and once more while this answer arrives.
        for (const _ of [1, 2]) await new Promise<void>((done) => (looked = done));
        return trade;
      },
    },
  });
  await fill(trade.member_mobile);
  await collect('微信一次性支付');
  await press('返回');
  await glance();
  await collect();
  await press('再收一笔');
  await seen('微信交易单号', askAgain);
  expect(charges).toBe(2);
  const spoken = calls.filter(([ability]) => ability === 'speak').map(([, text]) => text);
  expect(spoken).toEqual(['请扫描付款码', '请扫描付款码', '支付成功']);
});

test('a code that was left is asked about before the next order, not before each one after it', async () => {
  const { created } = await open();
  for (const mobile of ['13800000004', '13800000001', '13900000031']) {
    await fill(mobile, `顾客${mobile}`);
    await collect('支付宝一次性支付');
    if (mobile === '13800000001') {
      await press('再收一笔');
      await press('完成');
    } else {
      await seen('请顾客用支付宝扫描二维码付款');
      await press('返回');
    }
    await glance();
  }
  expect(created()).toHaveLength(3);
});

test.each([
  ['', '13900000014', '李静'],
  [', also where his number was a wrong one', '13900000016', '陈雨欣'],
])('of several open payments that of the same buyer is named as well%s', async (_, again, name) => {
  const { answers } = playSlowBuyer();
  const { created } = await open({ answers });
  for (const mobile of ['13900000014', '13900000015']) {
    await fill(mobile, mobile.endsWith('5') ? '王芳' : '陈雨欣');
    await collect('支付宝一次性支付');
    if (mobile.endsWith('5')) await press('再收一笔');
    await seen('请顾客用支付宝扫描二维码付款');
    await press('返回');
    await glance();
  }
  await fill(again, name);
  await collect();
  await seen(/13900000014\n之前的¥3,216.00还在收款中.*\n.*13900000015\n之前的¥3,216.00还在收款中/);
  expect(created()).toHaveLength(2);
});
