import { expect, test } from 'vitest';
import type { CartItem, ShopCart } from '../product_records';
import { type CartChange, canDefer, cartTotals, changedCart } from './cart_figures';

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

test('a change of the cart shows in its amounts and selection, and leaves other lines as they are', () => {
  const shops = [shop('P', line(1), line(2, { forbidden: true }), line(3)), shop('Q', line(4))];
  const changes: CartChange[] = [
    { id: '1', quantity: 5 },
    { id: 3, selected: false },
    { partnerCode: 'Q', selected: false },
    { id: 4, selected: true },
  ];
  const changed = changes.reduce(changedCart, shops);
  expect(cartTotals(changed)).toEqual({ amount: 5000 + 2000, quantity: 5 + 2 });
  expect(changed.map(({ selected }) => selected)).toEqual([false, true]);
  expect(changed[0]!.items[1]).toBe(shops[0]!.items[1]);
});
