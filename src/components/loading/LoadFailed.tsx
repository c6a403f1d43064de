import { Pressable, StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';

/** A line beside content that stays although a later request failed. */
export function LoadFailed({ onRetry }: { onRetry?: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLiveRegion="polite"
      disabled={!onRetry}
      onPress={onRetry}
      style={({ pressed }) => [local.line, pressed && styles.pressed]}
    >
      <Text style={local.text}>{onRetry ? '加载失败，点击重新加载' : '加载失败'}</Text>
    </Pressable>
  );
}

const local = StyleSheet.create({
  line: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: Theme.FONT_SIZE_SM, color: Theme.DANGER_COLOR },
});
