import Svg, { Path } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';
import { glyphs } from './glyphs';

export type GlyphName = keyof typeof glyphs;

interface GlyphProps {
  name: GlyphName;
  size?: number;
  color?: string;
}

/** An icon of the shared set. What it means is said by the text or the label of what holds it. */
export function Glyph({ name, size = 24, color = Theme.TEXT_COLOR }: GlyphProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path d={glyphs[name]} fill={color} />
    </Svg>
  );
}
