import { expect, test } from 'vitest';
import { yuanToFen } from '#shell/common/money.ts';
import { processKey } from './store/keypad';

/** Presses the keys one after the other. "<" stands for the back key. */
function type(keys: string) {
  let amount = '';
  for (const key of keys) {
    amount = key === '<' ? processKey(amount, 'action', 'back') : processKey(amount, 'number', key);
  }
  return amount;
}

test.each([
  // As the first key, 0 does nothing, and the decimal point gives "0.".
  ['0', '', 0],
  ['.', '0.', 0],
  ['1..5', '1.5', 150],
  // Five digits fit before the decimal point, and two after it.
  ['123456', '12345', 1234500],
  ['12345.678', '12345.67', 1234567],
  // The back key turns "0." into "0". Typing 5 replaces this 0, but typing 0 and then 5 gives "005".
  ['0.<5', '5', 500],
  ['0.<05', '005', 500],
  ['<', '', 0],
  ['19.99', '19.99', 1999],
  ['12.', '12.', 1200],
])('the keys %s leave %s on the display', (keys, text, fen) => {
  expect(type(keys)).toBe(text);
  expect(yuanToFen(text)).toBe(fen);
});
