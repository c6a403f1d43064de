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

/** The width of a card, as a part of the window's. */
const CARD = 0.8;
const GAP = 10;

/** Cards side by side. One stands in front, and the next one shows its edge. */
export function CardSwiper({ index, onSettle, children }: CardSwiperProps) {
  const { width } = useWindowDimensions();
  const card = Math.round(width * CARD);
  const step = card + GAP;
  const scroller = useRef<ScrollView>(null);
  const front = useRef({ index, step });
  const cards = Children.toArray(children);

  useLayoutEffect(() => {
    const isThere = front.current.index === index && front.current.step === step;
    if (isThere) return;
    front.current = { index, step };
    scroller.current?.scrollTo({ x: index * step, animated: false });
  }, [index, step]);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const position = nativeEvent.contentOffset.x / step;
    const next = Math.round(position);
    const hasSettled = Math.abs(position - next) * step < 1;
    if (!hasSettled || next === front.current.index || !cards[next]) return;
    front.current = { index: next, step };
    onSettle(next);
  }
  return (
    <ScrollView
      ref={scroller}
      horizontal
      // Only for the browser, which can't snap to other offsets.
      pagingEnabled
      snapToInterval={step}
      disableIntervalMomentum
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
      onMomentumScrollEnd={follow}
    >
      {cards.map((one, place) => (
        // The last card needs room beside it to come to the front.
        <View key={place} style={{ width: place < cards.length - 1 ? step : width }}>
          <Touchable
            accessibilityState={{ selected: place === index }}
            onPress={() => scroller.current?.scrollTo({ x: place * step, animated: true })}
            style={[local.card, { width: card }]}
          >
            {one}
          </Touchable>
        </View>
      ))}
    </ScrollView>
  );
}

const local = StyleSheet.create({ card: { flex: 1, marginLeft: GAP, marginVertical: GAP } });
