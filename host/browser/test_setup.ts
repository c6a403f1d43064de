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
// Each test starts with an empty storage.
beforeEach(() => stored.clear());

// With these functions React would report every render to the browser's profiler.
Object.assign(console, { timeStamp: undefined, createTask: undefined });
// React records where the first 10,000 elements are created, which takes a tenth of the tests' time. This count
// tells it that they have been created already.
const { __CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE: internals } = React as any;
Object.defineProperty(internals, 'recentlyCreatedOwnerStacks', { get: () => 1e4, set: () => {} });

// Errors in the console fail the test, because React reports its errors only there. A test that expects an error
// mocks `console.error`.
const report = console.error;
const errors: string[] = [];
console.error = (...parts) => {
  errors.push(parts.map(String).join(' '));
  report(...parts);
};

afterEach(() => {
  const newErrors = errors.splice(0);
  if (newErrors.length) throw new Error(`Errors in the console:\n${newErrors.join('\n')}`);
});
