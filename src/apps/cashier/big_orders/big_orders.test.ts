import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { PAY_QUERY_INTERVAL } from '#apps/cashier/shared/follow_trade.ts';
import { type Area, Refusal, refuse } from '#host/backend/area.ts';
import { bigOrdersOf } from '#host/backend/areas/big_orders.ts';
import { couponsOf } from '#host/backend/member_profiles.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  expectText,
  holdRequests,
  holdTimers,
  interceptRequests,
  offline,
  openMiniApp,
  playHost,
  press,
  waitForDoublePress,
} from '#host/testing.tsx';

const WECHAT_CODE = '13456789012345678';

let askAgain: () => void;

beforeEach(() => {
  askAgain = holdTimers(PAY_QUERY_INTERVAL);
});

/** Whoever signs in after another finds nothing of his form. */
const users = ['boss', 'admin'];

/** Opens the mini app on a phone whose scanner reads these codes. */
async function open({ answers, codes = [] }: { answers?: Area; codes?: string[] } = {}) {
  const scan = async () => ({ cancelled: !codes.length, text: codes.shift() ?? '' });
  const { backend, requests, calls } = playHost({ answers, user: users[0], screen: { scan } });
  users.reverse();
  await openMiniApp('CustomerRetainApp');
  await expectText('活动商品');
  const created = () => requests.filter(({ path }) => path.endsWith('/pay.json'));
  const spoken = () => calls.filter(([ability]) => ability === 'speak').map(([, text]) => text);
  return {
    ...{ backend, requests, created, spoken },
    body: () => created().at(-1)?.body as any,
  };
}

async function fill(mobile: string, name = '陈雨欣') {
  await page.getByLabelText('手机号').fill(mobile);
  await page.getByLabelText('姓名').fill(name);
}

async function collect(way?: string) {
  if (way) await page.getByText(way).click();
  await press(/^收款 ¥/);
  await press('确认');
}

async function changePrice(yuan: string) {
  await press('订单改价');
  await page.getByLabelText('调整后实付:').fill(yuan);
  await press('确认');
}

/** Two members, of whom only the first has a coupon of 30 yuan. */
function buyersOf({ db }: Awaited<ReturnType<typeof open>>['backend']) {
  const has = (member: (typeof db.world.members)[number]) => couponsOf(db, member).length > 0;
  const { members } = db.world;
  return [members.find(has)!.phone, members.find((one) => !has(one))!.phone] as const;
}

test('a coupon is for its own buyer', async () => {
  const { backend, body } = await open();
  const [lucky, other] = buyersOf(backend);
  await fill(lucky);
  await expectText('收款 ¥3,186.00');
  await fill(other);
  await expectText('收款 ¥3,216.00');
  await collect();
  await expectText(/请顾客用支付宝/);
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
  await expectText('查询中');
  await fill('13900000002');
  await expectText('暂无可用优惠券');
  const discount = { content_value: 500 };
  late([{ name: '老客券', code: 'A', coupon_definition: { discount, desc: '' } }]);
  await waitForDoublePress();
  await expectText('暂无可用优惠券');
  await expectText('收款 ¥3,216.00');
});

test('a coupon never makes an amount negative', async () => {
  const coupon_definition = { discount: { content_value: 5000 }, desc: '' };
  await open({
    answers: {
      'GET /api/quenta/global/coupons/find_by_phone.json': () => [
        { name: '大额券', code: 'A', coupon_definition },
      ],
    },
  });
  await fill('13900000010');
  await expectText('收款 ¥0.00');
});

test('a name may have a space, as it is typed', async () => {
  const { body } = await open();
  await fill('13800000009', '');
  await userEvent.type(page.getByLabelText('姓名'), 'Li Ming ');
  await collect();
  await expect.poll(body).toMatchObject({ member_name: 'Li Ming' });
});

test('a changed price is at least the old one, and stays while the number is corrected', async () => {
  const { body } = await open();
  await fill('13800000008');
  await changePrice('3216');
  await expectText('调整后实付金额不能小于订单原金额');
  await press('确定');
  await changePrice('4024.10');
  await press(/^收款 ¥4,024.10/);
  await press('返回修改');
  await page.getByLabelText('手机号').fill('13800000009');
  await collect('支付宝一次性支付');
  await expectText(/请顾客用支付宝/);
  expect(body()).toMatchObject({ amount: 402410, stage: 0, payment_type: 'alipay' });
});

