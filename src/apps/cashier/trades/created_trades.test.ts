import AsyncStorage from '@react-native-async-storage/async-storage';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { changeAppState } from '#host/browser/app_state.ts';
import { playHost } from '#host/testing.tsx';
import { openMiniApps } from '#shell/open_mini_apps.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import { Audio } from '#shell/services/audio.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { Toast } from '#shell/services/toast.ts';
import { signInAs } from '#shell/testing.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { journal } from '#store/journal.ts';
import { createdTrades } from './created_trades';
import { newPayment, PayAction, type PayStates } from './payments';
import { seconds, wait } from './testing';

interface Paid {
  no: string;
  amount: number;
}

const lost = { message: '网络不给力', isUnknown: true };
const offline = { ...lost, isOffline: true };

/** A platform that charges the buyer's code at once, and a phone that may hear nothing of it. */
function playPlatform(letter = 'T') {
  const platform = {
    charged: [] as string[],
    /** Those whose number the phone has got. */
    answered: new Set<string>(),
    paid: [] as Paid[],
    open: new Map<string, string>(),
    asked: [] as string[],
    isDown: false,
    answers: true,
    /** The phone has no network when it charges a code; a first attempt of its own may have arrived. */
    isOffline: false,
    arrives: false,
    /** Seconds until a charge is paid, and until it is answered. */
    takes: 0,
    answersAfter: 1,
    refuses: false,
  };
  const history = async () => {
    if (platform.isDown) throw lost;
    return platform.paid;
  };
  const told: string[] = [];
  const part = createdTrades<object, Paid, string[] | undefined>({
    name: 'test',
    async create({ amount, authCode }) {
      const no = `${letter}${platform.charged.length + platform.open.size + 1}`;
      if (!authCode) {
        platform.open.set(no, 'WAIT_BUYER_PAY');
        return { tradeNo: no, qrCode: no };
      }
      if (platform.isOffline && !platform.arrives) throw offline;
      platform.charged.push(authCode);
      if (platform.takes < 1000) {
        void wait(platform.takes).then(() => platform.paid.push({ no, amount }));
      }
      if (platform.isOffline) throw offline;
      await wait(platform.answersAfter);
      if (platform.refuses) throw { message: '余额不足', isUnknown: false };
      if (!platform.answers) throw lost;
      platform.answered.add(no);
      return { tradeNo: no };
    },
    lost: {
      before: () =>
        history().then(
          (all) => all.map(({ no }) => no),
          () => undefined,
        ),
      async find({ amount, before }) {
        const found = (await history()).find(
          ({ no, ...one }) =>
            one.amount === amount && !before?.includes(no) && !platform.answered.has(no),
        );
        return found ?? null;
      },
    },
    async ask({ tradeNo, amount }) {
      platform.asked.push(tradeNo);
      if (platform.isDown) throw lost;
      return { no: tradeNo, amount };
    },
    cancel: async () => ({}),
    stateOf: ({ no }) =>
      platform.open.get(no) ??
      (platform.paid.some((one) => one.no === no) ? 'TRADE_SUCCESS' : undefined),
    say: (ending) => void told.push(ending),
  });
  return { platform, part, told };
}

function openApp(part: ReturnType<typeof createdTrades>) {
  const store = createMiniAppStore(part);
  store.dispatch(PayAction.recallTrades());
  const collect = (amount: number, authCode?: string) => {
    const payment = newPayment();
    const collection = { kind: 'test', scene: 'pay', order: {}, amount, authCode };
    store.dispatch(PayAction.createTrade(payment, collection));
    return payment;
  };
  const states = () =>
    (store.getState().pay as PayStates).payments.map(({ amount, state }) => [amount, state]);
  return { store, collect, states };
}

