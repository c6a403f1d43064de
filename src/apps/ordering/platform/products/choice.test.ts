/*
 * Checks how a choice text is read and changed, on a product with two specs. The table runs the
 * same choice through three functions, so their answers for incomplete and unstocked choices stand
 * side by side. The second test builds a choice press by press.
 */
import { expect, test } from 'vitest';
import type { EosProduct } from '../product_records';
import { chosenStock, priceRange, toggleOption, unchosenSpec } from './choice';

/**
 * Colour 12 has no stock, so "12 21" is a complete choice that finds none.
 */
const product = {
  min_price: 100,
  max_price: 300,
  specs: [
    { id: 1, name: '颜色', options: [{ id: 11 }, { id: 12 }] },
    { id: 2, name: '尺码', options: [{ id: 21 }, { id: 22 }] },
  ],
  stocks: [
    { id: 7, price: 100, option_ids: '11 21' },
    { id: 8, price: 300, option_ids: '11 22' },
  ],
} as EosProduct;

test.each([
  ['two options in stock', '11 22', undefined, 8, [300, 300]],
  ['a colour without a size', '11 ', '尺码', undefined, [100, 300]],
  ['a size without a colour', ' 21', '颜色', undefined, [100, 300]],
  ['no options', '', '颜色', undefined, [100, 300]],
  ['two options that no stock has', '12 21', undefined, undefined, [100, 300]],
])('the missing spec, the stock and the prices for %s', (_, choice, spec, stock, range) => {
  expect(unchosenSpec(product.specs, choice)?.name).toBe(spec);
  expect(chosenStock(product, choice)?.id).toBe(stock);
  expect(priceRange(product, choice)).toEqual(range);
});

test('a press on an option chooses it, and a second press removes it from the choice', () => {
  const { specs } = product;
  const [COLOUR, SIZE] = [0, 1];
  // The second spec is chosen first: the blank in front keeps its place for the colour.
  expect(toggleOption(specs, '', SIZE, 21)).toBe(' 21');
  expect(toggleOption(specs, ' 21', COLOUR, 11)).toBe('11 21');
  expect(toggleOption(specs, '11 21', SIZE, 21)).toBe('11 ');
});
