/*
 * Plays the recharge mini app against a simulated host and checks what the user sees after
 * payments, failed loads, refused orders and on old host apps. Each of these tests calls playHost
 * before openMiniApp, because it sets up the answers, the payment result and the version that the
 * app meets. The custom answers are functions, so a test can change a variable midway and have the
 * next request answered differently. The table of grid steps needs no app and calls the function
 * directly.
 */
import { DeviceEventEmitter } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { clearList, expectText, openMiniApp, playHost, press } from '#host/testing.tsx';
import { getClearanceValue as gridStep } from './screens/UsageBarChart';

/**
 * Key of the balance request in `answers`. `:org` takes the place of the organisation's code, such
 * as hebei001.
 */
const BALANCE = 'GET /gbj/api/velora/sms_gateway/retailer_sms/:org.json';

test('the balance includes a paid recharge', async () => {
  const { backend } = playHost({ functions: { pay: async () => 'paid' } });
  await openMiniApp('NoteRechargeApp');
  const request = { method: 'GET', path: '/gbj/api/velora/sms_gateway/retailer_sms/hebei001.json' };
  // The starting balance is read from the simulated back-end and not written into the test, so the
  // 5000 are added to whatever it holds.
  const { sms_count } = (await backend.request(request)).body as { sms_count: number };
  await expectText(sms_count.toLocaleString('en'));
  await press(/^5000条/);
  await press('微信支付');
  await expectText('支付成功');
  // `exact` leaves out names that merely contain the word, and `last` takes the final match if
  // several buttons carry it.
  await page.getByRole('button', { name: '返回', exact: true }).last().click();
  await expectText((sms_count + 5000).toLocaleString('en'));
});

test('the balance includes a recharge that is booked late', async () => {
  let sms_count = 0;
  playHost({
    functions: { pay: async () => 'paid' },
    answers: { [BALANCE]: () => ({ sms_count }) },
  });
  await openMiniApp('NoteRechargeApp');
  await press(/^5000条/);
  await press('微信支付');
  await expectText('支付成功');
  // Raised only once the success screen is visible, to play a booking that arrives after the
  // payment. An answer given before this line still says 0.
  sms_count = 5000;
  await page.getByRole('button', { name: '返回', exact: true }).last().click();
  await expectText('5,000');
});

test('a balance that fails to load after a recharge can be loaded again', async () => {
  let isDown = false;
  playHost({
    functions: { pay: async () => 'paid' },
    answers: {
      [BALANCE]: () => (isDown ? refuse(500, '服务繁忙') : { sms_count: 1551 }),
    },
  });
  await openMiniApp('NoteRechargeApp');
  await expectText('1,551');
  isDown = true;
  await press(/^5000条/);
  await press('微信支付');
  await expectText('支付成功');
  await page.getByRole('button', { name: '返回', exact: true }).last().click();
  await expectText('短信充值');
  // After a payment the old figure is out of date, so it has to give way to the failure instead of
  // staying on screen.
  await expect.element(page.getByText('1,551')).not.toBeInTheDocument();
  isDown = false;
  await press(/加载失败/);
  await expectText('1,551');
});

test('the balance stays when a refresh fails', async () => {
  let isDown = false;
  playHost({
    answers: {
      [BALANCE]: () => (isDown ? refuse(500, '服务繁忙') : { sms_count: 1551 }),
    },
  });
  await openMiniApp('NoteRechargeApp');
  await expectText('1,551');
  // Here nothing was paid, so the old figure may stay: the test expects the failure and the
  // balance side by side.
  isDown = true;
  const balance = page.getByText('1,551');
  // Pulls the screen down to refresh it.
  balance.element().dispatchEvent(new WheelEvent('wheel', { deltaY: -400, bubbles: true }));
  await expectText(/加载失败/);
  await expect.element(balance).toBeVisible();
});

test('a refused order opens no payment sheet', async () => {
  playHost({
    answers: { 'POST /gbj/api/payment/union_pay': () => refuse(422, '充值方案已下架') },
  });
  await openMiniApp('NoteRechargeApp');
  await press(/^5000条/);
  await expectText('充值方案已下架');
  // `elements` looks just once, without waiting. The error has to be awaited first, or this could
  // pass before the order was even answered.
  expect(page.getByText('选择支付方式').elements()).toEqual([]);
});

