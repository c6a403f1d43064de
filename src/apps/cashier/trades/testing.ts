import { vi } from 'vitest';
import { page } from 'vitest/browser';
import { pressAt } from '#components/testing.tsx';

/** Lets time pass under a played clock. The runner's own way waits for the browser after each timer. */
export async function seconds(count: number) {
  for (let step = 0; step < 2 * count; step++) {
    vi.advanceTimersByTime(500);
    for (let turn = 0; turn < 12; turn++) await null;
  }
}

export const wait = (count: number) => new Promise((done) => setTimeout(done, count * 1000));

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
