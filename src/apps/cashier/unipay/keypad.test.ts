import { expect, test } from 'vitest';
import { yuanToFen } from '#shell/common/money.ts';
import { processKey } from './store/keypad';

const typed = (keys: string) =>
  [...keys].reduce(
    (text, key) =>
      key === '<' ? processKey(text, 'action', 'back') : processKey(text, 'number', key),
    '',
  );

test.each([
  ['0', '', 0],
  ['.', '0.', 0],
  ['1..5', '1.5', 150],
  ['123456', '12345', 1234500],
  ['12345.678', '12345.67', 1234567],
  ['0.<5', '5', 500],
  ['0.<05', '005', 500],
  ['<', '', 0],
  ['19.99', '19.99', 1999],
  ['12.', '12.', 1200],
])('the keys %s leave %s on the display', (keys, text, fen) => {
  expect(typed(keys)).toBe(text);
  expect(yuanToFen(text)).toBe(fen);
});
