/*
 * Checks that `formatPhone` groups or masks eleven digits, and leaves text of any other form
 * unchanged.
 */
import { expect, test } from 'vitest';
import { formatPhone } from './formatters';

test.each([
  ['13800138000', true, '138****8000'],
  ['13800138000', false, '138-0013-8000'],
  ['0571-8888', true, '0571-8888'],
])('the phone number %s, masked %s, is shown as %s', (phone, masked, text) => {
  expect(formatPhone(phone, masked)).toBe(text);
});
