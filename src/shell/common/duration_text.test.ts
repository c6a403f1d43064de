import { expect, test } from 'vitest';
import { durationText } from './duration_text';

test.each([
  [5.9, '0:05'],
  ['65', '1:05'],
  [3600, '60:00'],
  [3725, '1:02:05'],
])('%s seconds read %s', (seconds, text) => {
  expect(durationText(seconds)).toBe(text);
});
