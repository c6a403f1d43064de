/*
 * Tests the change of an order's price, mostly through the rendered app with a simulated back-end,
 * and the calculations of `pricing` directly. `openForm` goes from the search to the form of one
 * order and hands back what the back-end received. The tests then type prices, submit them and
 * compare the requests and the amounts on the screen. Several cut off or replace answers, to check
 * that the screen and the next request still use the right price.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import {
  expectText,
  interceptRequests,
  loseAnswers,
  openMiniApp,
  playHost,
  press,
  timedOut,
  waitForLateAnswer,
} from '#host/testing.tsx';
import { cutToUnit, formatPrice, priceOf, priceRange } from './pricing';
import type { MemberOrder } from './store/orders';

/**
 * The amounts are in yuan and fit together: 199.9 less the freight of 10 leaves 189.9 for the
 * goods, the upper end of the price range.
 */
const order: MemberOrder = {
  order_no: 'D1',
  member: { name: '王芳' },
  // The back-end's word for an order whose price can be changed.
  state: 'removed',
  total: 199.9,
  freight: 10,
  product_total: 189.9,
  pay_freight_without_coupon: 10,
  pay_total: 199.9,
  created_at: '',
  order_items: [],
  adjustive_reason: '',
};
const amount = page.getByLabelText('商品实付');
const reason = page.getByLabelText('改价原因');

/**
 * The first press opens the question that describes the change, and the second one answers it.
 * Nothing is sent before that.
 */
async function submit() {
  await press('确认改价');
  await press('确定');
}

/** Opens the form for an order. `adjust_price_limit` is the share by which the price can be lowered. */
async function openForm(changes: Partial<MemberOrder> = {}, adjust_price_limit = 0.15) {
  const sent: any[] = [];
  // One object for the whole test: the adjustment below changes it in place, so a later search
  // returns the new prices.
  const present = { ...order, ...changes };
  const { backend, requests } = playHost({
    answers: {
      'GET /order_manage/orders/query.json': () => [present],
      'GET /order_manage/orders/adjustment_configuration.json': () => ({
        adjust_price_limit,
        minimum_account_unit: 2,
      }),
      'POST /order_manage/orders/:no/adjustment_price_logs.json': ({ body }) => {
        const adjustment = body.adjustment_price_log;
        sent.push(adjustment);
        // The freight stays 10 here, whatever freight was sent. Goods for 170 therefore make an
        // order of 180.
        const goods = adjustment.after_adjustive_price;
        return Object.assign(present, { product_total: goods, pay_total: goods + 10 });
      },
    },
  });
  await openMiniApp('OrderManageAdjustmentPriceApp');
  await page.getByPlaceholder('请输入手机号进行查询').fill('13800000000');
  await press('查询');
  await press('去改价');
  return { backend, requests, sent };
}

test('the orders of a customer disappear as soon as another number is typed', async () => {
  const late = Promise.withResolvers<object[]>();
  playHost({
    answers: {
      'GET /order_manage/orders/query.json': ({ query }) => {
        // The second search stays unanswered until the test resolves it, after the third one has
        // been shown.
        if (query.phone === '13800000002') return late.promise;
        return [{ ...order, order_no: query.phone }];
      },
    },
  });
  await openMiniApp('OrderManageAdjustmentPriceApp');
  const search = async (phone: string) => {
    await page.getByPlaceholder('请输入手机号进行查询').fill(phone);
    // Checked before the search is pressed, so typing alone must have removed the old orders.
    await expect.element(page.getByText('去改价')).not.toBeInTheDocument();
    await press('查询');
  };
  await search('13800000001');
  await expectText('订单编号: 13800000001');
  await search('13800000002');
  await search('13800000003');
  await expectText('订单编号: 13800000003');
  late.resolve([{ ...order, order_no: '13800000002' }]);
  await waitForLateAnswer();
  // This text was already there before the late answer. It is checked again because that answer
  // must not replace the orders of the number searched last.
  await expectText('订单编号: 13800000003');
  await expect.element(page.getByText('订单编号: 13800000002')).not.toBeInTheDocument();
});

test('an order without a price can’t be changed', async () => {
  // Leaves out the key itself. The card still appears, but without an amount to pay or a button.
  const { pay_total: _, ...withoutPrice } = order;
  playHost({ answers: { 'GET /order_manage/orders/query.json': () => [withoutPrice] } });
  await openMiniApp('OrderManageAdjustmentPriceApp');
  await page.getByPlaceholder('请输入手机号进行查询').fill('13800000000');
  await press('查询');
  await expectText('订单编号: D1');
  await expect.element(page.getByText(/需支付|去改价/)).not.toBeInTheDocument();
});

