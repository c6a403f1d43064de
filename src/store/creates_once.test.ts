/*
 * Runs `createsOnce` against a small back-end in memory, where `orders` holds what has arrived and
 * `isDown` makes answers get lost. Tests usually lose the answer to one opening of a form, then
 * send again from the same or another opening, as the same or another user. They then compare the
 * orders made with the questions asked. A new call of `createsOnce` stands for a new run of the
 * program, so what it must remember has to outlast the function it returned.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answerAlerts } from '#host/testing.tsx';
import { Utils } from '#shell/common/utils.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import { signInAs } from '#shell/testing.ts';
import { createsOnce } from './creates_once';
import { LONGEST_WORK, READING } from './old_once';

interface Order {
  id: number;
  cans: number;
  by: string;
}
type NewOrder = Omit<Order, 'id'>;

let orders: Order[];
/** What is sent arrives, but no answer comes back. */
let isDown: boolean;
/** What the user is asked, and presses. */
let asked: string[];
let answers: string[];

beforeEach(() => {
  [orders, answers, isDown] = [[], [], false];
  signInAs('何嘉怡');
  // The callback reads `answers` anew at each alert, so a test can assign a new list later. Each
  // alert uses up one answer, in order.
  asked = answerAlerts(() => answers.shift());
});
afterEach(() => {
  vi.restoreAllMocks();
  // Some tests replace the clock, which would otherwise stay moved for the tests that follow.
  vi.useRealTimers();
});

/**
 * Stores a copy with the next id, counted from 1. `edit` changes stored orders in place, so
 * without the copy it would also change shared constants such as `six`.
 */
const add = (order: NewOrder) => {
  const made = { ...order, id: orders.length + 1 };
  orders.push(made);
  return made;
};
/**
 * The argument is evaluated before the throw: `answer(add(order))` stores the order even if its
 * answer is then lost.
 */
const answer = <Answer>(value: Answer) => {
  if (isDown) throw { message: '网络不给力', isUnknown: true };
  return value;
};
const options = {
  name: 'order',
  send: async (order: NewOrder): Promise<Order> => answer(add(order)),
  // Finds orders by the number of cans alone, so a colleague's order of 6 cans is listed too.
  // `isOnly` then tells the two apart by `by`.
  list: async ({ cans }: NewOrder) => answer(orders.filter((one) => one.cans === cans)),
  isOnly: ({ by }: Order, request: NewOrder) => by === request.by,
  nameOf: ({ by, cans }: Order) => `${by} ${cans}罐`,
  nameNew: ({ cans }: NewOrder) => `${cans}罐`,
  ownerOf: presentRetailer,
};
const six = { cans: 6, by: '何嘉怡' };
const isUnknown = { isUnknown: true };
/**
 * Matches the whole question about an earlier order. `text` is empty if the new request equals the
 * earlier one, and otherwise names what is to be sent now, such as 7 cans. It goes into a regular
 * expression, so special characters in it would need escaping.
 */
const asksFor = (text: string) =>
  expect.stringMatching(
    `^\\d\\d-\\d\\d \\d\\d:\\d\\d的提交没有收到结果，现在查到：\n何嘉怡 6罐\n${text}还要再提交一份吗？$`,
  );
/**
 * Tests that pass `edit` allow an order to be corrected, and those that use the plain `options`
 * don't. An unknown id throws here, which makes the test fail.
 */
const edit = async ({ id, cans }: NewOrder & { id: unknown }) => {
  orders.find((one) => one.id === id)!.cans = cans;
};

/** Leaves one open, which has arrived or not. */
async function lose(opening: string, hasArrived = true) {
  const send = async (order: NewOrder) => {
    // Stays set after the send, so that looking the order up in `list` fails within the same call
    // as well. Otherwise the order could be found at once, and nothing would be left open.
    isDown = true;
    return answer(hasArrived ? add(order) : order) as Order;
  };
  await expect(createsOnce({ ...options, send })(six, opening)).rejects.toMatchObject(isUnknown);
  // The connection is back for the rest of the test, where the lost order can be looked up.
  isDown = false;
}

