import { Platform, type TextStyle } from 'react-native';
import { Screen } from './screen';

/** The screen width for which the mini apps are designed, in design units ("rpx"). */
const DESIGN_WIDTH = 375;

const justifications = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

/** Among iPhones, only those with a notch are more than twice as high as wide. */
function isIPhoneX(): boolean {
  const { width, height } = Screen;
  const isSlender = Math.max(width, height) > 2 * Math.min(width, height);
  return Platform.OS === 'ios' && !Platform.isPad && isSlender;
}

function toPx(designUnits: number): number {
  return (designUnits * Screen.width) / DESIGN_WIDTH;
}

export const Helper = {
  /** Whether this is an iPhone with a notch and a home indicator. */
  isIPhoneX,

  /** Returns the style on an iPhone with a notch, and an empty one elsewhere. */
  ifIPhoneX<Style extends object>(style: Style): Partial<Style> {
    return isIPhoneX() ? style : {};
  },

  /** Converts a length in design units, such as "24rpx" or 24, to layout points. */
  rpx(length: string | number): number {
    return toPx(typeof length === 'number' ? length : Number.parseFloat(length));
  },

  /** Converts design units to layout points. */
  toPx,

  /** Converts `textAlign` to the matching `justifyContent`. */
  align2justify(align: TextStyle['textAlign']) {
    return justifications[align as keyof typeof justifications] ?? justifications.left;
  },
};
