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
import { Screen } from '#shell/common/screen.ts';
import { isTyped } from '#shell/common/touches.ts';
import { useSteady } from '#shell/common/use_steady.ts';
import { RouterContext, ShownContext } from '#shell/router/hooks.tsx';
import { Press, type PressProps } from './Press';

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
  /** Its size then: some phones unfold. */
  screen: string;
}

interface OneKey {
  place: View;
  type: () => void;
  /** Where it lies once its scene has come to rest. */
  box?: Box;
}

type Keypad = Set<OneKey>;

/** By then no scene moves any more. */
const AT_REST = 1000;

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
    const timer = setTimeout(() => {
      for (const key of keys) measure(key, (box) => Object.assign(key, { box }));
    }, AT_REST);
    return () => {
      stack?.keypads.delete(type);
      clearTimeout(timer);
    };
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

const isIn = ({ left, top, width, height }: Box, { pageX, pageY }: NativeTouchEvent) =>
  pageX >= left && pageX < left + width && pageY >= top && pageY < top + height;

const screenNow = () => `${Screen.width} ${Screen.height}`;

const measure = ({ place }: OneKey, take: (box: Box) => void) =>
  place.measure((_x, _y, width, height, left, top) =>
    take({ left, top, width, height, screen: screenNow() }),
  );

function typeAt(keys: Keypad | null, touch: NativeTouchEvent) {
  for (const key of keys ?? []) {
    // Measuring takes a while on a slow phone: the next digit would be typed before this one.
    if (key.box?.screen !== screenNow()) measure(key, (box) => isIn(box, touch) && key.type());
    else if (isIn(key.box, touch)) key.type();
  }
}
