import { expect, test } from 'vitest';
import type { Payer, PayerAllocation } from '#features/purchase_orders/records.ts';
import { type PayerChoice, pick, readChoice, takeProposal } from './payer_choice';

const payer = (id: number, amount: number, lock_amount = 0) => ({
  financial_account_id: id,
  owner_name: `法人${id}`,
  amount,
  lock_amount,
});
const [rich, exact] = [payer(1, 2000), payer(2, 1000)];
const allocation = (...choose: Payer[]) => ({
  total_amount: 1000,
  pay_type: '',
  choose,
  acquiescence: [],
});
const proposed = allocation(rich, exact);
const locked = allocation(exact, payer(3, 5000, 1000));

const onlyChoosing: PayerChoice = { takesProposal: false };

test.each<[string, PayerAllocation, PayerChoice, object]>([
  ['the proposal goes on at once', proposed, {}, { isUnchanged: true, canPay: true, ids: [] }],
  ['nobody is picked yet', proposed, onlyChoosing, { isUnchanged: false, canPay: false, ids: [] }],
  ['a payer has more than enough', proposed, pick(rich), { canPay: true, ids: [1] }],
  ['a payer has exactly enough', proposed, pick(exact), { canPay: false, ids: [2] }],
  [
    'the back-end has to forget who was picked',
    proposed,
    takeProposal(pick(rich)),
    { isUnchanged: false, canPay: true, ids: [] },
  ],
  ['a choice made before stands', locked, {}, { isUnchanged: true, canPay: true, ids: [3] }],
  ['it is given up', locked, takeProposal({}), { isUnchanged: false, canPay: true, ids: [] }],
])('%s', (_, allocation, choice, expected) => {
  const { selected, ...read } = readChoice(allocation, choice);
  const ids = selected.map(({ financial_account_id }) => financial_account_id);
  expect({ ...read, ids }).toMatchObject(expected);
});