test.each([
  ['android', '2.32'],
  ['ios', '3.20'],
] as const)(
  'an old host app on %s offers the web page for recharges',
  async (platform, version) => {
    // 2.32 and 3.20 lie just below the limits of 2.33 for Android and 3.21 for other platforms.
    const { requests, calls } = playHost({ platform, version });
    await openMiniApp('NoteRechargeApp');
    await press(/^1000条/);
    await expectText(/App充值功能即将开放/);
    await press('复制链接');
    await expect
      .poll(() => calls.at(-1))
      .toEqual(['copy', 'https://velora.sample.test/velora/sms-recharge']);
    // No POST request means that no order was created on the way to the copied address.
    expect(requests.filter(({ method }) => method === 'POST')).toEqual([]);
  },
);

test.each([
  ['a gateway of its own', { retailer: { sms_gateway_type: 'own' } }],
  ['an unknown gateway', null],
])('a retailer with %s sees only the number of used messages', async (_, staff) => {
  // The answer holds both a balance of 9 and a use of 12, so the balance is available and yet the
  // screen has to point to the retailer's own gateway and offer no plans.
  playHost({
    answers: {
      [BALANCE]: () => ({ sms_count: 9, seven_day_used_count: 12 }),
      'GET /staffs/query_member_and_retailer.json': () => staff,
    },
  });
  await openMiniApp('NoteRechargeApp');
  await expectText('请移至您的短信网关后台查看余量');
  await expectText('12');
  expect(page.getByText('请选择充值方案').elements()).toEqual([]);
});

test('names and counts of the occasions can be loaded again after a failure', async () => {
  // A name in this set has its request refused. Deleting the names one by one lets the two loads
  // recover separately, each through its own retry.
  const failing = new Set(['scenes', 'count']);
  const mayFail = (name: string, answer: unknown) => () =>
    failing.has(name) ? refuse(500, '服务繁忙') : answer;
  playHost({
    answers: {
      'GET /gbj/api/velora/sms_gateway/scene_statistic/:org.json': () => [
        { scene_code: 'swim', sms_count: 21 },
      ],
      'GET /gbj/api/velora/sms_gateway/scenes.json': mayFail('scenes', [
        { code: 'swim', name: '游泳预约' },
      ]),
      'GET /gbj/api/velora/sms_gateway/sent_count/:org.json': mayFail('count', {
        sms_count: 21,
        receiver_count: 8,
      }),
    },
  });
  await openMiniApp('NoteRechargeApp');
  await press('查看明细');
  await press('短信统计');
  await expectText('21条');
  failing.delete('scenes');
  await press(/加载失败/);
  await press(/游泳预约/);
  // The count still fails at this point, so the header shows a dash in place of the number until
  // the next retry.
  await expectText(/共-条/);
  failing.delete('count');
  await press(/加载失败/);
  await expectText(/共21条，8人收到/);
  // The occasion that is already chosen can't be chosen again.
  await press('游泳预约');
  await expect.element(page.getByRole('radio', { name: '游泳预约' })).toBeDisabled();
});

test.each([
  [[], 1],
  [[4, 0], 1],
  [[7], 1.4],
  [[99, 5], 19.8],
  [[100], 20],
  // 1234 is rounded up to 1300.
  [[87, 1234], 260],
])('the grid for the counts %j has five steps of %d', (counts, step) => {
  // Compared with toBeCloseTo because steps such as 1.4 and 19.8 have no exact binary form.
  expect(gridStep(counts.map((used) => ({ used, recharged: 0 })))).toBeCloseTo(step);
});

test('the statistics follow a "changeMonth" event', async () => {
  const { requests } = playHost();
  await openMiniApp('NoteRechargeApp');
  await press('查看明细');
  await press('短信统计');
  await expectText('发送场景统计');
  // Drops the requests made while the screens were opening, so that the number below counts only
  // what the event causes.
  clearList(requests);
  DeviceEventEmitter.emit('changeMonth', '2026-10');
  await expectText('2026-10');
  // The month's totals, the comparison of months, and the counts of the occasions.
  await expect.poll(() => requests.filter(({ path }) => path.includes('2026-10')).length).toBe(3);
});
