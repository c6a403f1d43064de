/*
 * Follows the filled part of the bar through running, done, running again and idle.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { LoadingBar } from './LoadingBar';

const track = page.getByRole('progressbar');

/** How much of the bar is filled, from 0 to 1. */
function filledShare() {
  // The fill is moved, not resized, so its right edge gives the share: 35 of 350 is 0.1.
  const filled = track.element().firstElementChild!.getBoundingClientRect();
  const { left, width } = track.element().getBoundingClientRect();
  return (filled.right - left) / width;
}

test('the bar creeps while the task runs, fills when it is done, and then starts again', async () => {
  // Only the intervals are faked. The animations still run in real time, hence the polling.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const { redraw } = draw(<LoadingBar loading />);
  await expect.element(track).toBeVisible();
  // Two steps of 200 ms: about 2.03 and then 1.98 percent, together 0.04.
  vi.advanceTimersByTime(400);
  await expect.poll(filledShare).toBeGreaterThan(0.03);
  expect(filledShare()).toBeLessThan(0.2);
  redraw(<LoadingBar complete />);
  await expect.poll(filledShare).toBeCloseTo(1);
  redraw(<LoadingBar loading />);
  await expect.poll(filledShare).toBeLessThan(0.1);
  redraw(<LoadingBar />);
  await expect.poll(filledShare).toBeCloseTo(0);
});
