import { type Ref, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { hasJustOpened } from '#shell/common/press_throttle.ts';
import { styles } from '#shell/common/styles.ts';
import { isMeantFor, isTooSoonFor } from '#shell/common/touches.ts';
import { tellFailure } from './tell_failure';

export interface PressProps extends Omit<PressableProps, 'onPress' | 'style'> {
  /** What it starts. Where it gives a promise, further presses wait for its end, and a failure is told. */
  onPress?: ((event: GestureResponderEvent) => unknown) | null | false;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
  /** While a finger is on it. */
  pressedStyle?: StyleProp<ViewStyle>;
  /** Quick touches may go from one to the next of those that share it. */
  target?: object;
}

/** Whatever can be pressed, but for the kit's buttons with a text. */
export function Press({
  onPress,
  style,
  pressedStyle = styles.pressed,
  target: shared,
  ...props
}: PressProps) {
  const isBusy = useRef(false);
  const [drawnAt] = useState(() => performance.now());
  const target = shared ?? isBusy;
  const pressedAt = useRef(Number.POSITIVE_INFINITY);
  const press = (event: GestureResponderEvent) => {
    if (isBusy.current || !onPress || hasJustOpened(pressedAt.current)) return;
    if (isTooSoonFor(drawnAt) || !isMeantFor(target, event.nativeEvent, drawnAt)) return;
    pressedAt.current = performance.now();
    const started = onPress(event);
    // Phones have several kinds of promises.
    if (typeof (started as PromiseLike<unknown> | null)?.then !== 'function') return;
    isBusy.current = true;
    void Promise.resolve(started)
      .catch((error) => tellFailure(error))
      .finally(() => {
        isBusy.current = false;
      });
  };
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      onPress={onPress ? press : undefined}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    />
  );
}
