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

const DEFAULT_WIDTH = 350;
/** Time between two steps of the bar, in milliseconds. */
const STEP_INTERVAL = 200;

/** Shows that a task of unknown length is running. The bar grows ever more slowly, and fills when the task is done. */
export function LoadingBar({
  ref,
  loading = false,
  complete = false,
  style,
  barStyle,
}: LoadingBarProps) {
  const [trackWidth, setTrackWidth] = useState(DEFAULT_WIDTH);
  const [{ progress, bar }] = useState(createBar);
  useImperativeHandle(ref, () => bar, [bar]);
  useEffect(() => {
    if (complete) bar.complete();
    else if (loading) bar.start();
    else bar.reset();
  }, [bar, loading, complete]);
  useEffect(() => () => bar.stop(), [bar]);

  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-trackWidth, 0] });
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityState={{ busy: loading }}
      style={[local.track, style]}
      onLayout={({ nativeEvent }) => setTrackWidth(nativeEvent.layout.width)}
    >
      <Animated.View style={[local.bar, barStyle, { transform: [{ translateX }] }]} />
    </View>
  );
}

function createBar() {
  const progress = new Animated.Value(0);
  let percent = 0;
  let timer: ReturnType<typeof setInterval>;
  const moveTo = (nextPercent: number, duration: number) => {
    percent = nextPercent;
    Animated.timing(progress, {
      toValue: percent / 100,
      duration,
      useNativeDriver: true,
    }).start();
  };
  const bar: LoadingBarRef = {
    start() {
      bar.stop();
      if (percent === 100) bar.reset();
      timer = setInterval(() => {
        const remaining = 100 - percent;
        // The steps get smaller as the bar fills.
        const step = 0.025 * (1 - Math.sqrt(remaining)) ** 2;
        moveTo(percent + step, 500);
      }, STEP_INTERVAL);
    },
    stop: () => clearInterval(timer),
    reset() {
      bar.stop();
      percent = 0;
      progress.setValue(0);
    },
    complete() {
      bar.stop();
      moveTo(100, 200);
    },
  };
  return { progress, bar };
}

const local = StyleSheet.create({
  track: {
    width: DEFAULT_WIDTH,
    maxWidth: '100%',
    height: 10,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Theme.OPACITY_PRIMARY_COLOR,
  },
  bar: { width: '100%', height: 10, borderRadius: 4, backgroundColor: Theme.PRIMARY_COLOR },
});