test('one opening of a form makes one record, whatever is corrected in it', async () => {
  await lose('1');
  const seven = { ...six, cans: 7 };
  await createsOnce({ ...options, edit })(seven, '1');
  // The id is still 1 and there is one order, so the 7 cans came in by `edit` and not by a second
  // send.
  expect(orders).toEqual([{ ...seven, id: 1 }]);
  expect(asked).toEqual([]);
});

test('a correction whose answer is lost is made again, also where it hides what was sent first', async () => {
  // Only the first correction loses its answer, after it has changed the order. Later calls use
  // the plain `edit`.
  const editTo = vi.fn(edit).mockImplementationOnce(async (order) => {
    await edit(order);
    throw { message: '网络不给力', isUnknown: true };
  });
  const send = async (order: NewOrder) => {
    isDown = true;
    return answer(add(order));
  };
  const create = createsOnce({ ...options, send, edit: editTo });
  await expect(create(six, '1')).rejects.toMatchObject(isUnknown);
  isDown = false;
  await expect(create({ ...six, cans: 7 }, '1')).rejects.toMatchObject(isUnknown);
  // The order now has 7 cans, so a search for 6 finds nothing. Still, the order must be changed
  // back to 6 and not sent a second time.
  await create(six, '1');
  expect(orders).toEqual([{ ...six, id: 1 }]);
  expect(editTo).toHaveBeenLastCalledWith({ ...six, id: 1 }, six);
});

test('who opens the form anew after a correction without an answer makes no second record unasked', async () => {
  await lose('1');
  const seven = { ...six, cans: 7 };
  const editTo = async (order: NewOrder & { id: unknown }) => {
    await edit(order);
    throw { message: '网络不给力', isUnknown: true };
  };
  const correction = createsOnce({ ...options, edit: editTo })(seven, '1');
  await expect(correction).rejects.toMatchObject(isUnknown);
  // Moves only the date past the time in which the first request may still be at work. Timers stay
  // real, so that code that waits for them can go on.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  answers = ['不用了'];
  await expect(createsOnce({ ...options, edit })(seven, '2')).rejects.toBeDefined();
  // The `s` flag lets the dot match line breaks, since the question has several lines.
  expect(asked).toEqual([expect.stringMatching(/现在查到：\n何嘉怡 7罐\n.*还要再提交一份吗/s)]);
  expect(orders).toEqual([{ ...seven, id: 1 }]);
});

test('what can’t be corrected any more is told, and makes no second record unasked', async () => {
  await lose('1');
  answers = ['不用了'];
  // `toEqual` checks the whole error: its text says that the first submission succeeded and the
  // later change wasn't sent, and `answer` holds the order as it was made, with 6 cans.
  await expect(createsOnce(options)({ ...six, cans: 7 }, '1')).rejects.toEqual({
    message: '之前的提交已经成功，之后修改的内容没有提交，请核对',
    answer: orders[0],
  });
  expect(asked).toEqual([asksFor('这次要提交的是：\n7罐\n')]);
  expect(orders).toHaveLength(1);
});

test.each([
  ['再提交一份', [6, 6]],
  ['不用了', [6]],
])('another opening with an equal request after a lost answer: %s', async (choice, cans) => {
  await lose('1');
  // A colleague on the same phone is asked as well.
  signInAs('王海燕');
  answers = [choice];
  const create = createsOnce({ ...options, edit });
  const ending = create(six, '2');
  // Nobody may take the first one for a second.
  if (cans.length > 1) await ending;
  else await expect(ending).rejects.toMatchObject({ isDeclined: true, answer: orders[0] });
  expect(asked).toEqual([asksFor('')]);
  expect(orders.map((order) => order.cans)).toEqual(cans);
  // All of it is settled.
  await create(six, '3');
  // The third opening adds exactly one order, without a question: 2 become 3, or 1 becomes 2.
  expect(orders).toHaveLength(cans.length + 1);
  expect(asked).toHaveLength(1);
});

