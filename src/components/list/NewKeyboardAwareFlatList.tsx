import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import {
  type FlatListProps,
  Keyboard,
  Platform,
  // biome-ignore lint/style/noRestrictedImports: it only tells which input has the focus
  TextInput,
  type View,
} from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { FlatList } from './ScrollView';

export interface NewKeyboardAwareFlatListProps<Row> extends FlatListProps<Row> {
  ref?: Ref<FlatList<Row>>;
  /** Space between the input and the keyboard. */
  extraHeight?: number;
  /** Additional distance to scroll. */
  extraScrollHeight?: number;
}

/** A list that scrolls the focused input above the keyboard. */
export function NewKeyboardAwareFlatList<Row>({
  ref,
  extraHeight = Theme.PADDING_LG,
  extraScrollHeight = 0,
  onScroll,
  contentContainerStyle,
  ...props
}: NewKeyboardAwareFlatListProps<Row>) {
  const listRef = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => listRef.current!, []);
  const offset = useRef(0);
  /** Upper edge of the keyboard in the window, and the height of the part of the list that the keyboard covers. */
  const [keyboard, setKeyboard] = useState(noKeyboard);

  useEffect(() => {
    const showSubscription = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      const top = endCoordinates.screenY;
      const list = listRef.current?.getNativeScrollRef() as View | null;
      list?.measureInWindow((_x, y, _width, height) =>
        setKeyboard({ top, coveredHeight: Math.max(0, y + height - top) }),
      );
    });
    const hideSubscription = Keyboard.addListener('keyboardDidHide', () => setKeyboard(noKeyboard));
    return () => {
      showSubscription.remove();
      hideSubscription.remove();
    };
  }, []);

  const scrollToInput = useEffectEvent((keyboardTop: number) => {
    TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) => {
      const distance = y + height + extraHeight - keyboardTop;
      if (distance <= 0) return;
      listRef.current?.scrollToOffset({ offset: offset.current + distance + extraScrollHeight });
    });
  });
  // Scrolls only after the padding below the rows was drawn: without it, the last rows can't move up far enough.
  useEffect(() => {
    if (keyboard.top) scrollToInput(keyboard.top);
  }, [keyboard]);

  return (
    <FlatList
      automaticallyAdjustKeyboardInsets={false}
      {...props}
      ref={listRef}
      scrollEventThrottle={16}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
      // Lets the last rows scroll above the keyboard. Android shrinks the whole list instead.
      contentContainerStyle={[
        contentContainerStyle,
        Platform.OS === 'ios' &&
          keyboard.coveredHeight > 0 && { paddingBottom: keyboard.coveredHeight + extraHeight },
      ]}
    />
  );
}

const noKeyboard = { top: 0, coveredHeight: 0 };
