/*
 * Checks that a call whose answer was lost is looked for before it is sent again, so that it isn't
 * done twice. While its outcome is open, an entry in the phone's storage keeps it, and the next
 * press asks `find` about it. An object means done, null certainly not done, undefined that it may
 * still be at work, and an error leaves the matter open. The tests press several times in a row,
 * and `run` makes a new wrapper each time, as after a restart, so the order of the presses
 * matters.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { changeAppState } from '#host/browser/app_state.ts';
import { answerAlerts } from '#host/testing.tsx';
import { presentRetailer } from '#shell/present_launch.ts';
import { signInAs } from '#shell/testing.ts';
import { digest } from './journal';
import { LONGEST_WORK, once } from './old_once';

beforeEach(() => {
  signInAs('何嘉怡');
});
// Some tests move the clock on by `LONGEST_WORK` and leave it there, which must not reach the next
// test.
afterEach(() => void vi.useRealTimers());

const lost = { message: '网络不给力', isUnknown: true };
/**
 * For errors whose wording may differ from the one thrown: only the open outcome is compared.
 */
const lostToo = { isUnknown: true };
const refused = { message: '财务已锁定' };

/** The call as a run of the program makes it; `found` is what its search for an earlier one says. */
function run(sent: object, found: object | null | undefined | 'offline') {
  const send = vi.fn(async (_: { total: number }): Promise<object> => {
    // An object with a `message` stands for an error, any other for the answer.
    if ('message' in sent) throw sent;
    return sent;
  });
  const find = vi.fn(async () => {
    if (found === 'offline') throw lost;
    return found as object | null | undefined;
  });
  const order = once({ name: 'order', send, find });
  // An error is handed back like an answer, so one `expect` fits both. The request stays the same,
  // which makes a second `run` a repetition of the first.
  return { send, find, order: () => order({ total: 66 }).catch((error) => error) };
}

test('the next run asks for what became of a lost call, and only for its own user', async () => {
  expect(await run(lost, 'offline').order()).toMatchObject({ isUnknown: true });
  // This call would succeed, but while the search fails nobody knows what became of the first one,
  // so it must not go out.
  const still = run({ id: 2 }, 'offline');
  expect(await still.order()).toMatchObject({ isUnknown: true });
  expect(still.send).not.toHaveBeenCalled();

  signInAs('王海燕');
  // The search would return { id: 1 }, yet this user has no open call, so a new one is sent.
  expect(await run({ id: 2 }, { id: 1 }).order()).toEqual({ id: 2 });

  signInAs('何嘉怡');
  const next = run({ id: 3 }, { id: 1 });
  expect(await next.order()).toEqual({ id: 1 });
  expect(next.send).not.toHaveBeenCalled();
  // What is settled is forgotten: the same once more is another.
  expect(await run({ id: 4 }, { id: 1 }).order()).toEqual({ id: 4 });
});

test('whether one that names nobody is the earlier one, only its own user is asked', async () => {
  const answers = ['再提交一份', '是', '不用了'];
  const asked = answerAlerts(() => answers.shift());
  let isDown = true;
  const withdraw = once({
    name: 'withdrawal',
    async send(_: number): Promise<object> {
      if (isDown) throw lost;
      return {};
    },
    async find(_, isHis) {
      // While the connection is down the search ends before `isHis`, so no question uses up an
      // answer.
      if (isDown) throw lost;
      return (await isHis(1, '提现')) ? {} : undefined;
    },
    // All amounts share one key, so 105 meets the open 224 although the requests differ.
    keyOf: () => 'account',
    nameOf: () => '提现',
    isNameless: true,
    ownerOf: presentRetailer,
  });
  await expect(withdraw(224)).rejects.toMatchObject(lostToo);
  isDown = false;
  signInAs('王海燕');
  await withdraw(105);
  signInAs('何嘉怡');
  await expect(withdraw(224)).rejects.toMatchObject({ isDeclined: true });
  const questions = asked.map((message) => message.split('\n').at(-1));
  // The second user is asked only whether to submit another one. The first user, back again, is
  // asked whether the withdrawal found is the earlier one, says yes, and then declines another,
  // hence `isDeclined` above.
  expect(questions).toEqual(['还要再提交一份吗？', '这是之前提交的吗？', '还要再提交一份吗？']);
});

