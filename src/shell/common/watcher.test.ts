/*
 * Feeds watchers a series of props and compares the recorded calls of `onChange`. A watcher
 * remembers the value of its last check, so the order of the checks decides which of them count as
 * changes.
 */
import { expect, test, vi } from 'vitest';
import { Watcher } from './watcher';

test('a watcher calls back for the first value and for each change', () => {
  const changed = vi.fn();
  const first = { shop: undefined as string | undefined };
  const watcher = Watcher.watch((props: typeof first) => props.shop, changed, first);
  expect(changed).toHaveBeenCalledExactlyOnceWith(undefined, undefined, first);
  // The last value is kept inside a record, so a watched `undefined` differs from "not checked
  // yet" and causes no second call.
  watcher.check({ shop: undefined });
  watcher.check({ shop: 'A' });
  watcher.check({ shop: 'A' });
  watcher.check({ shop: 'B' });
  expect(changed.mock.calls.slice(1)).toEqual([
    ['A', undefined, { shop: 'A' }],
    ['B', 'A', { shop: 'B' }],
  ]);
});

test('records are compared by their contents, other objects by identity', () => {
  const changed = vi.fn();
  const watcher = Watcher.watch((value: unknown) => value, changed);
  expect(changed).not.toHaveBeenCalled();
  // The fourth and fifth values differ only in the name of a field that is undefined, which still
  // counts as a change. The dates are two objects, so they differ by identity.
  for (const value of [
    { a: [1, { b: 2 }] },
    { a: [1, { b: 2 }] },
    { a: [1, { b: 3 }] },
    { a: [1], c: undefined },
    { a: [1], d: undefined },
    new Date(1),
    new Date(2),
    null,
  ]) {
    watcher.check(value);
  }
  // Only the second value equals the one before.
  expect(changed).toHaveBeenCalledTimes(7);
});

test('a group calls back with all values when one of them changes', () => {
  const changed = vi.fn();
  type Scope = { district: string; shop?: string };
  const watcher = Watcher.watchGroup<Scope>([(p) => p.district, (p) => p.shop], changed);
  watcher.check({ district: 'D' });
  watcher.check({ district: 'D' });
  watcher.check({ district: 'D', shop: 'S' });
  // Selectors give a new list at each check, yet the second check adds no call, because the lists
  // have equal contents. At the first call `before` is an empty list, not undefined.
  expect(changed.mock.calls.map(([values, before]) => [values, before])).toEqual([
    [['D', undefined], []],
    [
      ['D', 'S'],
      ['D', undefined],
    ],
  ]);
});
