/*
 * Checks which started payments the journal in AsyncStorage gives back: after a restart, with a
 * full or damaged storage, to colleagues, from the older key format and after their time has run
 * out. Each test has staff ids of its own, so what one test leaves behind is never the user's own
 * in another.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { afterEach, expect, test, vi } from 'vitest';
import { companyOf, type Launch } from '#shell/launch.ts';
import { type StartedPayment, startedPayments } from './started_payments';

/**
 * The organisation defaults to the same code, so two calls with different ids give colleagues.
 */
const launch = (staffId: number, org = 'HB') =>
  ({ appType: 'velora', staff: { id: staffId, org: { code: org } } }) as Launch;
/**
 * All of these share one purchase and differ only in the order number, which is the key in the
 * journal.
 */
const payment = (orderNo: string): StartedPayment => ({
  orderNo,
  purchase: 'sms_fee/1',
  amount: 500,
  channel: 'wxpay',
  startedAt: Date.now(),
});

// Without this `setItem` would go on rejecting in the tests after the one with the full storage.
afterEach(() => vi.restoreAllMocks());

/** What the next run of the program finds: its journal remembers nothing itself. */
async function restart() {
  // The random query gives the module a new address, so it is evaluated again with empty state and
  // only AsyncStorage carries anything over.
  const address = new URL(`../../store/journal.ts?${Math.random()}`, import.meta.url).href;
  const { journal } = await import(/* @vite-ignore */ address);
  // Reads the journal directly, without the filter by user, purchase and age in `startedPayments`.
  return (of: Launch): Promise<StartedPayment[]> =>
    journal('started-payment', companyOf(of)).list();
}

test('payments outlive the runtime, each with its organisation', async () => {
  const mine = startedPayments(launch(1));
  // Written at the same time, so no write may undo another. `T2/3` contains the character that
  // also separates the parts of a key.
  await Promise.all(['T1', 'T2/3', 'T4'].map((orderNo) => mine.remember(payment(orderNo))));
  await mine.forget(payment('T4'));
  const after = await restart();
  const numbers = async (of: Launch) => (await after(of)).map(({ orderNo }) => orderNo);
  expect((await numbers(launch(1))).sort()).toEqual(['T1', 'T2/3']);
  expect(await numbers(launch(1, 'HB2'))).toEqual([]);
});

test('a full storage loses no payment, and a damaged one prevents none', async () => {
  const mine = startedPayments(launch(2));
  await mine.remember(payment('T1'));
  // Leaves cut-off JSON under every key, as an interrupted write might.
  for (const key of await AsyncStorage.getAllKeys()) await AsyncStorage.setItem(key, '{"ord');
  expect(await (await restart())(launch(2))).toEqual([]);
  vi.spyOn(AsyncStorage, 'setItem').mockRejectedValue(new Error('full'));
  // Must resolve although nothing can be stored; the payment is then listed by the running program
  // alone.
  await mine.remember(payment('T2'));
  expect((await mine.list()).map(({ orderNo }) => orderNo)).toEqual(['T2']);
});

test('a colleague hears of a started payment only where he would pay for the same', async () => {
  await startedPayments(launch(4, 'HB4')).remember(payment('T9'));
  const his = startedPayments(launch(5, 'HB4'));
  expect(await his.list()).toEqual([]);
  expect(await his.list('sms_fee/2')).toEqual([]);
  expect(await his.list('sms_fee/1')).toMatchObject([{ orderNo: 'T9' }]);
});

test('what an earlier version kept is still the user’s own', async () => {
  // The older key names the user, not only the organisation. `list` moves such an entry to the
  // shared journal and adds who started it.
  const key = `started-payment/${JSON.stringify(['velora', 'HB5', 6])}/T7`;
  await AsyncStorage.setItem(key, JSON.stringify(payment('T7')));
  expect(await startedPayments(launch(6, 'HB5')).list()).toMatchObject([{ orderNo: 'T7' }]);
  expect(await startedPayments(launch(7, 'HB5')).list()).toEqual([]);
});

test('an order that nobody can pay any more is forgotten', async () => {
  const mine = startedPayments(launch(3));
  // Two days is twice the 24 hours for which `list` keeps an order.
  await mine.remember({ ...payment('T1'), startedAt: Date.now() - 2 * 24 * 3600 * 1000 });
  expect(await mine.list()).toEqual([]);
});