test('a product that was entered without a price keeps nobody from selling the others', async () => {
  const product = { product_code: 'HD1', product_name: '奶粉', price: 321600, stages: ['3'] };
  await open({
    answers: {
      'GET /api/velora/customer_retain/instalment_products.json': () => [
        product,
        { ...product, product_code: 'HD2', price: null },
      ],
    },
  });
  await expectText('收款 ¥3,216.00');
});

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
  'the page says what the platform says of the trade: %s',
  async (_, mobile, cancels, shown, answers) => {
    await open({ answers });
    await fill(mobile);
    await collect();
    if (cancels) await press('取消订单');
    await expectText(shown, askAgain);
    await press(/^(返回|完成)$/);
    // Only a paid order is done with.
    const isPaid = shown === '买家信息';
    await expect.element(page.getByLabelText('手机号')).toHaveValue(isPaid ? '' : mobile);
  },
);

test.each<[string, string, typeof offline | undefined, RegExp]>([
  ['was refused', '13800000006', undefined, /支付平台繁忙/],
  ['found no network', '13800000004', offline, /请重试/],
])(
  'after a cancel that %s the page says so, and the buyer can still pay the code',
  async (_, mobile, answer, told) => {
    const { backend, requests } = await open();
    if (answer) interceptRequests(backend, /^PUT/, () => answer, 1);
    await fill(mobile);
    await collect();
    await press('取消订单');
    await expectText(told);
    await expectText(/请顾客用支付宝/);
    const count = requests.length;
    await expect
      .poll(() => {
        askAgain();
        return requests.length;
      })
      .toBeGreaterThan(count);
    await press('返回');
    await expectText('活动商品');
  },
);

