import { Platform } from 'react-native';
import { callNative, quietly } from './plugin';

export const Audio = {
  /** Says the text aloud where the host can speak. */
  speak(text: string): void {
    quietly(callNative(Platform.OS === 'ios' ? 'RNManager' : 'Audio', 'speak', text));
  },
};
