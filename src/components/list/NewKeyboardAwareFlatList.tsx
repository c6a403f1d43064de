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
  /** Room kept between the input and the keyboard. */
  extraHeight?: number;
  /** Scrolls this much further. */
  extraScrollHeight?: number;
}

/** A list that brings the input being typed in above the keyboard. */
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
  /** The keyboard's upper edge in the window, and how much of the list lies under it. */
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
      // The last rows need room to scroll up. On Android the list itself gets lower.
      contentContainerStyle={[
        contentContainerStyle,
        Platform.OS === 'ios' &&
          keyboard.covers > 0 && { paddingBottom: keyboard.covers + extraHeight },
      ]}
    />
  );
}
