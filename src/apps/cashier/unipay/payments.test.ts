/*
 * Checks how the cashier store takes a payment from typed keys to a spoken result, with fake
 * timers in place of real time and mocks for the network, the scanner and the voice. One long
 * random run plays against simulated trades and compares the store with them after each change.
 * The other tests script the answers per request path with `playAnswers` and look at the store at
 * chosen seconds. The mocked platform has to be in place before the scan, because opening the
 * payment page starts the requests. `openTill` replaces the router, so no screen is drawn.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { markPageOpen } from '#apps/cashier/shared/announce_result.ts';
import { seededRandom } from '#host/backend/random.ts';
import { Settings } from '#settings.ts';
import { Audio } from '#shell/services/audio.ts';
import { Http } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { CashierAction, type CashierState, isOpen, type Payment } from './store/cashier';
import { cashierPart } from './store/cashier_part';
import type { CashierIdentity } from './store/signed_request';
import { type Answer, advanceSeconds, playAnswers, wait } from './testing';

/** A trade on the platform. It is `new` until the buyer is charged, and `waiting` until the buyer has confirmed. */
interface Trade {
  authCode: string;
  totalFee: number;
  state: 'new' | 'waiting' | 'paid' | 'refused' | 'cancelled';
  /** How often the buyer's code was charged. */
  charges: number;
  /** After this time the platform refuses the payment. */
  expires: number;
}

/** Simulates a payment platform and a network that delays, reorders and loses requests and answers. */
function playPlatform(seed: string) {
  // The platform, the network, the scanner and the test loop all draw from this one generator. One
  // more draw anywhere shifts every later decision of the run.
  const random = seededRandom(seed);
  const happens = (probability: number) => random.next() < probability;
  const trades = new Map<string, Trade>();
  const answers = {
    'trade_no.json': ({ auth_code, total_fee }: any) => {
      // Fails before a trade exists, so the payment ends without a trade number.
      if (happens(0.05)) return { code: 'FAILED', msg: '门店未开通' };
      // Trades are never removed from the map, so the size gives unique numbers: T1, T2 and so on.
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
      // Counted before the state is looked at, so a repeated charge shows even when it changes
      // nothing. The long test relies on this count.
      trade.charges++;
      // Listing `waiting` twice makes it the most frequent outcome. A trade that was cancelled
      // before the charge arrived stays cancelled.
      if (trade.state === 'new')
        trade.state = random.pick(['paid', 'waiting', 'waiting', 'refused']);
      // The state has already changed here, so this error can hide a charge that went through.
      return happens(0.05) ? { code: 'FAILED', msg: '系统繁忙' } : statusOf(trade);
    },
    'status.json': ({ trade_no }: any) => {
      const trade = trades.get(trade_no)!;
      // A `new` trade counts as well, because the request that should charge it may have been
      // lost.
      const isWaiting = trade.state === 'new' || trade.state === 'waiting';
      // Expiry takes effect only when the status is asked for. It comes before the buyer's
      // confirmation below, so a trade past its 90 seconds cannot become paid in the same request.
      if (isWaiting && Date.now() > trade.expires) trade.state = 'refused';
      if (trade.state === 'waiting' && happens(0.15)) {
        trade.state = random.pick(['paid', 'paid', 'refused']);
      }
      // Sometimes the answer is empty, which says nothing about the trade.
      return happens(0.05) ? null : statusOf(trade);
    },
    'cancel.json': ({ trade_no }: any) => {
      const trade = trades.get(trade_no)!;
      // The buyer may confirm just before the cancel arrives. The next line then refuses the
      // cancel, and the trade stays paid.
      if (trade.state === 'waiting' && happens(0.3)) trade.state = 'paid';
      if (trade.state === 'paid') return { code: 'FAILED', msg: '用户已付款' };
      // A refused or already cancelled trade gets here too, so repeating a cancel succeeds again.
      trade.state = 'cancelled';
      return { code: 'SUCCESS' };
    },
  };
  // Refused and cancelled trades give the same answer, so the store cannot tell them apart by
  // status. The handlers above may use this constant because they run only after it is set.
  const statusOf = ({ state, totalFee }: Trade) => {
    if (state === 'paid') return { code: 'SUCCESS', pay_type: 'WX', total_fee: totalFee };
    if (state === 'waiting' || state === 'new') return { code: 'FAILED', sub_code: 'PAYING' };
    return { code: 'FAILED', sub_code: 'CLOSED', msg: '交易已关闭' };
  };
  // An object, so that a test can change the loss while the mock is in use. The delay is drawn
  // separately for each direction, so a later request or answer can overtake an earlier one.
  const network = { delay: 4, loss: 0.15 };
  vi.spyOn(Http, 'requestJson').mockImplementation(async (address, _, body) => {
    // The last part of the address picks the handler, for example `pay.json`.
    const path = address.split('/').at(-1) as keyof typeof answers;
    await wait(random.next() * network.delay);
    // A request lost here does not reach the platform, apart from the offline case below.
    if (happens(network.loss)) {
      const isOffline = happens(0.5);
      // The phone repeats a failed request by itself. If the last attempt is offline, an earlier one may have arrived.
      if (isOffline && happens(0.3)) answers[path](body);
      // Being offline fails at once, while any other loss is noticed only after a long wait, like
      // a timeout.
      await wait(isOffline ? 0 : 10);
      throw { message: '网络不给力', isOutcomeUnknown: true, isOffline };
    }
    // The handler runs between the two delays, so when the answer is lost below, the trade has
    // changed all the same.
    const answer = answers[path](body);
    await wait(random.next() * network.delay);
    if (happens(network.loss)) {
      await wait(10);
      throw { message: '网络不给力', isOutcomeUnknown: true };
    }
    return answer as any;
  });
  return { trades, random, happens, network };
}

