/*
 * Checks typing digits and stepping, from empty and from filled entries.
 */
import { expect, test } from 'vitest';
import { addToEntry, appendDigit } from './entry';

test.each([
  ['123456', '', '12345'],
  ['0', '', ''],
  ['05', '', '5'],
  ['5', '0', '5'],
])(
  'at most five digits without leading zeros: %s after "%s" gives "%s"',
  (digits, entry, wanted) => {
    // Types the digits one by one; `appendDigit` ignores the index that `reduce` also passes.
    expect([...digits].reduce(appendDigit, entry)).toBe(wanted);
  },
);

test.each([
  ['', 1, '1'],
  ['1', -1, '1'],
  ['4', -6, '1'],
  ['', 6, '6'],
])('a changed quantity is at least 1: "%s" changed by %i gives "%s"', (entry, change, wanted) => {
  expect(addToEntry(entry, change)).toBe(wanted);
});
