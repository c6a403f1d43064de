/*
 * Checks the pure calculations of the cart with small hand-made carts, without a screen or a
 * back-end. One table covers when an order may defer loans, and one test applies several changes
 * in a row and compares totals, selection and object identity.
 */
import { expect, test } from 'vitest';
import type { CartItem, ShopCart } from '../product_records';
import { type CartChange, canDefer, cartTotals, changedCart } from './cart_figures';

/**
 * Two pieces at 1000 fen make 2000. There is no deal_price, so a new quantity is priced with
 * sale_price.
 */
const line = (id: number, more: Partial<CartItem> = {}) =>
  ({
    id,
    quantity: 2,
    sale_price: 1000,
    deal_amount: 2000,
    selected: true,
    is_support_finance: true,
    ...more,
  }) as CartItem;
const shopCart = (partner_code: string, ...items: CartItem[]): ShopCart => ({
  partner_code,
  partner_name: partner_code,
  selected: true,
  forbidden: false,
  items,
});
/**
 * Both flags must be true for a deferral; the cases below switch one off or leave out the setting.
 */
const setting = { partner_code: 'P', proxy_enabled: true, defer_enabled: true };

test.each([
  ['one distributor that allows a deferral', true, [shopCart('P', line(1))], [setting]],
  ['nothing selected', false, [shopCart('P', line(1, { selected: false }))], [setting]],
  [
    'a line that no loan can pay',
    false,
    [shopCart('P', line(1), line(2, { is_support_finance: false }))],
    [setting],
  ],
  ['two distributors', false, [shopCart('P', line(1)), shopCart('Q', line(2))], [setting]],
  // A selected line counts for the deferral even if it can't be ordered now.
  ['a forbidden line', true, [shopCart('P', line(1, { forbidden: true }))], [setting]],
  [
    'a distributor with only one of both settings',
    false,
    [shopCart('P', line(1))],
    [{ ...setting, proxy_enabled: false }],
  ],
  ['a distributor without settings', false, [shopCart('P', line(1))], []],
])('an order with %s can defer earlier loans: %s', (_, wanted, items, settings) => {
  expect(canDefer({ items, settings })).toBe(wanted);
});

test('a change of the cart updates its totals and selection, and leaves other lines as they are', () => {
  const shopCarts = [
    shopCart('P', line(1), line(2, { forbidden: true }), line(3)),
    shopCart('Q', line(4)),
  ];
  const changes: CartChange[] = [
    // An id may also come as a text.
    { id: '1', quantity: 5 },
    { id: 3, selected: false },
    { partnerCode: 'Q', selected: false },
    { id: 4, selected: true },
  ];
  const changed = changes.reduce(changedCart, shopCarts);
  expect(cartTotals(changed)).toEqual({ amount: 5000 + 2000, quantity: 5 + 2 });
  expect(changed.map(({ selected }) => selected)).toEqual([false, true]);
  expect(changed[0]!.items[1]).toBe(shopCarts[0]!.items[1]);
});
