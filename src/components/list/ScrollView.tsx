import { createContext, type Ref, useContext } from 'react';
import {
  type FlatListProps,
  FlatList as NativeFlatList,
  ScrollView as NativeScrollView,
  type ScrollViewProps,
} from 'react-native';
import { LayerContext } from '../layout/StatusBarOn';

export type ScrollView = NativeScrollView;
export type FlatList<Row> = NativeFlatList<Row>;

// Whatever scrolls does it with these two. On phones the first press would only close the keyboard, and
// the keyboard would cover what is typed in.

/** What scrolls, and keeps clear of the keyboard what is typed in it. */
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

/** Whether something scrolls up and down around the component. */
const InScrollContext = createContext(false);

function useManners({ horizontal }: Pick<ScrollViewProps, 'horizontal'>) {
  const layer = useContext(LayerContext);
  const isInner = useContext(InScrollContext);
  return {
    isInner,
    keyboardShouldPersistTaps: 'handled',
    // For iOS. Overlays move above the keyboard as a whole.
    automaticallyAdjustKeyboardInsets: !horizontal && layer === 0,
    // On Android the outer one would take every movement.
    nestedScrollEnabled: isInner && !horizontal,
  } as const;
}
