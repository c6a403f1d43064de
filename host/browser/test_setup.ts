import * as React from 'react';
import { afterEach, beforeEach } from 'vitest';
import { startTestClock } from './test_clock.ts';

// Benchmarks measure real time.
if (import.meta.env.MODE !== 'benchmark') startTestClock();

// Test files run beside each other in one browser, whose storage they would share.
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
/** Each test has a new phone. */
beforeEach(() => stored.clear());

// React tells the browser's profiler of every draw while these are there.
Object.assign(console, { timeStamp: undefined, createTask: undefined });
// It would also note where each element is made, for a tenth of the tests' time.
const { __CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE: internals } = React as any;
Object.defineProperty(internals, 'recentlyCreatedOwnerStacks', { get: () => 1e4, set: () => {} });

// React and the runtime report faults to the console only. A test that means to cause one mocks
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
