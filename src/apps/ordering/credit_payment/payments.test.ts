import { expect, test } from 'vitest';
import { refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { applyPayment, creditPaymentPart, loanPayment, signPayment } from './payments';

const order = '/cbj/api/commerce_backend/retailers/hebei001/purchase_orders/77';
const lost = () => refuse(504, '');
const refused = () => refuse(422, '额度不足');
const done = () => ({ success: true });

test.each([
  ['loan', 'an answer', 1, done, 'locked', { loaned: true, loanFail: null }],
  ['loan', 'a lost answer', 2, lost, 'pending', { loaned: true, loanFail: null }],
  ['loan', 'a refusal', 3, refused, 'locked', { loaned: true, loanFail: '额度不足' }],
  ['applied', 'an answer', 4, done, 'locked', { applied: true, applyFail: null }],
  ['applied', 'a lost answer', 5, lost, 'pending', { applied: true, applyFail: null }],
])('%s keeps how it went: %s', async (path, _, paymentId, answer, state, expected) => {
  const payment = `${order}/payments/${paymentId}`;
  const { requests } = playHost({
    answers: {
      [`PUT ${payment}/${path}.json`]: answer,
      [`GET ${payment}.json`]: () => ({ state }),
    },
  });
  const store = createMiniAppStore({ parts: [creditPaymentPart] });
  const { send } = path === 'loan' ? loanPayment : applyPayment;
  store.dispatch(send({ orgCode: 'hebei001', id: 77, paymentId }));
  await expect.poll(() => store.getState().payments).toMatchObject(expected);
  expect(requests[0]).toMatchObject({ method: 'PUT', path: `${payment}/${path}.json` });
});

test('nothing is borrowed again while the bank may still be at it', async () => {
  const { requests } = playHost({ answers: { [`PUT ${order}/payments/6/loan.json`]: done } });
  const store = createMiniAppStore({ parts: [creditPaymentPart] });
  const loan = () =>
    store.dispatch(loanPayment.send({ orgCode: 'hebei001', id: 77, paymentId: 6 }));
  loan();
  await expect.poll(() => store.getState().payments.loaned).toBe(true);
  loan();
  await expect.poll(() => store.getState().payments.loanFail).toMatch(/不会重复付款/);
  expect(requests).toHaveLength(1);
});

test('what got no connection in the end may have reached the bank before: it is not borrowed again at once', async () => {
  const { requests } = playHost({
    answers: {
      [`PUT ${order}/payments/7/loan.json`]: () => refuse(0, 'offline'),
      [`GET ${order}/payments/7.json`]: () => ({ state: 'locked' }),
    },
  });
  const store = createMiniAppStore({ parts: [creditPaymentPart] });
  const loan = () =>
    store.dispatch(loanPayment.send({ orgCode: 'hebei001', id: 77, paymentId: 7 }));
  for (const _ of [1, 2]) {
    loan();
    await expect.poll(() => store.getState().payments.loaning).toBe(false);
    expect(store.getState().payments.loanFail).toMatch(/没有收到结果/);
  }
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test('a signature is asked for', async () => {
  const { requests } = playHost({
    answers: { 'GET /api/jmp/business_contract/sign': () => ({ id: 9 }) },
  });
  const store = createMiniAppStore({ parts: [creditPaymentPart] });
  store.dispatch(signPayment.send({ params: { phone: '138' } }));
  await expect
    .poll(() => store.getState().payments)
    .toMatchObject({ signed: true, signFail: null, signResult: { id: 9 } });
  expect(requests[0]!.path).toBe('/api/jmp/business_contract/sign?phone=138');
});
