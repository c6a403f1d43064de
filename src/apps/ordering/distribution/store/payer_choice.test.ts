/*
 * Checks how the user's changes combine with the saved payer to decide who is selected, whether
 * there is something to save and whether payment is possible. The changes are built with the real
 * `pickPayer` and `takeProposal`, so these are tested together with `readChoice`.
 */
import { expect, test } from 'vitest';
import type { Payer, PayerAllocation } from '#features/purchase_orders/records.ts';
import { type PayerChoice, pickPayer, readChoice, takeProposal } from './payer_choice';

/**
 * By default nothing is locked, which `readChoice` takes as a payer who isn't saved.
 */
const payer = (id: number, amount: number, lock_amount = 0) => ({
  financial_account_id: id,
  owner_name: `法人${id}`,
  amount,
  lock_amount,
});
/**
 * Their credits lie on either side of the strict comparison with the total: 2000 > 1000 holds,
 * 1000 > 1000 doesn't.
 */
const [richPayer, exactPayer] = [payer(1, 2000), payer(2, 1000)];
const allocation = (...choose: Payer[]) => ({
  total_amount: 1000,
  pay_type: '',
  choose,
  acquiescence: [],
});
const withoutSavedPayer = allocation(richPayer, exactPayer);
/** The locked amount shows that payer 3 was saved. */
const withSavedPayer = allocation(exactPayer, payer(3, 5000, 1000));

// The last column lists only the fields that matter to a case, as `toMatchObject` ignores the
// others. Arrays must match in full, so `ids: []` means that nobody is selected.
test.each<[string, PayerAllocation, PayerChoice, object]>([
  [
    'an unchanged proposal can be paid at once',
    withoutSavedPayer,
    {},
    { isUnchanged: true, canPay: true, ids: [] },
  ],
  [
    'without the proposal a payer has to be picked',
    withoutSavedPayer,
    { takesProposal: false },
    { isUnchanged: false, canPay: false, ids: [] },
  ],
  [
    'a picked payer can pay with more credit than the total',
    withoutSavedPayer,
    pickPayer(richPayer),
    { canPay: true, ids: [1] },
  ],
  [
    'a picked payer can’t pay with credit that only equals the total',
    withoutSavedPayer,
    pickPayer(exactPayer),
    { canPay: false, ids: [2] },
  ],
  [
    'going back from a picked payer to the proposal still counts as a change',
    withoutSavedPayer,
    takeProposal(pickPayer(richPayer)),
    { isUnchanged: false, canPay: true, ids: [] },
  ],
  [
    'a saved payer stays selected',
    withSavedPayer,
    {},
    { isUnchanged: true, canPay: true, ids: [3] },
  ],
  [
    'the proposal can replace a saved payer',
    withSavedPayer,
    takeProposal({}),
    { isUnchanged: false, canPay: true, ids: [] },
  ],
])('%s', (_, allocation, choice, expected) => {
  const { selected, ...read } = readChoice(allocation, choice);
  const ids = selected.map(({ financial_account_id }) => financial_account_id);
  expect({ ...read, ids }).toMatchObject(expected);
});
