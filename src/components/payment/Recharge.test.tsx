/*
 * Takes the payment sheet through whole payments with simulated native modules. A press on a
 * wallet creates an order with a POST and then calls the wallet plugin; `closeWallet` sends the
 * event of the user's return, after which a GET asks for the state. `createOrder`, `findPayment`
 * and `walletError` decide the answers and can be swapped in the middle of a test. `calls` and
 * `sent` record what arrives, and `beforeEach` resets all five.
 */
import { createRef } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { SceneStack } from '#shell/router/scene_stack.ts';
import { simulateModules } from '#shell/services/testing.ts';
import { drawScenes } from '../testing';
import { Text } from '../text/Text';
import { FAILED, PAID } from './pay_orders';
import { Recharge, type RechargeOptions, type RechargeRef } from './Recharge';

/** Any state other than `PAID` and `FAILED`. */
const PENDING = 1;

/**
 * `calls` lists requests and wallet actions in order, `sent` their bodies and arguments. A GET
 * adds nothing to `sent`, so the same index can mean different steps in the two lists.
 */
let calls: string[];
let sent: unknown[];
let createOrder: () => unknown;
let findPayment: () => unknown;
let walletError: string;

beforeEach(() => {
  calls = [];
  sent = [];
  walletError = '';
  // Only Alipay uses the `app_pay_request`.
  createOrder = () => ({ tarvelo_order_no: 'T1', app_pay_request: { sign: 'x' } });
  // The state stays pending until a test replaces this function, which it must do before
  // `closeWallet` triggers the query.
  findPayment = () => ({ state: PENDING });
  simulateModules('ios', {
    RNEventEmitter: { addListener() {}, removeListeners() {} },
    RNManager: {
      async requestJson(address: string, method: string, body: unknown) {
        // Keeps the part after `/recharge`, so that an address ending in `/recharge/pay` is
        // recorded as `POST /pay`. Recording comes before the answer, so refused requests are
        // listed too.
        calls.push(`${method} ${address.split('/recharge')[1]}`);
        if (method === 'GET') return findPayment();
        sent.push(body);
        return createOrder();
      },
      async callPlugin(_: string, action: string, args: string) {
        calls.push(action);
        sent.push(JSON.parse(args));
        // Thrown after the call is recorded, so `calls` also contains a wallet that failed to
        // open.
        if (walletError) throw new Error(walletError);
      },
    },
  });
});

const resultScenes = ['rechargeSuccess', 'rechargeFailure'].map((key) => ({
  key,
  screen: () => <Text>{key}</Text>,
}));

/**
 * The ref is filled when the home scene is mounted, hence the poll before `_show`. The returned
 * stack lets a test read the scene in front and its props.
 */
async function open(options: RechargeOptions, mainHost?: string) {
  const sheet = createRef<RechargeRef>();
  const home = () => <Recharge ref={sheet} main_host={mainHost} />;
  const stack = drawScenes([{ key: 'home', screen: home }, ...resultScenes]);
  await expect.poll(() => sheet.current).toBeTruthy();
  sheet.current!._show(options);
  await expectText('选择支付方式');
  return stack;
}

const expectText = (text: string | RegExp) => expect.element(page.getByText(text)).toBeVisible();
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
/**
 * Waits for the plugin call, so that a following `closeWallet` can't come before the order exists.
 */
async function openWeChat() {
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
}
const closeWallet = () => DeviceEventEmitter.emit('usmpayFinish', { tarveloOrderNo: 'T1' });
const isOpen = () => page.getByText('选择支付方式', { exact: true }).query() !== null;
const topSceneKey = (stack: SceneStack) => stack.topScene()?.scene.key;

test('the given amount is paid, and a scene shows the received amount', async () => {
  // The amount 1 must lose against `money`, because `startPayment` sets `amount` after spreading
  // these parameters.
  const payRequestParams = { amount: 1, busi_type: 'sms_fee' };
  const stack = await open({ money: '123.45', payRequestParams, scene: 'sms' });
  await press('微信支付');
  await expect.poll(() => calls).toEqual(['POST /pay', 'wechatPay']);
  expect(sent).toEqual([
    { channel: 'wxpay', amount: '123.45', busi_type: 'sms_fee' },
    [{}, { tarvelo_order_no: 'T1', busi_type: 'sms_fee', source: 'velora' }],
  ]);

  // The answer counts in hundredths of a yuan: 12345 / 100 = 123.45. The scene gets this number
  // and not the text "123.45" from the options.
  findPayment = () => ({ state: PAID, amount: 12345, channel: 'wxpay' });
  closeWallet();
  await expect.poll(() => topSceneKey(stack)).toBe('rechargeSuccess');
  expect(stack.topScene()!.getProps()).toEqual({ money: 123.45, channel: 'wxpay', scene: 'sms' });
  await expect.poll(isOpen).toBe(false);
  expect(calls.at(-1)).toBe('GET /pay/query/T1');
  stack.back();
  await expect.poll(() => topSceneKey(stack)).toBe('home');
});

