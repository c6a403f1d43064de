/*
 * Runs the recharge sheet against played native modules, from the choice of a wallet to the result
 * scene. Requests and wallet calls are logged, and the end of a payment is played by an event,
 * after which the sheet asks the back-end for the outcome. Tests steer the answers by replacing
 * `createOrder` and `payment`, which are set anew before each test.
 */
import { createRef } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { SceneStack } from '../../shell/router/router';
import { playModules } from '../../shell/services/testing';
import { Text } from '../Text';
import { drawScenes } from '../testing';
import { Recharge, type RechargeOptions, type RechargeRef } from './Recharge';

/**
 * Requests and wallet calls share this one log, so comparing it also checks their order.
 */
let calls: string[];
let sent: any[];
let createOrder: () => any;
let payment: () => any;

beforeEach(() => {
  calls = [];
  sent = [];
  // The number counts what was sent so far, this order's body included. The wallet's arguments are
  // logged too, so the first order is T1 and the second, after one wallet call, T3.
  createOrder = () => ({ tarvelo_order_no: `T${sent.length}`, app_pay_request: { sign: 'x' } });
  payment = () => ({ state: 1 });
  playModules('ios', {
    RNEventEmitter: { addListener() {}, removeListeners() {} },
    RNManager: {
      async requestJson(address: string, method: string, body: unknown) {
        // Keeps what follows '/recharge', which leaves entries such as 'POST /pay'.
        calls.push(`${method} ${address.split('/recharge')[1]}`);
        // Queries return before anything is added to `sent`, so they don't shift the order
        // numbers.
        if (method === 'GET') return payment();
        sent.push(body);
        return createOrder();
      },
      async callPlugin(_: string, action: string, args: string) {
        calls.push(action);
        sent.push(JSON.parse(args));
      },
    },
  });
});
// Undoes fake timers and the mocked clock even when a test fails halfway.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Prints the props as text; functions don't survive `JSON.stringify`, so tests read those from the
 * stack.
 */
const resultScenes = ['rechargeSuccess', 'rechargeFailure'].map((key) => ({
  key,
  screen: (props: object) => <Text>{`${key} ${JSON.stringify(props)}`}</Text>,
}));

/**
 * Mounting takes a while, so the ref is awaited before the sheet is shown, and the sheet before
 * the test goes on.
 */
async function open(options: RechargeOptions, scenes = resultScenes, mainHost?: string) {
  const sheet = createRef<RechargeRef>();
  const home = { key: 'home', screen: () => <Recharge ref={sheet} main_host={mainHost} /> };
  const stack = drawScenes([home, ...scenes]);
  await expect.poll(() => sheet.current).toBeTruthy();
  sheet.current!._show(options);
  await expect.element(page.getByText('选择支付方式')).toBeVisible();
  return { sheet: sheet.current!, stack };
}

const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
const walletCloses = (tarveloOrderNo: string) =>
  DeviceEventEmitter.emit('usmpayFinish', { tarveloOrderNo });
/**
 * Looks once without waiting, which is why tests poll it when they expect a change.
 */
const isOpen = () => page.getByText('选择支付方式').query() !== null;
const scene = (stack: SceneStack) => stack.top()?.scene.key;

test("the sheet's amount is paid, and the scene tells what came in", async () => {
  // The amount of 1 is there to lose: the order must carry the sheet's own 123.45.
  const payRequestParams = { amount: 1, busi_type: 'sms_fee' };
  const { stack } = await open({ money: '123.45', payRequestParams, scene: 'sms' });
  await press('微信支付');
  await expect.poll(() => calls).toEqual(['POST /pay', 'wechatPay']);
  expect(sent).toEqual([
    { channel: 'wxpay', amount: '123.45', busi_type: 'sms_fee' },
    [{}, { tarvelo_order_no: 'T1', busi_type: 'sms_fee', source: 'velora' }],
  ]);

  // The back-end answers in hundredths, so 12345 reaches the scene as 123.45. State 3 leads to the
  // success scene, state 4 to the failure scene.
  payment = () => ({ state: 3, amount: 12345, channel: 'wxpay' });
  walletCloses('T1');
  await expect.poll(() => scene(stack)).toBe('rechargeSuccess');
  expect(stack.top()!.read().props).toEqual({ money: 123.45, channel: 'wxpay', scene: 'sms' });
  await expect.poll(isOpen).toBe(false);
});

test.each([undefined, '0.00', '.', -5])('%j is no amount', async (money) => {
  await open({ money });
  await press('支付宝');
  await expect.element(page.getByText('请输入正确的金额')).toBeVisible();
  await press('确定');
  await expect.element(page.getByText('请输入正确的金额')).not.toBeInTheDocument();
  expect(calls).toEqual([]);
});

test("another order's payment is none of this sheet's business", async () => {
  const { stack } = await open({ money: 5 }, resultScenes, 'https://corvan.example');
  await press('支付宝');
  await expect.poll(() => calls).toEqual(['POST /pay', 'aliPay']);
  expect(sent[1]).toEqual([
    { appPayRequest: { sign: 'x' }, tarveloOrderNo: 'T1', source: 'corvan' },
  ]);
  payment = () => ({ state: 3, amount: 500, channel: 'alipay' });
  walletCloses('T7');
  // Nothing is meant to happen, and that can't be polled for, so the test gives a wrong query 50
  // ms to show up.
  await new Promise((done) => setTimeout(done, 50));
  expect(calls).toHaveLength(2);
  expect([isOpen(), scene(stack)]).toEqual([true, 'home']);
});

