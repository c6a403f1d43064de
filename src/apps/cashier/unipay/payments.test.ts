import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { chance } from '../../../../host/backend/chance';
import { Settings } from '../../../settings';
import { Audio } from '../../../shell/services/audio';
import { Http } from '../../../shell/services/http';
import { Scanner } from '../../../shell/services/scanner';
import { createMiniAppStore } from '../../../store/create_store';
import type { CashierIdentity } from '../signed_request';
import { CashierAction, type cashier, isOpen } from './store/cashier';
import { paymentsPart } from './store/payments';

/** What the platform knows of a trade: `new` until the buyer is asked for the money. */
interface Trade {
  authCode: string;
  totalFee: number;
  state: 'new' | 'asked' | 'paid' | 'refused' | 'cancelled';
  charges: number;
  expires: number;
}

/** The runner's own way waits for the browser after each timer, which takes minutes here. */
async function seconds(count: number) {
  for (let step = 0; step < 2 * count; step++) {
    vi.advanceTimersByTime(500);
    for (let turn = 0; turn < 25; turn++) await null;
  }
}
const wait = (count: number) => new Promise((done) => setTimeout(done, count * 1000));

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
      await wait(10);
      throw { message: '网络不给力' };
    }
    const answer = answers[path](body);
    await wait(luck.next() * network.delay);
    if (isLucky(network.loss)) {
      await wait(10);
      throw { message: '网络不给力' };
    }
    return answer as any;
  });
  return { trades, luck, isLucky, network };
}

function openTill() {
  const store = createMiniAppStore(paymentsPart);
  store.dispatch(CashierAction.signIn({ shop_code: 'S001' } as CashierIdentity));
  const type = (amount: string) => {
    store.dispatch(CashierAction.typeKey('action', 'clear'));
    for (const key of amount) store.dispatch(CashierAction.typeKey('number', key));
  };
  return { store, type, present: () => store.getState().cashier as ReturnType<typeof cashier> };
}

beforeEach(() => {
  Settings.cashierKey = 'KEY';
  vi.useFakeTimers();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test('whatever happens to requests, answers and presses, the till says what the platform says', async () => {
  const spoken = vi.spyOn(Audio, 'speak').mockImplementation(() => {});
  const { trades, luck, isLucky, network } = playPlatform('till');
  const { store, type, present } = openTill();
  let buyers = 0;
  vi.spyOn(Scanner, 'scan').mockImplementation(async () => {
    const code = `1${++buyers}`;
    await wait(luck.next() * 3);
    if (isLucky(0.1)) throw '取消了';
    return code;
  });

  const check = () => {
    const { state, tradeNo, totalFee, result, payment } = present();
    const trade = trades.get(tradeNo ?? '');
    if (trade) expect(trade.totalFee).toBe(totalFee);
    if (state === 'SUCCESS') {
      expect(trade?.state).toBe('paid');
      expect(result?.total_fee).toBe(totalFee);
    }
    if (state === 'CANCELED') expect(trade?.state).toBe('cancelled');
    if (state === 'FAIL' && trade) expect(['refused', 'cancelled']).toContain(trade.state);
    return payment;
  };
  store.subscribe(check);

  for (let press = 0; press < 1000; press++) {
    const { state, payment, totalFee } = present();
    const isRetry = state === 'FAIL' && isLucky(0.5);
    if (!isRetry) type(String(luck.between(1, 99999) / 100));
    const pressKey = () =>
      store.dispatch(CashierAction.scanAuthCode(isRetry ? totalFee : undefined));
    pressKey();
    if (isLucky(0.2)) pressKey();
    await seconds(luck.between(3, 20));
    if (isLucky(0.3) && payment) store.dispatch(CashierAction.cancel(payment));
    const now = present();
    if (now.canCancel || isLucky(0.3)) {
      if (now.payment) store.dispatch(CashierAction.cancel(now.payment));
      if (now.payment) store.dispatch(CashierAction.cancel(now.payment));
    }
    if (isLucky(0.2)) store.dispatch(CashierAction.leavePayment(now.payment!, true));
    await seconds(luck.between(0, 40));
  }

  network.loss = 0;
  await seconds(600);
  expect(isOpen(present())).toBe(false);
  const all = [...trades.values()];
  expect(all.length).toBeGreaterThan(500);
  expect(all.filter(({ charges }) => charges > 1)).toEqual([]);
  expect(new Set(all.map(({ authCode }) => authCode)).size).toBe(all.length);
  // Each payment that came was told, also those that the cashier had left.
  const successes = spoken.mock.calls.filter(([text]) => /收款成功|收款, /.test(text));
  expect(successes.length).toBe(all.filter(({ state }) => state === 'paid').length);
});
