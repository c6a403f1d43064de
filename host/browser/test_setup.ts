import * as React from 'react';
import { afterEach, beforeEach } from 'vitest';
import { startTestClock } from './test_clock.ts';

// Benchmarks need the real time.
if (import.meta.env.MODE !== 'benchmark') startTestClock();

// The test files run in parallel in one browser, and would share its storage.
const stored = new Map<string, string>();
const storage: Storage = {
  getItem: (key) => stored.get(String(key)) ?? null,
  setItem: (key, value) => void stored.set(String(key), String(value)),
  removeItem: (key) => void stored.delete(String(key)),
  clear: () => stored.clear(),
  key: (index) => [...stored.keys()][index] ?? null,
  get length() {
    return stored.size;
  },
};
Object.defineProperty(window, 'localStorage', { value: storage });
/** Each test starts with an empty phone. */
beforeEach(() => stored.clear());

// With these functions React would report every render to the browser's profiler.
Object.assign(console, { timeStamp: undefined, createTask: undefined });
// React would also record where each element is created, which takes a tenth of the tests' time.
const { __CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE: internals } = React as any;
Object.defineProperty(internals, 'recentlyCreatedOwnerStacks', { get: () => 1e4, set: () => {} });

// React reports errors only to the console, so they have to fail the test. A test that expects an error mocks
// `console.error`.
const report = console.error;
const errors: string[] = [];
console.error = (...parts) => {
  errors.push(parts.map(String).join(' '));
  report(...parts);
};

afterEach(() => {
  const seen = errors.splice(0);
  if (seen.length) throw new Error(`Errors in the console:\n${seen.join('\n')}`);
});
