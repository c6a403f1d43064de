import { afterEach } from 'vitest';

// React tells the browser's profiler of every draw while these are there.
Object.assign(console, { timeStamp: undefined, createTask: undefined });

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
