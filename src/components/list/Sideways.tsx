import { type ReactNode, useId, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Theme } from '#shell/common/theme.ts';
import { Glyph } from '../icon/Glyph';
import { ScrollView } from './ScrollView';

interface SidewaysProps {
  /** The marks of what lies beyond the edges stand in the middle of this height. */
  headerHeight: number;
  /** The widths of the columns. */
  columns: number[];
  children: ReactNode;
}

/**
 * Scrolls sideways, and rests where a column begins. What an edge cuts fades out, so that nobody takes what is left
 * of a figure for the whole.
 */
export function Sideways({ headerHeight, columns, children }: SidewaysProps) {
  const sizes = useRef({ offset: 0, width: 0, content: 0 });
  const [left, setLeft] = useState<'none' | 'whole' | 'cut'>('none');
  const [goesOn, setGoesOn] = useState(false);
  const starts = columns.map((_, index) => sum(columns.slice(0, index)));
  const measure = (change: Partial<typeof sizes.current>) => {
    const { offset, width, content } = Object.assign(sizes.current, change);
    // Phones measure in fractions of a point.
    const isWhole = starts.some((start) => Math.abs(start - offset) <= 1);
    setLeft(offset <= 1 ? 'none' : isWhole ? 'whole' : 'cut');
    setGoesOn(offset + width < content - 1);
  };
  return (
    <View style={local.place}>
      <ScrollView
        horizontal
        scrollEventThrottle={16}
        snapToOffsets={starts}
        decelerationRate="fast"
        onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.x })}
        onLayout={({ nativeEvent }) => measure({ width: nativeEvent.layout.width })}
        onContentSizeChange={(content) => measure({ content })}
      >
        <View>{children}</View>
      </ScrollView>
      {left === 'whole' && <View style={local.line} pointerEvents="none" />}
      {left === 'cut' && <Edge side="left" height={headerHeight} />}
      {goesOn && <Edge side="right" height={headerHeight} />}
    </View>
  );
}

/** Within so many points what is cut fades out. */
const FADE = 28;

const sum = (widths: number[]) => widths.reduce((total, width) => total + width, 0);

interface EdgeProps {
  side: 'left' | 'right';
  height: number;
}

function Edge({ side, height }: EdgeProps) {
  const id = useId();
  const isLeft = side === 'left';
  return (
    <View style={[local.edge, { [side]: 0 }]} pointerEvents="none">
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} aria-hidden>
        <Defs>
          <LinearGradient id={id} x1={isLeft ? 1 : 0} x2={isLeft ? 0 : 1} y1={0} y2={0}>
            <Stop offset={0} stopColor={Theme.WHITE} stopOpacity={0} />
            <Stop offset={0.7} stopColor={Theme.WHITE} stopOpacity={1} />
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
  edge: { position: 'absolute', top: 0, bottom: 0, width: FADE },
  line: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: StyleSheet.hairlineWidth,
    backgroundColor: Theme.BORDER_COLOR,
  },
  mark: { justifyContent: 'center' },
});
