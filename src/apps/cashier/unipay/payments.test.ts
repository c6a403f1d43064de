import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { isOpen, newPayment, PayAction, type PayStates } from '#apps/cashier/trades/payments.ts';
import { seconds, wait } from '#apps/cashier/trades/testing.ts';
import { chance } from '#host/backend/chance.ts';
import { Settings } from '#settings.ts';
import { yuanToFen } from '#shell/common/money.ts';
import { Audio } from '#shell/services/audio.ts';
import { Http } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { journal } from '#store/journal.ts';
import { CashierAction, cashier } from './store/cashier';
import type { TradeAnswer } from './store/cashier_api';
import type { CashierIdentity } from './store/signed_request';
import { TILL, tillPart } from './store/till';

/** What the platform knows of a trade: `new` until the buyer is asked for the money. */
interface Trade {
  authCode: string;
  totalFee: number;
  state: 'new' | 'asked' | 'paid' | 'refused' | 'cancelled';
  charges: number;
  expires: number;
}

/** A payment platform behind a network that delays, reorders and loses requests and answers. */
function playPlatform(seed: string) {
  const luck = chance(seed);
  const isLucky = (share: number) => luck.next() < share;
  const trades = new Map<string, Trade>();
  const answers = {
    'trade_no.json': ({ auth_code, total_fee }: any) => {
      if (isLucky(0.05)) return { code: 'FAILED', msg: '门店未开通' };
      const trade_no = `T${trades.size + 1}`;
      trades.set(trade_no, {
        authCode: auth_code,
        totalFee: total_fee,
        state: 'new',
        charges: 0,
        expires: Date.now() + 90_000,
      });
      return { code: 'SUCCESS', trade_no };
    },
    'pay.json': ({ trade_no }: any) => {
      const trade = trades.get(trade_no)!;
      trade.charges++;
      if (trade.state === 'new') trade.state = luck.pick(['paid', 'asked', 'asked', 'refused']);
      return statusOf(trade);
    },
    'status.json': ({ trade_no }: any) => {
      const trade = trades.get(trade_no)!;
      const isWaiting = trade.state === 'new' || trade.state === 'asked';
      if (isWaiting && Date.now() > trade.expires) trade.state = 'refused';
      if (trade.state === 'asked' && isLucky(0.15)) {
        trade.state = luck.pick(['paid', 'paid', 'refused']);
      }
      return isLucky(0.05) ? null : statusOf(trade);
    },
    'cancel.json': ({ trade_no }: any) => {
      const trade = trades.get(trade_no)!;
      if (trade.state === 'asked' && isLucky(0.3)) trade.state = 'paid';
      if (trade.state === 'paid') return { code: 'FAILED', msg: '用户已付款' };
      trade.state = 'cancelled';
      return { code: 'SUCCESS' };
    },
  };
  const statusOf = ({ state, totalFee }: Trade) => {
    if (state === 'paid') return { code: 'SUCCESS', pay_type: 'WX', total_fee: totalFee };
    if (state === 'asked' || state === 'new') return { code: 'FAILED', sub_code: 'PAYING' };
    return { code: 'FAILED', sub_code: 'CLOSED', msg: '交易已关闭' };
  };
  const network = { delay: 4, loss: 0.15 };
  vi.spyOn(Http, 'requestJson').mockImplementation(async (address, _, body) => {
    const path = address.split('/').at(-1) as keyof typeof answers;
    await wait(luck.next() * network.delay);
    if (isLucky(network.loss)) {
      const isOffline = isLucky(0.5);
      // The phone may have sent it before, and then once more by itself.
      if (isOffline && isLucky(0.3)) answers[path](body);
      await wait(isOffline ? 0 : 10);
      throw { message: '网络不给力', isUnknown: true, isOffline };
    }
    const answer = answers[path](body);
    await wait(luck.next() * network.delay);
    if (isLucky(network.loss)) {
      await wait(10);
      throw { message: '网络不给力', isUnknown: true };
    }
    return answer as any;
  });
  return { trades, luck, isLucky, network };
}

