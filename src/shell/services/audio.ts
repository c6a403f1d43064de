import { Platform } from 'react-native';
import { callNative, quietly } from './plugin';

export const Audio = {
  /** Reads a text aloud, if the host supports it. */
  speak(text: string): void {
    quietly(callNative(Platform.OS === 'ios' ? 'RNManager' : 'Audio', 'speak', text));
  },
};
