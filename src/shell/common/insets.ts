import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { Helper } from './helper';

/** Room that the phone takes at the edges of the window, as it says when the program starts. */
export const insets = {
  /** Of the status bar. */
  get top(): number {
    const usual = Platform.OS !== 'ios' ? 0 : Helper.isIPhoneX() ? 44 : 20;
    return initialWindowMetrics?.insets.top ?? usual;
  },
  /** Of the strip for the home gesture. */
  get bottom(): number {
    return initialWindowMetrics?.insets.bottom ?? (Helper.isIPhoneX() ? 34 : 0);
  },
};
