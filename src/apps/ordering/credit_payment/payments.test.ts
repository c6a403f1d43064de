/*
 * Sends the store's payment actions to a played host that answers from a table, then checks the
 * state under `payments` and the requests the host received. Every test builds its own store and
 * host, so no progress carries over. Requests end asynchronously, so the state is polled.
 */
import { expect, test } from 'vitest';
import { refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { applyPayment, creditPaymentPart, loanPayment, signContract } from './payments';

const payment = { orgCode: 'hebei001', id: 77, paymentId: 4 };
const paymentPath = '/cbj/api/commerce_backend/retailers/hebei001/purchase_orders/77/payments/4';
const refused = () => refuse(422, '额度不足');
const done = () => ({ success: true });

// `loaned` is true once the request has ended, even after a refusal.
test.each([
  ['a loan', loanPayment, 'loan', done, { loaned: true, loanFail: null }],
  ['a refused loan', loanPayment, 'loan', refused, { loaned: true, loanFail: '额度不足' }],
  ['an application', applyPayment, 'applied', done, { applied: true, applyFail: null }],
])('the store keeps the result of %s', async (_, saving, request, answer, expected) => {
  // Loan and application differ only in this last segment, so one table serves both.
  const path = `${paymentPath}/${request}.json`;
  const { requests } = playHost({ answers: { [`PUT ${path}`]: answer } });
  const store = createMiniAppStore({ parts: [creditPaymentPart] });
  store.dispatch(saving.send(payment));
  await expect.poll(() => store.getState().payments).toMatchObject(expected);
  expect(requests[0]).toMatchObject({ method: 'PUT', path });
});

test('a loan is not taken twice after a lost answer', async () => {
  // "pending" once the loan is taken.
  let state = 'locked';
  const { requests } = playHost({
    answers: {
      [`GET ${paymentPath}.json`]: () => ({ state }),
      [`PUT ${paymentPath}/loan.json`]() {
        state = 'pending';
        // The state changes before the refusal, so the loan exists although the sender sees a
        // failure.
        refuse(504, '');
      },
    },
  });
  const store = createMiniAppStore({ parts: [creditPaymentPart] });
  const progress = () => store.getState().payments;
  store.dispatch(loanPayment.send(payment));
  // Waiting for `loaning` to be false keeps the second send from overlapping the first. Only the
  // presence of a reason matters here, not its text.
  await expect.poll(progress).toMatchObject({ loaning: false, loanFail: expect.anything() });
  // Now `find` in `borrow` reads "pending" and reports success, which stands in for a second PUT.
  store.dispatch(loanPayment.send(payment));
  await expect.poll(progress).toMatchObject({ loaned: true, loanFail: null });
  // Only PUTs are counted, since looking up the payment sends GETs too.
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test('the store keeps the result of a signing', async () => {
  const { requests } = playHost({
    answers: { 'GET /api/jmp/business_contract/sign': () => ({ id: 9 }) },
  });
  const store = createMiniAppStore({ parts: [creditPaymentPart] });
  store.dispatch(signContract.send({ params: { phone: '138' } }));
  await expect
    .poll(() => store.getState().payments)
    .toMatchObject({ signed: true, signFail: null, signResult: { id: 9 } });
  // The answer is keyed without a query, but the recorded path includes it.
  expect(requests[0]!.path).toBe('/api/jmp/business_contract/sign?phone=138');
});
