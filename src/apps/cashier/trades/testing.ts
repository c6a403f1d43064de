import { page } from 'vitest/browser';
import { pressAt } from '#components/testing.tsx';
import { seconds, wait } from '../shared/testing';

export { seconds, wait };

/** Taps on and on where the button lies, whatever has come up there by then. */
export async function tapOn(name: string, forSeconds: number) {
  const button = page.getByRole('button', { name });
  // It may still be moving in.
  await button.click({ trial: true });
  const { x, y } = button.element().getBoundingClientRect();
  const finger = setInterval(() => pressAt(x + 5, y + 5, performance.now()), 400);
  await wait(forSeconds);
  clearInterval(finger);
}
