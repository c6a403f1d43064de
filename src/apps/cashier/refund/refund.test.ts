/*
 * Checks `RefundApi` and `recallRefunds` against a played backend, above all what the phone's
 * journals keep when an answer is lost, refused or never sent. `playRefunds` sets up one payment
 * and scripts the answers to its refunds, while `pass` moves the clock across the limits that
 * decide whether a refund is still awaited. Module state such as `telling` and `givenBack`
 * outlives a single test, so the tests that send refunds use different trade numbers.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { afterEach, expect, test, vi } from 'vitest';
import { refuse } from '#host/backend/area.ts';
import { answerAlerts, answerWith, offline, playHost } from '#host/testing.tsx';
import { SURPRISE } from '#shell/common/press_throttle.ts';
import { Utils } from '#shell/common/utils.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import { signInAs } from '#shell/testing.ts';
import { journal } from '#store/journal.ts';
import { LONGEST_WORK } from '#store/old_once.ts';
import { endingText } from '#store/submit.ts';
import { RefundApi, recallRefunds } from './refund';

// `pass` mocks the date, which would otherwise stay shifted for the next test.
afterEach(() => void vi.useRealTimers());

test('a refund that the phone can’t read for a moment is still known afterwards', async () => {
  const refunds = journal('refund', presentRetailer());
  await refunds.remember('T1', { at: Date.now(), isAccepted: false });
  // Fails a single read; the `find` at the end reads the real storage again.
  vi.spyOn(AsyncStorage, 'multiGet').mockRejectedValueOnce(new Error('disk'));
  await expect(RefundApi.refund({ tradeNo: 'T1', refundCode: 'T1' })).rejects.toMatchObject({
    message: expect.stringContaining('手机存储无法读取'),
  });
  expect(await refunds.find('T1')).toBeDefined();
});

/** A payment whose records show no refund; each answer is that to the next one. */
function playRefunds(tradeNo: string, ...answers: (() => unknown)[]) {
  // The backend answers with this very object, so a test can change the record later by assigning
  // to it.
  const trade_log = { trade_no: tradeNo, amount: 50_496 };
  // Each hook runs during one read of the order, including the look that `send` takes before it
  // sends.
  const reads: (() => void)[] = [];
  const { backend, requests } = playHost({
    answers: {
      'GET /api/unipay_backend/trade_status/:number.json': () => {
        reads.shift()?.();
        return { trade_log };
      },
      'PUT /api/unipay_backend/trade/:number/refund.json': () => answers.shift()!(),
    },
  });
  return {
    backend,
    trade_log,
    reads,
    requests,
    // A rejection becomes the resolved value, so tests can inspect the error; a successful refund
    // gives undefined.
    refund: () => RefundApi.refund({ tradeNo, refundCode: '4200' }).catch((error) => error),
    read: () => RefundApi.get({ orderNO: '4200' }),
  };
}
const loseAnswer = () => refuse(504, '');
/**
 * Moves only the date; no timers fire.
 */
const pass = (time: number) => vi.setSystemTime(Date.now() + time);

test.each([
  ['is turned down', 'T2', () => ({ code: 'FAILED', msg: '系统繁忙' }), '系统繁忙'],
  ['gets no connection', 'T6', () => refuse(0, 'offline'), '退款失败'],
])(
  'that the next refund %s says nothing of the one before, which got no answer',
  async (_, tradeNo, answer, told) => {
    const { refund, read } = playRefunds(tradeNo, loseAnswer, answer);
    expect(await refund()).toMatchObject({ isUnknown: true });
    // Just past the wait for a lost answer: the first refund now reads as `lostAt`, and a second
    // may be sent.
    pass(LONGEST_WORK + 1000);
    const { lostAt } = await read();
    expect(lostAt).toBeDefined();
    expect((await refund()).message).toContain(told);
    // The failed second attempt must leave the first one's entry in place, with its old time.
    expect(await read()).toMatchObject({ lostAt });
  },
);

test('after a second without network a refund can be sent again at once', async () => {
  const { backend, refund, read, requests } = playRefunds('T5', () => ({}));
  answerWith(backend, /^PUT/, () => offline, 1);
  const error = await refund();
  expect(endingText(error, '')).toMatch(/^订单4200退款失败\n.*请重试$/s);
  // Had an entry stayed behind, the next refund would be held back as still awaited.
  expect(await read()).not.toHaveProperty('sent');
  expect(await refund()).toBeUndefined();
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test.each([
  ['until somebody of the retailer has read it', 'T7', '', ['订单4200退款失败\n账户余额不足']],
  ['unless a colleague has given it back since', 'T8', 'S', []],
])('that a refund has failed is told %s', async (_, tradeNo, refund_status, news) => {
  const alerts = answerAlerts(() => undefined);
  const refused = () => ({ code: 'FAILED', msg: '账户余额不足' });
  const { refund, trade_log } = playRefunds(tradeNo, refused);
  signInAs('王海燕');
  const refunding = refund();
  // The retailer changes while the refund is under way. Its failure still belongs to the first
  // retailer's journal, so the recall here finds nothing to tell.
  signInAs('李', '乐乐母婴');
  await refunding;
  await recallRefunds();
  expect(alerts).toEqual([]);
  Object.assign(trade_log, { refund_status });
  // The second round expects silence, because a failure that has been read is forgotten.
  for (const told of [news, []]) {
    signInAs('许文静');
    await recallRefunds();
    // `recallRefunds` doesn't wait for its alerts, hence the poll; `splice` empties the list for
    // the next round.
    await expect.poll(() => alerts.splice(0)).toEqual(told);
    await Utils.delay(SURPRISE);
  }
});

// The second call finds the first one's promise in `underWay` and shares it. Two answers are
// ready, so a second request would show up in the count.
test('two mini apps that are asked for the same refund send it once', async () => {
  const { refund, requests } = playRefunds(
    'T4',
    () => ({}),
    () => ({}),
  );
  expect(await Promise.all([refund(), refund()])).toEqual([undefined, undefined]);
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test('the platform’s time counts from when the refund is sent, not from the look at the order before', async () => {
  const { reads, refund, read } = playRefunds('T3', loseAnswer);
  // The clock jumps during the look at the order. Counted from before it, the refund would be
  // `LONGEST_WORK` + 1000 ms old at the last read and come back as `lostAt`; counted from the
  // sending it is 1000 ms old and still `sent`.
  reads.push(() => pass(LONGEST_WORK));
  expect(await refund()).toMatchObject({ isUnknown: true });
  pass(1000);
  expect(await read()).toMatchObject({ sent: { isAccepted: false } });
});

// Both fields are `needed` in the record, so an answer lacking either one is rejected as a whole.
test.each([
  ['its amount', { trade_no: 'T1' }],
  ['its number', { amount: 50_496 }],
])('no payment is offered for a refund without %s', async (_, trade_log) => {
  playHost({
    answers: { 'GET /api/unipay_backend/trade_status/:number.json': () => ({ trade_log }) },
  });
  await expect(RefundApi.get({ orderNO: '4200' })).rejects.toMatchObject({ isUnknown: true });
});