test.each(['is asked about it', 'sees it'])(
  'who got no answer makes no second record unasked after a colleague %s on the same phone',
  async (colleague) => {
    await lose('1');
    signInAs('王海燕');
    const create = createsOnce(options);
    if (colleague === 'sees it') await create.settle();
    // The first answer is for the colleague's 7 cans, the second for the sender's 6. The 8 cans in
    // between must not ask, or they would use up the second answer.
    answers = ['再提交一份', '不用了'];
    await create({ cans: 7, by: '王海燕' }, '2');
    await create({ cans: 8, by: '王海燕' }, '3');
    signInAs('何嘉怡');
    await expect(create(six, '4')).rejects.toMatchObject({ isDeclined: true, answer: orders[0] });
    expect(asked).toEqual([asksFor('这次要提交的是：\n7罐\n'), asksFor('')]);
    // By now he knows.
    await create(six, '5');
    expect(orders.map(({ cans }) => cans)).toEqual([6, 7, 8, 6]);
  },
);

test('a colleague’s record waits while a full phone can’t keep for its sender what got no answer', async () => {
  await lose('1');
  signInAs('王海燕');
  const create = createsOnce(options);
  const seven = { cans: 7, by: '王海燕' };
  // The first answer is used up by the try that fails on the full storage, the second by its
  // repetition, and the third by the sender of the lost order.
  answers = ['再提交一份', '再提交一份', '不用了'];
  vi.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  // The next run of the program would know nothing of it.
  await expect(create(seven, '2')).rejects.toMatchObject({
    message: expect.stringMatching(/空间不足/),
  });
  await create(seven, '2');
  signInAs('何嘉怡');
  await expect(create(six, '3')).rejects.toMatchObject({ isDeclined: true });
  // A single order of 7 cans shows that the failed try sent nothing.
  expect(orders.map(({ cans }) => cans)).toEqual([6, 7]);
});

test('another opening in which it was corrected makes a second record only for who wants it', async () => {
  const seven = { ...six, cans: 7 };
  // The index serves as the opening, so each round loses an order of its own. Round 0 leaves one
  // order of 6 cans, and round 1 adds another 6 and then the 7.
  for (const [opening, choice] of ['不用了', '再提交一份'].entries()) {
    await lose(`${opening}`);
    answers = [choice];
    const ending = createsOnce({ ...options, edit })(seven, `${opening}, anew`);
    if (choice === '再提交一份') await ending;
    else await expect(ending).rejects.toMatchObject({ message: expect.stringMatching(/已经成功/) });
    // `splice` empties the list in place, because the alerts keep adding to this same array.
    expect(asked.splice(0)).toEqual([asksFor('这次要提交的是：\n7罐\n')]);
  }
  expect(orders.map(({ cans }) => cans)).toEqual([6, 6, 7]);
});

test('who wants no second record is asked again where he presses once more in the same form', async () => {
  await lose('1');
  const create = createsOnce(options);
  for (const cans of [6, 7]) {
    answers = ['不用了'];
    // The two errors differ: an equal request is rejected with `isDeclined`, a changed one with a
    // message that the first has succeeded. This check accepts both.
    await expect(create({ ...six, cans }, '2')).rejects.toBeDefined();
  }
  expect(orders).toHaveLength(1);
  answers = ['再提交一份'];
  await create({ ...six, cans: 7 }, '2');
  // He has said so: what he sends next is another one.
  await create({ ...six, cans: 8 }, '2');
  expect(orders.map(({ cans }) => cans)).toEqual([6, 7, 8]);
  expect(asked).toHaveLength(3);
});

test('where the program may have ended over a success, the next run makes no second record unasked', async () => {
  await createsOnce(options)(six, '1');
  answers = ['不用了'];
  // Stands for the next run, which can't know whether the user saw the first success.
  const next = createsOnce(options);
  await expect(next(six, '2')).rejects.toMatchObject({ isDeclined: true, answer: orders[0] });
  expect(asked.splice(0)).toEqual([asksFor('')]);
  // Who goes on in the same run has read it, and after a while everybody has.
  await next(six, '3');
  await next(six, '4');
  await Utils.delay(READING);
  await createsOnce(options)(six, '5');
  // Openings 1, 3, 4 and 5 made an order each, and the declined opening 2 made none.
  expect(orders).toHaveLength(4);
  expect(asked).toEqual([]);
});

