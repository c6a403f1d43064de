import { NativeEventEmitter, NativeModules, Platform } from 'react-native';
import { noop } from '../common/noop';

interface NativeEvents {
  /** A wallet payment has ended, well or not. */
  usmpayFinish: { tarveloOrderNo: string };
}

/** Gives the function that ends this subscription, and only this one. */
export function onNativeEvent<Name extends keyof NativeEvents>(
  name: Name,
  listener: (event: NativeEvents[Name]) => void,
): () => void {
  const { RNEventEmitter } = NativeModules;
  // iOS emits only through the module.
  if (Platform.OS === 'ios' && !RNEventEmitter) return noop;
  const subscription = new NativeEventEmitter(RNEventEmitter).addListener(name, listener);
  return () => subscription.remove();
}
