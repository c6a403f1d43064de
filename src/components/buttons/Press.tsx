import { type Ref, useRef } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { arePressesPaused, DOUBLE_PRESS } from '#shell/common/press_throttle.ts';
import { styles } from '#shell/common/styles.ts';
import { Utils } from '#shell/common/utils.ts';
import { tellFailure } from './tell_failure';

export interface PressProps extends Omit<PressableProps, 'onPress' | 'style'> {
  /**
   * Where it gives a promise, the button is busy until that has ended, and a moment longer after a success; a failure is
   * told. Without a promise every press counts, as for a stepper or a checkbox.
   */
  onPress?: ((event: GestureResponderEvent) => unknown) | null | false;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
  /** While a finger is on it. */
  pressedStyle?: StyleProp<ViewStyle>;
}

/** Whatever can be pressed, but for the kit's buttons with a text. */
export function Press({ onPress, style, pressedStyle = styles.pressed, ...props }: PressProps) {
  const isBusy = useRef(false);
  const press = (event: GestureResponderEvent) => {
    if (!onPress || isBusy.current || arePressesPaused()) return;
    const started = onPress(event);
    // Phones have several kinds of promises.
    if (typeof (started as PromiseLike<unknown> | null)?.then !== 'function') return;
    isBusy.current = true;
    void Promise.resolve(started)
      .then(() => Utils.delay(DOUBLE_PRESS), tellFailure)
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
