import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Glyph } from '../icon/Glyph';
import { ScrollView } from './ScrollView';

interface SidewaysProps {
  /** Height of the header. The arrow that shows more columns is centred in it. */
  headerHeight: number;
  /** Widths of the columns. */
  columns: number[];
  children: ReactNode;
}

/**
 * Scrolls sideways and stops at the start of a column. A column that is cut by an edge is hidden, because half a
 * number reads as another number.
 */
export function HorizontalColumns({ headerHeight, columns, children }: SidewaysProps) {
  const sizes = useRef({ offset: 0, width: 0, content: 0 });
  /** Width that is hidden at each edge. */
  const [left, setLeft] = useState(0);
  const [right, setRight] = useState(0);
  const starts = columns.map((_, index) => sum(columns.slice(0, index)));
  const measure = (change: Partial<typeof sizes.current>) => {
    const { offset, width, content } = Object.assign(sizes.current, change);
    const end = offset + width;
    // Phones measure in fractions of a point.
    const next = starts.find((start) => start >= offset - 1) ?? offset;
    const last = starts.findLast((start) => start > offset && start <= end - MARK) ?? end - MARK;
    setLeft(Math.max(0, next - offset));
    setRight(end < content - 1 ? end - last : 0);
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
      {left > 0 && <View style={[local.edge, { left: 0, width: left }]} pointerEvents="none" />}
      {right > 0 && (
        <View
          style={[local.edge, { right: StyleSheet.hairlineWidth, width: right }]}
          pointerEvents="none"
        >
          <View style={[local.mark, { height: headerHeight }]}>
            <Glyph name="chevron-right" size={MARK} color={Theme.CAPTION_TEXT_COLOR} />
          </View>
        </View>
      )}
    </View>
  );
}

/** Width of the arrow that shows more columns. */
const MARK = 18;

const sum = (widths: number[]) => widths.reduce((total, width) => total + width, 0);

const local = StyleSheet.create({
  place: { flex: 1 },
  edge: { position: 'absolute', top: 0, bottom: 0, backgroundColor: Theme.WHITE },
  mark: { alignItems: 'flex-end', justifyContent: 'center' },
});
