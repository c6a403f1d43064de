import { NativeEventEmitter, NativeModules, Platform } from 'react-native';
import { noop } from '../common/noop';

interface NativeEvents {
  /** A payment in WeChat or Alipay has ended, with or without success. */
  usmpayFinish: { tarveloOrderNo: string };
}

/** Listens to an event of the host. The returned function ends the subscription. */
export function onNativeEvent<Name extends keyof NativeEvents>(
  name: Name,
  listener: (event: NativeEvents[Name]) => void,
): () => void {
  const { RNEventEmitter } = NativeModules;
  // iOS sends events only through this module.
  if (Platform.OS === 'ios' && !RNEventEmitter) return noop;
  const subscription = new NativeEventEmitter(RNEventEmitter).addListener(name, listener);
  return () => subscription.remove();
}
