/*
 * Checks how the total of an order and its credit accounts lead to a payment method, and how a
 * changed quantity moves the total. The cases share one draft of 10,000 and vary the accounts or
 * the support flags of its item, with amounts such as 9,999 that fail if a comparison shifts by
 * one. The accounts pass through `creditAccount.read`, so the cases also cover how raw values are
 * read.
 */
import { expect, test } from 'vitest';
import { creditAccount, type OrderDraft } from '../order_records';
import { changedDraft } from './changed_draft';
import { checkoutInfo, instalmentsOf, methodOf } from './payment_methods';

/**
 * The total equals 4 pieces at 2,500. The cast permits leaving out the fields that these tests
 * don't need.
 */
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
 * By default a granted account whose credit just covers the total, so it is usable. `more` comes
 * last and overrides this.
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

const offersDeferral = false;

// A deposit helps only if the available amount is short, some credit is inactive and the amount
// after activation reaches the total. With 0 available and 1 inactive, 10,000 after activation
// gives `needsDeposit`, while 9,999 gives `disabled`. A shortage counts only for granted accounts,
// so one in review gets neither mark.
test.each<[string, object, [disabled: boolean, needsDeposit: boolean]]>([
  ['with enough credit', {}, [false, false]],
  ['refused by the bank', { state: 0 }, [true, false]],
  [
    'in review, which can still be pressed for its details',
    { state: 2, available_amount: 0 },
    [false, false],
  ],
  ['a fen short, with nothing to activate', { available_amount: 9_999 }, [true, false]],
  ['just sufficient after activation', { available_amount: 0, inactive_amount: 1 }, [false, true]],
  [
    'a fen short after activation',
    { available_amount: 0, inactive_amount: 1, activation_available_after_amount: 9_999 },
    [true, false],
  ],
  ['without a known amount', { available_amount: undefined }, [true, false]],
  [
    'a fen short, with its state sent as a text',
    { state: '3', available_amount: 9_999 },
    [true, false],
  ],
])('a credit account %s', (_, more, [disabled, needsDeposit]) => {
  const { accounts } = checkoutInfo(draft, [account(1, more)], offersDeferral);
  expect(accounts[0]).toMatchObject({ disabled, needsDeposit });
});

const withoutLoan = { ...draft, items: [{ ...draft.items[0]!, is_support_finance: false }] };
const withoutWallet = { ...draft, items: [{ ...draft.items[0]!, is_support_unipay: false }] };

// Accounts are sorted by available credit, so 20,000 comes before 10,000. The sort is stable,
// which lets the first of two equal accounts win.
test.each([
  [
    'the account with the largest credit',
    draft,
    [account(1), account(2, { available_amount: 20_000 })],
    'finance',
    2,
  ],
  ['the first of two equal accounts', draft, [account(1), account(2)], 'finance', 1],
  [
    'an account that is activating more credit',
    draft,
    [account(1, { quota_activation_state: 'paying' })],
    'finance',
    1,
  ],
  ['a wallet if there is no credit account', draft, [], 'unipay', undefined],
  // The credit account is sent with the order, although the buyer pays by wallet.
  ['a wallet if the goods can’t be paid with a loan', withoutLoan, [account(1)], 'unipay', 1],
  ['offline payment if wallets aren’t supported', withoutWallet, [], 'offline', undefined],
] as const)('the default payment method is %s', (_, order, accounts, type, id) => {
  // `as const` makes the lists readonly, but `checkoutInfo` takes a mutable array, hence the copy.
  const { defaultMethod } = checkoutInfo(order, [...accounts], offersDeferral);
  expect([defaultMethod.type, defaultMethod.creditAccount?.id]).toEqual([type, id]);
});

test('an order that can defer earlier loans is paid with a loan by default, even without a credit account', () => {
  // `toEqual` ignores the `creditAccount` key, which is present here with the value undefined.
  // `toStrictEqual` would fail.
  expect(checkoutInfo(draft, [], true).defaultMethod).toEqual({ type: 'finance' });
});

const usedUpAccount = account(2, { available_amount: 0 });
test.each([
  ['stays if it can pay', [account(1, { available_amount: 90_000 }), account(2)], 'finance', 2, 3],
  ['is replaced by an account that can pay', [account(1), usedUpAccount], 'finance', 1, 3],
  ['is replaced by a wallet if no account can pay', [usedUpAccount], 'unipay', undefined, 0],
] as const)('the chosen credit account %s', (_, accounts, type, id, instalments) => {
  // This copy of account 2 still has its full credit. `methodOf` takes only the id from it and
  // judges the current account with that id.
  const chosen = { type: 'finance', creditAccount: account(2) } as const;
  const method = methodOf(chosen, checkoutInfo(draft, [...accounts], offersDeferral));
  expect([method.type, method.creditAccount?.id]).toEqual([type, id]);
  expect(instalmentsOf(draft, method)).toBe(instalments);
});

test('offline payment stays chosen, although a credit account could pay', () => {
  // A method other than a loan is returned before the accounts are looked at.
  const method = methodOf({ type: 'offline' }, checkoutInfo(draft, [account(1)], offersDeferral));
  expect(method.type).toBe('offline');
  expect(instalmentsOf(draft, method)).toBe(0);
});

test('a changed quantity adds the price of the new pieces to the total, and keeps the discount', () => {
  // The total is 100 below the price of the items. Six pieces instead of four add 15,000 - 10,000
  // = 5,000, which gives 14,900. A sum over the items would give 15,000 and lose the discount.
  const discounted = { ...draft, total_amount: 9_900 };
  const changed = changedDraft(discounted, { id: 1, quantity: 6 });
  expect([changed.total_amount, changed.items[0]!.quantity]).toEqual([14_900, 6]);
});
