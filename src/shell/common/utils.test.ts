/*
 * Checks rounding, version order, throttling and the joining of words to one name. The throttle
 * test runs on fake timers, and the hook after each test brings back the real ones even if an
 * assertion fails.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { camelCase } from './camel_case';
import { Utils } from './utils';

afterEach(() => vi.useRealTimers());

// A plain `1.005 * 100` gives 100.49999999999999 and would round to 1. `1e-7` becomes text with an
// exponent, which the moving of the decimal point has to read.
test.each([
  [1.005, 2, 1.01],
  [1.1 * 1.1 * 100, 0, 121],
  [-2.5, 0, -3],
  [8.345, 2, 8.35],
  [1e-7, 2, 0],
  [99_999_999.995, 2, 100_000_000],
])('toFixed(%d, %d) rounds as one does on paper', (value, digits, result) => {
  expect(Utils.toFixed(value, digits)).toBe(result);
});

test('versions are compared part by part', () => {
  // The part 123456 counts as 9999. Uncapped, it would carry 12 into the part before, and
  // 2.30.123456 would rank as 2.42, above 2.33.
  const fromLowToHigh = ['', '2.9', '2.29', '2.30.2', '2.30.10', '2.30.123456', '2.33', '10.0'];
  const numbers = fromLowToHigh.map(Utils.getVersionNumber);
  // The set drops duplicates, so two versions with the same number fail here too.
  expect(numbers).toEqual([...new Set(numbers)].sort((a, b) => a - b));
  expect(Utils.getVersionNumber('3.20')).toBe(Utils.getVersionNumber('3.20.0'));
});

test('throttle ignores calls within the interval', () => {
  vi.useFakeTimers();
  const run = vi.fn();
  const owner = {};
  const press = Utils.throttle(run, 1000, owner);
  press('a');
  vi.advanceTimersByTime(999);
  press('b');
  vi.advanceTimersByTime(1);
  press('c');
  expect(run.mock.calls).toEqual([['a'], ['c']]);
  expect(run.mock.contexts[0]).toBe(owner);
});

test('camelCase joins words to one name', () => {
  expect(camelCase('process number key')).toBe('processNumberKey');
  expect(camelCase(' Render  leftSlot ')).toBe('renderLeftSlot');
});
