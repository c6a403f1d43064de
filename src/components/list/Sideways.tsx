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

/** Room for the mark of what lies beyond an edge. */
const MARK = 20;

/**
 * Scrolls sideways, and hides the column that an edge cuts: nobody takes what is left of a heading or a figure for
 * the whole.
 */
export function Sideways({ headerHeight, columns, children }: SidewaysProps) {
  const sizes = useRef({ offset: 0, width: 0, content: 0 });
  const [left, setLeft] = useState(0);
  const [right, setRight] = useState(0);
  const measure = (change: Partial<typeof sizes.current>) => {
    const { offset, width, content } = Object.assign(sizes.current, change);
    const end = offset + width;
    const ends = columns.map((_, index) => sum(columns.slice(0, index + 1)));
    const starts = [0, ...ends];
    // A column that is as wide as the screen shows in part.
    const hidden = (part: number) => Math.round(part < width / 2 ? Math.max(part, MARK) : MARK);
    // Phones measure in fractions of a point.
    setLeft(offset > 1 ? hidden(ends.find((x) => x >= offset + MARK)! - offset) : 0);
    const cut = end - starts.findLast((x) => x <= end - MARK)!;
    // It fades out over the gutter before it: what is left of a first letter would show.
    setRight(end < content - 1 ? hidden(cut) + FADE : 0);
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
      {left > 0 && <Edge side="left" width={left} height={headerHeight} />}
      {right > 0 && <Edge side="right" width={right} height={headerHeight} />}
    </View>
  );
}

/** Within so many points what is hidden fades out. */
const FADE = 6;

const sum = (widths: number[]) => widths.reduce((total, width) => total + width, 0);

interface EdgeProps {
  side: 'left' | 'right';
  width: number;
  height: number;
}

function Edge({ side, width, height }: EdgeProps) {
  const id = useId();
  const isLeft = side === 'left';
  return (
    <View style={[local.edge, { [side]: 0, width }]} pointerEvents="none">
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} aria-hidden>
        <Defs>
          <LinearGradient id={id} x1={isLeft ? 1 : 0} x2={isLeft ? 0 : 1} y1={0} y2={0}>
            <Stop offset={0} stopColor={Theme.WHITE} stopOpacity={0} />
            <Stop offset={FADE / width} stopColor={Theme.WHITE} stopOpacity={1} />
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
  edge: { position: 'absolute', top: 0, bottom: 0 },
  mark: { justifyContent: 'center' },
});