beforeEach(() => {
  signInAs('anna');
  vi.useFakeTimers();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test("a buyer's code is charged once, whatever the cashier does after its answer got lost", async () => {
  const { platform, part } = playPlatform();
  const { store, collect, states } = openApp(part);
  platform.answers = false;
  platform.takes = 1000;
  store.dispatch(PayAction.leavePayment(collect(100, 'first')));
  await seconds(20);
  expect(states()).toEqual([[100, 'CREATING']]);
  platform.answers = true;
  platform.takes = 0;
  collect(200, 'second');
  await seconds(300);
  expect(platform.charged).toEqual(['first', 'second']);
  expect(states()).toEqual([
    [100, 'PRECREATE_FAIL'],
    [200, 'TRADE_SUCCESS'],
  ]);
});

test('a charge that was refused though it has come is told as paid', async () => {
  const { platform, part, told } = playPlatform();
  const { collect, states } = openApp(part);
  platform.refuses = true;
  collect(100, 'code');
  await seconds(5);
  expect(states()).toEqual([[100, 'TRADE_SUCCESS']]);
  expect(told).toEqual(['paid']);
});

test('a charge whose answer got lost is found among what was paid since', async () => {
  const { platform, part, told } = playPlatform();
  const { collect, states } = openApp(part);
  platform.paid.push({ no: 'T0', amount: 100 });
  platform.answers = false;
  platform.takes = 30;
  collect(100, 'code');
  await seconds(25);
  expect(states()).toEqual([[100, 'CREATING']]);
  await seconds(10);
  expect(states()).toEqual([[100, 'TRADE_SUCCESS']]);
  expect(told).toEqual(['paid']);
});

test('who had no network for a second hears at once that nothing was charged, and scans again', async () => {
  const { platform, part, told } = playPlatform();
  const { store, collect, states } = openApp(part);
  platform.isOffline = true;
  platform.isDown = true;
  const first = collect(100, 'first');
  await seconds(10);
  // Until it can be looked for nobody knows.
  expect(states()).toEqual([[100, 'CREATING']]);
  platform.isOffline = false;
  platform.isDown = false;
  await seconds(4);
  expect(states()).toEqual([[100, 'PRECREATE_FAIL']]);
  store.dispatch(PayAction.leavePayment(first));
  collect(100, 'second');
  await seconds(300);
  expect(platform.charged).toEqual(['second']);
  expect(states()).toEqual([[100, 'TRADE_SUCCESS']]);
  expect(told).toEqual(['failed', 'paid']);
});

test('a charge that has arrived without network is told, also if the buyer confirms it during the next scan', async () => {
  vi.spyOn(Scanner, 'scan').mockImplementation(() => wait(20).then(() => 'again'));
  const confirm = vi.spyOn(Notification, 'confirm').mockResolvedValue(false);
  const { platform, part, told } = playPlatform();
  const { store, collect, states } = openApp(part);
  Object.assign(platform, { isOffline: true, arrives: true, takes: 20 });
  collect(100, 'code');
  await seconds(5);
  expect(states()).toEqual([[100, 'PRECREATE_FAIL']]);
  store.dispatch(PayAction.scanCode({ kind: 'test', scene: 'pay', order: {}, amount: 100 }));
  await seconds(25);
  expect(states()).toEqual([[100, 'TRADE_SUCCESS']]);
  expect(told).toEqual(['failed', 'paid']);
  expect(confirm).toHaveBeenCalledOnce();
});

test('a code is charged also while the history can’t be reached, and looked for until it can', async () => {
  const { platform, part } = playPlatform();
  const { collect, states } = openApp(part);
  platform.isDown = true;
  platform.answers = false;
  collect(100, 'code');
  await seconds(300);
  expect(platform.charged).toEqual(['code']);
  expect(states()).toEqual([[100, 'CREATING']]);
  platform.isDown = false;
  await seconds(4);
  expect(states()).toEqual([[100, 'TRADE_SUCCESS']]);
});

test('what a buyer of another cashier app has paid during a scan is told before anything is charged', async () => {
  vi.spyOn(Scanner, 'scan').mockImplementation(() => wait(5).then(() => 'code'));
  const confirm = vi.spyOn(Notification, 'confirm').mockResolvedValue(false);
  const { store } = openApp(playPlatform().part);
  const collection = { scene: 'pay', order: {}, amount: 100 };
  store.dispatch(PayAction.createTrade('other', { ...collection, kind: 'other' }));
  store.dispatch(PayAction.scanCode({ ...collection, kind: 'test' }));
  store.dispatch(PayAction.endTrade('other', 'TRADE_SUCCESS', null));
  await seconds(10);
  expect(confirm).toHaveBeenCalledOnce();
});

test('what was paid during a scan that is given up is told again: nobody has seen it', async () => {
  openMiniApps.push({});
  onTestFinished(() => void openMiniApps.pop());
  vi.spyOn(Scanner, 'scan').mockImplementation(() => wait(20).then(() => Promise.reject('取消了')));
  const news = vi.spyOn(Toast, 'info');
  const { platform, part } = playPlatform();
  const { store, collect } = openApp(part);
  store.dispatch(PayAction.leavePayment(collect(100)));
  store.dispatch(PayAction.leavePayment(collect(200)));
  await seconds(1);
  store.dispatch(PayAction.scanCode({ kind: 'test', scene: 'pay', order: {}, amount: 300 }));
  platform.open.set('T1', 'TRADE_SUCCESS');
  await seconds(10);
  news.mockClear();
  await seconds(15);
  expect(news.mock.calls.map(([text]) => text)).toEqual([
    expect.stringMatching(/之前的¥1.00收款成功/),
  ]);
});

test('a code that was left is asked after seldom, but at once where somebody wants to know', async () => {
  const { platform, part } = playPlatform();
  const { store, collect, states } = openApp(part);
  const asked = async (time: number, wish = () => {}) => {
    platform.asked.length = 0;
    wish();
    await seconds(time);
    return platform.asked.length;
  };
  const payment = collect(100);
  store.dispatch(PayAction.showPayment(payment, 100));
  await seconds(600);
  // The buyer takes his time before the open page.
  expect(await asked(60)).toBeGreaterThan(15);
  store.dispatch(PayAction.leavePayment(payment));
  expect(await asked(30)).toBeGreaterThan(7);
  await seconds(600);
  expect(await asked(600)).toBeLessThan(12);
  const wishes = [
    () => void store.dispatch(PayAction.askTrade(payment)),
    () => void store.dispatch(PayAction.showPayment(payment, 100)),
    () => {
      changeAppState('background');
      changeAppState('active');
    },
  ];
  for (const wish of wishes) {
    expect(await asked(1, wish)).toBe(1);
    store.dispatch(PayAction.leavePayment(payment));
    await seconds(900);
  }
  platform.open.set('T1', 'TRADE_SUCCESS');
  await seconds(61);
  expect(states()).toEqual([[100, 'TRADE_SUCCESS']]);
});

test("an open trade is the retailer's: a colleague hears of it, another retailer doesn't", async () => {
  const { platform, part } = playPlatform();
  const first = openApp(part);
  first.collect(100);
  await seconds(1);
  first.store.close();

  signInAs('bob', 'other');
  const other = openApp(part);
  await seconds(1);
  platform.asked.length = 0;
  await seconds(20);
  expect(platform.asked).toEqual([]);
  expect(other.states()).toEqual([]);
  other.store.close();

  signInAs('carl');
  vi.spyOn(Notification, 'alert').mockResolvedValue(true);
  const colleague = openApp(part);
  await seconds(5);
  expect(colleague.states()).toEqual([[100, 'WAIT_BUYER_PAY']]);
  platform.open.set('T1', 'TRADE_SUCCESS');
  await seconds(8);
  expect(colleague.states()).toEqual([[100, 'TRADE_SUCCESS']]);
  expect((await AsyncStorage.getAllKeys()).length).toBe(0);
});

test.each([
  [
    'knows',
    ({ store }: ReturnType<typeof openApp>, payment: string) =>
      store.dispatch(PayAction.noticePayment(payment, null)),
  ],
])(
  'what only a passing notice has told is known to the next run as well, until the cashier %s',
  async (_, know) => {
    playHost({
      answers: {
        'GET /api/unipay_backend/trade_status/R1.json': () => ({
          trade_log: { trade_no: 'R1', amount: 100 },
        }),
        'PUT /api/unipay_backend/trade/R1/refund.json': () => ({}),
      },
    });
    openMiniApps.push({});
    onTestFinished(() => void openMiniApps.pop());
    const { platform, part } = playPlatform('R');
    const first = openApp(part);
    const payment = first.collect(100);
    first.store.dispatch(PayAction.leavePayment(payment));
    await seconds(1);
    // He first asks his bank for more credit.
    vi.setSystemTime(Date.now() + 40 * 60 * 1000);
    platform.open.set('R1', 'TRADE_SUCCESS');
    await seconds(5);
    // Another buyer comes in between.
    first.store.dispatch(PayAction.showPayment(first.collect(200), 200));
    await seconds(1);
    platform.open.set('R2', 'TRADE_SUCCESS');
    await seconds(20);
    first.store.close();

    const spoken = vi.spyOn(Audio, 'speak');
    const next = openApp(part);
    await seconds(5);
    expect(next.store.getState().pay.payments).toMatchObject([
      { payment, noticedAt: expect.any(Number) },
    ]);
    // The buyer who stands there by now may owe the same.
    expect(spoken).not.toHaveBeenCalled();
    void know(next, payment);
    await seconds(5);
    expect(await journal('open-trade/test', presentRetailer()).list()).toEqual([]);
  },
);

test('another cashier app takes a charge that was found, and told in passing, for paid', async () => {
  openMiniApps.push({});
  onTestFinished(() => void openMiniApps.pop());
  const { platform, part } = playPlatform();
  const { store, collect } = openApp(part);
  platform.answers = false;
  store.dispatch(PayAction.leavePayment(collect(100, 'code')));
  await seconds(20);
  const other = openApp(part);
  await seconds(5);
  expect(other.states()).toEqual([[100, 'TRADE_SUCCESS']]);
});

test('what another cashier app has heard is told by the next run, should the phone end this one before it has heard it', async () => {
  openMiniApps.push({});
  onTestFinished(() => void openMiniApps.pop());
  const { platform, part } = playPlatform();
  const { store, collect } = openApp(part);
  store.dispatch(PayAction.leavePayment(collect(100)));
  await seconds(1);
  const other = openApp(part);
  // They ask by turns.
  const asked = async (times: number) => {
    while (platform.asked.length < times) await seconds(0.5);
  };
  await asked(3);
  platform.open.set('T1', 'TRADE_SUCCESS');
  await asked(4);
  platform.isDown = true;
  await seconds(10);
  const news = vi.spyOn(Toast, 'info');
  store.close();
  other.store.close();
  openApp(part);
  await seconds(1);
  platform.isDown = false;
  await seconds(5);
  expect(news).toHaveBeenCalledExactlyOnceWith(
    expect.stringMatching(/之前的¥1.00收款成功/),
    ...[expect.anything(), expect.anything()],
  );
});

test('what was paid while nobody looked is told by the next run as well, should the phone end this one', async () => {
  const { platform, part } = playPlatform();
  const first = openApp(part);
  first.collect(100);
  await seconds(1);
  changeAppState('background');
  platform.open.set('T1', 'TRADE_SUCCESS');
  await seconds(20);
  expect(first.states()).toEqual([[100, 'TRADE_SUCCESS']]);
  first.store.close();

  const next = openApp(part);
  await seconds(5);
  changeAppState('active');
  await seconds(5);
  expect(next.states()).toEqual([[100, 'TRADE_SUCCESS']]);
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
});

test('who has read that it was paid isn’t told again by the next run, though he put the phone away at once', async () => {
  const { platform, part } = playPlatform();
  const first = openApp(part);
  const payment = first.collect(100);
  first.store.dispatch(PayAction.showPayment(payment, 100));
  await seconds(1);
  platform.open.set('T1', 'TRADE_SUCCESS');
  while (first.states()[0]![1] !== 'TRADE_SUCCESS') await seconds(0.5);
  first.store.dispatch(PayAction.leavePayment(payment));
  changeAppState('background');
  await seconds(10);
  first.store.close();

  changeAppState('active');
  const next = openApp(part);
  await seconds(5);
  expect(next.states()).toEqual([]);
});

test('what a dialog has told that nobody has read is told by the next run as well', async () => {
  const { platform, part } = playPlatform();
  const first = openApp(part);
  first.store.dispatch(PayAction.leavePayment(first.collect(100)));
  await seconds(1);
  const alert = vi.spyOn(Notification, 'alert').mockReturnValue(new Promise(() => {}));
  platform.open.set('T1', 'TRADE_SUCCESS');
  await seconds(20);
  expect(alert).toHaveBeenCalledOnce();
  first.store.close();

  alert.mockResolvedValue(true);
  openApp(part);
  await seconds(10);
  expect(alert).toHaveBeenCalledTimes(2);
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
});

test('a charge that was answered while another retailer was signed in is told once its own is back', async () => {
  const { platform, part, told } = playPlatform();
  const { collect } = openApp(part);
  Object.assign(platform, { answersAfter: 10, refuses: true });
  collect(100, 'code');
  await seconds(2);
  signInAs('bob', 'other');
  await seconds(20);
  expect(told).toEqual([]);
  signInAs('anna');
  await seconds(5);
  expect(told).toEqual(['paid']);
});

test.each([
  ['paid', true, 'TRADE_SUCCESS', '之前的1元, 收款成功'],
  ['refused', false, 'PRECREATE_FAIL', '之前的1元, 收款失败'],
])(
  'a colleague who signs in while a charge has no answer yet hears that it is %s',
  async (_, isPaid, state, news) => {
    const spoken = vi.spyOn(Audio, 'speak').mockImplementation(() => {});
    const { platform, part } = playPlatform();
    const first = openApp(part);
    platform.answersAfter = 10;
    platform.takes = isPaid ? 20 : 1000;
    platform.refuses = !isPaid;
    first.collect(100, 'code');
    await seconds(2);
    first.store.close();
    signInAs('carl');
    const colleague = openApp(part);
    await seconds(5);
    expect(colleague.states()).toEqual([[100, 'CREATING']]);
    await seconds(30);
    expect(colleague.states()).toEqual([[100, state]]);
    expect(spoken.mock.calls).toEqual([[news]]);
  },
);

test('another cashier app that opens during a charge learns how it has ended, and tells nothing', async () => {
  const { platform, part, told } = playPlatform();
  const first = openApp(part);
  platform.answersAfter = 10;
  first.collect(100, 'code');
  await seconds(2);
  const other = openApp(part);
  await seconds(5);
  expect(other.states()).toEqual([[100, 'CREATING']]);
  await seconds(20);
  expect([first.states(), other.states()]).toEqual([
    [[100, 'TRADE_SUCCESS']],
    [[100, 'TRADE_SUCCESS']],
  ]);
  expect(told).toEqual(['paid']);
});

test('a charge of yesterday that nobody can find holds up nobody, and is kept', async () => {
  const { platform, part, told } = playPlatform();
  const charge = { payment: 'old', amount: 100, kind: 'test', scene: 'pay', order: {} };
  const kept = journal('open-trade/test', presentRetailer());
  await kept.hold('old', { ...charge, at: Date.now() - 25 * 3600 * 1000 });
  platform.isDown = true;
  const { states } = openApp(part);
  await seconds(5);
  expect(states()).toEqual([[100, 'PRECREATE_FAIL']]);
  expect(told).toEqual([]);
  expect(await kept.find('old')).toMatchObject(charge);
});
