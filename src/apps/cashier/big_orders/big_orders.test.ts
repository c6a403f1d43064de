/*
 * Plays whole sales in the mini app in a browser: filling the form, collecting with a shown or a
 * scanned code, cancelling, and coming back to an open payment. The tests start with `open`, act
 * through visible texts and labels, and check the page, the recorded requests or the spoken
 * messages. The waits between status requests are held, so where a payment has to move on,
 * `requestStatus` is handed to `expectText` or called directly. Which end a payment takes depends
 * on the mobile number, or on the scanned code.
 */
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { PAY_QUERY_INTERVAL } from '#apps/cashier/shared/follow_trade.ts';
import { type Area, refuse } from '#host/backend/area.ts';
import { bigOrdersOf } from '#host/backend/areas/big_orders.ts';
import type { Backend } from '#host/backend/index.ts';
import { couponsOf } from '#host/backend/member_profiles.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  changeAnswers,
  expectText,
  holdRequests,
  holdTimers,
  interceptRequests,
  loseAnswers,
  offline,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';

/** Mobile numbers of buyers, by what happens to their payment in the sample back-end. Other buyers pay soon. */
const buyers = {
  paidAtOnce: '13800000001',
  failed: '13800000002',
  neverPaid: '13800000004',
  paidDuringCancel: '13800000005',
  notCreated: '13800000007',
};
/** Payment codes in WeChat, by what happens to the payment. The buyer's mobile number doesn't matter then. */
const wechatCodes = {
  paidAtOnce: '134567890123456781',
  failed: '134567890123456782',
  answerLost: '134567890123456783',
  neverPaid: '134567890123456784',
  notCreated: '134567890123456787',
};
/**
 * A code that the mini app has to turn down, since it only charges scanned codes of WeChat.
 */
const ALIPAY_CODE = '28123456789012345678';

/** Ends the wait before the next status request. */
let requestStatus: () => void;

beforeEach(() => {
  requestStatus = holdTimers(PAY_QUERY_INTERVAL);
});

/** The store is kept until another user opens the mini app. So the tests take turns between two users. */
const users = ['boss', 'admin'];

/** Opens the mini app on a phone whose scanner reads these codes. */
async function open({ answers, codes = [] }: { answers?: Area; codes?: string[] } = {}) {
  // Each scan takes the next code from the front. `cancelled` is worked out before `shift`, so the
  // last code still counts as read. After that the scanner answers as if the user had closed it.
  const scan = async () => ({ cancelled: !codes.length, text: codes.shift() ?? '' });
  const { backend, requests, calls } = playHost({ answers, user: users[0], functions: { scan } });
  // Swaps the two names in place, so the next call of `open` gets the other user, even within the
  // same test.
  users.reverse();
  await openMiniApp('CustomerRetainApp');
  await expectText('活动商品');
  // The ending leaves out the status requests, whose paths end in `/query.json`. It is a function
  // because `requests` keeps growing during a test.
  const creationRequests = () => requests.filter(({ path }) => path.endsWith('/pay.json'));
  const spoken = () => calls.filter(([ability]) => ability === 'speak').map(([, text]) => text);
  return {
    backend,
    requests,
    creationRequests,
    spoken,
    /** Body of the latest request to create a trade. */
    body: () => creationRequests().at(-1)?.body as any,
  };
}

async function fill(mobile: string, name = '陈雨欣') {
  await page.getByLabelText('手机号').fill(mobile);
  await page.getByLabelText('姓名').fill(name);
}

/**
 * Without `way` the form's current choice stays, which is 12 instalments with Alipay in a fresh
 * form. The last press confirms the buyer's phone number.
 */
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

/** The phone numbers of two members. Only the first has a coupon, of 30 yuan. */
function buyerPhones({ db }: Backend) {
  const { members } = db.world;
  const hasCoupon = (member: (typeof members)[number]) => couponsOf(db, member).length > 0;
  // Found by their coupons and not by fixed numbers. The sample members must include at least one
  // of each sort.
  const withCoupon = members.find(hasCoupon)!;
  const withoutCoupon = members.find((member) => !hasCoupon(member))!;
  return [withCoupon.phone, withoutCoupon.phone] as const;
}

