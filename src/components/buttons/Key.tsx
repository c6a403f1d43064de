import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type NativeTouchEvent,
  Platform,
  type View,
} from 'react-native';
import { arePressesPaused } from '#shell/common/press_throttle.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { Touchable, type TouchableProps } from './Touchable';

interface OneKey {
  place: View;
  type: () => void;
}

const KeysContext = createContext<Set<OneKey>>(new Set());

/** Wraps the keys of one keypad. */
export function Keypad({ children }: { children: ReactNode }) {
  const [keys] = useState(() => new Set<OneKey>());
  return <KeysContext value={keys}>{children}</KeysContext>;
}

interface KeyProps extends Omit<TouchableProps, 'ref'> {
  onPress: () => void;
}

/**
 * A key of a keypad, inside `Keypad`. It types as soon as it is touched: when two thumbs overlap, the phone reports a
 * press only for the first one.
 */
export function Key({ onPress, disabled, ...props }: KeyProps) {
  const keys = useContext(KeysContext);
  const place = useRef<View>(null);
  const wasTouched = useRef(false);
  const type = useLatestCallback(() => {
    if (!disabled && !arePressesPaused()) onPress();
  });
  useEffect(() => {
    const key = { place: place.current!, type };
    keys.add(key);
    return () => void keys.delete(key);
  }, [keys]);

  const touch = ({ nativeEvent }: GestureResponderEvent) => {
    wasTouched.current = true;
    // Android reports a second finger to the key under the first one.
    if (Platform.OS === 'android' && nativeEvent.touches.length > 1) {
      typeAt(keys, nativeEvent.changedTouches[0]!);
    } else type();
  };
  // A mouse and a screen reader press without a touch.
  const press = () => {
    if (!wasTouched.current) type();
    wasTouched.current = false;
  };
  return (
    <Touchable {...props} ref={place} disabled={disabled} onTouchStart={touch} onPress={press} />
  );
}

/** Types the key under the finger. */
function typeAt(keys: Set<OneKey>, { pageX, pageY }: NativeTouchEvent) {
  for (const { place, type } of keys) {
    place.measure((_x, _y, width, height, left, top) => {
      const isUnder = pageX >= left && pageX < left + width && pageY >= top && pageY < top + height;
      if (isUnder) type();
    });
  }
}
