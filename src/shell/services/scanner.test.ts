/*
 * Checks how `Scanner.scan()` ends for a scanned code, a closed scanner, a failing host and a
 * typed code, on both platforms. `simulatePlugins` sets the platform and replaces the native
 * modules, and both stay until its next call, so each test calls it before it scans. The scanner
 * keeps the pending scan in module variables that all tests here share. A scan left open by one
 * test would therefore be joined by the next one.
 */
import { Alert } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { RuntimeSettings } from '../common/runtime_settings';
import { customDialogs } from './custom_dialogs';
import { Scanner } from './scanner';
import { simulatePlugins } from './testing';
import { Toast } from './toast';

// Without this reset the clock would stand still in later tests, and a scan on iOS would ask for
// the code instead of opening the camera.
afterEach(() => {
  vi.useRealTimers();
  RuntimeSettings.isInSimulator = false;
});

/**
 * On Android the result is a JSON string inside `message`. On iOS the host answers with the bare
 * object, and both must give the same code.
 */
const envelope = (message: object) => ({ message_type: 2, message: JSON.stringify(message) });
/**
 * Returns a function, so that the rejected promise exists only once the plugin is called and not
 * while the table below is built.
 */
const fail = (text: string) => () => Promise.reject(new Error(text));

test('scans a code', async () => {
  const calls = simulatePlugins('android', () => envelope({ cancelled: false, text: '690' }));
  expect(await Scanner.scan()).toBe('690');
  expect(calls).toEqual([['BarcodeScanner', 'scan', []]]);
  simulatePlugins('ios', () => ({ text: '691' }));
  expect(await Scanner.scan()).toBe('691');
});

// An answer of null counts as cancelled. The Android failure arrives as JSON in the error's
// message, and only its inner text may reach the caller.
test.each<['android' | 'ios', string, () => unknown]>([
  ['android', '取消了', () => envelope({ cancelled: true, text: '' })],
  ['android', '取消了', () => null],
  ['android', '没有权限', fail('{"message_type":1,"message":"没有权限"}')],
  ['ios', '取消了', () => ({ cancelled: true })],
  ['ios', '没有权限', fail('没有权限')],
])('%s: a scan without a code rejects with %s', async (os, reason, answer) => {
  // The spy from the previous row is still in place, so its calls must be cleared or they would
  // count for this row.
  const showFailure = vi.spyOn(Toast, 'fail').mockClear();
  simulatePlugins(os, answer);
  await expect(Scanner.scan()).rejects.toBe(reason);
  // No message is shown to a user who has closed the scanner.
  expect(showFailure.mock.calls).toEqual(reason === '取消了' ? [] : [[reason]]);
});

test('the camera is opened once when scanning is started twice, and the code goes to the last caller', async () => {
  // Collects the functions that answer each opening, so the test decides when the camera returns a
  // code.
  const opened: ((answer: object) => void)[] = [];
  simulatePlugins('ios', () => new Promise((answer) => opened.push(answer)));
  const first = Scanner.scan();
  const second = Scanner.scan();
  await expect.poll(() => opened).toHaveLength(1);
  opened[0]!({ text: '690' });
  // The first caller is told that the scan was cancelled, although the camera did return a code.
  await expect(first).rejects.toBe('取消了');
  expect(await second).toBe('690');
});

test('the camera is opened again if the host has not answered for 10 seconds', async () => {
  vi.useFakeTimers();
  const opened: ((answer: object) => void)[] = [];
  simulatePlugins('ios', () => new Promise((answer) => opened.push(answer)));
  void Scanner.scan();
  // 11,000 ms is past the limit of 10,000, so the pending scan no longer holds back a new opening.
  vi.advanceTimersByTime(11_000);
  const next = Scanner.scan();
  expect(opened).toHaveLength(2);
  opened[1]!({ text: '691' });
  expect(await next).toBe('691');
});

test('returns a typed code, on iOS a second later', async () => {
  vi.useFakeTimers();
  const show = vi
    .spyOn(customDialogs, 'prompt')
    .mockImplementation(({ onConfirm }) => onConfirm('6 92 '));
  const done = vi.fn();
  const manual = true;

  simulatePlugins('android');
  expect(await Scanner.scan(manual)).toBe('692');
  expect(show).toHaveBeenCalledWith(
    expect.objectContaining({ title: '提示', message: '请手动输入条码', placeholder: '请输入' }),
  );

  simulatePlugins('ios');
  // The clock stands still, so awaiting the scan here would hang. The callback shows that 999 ms
  // are too few and that the 1000th brings the code.
  Scanner.scan(manual).then(done);
  await vi.advanceTimersByTimeAsync(999);
  expect(done).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(done).toHaveBeenCalledWith('692');
});

test('in a simulator only iOS asks for the code', async () => {
  RuntimeSettings.isInSimulator = true;
  const prompt = vi.fn((_title, _message, answer) => answer('693'));
  Object.assign(Alert, { prompt });
  const calls = simulatePlugins('ios');
  expect(await Scanner.scan()).toBe('693');
  expect(calls).toEqual([]);

  // The simulator flag is still on, yet Android opens its scanner. An answer without `cancelled`
  // counts as scanned.
  simulatePlugins('android', () => envelope({ text: '694' }));
  expect(await Scanner.scan()).toBe('694');
});
