import { expect, test } from 'vitest';
import { stepsOf, validQuantity } from './steps';

const box = { is_limit_minimum_quantity: true, minimum_quantity: 12 };

test.each([
  ['a box of 12', { ...box, stock: 100 }, { min: 12, step: 12, packSize: 12, max: 100 }],
  // Without a minimum, a pack has 6 pieces.
  ['a minimum that is not enforced', { minimum_quantity: 12 }, { min: 1, step: 1, packSize: 6 }],
  ['no minimum', {}, { min: 1, step: 1, packSize: 6, max: 0 }],
])('the steps of a product with %s', (_, goods, wanted) => {
  expect(stepsOf(goods)).toMatchObject(wanted);
});

test.each([
  // Whole boxes are ordered even if that exceeds the stock.
  [96 + 12, { min: 12, step: 12, max: 100 }, 108],
  [0, { min: 1, step: 1 }, 1],
  [0, { min: 12, step: 12 }, 12],
  [13, { min: 12, step: 12 }, 24],
  // A maximum of 0 is no limit.
  [9000, { min: 1, max: 0 }, 9000],
  [12, { max: 10, step: 4 }, 12],
  [0, {}, 0],
  [Number('x'), { min: 6, step: 6 }, 6],
])('a quantity of %i within %o becomes %i', (quantity, steps, valid) => {
  expect(validQuantity(quantity, steps)).toBe(valid);
});