// None of these passes `Number(money) > 0`: undefined becomes the default '' and then 0, '0.00' is
// 0, '.' is NaN, and -5 is negative. The refusal comes before any request.
test.each([undefined, '0.00', '.', -5])('the amount %j is refused', async (money) => {
  await open({ money });
  await press('支付宝');
  await expectText('请输入正确的金额');
  await press('确定');
  await expect.element(page.getByText('请输入正确的金额')).not.toBeInTheDocument();
  expect(calls).toEqual([]);
});

test('after a failed payment the other wallet can be used, and a success replaces the failure scene', async () => {
  const rechargeFn = () => {};
  const stack = await open({ money: 5, scene: 'sms', rechargeFn }, 'https://corvan.example');
  await openWeChat();
  findPayment = () => ({ state: FAILED, amount: 500, channel: 'wxpay' });
  closeWallet();
  await expect.poll(() => topSceneKey(stack)).toBe('rechargeFailure');
  const props = { money: 5, channel: 'wxpay', scene: 'sms', rechargeFn };
  expect(stack.topScene()!.getProps()).toEqual(props);
  await press('支付宝');
  // The first three calls belong to the failed try: the order, the wallet and the query. The sheet
  // is still open above the failure scene, so the other button can be pressed directly.
  await expect.poll(() => calls.slice(3)).toEqual(['POST /pay', 'aliPay']);
  expect(sent.at(-1)).toEqual([
    { appPayRequest: { sign: 'x' }, tarveloOrderNo: 'T1', source: 'corvan' },
  ]);
  findPayment = () => ({ state: PAID, amount: 500, channel: 'alipay' });
  closeWallet();
  await expect.poll(() => topSceneKey(stack)).toBe('rechargeSuccess');
  // One step back reaches `home`, which proves that the failure scene doesn't remain below the
  // success scene.
  stack.back();
  await expect.poll(() => topSceneKey(stack)).toBe('home');
});

// The query still answers with a pending state, which is neither `PAID` nor `FAILED`. So no scene
// opens, no message appears, and the sheet accepts the next press.
test('a payment cancelled in the wallet can be made again at once', async () => {
  const stack = await open({ money: 5 });
  await openWeChat();
  closeWallet();
  await expect.poll(() => calls).toContain('GET /pay/query/T1');
  await press('微信支付');
  await expect.poll(() => calls.slice(3)).toEqual(['POST /pay', 'wechatPay']);
  expect(topSceneKey(stack)).toBe('home');
  await expect.element(page.getByText('提示')).not.toBeInTheDocument();
});

test('a payment whose result is lost is asked for again, not paid again', async () => {
  const stack = await open({ money: 5 });
  await openWeChat();
  findPayment = () => Promise.reject({ message: '网络不给力' });
  closeWallet();
  await expectText('没有收到结果，请核对后再试');
  expect(topSceneKey(stack)).toBe('home');
  findPayment = () => ({ state: PAID, amount: 500, channel: 'wxpay' });
  // Closing the message starts the second query, which now finds the payment. After the order and
  // the wallet call, `calls` holds two GETs and no second POST.
  await press('确定');
  await expect.poll(() => topSceneKey(stack)).toBe('rechargeSuccess');
  expect(calls.slice(2)).toEqual(['GET /pay/query/T1', 'GET /pay/query/T1']);
});

test('a double press opens one wallet', async () => {
  await open({ money: 5 });
  const answer = createOrder();
  // Delays the order by 100 ms, so that the second press falls into the time when the first one is
  // still waiting. `answer` is computed beforehand because `createOrder` is being replaced.
  createOrder = () => new Promise((done) => setTimeout(done, 100, answer));
  await page.getByRole('button', { name: '微信支付' }).dblClick();
  await expect.poll(() => calls).toContain('wechatPay');
  expect(calls).toEqual(['POST /pay', 'wechatPay']);
});

// A message from the back-end is shown as it is. An error without a message and an empty answer
// both lead to the general text.
test.each([
  ['余额账户已冻结', () => Promise.reject({ message: '余额账户已冻结' })],
  ['支付失败', () => Promise.reject({ code: 500 })],
  ['支付失败', () => null],
])('a refused payment shows "%s", and can be repeated', async (message, refuse) => {
  await open({ money: 5 });
  const accept = createOrder;
  createOrder = refuse;
  await press('微信支付');
  await expectText(message);
  await press('确定');
  await expect.element(page.getByText(message)).not.toBeInTheDocument();
  createOrder = accept;
  await press('微信支付');
  // One wallet call for two orders shows that the refused try ended before the wallet.
  await expect.poll(() => calls).toEqual(['POST /pay', 'POST /pay', 'wechatPay']);
});

// Here the order succeeds and the plugin throws. Its error text reaches the user, and the sheet
// must be free again for the other wallet.
test('when a wallet is not installed, the other one can be used', async () => {
  await open({ money: 5 });
  walletError = '请先安装微信';
  await press('微信支付');
  await expectText('请先安装微信');
  await press('确定');
  walletError = '';
  await press('支付宝');
  await expect.poll(() => calls).toContain('aliPay');
});
