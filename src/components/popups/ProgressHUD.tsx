import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';

export interface ProgressHUDProps {
  isVisible: boolean;
  overlayColor?: string;
  /** Text under the spinner. Empty for none. */
  message?: string;
}

/** Covers the parent view with a spinner and blocks presses on it, for instance while a form is sent. */
export function ProgressHUD({
  isVisible,
  overlayColor = 'rgba(0, 0, 0, 0.2)',
  message = '加载中...',
}: ProgressHUDProps) {
  if (!isVisible) return null;
  return (
    <View
      style={[StyleSheet.absoluteFill, local.layer, { backgroundColor: overlayColor }]}
      onStartShouldSetResponder={() => true}
      accessibilityViewIsModal
    >
      <View style={local.box} accessibilityLiveRegion="polite">
        <ActivityIndicator size="large" color={Theme.WHITE} style={local.spinner} />
        {!!message && <Text style={local.message}>{message}</Text>}
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 110,
    height: 110,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: Theme.MASK_COLOR,
  },
  spinner: { width: 50, height: 50 },
  message: { marginTop: 6, fontSize: Theme.FONT_SIZE_SM, color: Theme.WHITE },
});
