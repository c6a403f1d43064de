import { DeviceEventEmitter } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Audio } from './audio';
import { CustomerService } from './customer_service';
import { Clipboard, Dudod, FileStorage } from './device';
import { onNativeEvent } from './native_events';
import { UMSPay } from './payment';
import { playModules, playPlugins } from './testing';

const order = { tarvelo_order_no: 'T1', busi_type: 'sms', source: 'velora' } as const;

test('a call with an answer reports its failure', async () => {
  playPlugins('android', () => 'started');
  await UMSPay.wechatPay({}, order);

  const calls = playPlugins('android', () => {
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
  'calls without an answer have no effect on an old %s host',
  (os) => {
    playModules(os, {});
    Dudod.uploadDudodInfo('event');
    Audio.speak('你好');
    CustomerService.closeXN();
    onNativeEvent('usmpayFinish', () => {})();
  },
);

test('calls the native module of the platform', () => {
  const speak = vi.fn();
  playModules('ios', { RNManager: { speak } });
  Audio.speak('一');
  playModules('android', { Audio: { speak } });
  Audio.speak('二');
  expect(speak.mock.calls).toEqual([['一'], ['二']]);
});

test('ending one subscription keeps the others', () => {
  playModules('ios', { RNEventEmitter: { addListener() {}, removeListeners() {} } });
  const first = vi.fn();
  const second = vi.fn();
  const end = onNativeEvent('usmpayFinish', first);
  onNativeEvent('usmpayFinish', second);
  DeviceEventEmitter.emit('usmpayFinish', { tarveloOrderNo: 'T1' });
  end();
  DeviceEventEmitter.emit('usmpayFinish', { tarveloOrderNo: 'T2' });
  expect(first.mock.calls).toEqual([[{ tarveloOrderNo: 'T1' }]]);
  expect(second).toHaveBeenCalledTimes(2);
});
