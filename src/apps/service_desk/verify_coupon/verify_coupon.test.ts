/*
 * Runs the coupon mini apps in a browser against a played back-end, and follows a code from its
 * lookup to the verification and the history. Each test calls `playHost` first, then sets up its
 * own answers, delays or timeouts, and only then opens an app, so that the first requests already
 * meet them. The expectations look at the visible text and, where it matters what was sent, at the
 * recorded requests.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { paged } from '#host/backend/area.ts';
import {
  expectText,
  holdRequests,
  interceptRequests,
  openMiniApp,
  playHost,
  press,
  timedOut,
} from '#host/testing.tsx';

/**
 * A locator searches the page only when it is used, so both can be made before an app is open and
 * serve several tests. `exact` keeps out longer labels that contain the same word.
 */
const code = page.getByLabelText('券号', { exact: true });
const shop = page.getByRole('radio', { name: '禾贝古墩店' });

/**
 * Starts a lookup without checking its result, so a test has to expect a text next.
 */
async function find(text: string) {
  await code.fill(text);
  await press('验证');
}

test('a coupon is verified in the chosen shop, and can be sent again after a timeout', async () => {
  const { backend, requests } = playHost();
  /** The verifications that have reached the back-end. */
  const received = () => requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  // Only the first PUT times out; the second try below has to succeed.
  interceptRequests(backend, /^PUT/, () => timedOut, 1);
  await openMiniApp('VerifyCouponApp');
  // The spaces are there on purpose: the body expected below has the code as "DQ20001".
  await find(' DQ 20001 ');
  await press('确认核销');
  // Confirms without a shop, which must give the message and send nothing.
  await press('确认');
  await expectText('请选择核销门店');
  expect(received()).toEqual([]);
  await shop.click();
  await press('确认');
  await expectText('没有收到核销结果');
  await press('知道了');
  await press('返回');

  await press('确认核销');
  // The shop chosen before the timeout is still ticked, so it isn't clicked again.
  await expect.element(shop).toBeChecked();
  await press('确认');
  await expectText('核销成功');
  // An array has to match in length too, so this also proves that just one verification reached
  // the back-end.
  expect(received()).toMatchObject([{ id: 20001, type: 'coupon', code: 'DQ20001', shop_id: 102 }]);
  await press('确认');
  await expect.element(code).toHaveValue('');
});

test('a row of the history that moves to the next page shows once', async () => {
  // Fifteen rows, DQ7000 to DQ7014, don't fit in one page of ten, so the first page ends with
  // DQ7009.
  const uses = Array.from({ length: 15 }, (_, index) => ({
    resource: { code: `DQ${7000 + index}` },
    at: '2026-12-23 15:00:00',
  }));
  const { requests } = playHost({
    answers: {
      'GET /coupons/used_histories.json': ({ query }) => {
        // The page is cut from a copy before the list changes. Then DQ6999 moves each row down by
        // one, so the second page, which starts at index 10, begins with DQ7009 again.
        const shown = paged([...uses], query);
        // Before the next page is loaded, another coupon is verified.
        if (query.page === '1') uses.unshift({ ...uses[0]!, resource: { code: 'DQ6999' } });
        return shown;
      },
    },
  });
  await openMiniApp('VerifyCouponApp');
  await press('销券历史');
  await expectText('DQ7009');
  // Brings the last row of the first page into view, which makes the list load the second.
  page.getByText('DQ7009').element().scrollIntoView();
  await expectText('DQ7014');
  expect(requests.filter(({ path }) => /page=2/.test(path))).toHaveLength(1);
  // Both pages contain this row with the same code and time, so `idOf` gives the same id twice and
  // the list keeps one.
  expect(page.getByText('DQ7009').elements()).toHaveLength(1);
});

test('an answer with the code alone is a success too, shown without details', async () => {
  // `resource` is a plain string here and not a record. `sendVerification` returns null for a
  // coupon anyway, which the result page takes for a success.
  playHost({ answers: { 'PUT /coupons/delete_coupon.json': () => ({ resource: 'DQ20001' }) } });
  await openMiniApp('VerifyCouponApp');
  await find('DQ20001');
  await press('确认核销');
  await shop.click();
  await press('确认');
  await expectText('核销成功');
  // Only the coupon behind the result shows its name.
  await expect.element(page.getByText('券名称').nth(1)).not.toBeInTheDocument();
});

test('a refused coupon shows the failure, and stays for another try', async () => {
  playHost();
  await openMiniApp('VerifyCouponApp');
  await find('DQ20002');
  await expectText('该券码已被核销。');
  // The button still works for a used coupon, so the refusal comes from the back-end.
  await press('确认核销');
  await shop.click();
  await press('确认');
  await expect.element(page.getByText('核销失败').first()).toBeVisible();
  await press('知道了');
  await expectText('该券码已被核销，不能重复使用');
  await press('返回');
  await expectText('该券码已被核销。');
});