test('the coupon of one buyer is not used for the next buyer', async () => {
  const { backend, body } = await open();
  const [phoneWithCoupon, otherPhone] = buyerPhones(backend);
  await fill(phoneWithCoupon);
  await expectText('收款 ¥3,186.00');
  await fill(otherPhone);
  await expectText('收款 ¥3,216.00');
  await collect();
  await expectText(/请顾客用支付宝/);
  // Amounts are sent in hundredths of a yuan, so ¥3,216.00 is 321600. With the coupon of 30 yuan
  // it would be 318600.
  expect(body()).toMatchObject({ member_mobile: otherPhone, amount: 321600, stage: 12 });
  // Checked apart, because `toMatchObject` doesn't mind additional properties.
  expect(body().coupon_code).toBeUndefined();
});

test("a late answer about another buyer's coupons changes nothing", async () => {
  // Takes over the function that answers the first buyer's request, so the test can answer after
  // the phone number has changed.
  let answerLate: (coupons: unknown[]) => void = () => {};
  const answers: Area = {
    'GET /api/quenta/global/coupons/find_by_phone.json': ({ query }) =>
      query.phone === '13900000001' ? new Promise((answer) => (answerLate = answer)) : [],
  };
  await open({ answers });
  await fill('13900000001');
  await expectText('查询中');
  await fill('13900000002');
  await expectText('暂无可用优惠券');
  const discount = { content_value: 500 };
  answerLate([{ name: '老客券', code: 'A', coupon_definition: { discount, desc: '' } }]);
  // The expected texts already stand there, so without a pause the checks would pass before the
  // late answer could do harm. If it counted, the price would drop by 500 to ¥2,716.00.
  await pauseBetweenPresses();
  await expectText('暂无可用优惠券');
  await expectText('收款 ¥3,216.00');
});

test('a coupon that arrives while the phone number is being confirmed is used', async () => {
  const { backend, body } = await open();
  // Keeps the coupon from arriving until the question about the phone number is open. The amount
  // must therefore be taken at the confirmation, not at the press on the button before it.
  const answerCoupons = holdRequests(backend, /find_by_phone/);
  await fill(buyerPhones(backend)[0]);
  await press('收款 ¥3,216.00');
  await expectText('请确认顾客手机号');
  answerCoupons();
  await expectText('收款 ¥3,186.00');
  await press('确认');
  const coupon_code = expect.stringMatching(/^YHQ/);
  await expect.poll(body).toMatchObject({ amount: 318600, coupon_code });
});

// 3,216 less 5,000 would be -1,784, which has to show as 0.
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

test('a name can have a space in the middle, but none at the end', async () => {
  const { body } = await open();
  await fill('13900000009', '');
  // Typed key by key, unlike with `fill`. If the form cut the space as soon as it was typed, "Li "
  // would turn into "Li" and the name would end up as "LiMing".
  await userEvent.type(page.getByLabelText('姓名'), 'Li Ming ');
  await collect();
  await expect.poll(body).toMatchObject({ member_name: 'Li Ming' });
});

test('a changed price must be higher than the old one, and stays while the phone number is corrected', async () => {
  const { body } = await open();
  await fill('13900000008');
  // An unchanged price is refused too.
  await changePrice('3216');
  await expectText('调整后实付金额不能小于订单原金额');
  await press('确定');
  await changePrice('4024.10');
  await press(/^收款 ¥4,024.10/);
  // Leaves the question about the phone number without collecting. The changed price has to
  // outlast both this and the new number.
  await press('返回修改');
  await page.getByLabelText('手机号').fill('13900000009');
  await collect('支付宝一次性支付');
  await expectText(/请顾客用支付宝/);
  // A payment in one go has stage 0, and 4024.10 yuan arrives as the whole number 402410.
  expect(body()).toMatchObject({ amount: 402410, stage: 0, payment_type: 'alipay' });
});