test('a payment that ends after another was started is reported too', async () => {
  const { stack } = await open({ money: 5 });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  // Moves the clock on by a minute, so that the second choice isn't dropped as a double press.
  vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 60_000);
  await press('支付宝');
  await expect.poll(() => calls).toContain('aliPay');
  payment = () => ({ state: 3, amount: 500, channel: 'wxpay' });
  // T1 is the earlier order; the sheet must still know it after the second one was placed.
  walletCloses('T1');
  await expect.poll(() => scene(stack)).toBe('rechargeSuccess');
});

test('a sheet that was drawn anew still reports the payment', async () => {
  const { stack } = await open({ money: 5 });
  payment = () => ({ state: 3, amount: 500, channel: 'alipay' });
  // This sheet has placed no order, so it can't rule the number out and asks about it, unlike a
  // sheet with an order of its own. The slash must be escaped to stay within one part of the path.
  walletCloses('T7/8');
  await expect.poll(() => scene(stack)).toBe('rechargeSuccess');
  expect(calls).toEqual(['GET /pay/query/T7%2F8']);
});

test('after a failed payment the sheet stays for another try', async () => {
  const rechargeFn = () => {};
  const { stack } = await open({ money: 5, scene: 'sms', rechargeFn });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  payment = () => ({ state: 4, amount: 500, channel: 'wxpay' });
  walletCloses('T1');
  await expect.element(page.getByText('支付失败')).toBeVisible();
  expect(scene(stack)).toBe('rechargeFailure');
  expect(stack.top()!.read().props).toEqual({
    money: 5,
    channel: 'wxpay',
    scene: 'sms',
    rechargeFn,
  });
  await press('支付宝');
  // Skips the order, the wallet call and the query of the first try.
  await expect.poll(() => calls.slice(3)).toEqual(['POST /pay', 'aliPay']);

  // Going back from the success must not lead to the failure.
  payment = () => ({ state: 3, amount: 500, channel: 'alipay' });
  walletCloses('T3');
  await expect.poll(() => scene(stack)).toBe('rechargeSuccess');
  stack.back();
  await expect.poll(() => scene(stack)).toBe('home');
});

test('while nobody knows where the money is, it is not paid a second time', async () => {
  const { stack } = await open({ money: 5 });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  // Fakes only the timeouts, so the wait between queries can be skipped while promises run as
  // usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  payment = () => {
    throw { message: '网络不给力' };
  };
  walletCloses('T1');
  await vi.advanceTimersByTimeAsync(6000);
  vi.useRealTimers();
  await expect.element(page.getByText('请勿重复支付')).toBeVisible();
  expect(calls.filter((call) => call === 'GET /pay/query/T1').length).toBeGreaterThan(2);

  payment = () => ({ state: 3, amount: 500, channel: 'wxpay' });
  // With T1 still undecided, this press asks about it again; the single 'POST /pay' below proves
  // that no second order was placed.
  await press('微信支付');
  await expect.poll(() => scene(stack)).toBe('rechargeSuccess');
  expect(calls.filter((call) => call === 'POST /pay')).toHaveLength(1);
});

test('a double press opens one wallet', async () => {
  await open({ money: 5 });
  const row = page.getByRole('button', { name: '微信支付' });
  await row.dblClick();
  await expect.poll(() => calls).toContain('wechatPay');
  // Presses once more after the wallet has opened, which must not place an order either.
  await row.click();
  expect(calls).toEqual(['POST /pay', 'wechatPay']);
});

// A refusal with a message shows it; one without a message, or an empty answer, falls back to the
// general text.
test.each([
  [() => Promise.reject({ message: '余额账户已冻结' }), '余额账户已冻结'],
  [() => Promise.reject({ code: 500 }), '支付失败'],
  [() => null, '支付失败'],
])('a refused order is told, and may be tried again: %s', async (refuse, message) => {
  await open({ money: 5 });
  createOrder = refuse;
  await press('微信支付');
  await expect.element(page.getByText(message)).toBeVisible();
  await press('确定');
  await expect.element(page.getByText(message)).not.toBeInTheDocument();
  createOrder = () => ({ tarvelo_order_no: 'T2' });
  await press('微信支付');
  // Only the third entry is a wallet call: the refused order opened none, and it didn't block the
  // next press.
  await expect.poll(() => calls).toEqual(['POST /pay', 'POST /pay', 'wechatPay']);
});

test('no wallet opens once the sheet was left', async () => {
  await open({ money: 5 });
  let answer = (_: object) => {};
  createOrder = () =>
    new Promise((resolve) => {
      // Keeps the answer back, so that the sheet can be left while the order is still under way.
      answer = resolve;
    });
  await press('微信支付');
  await expect.element(page.getByText('支付中')).toBeVisible();
  await press('返回');
  answer({ tarvelo_order_no: 'T1' });
  await expect.poll(isOpen).toBe(false);
  expect(calls).toEqual(['POST /pay']);
});

// With no scene to open, closing is the only sign of success that is left.
test('a mini app without result scenes sees the sheet close', async () => {
  await open({ money: 5 }, []);
  payment = () => ({ state: 3, amount: 500, channel: 'wxpay' });
  walletCloses('T1');
  await expect.poll(isOpen).toBe(false);
});
