/*
 * Draws one wheel and leaves its movement to a `WheelMotion` that lives as long as the component.
 * Each render hands that object the newest props, and each commit calls its `showValue`. Gestures,
 * taps on a row, keys, the mouse wheel and accessibility actions all go to this one object, which
 * the parent can also reach through `ref`.
 */
import { type Ref, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';
import { WheelMotion, type WheelProps } from './wheel_motion';

/** One wheel of options. It shows as many rows as fit into its parent. */
export function Wheel<Value>({
  ref,
  label,
  ...props
}: WheelProps<Value> & { ref?: Ref<WheelMotion<Value>>; label: string }) {
  // The initializer runs once per mounted wheel. A new object on each render would lose the
  // position and any movement under way.
  const [motion] = useState(() => new WheelMotion(props));
  // Set on each render, because the object would otherwise keep the options and callbacks of the
  // first one.
  motion.props = props;
  // Without a dependency list this runs after every commit, and before the browser paints.
  useLayoutEffect(() => motion.showValue());
  useImperativeHandle(ref, () => motion, [motion]);

  const { options, value, rowHeight } = props;
  // `position` counts rows, and values beyond 1 continue the line: with rows of 36, position 2
  // moves them up by 72.
  const shift = motion.position.interpolate({ inputRange: [0, 1], outputRange: [0, -rowHeight] });
  return (
    <View
      {...motion.gestures}
      {...browserInput(motion)}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      aria-valuetext={options.find((option) => option.value === value)?.text}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) =>
        motion.turn(actionName === 'increment' ? 1 : -1)
      }
      style={local.wheel}
    >
      <Animated.View
        style={[local.rows, { marginTop: -rowHeight / 2, transform: [{ translateY: shift }] }]}
      >
        {options.map((option, row) => (
          <View
            key={row}
            style={[local.row, { height: rowHeight }]}
            onStartShouldSetResponder={() => true}
            onResponderRelease={() => motion.turnTo(row)}
          >
            <Text numberOfLines={1} style={local.text}>
              {option.text}
            </Text>
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

/** Props that browsers understand: a mouse wheel or the arrow keys turn the wheel. */
const browserInput = (motion: Pick<WheelMotion, 'scroll' | 'turn'>): object => ({
  tabIndex: 0,
  onWheel: ({ deltaY }: { deltaY: number }) => motion.scroll(deltaY),
  onKeyDown: ({ key }: { key: string }) => {
    if (key === 'ArrowDown') motion.turn(1);
    if (key === 'ArrowUp') motion.turn(-1);
  },
});

/**
 * `rows` starts at half the height and is lifted by half a row, so row 0 is centred at position 0.
 */
const local = StyleSheet.create({
  wheel: { flex: 1, overflow: 'hidden' },
  rows: { position: 'absolute', top: '50%', left: 0, right: 0 },
  row: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: Theme.PADDING_XS },
  text: { fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
});
