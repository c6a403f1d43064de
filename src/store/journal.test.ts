/*
 * Runs the journal against AsyncStorage, with spies making single storage calls fail and raw keys
 * written by hand where an entry must lie under another key form. The owner is part of each key,
 * so a test signs in before it calls `journal`. The journal module keeps its fallback entries,
 * removed keys and sweep flag in memory for the whole run, so these outlive a single test, while
 * mocks and fake clocks are undone after each one.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { presentOwner, presentRetailer } from '#shell/present_launch.ts';
import { signInAs } from '#shell/testing.ts';
import { digest, journal } from './journal';

beforeEach(() => {
  signInAs('何嘉怡');
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

/**
 * Only `setItem` fails, so reading and removing still work as usual.
 */
const full = () => vi.spyOn(AsyncStorage, 'setItem').mockRejectedValue(new Error('full'));
/**
 * Covers keys as well as values, because an id could show up in either. An empty storage gives
 * `[]`.
 */
const texts = async () =>
  JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));

test('a storage that can’t be read is none without entries', async () => {
  await journal('order').remember('6', { total: 66 });
  // The entry exists, so resolving with undefined here would wrongly tell the caller that nothing
  // was sent.
  vi.spyOn(AsyncStorage, 'multiGet').mockRejectedValue(new Error('locked'));
  await expect(journal('order').find('6')).rejects.toMatchObject({
    message: expect.stringMatching(/无法读取/),
  });
  await expect(journal('order').list()).rejects.toMatchObject({
    message: expect.stringMatching(/无法读取/),
  });
});

test('a full storage leaves the earlier entry, and takes no new one', async () => {
  const orders = journal('order');
  await orders.remember('6', { total: 66 });
  full();
  // `setItem` rejects before the journal touches its memory, so the 66 still stands.
  await expect(orders.remember('6', { total: 77 })).rejects.toMatchObject({
    message: expect.stringMatching(/空间不足/),
  });
  await expect(orders.remember('7', { total: 77 })).rejects.toMatchObject({
    message: expect.stringMatching(/空间不足/),
  });
  expect(await orders.list()).toEqual([{ total: 66 }]);
  // Unlike `remember`, `hold` falls back to memory, and `list` joins those keys with the stored
  // ones.
  await orders.hold('7', { total: 77 });
  expect(await orders.list()).toEqual([{ total: 66 }, { total: 77 }]);
  // Takes the entry out of the module's memory, which would otherwise carry it into later tests.
  await orders.forget('7');
});

test('what is forgotten doesn’t come back when the storage won’t let it go', async () => {
  const orders = journal('order');
  await orders.remember('6', { total: 66 });
  // `forget` first tries `multiRemove`, then overwrites with `multiSet`. With both failing, the
  // null in memory must hide the stored text.
  for (const name of ['multiRemove', 'removeItem', 'multiSet'] as const) {
    vi.spyOn(AsyncStorage, name).mockRejectedValue(new Error('locked'));
  }
  await orders.forget('6');
  expect(await orders.find('6')).toBeUndefined();
  expect(await orders.list()).toEqual([]);
});

test('what belongs to the retailer is there for a colleague, and for no other retailer', async () => {
  await journal('order', presentRetailer()).remember('6', { total: 66 });
  // A function, so that the owner is worked out anew after each sign-in.
  const found = () => journal('order', presentRetailer()).find('6');
  signInAs('王海燕');
  expect(await found()).toEqual({ total: 66 });
  signInAs('王海燕', '禾贝二店');
  expect(await found()).toBeUndefined();
});

