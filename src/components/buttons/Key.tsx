import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type GestureResponderEvent,
  type NativeTouchEvent,
  Platform,
  type View,
} from 'react-native';
import { isTyped } from '#shell/common/touches.ts';
import { useSteady } from '#shell/common/use_steady.ts';
import { RouterContext, ShownContext } from '#shell/router/hooks.tsx';
import { Press, type PressProps } from './Press';

interface OneKey {
  place: View;
  type: () => void;
}

type Keypad = Set<OneKey>;

const KeysContext = createContext<Keypad | null>(null);

/** Stands around the keys of one keypad. */
export function Keys({ children }: { children: ReactNode }) {
  const [keys] = useState((): Keypad => new Set());
  const stack = useContext(RouterContext);
  const isShown = useContext(ShownContext);
  useLayoutEffect(() => {
    if (!isShown) return;
    const type = (touch: NativeTouchEvent) => isTyped(keys, touch) && typeAt(keys, touch);
    stack?.keypads.add(type);
    return () => void stack?.keypads.delete(type);
  }, [keys, stack, isShown]);
  return <KeysContext value={keys}>{children}</KeysContext>;
}

interface KeyProps extends Omit<PressProps, 'ref'> {
  onPress: () => void;
}

/**
 * A key of a keypad, which types as soon as it's touched: two thumbs overlap, and a phone gives a press to the first
 * one alone. It stands within `Keys`.
 */
export function Key({ onPress, disabled, ...props }: KeyProps) {
  const keys = useContext(KeysContext);
  const place = useRef<View>(null);
  const wasTouched = useRef(false);
  const [drawnAt] = useState(() => performance.now());
  const type = useSteady(() => {
    if (!disabled) onPress();
  });
  useEffect(() => {
    const key = { place: place.current!, type };
    keys?.add(key);
    return () => void keys?.delete(key);
  }, [keys]);

  const touch = ({ nativeEvent }: GestureResponderEvent) => {
    // Android tells the key under the first finger of all the others.
    if (Platform.OS === 'android' && nativeEvent.touches.length > 1) {
      return typeAt(keys, nativeEvent.changedTouches[0]!);
    }
    if (!isTyped(keys!, nativeEvent.changedTouches[0]!, drawnAt)) return;
    wasTouched.current = true;
    type();
  };
  // A mouse and a screen reader press without touching.
  const press = ({ nativeEvent }: GestureResponderEvent) => {
    if (!wasTouched.current && !nativeEvent.changedTouches) type();
    wasTouched.current = false;
  };
  return (
    <Press
      {...props}
      ref={place}
      target={keys!}
      disabled={disabled}
      onTouchStart={touch}
      onPress={press}
    />
  );
}

function typeAt(keys: Keypad | null, { pageX, pageY }: NativeTouchEvent) {
  for (const { place, type } of keys ?? []) {
    place.measure((_x, _y, width, height, left, top) => {
      const isOnIt = pageX >= left && pageX < left + width && pageY >= top && pageY < top + height;
      if (isOnIt) type();
    });
  }
}