const identity = { shop_code: 'S001' } as CashierIdentity;

/**
 * Opens a cashier with a store of its own. Calling it again after closing the first store plays a
 * restart of the app.
 */
function openTill() {
  const store = createMiniAppStore(cashierPart);
  const state = (): CashierState => store.getState().cashier;
  const closePage: Record<string, () => void> = {};
  let pages = 0;
  // Stands in for the payment page, which starts the payment when it opens. `closePage` closes the page.
  store.router.open = (_: unknown, { scanned, earlierId }: any = {}) => {
    // A page for an earlier payment keeps that payment's id. Otherwise the ids count up: P1, P2
    // and so on.
    const id = earlierId ?? `P${++pages}`;
    closePage[id] = markPageOpen(id);
    // Without scanned data the page is only marked as open, and no payment starts.
    if (scanned) store.dispatch(CashierAction.pay({ ...scanned, id, identity }));
  };
  const type = (amount: string) => {
    for (const key of amount) store.dispatch(CashierAction.typeKey('number', key));
  };
  // Without `totalFee` the typed amount is collected. A retry passes the amount in fen instead and
  // types nothing.
  const scan = (totalFee?: number) => store.dispatch(CashierAction.scanAuthCode(totalFee));
  // The result is undefined before the first payment, although the type hides this. The long test
  // therefore checks it before use.
  const latestPayment = () => state().payments.at(-1)!;
  /** Presses the cancel button twice, if the page shows it. */
  const cancel = ({ id, canCancel, tradeNo, state }: Payment) => {
    // These values are read once, so the second press is still dispatched after the first has set
    // the state to CANCELING. The store has to cope with it.
    if (!canCancel || !tradeNo || state === 'CANCELING') return;
    store.dispatch(CashierAction.cancel(id));
    store.dispatch(CashierAction.cancel(id));
  };
  return { store, state, type, scan, latestPayment, cancel, closePage };
}