test("the buyer's own code takes the place of the one on the screen, for the same order", async () => {
  const { backend, requests, body } = await open({ codes: [`${WECHAT_CODE}1`] });
  const [lucky] = buyersOf(backend);
  await fill(lucky);
  await expectText('收款 ¥3,186.00');
  await collect();
  await press('改扫顾客微信付款码');
  await expectText('微信交易单号');
  const coupon_code = expect.stringMatching(/^YHQ/);
  expect(body()).toMatchObject({
    ...{ amount: 318600, coupon_code, stage: 0, payment_type: 'wechat_pay' },
    auth_code: `${WECHAT_CODE}1`,
  });
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test("after the switch to the buyer's own code the next press scans it again", async () => {
  const { body } = await open({ codes: ['28123456789012345678', `${WECHAT_CODE}1`] });
  await fill('13800000004');
  await collect();
  await press('改扫顾客微信付款码');
  await press('知道了');
  await collect();
  await expectText('微信交易单号');
  expect(body()).toMatchObject({ stage: 0, payment_type: 'wechat_pay' });
});

test('no scanner opens over the next order when the page was left during a slow cancel', async () => {
  const { backend, spoken } = await open();
  const cancel = holdRequests(backend, /^PUT/);
  await fill('13800000004');
  await collect();
  await press('改扫顾客微信付款码');
  await expectText('正在取消订单');
  await waitForDoublePress();
  pressBackKey();
  await fill('13900000008');
  cancel();
  await expect.poll(spoken).toEqual(['之前的3216元, 交易已取消']);
  await expect.element(page.getByLabelText('手机号')).toHaveValue('13900000008');
});

test('only a WeChat code is charged', async () => {
  const { created, spoken } = await open({ codes: ['28123456789012345678'] });
  await fill('13900000004');
  await collect('微信一次性支付');
  await expectText('请扫描微信付款码');
  expect(spoken()).toEqual(['请扫描付款码']);
  expect(created()).toEqual([]);
});

test.each<[string, Area | undefined, string]>([
  [
    'the charge was refused',
    { 'POST /api/velora/customer_retain/pay.json': () => refuse(422, '余额不足') },
    '余额不足',
  ],
  ['the payment has failed', failed, '收款失败'],
])('another code of the buyer can be scanned: %s', async (_, answers, shown) => {
  const { created } = await open({ answers, codes: [`${WECHAT_CODE}4`, `${WECHAT_CODE}5`] });
  await fill('13800000004');
  await collect('微信一次性支付');
  await expectText(shown, askAgain);
  await press('重新扫码');
  await expect
    .poll(created)
    .toMatchObject([
      { body: { auth_code: `${WECHAT_CODE}4` } },
      { body: { auth_code: `${WECHAT_CODE}5`, amount: 321600, member_mobile: '13800000004' } },
    ]);
});

test('without network no code is charged, and it can be scanned again at once', async () => {
  const { backend, created } = await open({ codes: [`${WECHAT_CODE}1`, `${WECHAT_CODE}1`] });
  interceptRequests(backend, /POST .*\/pay\.json/, () => offline, 1);
  await fill('13900000001');
  await collect('微信一次性支付');
  await press('重新扫码');
  await expectText('微信交易单号');
  expect(created()).toHaveLength(1);
});

test("a buyer's code is charged once: after a lost answer the page leads to the history", async () => {
  const { created } = await open({ codes: [`${WECHAT_CODE}3`, `${WECHAT_CODE}3`] });
  await fill('13900000003');
  await collect('微信一次性支付');
  await expectText('没有收到收款结果');
  expect(page.getByRole('button', { name: '重新扫码' }).elements()).toEqual([]);
  await press('历史订单');
  await expectText('陈雨欣 13900000003');
  await page.getByRole('button', { name: '返回' }).last().click();
  await waitForDoublePress();
  await press('返回');
  await collect();
  await expectText('之前的¥3,216.00还在收款中');
  await press('查看');
  await expectText('没有收到收款结果');
  expect(created()).toHaveLength(1);
});

test.each([
  ['refused', '7', '之前的¥3,216.00收款失败'],
  ['lost', '3', '之前的¥3,216.00没有收到收款结果'],
])('who has left the page of a slow charge is told that it was %s', async (_, fate, told) => {
  const { backend } = await open({ codes: [`${WECHAT_CODE}${fate}`] });
  const charge = holdRequests(backend, /pay\.json/);
  await fill('13900000041');
  await collect('微信一次性支付');
  await expectText('支付中, 请稍后');
  await waitForDoublePress();
  pressBackKey();
  await waitForDoublePress();
  charge();
  await expectText(told);
});

/** A buyer who pays the shown code when the test says so. */
function playSlowBuyer(mobile: string) {
  let state = 'WAIT_BUYER_PAY';
  const answers: Area = {
    'GET /api/velora/customer_retain/pay/:number/query.json': ({ params, db }) => {
      const order = bigOrdersOf(db).find(({ trade_no }) => trade_no === params.number)!;
      return order.member_mobile === mobile ? { ...order, state } : order;
    },
  };
  const pay = () => {
    state = 'TRADE_SUCCESS';
  };
  return { answers, pay };
}

test('two buyers: the end of the first payment is told, and leaves the second order alone', async () => {
  const { answers, pay } = playSlowBuyer('13900000031');
  const { spoken } = await open({ answers });
  await fill('13900000031');
  await collect('支付宝一次性支付');
  await expectText('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await waitForDoublePress();
  await fill('13900000032');
  await changePrice('4000');
  await collect();
  await expectText('请顾客用支付宝扫描二维码付款');
  pay();
  await expectText('之前的¥3,216.00收款成功', askAgain);
  expect(spoken()).toEqual(['之前的3216元, 收款成功']);
  await expectText('￥4,000.00');
  await press('返回');
  await expect.element(page.getByLabelText('手机号')).toHaveValue('13900000032');
  await expectText('收款 ¥4,000.00');
});

test('the same buyer is charged again only by who knows that the first payment is open', async () => {
  const { answers, pay } = playSlowBuyer('13900000006');
  const { created } = await open({ answers });
  await fill('13900000006');
  await collect('支付宝一次性支付');
  await expectText('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await waitForDoublePress();
  await collect();
  await press('查看');
  await expectText('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await waitForDoublePress();
  await collect();
  await press('再收一笔');
  await expectText('请顾客用支付宝扫描二维码付款');
  expect(created()).toHaveLength(2);
  pay();
  await expectText('买家信息', askAgain);
  await press('完成');
  await fill('13900000006');
  await collect();
  await expect.poll(created).toHaveLength(3);
});

test('after a restart it is told, once, what became of an open payment', async () => {
  const { backend, spoken } = await open();
  await fill('13800000004');
  await collect('支付宝一次性支付');
  await expectText('请顾客用支付宝扫描二维码付款');
  closeMiniApp();
  bigOrdersOf(backend.db)[0]!.state = 'TRADE_SUCCESS';
  const next = await open();
  bigOrdersOf(next.backend.db).unshift(bigOrdersOf(backend.db)[0]!);
  await expectText('之前的¥3,216.00收款成功', askAgain);
  expect([...spoken(), ...next.spoken()]).toEqual(['之前的3216元, 收款成功']);
});

test('after a paid order the next one begins at the top of its form', async () => {
  await open();
  await fill('13800000001');
  const mobile = page.getByLabelText('手机号');
  page.getByText('扫码领奖励').element().scrollIntoView();
  await expect.element(mobile).not.toBeInViewport();
  await collect('支付宝一次性支付');
  await press('完成');
  await expect.element(mobile).toBeInViewport();
});

test('looking at the coupons changes nothing', async () => {
  await open();
  await fill('13900000009');
  await changePrice('4000');
  await expectText('收款 ¥4,000.00');
  await page.getByText('暂无可用优惠券').click();
  await expectText('选择优惠券');
  await press('取消');
  await waitForDoublePress();
  await expectText('收款 ¥4,000.00');
});
