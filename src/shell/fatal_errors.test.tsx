/*
 * Checks that a fatal error leads to one alert, and that its button closes the page. The first
 * test goes through `lazyRoot` with a root that fails to load or to draw, the second calls
 * `answerScriptError` directly. Whether an alert is open is remembered between calls, so each test
 * ends by acknowledging its own.
 */
import { Alert } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { draw } from '../components/testing';
import { answerScriptError } from './fatal_errors';
import { lazyRoot } from './lazy_root';
import { Page } from './services/page';

const alert = vi.spyOn(Alert, 'alert').mockImplementation(() => {});
const back = vi.spyOn(Page, 'back').mockImplementation(() => {});
vi.spyOn(console, 'error').mockImplementation(() => {});

/**
 * Presses the first button of the latest alert, as the user would.
 */
const acknowledge = () => alert.mock.lastCall![2]![0]!.onPress!();

// Clears the recorded calls but keeps the stubs, so `toHaveBeenCalledOnce` counts anew in each
// test.
afterEach(() => {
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
])('an error while a root %s is told, and the page closes', async (_, load) => {
  const Root = lazyRoot(load);
  draw(<Root />);
  // Loading is asynchronous, so the alert comes only after `draw` has returned.
  await vi.waitFor(() => expect(alert).toHaveBeenCalledOnce());
  expect(alert).toHaveBeenCalledWith(
    '提示',
    '网络不给力, 请尝试杀掉应用后重新打开！！！！！',
    [expect.objectContaining({ text: '知道了' })],
    expect.anything(),
  );
  acknowledge();
  expect(back).toHaveBeenCalledOnce();
});

test('several errors close one page', () => {
  // With `false` as the second argument the error causes no alert.
  answerScriptError(broken, false);
  expect(alert).not.toHaveBeenCalled();
  answerScriptError(undefined, true);
  answerScriptError(broken, true);
  expect(alert).toHaveBeenCalledOnce();
  acknowledge();
  answerScriptError(broken, true);
  expect(alert).toHaveBeenCalledTimes(2);
  acknowledge();
});
