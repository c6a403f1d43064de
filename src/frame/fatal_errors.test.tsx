/*
 * Checks that a fatal error leads to one alert, and that the mini app closes only after the user
 * has acknowledged it. `alert` and `back` are replaced, and `acknowledge` stands for the user's
 * press. `isShowing` in `fatal_errors.tsx` outlives a test, so a test has to acknowledge its alert
 * and wait for `back` before the next one starts.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { draw } from '#components/testing.tsx';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import { handleScriptError } from './fatal_errors';
import { lazyRoot } from './lazy_root';

let acknowledge = () => {};
const alert = vi.spyOn(Notification, 'alert').mockImplementation(
  () =>
    new Promise((resolve) => {
      acknowledge = () => resolve(true);
    }),
);
const back = vi.spyOn(Page, 'back').mockImplementation(() => {});
vi.spyOn(console, 'error').mockImplementation(() => {});

afterEach(() => {
  // Clears only the recorded calls; the replaced implementations stay in place for the next test.
  vi.clearAllMocks();
});

const broken = new Error('broken');

test.each([
  ['loads', async () => Promise.reject(broken)],
  [
    'draws',
    async () => ({
      default: () => {
        throw broken;
      },
    }),
  ],
])(
  'when a root component fails while it %s, an alert shows, and then the mini app closes',
  async (_, load) => {
    const Root = lazyRoot(load);
    draw(<Root />);
    await expect.poll(() => alert.mock.calls.length).toBe(1);
    // The message "broken" lacks "has not been registered", so the general text is chosen.
    expect(alert).toHaveBeenCalledWith('网络不给力, 请尝试杀掉应用后重新打开！！！！！');
    acknowledge();
    await expect.poll(() => back.mock.calls.length).toBe(1);
  },
);

test('only fatal errors show an alert, and several at once show one', async () => {
  handleScriptError(broken, false);
  expect(alert).not.toHaveBeenCalled();
  // A script can throw anything, also undefined.
  handleScriptError(undefined, true);
  handleScriptError(broken, true);
  expect(alert).toHaveBeenCalledOnce();
  acknowledge();
  await expect.poll(() => back.mock.calls.length).toBe(1);
  handleScriptError(broken, true);
  // This alert stays open, so `isShowing` remains true and a test added below would get no alert.
  expect(alert).toHaveBeenCalledTimes(2);
});
