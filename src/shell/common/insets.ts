import { Platform } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';
import { Helper } from './helper';

let measured: EdgeInsets | undefined;

/** Space that the phone takes at the edges of the mini app in front. */
export const insets = {
  /** Height of the status bar. 0 if the host app places the page below it. */
  get top(): number {
    const usual = Platform.OS !== 'ios' ? 0 : Helper.isIPhoneX() ? 44 : 20;
    return measured?.top ?? usual;
  },
  /** Height of the home indicator. */
  get bottom(): number {
    return measured?.bottom ?? (Helper.isIPhoneX() ? 34 : 0);
  },
  follow(next: EdgeInsets) {
    measured = next;
  },
};