test('the new price must lie between the limit and the original price', async () => {
  const { sent } = await openForm();
  // The lower end is 85% of 18990 fen, which is 16141.5 and is rounded up to 16142. The upper end
  // is the goods' price before any adjustment.
  await expectText('注: 商品现价范围161.42～189.90');
  await press('确认改价');
  await expectText('请先输入改价原因');
  await reason.fill('补差价');
  await press('确认改价');
  await expectText('请先输入商品或运费的实付金额');
  // Exactly the upper end, which is not part of the range. Such a price is refused while it is
  // typed, and the field is emptied.
  await amount.fill('189.9');
  await expectText('调整金额必须小于商品价格');
  await expect.element(amount).toHaveValue('');
  // One fen below the lower end. Unlike a price that is too high, it is refused only on
  // submitting, as a half-typed number is often too low.
  await amount.fill('161.41');
  await press('确认改价');
  await expectText('调整金额不在可调整范围内，请重新设置');
  await amount.fill('161.42');
  // The typed 161.42 plus the unchanged freight of 10.
  await expectText('¥171.42');
  await press('确认改价');
  await expectText(/王芳的订单D1：需支付¥199.90改为¥171.42/);
  await press('确定');
  await expect.element(amount).not.toBeInTheDocument();
  // Prices are sent in yuan. The freight is null because its field was left empty, and the refused
  // attempts before have sent nothing.
  expect(sent).toEqual([
    { after_adjustive_price: 161.42, adjustive_reason: '补差价', after_freight_adjustment: null },
  ]);
});

test('after a lost answer the same price can be submitted again', async () => {
  const { backend, sent } = await openForm();
  // Cuts off one request before the back-end handles it, so `sent` stays empty until the second
  // attempt.
  interceptRequests(backend, /^POST/, () => timedOut, 1);
  await amount.fill('170');
  await reason.fill('补差价');
  await submit();
  await expectText(/没有收到结果/);
  await press('知道了');
  await submit();
  await expectText('价格已调整');
  // Only the second request has reached the back-end.
  expect(sent).toHaveLength(1);
});

test('after a lost answer the order shows the price that the back-end has', async () => {
  const { backend } = await openForm();
  // Here the back-end does carry out the change, and only its answer gets lost.
  loseAnswers(backend, /^POST/);
  await amount.fill('170');
  await reason.fill('补差价');
  await submit();
  await expectText(/没有收到结果/);
  await press('知道了');
  await page.getByRole('button', { name: '返回' }).last().click();
  // 170 for the goods plus the freight of 10, as the back-end now has it, not the 199.90 from
  // before.
  await expectText('¥180.00');
});

// The first answer differs from the typed 170 and 5 on purpose, so that the amounts show where
// they came from: 169 + 4 = 173 from the answer, 170 + 5 = 175 from the request. Its
// `after_adjustive_price` of 0 must not be taken for the goods' price.
test.each([
  [
    'the answer',
    { pay_total: '173', after_adjustive_price: 0, product_total: 169, freight_total: 4 },
    { total: '¥173.00', goods: 169, freight: '¥4.00' },
  ],
  ['the request if the answer is empty', {}, { total: '¥175.00', goods: 170, freight: '¥5.00' }],
])('the order shows its new price at once, taken from %s', async (_, body, expected) => {
  // Without a lower limit the freight can be changed alone.
  const { backend, requests } = await openForm({ adjustive_price: 185 }, 1);
  // The interceptor answers in place of the back-end, so the requests are collected here and not
  // in the list of `openForm`.
  const sent: any[] = [];
  interceptRequests(backend, /^POST/, (_, request: any) => {
    sent.push(request.body.adjustment_price_log);
    return { status: 200, body };
  });
  await amount.fill('170');
  await page.getByLabelText('运费实付').fill('5');
  await reason.fill('补差价');
  await submit();
  await expectText('价格已调整');
  await expect.element(amount).not.toBeInTheDocument();
  await expectText(expected.total);
  await press('去改价');
  await expectText(expected.freight);
  await expect.element(reason).toHaveValue('补差价');
  // The next change of the freight keeps the new price of the goods.
  await page.getByLabelText('运费实付').fill('3');
  await reason.fill('免部分运费');
  await submit();
  // Only the freight was typed, so the goods' price comes from the order on the screen. If that
  // were out of date, the earlier 185 would be sent.
  await expect.poll(() => sent[1]?.after_adjustive_price).toBe(expected.goods);
  // Just the first search was made, so the new amounts did not come from loading the orders again.
  expect(requests.filter(({ path }) => path.includes('query.json'))).toHaveLength(1);
});

