import { type ComponentProps, useMemo } from 'react';
import {
  type SafeAreaProvider as RealProvider,
  SafeAreaFrameContext,
  SafeAreaInsetsContext,
} from 'react-native-safe-area-context';
import { useWindowDimensions, View } from 'react-native-web';
import { device } from './device.ts';
import { Platform } from './react_native.ts';

export * from 'react-native-safe-area-context';

/** Provides the insets of the simulated phone. Those of the browser are all 0. */
export function SafeAreaProvider({ children, style }: ComponentProps<typeof RealProvider>) {
  const { width, height } = useWindowDimensions();
  const [frame, insets] = useMemo(() => {
    const sides = { left: 0, right: 0 };
    return [
      { x: 0, y: 0, width, height },
      Platform.OS === 'android'
        ? { top: 0, bottom: 0, ...sides }
        : { top: device.hasNotch ? 44 : 20, bottom: device.hasNotch ? 34 : 0, ...sides },
    ];
  }, [width, height]);
  return (
    <SafeAreaFrameContext value={frame}>
      <SafeAreaInsetsContext value={insets}>
        <View style={[{ flex: 1 }, style as any]}>{children}</View>
      </SafeAreaInsetsContext>
    </SafeAreaFrameContext>
  );
}
