import { StyleSheet } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';

/** Says in one line that a request has failed, where other content still shows. */
export function LoadFailed({ onRetry }: { onRetry?: () => void }) {
  return (
    <Touchable
      accessibilityLiveRegion="polite"
      disabled={!onRetry}
      onPress={onRetry}
      style={local.line}
    >
      <Text style={local.text}>{onRetry ? '加载失败，点击重新加载' : '加载失败'}</Text>
    </Touchable>
  );
}

const local = StyleSheet.create({
  line: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: Theme.FONT_SIZE_SM, color: Theme.DANGER_COLOR },
});
