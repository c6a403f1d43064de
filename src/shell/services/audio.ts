import { Platform } from 'react-native';
import { callNative, ignoreFailure } from './plugin';

export const Audio = {
  /** Reads a text aloud. Has no effect on hosts that can't do this. */
  speak(text: string): void {
    ignoreFailure(callNative(Platform.OS === 'ios' ? 'RNManager' : 'Audio', 'speak', text));
  },
};
