import {
  Children,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Press } from '../buttons/Press';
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
  const isRound = loop && count > 1;
  // For a loop, copies of the last and the first page stand at both ends, so that it turns without a jump.
  const row = isRound ? [pages[count - 1], ...pages, pages[0]] : pages;
  const offset = isRound ? 1 : 0;

  const scroller = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const length = vertical ? (height ?? 0) : width;
  const [index, setIndex] = useState(() => Math.max(0, Math.min(first, count - 1)));
  const rowIndex = useRef(index + offset);
  const isHeld = useRef(false);

  const scrollTo = (next: number, animated: boolean) => {
    const distance = next * length;
    const [x, y] = vertical ? [0, distance] : [distance, 0];
    scroller.current?.scrollTo({ x, y, animated });
  };
  const turn = (step: number) => {
    const next = rowIndex.current + step;
    if (next >= 0 && next < row.length) scrollTo(next, true);
  };

  function rest(before = offset, size = length) {
    rowIndex.current = Math.min(index, count - 1) + before;
    if (size > 0) scrollTo(rowIndex.current, false);
  }
  const restAnew = useEffectEvent(rest);
  useLayoutEffect(() => restAnew(offset, length), [offset, length]);

  const play = useEffectEvent(() => {
    if (!isHeld.current) turn(1);
  });
  useEffect(() => {
    if (!autoplay || count < 2) return;
    const timer = setInterval(() => play(), autoplayTimeout * 1000);
    return () => clearInterval(timer);
  }, [autoplay, autoplayTimeout, count]);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (length === 0 || count === 0) return;
    const { x, y } = nativeEvent.contentOffset;
    const position = (vertical ? y : x) / length;
    rowIndex.current = Math.round(position);
    setIndex((rowIndex.current - offset + count) % count);
    const hasArrived = !isHeld.current && Math.abs(position - rowIndex.current) * length < 1;
    if (!isRound || !hasArrived) return;
    if (rowIndex.current === 0) scrollTo(count, false);
    if (rowIndex.current === count + 1) scrollTo(1, false);
  }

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
        // Phones can scroll only once the pages are laid out.
        onContentSizeChange={() => rest()}
        onScroll={follow}
        onMomentumScrollEnd={follow}
        onScrollBeginDrag={() => {
          isHeld.current = true;
        }}
        onScrollEndDrag={() => {
          isHeld.current = false;
        }}
      >
        {row.map((page, position) => (
          <View key={position} style={{ width, height }}>
            {page}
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
              style={[local.dot, { backgroundColor: dotColor }, page !== index && local.other]}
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

const Arrow = ({ side, onPress }: { side: 'left' | 'right'; onPress: () => void }) => (
  <Press
    accessibilityLabel={side === 'left' ? '上一页' : '下一页'}
    style={[local.arrow, { [side]: 0 }]}
    onPress={onPress}
  >
    <Glyph name={`chevron-${side}`} size={32} color={Theme.PRIMARY_COLOR} />
  </Press>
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
  other: { opacity: 0.3 },
  arrow: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
