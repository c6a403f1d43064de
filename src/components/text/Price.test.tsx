/*
 * Draws a price for each kind of value and checks the text that a user reads.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Price, type PriceProps } from './Price';

// 1.005 is stored as slightly less, so plain `toFixed(2)` would give 1.00.
test.each<[PriceProps, string]>([
  [{ value: 20.5 }, '¥20.50'],
  [{ value: 20.5, symbol: false }, '20.50'],
  [{ value: 20.5, digits: 1 }, '¥20.5'],
  [{ value: 0 }, '¥0.00'],
  [{ value: 12345.5 }, '¥12,345.50'],
  [{ value: 1.005 }, '¥1.01'],
  [{ value: -3 }, '-¥3.00'],
  [{ value: [9.9, 20] }, '¥9.90 - ¥20.00'],
  [{ value: [20, 20] }, '¥20.00'],
  [{ value: undefined }, '-'],
  [{ value: '--' }, '--'],
])('%j reads %s', async (props, text) => {
  draw(<Price {...props} />);
  // Without `exact`, "20.50" would also match "¥20.50".
  await expect.element(page.getByText(text, { exact: true })).toBeVisible();
});