test('what succeeds while nobody looks is known to the next run, should the phone end this one', async () => {
  changeAppState('background');
  // The answer comes in the background, where the user may not have seen it. The next run
  // therefore returns { id: 1 } instead of sending.
  expect(await run({ id: 1 }, null).order()).toEqual({ id: 1 });
  const next = run({ id: 2 }, { id: 1 });
  expect(await next.order()).toEqual({ id: 1 });
  expect(next.send).not.toHaveBeenCalled();

  await run({ id: 3 }, null).order();
  // Back in the foreground the outcome counts as seen, so the same request is a new one: { id: 4 }
  // is sent although the search would return { id: 3 }.
  changeAppState('active');
  expect(await run({ id: 4 }, { id: 3 }).order()).toEqual({ id: 4 });
});

test('a card number can’t be found out by what the phone keeps', async () => {
  const request = { id: 1, card: '6222021234567890123' };
  const send = () => Promise.reject(lost);
  const withdraw = once({
    name: 'withdrawal',
    send,
    find: async () => undefined,
    keep: ({ id }: typeof request) => ({ id }),
    keyOf: ({ id }) => id,
  });
  await expect(withdraw(request)).rejects.toMatchObject(lostToo);
  const stored = JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));
  // Without this, the next check would also pass on an empty storage.
  expect(stored).toContain('withdrawal');
  // A digest of the whole request must not be kept either, not even its first 8 characters: with
  // the `id` known, card numbers could be tried until one fits.
  expect(stored).not.toMatch(new RegExp(`${request.card}|${digest(request).slice(0, 8)}`));
});

test('what can’t be found may still be at work: it is sent again only later', async () => {
  expect(await run(lost, undefined).order()).toMatchObject({ isUnknown: true });
  const early = run({ id: 2 }, undefined);
  expect(await early.order()).toMatchObject({ isUnknown: true });
  expect(early.send).not.toHaveBeenCalled();
  // Only `Date` is replaced. Timers stay real, so nothing that waits for one gets stuck.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  expect(await run({ id: 3 }, undefined).order()).toEqual({ id: 3 });
});

test('what got no connection is sent at the next press, unless it is found after all', async () => {
  const offline = { ...lost, isOffline: true };
  const atOnce = { message: expect.stringContaining('可以马上再试'), isUnknown: true };
  expect(await run(offline, undefined).order()).toMatchObject(atOnce);
  // Nor can it be looked for.
  expect(await run(offline, 'offline').order()).toMatchObject(atOnce);
  // `find` gives undefined, as in the test before, but after a missing connection no waiting time
  // applies.
  expect(await run({ id: 2 }, undefined).order()).toEqual({ id: 2 });

  await run(offline, 'offline').order();
  // A missing connection is no proof that nothing arrived, so the search still comes first.
  const next = run({ id: 4 }, { id: 3 });
  expect(await next.order()).toEqual({ id: 3 });
  expect(next.send).not.toHaveBeenCalled();
});

test('a try without a connection makes nobody wait anew for the one before', async () => {
  await run(lost, undefined).order();
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  const offline = run({ ...lost, isOffline: true }, undefined);
  expect(await offline.order()).toMatchObject({
    message: expect.stringContaining('可以马上再试'),
    isUnknown: true,
  });
  // The waiting time counts from the lost call. Had the try in between started it anew, this press
  // would end as unknown.
  expect(await run({ id: 3 }, undefined).order()).toEqual({ id: 3 });
});

