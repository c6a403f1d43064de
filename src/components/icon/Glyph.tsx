import Svg, { Path } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';
import { glyphs } from './glyphs';

export type GlyphName = keyof typeof glyphs;

export interface IconLook {
  size?: number;
  color?: string;
}

interface GlyphProps extends IconLook {
  name: GlyphName;
}

/** An icon of the shared set. Screen readers skip it: the element around it needs a text or a label. */
export const Glyph = ({ name, ...look }: GlyphProps) => <PathIcon path={glyphs[name]} {...look} />;

interface PathIconProps extends IconLook {
  path?: string;
}

/** Draws path data that was made for a box of 24 by 24. */
export const PathIcon = ({ path, size = 24, color = Theme.TEXT_COLOR }: PathIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path d={path} fill={color} />
  </Svg>
);