test('a product without a price is left out of the list', async () => {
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

test.each<[outcome: string, mobile: string, cancels: boolean, shown: string]>([
  ['paid', buyers.paidAtOnce, false, '买家信息'],
  ['not created', buyers.notCreated, false, '该门店未开通大单收款'],
  ['failed', buyers.failed, false, '收款失败'],
  ['cancelled', buyers.neverPaid, true, '订单已取消'],
  ['paid while it is cancelled', buyers.paidDuringCancel, true, '买家信息'],
])('the page shows how the payment has ended: %s', async (_, mobile, cancels, shown) => {
  // `cancels` is needed for `neverPaid`, whose payment wouldn't end by itself. With
  // `paidDuringCancel` the payment wins over the cancel, so the page must show a paid order and
  // not a cancelled one.
  await open();
  await fill(mobile);
  await collect();
  if (cancels) await press('取消订单');
  await expectText(shown, requestStatus);
  await press(/^(返回|完成)$/);
  // Only a paid order clears the form.
  const isPaid = shown === '买家信息';
  await expect.element(page.getByLabelText('手机号')).toHaveValue(isPaid ? '' : mobile);
});

test('a paid order shows the collected amount, even if the answer names none', async () => {
  const { backend } = await open();
  changeAnswers(backend, /query\.json/, (trade) => delete trade.amount);
  await fill(buyers.paidAtOnce);
  await collect();
  // 12 instalments of 268 yuan make 3,216 yuan. As the status answer has lost its amount, the
  // figure can only come from what was collected.
  await expectText('￥268.00/期 x 12期', requestStatus);
});

test('the page shows that the order is cancelled, even if the answer to the cancel got lost', async () => {
  const { backend } = await open();
  // The cancel is the only PUT here. As its answer is lost, the page has to learn of the end from
  // a later status request.
  loseAnswers(backend, /^PUT/);
  await fill(buyers.neverPaid);
  await collect();
  await press('取消订单');
  await expectText('订单已取消', requestStatus);
});

test.each([
  ['was refused', { status: 422, body: { message: '支付平台繁忙' } }, /支付平台繁忙/],
  ['found no network', offline, /请重试/],
])(
  'after a cancel that %s the page shows the error, and the buyer can still pay',
  async (_, answer, message) => {
    const { backend, requests } = await open();
    // Only the first cancel goes wrong.
    interceptRequests(backend, /^PUT/, () => answer, 1);
    await fill(buyers.neverPaid);
    await collect();
    await press('取消订单');
    await expectText(message);
    await expectText(/请顾客用支付宝/);
    const count = requests.length;
    // A failed cancel must not stop the status requests, or a payment made afterwards would go
    // unnoticed. `requestStatus` is called on every try, because a single call could come before
    // the next wait has begun.
    await expect
      .poll(() => {
        requestStatus();
        return requests.length;
      })
      .toBeGreaterThan(count);
    await press('返回');
    await expectText('活动商品');
  },
);

test("the cashier can scan the buyer's payment code instead of showing a code, and the coupon stays", async () => {
  const { backend, requests, body } = await open({ codes: [wechatCodes.paidAtOnce] });
  const [phoneWithCoupon] = buyerPhones(backend);
  await fill(phoneWithCoupon);
  await expectText('收款 ¥3,186.00');
  await collect();
  await press('改扫顾客微信付款码');
  await expectText('微信交易单号');
  const coupon_code = expect.stringMatching(/^YHQ/);
  // The second order takes over the coupon, 3,216 - 30 = 3,186 yuan, but not the instalments: a
  // scanned code is charged in one go.
  expect(body()).toMatchObject({
    amount: 318600,
    coupon_code,
    stage: 0,
    payment_type: 'wechat_pay',
    auth_code: wechatCodes.paidAtOnce,
  });
  // The order with the shown code is cancelled exactly once, so the buyer can't pay both.
  const cancels = requests.filter(({ method }) => method === 'PUT');
  expect(cancels).toHaveLength(1);
});

test("after a switch to the buyer's payment code the order stays with WeChat Pay", async () => {
  // The first scan reads a code that is turned down, and the second one a code that can be
  // charged.
  const { body } = await open({ codes: [ALIPAY_CODE, wechatCodes.paidAtOnce] });
  await fill(buyers.neverPaid);
  await collect();
  await press('改扫顾客微信付款码');
  await press('知道了');
  // No way to pay is named, so this shows that the form itself has moved on to WeChat.
  await collect();
  await expectText('微信交易单号');
  expect(body()).toMatchObject({ stage: 0, payment_type: 'wechat_pay' });
});

test('no scanner opens if the page was left during a slow cancel', async () => {
  const { backend, spoken } = await open();
  // Keeps the cancel open while the cashier leaves the page and fills in the next buyer. Only then
  // does it end, at the point where the scanner would have opened.
  const endCancel = holdRequests(backend, /^PUT/);
  await fill(buyers.neverPaid);
  await collect();
  await press('改扫顾客微信付款码');
  await expectText('正在取消订单');
  await pauseBetweenPresses();
  pressBackKey();
  await fill('13900000008');
  endCancel();
  // An opened scanner would say "请扫描付款码".
  await expect.poll(spoken).toEqual(['之前的3216元, 交易已取消']);
  await expect.element(page.getByLabelText('手机号')).toHaveValue('13900000008');
});

test('only payment codes of WeChat are charged', async () => {
  const { creationRequests, spoken } = await open({ codes: [ALIPAY_CODE] });
  await fill('13900000004');
  await collect('微信一次性支付');
  await expectText('请扫描微信付款码');
  // Spoken once, so the scanner doesn't open again by itself after a wrong code.
  expect(spoken()).toEqual(['请扫描付款码']);
  expect(creationRequests()).toEqual([]);
});

test.each([
  ['the charge was refused', wechatCodes.notCreated, '该门店未开通大单收款'],
  ['the payment has failed', wechatCodes.failed, '收款失败'],
])('after a failure another payment code can be scanned: %s', async (_, failingCode, shown) => {
  const { creationRequests } = await open({ codes: [failingCode, wechatCodes.neverPaid] });
  await fill('13900000004');
  await collect('微信一次性支付');
  await expectText(shown, requestStatus);
  await press('重新扫码');
  // The lists must be equally long, so this also rules out a third charge. The second request has
  // to repeat the amount and the buyer, which the failure must not lose.
  await expect.poll(creationRequests).toMatchObject([
    { body: { auth_code: failingCode } },
    {
      body: { auth_code: wechatCodes.neverPaid, amount: 321600, member_mobile: '13900000004' },
    },
  ]);
});

test('without network the payment code is not charged, and can be scanned again at once', async () => {
  const { backend, creationRequests } = await open({
    codes: [wechatCodes.paidAtOnce, wechatCodes.paidAtOnce],
  });
  interceptRequests(backend, /POST .*\/pay\.json/, () => offline, 1);
  await fill('13900000001');
  await collect('微信一次性支付');
  await press('重新扫码');
  await expectText('微信交易单号');
  // The attempt without network never reached the back-end, so only the second one counts. That is
  // why scanning again does no harm here, in contrast to a lost answer.
  expect(creationRequests()).toHaveLength(1);
});

test('after a lost answer the payment code is not charged again, and the page leads to the history', async () => {
  const { creationRequests } = await open({
    codes: [wechatCodes.answerLost, wechatCodes.answerLost],
  });
  await fill('13900000003');
  await collect('微信一次性支付');
  await expectText('没有收到收款结果');
  // The charge may have gone through, so the page must not offer another one.
  expect(page.getByRole('button', { name: '重新扫码' }).elements()).toEqual([]);
  await press('历史订单');
  await expectText('陈雨欣 13900000003');
  // Pages underneath can have such a button too. The last one belongs to the page on top.
  await page.getByRole('button', { name: '返回' }).last().click();
  await pauseBetweenPresses();
  await press('返回');
  // The form still holds the buyer, and the open payment is noticed before anything new is
  // created. The count at the end stays at 1.
  await collect();
  await expectText('之前的¥3,216.00还在收款中');
  await press('查看');
  await expectText('没有收到收款结果');
  expect(creationRequests()).toHaveLength(1);
});

test.each([
  ['was refused', wechatCodes.notCreated, '之前的¥3,216.00收款失败'],
  ['got no answer', wechatCodes.answerLost, '之前的¥3,216.00没有收到收款结果'],
])(
  'after the page of a slow charge was left, a message says that the charge %s',
  async (_, code, message) => {
    const { backend } = await open({ codes: [code] });
    // Holds the charge, so that the page can be left while it is still running. Its outcome then
    // has to appear over the form.
    const endCharge = holdRequests(backend, /pay\.json/);
    await fill('13900000041');
    await collect('微信一次性支付');
    await expectText('支付中, 请稍后');
    await pauseBetweenPresses();
    pressBackKey();
    await pauseBetweenPresses();
    endCharge();
    await expectText(message);
  },
);

/** Simulates a buyer who pays the code on the screen once `pay` is called. */
function playSlowBuyer(mobile: string) {
  let state = 'WAIT_BUYER_PAY';
  const answers: Area = {
    'GET /api/velora/customer_retain/pay/:number/query.json': ({ params, db }) => {
      // Only the answer for the given buyer gets the changed state. The order in the back-end
      // stays as it is, and other buyers keep their own state.
      const order = bigOrdersOf(db).find(({ trade_no }) => trade_no === params.number)!;
      return order.member_mobile === mobile ? { ...order, state } : order;
    },
  };
  const pay = () => {
    state = 'TRADE_SUCCESS';
  };
  return { answers, pay };
}

test('the end of an earlier payment is announced, without changing the order of the next buyer', async () => {
  const { answers, pay } = playSlowBuyer('13900000031');
  const { spoken } = await open({ answers });
  await fill('13900000031');
  await collect('支付宝一次性支付');
  await expectText('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await pauseBetweenPresses();
  await fill('13900000032');
  // Another price than the first order's 3,216 yuan, so the texts below show which of the two
  // orders is meant.
  await changePrice('4000');
  await collect();
  await expectText('请顾客用支付宝扫描二维码付款');
  pay();
  await expectText('之前的¥3,216.00收款成功', requestStatus);
  expect(spoken()).toEqual(['之前的3216元, 收款成功']);
  await expectText('￥4,000.00');
  // If the end of the first payment were taken for the end of this one, the form would be empty
  // now, as after a paid order.
  await press('返回');
  await expect.element(page.getByLabelText('手机号')).toHaveValue('13900000032');
  await expectText('收款 ¥4,000.00');
});

test('nothing is collected if an earlier payment of the buyer ends before the phone number is confirmed', async () => {
  const { answers, pay } = playSlowBuyer('13900000033');
  const { creationRequests } = await open({ answers });
  await fill('13900000033');
  await collect('支付宝一次性支付');
  await expectText('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await pauseBetweenPresses();
  // Stops at the question about the phone number, unlike `collect`. The payment that ends
  // meanwhile empties the form, so the confirmation finds no number and must not charge the old
  // one.
  await press(/^收款 ¥/);
  pay();
  await expectText('之前的¥3,216.00收款成功', requestStatus);
  await press('确认');
  await expectText('请填写顾客手机号');
  expect(creationRequests()).toHaveLength(1);
});

test('before the same buyer is charged again, a message says that the first payment is open', async () => {
  const { answers, pay } = playSlowBuyer('13900000006');
  const { creationRequests } = await open({ answers });
  await fill('13900000006');
  await collect('支付宝一次性支付');
  await expectText('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await pauseBetweenPresses();
  await collect();
  // Leads back to the open order without a new request. Only "再收一笔" below creates the second one.
  await press('查看');
  await expectText('请顾客用支付宝扫描二维码付款');
  await press('返回');
  await pauseBetweenPresses();
  await collect();
  await press('再收一笔');
  await expectText('请顾客用支付宝扫描二维码付款');
  expect(creationRequests()).toHaveLength(2);
  // Both open orders belong to this number, so both are paid now. The next `collect` therefore
  // meets no question and creates the third order straight away.
  pay();
  await expectText('买家信息', requestStatus);
  await press('完成');
  await fill('13900000006');
  await collect();
  await expect.poll(creationRequests).toHaveLength(3);
});

test('after a restart the end of an open payment is announced once', async () => {
  const { backend, spoken } = await open();
  await fill(buyers.neverPaid);
  await collect('支付宝一次性支付');
  await expectText('请顾客用支付宝扫描二维码付款');
  closeMiniApp();
  // A copy of the newest order, marked as paid, for the back-end that the second `open` brings.
  const paidOrder = { ...bigOrdersOf(backend.db)[0]!, state: 'TRADE_SUCCESS' as const };
  // In place of a restart, another user of the same retailer opens the mini app. That empties the store too, so
  // only the phone remembers the open payment.
  const restarted = await open();
  // The sample back-end is new too, so it needs the order.
  bigOrdersOf(restarted.backend.db).unshift(paidOrder);
  await expectText('之前的¥3,216.00收款成功', requestStatus);
  // Both runs are joined, so a message in the first run or a second one after the restart would
  // show up.
  expect([...spoken(), ...restarted.spoken()]).toEqual(['之前的3216元, 收款成功']);
});

test('the code for the reward shows above the form, and a missing code is made again only on request', async () => {
  let isDown = true;
  const { requests } = await open({
    answers: {
      'POST /api/pb/api/weapp/qrcodes/generate.json': () =>
        isDown ? refuse(500, '') : { content_id: 'reward' },
    },
  });
  const link = page.getByText('扫码领奖励').first();
  const code = page.getByLabelText('领奖励小程序码');
  await link.click();
  await expectText('加载失败');
  // The repair alone brings no code, as the page doesn't try again by itself. It takes the press
  // on "刷新".
  isDown = false;
  await press('刷新');
  await expect.element(code).toBeVisible();
  await press('返回');
  await expect.element(code).not.toBeInTheDocument();
  await link.click();
  await expect.element(code).toBeVisible();
  await press('关闭');
  await expect.element(code).not.toBeInTheDocument();
  // One request failed and one succeeded. Opening the code a second time uses the one already
  // made.
  expect(requests.filter(({ path }) => path.includes('qrcodes'))).toHaveLength(2);
});

test('after a paid order the form is scrolled back to the top', async () => {
  await open();
  await fill(buyers.paidAtOnce);
  const mobile = page.getByLabelText('手机号');
  page.getByText('扫码领奖励').element().scrollIntoView();
  // Makes sure that the field really is out of sight first. Otherwise the last check could pass
  // without any scrolling back.
  await expect.element(mobile).not.toBeInViewport();
  await collect('支付宝一次性支付');
  await press('完成');
  await expect.element(mobile).toBeInViewport();
});

test('a changed price stays when the list of coupons is closed without a choice', async () => {
  await open();
  await fill('13900000009');
  await changePrice('4000');
  await expectText('收款 ¥4,000.00');
  await page.getByText('暂无可用优惠券').click();
  await expectText('选择优惠券');
  await press('取消');
  // The price already reads ¥4,000.00, so the pause gives a wrong reset the time to show.
  await pauseBetweenPresses();
  await expectText('收款 ¥4,000.00');
});
