/*
 * Runs typed and pasted texts through the cleaners of `Regex` and compares the exact results.
 */
import { expect, test } from 'vitest';
import { Regex } from './regex';

// Surplus decimals are cut, not rounded: "12.345" becomes "12.34". Only the first point counts, so
// the later parts of "1.2.3" are joined to "23".
test.each([
  ['12.', '12.', '12.'],
  ['12.345', '12.34', '12.345'],
  ['1.2.3', '1.23', '1.23'],
  ['.5', '0.5', '0.5'],
  ['007', '7', '7'],
  ['0.05', '0.05', '0.05'],
  ['-1,200元', '1200', '1200'],
  ['１２。５', '12.5', '12.5'],
  ['abc', '', ''],
])('%j becomes the amount %j and the number %j', (typed, amount, number) => {
  expect(Regex.formatAmount(typed)).toBe(amount);
  expect(Regex.formatNonnegativeFloat(typed)).toBe(number);
});

// The second text hides direction marks and no-break spaces, as copied contacts may.
test.each([
  ' 139 4442 8958\n',
  '\u202d139\u00a04442\u00a08958\u202c',
  '+86 139 4442 8958',
  '139-4442-8958',
  '１３９４４４２８９５８',
])('a copied phone number becomes eleven plain digits: %j', (copied) => {
  expect(Regex.formatCode(copied)).toBe('13944428958');
  expect(Regex.formatKeywords(copied)).toBe('13944428958');
});

// None matches a whole mobile number: "8613944428958" lacks the plus, so its "86" stays.
test.each(['+8613944', '+85291234567', '8613944428958', 'TH-3000-1'])(
  'the code %s stays unchanged',
  (code) => {
    expect(Regex.formatCode(code)).toBe(code);
  },
);

// Without its space "12 " has only two digits, fewer than the seven of a phone number, so it is
// returned as typed.
test.each(['奶粉 3 段', '12 ', '王 芳'])('keywords keep their spaces: %j', (text) => {
  expect(Regex.formatKeywords(text)).toBe(text);
});