beforeEach(() => {
  // Set before each test, because the last test empties the key and restoring the mocks does not
  // bring it back.
  Settings.cashierKey = 'KEY';
  // Replaces the clock too, so the expiry of the simulated trades follows the advanced time.
  vi.useFakeTimers();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test("the cashier always shows the platform's result, even if requests and answers get lost", async () => {
  const spoken = vi.spyOn(Audio, 'speak').mockImplementation(() => {});
  const { trades, random, happens, network } = playPlatform('till');
  // Agrees to every question, so a warning about an open payment of the same amount does not stop
  // the run.
  vi.spyOn(Notification, 'confirm').mockResolvedValue(true);
  const { store, state, type, scan, latestPayment, cancel, closePage } = openTill();
  let buyers = 0;
  vi.spyOn(Scanner, 'scan').mockImplementation(async () => {
    // Each scan gets a code of its own, even if it is given up below. The check at the end can
    // therefore find a code that was used for two trades.
    const code = `1${++buyers}`;
    await wait(random.next() * 3);
    if (happens(0.1)) throw '取消了';
    return code;
  });

  // Mismatches are gathered and compared at the end, so a failing run shows all of them with their
  // trades.
  const faults: object[] = [];
  // Looks at every payment after each change, not just the latest one, because late answers may
  // concern earlier buyers.
  store.subscribe(() => {
    for (const payment of state().payments) {
      const { tradeNo, totalFee, result } = payment;
      const trade = trades.get(tradeNo ?? '');
      /** Whether the trade agrees with each state that the payment may show. */
      const isTrue = {
        PAYING: true,
        CONFIRMING: true,
        CANCELING: true,
        SUCCESS: trade?.state === 'paid' && result?.total_fee === totalFee,
        CANCELED: trade?.state === 'cancelled',
        // Without a trade nothing was charged.
        FAIL: !trade || trade.state === 'refused' || trade.state === 'cancelled',
      };
      // Checked apart from the state, since PAYING, CONFIRMING and CANCELING agree with any trade
      // and would hide a wrong amount.
      const isSameAmount = !trade || trade.totalFee === totalFee;
      // The trade is copied because the platform goes on changing the same object.
      if (!isTrue[payment.state] || !isSameAmount) faults.push({ payment, trade: { ...trade } });
    }
  });

  for (let press = 0; press < 1000; press++) {
    const earlier = latestPayment();
    // In the first round there is no earlier payment, hence the optional access.
    const isRetry = earlier?.state === 'FAIL' && happens(0.5);
    // The random number is in fen and is typed in yuan: 1250 becomes the keys "12.5".
    if (!isRetry) type(String(random.between(1, 99999) / 100));
    const pressCollect = () => scan(isRetry ? earlier.totalFee : undefined);
    pressCollect();
    // A second press follows without any time passing, like a double tap.
    if (happens(0.2)) pressCollect();
    await advanceSeconds(random.between(3, 40));
    // The payment is looked up again, because `earlier` was read before the time advanced and may
    // show an old state.
    if (earlier && happens(0.3)) cancel(state().payments.find(({ id }) => id === earlier.id)!);
    if (latestPayment() && happens(0.5)) cancel(latestPayment());
    // The payment goes on after its page closes, and its end is then announced as that of an
    // earlier payment.
    if (latestPayment() && happens(0.2)) closePage[latestPayment().id]!();
    await advanceSeconds(random.between(0, 25));
  }

  // From here on nothing gets lost, and 600 seconds are far more than the 90 after which a trade
  // expires. Every open payment should thus reach an end.
  network.loss = 0;
  await advanceSeconds(600);
  expect(faults).toEqual([]);
  expect(state().payments.filter(isOpen)).toEqual([]);
  const allTrades = [...trades.values()];
  // Guards the checks around it, which would also pass if hardly any trade had been made.
  expect(allTrades.length).toBeGreaterThan(500);
  expect(allTrades.filter(({ charges }) => charges > 1)).toEqual([]);
  expect(new Set(allTrades.map(({ authCode }) => authCode)).size).toBe(allTrades.length);
  // Every successful payment was announced: "微信收款, 5元" on its page, or "之前的5元, 收款成功" if the page was left.
  const successes = spoken.mock.calls.filter(([text]) => /收款成功|收款, /.test(text));
  // Comparing the counts catches a payment that was announced twice as well as one that was never
  // announced.
  expect(successes.length).toBe(allTrades.filter(({ state }) => state === 'paid').length);
});

const tradeNumber = { code: 'SUCCESS', trade_no: 'T1' };
/**
 * 1250 fen are the 12.5 yuan that `collect` types.
 */
const paid = { code: 'SUCCESS', pay_type: 'ALI', total_fee: 1250 };
const waiting = { code: 'FAILED', sub_code: 'PAYING' };
/**
 * Without a `sub_code` the answer speaks of the request and not of the trade. As a status answer
 * it must not end the payment.
 */
const failedRequest = { code: 'FAILED', msg: '系统繁忙' };
/**
 * The `sub_code` marks a refusal of the trade itself, so the payment fails with this message.
 */
const refused = { code: 'FAILED', sub_code: 'LIMIT', msg: '超出限额' };
/**
 * Has no `sub_code` either, so the trade may still be open. The cases below cancel it before the
 * payment counts as failed.
 */
const expiredCode = { code: 'FAILED', msg: '付款码已过期' };
const closed = { code: 'FAILED', sub_code: 'CLOSED', msg: '交易已关闭' };
const cancelled = { code: 'SUCCESS' };
const refusedCancel = { code: 'FAILED', msg: '用户已付款' };

/**
 * Types 12.5, scans and lets one second pass, in which the trade number and the charge are
 * requested. Callers have to set up the platform's answers first.
 */
async function collect() {
  const spoken = vi.spyOn(Audio, 'speak').mockImplementation(() => {});
  vi.spyOn(Scanner, 'scan').mockResolvedValue('134567890123456789');
  const till = openTill();
  till.type('12.5');
  till.scan();
  await advanceSeconds(1);
  // Reads the spy at the time of the call, and gives undefined if nothing has been spoken.
  return { ...till, lastSpoken: () => spoken.mock.lastCall?.[0] };
}

// Each row holds a name, the answers per path, the fields expected in the payment and the last
// spoken text. In the second row the answer has no amount, so the 1250 in the result must come
// from the payment itself.
test.each<[string, Record<string, Answer[]>, object, string]>([
  ['paid at once', { pay: [paid] }, { state: 'SUCCESS' }, '支付宝收款, 12.5元'],
  [
    'paid, but the answer names no amount',
    { pay: [{ code: 'SUCCESS', pay_type: 'ALI' }] },
    { result: { total_fee: 1250 } },
    '支付宝收款, 12.5元',
  ],
  [
    'paid, although one status answer is empty and another one is an error',
    { pay: [waiting], status: [waiting, {}, failedRequest, paid] },
    { state: 'SUCCESS' },
    '支付宝收款, 12.5元',
  ],
  [
    'paid, although several answers get lost',
    { pay: ['lost'], status: ['lost', waiting, 'lost', paid] },
    { state: 'SUCCESS' },
    '支付宝收款, 12.5元',
  ],
  ['refused', { pay: [refused] }, { state: 'FAIL', error: '超出限额' }, '收款失败'],
  [
    'no trade number: nothing was charged',
    { trade_no: ['lost'] },
    { state: 'FAIL', error: '网络不给力', tradeNo: null },
    '收款失败',
  ],
  [
    'no network: the trade is cancelled before another code can be scanned',
    { pay: ['offline'], cancel: ['offline', cancelled] },
    { state: 'FAIL', error: '网络不给力' },
    '收款失败',
  ],
  [
    'no network, but the charge had arrived: the cancel is refused, and the payment is followed',
    { pay: ['offline'], cancel: [refusedCancel], status: [waiting, paid] },
    { state: 'SUCCESS' },
    '支付宝收款, 12.5元',
  ],
  [
    'the request to charge the buyer was refused: the trade is cancelled',
    { pay: [{ status: 422, message: '付款码已过期' }], cancel: [cancelled] },
    { state: 'FAIL', error: '付款码已过期' },
    '收款失败',
  ],
  [
    "the buyer's code has expired: the trade is cancelled",
    { pay: [expiredCode], cancel: ['lost', cancelled] },
    { state: 'FAIL', error: '付款码已过期' },
    '收款失败',
  ],
])('a payment: %s', async (_, answers, expected, spoken) => {
  // The row's answers come last, so a row can replace the trade number, as the one with the lost
  // `trade_no` does.
  const requestedPaths = playAnswers({ trade_no: [tradeNumber], ...answers });
  const { latestPayment, state, lastSpoken } = await collect();
  await advanceSeconds(15);
  expect(latestPayment()).toMatchObject(expected);
  expect(lastSpoken()).toBe(spoken);
  // The typed amount is cleared once the payment has ended, whether it succeeded or failed.
  expect(state().displayText).toBe('');
  // A lost answer must not lead to a second charge, since the first may have gone through. The
  // limit is not exactly one, because without a trade number no charge is sent.
  expect(requestedPaths.filter((path) => path === 'pay').length).toBeLessThan(2);
  // No more requests are sent.
  const count = requestedPaths.length;
  // Status requests have to stop with the payment, or finished payments would keep polling.
  await advanceSeconds(10);
  expect(requestedPaths).toHaveLength(count);
});

test('if a refused charge cannot be cancelled, the page says why, and the payment is followed', async () => {
  playAnswers({
    trade_no: [tradeNumber],
    pay: [expiredCode],
    cancel: [refusedCancel],
    status: [waiting, paid],
  });
  const { latestPayment, lastSpoken } = await collect();
  await advanceSeconds(1);
  // The error is that of the charge, not that of the refused cancel, which would be 用户已付款.
  expect(latestPayment()).toMatchObject({ state: 'CONFIRMING', error: '付款码已过期' });
  // No failure is announced yet, because the trade may still be paid, as it is a few seconds
  // later.
  expect(lastSpoken()).toBe('请扫描付款码');
  await advanceSeconds(4);
  expect(latestPayment().state).toBe('SUCCESS');
});

test('a payment can be cancelled after half of its countdown', async () => {
  playAnswers({ trade_no: [tradeNumber], pay: [waiting], status: [waiting], cancel: [cancelled] });
  const { latestPayment, cancel, lastSpoken } = await collect();
  await advanceSeconds(29);
  // At 31 the payment cannot be cancelled yet; one second later, at 30, it can.
  expect(latestPayment()).toMatchObject({ state: 'CONFIRMING', timer: 31, canCancel: false });
  await advanceSeconds(1);
  expect(latestPayment()).toMatchObject({ timer: 30, canCancel: true });
  cancel(latestPayment());
  // The state changes at once, but CANCELED has to wait for the platform's answer.
  expect(latestPayment().state).toBe('CANCELING');
  await advanceSeconds(1);
  expect(latestPayment().state).toBe('CANCELED');
  expect(lastSpoken()).toBe('交易已取消');
});

// Each row holds a name, the answer to the cancel, the status answer after it, the fields expected
// in the payment and the last spoken text. A lost cancel sets no error and announces nothing,
// because its outcome is unknown.
test.each<[string, Answer, Answer, object, string]>([
  [
    'refused, because the buyer has just paid',
    refusedCancel,
    paid,
    { state: 'SUCCESS' },
    '支付宝收款, 12.5元',
  ],
  ['refused', failedRequest, waiting, { state: 'CONFIRMING', error: '系统繁忙' }, '取消交易失败'],
  ['lost', 'lost', waiting, { state: 'CONFIRMING', error: '' }, '请扫描付款码'],
  ['lost, but the trade was cancelled', 'lost', closed, { state: 'FAIL' }, '收款失败'],
])(
  'after a failed cancel the trade is still followed: %s',
  async (_, answer, status, expected, spoken) => {
    // Kept in a variable because the test swaps lists while the payment runs, and later requests
    // have to see the new ones.
    const answers = {
      trade_no: [tradeNumber],
      pay: [waiting],
      status: [waiting as Answer],
      cancel: [answer],
    };
    playAnswers(answers);
    const { latestPayment, cancel, lastSpoken } = await collect();
    // Takes the countdown to the point where `canCancel` is set. Before that the helper would do
    // nothing.
    await advanceSeconds(30);
    // Swapped before the cancel, so the first status request after it already gets the new answer.
    answers.status = [status];
    cancel(latestPayment());
    await advanceSeconds(4);
    expect(latestPayment()).toMatchObject(expected);
    expect(lastSpoken()).toBe(spoken);
    // Rows that have ended stop here. In the others a failed cancel must not block the next one.
    if (latestPayment().state !== 'CONFIRMING') return;
    answers.cancel = [cancelled];
    cancel(latestPayment());
    await advanceSeconds(1);
    expect(latestPayment().state).toBe('CANCELED');
  },
);

test('the payment of an earlier buyer is announced while the next buyer pays', async () => {
  playAnswers({
    trade_no: [tradeNumber, { code: 'SUCCESS', trade_no: 'T2' }],
    pay: [waiting],
    'status T1': [waiting, waiting, waiting, paid],
    'status T2': [waiting],
  });
  const { type, scan, state, latestPayment, closePage, lastSpoken } = await collect();
  // The page is closed while the payment is open, so its end is announced with 之前的.
  closePage[latestPayment().id]!();
  expect(state().displayText).toBe('12.5');
  // The first key after a scan starts a new amount.
  type('8');
  expect(state().displayText).toBe('8');
  scan();
  await advanceSeconds(1);
  // This amount is typed before the first payment ends, and that end must not clear it from the
  // display.
  type('99');
  await advanceSeconds(12);
  expect(lastSpoken()).toBe('之前的12.5元, 收款成功');
  expect(state()).toMatchObject({
    displayText: '99',
    payments: [{ state: 'SUCCESS' }, { tradeNo: 'T2', totalFee: 800, state: 'CONFIRMING' }],
  });
});

test('the same amount is collected again only after a warning that the first payment is open', async () => {
  const answers = {
    trade_no: [tradeNumber],
    pay: [waiting as Answer],
    status: [waiting as Answer],
  };
  playAnswers(answers);
  const { type, scan, state, latestPayment } = await collect();
  const confirm = vi.spyOn(Notification, 'confirm').mockResolvedValue(false);
  // Nothing is typed, since the display still holds 12.5 while the first payment is open.
  scan();
  await advanceSeconds(1);
  expect(confirm.mock.lastCall).toMatchObject([{ message: '之前的¥12.50还在收款中' }]);
  // Answering no to the warning starts no second payment.
  expect(state().payments).toHaveLength(1);
  confirm.mockResolvedValue(true);
  scan();
  await advanceSeconds(1);
  expect(state().payments).toHaveLength(2);
  answers.status = [paid];
  await advanceSeconds(4);
  expect(latestPayment().state).toBe('SUCCESS');
  type('12.5');
  scan();
  await advanceSeconds(1);
  // Still two calls: once the earlier payments are paid, the same amount brings no warning.
  expect(confirm).toHaveBeenCalledTimes(2);
  expect(state().payments).toHaveLength(3);
});

test('after a restart open payments are followed, and their end is announced once', async () => {
  const answers = { trade_no: [tradeNumber], pay: [waiting], status: [waiting as Answer] };
  playAnswers(answers);
  const { store, latestPayment, closePage } = await collect();
  closePage[latestPayment().id]!();
  // The next till has a new store, so whatever it knows about the payment was kept outside this
  // one.
  store.close();
  const reopened = openTill();
  await advanceSeconds(1);
  // The countdown does not resume after a restart. It stands at 0, and the payment can be
  // cancelled at once.
  expect(reopened.latestPayment()).toMatchObject({
    totalFee: 1250,
    state: 'CONFIRMING',
    timer: 0,
    canCancel: true,
  });
  answers.status = [paid];
  await advanceSeconds(4);
  // Compares everything that was spoken in both tills, so a repeated prompt or result would fail
  // here.
  expect(vi.mocked(Audio.speak).mock.calls.flat()).toEqual([
    '请扫描付款码',
    '之前的12.5元, 收款成功',
  ]);
  reopened.store.close();
  const third = openTill();
  await advanceSeconds(5);
  // A finished payment does not return after another restart, so it cannot be announced again.
  expect(third.state().payments).toEqual([]);
});

test('without the signing key nothing is charged', async () => {
  const requestedPaths = playAnswers({});
  // Emptied before `collect`, which starts the payment.
  Settings.cashierKey = '';
  const { latestPayment } = await collect();
  expect(latestPayment()).toMatchObject({ state: 'FAIL', error: '收银密钥未设置，无法收款' });
  // Not even a trade number is requested, so the missing key is noticed before anything is sent.
  expect(requestedPaths).toEqual([]);
});