test('a new price shows after a repeated search got lost, and the next change of the freight keeps it', async () => {
  // Without a lower limit the freight can be changed alone.
  const { backend, sent } = await openForm({ adjustive_price: 185 }, 1);
  await page.getByRole('button', { name: '返回' }).last().click();
  interceptRequests(backend, /query\.json/, () => timedOut);
  await press('查询');
  await expectText(/加载失败/);
  // The orders of the first search remain after the failed one, so the form can still be opened.
  await press('去改价');
  await amount.fill('170');
  await reason.fill('补差价');
  await submit();
  await expectText('¥180.00');
  await press('去改价');
  await page.getByLabelText('运费实付').fill('5');
  await submit();
  // The second adjustment must carry the 170 of the first one, not the 185 with which the order
  // was loaded.
  await expect.poll(() => sent[1]?.after_adjustive_price).toBe(170);
});

test('a search needs a phone number, which may be copied with blanks and hidden characters', async () => {
  playHost({
    answers: {
      'GET /order_manage/orders/query.json': ({ query }) =>
        query.phone === '13800000000' ? [order] : [],
    },
  });
  await openMiniApp('OrderManageAdjustmentPriceApp');
  await press('查询');
  await expectText('请先输入手机号');
  await press('知道了');
  // The number is wrapped in invisible characters for text direction. The back-end above finds the
  // order only by the bare digits, so everything else must be removed before the request.
  await page.getByPlaceholder('请输入手机号进行查询').fill('\u202d138 0000 0000\u202c ');
  await press('查询');
  await expectText('订单编号: D1');
});

test('a price of 0 is refused even without a lower limit', async () => {
  // A limit of 1 allows a discount of 100%, so the calculated lower end is 0 and would not exclude
  // a price of 0 by itself.
  const { sent } = await openForm({}, 1);
  await amount.fill('0');
  await reason.fill('赠品');
  await press('确认改价');
  await expectText('调整金额不在可调整范围内，请重新设置');
  expect(sent).toEqual([]);
});

test('a form without changes is not sent', async () => {
  const { sent } = await openForm({ adjustive_reason: '老客户', adjustive_price: 180 });
  await press('确认改价');
  // An empty price counts as 0, which is below the range.
  await expectText('调整金额不在可调整范围内，请重新设置');
  expect(sent).toEqual([]);
});

// An empty field keeps the present price: 17000 + 1000 = 18000. A freight of 0 is a typed price,
// not an empty field, and leaves the 18990 of the goods.
test.each([
  [{ goods: null, freight: null }, 19990],
  [{ goods: 17000, freight: null }, 18000],
  [{ goods: null, freight: 0 }, 18990],
])('with %o the order costs %d fen', (typed, fen) => {
  expect(priceOf(order, typed)).toBe(fen);
});

test('an unknown freight does not count as 0', async () => {
  await openForm({ pay_freight_without_coupon: undefined });
  await amount.fill('170');
  await expect.element(page.getByText(/^¥170/)).not.toBeInTheDocument();
  await reason.fill('补差价');
  await press('确认改价');
  // Without a known freight there is no total, so the question names the goods' price alone. Once
  // a freight of 5 is typed, the total is 170 + 5.
  await expectText(/商品改为¥170.00，运费另计/);
  await press('取消');
  await page.getByLabelText('运费实付').fill('5');
  await expectText('¥175.00');
});

test('a typed price is cut to tenths of a yuan if the shop counts in them', () => {
  expect(cutToUnit(125, { minimum_account_unit: 1 })).toBe(120);
  expect(cutToUnit(125, { minimum_account_unit: 2 })).toBe(125);
});

// In tenths, the lower end of 16141.5 fen becomes 1614.15 units, rounded up to 1615, or 16150 fen.
// The upper end is not rounded. Limits without a unit give two decimals.
test.each([
  [{ minimum_account_unit: 1 }, 16_150, 1250, '¥12.5'],
  // A price that the order already has isn't cut.
  [{ minimum_account_unit: 1 }, 16_150, 1255, '¥12.55'],
  [{ minimum_account_unit: 2 }, 16_142, 123_450, '¥1234.50'],
  [{}, 16_142, 1250, '¥12.50'],
])('the range and the amounts have the decimals of the shop: %o', (limits, lowest, fen, text) => {
  const range = priceRange(order, { ...limits, adjust_price_limit: 0.15 });
  expect(range).toEqual({ lowest, highest: 18_990 });
  expect(formatPrice(fen, limits)).toBe(text);
});

test('the search shows one decimal if the shop counts in tenths of a yuan', async () => {
  playHost({
    answers: {
      'GET /order_manage/orders/query.json': () => [{ ...order, pay_total: '12.5' }],
      'GET /order_manage/orders/adjustment_configuration.json': () => ({ minimum_account_unit: 1 }),
    },
  });
  await openMiniApp('OrderManageAdjustmentPriceApp');
  await page.getByPlaceholder('请输入手机号进行查询').fill('13800000001');
  await press('查询');
  // `exact` matters here, because ¥12.50 also contains the expected text.
  await expect.element(page.getByText('¥12.5', { exact: true })).toBeVisible();
});
