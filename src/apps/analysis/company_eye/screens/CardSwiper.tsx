import { Children, type ReactNode, useLayoutEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';

interface CardSwiperProps {
  /** The index of the card in front. */
  index: number;
  /** Called when another card has come to the front. */
  onSettle: (index: number) => void;
  children: ReactNode;
}

/** The width of a card, as a share of the window's width. */
const CARD_SHARE = 0.8;
const GAP = 10;

/** Cards side by side. One stands in front, and the next one shows its edge. */
export function CardSwiper({ index, onSettle, children }: CardSwiperProps) {
  const { width } = useWindowDimensions();
  const cardWidth = Math.round(width * CARD_SHARE);
  const step = cardWidth + GAP;
  const scroller = useRef<ScrollView>(null);
  /** The card in front, and the `step` when it came there. Turning the phone changes the step. */
  const front = useRef({ index, step });
  const cards = Children.toArray(children);

  useLayoutEffect(() => {
    const isInFront = front.current.index === index && front.current.step === step;
    if (isInFront) return;
    front.current = { index, step };
    scroller.current?.scrollTo({ x: index * step, animated: false });
  }, [index, step]);

  function noticeNewFront({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { x } = nativeEvent.contentOffset;
    const nearest = Math.round(x / step);
    const hasSettled = Math.abs(x - nearest * step) < 1;
    if (!hasSettled || nearest === front.current.index || !cards[nearest]) return;
    front.current = { index: nearest, step };
    onSettle(nearest);
  }
  return (
    <ScrollView
      ref={scroller}
      horizontal
      // Phones stop at multiples of `snapToInterval`. Browsers only know `pagingEnabled`.
      pagingEnabled
      snapToInterval={step}
      disableIntervalMomentum
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      // Phones can't scroll to a card before the cards have been laid out.
      onContentSizeChange={() => scroller.current?.scrollTo({ x: index * step, animated: false })}
      // iPhones may leave out the last `onScroll`. Browsers send no `onMomentumScrollEnd`.
      onScroll={noticeNewFront}
      onMomentumScrollEnd={noticeNewFront}
    >
      {cards.map((card, place) => (
        // Without room beside it, the last card couldn't be scrolled to the front.
        <View key={place} style={{ width: place < cards.length - 1 ? step : width }}>
          <Touchable
            accessibilityState={{ selected: place === index }}
            onPress={() => scroller.current?.scrollTo({ x: place * step, animated: true })}
            style={[local.card, { width: cardWidth }]}
          >
            {card}
          </Touchable>
        </View>
      ))}
    </ScrollView>
  );
}

const local = StyleSheet.create({ card: { flex: 1, marginLeft: GAP, marginVertical: GAP } });
