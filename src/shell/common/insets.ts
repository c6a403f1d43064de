import { Platform } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';
import { Helper } from './helper';

let measured: EdgeInsets | undefined;

/** Height of the areas at the edges of the screen that the phone itself uses. */
export const insets = {
  /** Height of the status bar. 0 if the page starts below the status bar. */
  get top(): number {
    if (measured) return measured.top;
    if (Platform.OS !== 'ios') return 0;
    return Helper.isIPhoneX() ? 44 : 20;
  },
  /** Height of the home indicator. */
  get bottom(): number {
    return measured?.bottom ?? (Helper.isIPhoneX() ? 34 : 0);
  },
  /** Stores the measured insets of the visible scene. Until then the values are estimates. */
  update(insets: EdgeInsets) {
    measured = insets;
  },
};
