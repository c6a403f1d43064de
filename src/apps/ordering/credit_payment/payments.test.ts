import { expect, test } from 'vitest';
import { refuse } from '#host/backend/area.ts';
import { playHost } from '#host/testing.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { applyPayment, creditPaymentPart, loanPayment, signPayment } from './payments';

const order = '/cbj/api/commerce_backend/retailers/hebei001/purchase_orders/77';
const refused = () => refuse(422, '额度不足');
const done = () => ({ success: true });

// `loaned` is true once the request has ended, even after a refusal.
test.each([
  ['loan', 'an answer', 1, done, { loaned: true, loanFail: null }],
  ['loan', 'a refusal', 2, refused, { loaned: true, loanFail: '额度不足' }],
  ['applied', 'an answer', 3, done, { applied: true, applyFail: null }],
])(
  'the store keeps the result of the request "%s": %s',
  async (path, _, paymentId, answer, expected) => {
    const address = `${order}/payments/${paymentId}/${path}.json`;
    const { requests } = playHost({ answers: { [`PUT ${address}`]: answer } });
    const store = createMiniAppStore({ parts: [creditPaymentPart] });
    const { send } = path === 'loan' ? loanPayment : applyPayment;
    store.dispatch(send({ orgCode: 'hebei001', id: 77, paymentId }));
    await expect.poll(() => store.getState().payments).toMatchObject(expected);
    expect(requests[0]).toMatchObject({ method: 'PUT', path: address });
  },
);

test('a loan is not taken twice after a lost answer', async () => {
  // "pending" once the loan is taken.
  let state = 'locked';
  const { requests } = playHost({
    answers: {
      [`GET ${order}/payments/4.json`]: () => ({ state }),
      [`PUT ${order}/payments/4/loan.json`]() {
        state = 'pending';
        refuse(504, '');
      },
    },
  });
  const store = createMiniAppStore({ parts: [creditPaymentPart] });
  const loan = () => {
    store.dispatch(loanPayment.send({ orgCode: 'hebei001', id: 77, paymentId: 4 }));
    return expect.poll(() => store.getState().payments);
  };
  await loan().toMatchObject({ loaning: false, loanFail: expect.anything() });
  await loan().toMatchObject({ loaned: true, loanFail: null });
  expect(requests.filter(({ method }) => method === 'PUT')).toHaveLength(1);
});

test('the store keeps the result of a signing', async () => {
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
