import { Platform, type TextStyle } from 'react-native';
import { Screen } from './screen';

/** Width of the canvas that rpx lengths are measured on. */
const DESIGN_WIDTH = 375;

const justifications = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

/** Phones with a notch are more than twice as high as wide; all earlier ones are stockier. */
function isIPhoneX(): boolean {
  const { width, height } = Screen;
  const slender = Math.max(width, height) > 2 * Math.min(width, height);
  return Platform.OS === 'ios' && !Platform.isPad && slender;
}

function toPx(designUnits: number): number {
  return (designUnits * Screen.width) / DESIGN_WIDTH;
}

export const Helper = {
  /** Whether this is an iPhone with a notch and a home indicator. */
  isIPhoneX,

  /** The style on an iPhone with a notch, nothing elsewhere. */
  ifIPhoneX<Style extends object>(style: Style): Partial<Style> {
    return isIPhoneX() ? style : {};
  },

  /** Layout points of a length such as "24rpx" or 24, both in design units. */
  rpx(length: string | number): number {
    return toPx(typeof length === 'number' ? length : Number.parseFloat(length));
  },

  /** Layout points of a number of design units. */
  toPx,

  align2justify(align: TextStyle['textAlign']) {
    return justifications[align as keyof typeof justifications] ?? justifications.left;
  },
};
