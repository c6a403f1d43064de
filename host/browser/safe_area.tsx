/*
 * Re-exports the safe area library with its provider replaced. The local `SafeAreaProvider` takes
 * precedence over the one from `export *`.
 */
import type { ComponentProps } from 'react';
import {
  type SafeAreaProvider as RealProvider,
  SafeAreaFrameContext,
  SafeAreaInsetsContext,
} from 'react-native-safe-area-context';
import { useWindowDimensions, View } from 'react-native-web';
import { device } from './device.ts';
import { Platform } from './react_native.ts';

export * from 'react-native-safe-area-context';

/**
 * Bottom space is kept free just for a phone with a notch that isn't Android.
 */
function verticalInsets() {
  if (Platform.OS === 'android') return { top: 0, bottom: 0 };
  return device.hasNotch ? { top: 44, bottom: 34 } : { top: 20, bottom: 0 };
}

/** Provides the insets of the simulated phone. Those of the browser are all 0. */
export function SafeAreaProvider({ children, style }: ComponentProps<typeof RealProvider>) {
  // These are the simulated phone's sizes, because `react_native_libraries.ts` overrides
  // `Dimensions`. The height excludes the status bar.
  const { width, height } = useWindowDimensions();
  return (
    <SafeAreaFrameContext value={{ x: 0, y: 0, width, height }}>
      <SafeAreaInsetsContext value={{ ...verticalInsets(), left: 0, right: 0 }}>
        <View style={[{ flex: 1 }, style as any]}>{children}</View>
      </SafeAreaInsetsContext>
    </SafeAreaFrameContext>
  );
}
