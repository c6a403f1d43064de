/*
 * Checks the thin wrappers around the host's plugins, native modules and events. Each test first
 * simulates a host, then looks at what reaches it and how its refusal, or a missing module,
 * reaches the caller.
 */
import { DeviceEventEmitter } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Audio } from './audio';
import { CustomerService } from './customer_service';
import { Clipboard, Dudod, FileStorage } from './device';
import { onNativeEvent } from './native_events';
import { UMSPay } from './payment';
import { simulateModules, simulatePlugins } from './testing';

const order = { tarvelo_order_no: 'T1', busi_type: 'sms', source: 'velora' } as const;

test("a plugin call resolves if the host accepts it, and otherwise rejects with the host's message", async () => {
  simulatePlugins('android', () => 'started');
  await UMSPay.wechatPay({}, order);

  // This host has its own list of calls, so the accepted payment above is not in the list compared
  // below.
  const calls = simulatePlugins('android', () => {
    // The refusal is JSON text inside an error. Callers get only its `message`, as a plain string.
    throw new Error('{"message_type":1,"message":"不行"}');
  });
  await expect(UMSPay.wechatPay({}, order)).rejects.toBe('不行');
  await expect(Clipboard.copy('text')).rejects.toBe('不行');
  await expect(FileStorage.save('video', { url: 'u' })).rejects.toBe('不行');
  expect(calls).toEqual([
    ['UMSPay', 'wechatPay', [{}, order]],
    ['Clipboard', 'copy', ['text']],
    ['FileStorage', 'save', ['video', { url: 'u' }]],
  ]);
});

test.each(['android', 'ios'] as const)(
  "calls don't fail on an old %s host that lacks their native modules",
  (os) => {
    // The host has no modules at all. The calls must neither throw nor leave a rejected promise
    // behind, which Vitest would report as an unhandled error.
    simulateModules(os, {});
    Dudod.uploadDudodInfo('event');
    Audio.speak('你好');
    CustomerService.closeXN();
    // Even without a module, a function that can be called to end the subscription must come back.
    const endSubscription = onNativeEvent('usmpayFinish', () => {});
    endSubscription();
  },
);

test('each platform has its own native module for speech', () => {
  const speak = vi.fn();
  // The same mock stands under a different module name on each platform. If a platform looked for
  // the other name, its text would be missing from the list.
  simulateModules('ios', { RNManager: { speak } });
  Audio.speak('一');
  simulateModules('android', { Audio: { speak } });
  Audio.speak('二');
  expect(speak.mock.calls).toEqual([['一'], ['二']]);
});

test('the end of one subscription does not end the others', () => {
  simulateModules('ios', { RNEventEmitter: { addListener() {}, removeListeners() {} } });
  const first = vi.fn();
  const second = vi.fn();
  const endFirst = onNativeEvent('usmpayFinish', first);
  onNativeEvent('usmpayFinish', second);
  DeviceEventEmitter.emit('usmpayFinish', { tarveloOrderNo: 'T1' });
  endFirst();
  // T2 is sent after the first subscription has ended, so only the second listener receives both
  // events.
  DeviceEventEmitter.emit('usmpayFinish', { tarveloOrderNo: 'T2' });
  expect(first.mock.calls).toEqual([[{ tarveloOrderNo: 'T1' }]]);
  expect(second).toHaveBeenCalledTimes(2);
});
