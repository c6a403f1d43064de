import AsyncStorage from '@react-native-async-storage/async-storage';
import { createRef } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { type Launch, LaunchContext } from '#shell/launch.ts';
import type { SceneStack } from '#shell/router/router.ts';
import { playModules } from '#shell/services/testing.ts';
import { drawScenes } from '../testing';
import { Text } from '../text/Text';
import { Recharge, type RechargeOptions, type RechargeRef } from './Recharge';

let calls: string[];
let sent: any[];
let createOrder: () => any;
let payment: (orderNo: string) => any;
let refuseWallet = '';
/** Each test has a user of its own: what somebody has paid is remembered. */
let userId = 0;

beforeEach(() => {
  calls = [];
  sent = [];
  userId++;
  createOrder = () => ({ tarvelo_order_no: `T${sent.length}`, app_pay_request: { sign: 'x' } });
  payment = () => ({ state: 1 });
  playModules('ios', {
    RNEventEmitter: { addListener() {}, removeListeners() {} },
    RNManager: {
      async requestJson(address: string, method: string, body: unknown) {
        calls.push(`${method} ${address.split('/recharge')[1]}`);
        if (method === 'GET') return payment(address.split('/').at(-1)!);
        sent.push(body);
        return createOrder();
      },
      async callPlugin(_: string, action: string, args: string) {
        calls.push(action);
        sent.push(JSON.parse(args));
        if (refuseWallet) throw new Error(refuseWallet);
      },
    },
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const resultScenes = ['rechargeSuccess', 'rechargeFailure'].map((key) => ({
  key,
  screen: (props: object) => <Text>{`${key} ${JSON.stringify(props)}`}</Text>,
}));

/** Draws a mini app with the sheet; "elsewhere" is a scene without it. */
async function drawSheet(mainHost?: string) {
  const sheet = createRef<RechargeRef>();
  const home = () => {
    const staff = { id: userId, org: { code: 'HB' } };
    return (
      <LaunchContext value={{ appType: 'velora', staff } as Launch}>
        <Recharge ref={sheet} main_host={mainHost} />
      </LaunchContext>
    );
  };
  const elsewhere = { key: 'elsewhere', screen: () => null };
  const stack = drawScenes([{ key: 'home', screen: home }, elsewhere, ...resultScenes]);
  await expect.poll(() => sheet.current).toBeTruthy();
  return { sheet, stack };
}

async function open(options: RechargeOptions, mainHost?: string) {
  const { sheet, stack } = await drawSheet(mainHost);
  const show = async (next: RechargeOptions) => {
    sheet.current!._show(next);
    await seen('选择支付方式');
  };
  await show(options);
  return {
    stack,
    show,
    async comeBack(next = options) {
      stack.replace('elsewhere');
      await expect.poll(() => sheet.current).toBeNull();
      stack.replace('home');
      await expect.poll(() => sheet.current).toBeTruthy();
      await show(next);
    },
  };
}

const seen = (text: string | RegExp) => expect.element(page.getByText(text)).toBeVisible();
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
const walletCloses = (tarveloOrderNo: string) =>
  DeviceEventEmitter.emit('usmpayFinish', { tarveloOrderNo });
const isOpen = () => page.getByText('选择支付方式', { exact: true }).query() !== null;
const scene = (stack: SceneStack) => stack.top()?.scene.key;
const count = (call: string) => calls.filter((one) => one === call).length;
const aWhile = () => new Promise((done) => setTimeout(done, 50));

const paid = (amount = 500) => ({ state: 3, amount, channel: 'wxpay' });
const lost = () => {
  throw { message: '网络不给力' };
};

/** Lets the time pass in which the outcome is asked for again and again. */
async function passTime(run: () => void) {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  run();
  for (let step = 0; step < 12; step++) await vi.advanceTimersByTimeAsync(500);
  vi.useRealTimers();
}

test("the sheet's amount is paid, and the scene tells it, however little the platform says", async () => {
  const payRequestParams = { amount: 1, busi_type: 'sms_fee' };
  const { stack } = await open({ money: '123.45', payRequestParams, scene: 'sms' });
  await press('微信支付');
  await expect.poll(() => calls).toEqual(['POST /pay', 'wechatPay']);
  expect(sent).toEqual([
    { channel: 'wxpay', amount: '123.45', busi_type: 'sms_fee' },
    [{}, { tarvelo_order_no: 'T1', busi_type: 'sms_fee', source: 'velora' }],
  ]);

  payment = () => ({ state: '3' });
  walletCloses('T1');
  await expect.poll(() => scene(stack)).toBe('rechargeSuccess');
  expect(stack.top()!.read().props).toEqual({ money: 123.45, channel: 'wxpay', scene: 'sms' });
  await expect.poll(isOpen).toBe(false);
  walletCloses('T1');
  await aWhile();
  expect(count('GET /pay/query/T1')).toBe(1);
});

test.each([undefined, '0.00', '.', -5])('%j is no amount', async (money) => {
  await open({ money });
  await press('支付宝');
  await seen('请输入正确的金额');
  await press('确定');
  await expect.element(page.getByText('请输入正确的金额')).not.toBeInTheDocument();
  expect(calls).toEqual([]);
});

test("another screen's payment never takes the place of the user's", async () => {
  const { stack } = await open({ money: 5 }, 'https://corvan.example');
  payment = () => paid();
  let answer = (_: object) => {};
  createOrder = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  await press('支付宝');
  await expect.poll(() => calls).toEqual(['POST /pay']);
  walletCloses('T7');
  await aWhile();
  answer({ tarvelo_order_no: 'T1', app_pay_request: { sign: 'x' } });
  await expect.poll(() => calls).toEqual(['POST /pay', 'aliPay']);
  expect(sent[1]).toEqual([
    { appPayRequest: { sign: 'x' }, tarveloOrderNo: 'T1', source: 'corvan' },
  ]);
  walletCloses('T7');
  await aWhile();
  expect([isOpen(), scene(stack), calls.length]).toEqual([true, 'home', 2]);
});

test('a sheet that was never opened reports nothing', async () => {
  const payer = await open({ money: 5 });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  const other = await drawSheet();
  payment = () => paid();
  walletCloses('T1');
  await expect.poll(() => scene(payer.stack)).toBe('rechargeSuccess');
  expect(scene(other.stack)).toBe('home');
});

test('after a failed payment the sheet stays for another try', async () => {
  const rechargeFn = () => {};
  const { stack } = await open({ money: 5, scene: 'sms', rechargeFn });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  payment = () => ({ state: 4, amount: 500, channel: 'wxpay' });
  walletCloses('T1');
  await seen('支付失败');
  expect(scene(stack)).toBe('rechargeFailure');
  expect(stack.top()!.read().props).toEqual({
    money: 5,
    channel: 'wxpay',
    scene: 'sms',
    rechargeFn,
  });
  await press('支付宝');
  await expect.poll(() => calls.slice(3)).toEqual(['POST /pay', 'aliPay']);

  // Going back from the success must not lead to the failure.
  payment = () => paid();
  walletCloses('T3');
  await expect.poll(() => scene(stack)).toBe('rechargeSuccess');
  stack.back();
  await expect.poll(() => scene(stack)).toBe('home');
});

test('while nobody knows where the money is, it is not paid a second time', async () => {
  const { stack } = await open({ money: 5 });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  payment = lost;
  await passTime(() => walletCloses('T1'));
  await seen(/暂未查到¥5.00的支付结果/);
  expect(count('GET /pay/query/T1')).toBeGreaterThan(2);
  await press('关闭');
  await press('支付宝');
  await seen(/暂未查到¥5.00的支付结果/);

  payment = () => paid();
  await press('已完成');
  await expect.poll(() => scene(stack)).toBe('rechargeSuccess');
  expect(count('POST /pay')).toBe(1);
  await expect.element(page.getByText(/暂未查到/)).not.toBeInTheDocument();
});

test('a payment that the user gave up can be made again at once', async () => {
  const { comeBack } = await open({ money: 5 });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  await comeBack();
  await press('支付宝');
  // He is not to deny it for the one that he is about to make.
  await seen(/暂未查到\d\d-\d\d \d\d:\d\d另一笔¥5.00的支付结果/);
  await press('未支付');
  await expect.poll(() => calls).toContain('aliPay');
  // The first may still turn out to be paid.
  expect(count('GET /pay/query/T1')).toBe(2);
});

test('whoever comes back hears of the payment before making another', async () => {
  const { stack, comeBack } = await open({ money: 5 });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  payment = () => paid();
  await comeBack({ money: 8 });
  await press('微信支付');
  await seen(/之前的¥5.00已支付成功（\d\d-\d\d \d\d:\d\d）/);
  expect([scene(stack), count('POST /pay')]).toEqual(['home', 1]);

  await press('确定');
  await press('微信支付');
  await expect.poll(() => count('wechatPay')).toBe(2);
  walletCloses('T3');
  await expect.poll(() => scene(stack)).toBe('rechargeSuccess');
});

test('a business order is paid once, wherever it is opened again', async () => {
  const order = { money: 5, payRequestParams: { busi_type: 'eos', business_order_no: 'B1' } };
  const { stack, comeBack } = await open(order);
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  payment = () => paid();
  for (const outcome of ['unheard', 'reported', 'off line']) {
    if (outcome === 'off line') payment = lost;
    await comeBack();
    await press('微信支付');
    await expect.poll(() => scene(stack)).toBe('rechargeSuccess');
  }
  expect(count('POST /pay')).toBe(1);
});

test.each([
  ['the same order', { busi_type: 'eos' }, 'B2'],
  [
    'the same debt',
    { busi_type: 'service_fee', account_type: 'retailer', account_code: 'HB' },
    'C2',
  ],
])(
  'who would pay what a colleague has started to pay hears whose payment it is: %s',
  async (_, fields, next) => {
    const orderOf = (business_order_no: string) => ({
      money: 5,
      payRequestParams: { ...fields, business_order_no },
    });
    const { comeBack } = await open(orderOf('B2'));
    await press('微信支付');
    await expect.poll(() => calls).toContain('wechatPay');
    userId++;
    await comeBack(orderOf(next));
    await press('微信支付');
    await seen(/暂未查到同事在本机发起的¥5.00的支付结果/);
    expect(count('POST /pay')).toBe(1);
  },
);

test('a late success leaves the sheet of the next purchase open', async () => {
  const { stack, show } = await open({ money: 5 });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  await press('返回');
  await expect.poll(isOpen).toBe(false);
  await show({ money: 8 });
  payment = () => paid();
  walletCloses('T1');
  await seen(/之前的¥5.00已支付成功/);
  expect([isOpen(), scene(stack)]).toEqual([true, 'home']);
});

test('a success that comes while the next wallet is on its way keeps that one shut', async () => {
  const { comeBack } = await open({ money: 5, payRequestParams: { business_order_no: 'B1' } });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  await comeBack();
  let answer = (_: object) => {};
  createOrder = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  await press('支付宝');
  await press('未支付');
  await expect.poll(() => count('POST /pay')).toBe(2);
  payment = () => paid();
  walletCloses('T1');
  await expect.poll(isOpen).toBe(false);
  answer({ tarvelo_order_no: 'T2' });
  await aWhile();
  expect(calls).not.toContain('aliPay');
});

test('nobody hears of, or waits for, what another user of the phone has paid', async () => {
  const { comeBack } = await open({ money: 5 });
  await press('微信支付');
  await expect.poll(() => calls).toContain('wechatPay');
  userId++;
  await comeBack();
  walletCloses('T1');
  await press('微信支付');
  await expect.poll(() => calls).toEqual(['POST /pay', 'wechatPay', 'POST /pay', 'wechatPay']);
});

test('a double press opens one wallet, for the amount that shows', async () => {
  await open({ money: 5, modifiable: true });
  const row = page.getByRole('button', { name: '微信支付' });
  await row.dblClick();
  await expect.poll(() => calls).toContain('wechatPay');
  await row.click({ force: true });
  expect(calls).toEqual(['POST /pay', 'wechatPay']);
  await expect.element(page.getByLabelText('充值金额')).toHaveAttribute('readonly');
});

test.each([
  [() => Promise.reject({ message: '余额账户已冻结' }), '余额账户已冻结'],
  [() => Promise.reject({ code: 500 }), '支付失败'],
  [() => null, '支付失败'],
])('a refused order is told, and may be tried again: %s', async (refuse, message) => {
  await open({ money: 5 });
  createOrder = refuse;
  await press('微信支付');
  await seen(message);
  await press('确定');
  await expect.element(page.getByText(message)).not.toBeInTheDocument();
  createOrder = () => ({ tarvelo_order_no: 'T2' });
  await press('微信支付');
  await expect.poll(() => calls).toEqual(['POST /pay', 'POST /pay', 'wechatPay']);
});

test('no wallet opens on a phone that could not tell after a restart that it did', async () => {
  await open({ money: 5 });
  vi.spyOn(AsyncStorage, 'setItem').mockRejectedValue(new Error('full'));
  await press('微信支付');
  await seen('手机存储空间不足，请清理后再试');
  expect(calls).toEqual(['POST /pay']);
});

test('a wallet that is not installed leaves the way to the other one', async () => {
  await open({ money: 5 });
  refuseWallet = '请先安装微信';
  await press('微信支付');
  await seen('请先安装微信');
  await press('确定');
  refuseWallet = '';
  await press('支付宝');
  await expect.poll(() => calls).toContain('aliPay');
});

test('no wallet opens once the sheet was left', async () => {
  await open({ money: 5 });
  let answer = (_: object) => {};
  createOrder = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  await press('微信支付');
  await seen('支付中');
  await press('返回');
  answer({ tarvelo_order_no: 'T1' });
  await expect.poll(isOpen).toBe(false);
  expect(calls).toEqual(['POST /pay']);
});
