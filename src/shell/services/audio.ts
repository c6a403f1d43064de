import { Platform } from 'react-native';
import { callNative, ignoreFailure } from './plugin';

export const Audio = {
  /** Reads a text aloud, if the host supports it. */
  speak(text: string): void {
    ignoreFailure(callNative(Platform.OS === 'ios' ? 'RNManager' : 'Audio', 'speak', text));
  },
};
