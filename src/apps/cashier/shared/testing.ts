import { vi } from 'vitest';

/** Lets time pass under a played clock. The runner's own way waits for the browser after each timer. */
export async function seconds(count: number) {
  for (let step = 0; step < 2 * count; step++) {
    vi.advanceTimersByTime(500);
    for (let turn = 0; turn < 12; turn++) await null;
  }
}

export const wait = (count: number) => new Promise((done) => setTimeout(done, count * 1000));
