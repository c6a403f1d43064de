import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Glyph } from '../icon/Glyph';
import { ScrollView } from './ScrollView';
import { GUTTER } from './table_cells';

interface HorizontalColumnsProps {
  /** Height of the header. An arrow in its middle shows that there are more columns. */
  headerHeight: number;
  columnWidths: number[];
  children: ReactNode;
}

/**
 * Scrolls sideways and stops at the start of a column. A column that is cut by an edge is pale, because half a number
 * would read as another number.
 */
export function HorizontalColumns({
  headerHeight,
  columnWidths,
  children,
}: HorizontalColumnsProps) {
  const measures = useRef({ offset: 0, width: 0, contentWidth: 0 });
  /** Widths of the covers at the two edges. */
  const [leftCover, setLeftCover] = useState(0);
  const [rightCover, setRightCover] = useState(0);
  const [hasMore, setHasMore] = useState(false);
  const starts = columnWidths.map((_, index) => sum(columnWidths.slice(0, index)));
  const updateCovers = (changes: Partial<typeof measures.current>) => {
    const { offset, width, contentWidth } = Object.assign(measures.current, changes);
    const end = offset + width;
    // Differences of up to one point don't count, because phones measure in fractions of a point.
    setHasMore(end < contentWidth - 1);
    const firstWholeStart = starts.find((start) => start >= offset - 1) ?? offset;
    setLeftCover(Math.max(0, firstWholeStart - offset));
    const last = starts.findLastIndex((start) => start < end);
    // A column ends with an empty gutter.
    const isCut = starts[last]! > offset && starts[last]! + columnWidths[last]! - GUTTER > end + 1;
    setRightCover(isCut ? end - starts[last]! : 0);
  };
  return (
    <View style={local.place}>
      <ScrollView
        horizontal
        scrollEventThrottle={16}
        snapToOffsets={starts}
        decelerationRate="fast"
        onScroll={({ nativeEvent }) => updateCovers({ offset: nativeEvent.contentOffset.x })}
        onLayout={({ nativeEvent }) => updateCovers({ width: nativeEvent.layout.width })}
        onContentSizeChange={(contentWidth) => updateCovers({ contentWidth })}
      >
        <View>{children}</View>
      </ScrollView>
      {leftCover > 0 && (
        <View style={[local.cover, { left: 0, width: leftCover }]} pointerEvents="none" />
      )}
      {rightCover > 0 && (
        <View
          // Leaves the border of a card around the table visible.
          style={[local.cover, { right: StyleSheet.hairlineWidth, width: rightCover }]}
          pointerEvents="none"
        />
      )}
      {hasMore && (
        <View style={[local.arrow, { height: headerHeight }]} pointerEvents="none">
          <Glyph name="chevron-right" size={18} color={Theme.CAPTION_TEXT_COLOR} />
        </View>
      )}
    </View>
  );
}

const sum = (widths: number[]) => widths.reduce((total, width) => total + width, 0);

const local = StyleSheet.create({
  place: { flex: 1 },
  cover: { position: 'absolute', top: 0, bottom: 0, backgroundColor: 'rgba(255, 255, 255, 0.7)' },
  arrow: { position: 'absolute', top: 0, right: 0, justifyContent: 'center' },
});
