import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';
import { newPayment, PayAction, type PayStates } from '#apps/cashier/trades/payments.ts';
import { seconds, wait } from '#apps/cashier/trades/testing.ts';
import { chance } from '#host/backend/chance.ts';
import { presentOwner, presentRetailer } from '#shell/present_launch.ts';
import { Audio } from '#shell/services/audio.ts';
import { Http } from '#shell/services/http.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { journal } from '#store/journal.ts';
import { order as orderSlice } from './order_form';
import { BIG_ORDER } from './pay_ways';
import { paymentsPart } from './payments';

type Luck = ReturnType<typeof chance>;

/** A back-end behind a network that loses requests and answers. It pays in all the ways. */
function playBackend(seed: string, luck: Luck) {
  const trades: Record<string, any>[] = [];
  const network = { loss: 0.2 };
  const travel = async (mayBeOffline = false) => {
    await wait(luck.next() * 3);
    if (luck.next() >= network.loss) return;
    const isOffline = mayBeOffline && luck.next() < 0.5;
    await wait(isOffline ? 0 : 8);
    throw { message: '网络不给力', isUnknown: true, isOffline };
  };
  const paid = () => trades.filter(({ state }) => state === 'TRADE_SUCCESS');
  async function create(request: Record<string, unknown>) {
    const trade = {
      ...request,
      trade_no: `${seed}${trades.length}`,
      payment: { pay_code: 'code' },
    };
    const made = { ...trade, state: 'WAIT_BUYER_PAY', trade_at: dayjs().format() };
    trades.push(made);
    if (!request.auth_code) return made;
    if (luck.next() < 0.2) {
      // The buyer takes his time, and the request is over before.
      void wait(luck.between(30, 100)).then(() => (made.state = 'TRADE_SUCCESS'));
      await wait(15);
      throw { message: '网络不给力', isUnknown: true };
    }
    await wait(luck.next() * 12);
    made.state = luck.next() < 0.2 ? 'TRADE_FAILED' : 'TRADE_SUCCESS';
    if (made.state === 'TRADE_FAILED') throw { message: '余额不足' };
    return made;
  }
  async function answer(path: string, body: any) {
    if (path.endsWith('/pay.json')) return create(body);
    if (path.includes('staff_trades')) {
      const records = paid();
      return { records: records.reverse(), total: records.length };
    }
    const trade = trades.find(({ trade_no }) => path.includes(`/${trade_no}/`))!;
    if (trade.state === 'WAIT_BUYER_PAY' && luck.next() < 0.2) trade.state = 'TRADE_SUCCESS';
    return trade;
  }
  vi.spyOn(Http, 'requestJson').mockImplementation(async (path, _, body): Promise<any> => {
    await travel(true);
    const given = structuredClone(await answer(path, body));
    await travel();
    return given;
  });
  return { paid, network };
}

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test.each(['one', 'two', 'ten'])(
  'each payment is told once, whatever gets lost and however often the program ends: %s',
  async (seed) => {
    vi.useFakeTimers();
    vi.spyOn(Audio, 'speak').mockImplementation(() => {});
    const luck = chance(`big orders ${seed}`);
    const { paid, network } = playBackend(seed, luck);
    const told = new Map<string, string>();
    /** Each run of the program knows only what the phone has kept. */
    async function start(run: number) {
      const address = new URL(`./payments.ts?${seed}${run}`, import.meta.url).href;
      const { paymentsPart } = await import(/* @vite-ignore */ address);
      const store = createMiniAppStore({ reducers: { order: orderSlice }, parts: [paymentsPart] });
      store.subscribe(() => {
        for (const one of (store.getState().pay as PayStates).payments) {
          if (one.state !== 'TRADE_SUCCESS') continue;
          told.set(one.payment, (one.trade as { trade_no: string }).trade_no);
        }
      });
      store.dispatch(PayAction.recallTrades());
      await seconds(1);
      return store;
    }

    let store = await start(0);
    for (let press = 1; press < 120; press++) {
      const [member_mobile, amount] = [luck.pick(['13900000001', '13900000002']), 1000];
      const collection = {
        ...{ kind: BIG_ORDER, scene: 'uniPay', amount, order: { member_mobile, amount } },
        // Otherwise the buyer scans a code.
        authCode: luck.next() < 0.8 ? String(press) : undefined,
      };
      store.dispatch(PayAction.createTrade(newPayment(), collection));
      await seconds(luck.between(1, 40));
      if (luck.next() > 0.15) continue;
      store.close();
      store = await start(press);
    }
    network.loss = 0;
    await seconds(600);
    const numbers = [...told.values()];
    expect(numbers.sort()).toEqual(
      paid()
        .map(({ trade_no }) => trade_no)
        .sort(),
    );
    expect(numbers.length).toBeGreaterThan(50);
    store.close();
  },
);

test('a payment booked late is told although another charge has taken the later one for its own', async () => {
  vi.useFakeTimers();
  vi.spyOn(Audio, 'speak').mockImplementation(() => {});
  const order = { member_mobile: '13900000001', amount: 1000 };
  const sent = { first: Date.now() - 90_000, second: Date.now() - 10_000 };
  const trades = journal('open-trade/big-order', presentRetailer());
  for (const [payment, at] of Object.entries(sent)) {
    const charge = { payment, at, order, amount: 1000, kind: BIG_ORDER, scene: 'uniPay' };
    // Nobody knows what was paid before.
    await trades.hold(payment, { ...charge, before: { owner: presentOwner() } });
  }
  const booked = (payment: keyof typeof sent) => ({
    ...{ ...order, trade_no: payment, state: 'TRADE_SUCCESS' },
    trade_at: new Date(sent[payment]).toISOString(),
  });
  const records = [booked('second')];
  vi.spyOn(Http, 'requestJson').mockImplementation(async () => ({ records, total: 1 }) as any);
  const store = createMiniAppStore({ reducers: { order: orderSlice }, parts: [paymentsPart] });
  const states = () => (store.getState().pay as PayStates).payments.map(({ state }) => state);
  store.dispatch(PayAction.recallTrades());
  await seconds(10);
  expect(states()).toEqual(['TRADE_SUCCESS', 'CREATING']);
  records.push(booked('first'));
  await seconds(10);
  expect(states()).toEqual(['TRADE_SUCCESS', 'TRADE_SUCCESS']);
  store.close();
});
