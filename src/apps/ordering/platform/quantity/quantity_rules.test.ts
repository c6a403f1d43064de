import { expect, test } from 'vitest';
import { quantityRules, validQuantity } from './quantity_rules';

const box = { is_limit_minimum_quantity: true, minimum_quantity: 12 };

test.each([
  ['a box of 12', { ...box, stock: 100 }, { step: 12, packSize: 12, max: 100 }],
  // Without a minimum, the keypad adds packs of 6.
  ['no minimum', {}, { step: 1, packSize: 6, max: 0 }],
  ['a minimum that is not enforced', { minimum_quantity: 12 }, { step: 1, packSize: 6 }],
])('the quantity rules of a product with %s', (_, goods, wanted) => {
  expect(quantityRules(goods)).toMatchObject(wanted);
});

test.each([
  // Whole boxes are ordered, even if the last one exceeds the maximum.
  [500, { step: 12, max: 100 }, 108],
  [0, { step: 1, max: 0 }, 1],
  [0, { step: 12, max: 0 }, 12],
  [13, { step: 12, max: 0 }, 24],
  // A maximum of 0 is no limit.
  [9000, { step: 1, max: 0 }, 9000],
  [Number.NaN, { step: 6, max: 0 }, 6],
])('a quantity of %i within %o becomes %i', (quantity, rules, valid) => {
  expect(validQuantity(quantity, rules)).toBe(valid);
});
