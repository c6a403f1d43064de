/*
 * Checks `isOwnAddress` against a table of own addresses and lookalikes, with one main host for
 * all rows.
 */
import { expect, test } from 'vitest';
import { Context } from './context';
import { isOwnAddress } from './own_address';

// URL parsers drop tabs, so "/\t/evil.test/" would lead to "//evil.test/", another host.
test.each([
  ['/rn.html?app=Stock', true],
  ['https://main.test', true],
  ['HTTPS://Main.test/orders#1', true],
  ['http://main.test/orders', false],
  ['https://main.test.evil.test/', false],
  ['https://main.test@evil.test/', false],
  ['https://evil.test\\@main.test/', false],
  ['https://main.test:8443/', false],
  ['//evil.test/', false],
  ['/\\evil.test/', false],
  ['/\t/evil.test/', false],
  ['.evil.test/', false],
  ['javascript:alert(1)', false],
  ['', false],
])('%s is an own address: %s', (address, isOwn) => {
  // Has to come first, because `isOwnAddress` asks `Context` for the app's domain at each call.
  Context.updateContext({ main_host: 'https://main.test/' });
  expect(isOwnAddress(address)).toBe(isOwn);
});
