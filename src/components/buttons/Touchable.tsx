import { type Ref, useRef } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { arePressesPaused, DOUBLE_PRESS, rememberPress } from '#shell/common/press_throttle.ts';
import { styles } from '#shell/common/styles.ts';
import { Utils } from '#shell/common/utils.ts';
import { showError } from './show_error';

export interface TouchableProps extends Omit<PressableProps, 'onPress' | 'style'> {
  /**
   * If `onPress` returns a promise, further presses are ignored until the promise settles, and for a moment after a
   * success. An error is shown as a toast. Without a promise every press counts, as a stepper or a checkbox needs.
   */
  onPress?: ((event: GestureResponderEvent) => unknown) | null | false;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
  /** Style while a finger is on the element. */
  pressedStyle?: StyleProp<ViewStyle>;
}

/** The pressable area of the kit. For a text button, take `Button`. */
export function Touchable({
  onPress,
  style,
  pressedStyle = styles.pressed,
  ...props
}: TouchableProps) {
  const isBusy = useRef(false);
  const press = (event: GestureResponderEvent) => {
    if (!onPress || isBusy.current || arePressesPaused()) return;
    rememberPress(event.nativeEvent);
    const result = onPress(event);
    // `instanceof Promise` isn't enough: phones have several promise classes.
    if (typeof (result as PromiseLike<unknown> | null)?.then !== 'function') return;
    isBusy.current = true;
    void Promise.resolve(result)
      .then(() => Utils.delay(DOUBLE_PRESS), showError)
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
