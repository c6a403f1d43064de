import { type Ref, useContext } from 'react';
import {
  type FlatListProps,
  FlatList as NativeFlatList,
  ScrollView as NativeScrollView,
  type ScrollViewProps,
} from 'react-native';
import { LayerContext } from './StatusBarOn';

export type ScrollView = NativeScrollView;
export type FlatList<Row = any> = NativeFlatList<Row>;

// Whatever scrolls does it with these two. On phones the first press would only close the keyboard, and
// the keyboard would cover what is typed in.

export function ScrollView(props: ScrollViewProps & { ref?: Ref<NativeScrollView> }) {
  return <NativeScrollView {...useKeyboardManners(props)} {...props} />;
}

export function FlatList<Row>(props: FlatListProps<Row> & { ref?: Ref<NativeFlatList<Row>> }) {
  return <NativeFlatList {...useKeyboardManners(props)} {...props} />;
}

function useKeyboardManners({ horizontal }: ScrollViewProps) {
  const layer = useContext(LayerContext);
  return {
    keyboardShouldPersistTaps: 'handled',
    // For iOS. Overlays move above the keyboard as a whole.
    automaticallyAdjustKeyboardInsets: !horizontal && layer === 0,
  } as const;
}
