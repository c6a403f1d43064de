/*
 * Runs the payment rules on one order of 10,000, from the marks on an account to the default
 * method, then to a choice made earlier, and last to a local change of quantity. The steps build
 * on each other: `methodOf` works on the result of `checkoutInfo`, and `instalmentsOf` on the
 * method that comes out of it.
 */
import { expect, test } from 'vitest';
import { creditAccount, type OrderDraft } from '../order_records';
import { changedDraft, checkoutInfo, instalmentsOf, methodOf } from './ways_to_pay';

const draft = {
  partner_code: 'P',
  total_amount: 10_000,
  items: [
    {
      id: 1,
      deal_price: 2500,
      quantity: 4,
      period: 3,
      is_support_finance: true,
      is_support_unipay: true,
    },
  ],
} as OrderDraft;
/**
 * The 10,000 available just reach the total, which is enough. `more` is spread last, so even an
 * explicit undefined replaces an amount; that is how the unknown amount gets in.
 */
const account = (id: number, more: object = {}) =>
  creditAccount.read({
    id,
    person_name: `${id}`,
    state: 3,
    available_amount: 10_000,
    inactive_amount: 0,
    activation_available_after_amount: 10_000,
    ...more,
  })!;

// The pairs are `disabled` and `margin`, which can't both be true. The last case needs the state
// to be read as a number: left as the text "3", it would not equal GRANTED, the shortage would go
// unnoticed and `disabled` would be false.
test.each([
  ['enough', {}, [false, false]],
  ['refused by the bank', { state: 0 }, [true, false]],
  ['still being checked', { state: 2, available_amount: 0 }, [false, false]],
  ['too little, all of it active', { available_amount: 9_999 }, [true, false]],
  ['enough to the fen once active', { available_amount: 0, inactive_amount: 1 }, [false, true]],
  [
    'a fen too little once active',
    { available_amount: 0, inactive_amount: 1, activation_available_after_amount: 9_999 },
    [true, false],
  ],
  ['an amount that nobody knows', { available_amount: undefined }, [true, false]],
  ['a state that came as a text', { state: '3', available_amount: 1 }, [true, false]],
])('a credit account that is %s', (_, more, [disabled, margin]) => {
  const { accounts } = checkoutInfo(draft, [account(1, more)], false);
  expect(accounts[0]).toMatchObject({ disabled, margin });
});

const withoutLoan = { ...draft, items: [{ ...draft.items[0]!, is_support_finance: false }] };
const offlineOnly = { ...draft, items: [{ ...draft.items[0]!, is_support_unipay: false }] };

// A deferral or a usable account for goods that support loans gives a loan, otherwise a wallet is
// tried before offline payment. Account 1 is still reported for `withoutLoan`, although a wallet
// pays.
test.each([
  [
    'the largest credit',
    draft,
    [account(1), account(2, { available_amount: 20_000 })],
    false,
    'finance',
    2,
  ],
  ['of equal ones the first', draft, [account(1), account(2)], false, 'finance', 1],
  [
    'an account whose other credit is being activated',
    draft,
    [account(1, { quota_activation_state: 'paying' })],
    false,
    'finance',
    1,
  ],
  ['a wallet without credit', draft, [], false, 'unipay', undefined],
  ['a wallet where no loan is possible', withoutLoan, [account(1)], false, 'unipay', 1],
  ['the distributor itself', offlineOnly, [], false, 'offline', undefined],
  ['a loan for a deferral, also without a borrower', draft, [], true, 'finance', undefined],
] as const)('pays by default with %s', (_, order, accounts, isDeferred, type, borrower) => {
  const { defaultMethod } = checkoutInfo(order, [...accounts], isDeferred);
  expect([defaultMethod.type, defaultMethod.creditAccount?.id]).toEqual([type, borrower]);
});

// In the third row account 2 is down to 1, so account 1 takes over through the default method. In
// the fourth no account can pay, and the wallet leaves 0 instalments.
test.each([
  ['offline', undefined, [account(1)], 'offline', undefined, 0],
  ['finance', 2, [account(1, { available_amount: 90_000 }), account(2)], 'finance', 2, 3],
  ['finance', 2, [account(1), account(2, { available_amount: 1 })], 'finance', 1, 3],
  ['finance', 2, [account(2, { available_amount: 1 })], 'unipay', undefined, 0],
] as const)(
  'a choice of %s (%s) stays as long as it can pay the order',
  (type, borrower, accounts, wanted, id, instalments) => {
    // `borrower` is undefined for offline payment, and so is the account then. Otherwise the
    // account is built with 10,000, whatever the current list says about it.
    const chosen = { type, creditAccount: borrower && account(borrower) };
    const method = methodOf(chosen, checkoutInfo(draft, [...accounts], false));
    expect([method.type, method.creditAccount?.id]).toEqual([wanted, id]);
    expect(instalmentsOf(draft, method)).toBe(instalments);
  },
);

test('a changed quantity changes the total by its price', () => {
  // Two more pieces at 2,500 add 5,000 to 9,900. Only the difference is added, so the 100 taken
  // off before stay off.
  const changed = changedDraft({ ...draft, total_amount: 9_900 }, { id: 1, quantity: 6 });
  expect([changed.total_amount, changed.items[0]!.quantity]).toEqual([14_900, 6]);
});
