import { createContext, type Ref, useContext } from 'react';
import {
  type FlatListProps,
  FlatList as NativeFlatList,
  ScrollView as NativeScrollView,
  type ScrollViewProps,
} from 'react-native';
import { LayerContext } from '../layout/StatusBarColor';

export type ScrollView = NativeScrollView;
export type FlatList<Row> = NativeFlatList<Row>;

/**
 * Scrolls, and keeps the focused input above the keyboard. All screens use this `ScrollView` and `FlatList`. In React
 * Native's own views, a press on a button would only close an open keyboard.
 */
export function ScrollView(props: ScrollViewProps & { ref?: Ref<NativeScrollView> }) {
  const { isInner, ...defaults } = useDefaults(props);
  return (
    <InScrollViewContext value={isInner || !props.horizontal}>
      <NativeScrollView {...defaults} {...props} />
    </InScrollViewContext>
  );
}

export function FlatList<Row>(props: FlatListProps<Row> & { ref?: Ref<NativeFlatList<Row>> }) {
  const { isInner, ...defaults } = useDefaults(props);
  return (
    <InScrollViewContext value={isInner || !props.horizontal}>
      <NativeFlatList {...defaults} {...props} />
    </InScrollViewContext>
  );
}

/** Whether the component stands in a view that scrolls up and down. */
const InScrollViewContext = createContext(false);

function useDefaults({ horizontal }: Pick<ScrollViewProps, 'horizontal'>) {
  const layer = useContext(LayerContext);
  const isInner = useContext(InScrollViewContext);
  return {
    isInner,
    keyboardShouldPersistTaps: 'handled',
    // Only iOS reads this. It isn't needed in overlays, which move above the keyboard as a whole.
    automaticallyAdjustKeyboardInsets: !horizontal && layer === 0,
    // Without this, the outer view would take every gesture on Android.
    nestedScrollEnabled: isInner && !horizontal,
  } as const;
}
