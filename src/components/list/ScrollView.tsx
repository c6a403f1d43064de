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
 * Scrolls, and keeps the focused input above the keyboard. All screens use this `ScrollView` and `FlatList`: with
 * those of React Native the first press would only close the keyboard.
 */
export function ScrollView(props: ScrollViewProps & { ref?: Ref<NativeScrollView> }) {
  const { isInner, ...manners } = useManners(props);
  return (
    <InScrollContext value={isInner || !props.horizontal}>
      <NativeScrollView {...manners} {...props} />
    </InScrollContext>
  );
}

export function FlatList<Row>(props: FlatListProps<Row> & { ref?: Ref<NativeFlatList<Row>> }) {
  const { isInner, ...manners } = useManners(props);
  return (
    <InScrollContext value={isInner || !props.horizontal}>
      <NativeFlatList {...manners} {...props} />
    </InScrollContext>
  );
}

/** Whether a vertically scrolling view is around the component. */
const InScrollContext = createContext(false);

function useManners({ horizontal }: Pick<ScrollViewProps, 'horizontal'>) {
  const layer = useContext(LayerContext);
  const isInner = useContext(InScrollContext);
  return {
    isInner,
    keyboardShouldPersistTaps: 'handled',
    // Only iOS reads this. Overlays move above the keyboard as a whole.
    automaticallyAdjustKeyboardInsets: !horizontal && layer === 0,
    // On Android the outer view would take every gesture.
    nestedScrollEnabled: isInner && !horizontal,
  } as const;
}
