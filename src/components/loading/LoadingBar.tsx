import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

export interface LoadingBarRef {
  start(): void;
  /** Stops the bar where it is. */
  stop(): void;
  /** Empties the bar. */
  reset(): void;
  /** Fills the bar. */
  complete(): void;
}

export interface LoadingBarProps {
  ref?: Ref<LoadingBarRef>;
  /** Whether the task is running. */
  loading?: boolean;
  /** Whether the task has finished. */
  complete?: boolean;
  style?: StyleProp<ViewStyle>;
  barStyle?: StyleProp<ViewStyle>;
}

const STEP_TIME = 200;

/** Progress of a task of unknown length. The bar gets slower and slower, and fills when the task is done. */
export function LoadingBar({
  ref,
  loading = false,
  complete = false,
  style,
  barStyle,
}: LoadingBarProps) {
  const [width, setWidth] = useState(300);
  const [{ part, bar }] = useState(creeping);
  useImperativeHandle(ref, () => bar, [bar]);
  useEffect(() => {
    if (complete) bar.complete();
    else if (loading) bar.start();
    else bar.reset();
  }, [bar, loading, complete]);
  useEffect(() => bar.stop, [bar]);

  const translateX = part.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityState={{ busy: loading }}
      style={[local.track, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Animated.View style={[local.bar, barStyle, { transform: [{ translateX }] }]} />
    </View>
  );
}

function creeping() {
  const part = new Animated.Value(0);
  let percent = 0;
  let timer: ReturnType<typeof setInterval>;
  const run = (to: number, duration: number) => {
    percent = to;
    Animated.timing(part, { toValue: to / 100, duration, useNativeDriver: true }).start();
  };
  const bar: LoadingBarRef = {
    start() {
      bar.stop();
      if (percent === 100) bar.reset();
      timer = setInterval(() => {
        const remaining = 100 - percent;
        run(percent + 0.025 * (1 - Math.sqrt(remaining)) ** 2, 500);
      }, STEP_TIME);
    },
    stop: () => clearInterval(timer),
    reset() {
      bar.stop();
      percent = 0;
      part.setValue(0);
    },
    complete() {
      bar.stop();
      run(100, 200);
    },
  };
  return { part, bar };
}

const local = StyleSheet.create({
  track: {
    width: 350,
    maxWidth: '100%',
    height: 10,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Theme.OPACITY_PRIMARY_COLOR,
  },
  bar: { width: '100%', height: 10, borderRadius: 4, backgroundColor: Theme.PRIMARY_COLOR },
});
