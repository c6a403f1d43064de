/*
 * Fills the place of unfinished content with a centred spinner and caption. It follows the shared
 * toast store, so both vanish and return as a waiting toast comes and goes, while the area keeps
 * its height and background.
 */
import { useSyncExternalStore } from 'react';
import {
  ActivityIndicator,
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Toast } from '#shell/services/toast.ts';
import { Text } from '../text/Text';

export interface LoadingViewProps {
  backgroundColor?: string;
  height?: DimensionValue;
  style?: StyleProp<ViewStyle>;
}

/** Shown in place of content that is loading. It stays empty while a toast says the same. */
export function LoadingView({
  backgroundColor = Theme.TRANSPARENT,
  height = '100%',
  style,
}: LoadingViewProps) {
  // Without a toast, `?.` gives undefined and the spinner is drawn. A `loading` toast doesn't hide
  // it either, because just the kind `waiting` is compared.
  const hasToast = useSyncExternalStore(Toast.subscribe, Toast.read)?.kind === 'waiting';
  return (
    <View style={[local.area, { backgroundColor, height }, style]}>
      {!hasToast && (
        <>
          <ActivityIndicator size="large" color={Theme.ACTIVITY_INDICATOR_COLOR} />
          <Text style={local.text}>加载中...</Text>
        </>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  area: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  text: { marginTop: 10, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
});
