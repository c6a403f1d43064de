import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { markPageOpen } from '#apps/cashier/shared/announce_result.ts';
import { Audio } from '#shell/services/audio.ts';
import { createMiniAppStore } from '#store/create_store.ts';
import { InstalmentPayAction, instalmentOrder, instalmentPayPart } from './store/instalment_pay';
import type { InstalmentPlan, InstalmentProduct } from './store/instalment_schemas';
import type { CashierIdentity } from './store/signed_request';
import { type Answer, advanceSeconds, playAnswers } from './testing';

const plan = { id: 7, price: 1488, stage: 12, cash: 120 } as InstalmentPlan;
const instalmentCode = '690';
const order = instalmentOrder({} as CashierIdentity, {} as InstalmentProduct, plan, instalmentCode);

const createdTrade = { trade_no: 'H1', qr_code: 'https://pay/H1' };
const trade = (trade_status: string) => ({ trade_status, price: 1488 });
const waiting = trade('WAIT_BUYER_PAY');
const refused = { status: 422, message: '暂时无法取消' };

function openInstalments() {
  const store = createMiniAppStore(instalmentPayPart);
  /** Creates a payment and opens its page. Returns the function that closes the page. */
  const pay = (id: string) => {
    store.dispatch(InstalmentPayAction.precreateInstalmentPay(id, order));
    return markPageOpen(id);
  };
  const cancel = (id: string) => store.dispatch(InstalmentPayAction.cancelInstalmentPay(id));
  const payment = (id: string) => store.getState().instalmentPay[id];
  return { store, pay, cancel, payment };
}

let spoken: string[];
beforeEach(() => {
  spoken = [];
  vi.useFakeTimers();
  vi.spyOn(Audio, 'speak').mockImplementation((text) => void spoken.push(text));
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test.each<[string, Record<string, Answer[]>, object, object]>([
  [
    'the buyer pays after a while',
    { query: [waiting, 'lost', trade('TRADE_SUCCESS')] },
    { state: 'WAIT_BUYER_PAY', qrCode: 'https://pay/H1' },
    { state: 'TRADE_SUCCESS', trade: { price: 1488 } },
  ],
  [
    'the buyer has paid, but the answer names no amount',
    { query: [{ trade_status: 'TRADE_SUCCESS' }] },
    { state: 'TRADE_SUCCESS' },
    { trade: { price: 1488 } },
  ],
  [
    'the platform closes the trade',
    { query: [waiting, trade('TRADE_CLOSED')] },
    { state: 'WAIT_BUYER_PAY' },
    { state: 'TRADE_CLOSED' },
  ],
  [
    'the answer to its creation is lost',
    { pay: ['lost'] },
    { state: 'PRECREATE_FAIL', error: '网络不给力' },
    { state: 'PRECREATE_FAIL' },
  ],
])('an instalment payment: %s', async (_, answers, first, last) => {
  playAnswers({ pay: [createdTrade], ...answers });
  const { pay, payment } = openInstalments();
  pay('P1');
  expect(payment('P1').state).toBe('CREATING');
  await advanceSeconds(1);
  expect(payment('P1')).toMatchObject(first);
  await advanceSeconds(10);
  expect(payment('P1')).toMatchObject(last);
  // The open page shows the result, so nothing is read aloud.
  expect(spoken).toEqual([]);
});

test.each<[string, Answer, object, object]>([
  ['accepted', {}, waiting, { state: 'TRADE_CLOSED' }],
  [
    'refused, because the buyer has just paid',
    refused,
    trade('TRADE_SUCCESS'),
    { state: 'TRADE_SUCCESS' },
  ],
  ['refused', refused, waiting, { state: 'WAIT_BUYER_PAY', error: '暂时无法取消' }],
  ['lost, but the trade was closed', 'lost', trade('TRADE_CLOSED'), { state: 'TRADE_CLOSED' }],
])('the cancel of an instalment payment: %s', async (_, answer, status, expected) => {
  const answers = { pay: [createdTrade], query: [waiting], cancel: [answer] };
  playAnswers(answers);
  const { pay, cancel, payment } = openInstalments();
  pay('P1');
  await advanceSeconds(1);
  cancel('P1');
  expect(payment('P1').state).toBe('CANCELING');
  answers.query = [status as typeof waiting];
  await advanceSeconds(1);
  expect(payment('P1')).toMatchObject(expected);
});

test('a code can still be paid after its page was left and the next payment was cancelled', async () => {
  const answers = {
    pay: [createdTrade, { ...createdTrade, trade_no: 'H2' }],
    query: [waiting],
    cancel: [{}],
  };
  playAnswers(answers);
  const { pay, cancel, payment } = openInstalments();
  const closePage = pay('P1');
  await advanceSeconds(1);
  closePage();
  pay('P2');
  await advanceSeconds(1);
  cancel('P2');
  expect(payment('P1').state).toBe('WAIT_BUYER_PAY');
  answers.query = [trade('TRADE_SUCCESS')];
  await advanceSeconds(4);
  expect(payment('P1').state).toBe('TRADE_SUCCESS');
  expect(spoken).toEqual(['之前的1488元, 收款成功']);
});

test('after a restart the end of an open trade is announced once', async () => {
  const answers = { pay: [createdTrade], query: [waiting] };
  playAnswers(answers);
  const { store, pay } = openInstalments();
  const closePage = pay('P1');
  await advanceSeconds(1);
  closePage();
  store.close();
  answers.query = [trade('TRADE_SUCCESS')];
  for (const _ of ['first restart', 'second restart']) {
    const restarted = openInstalments();
    await advanceSeconds(4);
    restarted.store.close();
  }
  expect(spoken).toEqual(['之前的1488元, 收款成功']);
});
