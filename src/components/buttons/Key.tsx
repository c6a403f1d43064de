import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type NativeTouchEvent,
  Platform,
  Pressable,
  type View,
} from 'react-native';
import { isDoublePress } from '#shell/common/press_throttle.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import type { TouchableProps } from './Touchable';

/** A key on the screen: where it is, and what a touch of it does. */
interface DrawnKey {
  view: View;
  typeKey: () => void;
}

const KeysContext = createContext<Set<DrawnKey>>(new Set());

/** Wraps the keys of one keypad. */
export function Keypad({ children }: { children: ReactNode }) {
  const [keys] = useState(() => new Set<DrawnKey>());
  return <KeysContext value={keys}>{children}</KeysContext>;
}

interface KeyProps extends Omit<TouchableProps, 'ref'> {
  onPress: () => void;
}

/**
 * A key of a keypad, inside `Keypad`. It types as soon as it is touched: when two thumbs overlap, the phone reports a
 * press only for the first one. So that no digit is lost, it doesn't wait for the end of `pausePresses`.
 */
export function Key({ onPress, disabled, style, pressedStyle, ...props }: KeyProps) {
  const keys = useContext(KeysContext);
  const view = useRef<View>(null);
  const wasTouched = useRef(false);
  const typeKey = useLatestCallback(() => {
    if (!disabled) onPress();
  });
  useEffect(() => {
    const key = { view: view.current!, typeKey };
    keys.add(key);
    return () => void keys.delete(key);
  }, [keys]);

  const handleTouch = ({ nativeEvent }: GestureResponderEvent) => {
    wasTouched.current = true;
    const touch = nativeEvent.changedTouches[0]!;
    if (isDoublePress(touch)) return;
    // Android reports a second finger to the key under the first one.
    if (Platform.OS === 'android' && nativeEvent.touches.length > 1) {
      typeKeyAt(keys, touch);
    } else typeKey();
  };
  // A mouse and a screen reader press without a touch.
  const handlePress = ({ nativeEvent }: GestureResponderEvent) => {
    if (!wasTouched.current && !isDoublePress(nativeEvent)) typeKey();
    wasTouched.current = false;
  };
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      ref={view}
      disabled={disabled}
      onTouchStart={handleTouch}
      onPress={handlePress}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    />
  );
}

/** Types the key under the finger. */
function typeKeyAt(keys: Set<DrawnKey>, { pageX, pageY }: NativeTouchEvent) {
  for (const { view, typeKey } of keys) {
    view.measure((_x, _y, width, height, left, top) => {
      const isTouched =
        pageX >= left && pageX < left + width && pageY >= top && pageY < top + height;
      if (isTouched) typeKey();
    });
  }
}