test('what an earlier version kept under a user is found where it is his retailer’s by now', async () => {
  const order = { total: 66 };
  // The id itself contains `]/`, so the owner must be cut off at the first `]/` after the user,
  // not at a later one.
  await AsyncStorage.setItem('order/["velora","HB",7]/["a]/b",5]', JSON.stringify(order));
  // Must stay untouched: the comma after the code keeps `"HB"` from matching `"HB2"`.
  await AsyncStorage.setItem('order/["velora","HB2",7]/6', JSON.stringify(order));
  signInAs(8, 'HB');
  const orders = journal('order', presentRetailer());
  expect(await orders.find('6')).toBeUndefined();
  expect(await orders.find(['a]/b', 5])).toEqual(order);
  await orders.forget(['a]/b', 5]);
  expect(await orders.list()).toEqual([]);
  // The entry that was moved is gone under both its keys, which leaves the one of HB2.
  expect(await AsyncStorage.getAllKeys()).toHaveLength(1);
});

test('no number can be read in the storage; what an earlier version kept is found and removed', async () => {
  const card = '330106199001011234';
  const payments = journal('payment');
  await payments.remember([card, 500], { at: 1 });
  expect(await texts()).not.toContain(card);
  await AsyncStorage.clear();

  await AsyncStorage.setItem(`payment/${presentOwner()}/["${card}",500]`, '{"total":5}');
  expect(await payments.find([card, 500])).toEqual({ total: 5 });
  const [entry] = await payments.list();
  // Forgets by the entry itself: reading it noted the key under which it stands.
  await payments.forget(entry);
  expect(await texts()).toBe('[]');
});

test('what was done with a record is known whether its id comes as a number or as a text', async () => {
  const orders = journal('order');
  await orders.remember([7, 'approve'], { total: 66 });
  expect(await orders.find(['7', 'approve'])).toEqual({ total: 66 });
  await orders.forget(['7', 'approve']);
  expect(await orders.list()).toEqual([]);

  // The digest of the id with 8 as a number, whereas the journal now writes under the digest with
  // "8".
  const former = `order/${presentOwner()}/#${digest([8, 'approve'])}`;
  await AsyncStorage.setItem(former, '{"total":5}');
  expect(await orders.find([8, 'approve'])).toEqual({ total: 5 });
  // Writing also drops the former key, or the list would show both 5 and 6.
  await orders.remember([8, 'approve'], { total: 6 });
  expect(await orders.list()).toEqual([{ total: 6 }]);
});

test('what is a month old is removed, also that of others', async () => {
  const old = { at: Date.now() - 31 * 24 * 3600 * 1000 };
  await AsyncStorage.setItem('visit/["velora","HB",7]/13800000000', JSON.stringify(old));
  await AsyncStorage.setItem('cart/own', JSON.stringify(old));
  // The sweep runs once per loaded module, so a random query loads a fresh copy that hasn't swept
  // yet.
  const { journal: restarted } = await import(
    /* @vite-ignore */ new URL(`./journal.ts?${Math.random()}`, import.meta.url).href
  );
  await restarted('order').remember('6', { at: Date.now() });
  const others = async () =>
    (await AsyncStorage.getAllKeys()).filter((key) => !key.startsWith('order'));
  // Polls because `remember` doesn't wait for the sweep. `cart/own` is just as old but has two
  // parts, and only keys with more are swept.
  await expect.poll(others).toEqual(['cart/own']);
});

test.each(['at', 'sentAt'])(
  'a clock that was set back doesn’t make an entry younger than it is (%s)',
  async (time) => {
    vi.useFakeTimers({ toFake: ['Date'] });
    const now = Date.now();
    await journal('order').remember('6', { [time]: now + 5 * 3600 * 1000 });
    expect(await journal('order').find('6')).toEqual({ [time]: now });
    // The first read stored the corrected time. Had it only returned it, this read would give `now
    // + 60_000`.
    vi.setSystemTime(now + 60_000);
    expect(await journal('order').find('6')).toEqual({ [time]: now });
  },
);

test('a note counts no longer than it was made for', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const notes = journal('order', undefined, 60_000);
  await notes.remember('6', { at: Date.now() });
  expect(await notes.find('6')).toBeDefined();
  // One millisecond past the limit: at exactly 60,000 the note would still count.
  vi.setSystemTime(Date.now() + 60_001);
  expect(await notes.find('6')).toBeUndefined();
});