test('an earlier price may still arrive, though its repetition got no connection', async () => {
  // Two endings are enough, because the third press must not get as far as `send`.
  const endings: object[] = [lost, { ...lost, isOffline: true }];
  const sent: number[] = [];
  const setPrice = once<{ id: number; price: number }, object>({
    name: 'price',
    isSetting: true,
    keyOf: ({ id }) => id,
    find: async () => undefined,
    async send({ price }) {
      sent.push(price);
      throw endings.shift();
    },
  });
  // The second 199 may go out at once, since it sets the same price. 299 may not: the first 199
  // could still arrive after it and replace it, and the failed connection of the second says
  // nothing about the first.
  for (const price of [199, 199, 299]) {
    await expect(setPrice({ id: 1, price })).rejects.toMatchObject(lostToo);
  }
  expect(sent).toEqual([199, 199]);
});

test('a lost call that arrives just before its repetition was done, though that is refused', async () => {
  const rows: number[] = [];
  let isLate = true;
  const order = once<number, number, number[]>({
    name: 'row',
    patience: 0,
    before: async () => [...rows],
    // Rows that were there before the call can't be its result.
    find: async ({ before }) => rows.find((row) => !before.includes(row)),
    async send(row) {
      if (isLate) throw lost;
      // The row of the first call arrives at this moment, and only then is the repetition refused.
      rows.push(row);
      throw refused;
    },
  });
  await expect(order(7)).rejects.toMatchObject({ isUnknown: true });
  isLate = false;
  // The refusal isn't passed on: 7 stands in `rows` and was not there before, so it is returned as
  // the answer.
  expect(await order(7)).toBe(7);
});

test('what is open is told until its outcome is known, and is not nothing where the phone can’t be read', async () => {
  const send = (_: { total: number }) => Promise.reject(lost);
  let found: object | undefined;
  const order = once({ name: 'order', send, find: async () => found });
  await expect(order({ total: 66 })).rejects.toMatchObject(lostToo);
  expect(await order.listOpen()).toMatchObject([{ request: { total: 66 } }]);
  const read = vi.spyOn(AsyncStorage, 'multiGet').mockRejectedValue(new Error('locked'));
  // An empty list would claim that nothing is open, so a storage that can't be read has to be an
  // error.
  await expect(order.listOpen()).rejects.toMatchObject({
    message: expect.stringMatching(/无法读取/),
  });
  read.mockRestore();
  found = { id: 1 };
  await order.settle();
  expect(await order.listOpen()).toEqual([]);
});

test('where the storage fails, nothing is sent, and what is open stays so', async () => {
  expect(await run(lost, undefined).order()).toMatchObject({ isUnknown: true });
  const next = run({ id: 2 }, { id: 1 });
  const read = vi.spyOn(AsyncStorage, 'multiGet').mockRejectedValue(new Error('locked'));
  expect(await next.order()).toMatchObject({ message: expect.stringContaining('无法读取') });
  read.mockRestore();
  // From now on the call could be sent again, so only the failing write holds it back.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  const write = vi.spyOn(AsyncStorage, 'setItem').mockRejectedValue(new Error('full'));
  expect(await run({ id: 2 }, undefined).order()).toMatchObject({
    message: expect.stringContaining('空间不足'),
  });
  write.mockRestore();
  expect(next.send).not.toHaveBeenCalled();
  // The entry has outlasted both failures. Without it this press would send and return { id: 2 }.
  expect(await next.order()).toEqual({ id: 1 });
});

