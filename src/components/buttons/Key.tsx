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
import { followOpener, hasJustAnswered } from '#shell/common/press_throttle.ts';
import { Screen } from '#shell/common/screen.ts';
import { useSteady } from '#shell/common/use_steady.ts';
import { RouterContext, ShownContext } from '#shell/router/hooks.tsx';
import { Press, type PressProps } from './Press';

interface OneKey {
  place: View;
  type: () => void;
}

/** Android's dialogs have their buttons below the middle and towards the right: elsewhere a quick digit is meant. */
const liesUnderAnswers = ({ pageX, pageY }: NativeTouchEvent) =>
  pageX > Screen.width / 4 && pageY > Screen.height / 2;

class Keypad extends Set<OneKey> {
  isForOpener = followOpener();

  /** Whether this was meant for the button that lay there before the keypad came up, or for that of a dialog over it. */
  isStray(event: NativeTouchEvent) {
    return this.isForOpener(event) || (hasJustAnswered() && liesUnderAnswers(event));
  }
}

const KeysContext = createContext<Keypad | null>(null);

/** Stands around the keys of one keypad. */
export function Keys({ children }: { children: ReactNode }) {
  const [keys] = useState(() => new Keypad());
  const stack = useContext(RouterContext);
  const isShown = useContext(ShownContext);
  useLayoutEffect(() => {
    if (!isShown) return;
    keys.isForOpener = followOpener();
    const type = (touch: NativeTouchEvent) => keys.isStray(touch) || typeAt(keys, touch);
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
  const isTyped = useRef(false);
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
    isTyped.current = true;
    if (!keys?.isStray(nativeEvent.changedTouches[0]!)) type();
  };
  // A mouse and a screen reader press without touching.
  const press = ({ nativeEvent }: GestureResponderEvent) => {
    if (!isTyped.current && !nativeEvent.changedTouches && !keys?.isStray(nativeEvent)) type();
    isTyped.current = false;
  };
  return <Press {...props} ref={place} disabled={disabled} onTouchStart={touch} onPress={press} />;
}

function typeAt(keys: Keypad | null, { pageX, pageY }: NativeTouchEvent) {
  for (const { place, type } of keys ?? []) {
    place.measure((_x, _y, width, height, left, top) => {
      const isOnIt = pageX >= left && pageX < left + width && pageY >= top && pageY < top + height;
      if (isOnIt) type();
    });
  }
}
