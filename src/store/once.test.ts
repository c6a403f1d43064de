/*
 * Checks that a call made by `once` isn't carried out twice when its answer gets lost. Each test
 * builds its own `bank`, queues failures for the coming sends and presses `lend` again, then
 * compares the answers with what the bank has really lent. The phone's storage, the signed-in user
 * and the clock are shared, so tests change user or time to see which lost requests still count.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { beforeEach, expect, test, vi } from 'vitest';
import { answerAlerts, moveClockByMinutes } from '#host/testing.tsx';
import { signInAs } from '#shell/testing.ts';
import { once } from './once';

beforeEach(() => signInAs('何嘉怡'));

/**
 * `send` and the tests compare these by identity: a copy with the same fields would count as a
 * failure that lent nothing.
 */
const timedOut = { message: '网络不给力', isOutcomeUnknown: true };
const crashed = { message: '', status: 500, isOutcomeUnknown: true };
const offline = { message: '', isOutcomeUnknown: true, isOffline: true };
const refused = { message: '额度不足' };

interface Loan {
  order: string;
  card?: string;
}

/**
 * A server that lends money, and the phone's call `lend`. With `asksUser` the user decides whether to lend again if an
 * earlier loan is found.
 */
function bank({ asksUser = false } = {}) {
  const lent: Loan[] = [];
  const failures: object[] = [];
  // Each send uses up one queued failure, and an empty queue means success. After `timedOut` and
  // `crashed` the loan is booked although the caller gets an error; after `offline` and `refused`
  // nothing is booked.
  const send = vi.fn(async (loan: Loan) => {
    const failure = failures.shift();
    if (!failure || failure === timedOut || failure === crashed) lent.push(loan);
    if (failure) throw failure;
    return { id: lent.length };
  });
  const find = vi.fn(async ({ order }: { order: string }, _since: number) => {
    // Ids count from 1 in the order of lending, so index 0 gives id 1, the same that `send`
    // answered for it. Of several loans for one order the first is found.
    const index = lent.findIndex((loan) => loan.order === order);
    return index < 0 ? undefined : { id: index + 1 };
  });
  const keep = ({ order }: Loan) => ({ order });
  const foundText = asksUser ? ({ id }: { id: number }) => `借款${id}` : undefined;
  const lend = once({ name: 'loan', send, keep, find, foundText });
  return { lent, failures, send, find, lend };
}

test('after an answer the same request can be sent again', async () => {
  const { lend, find } = bank();
  expect([await lend({ order: 'A' }), await lend({ order: 'A' })]).toEqual([{ id: 1 }, { id: 2 }]);
  expect(find).not.toHaveBeenCalled();
});

test('after a lost answer the next press finds the loan instead of lending again', async () => {
  const { lend, lent, failures, find } = bank();
  failures.push(timedOut);
  const before = Date.now();
  await expect(lend({ order: 'A', card: '6222' })).rejects.toBe(timedOut);
  // A request for another order is sent without looking for the lost one.
  await lend({ order: 'B' });
  expect(find).not.toHaveBeenCalled();
  expect(await lend({ order: 'A' })).toEqual({ id: 1 });
  expect(lent).toHaveLength(2);
  // Loans count from a minute before the request, because the clocks of phone and server may differ.
  expect(find.mock.calls[0]![1]).toBeGreaterThanOrEqual(before - 60_000);
  const keys = await AsyncStorage.getAllKeys();
  expect(keys.join()).not.toContain('6222');
});

test.each([
  ['a time-out', timedOut, '没有收到结果，请一分钟后再试'],
  ['status 500', crashed, undefined],
  ['no connection', offline, undefined],
  ['a refusal', refused, undefined],
])('after %s the request is sent again if no loan is found', async (_, failure, waitMessage) => {
  const { lend, lent, failures } = bank();
  failures.push(failure);
  await expect(lend({ order: 'A' })).rejects.toBe(failure);
  // As if the bank had lent nothing.
  lent.length = 0;
  if (waitMessage) {
    // The queue of failures is empty by now, so a request that was sent here would succeed and
    // fail the test.
    await expect(lend({ order: 'A' })).rejects.toMatchObject({ message: waitMessage });
    // 66 seconds, just past the minute that the message asks for.
    moveClockByMinutes(1.1);
  }
  expect(await lend({ order: 'A' })).toEqual({ id: 1 });
});

test.each([
  ['再提交一份', 2],
  ['不用了', 1],
])('if the loan is found, the user is asked whether to send again: %s', async (answer, count) => {
  const messages = answerAlerts(() => answer);
  const { lend, lent, failures } = bank({ asksUser: true });
  failures.push(timedOut);
  await lend({ order: 'A' }).catch(() => {});
  // `count` serves as id too: another loan is the second one, while declining gives back loan 1.
  expect(await lend({ order: 'A' })).toEqual({ id: count });
  expect(lent).toHaveLength(count);
  expect(messages).toEqual(['借款1\n还要再提交一份吗？']);
});

test('a lost request counts only for its user, and for a day', async () => {
  const { lend, failures, find } = bank();
  failures.push(timedOut);
  await lend({ order: 'A' }).catch(() => {});
  signInAs('王海燕');
  await lend({ order: 'A' });
  signInAs('何嘉怡');
  // 25 hours, so that the first user's lost request is more than a day old.
  moveClockByMinutes(25 * 60);
  await lend({ order: 'A' });
  expect(find).not.toHaveBeenCalled();
});

test('a request is sent even if the phone has no free storage', async () => {
  vi.spyOn(AsyncStorage, 'setItem').mockRejectedValue(new Error('full'));
  vi.spyOn(AsyncStorage, 'getItem').mockRejectedValue(new Error('broken'));
  const { lend } = bank();
  expect(await lend({ order: 'A' })).toEqual({ id: 1 });
  vi.restoreAllMocks();
});
