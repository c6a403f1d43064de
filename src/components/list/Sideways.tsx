import { type ReactNode, useId, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';
import { Glyph } from '../icon/Glyph';
import { ScrollView } from './ScrollView';

interface SidewaysProps {
  /** The marks of what lies beyond the edges stand in the middle of this height. */
  headerHeight: number;
  children: ReactNode;
}

/**
 * Scrolls sideways, and fades out towards an edge behind which there is more: nobody takes what is left of a
 * cut figure for the whole.
 */
export function Sideways({ headerHeight, children }: SidewaysProps) {
  const sizes = useRef({ offset: 0, width: 0, content: 0 });
  const [hasLeft, setLeft] = useState(false);
  const [hasRight, setRight] = useState(false);
  const measure = (change: Partial<typeof sizes.current>) => {
    const { offset, width, content } = Object.assign(sizes.current, change);
    // Phones measure in fractions of a point.
    setLeft(offset > 1);
    setRight(offset + width < content - 1);
  };
  return (
    <View style={local.place}>
      <ScrollView
        horizontal
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.x })}
        onLayout={({ nativeEvent }) => measure({ width: nativeEvent.layout.width })}
        onContentSizeChange={(content) => measure({ content })}
      >
        <View>{children}</View>
      </ScrollView>
      {hasLeft && <Edge side="left" height={headerHeight} />}
      {hasRight && <Edge side="right" height={headerHeight} />}
    </View>
  );
}

function Edge({ side, height }: { side: 'left' | 'right'; height: number }) {
  const id = useId();
  const isLeft = side === 'left';
  return (
    <View style={[local.edge, { [side]: 0 }]} pointerEvents="none">
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} aria-hidden>
        <Defs>
          <LinearGradient id={id} x1={isLeft ? 1 : 0} x2={isLeft ? 0 : 1} y1={0} y2={0}>
            <Stop offset={0} stopColor={Theme.WHITE} stopOpacity={0} />
            <Stop offset={0.75} stopColor={Theme.WHITE} stopOpacity={1} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
      <View style={[local.mark, { height, alignItems: isLeft ? 'flex-start' : 'flex-end' }]}>
        <Glyph name={`chevron-${side}`} size={18} color={Theme.CAPTION_TEXT_COLOR} />
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  place: { flex: 1 },
  edge: { position: 'absolute', top: 0, bottom: 0, width: 28 },
  mark: { justifyContent: 'center' },
});
