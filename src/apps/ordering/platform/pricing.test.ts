/*
 * Checks the calculations behind products, the cart and the checkout on plain records, without a
 * page or a back-end. Most tests are tables in which each row names a case and gives its input and
 * the wanted result. The small builders below make valid records, and a row overrides only the
 * fields that matter to it.
 */
import { expect, test } from 'vitest';
import {
  canDefer,
  cartTotals,
  changedCart,
  changedDraft,
  checkoutInfo,
  instalmentsOf,
  keptMethod,
  openSpec,
  priceRange,
  stepsOf,
  stockOf,
  toggledChoice,
  validQuantity,
} from './pricing';
import {
  type CartItem,
  creditAccount,
  type EosProduct,
  type OrderDraft,
  type ShopCart,
} from './records';

/**
 * The minimum counts only together with its flag. The second row below leaves the flag out and
 * gets steps of 1.
 */
const box = { is_limit_minimum_quantity: true, minimum_quantity: 12 };

test.each([
  ['a box of 12', { ...box, stock: 100 }, { min: 12, step: 12, packSize: 12, max: 100 }],
  ['a minimum that does not hold', { minimum_quantity: 12 }, { min: 1, step: 1, packSize: 6 }],
  ['no minimum', {}, { min: 1, step: 1, packSize: 6, max: 0 }],
])('steps: %s', (_, goods, wanted) => {
  // Compares only the listed fields, so the second row says nothing about `max`. The last row
  // shows that a missing stock gives a `max` of 0.
  expect(stepsOf(goods)).toMatchObject(wanted);
});

// Quantities go up to whole steps: 13 in steps of 12 becomes 24, and a `max` of 10 in steps of 4
// still allows 12. A `max` of 0 is no limit, so 9000 stays. `NaN` becomes the minimum.
test.each([
  // Whole boxes go before the stock.
  [96 + 12, { min: 12, step: 12, max: 100 }, 108],
  [0, { min: 1, step: 1 }, 1],
  [0, { min: 12, step: 12 }, 12],
  [13, { min: 12, step: 12 }, 24],
  [9000, { min: 1, max: 0 }, 9000],
  [12, { max: 10, step: 4 }, 12],
  [0, {}, 0],
  [Number('x'), { min: 6, step: 6 }, 6],
])('a quantity of %i within %o becomes %i', (quantity, steps, valid) => {
  expect(validQuantity(quantity, steps)).toBe(valid);
});

/**
 * The ids in `option_ids` follow the order of the specs, with a space between them.
 */
const product = {
  min_price: 100,
  max_price: 300,
  specs: [
    { id: 1, name: '颜色', options: [{ id: 11, name: '红' }] },
    { id: 2, name: '尺码', options: [{ id: 21, name: 'M' }] },
  ],
  stocks: [
    { id: 7, price: 100, option_ids: '11 21' },
    { id: 8, price: 300, option_ids: '11 22' },
  ],
} as EosProduct;

// A blank place in the choice is a spec that is still open, and the first open one is named. The
// price narrows only when a stock is found: " 21" fits just stock 7 but keeps the whole range. "12
// 21" is complete, yet no stock has it, so it lacks nothing and buys nothing.
test.each([
  ['11 22', undefined, 8, [300, 300]],
  ['11 ', '尺码', undefined, [100, 300]],
  [' 21', '颜色', undefined, [100, 300]],
  ['', '颜色', undefined, [100, 300]],
  ['12 21', undefined, undefined, [100, 300]],
])('the choice "%s" lacks %s and buys stock %s', (choice, open, stock, range) => {
  expect(openSpec(product, choice)?.name).toBe(open);
  expect(stockOf(product, choice)?.id).toBe(stock);
  expect(priceRange(product, choice)).toEqual(range);
});

test('a press on an option chooses it, and another takes it back', () => {
  // The third argument is the position of the spec. Choosing the second spec first leaves a
  // leading space, which keeps the place of the first.
  const second = toggledChoice(product.specs!, '', 1, 21);
  expect(second).toBe(' 21');
  expect(toggledChoice(product.specs!, second, 0, 11)).toBe('11 21');
  expect(toggledChoice(product.specs!, '11 21', 1, 21)).toBe('11 ');
});

/**
 * The defaults agree with each other, 2 × 1000 = 2000, but an override doesn't recalculate
 * `deal_amount`.
 */
const line = (id: number, more: Partial<CartItem> = {}) =>
  ({
    id,
    product_code: 'A',
    quantity: 2,
    sale_price: 1000,
    deal_amount: 2000,
    selected: true,
    is_support_finance: true,
    ...more,
  }) as CartItem;
const shop = (partner_code: string, ...items: CartItem[]): ShopCart => ({
  partner_code,
  partner_name: partner_code,
  selected: true,
  forbidden: false,
  items,
});
const setting = { partner_code: 'P', proxy_enabled: true, defer_enabled: true };

