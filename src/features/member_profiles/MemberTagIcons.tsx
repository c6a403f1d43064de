import Svg, { Path } from 'react-native-svg';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';

interface TagIconProps {
  size?: number;
  color?: string;
}

const glyphIcon =
  (name: GlyphName) =>
  ({ size = 26, color = '#000000' }: TagIconProps) => (
    <Glyph name={name} size={size} color={color} />
  );

/** A shield with two filled and two outlined quarters. */
const Shield = ({ size = 45, color = '#000000' }: TagIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 36 45" aria-hidden>
    <Path
      fill={color}
      fillRule="evenodd"
      d="M18 0L36 7v14c0 11-7 20-18 24C7 41 0 32 0 21V7zM18 4L4 9.500V21h14zM32 21H18v19.500C26.500 37 32 30 32 21z"
    />
  </Svg>
);

/** The icons of a member's tag groups, orders and insurances. */
export const MemberTagIcons = {
  Star: glyphIcon('star'),
  Cart: glyphIcon('cart'),
  Crown: glyphIcon('crown'),
  Store: glyphIcon('store'),
  Shield,
};