test('nor does it where the program ended over the success of a second try', async () => {
  await lose('1');
  await createsOnce(options)(six, '1');
  answers = ['不用了'];
  await expect(createsOnce(options)(six, '2')).rejects.toMatchObject({ isDeclined: true });
  expect(orders).toHaveLength(1);
});

test('a form that is open twice makes no second record unasked', async () => {
  answers = ['不用了'];
  const create = createsOnce(options);
  const second = { isDeclined: true };
  // Both calls start before either is awaited, so the second meets the first while it is still
  // under way. The expectation is attached at once, so that the rejection doesn't go unhandled.
  const endings = [create(six, '1'), expect(create(six, '2')).rejects.toMatchObject(second)];
  await Promise.all(endings);
  expect(orders).toHaveLength(1);
  expect(asked).toEqual([asksFor('')]);
});

test('another record waits no longer than the back-end may still be at work on the first', async () => {
  await lose('1', false);
  // Hides the outer `add`: this one submits through `createsOnce` and doesn't put an order
  // straight into the list.
  const add = () => createsOnce(options)({ ...six, cans: 7 }, '2');
  await expect(add()).rejects.toMatchObject({
    message: expect.stringMatching(/^\d\d-\d\d.*不会重复提交/),
  });
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  await add();
  expect(orders).toHaveLength(1);
});

test('what is added to something else isn’t asked about', async () => {
  const ofBuyer = { ...options, subjectOf: ({ by }: NewOrder) => by };
  // Fails before anything is stored, while `list` still works and finds no order.
  const send = () => Promise.reject({ message: '网络不给力', isUnknown: true });
  await expect(createsOnce({ ...ofBuyer, send })(six, '1')).rejects.toMatchObject(isUnknown);
  await createsOnce(ofBuyer)({ ...six, by: '王海燕' }, '2');
  expect(orders).toHaveLength(1);
});

test('a colleague’s record passes for nobody’s: the user is asked once, and his own is sent later', async () => {
  await lose('1', false);
  add({ ...six, by: '王海燕' });
  answers = ['不是'];
  // Builds a new function each time, so the user's "no" to the question has to be remembered
  // beyond the one that asked.
  const create = () => createsOnce(options)(six, '1');
  await expect(create()).rejects.toMatchObject(isUnknown);
  await expect(create()).rejects.toMatchObject(isUnknown);
  expect(asked).toEqual([expect.stringContaining('现在查到：\n王海燕 6罐\n这是之前提交的吗')]);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  expect(await create()).toEqual({ ...six, id: 2 });
  expect(asked).toHaveLength(1);
});

test('an older record doesn’t pass for what was corrected after a loss, and lost as well', async () => {
  const seven = { ...six, cans: 7 };
  // This order matches the later request in cans and user, so `isOnly` accepts it. It must still
  // not count as the result, because it was there before anything was sent.
  add(seven);
  await lose('1', false);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + LONGEST_WORK });
  const send = () => Promise.reject({ message: '网络不给力', isUnknown: true });
  const create = createsOnce({ ...options, send });
  await expect(create(seven, '1')).rejects.toMatchObject(isUnknown);
});

test('a colleague’s record that stands before the user’s own isn’t asked about', async () => {
  add({ ...six, by: '王海燕' });
  // Stores a colleague's order with id 2 and then the user's own with id 3. `isDown` stays false,
  // so the same call can look them up and return id 3 despite the lost answer.
  const send = async (order: NewOrder) => {
    add({ ...order, by: '王海燕' });
    add(order);
    throw { message: '网络不给力', isUnknown: true };
  };
  expect(await createsOnce({ ...options, send })(six, '1')).toEqual({ ...six, id: 3 });
  expect(asked).toEqual([]);
});

test('a correction isn’t sent while the first one may still arrive, though a colleague has made the like', async () => {
  await lose('1', false);
  add({ ...six, by: '王海燕' });
  answers = ['不是'];
  const seven = createsOnce(options)({ ...six, cans: 7 }, '1');
  await expect(seven).rejects.toMatchObject(isUnknown);
  expect(asked).toEqual([expect.stringContaining('这是之前提交的吗')]);
  // The one order is the colleague's. The 7 cans weren't sent, because the lost 6 might still
  // arrive and make a second record.
  expect(orders).toHaveLength(1);
});