// A deferral needs a selected line, a single distributor and both of its flags. A forbidden line
// doesn't prevent it.
test.each([
  ['one distributor that allows it', [shop('P', line(1))], [setting], true],
  ['nothing selected', [shop('P', line(1, { selected: false }))], [setting], false],
  [
    'a line elsewhere that no loan pays',
    [shop('P', line(1)), shop('Q', line(2, { is_support_finance: false }))],
    [setting],
    false,
  ],
  ['two distributors', [shop('P', line(1)), shop('Q', line(2))], [setting], false],
  ['a forbidden line', [shop('P', line(1, { forbidden: true }))], [setting], true],
  ['only one of its settings', [shop('P', line(1))], [{ ...setting, proxy_enabled: false }], false],
  ['no settings', [shop('P', line(1))], [], false],
])('deferral with %s', (_, items, settings, wanted) => {
  expect(canDefer({ items, settings })).toBe(wanted);
});

test('changes show in amounts and in what is selected, and leave other lines as they are', () => {
  const shops = [shop('P', line(1), line(2, { forbidden: true }), line(3)), shop('Q', line(4))];
  const changed = changedCart(shops, [
    { key: 'a', id: '1', quantity: 5 },
    { key: 'b', id: 3, selected: false },
    { key: 'c', partnerCode: 'Q', selected: false },
    { key: 'd', id: 4, selected: true },
  ]);
  expect(cartTotals(changed)).toEqual({ amount: 5000 + 2000, quantity: 5 + 2 });
  expect(changed.map(({ selected }) => selected)).toEqual([false, true]);
  // `toBe` demands the same object, not just an equal one, for a line without changes.
  expect(changed[0]!.items[1]).toBe(shops[0]!.items[1]);
});

/**
 * The total is 2500 × 4 = 10,000 fen, exactly what the accounts below have available, so a single
 * fen less is too little.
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

// The wanted pair is `disabled` and `margin`, where `margin` means that the credit suffices only
// after more of it is activated. With 0 available, 10,000 after activation is enough and 9,999 is
// not. An account in state 2 stays enabled even with nothing available.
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
])('a credit that is %s', (_, more, [disabled, margin]) => {
  const { accounts } = checkoutInfo(draft, [account(1, more)], false);
  expect(accounts[0]).toMatchObject({ disabled, margin });
});

const withoutLoan = { ...draft, items: [{ ...draft.items[0]!, is_support_finance: false }] };
const offlineOnly = { ...draft, items: [{ ...draft.items[0]!, is_support_unipay: false }] };

// A usable credit comes first, then a wallet, and offline payment last. The borrower can be set
// even when the wallet is the default, as in the row where no loan is possible.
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
    'nobody whose credit is being activated',
    draft,
    [account(1, { quota_activation_state: 'paying' })],
    false,
    'unipay',
    undefined,
  ],
  ['a wallet without credit', draft, [], false, 'unipay', undefined],
  ['a wallet where no loan is possible', withoutLoan, [account(1)], false, 'unipay', 1],
  ['the distributor itself', offlineOnly, [], false, 'offline', undefined],
  ['a loan for a deferral, also without a borrower', draft, [], true, 'finance', undefined],
] as const)('pays by default with %s', (_, order, accounts, isDefer, type, borrower) => {
  // The spread makes an ordinary array from the read-only one that `as const` produces.
  const { defaultMethod } = checkoutInfo(order, [...accounts], isDefer);
  expect([defaultMethod.type, defaultMethod.creditAccount?.id]).toEqual([type, borrower]);
});

test.each([
  ['offline', undefined, draft, [account(1)], 'offline', undefined],
  ['unipay', undefined, draft, [account(1)], 'unipay', undefined],
  ['unipay', undefined, offlineOnly, [account(1)], undefined, undefined],
  ['finance', 2, draft, [account(1, { available_amount: 90_000 }), account(2)], 'finance', 2],
  // Nobody else borrows in the place of who can't any more.
  ['finance', 2, draft, [account(1), account(2, { available_amount: 1 })], undefined, undefined],
  ['finance', 2, draft, [account(1)], undefined, undefined],
  ['finance', 1, withoutLoan, [account(1)], undefined, undefined],
] as const)(
  'a reload leaves %s (%s) to the buyer',
  (type, borrower, order, accounts, wanted, id) => {
    // The chosen account is built anew with default amounts, so it has to be found again by its
    // id, and the reloaded amounts decide whether it can still pay.
    const chosen = { type, creditAccount: borrower && account(borrower) };
    const kept = keptMethod(chosen, checkoutInfo(order, [...accounts], false));
    expect([kept?.type, kept?.creditAccount?.id]).toEqual([wanted, id]);
    // A kept loan has the 3 instalments of the draft's item. Every other result has 0, also when
    // no method was kept.
    expect(instalmentsOf(order, kept)).toBe(wanted === 'finance' ? 3 : 0);
  },
);

// The total starts 100 fen below the sum of the lines, and that difference must survive. Two more
// pieces add 2 × 2500, so 9,900 becomes 14,900, whereas a new sum of 6 × 2500 would give 15,000.
test('a changed quantity changes the total by its price', () => {
  const changed = changedDraft({ ...draft, total_amount: 9_900 }, [
    { key: '', id: 1, quantity: 6 },
  ]);
  expect([changed.total_amount, changed.items[0]!.quantity]).toEqual([14_900, 6]);
});
