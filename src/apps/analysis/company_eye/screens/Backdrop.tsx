/*
 * Draws a vertical gradient from the primary colour to the page's background colour. Its absolute
 * position takes no room in the layout, and it must be rendered before the cards to lie behind
 * them.
 */
import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';

/** Lets the colour of the month bar fade out behind the cards. */
export function Backdrop() {
  // On the web, SVG ids are shared by the whole document, so a fixed id could clash with another
  // drawing's.
  const id = useId();
  return (
    <Svg width="100%" height={116} style={local.place} pointerEvents="none">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={Theme.CORVAN_PRIMARY_COLOR} />
          <Stop offset="1" stopColor={Theme.BACKGROUND_COLOR} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

const local = StyleSheet.create({ place: { position: 'absolute', top: 0, left: 0 } });
