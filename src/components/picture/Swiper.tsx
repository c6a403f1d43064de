import { Children, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { ScrollView } from '../list/ScrollView';

export interface SwiperProps {
  height?: number;
  /** Places the pages below each other. Needs `height`. */
  vertical?: boolean;
  /** Turns the pages by itself. */
  autoplay?: boolean;
  /** Seconds between two pages. */
  autoplayTimeout?: number;
  /** Continues with the first page after the last one. */
  loop?: boolean;
  /** Index of the page shown first. */
  first?: number;
  /** Draws a dot for each page. A single page has a dot only with "always". */
  showsPagination?: boolean | 'always';
  /** Colour of the dots. */
  dotColor?: string;
  /** Draws arrows to the previous and the next page. */
  showsButtons?: boolean;
  removeClippedSubviews?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The pages. */
  children?: ReactNode;
}

/** Pages that the user swipes, or that turn by themselves. */
export function Swiper({
  height,
  vertical = false,
  autoplay = false,
  autoplayTimeout = 2.5,
  loop = true,
  first = 0,
  showsPagination = true,
  dotColor = Theme.PRIMARY_COLOR,
  showsButtons = false,
  removeClippedSubviews,
  style,
  children,
}: SwiperProps) {
  const pages = Children.toArray(children);
  const count = pages.length;
  const isLoop = loop && count > 1;
  // In a loop, a copy of the last page stands before the first one, and a copy of the first page after the last one.
  // So the user can swipe beyond both ends.
  const row = isLoop ? [pages[count - 1], ...pages, pages[0]] : pages;

  const [width, setWidth] = useState(0);
  const pageLength = vertical ? (height ?? 0) : width;
  const { scroller, index, isDragged, turn, alignPage, handlers } = usePages({
    count,
    first,
    pageLength,
    vertical,
    isLoop,
  });
  const turnByItself = useEffectEvent(() => {
    if (!isDragged.current) turn(1);
  });
  useEffect(() => {
    if (!autoplay || count < 2) return;
    const timer = setInterval(() => turnByItself(), autoplayTimeout * 1000);
    return () => clearInterval(timer);
  }, [autoplay, autoplayTimeout, count]);

  return (
    <View
      style={[{ height }, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <ScrollView
        ref={scroller}
        horizontal={!vertical}
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        removeClippedSubviews={removeClippedSubviews}
        scrollEventThrottle={16}
        // Phones can't scroll before the pages are laid out.
        onContentSizeChange={alignPage}
        {...handlers}
      >
        {row.map((page, position) => (
          <View key={position} style={{ width, height }}>
            {/* Without a loop, only the current page and those beside it are drawn. */}
            {(isLoop || Math.abs(position - index) < 2) && page}
          </View>
        ))}
      </ScrollView>
      {(showsPagination === 'always' || (showsPagination && count > 1)) && (
        <View
          style={local.dots}
          pointerEvents="none"
          accessible
          accessibilityLabel={`第${index + 1}页，共${count}页`}
        >
          {pages.map((_, page) => (
            <View
              key={page}
              style={[local.dot, { backgroundColor: dotColor }, page !== index && local.paleDot]}
            />
          ))}
        </View>
      )}
      {showsButtons && count > 1 && (
        <>
          <Arrow side="left" onPress={() => turn(-1)} />
          <Arrow side="right" onPress={() => turn(1)} />
        </>
      )}
    </View>
  );
}

interface PagesOptions {
  count: number;
  first: number;
  /** Width of a page, or its height if the swiper is vertical. */
  pageLength: number;
  vertical: boolean;
  isLoop: boolean;
}

/** Scrolls the pages, and tells the index of the page that is shown. */
function usePages({ count, first, pageLength, vertical, isLoop }: PagesOptions) {
  const scroller = useRef<ScrollView>(null);
  const [index, setIndex] = useState(() => Math.max(0, Math.min(first, count - 1)));
  const copiesBefore = isLoop ? 1 : 0;
  /** Index of the shown page among the pages and their copies. */
  const rowIndex = useRef(index + copiesBefore);
  const isDragged = useRef(false);

  const scrollTo = (nextRowIndex: number, animated: boolean) => {
    const distance = nextRowIndex * pageLength;
    const [x, y] = vertical ? [0, distance] : [distance, 0];
    scroller.current?.scrollTo({ x, y, animated });
  };
  const turn = (step: number) => {
    const next = rowIndex.current + step;
    const rowLength = count + 2 * copiesBefore;
    if (next >= 0 && next < rowLength) scrollTo(next, true);
  };
  /** Scrolls to the current page without an animation. */
  const alignPage = () => {
    rowIndex.current = Math.min(index, count - 1) + copiesBefore;
    if (pageLength > 0) scrollTo(rowIndex.current, false);
  };

  function trackScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (pageLength === 0 || count === 0) return;
    const { x, y } = nativeEvent.contentOffset;
    const position = (vertical ? y : x) / pageLength;
    rowIndex.current = Math.round(position);
    setIndex((rowIndex.current - copiesBefore + count) % count);

    const distance = Math.abs(position - rowIndex.current) * pageLength;
    const hasStopped = !isDragged.current && distance < 1;
    if (isLoop && hasStopped) leaveCopy();
  }
  /** If a copy is shown, jumps to the page itself. */
  function leaveCopy() {
    if (rowIndex.current === 0) scrollTo(count, false);
    if (rowIndex.current === count + 1) scrollTo(1, false);
  }
  const handlers = {
    onScroll: trackScroll,
    onMomentumScrollEnd: trackScroll,
    onScrollBeginDrag: () => {
      isDragged.current = true;
    },
    onScrollEndDrag: () => {
      isDragged.current = false;
    },
  };
  return { scroller, index, isDragged, turn, alignPage, handlers };
}

const Arrow = ({ side, onPress }: { side: 'left' | 'right'; onPress: () => void }) => (
  <Touchable
    accessibilityLabel={side === 'left' ? '上一页' : '下一页'}
    style={[local.arrow, { [side]: 0 }]}
    onPress={onPress}
  >
    <Glyph name={`chevron-${side}`} size={32} color={Theme.PRIMARY_COLOR} />
  </Touchable>
);

const local = StyleSheet.create({
  dots: {
    position: 'absolute',
    bottom: 12,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  paleDot: { opacity: 0.3 },
  arrow: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
