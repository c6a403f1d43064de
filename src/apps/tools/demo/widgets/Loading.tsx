/*
 * Shows a spinner and a fixed text in a square box, drawn through a `Portal` over the other
 * content. While it is visible it also takes over the back key. The caller owns `visible`, so the
 * back key hides nothing by itself.
 */
import { useEffect } from 'react';
import {
  ActivityIndicator,
  BackHandler,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { Portal } from '#components/overlay/OverlayHost.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

export interface LoadingProps {
  visible?: boolean;
  color?: string;
  size?: 'small' | 'large';
  overlayColor?: string;
  /** Called for the back key. */
  onRequestClose?: () => void;
}

/** A spinner over the whole mini app. */
export function Loading({
  visible = false,
  color = Theme.WHITE,
  size = 'large',
  overlayColor = Theme.TRANSPARENT,
  onRequestClose,
}: LoadingProps) {
  const { width } = useWindowDimensions();
  useEffect(() => {
    if (!visible) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onRequestClose?.();
      // True marks the key as handled, so handlers registered earlier don't run. This holds even
      // without `onRequestClose`.
      return true;
    });
    return () => subscription.remove();
  }, [visible, onRequestClose]);
  // Comes after the hooks, because React needs the same hooks in each render.
  if (!visible) return null;
  // On a window 400 wide, the box is 400 / 2.5 = 160 on each side.
  const side = width / 2.5;
  return (
    <Portal>
      <View style={[StyleSheet.absoluteFill, local.center, { backgroundColor: overlayColor }]}>
        <View style={[local.box, local.center, { width: side, height: side }]}>
          <ActivityIndicator size={size} color={color} />
          <Text style={local.text}>数据加载中...</Text>
        </View>
      </View>
    </Portal>
  );
}

const local = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  box: { borderRadius: 10, backgroundColor: Theme.MASK_COLOR },
  text: { marginTop: 10, textAlign: 'center', color: Theme.WHITE },
});
