import { expect, test } from 'vitest';
import { Regex } from './regex';

test.each([
  ['12.', '12.', '12.'],
  ['12.345', '12.34', '12.345'],
  ['1.2.3', '1.23', '1.23'],
  ['.5', '0.5', '0.5'],
  ['007', '7', '7'],
  ['0.05', '0.05', '0.05'],
  ['-1,200元', '1200', '1200'],
  ['abc', '', ''],
])('%j is kept as the amount %j and the number %j', (typed, amount, number) => {
  expect(Regex.formatAmount(typed)).toBe(amount);
  expect(Regex.formatNonnegativeFloat(typed)).toBe(number);
});
