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
  ...list
}: NewKeyboardAwareFlatListProps<Row>) {
  const rows = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => rows.current!, []);
  const offset = useRef(0);
  /** Upper edge of the keyboard in the window, and the height of the list that it covers. */
  const [keyboard, setKeyboard] = useState({ top: 0, covers: 0 });

  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates: { screenY: top } }) =>
      (rows.current?.getNativeScrollRef() as View | null)?.measureInWindow(
        (_x, y, _width, height) => setKeyboard({ top, covers: Math.max(0, y + height - top) }),
      ),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () =>
      setKeyboard({ top: 0, covers: 0 }),
    );
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);

  const uncover = useEffectEvent((top: number) => {
    TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) => {
      const missing = y + height + extraHeight - top;
      if (missing <= 0) return;
      rows.current?.scrollToOffset({ offset: offset.current + missing + extraScrollHeight });
    });
  });
  useEffect(() => {
    if (keyboard.top) uncover(keyboard.top);
  }, [keyboard]);

  return (
    <FlatList
      automaticallyAdjustKeyboardInsets={false}
      {...list}
      ref={rows}
      scrollEventThrottle={16}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
      // Lets the last rows scroll above the keyboard. On Android the list itself shrinks.
      contentContainerStyle={[
        contentContainerStyle,
        Platform.OS === 'ios' &&
          keyboard.covers > 0 && { paddingBottom: keyboard.covers + extraHeight },
      ]}
    />
  );
}