const identity = { shop_code: 'S001' } as CashierIdentity;

function openTill() {
  const store = createMiniAppStore({ reducers: { cashier }, parts: [tillPart] });
  // As the page of the payment does.
  store.router.open = (_: unknown, { collection }: any = {}) =>
    void store.dispatch(PayAction.createTrade(newPayment(), collection));
  store.dispatch(PayAction.recallTrades());
  const type = (amount: string) => {
    store.dispatch(CashierAction.typeKey('action', 'clear'));
    for (const key of amount) store.dispatch(CashierAction.typeKey('number', key));
  };
  const scan = (amount = yuanToFen(store.getState().cashier.displayText)) =>
    store.dispatch(PayAction.scanCode({ kind: TILL, order: identity, amount, scene: 'pay' }));
  const display = () => store.getState().cashier.displayText as string;
  /** The payment that was started last. */
  const present = () => (store.getState().pay as PayStates).payments.at(-1)!;
  return { store, type, scan, display, present };
}

beforeEach(() => {
  Settings.cashierKey = 'KEY';
  vi.useFakeTimers();
  vi.spyOn(Notification, 'alert').mockResolvedValue(true);
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test('whatever happens to requests, answers and presses, the till says what the platform says', async () => {
  const spoken = vi.spyOn(Audio, 'speak').mockImplementation(() => {});
  const { trades, luck, isLucky, network } = playPlatform('till');
  vi.spyOn(Notification, 'confirm').mockResolvedValue(true);
  const { store, type, scan, present } = openTill();
  let buyers = 0;
  vi.spyOn(Scanner, 'scan').mockImplementation(async () => {
    const code = `1${++buyers}`;
    await wait(luck.next() * 3);
    if (isLucky(0.1)) throw '取消了';
    return code;
  });

  const faults: object[] = [];
  store.subscribe(() => {
    for (const payment of (store.getState().pay as PayStates<unknown, TradeAnswer>).payments) {
      const { state, tradeNo, amount, trade: answer } = payment;
      const trade = trades.get(tradeNo ?? '');
      const isTrue = {
        CREATING: true,
        WAIT_BUYER_PAY: true,
        CANCELING: true,
        TRADE_SUCCESS: trade?.state === 'paid' && answer?.total_fee === amount,
        CANCELED: trade?.state === 'cancelled',
        TRADE_CLOSED: false,
        TRADE_FAILED: trade?.state === 'refused' || trade?.state === 'cancelled',
        // Without a trade number nothing was charged.
        PRECREATE_FAIL: !trade || trade.state === 'cancelled',
      };
      const isOwnAmount = !trade || trade.totalFee === amount;
      if (!isTrue[state] || !isOwnAmount) faults.push({ shown: payment, trade: { ...trade } });
    }
  });

  for (let press = 0; press < 1000; press++) {
    const last = present();
    const isRetry = last?.state === 'TRADE_FAILED' && isLucky(0.5);
    if (!isRetry) type(String(luck.between(1, 99999) / 100));
    const pressKey = () => scan(isRetry ? last.amount : undefined);
    pressKey();
    if (isLucky(0.2)) pressKey();
    await seconds(luck.between(3, 20));
    if (isLucky(0.3) && last) store.dispatch(PayAction.cancelPay(last.payment));
    const now = present();
    if (now && (Date.now() - now.at >= 30_000 || isLucky(0.3))) {
      store.dispatch(PayAction.cancelPay(now.payment));
      store.dispatch(PayAction.cancelPay(now.payment));
    }
    if (now && isLucky(0.2)) store.dispatch(PayAction.askTrade(now.payment));
    if (now && isLucky(0.2)) store.dispatch(PayAction.leavePayment(now.payment));
    await seconds(luck.between(0, 25));
  }

  network.loss = 0;
  await seconds(600);
  expect(faults).toEqual([]);
  expect((store.getState().pay as PayStates).payments.filter(isOpen)).toEqual([]);
  const all = [...trades.values()];
  expect(all.length).toBeGreaterThan(500);
  expect(all.filter(({ charges }) => charges > 1)).toEqual([]);
  expect(new Set(all.map(({ authCode }) => authCode)).size).toBe(all.length);
  // Each payment that came was told, also those that the cashier had left.
  const successes = spoken.mock.calls.filter(([text]) => /收款成功|收款, /.test(text));
  expect(successes.length).toBe(all.filter(({ state }) => state === 'paid').length);
});

type Answer = object | 'lost' | 'offline';

/** A platform that gives these answers, by request or by request and trade, the last one again and again. */
function script(answers: Record<string, Answer[]>) {
  const asked: string[] = [];
  vi.spyOn(Http, 'requestJson').mockImplementation(async (address, _, body: any) => {
    const path = address.split('/').at(-1)!.replace('.json', '');
    asked.push(path);
    await wait(0.1);
    const left = answers[`${path} ${body.trade_no}`] ?? answers[path]!;
    const answer = left.length > 1 ? left.shift()! : left[0]!;
    if (typeof answer === 'string') {
      throw { message: '网络不给力', isUnknown: true, isOffline: answer === 'offline' };
    }
    if ('status' in answer) throw answer;
    return answer as any;
  });
  return asked;
}

const number = { code: 'SUCCESS', trade_no: 'T1' };
const paid = { code: 'SUCCESS', pay_type: 'ALI', total_fee: 1250 };
const asking = { code: 'FAILED', sub_code: 'PAYING' };
const busy = { code: 'FAILED', msg: '系统繁忙' };
const refused = { code: 'FAILED', sub_code: 'LIMIT', msg: '超出限额' };

async function collect() {
  const spoken = vi.spyOn(Audio, 'speak').mockImplementation(() => {});
  vi.spyOn(Scanner, 'scan').mockResolvedValue('134567890123456789');
  const till = openTill();
  till.type('12.5');
  till.scan();
  await seconds(1);
  return { ...till, lastSpoken: () => spoken.mock.lastCall?.[0] };
}

test.each<[string, Record<string, Answer[]>, object, string]>([
  ['paid at once', { pay: [paid] }, { state: 'TRADE_SUCCESS' }, '支付宝收款, 12.5元'],
  [
    'paid after some questions, of which one has failed',
    { pay: [asking], status: [asking, {}, busy, paid] },
    { state: 'TRADE_SUCCESS' },
    '支付宝收款, 12.5元',
  ],
  [
    'paid, with every second answer lost',
    { pay: ['lost'], status: ['lost', asking, 'lost', paid] },
    { state: 'TRADE_SUCCESS' },
    '支付宝收款, 12.5元',
  ],
  [
    'refused: the amount is still to be collected',
    { pay: [refused], status: [refused] },
    { state: 'TRADE_FAILED', error: '超出限额' },
    '收款失败',
  ],
  [
    'paid, though the charge was called failed before it had reached the platform',
    { pay: [busy], status: ['lost', asking, paid] },
    { state: 'TRADE_SUCCESS', error: null },
    '支付宝收款, 12.5元',
  ],
  [
    'no network: nobody was asked for the money, though the platform waits for it',
    { pay: ['offline'], status: ['offline', asking], cancel: ['offline', { code: 'SUCCESS' }] },
    { state: 'PRECREATE_FAIL', error: '网络刚刚断开，没有收款' },
    '收款失败',
  ],
  [
    'paid, though the phone had no network: it had arrived',
    { pay: ['offline'], status: [asking, paid], cancel: [{ code: 'FAILED', msg: '用户已付款' }] },
    { state: 'TRADE_SUCCESS', error: null },
    '支付宝收款, 12.5元',
  ],
  [
    'no network, and no cancel either: the buyer may be asked for the money',
    { pay: ['offline'], status: [asking], cancel: [busy] },
    { state: 'WAIT_BUYER_PAY', error: null },
    '请扫描付款码',
  ],
  [
    'no trade number: nothing was charged',
    { trade_no: ['lost'] },
    { state: 'PRECREATE_FAIL', error: '网络不给力', tradeNo: null },
    '收款失败',
  ],
])('%s', async (_, answers, expected, spoken) => {
  script({ trade_no: [number], ...answers });
  const { present, display, lastSpoken } = await collect();
  await seconds(15);
  expect(present()).toMatchObject(expected);
  // What wasn't paid is still to be collected.
  expect(display()).toBe(present().state === 'TRADE_SUCCESS' ? '' : '12.5');
  expect(lastSpoken()).toBe(spoken);
});

test('a payment request that was turned down says why, while the platform is asked on', async () => {
  const closed = { code: 'FAILED', sub_code: 'CLOSED' };
  script({
    trade_no: [number],
    pay: [{ status: 422, message: '付款码已过期' }],
    status: [{}, asking, closed],
  });
  const { present } = await collect();
  await seconds(1);
  expect(present()).toMatchObject({ state: 'CREATING', error: '付款码已过期' });
  await seconds(4);
  expect(present()).toMatchObject({ state: 'WAIT_BUYER_PAY', error: '付款码已过期' });
  await seconds(6);
  expect(present()).toMatchObject({ state: 'TRADE_FAILED', error: '付款码已过期' });
});

test('a refused charge of which the platform knows nothing leaves the cashier a way on', async () => {
  script({ trade_no: [number], pay: [refused], status: [busy] });
  const { present } = await collect();
  await seconds(60);
  expect(present()).toMatchObject({ state: 'CREATING', error: '超出限额' });
  await seconds(90);
  expect(present()).toMatchObject({ state: 'TRADE_FAILED', error: '超出限额' });
});

test('a refused cancel leaves the payment open', async () => {
  const asked = script({
    trade_no: [number],
    pay: [asking],
    status: [asking],
    cancel: [{ code: 'FAILED', msg: '系统繁忙' }, { code: 'SUCCESS' }],
  });
  const { store, present, lastSpoken } = await collect();
  const { payment } = present();
  store.dispatch(PayAction.cancelPay(payment));
  store.dispatch(PayAction.cancelPay(payment));
  await seconds(2);
  expect(present()).toMatchObject({
    state: 'WAIT_BUYER_PAY',
    error: '取消交易失败：系统繁忙',
  });
  expect(lastSpoken()).toBe('取消交易失败');
  expect(asked.filter((path) => path === 'cancel')).toHaveLength(1);

  store.dispatch(PayAction.cancelPay(payment));
  await seconds(2);
  expect(present().state).toBe('CANCELED');
  const count = asked.length;
  await seconds(20);
  expect(asked).toHaveLength(count);
});

test.each<[string, Answer, Answer, object, string]>([
  [
    'the buyer has just paid',
    { code: 'FAILED', msg: '用户已付款' },
    paid,
    { state: 'TRADE_SUCCESS' },
    '支付宝收款, 12.5元',
  ],
  [
    'only the answer got lost',
    'lost',
    refused,
    { state: 'TRADE_FAILED', error: '超出限额' },
    '收款失败',
  ],
])(
  'a cancel without success tells what became of the trade: %s',
  async (_, answer, status, expected, spoken) => {
    script({ trade_no: [number], pay: ['lost'], status: ['lost'] });
    const { store, present, lastSpoken } = await collect();
    // Nobody has said that the buyer is being asked.
    expect(present().state).toBe('CREATING');
    script({ status: [status], cancel: [answer] });
    store.dispatch(PayAction.cancelPay(present().payment));
    await seconds(2);
    expect(present()).toMatchObject(expected);
    expect(lastSpoken()).toBe(spoken);
    expect(Audio.speak).not.toHaveBeenCalledWith('取消交易失败');
  },
);

const cancelled = { code: 'FAILED', sub_code: 'CLOSED', msg: '交易已撤销' };

test.each<[string, Answer[], number, object, string]>([
  [
    'it arrives a moment later',
    [asking, 'lost', cancelled],
    8,
    { state: 'TRADE_FAILED', error: '交易已撤销' },
    '收款失败',
  ],
  [
    'nobody can say',
    [asking, 'lost'],
    8,
    { state: 'WAIT_BUYER_PAY', error: '没有收到取消结果，请核对后再试' },
    '没有收到取消结果',
  ],
  [
    'it is known later',
    ['lost', 'lost', 'lost', 'lost', paid],
    20,
    { state: 'TRADE_SUCCESS', error: null },
    '支付宝收款, 12.5元',
  ],
])(
  'a cancel whose answer got lost is no failed one: %s',
  async (_, status, later, expected, spoken) => {
    script({ trade_no: [number], pay: [asking], status: [asking] });
    const { store, present, lastSpoken } = await collect();
    script({ status, cancel: ['lost'] });
    store.dispatch(PayAction.cancelPay(present().payment));
    await seconds(2);
    expect(present()).toMatchObject({ state: 'CANCELING', error: null });
    await seconds(later);
    expect(present()).toMatchObject(expected);
    expect(lastSpoken()).toBe(spoken);
    expect(Audio.speak).not.toHaveBeenCalledWith('取消交易失败');
  },
);

test('the next buyer has a payment of his own, and the cashier hears of both', async () => {
  script({
    trade_no: [number, { code: 'SUCCESS', trade_no: 'T2' }],
    pay: [asking],
    'status T1': [asking, asking, asking, paid],
    'status T2': [asking],
  });
  const { store, scan, present, display, lastSpoken } = await collect();
  // Nobody has cleared the display.
  store.dispatch(CashierAction.typeKey('number', '8'));
  scan();
  await seconds(12);
  expect(lastSpoken()).toBe('之前的12.5元, 收款成功');
  expect(present()).toMatchObject({ tradeNo: 'T2', state: 'WAIT_BUYER_PAY' });
  expect(display()).toBe('8');
});

test.each([
  [false, 1250, 1],
  [true, 1250, 2],
  // The first one may have been typed wrongly.
  [false, 12500, 1],
])(
  'what is paid while the next code is scanned is told before that is charged: %s %i',
  async (isWanted, amount, trades) => {
    const asked = script({
      trade_no: [number, { code: 'SUCCESS', trade_no: 'T2' }],
      pay: [asking],
      'status T1': [asking, asking, paid],
      'status T2': [asking],
    });
    const { scan } = await collect();
    vi.spyOn(Scanner, 'scan').mockImplementation(() => wait(20).then(() => '134567890123456780'));
    const confirm = vi.spyOn(Notification, 'confirm').mockResolvedValue(isWanted);
    scan(amount);
    await seconds(25);
    expect(confirm.mock.calls).toMatchObject([
      [{ message: expect.stringContaining('¥12.50已收款成功') }],
    ]);
    expect(asked.filter((path) => path === 'trade_no')).toHaveLength(trades);
  },
);

/** As an earlier run of the program has left it. */
const leaveOpen = (tradeNo: string, amount: number) =>
  journal('open-trade/till').remember(tradeNo, {
    ...{ payment: tradeNo, tradeNo, amount, at: Date.now() },
    ...{ kind: TILL, order: identity, scene: 'pay' },
  });

test('after a restart the till says what became of the open payments', async () => {
  await leaveOpen('E1', 6600);
  // By an earlier version.
  const left = { tradeNo: 'E2', totalFee: 1250, identity, at: Date.now() };
  await journal('open-trade/till').remember('E2', left);
  script({ 'status E1': ['lost', asking, paid], 'status E2': [refused] });
  const spoken = vi.spyOn(Audio, 'speak').mockImplementation(() => {});
  openTill();
  await seconds(15);
  expect(spoken.mock.calls.flat().sort()).toEqual([
    '之前的12.5元, 收款失败',
    '之前的66元, 收款成功',
  ]);
  expect(await journal('open-trade/till').list()).toEqual([]);
});

test('a payment is followed to its end, also when the next cashier has signed in', async () => {
  script({ trade_no: [number], pay: [asking], status: [asking, asking, paid] });
  const { store, present, lastSpoken } = await collect();
  store.dispatch(PayAction.leavePayment(present().payment));
  store.close();
  await seconds(10);
  expect(lastSpoken()).toBe('之前的12.5元, 收款成功');
});