test('the entry ends with its outcome: not while the correction fails, but when it is seen', async () => {
  const sent: string[] = [];
  let isDown = true;
  const put = async (text: string) => {
    sent.push(text);
    if (isDown) throw lost;
    return text;
  };
  const make = (find: () => Promise<string | undefined>) =>
    once<{ id: number; text: string }, string>({
      name: 'memo',
      send: ({ text }) => put(text),
      find,
      keyOf: ({ id }) => id,
      arrived: (_, earlier, { text }) => put(`${earlier.text}: ${text}`),
    });
  // The search sees the first memo as soon as 'arrives' is pushed below, which makes the length 2.
  const memo = make(async () => (sent.length > 1 ? 'A' : undefined));
  await expect(make(async () => undefined)({ id: 1, text: 'A' })).rejects.toMatchObject(lostToo);
  sent.push('arrives');
  // A has arrived, so B goes out as the correction `A: B`. That call is lost, and the entry must
  // stay, or the next press would send a plain B.
  await expect(memo({ id: 1, text: 'B' })).rejects.toEqual(lost);
  isDown = false;
  expect(await memo({ id: 1, text: 'B' })).toBe('A: B');
  expect(sent).toEqual(['A', 'arrives', 'A: B', 'A: B']);

  isDown = true;
  await expect(make(async () => undefined)({ id: 1, text: 'C' })).rejects.toMatchObject(lostToo);
  isDown = false;
  await memo.settle();
  // `settle` has closed the entry of C, so D is sent as it is and not as a correction of C.
  expect(await memo({ id: 1, text: 'D' })).toBe('D');
});

test('who was told once that an earlier one stands can send the other one', async () => {
  const sent: number[] = [];
  const call = once<{ id: number; total: number }, object>({
    name: 'order',
    async send({ total }) {
      sent.push(total);
      if (total === 66) throw lost;
      return { total };
    },
    find: async () => (sent.length > 1 ? { total: 66 } : undefined),
    keyOf: ({ id }) => id,
  });
  await expect(call({ id: 1, total: 66 })).rejects.toMatchObject(lostToo);
  sent.push(0);
  const stands = { message: expect.stringContaining('之前的提交已经成功') };
  await expect(call({ id: 1, total: 77 })).rejects.toMatchObject(stands);
  // The notice has closed the entry, so the same press now sends 77, though the search would still
  // return 66.
  expect(await call({ id: 1, total: 77 })).toEqual({ total: 77 });
});

test.each([
  ['refused', refused, undefined],
  ['lost, and certainly not done', lost, null],
])('a call that was %s can be sent again at once', async (_, error, found) => {
  const ending = await run(error, found).order();
  expect(ending.message).toBe(error.message);
  expect(!!ending.isUnknown).toBe(false);
  const next = run({ id: 2 }, undefined);
  expect(await next.order()).toEqual({ id: 2 });
  // Both endings are certain and leave no entry, so there is nothing to look for.
  expect(next.find).not.toHaveBeenCalled();
});

test('the next run knows which price was sent last, and takes no older one for it', async () => {
  const shop = { price: 199 };
  const sent: number[] = [];
  /** The program starts anew with each press. What is sent arrives, unless it is still on its way. */
  const set = (price: number, ending: 'answered' | 'lost' | 'on its way') =>
    once<{ price: number }, object>({
      name: 'price',
      async send(wanted) {
        sent.push(wanted.price);
        if (ending !== 'on its way') shop.price = wanted.price;
        if (ending !== 'answered') throw lost;
        return wanted;
      },
      async find({ request }) {
        // `request` is the one of the earlier call, not of the present press.
        if (ending === 'lost') throw lost;
        return shop.price === request.price ? request : undefined;
      },
      keyOf: () => 'order',
      isSetting: true,
    })({ price }).catch((error) => error);

  expect(await set(170, 'lost')).toMatchObject(lostToo);
  // The search finds 170 in place, which settles the first call and lets 175 go out. It doesn't
  // arrive, so the shop stays at 170.
  expect(await set(175, 'on its way')).toMatchObject(lostToo);
  // 170 stands there, but 175 may still replace it.
  expect(await set(170, 'answered')).toMatchObject(lostToo);
  shop.price = 175;
  // 175 has arrived meanwhile and is found, so the press is answered without sending, as the list
  // below shows.
  expect(await set(175, 'answered')).toEqual({ price: 175 });
  expect(sent).toEqual([170, 175]);
  expect(await set(180, 'answered')).toEqual({ price: 180 });
});