test('a late answer for the other tab never shows', async () => {
  const { backend } = playHost();
  // Holds back the answer for this code until `answer` is called.
  const answer = holdRequests(backend, /TH30001/);
  await openMiniApp('VerifyCouponApp');
  await page.getByRole('tab', { name: '提货券' }).click();
  await find('TH30001');
  await expectText('验证中...');
  await page.getByRole('tab', { name: '兑换券' }).click();
  // Released only after the change of tab, so the late proof arrives while the other tab is in use
  // and could show there.
  answer();
  await find('DQ20001');
  await expectText('洗澡兑换券');
  await expect.element(page.getByText('TH30001')).not.toBeInTheDocument();
});

test('the coupon of one code disappears when another code is typed', async () => {
  playHost();
  await openMiniApp('VerifyCouponApp');
  await find('DQ20001');
  await expectText('洗澡兑换券');
  await code.fill('DQ20003');
  // Typing alone has to remove the button, without a new lookup. Otherwise the user could verify a
  // coupon that differs from the code in the field.
  await expect.element(page.getByRole('button', { name: '确认核销' })).not.toBeInTheDocument();
});

// The cases follow the branches of `findCoupons`: an empty list, an answer with an error, and a
// lost answer. The second has a text of its own from the back-end, which is replaced by the
// general message.
test.each([
  ['is unknown', 'XX1', '查询不到信息,请检查手机号或者券号是否正确。'],
  ['is refused', 'refused', '券号无效'],
  ['gets no answer', 'timeout', '没有收到结果，请核对后再试'],
])('a code that %s shows its own message', async (_, text, message) => {
  const { backend } = playHost();
  interceptRequests(backend, /refused/, () => ({
    status: 200,
    body: { error: 1, result: 'not for users' },
  }));
  interceptRequests(backend, /timeout/, () => timedOut);
  await openMiniApp('VerifyCouponApp');
  await find(text);
  await expectText(message);
});

test('across retailers a phone number finds its orders, and only those that support a scan can be verified', async () => {
  const { backend, requests } = playHost();
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH30003');
  await expectText('当前订单不支持扫码核销。');
  await expect.element(page.getByRole('button', { name: '确认核销' })).toBeDisabled();
  // Asks the back-end directly for the phone number of a known order, so that the test needn't
  // repeat it. That number is then typed in place of a code.
  const { body } = await backend.request({
    method: 'GET',
    path: '/coupons/coupon_info.json?code=TH30001&type=proof',
  });
  const [{ phone }] = (body as { records: [{ phone: string }] }).records;
  await find(phone);
  await expectText('TH30001');
  // A phone number can find several orders, each with its own button.
  await page.getByRole('button', { name: '确认核销' }).first().click();
  await expectText(/^您确认核销吗？\s.+，券号TH30001，¥[\d,]+\.\d\d$/);
  await press('确认');
  await expectText('核销成功');
  expect(requests.at(-1)!.body).toMatchObject({ type: 'proof', multiple_retailer: '1' });
});

test('the question before a verification has no total if a price is missing', async () => {
  // The second item has no price, so a sum would be 80 and too low. The expected question
  // therefore ends right after the code.
  const order_items = [{ price: 80, num: 1 }, { num: 1 }];
  const scannableOrder = { scene: 'di', order_items };
  playHost({
    answers: {
      'GET /coupons/coupon_info.json': () => ({
        records: [{ id: 1, code: 'TH9', order: scannableOrder }],
      }),
    },
  });
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH9');
  await press('确认核销');
  await expectText(/^您确认核销吗？\s.+，券号TH9$/);
});

test('a pickup proof without its order can’t be verified', async () => {
  // The record has no `order`, so `findCoupons` gives it an empty one. Its `scene` isn't "di",
  // which keeps the button disabled.
  playHost({
    answers: { 'GET /coupons/coupon_info.json': () => ({ records: [{ id: 1, code: 'TH9' }] }) },
  });
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH9');
  await expectText('当前订单不支持扫码核销。');
  await expect.element(page.getByRole('button', { name: '确认核销' })).toBeDisabled();
});

test('without a shop nothing is sent', async () => {
  // Across retailers no picker opens, and the shop is the first one of this list. An empty list
  // therefore leaves nothing to verify in.
  const { requests } = playHost({ answers: { 'GET /shops.json': () => ({ items: [] }) } });
  await openMiniApp('MultipleRetailerVerifyCouponApp');
  await find('TH30001');
  await press('确认核销');
  await expectText('请选择核销门店');
  expect(requests.some(({ method }) => method === 'PUT')).toBe(false);
});
