import { Platform } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';
import { Helper } from './helper';

let measured: EdgeInsets | undefined;

/** Room that the phone takes at the edges of the mini app in front. */
export const insets = {
  /** Of the status bar; none where the host app keeps its page below that. */
  get top(): number {
    const usual = Platform.OS !== 'ios' ? 0 : Helper.isIPhoneX() ? 44 : 20;
    return measured?.top ?? usual;
  },
  /** Of the strip for the home gesture. */
  get bottom(): number {
    return measured?.bottom ?? (Helper.isIPhoneX() ? 34 : 0);
  },
  follow(next: EdgeInsets) {
    measured = next;
  },
};
