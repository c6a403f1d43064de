/*
 * Draws a short centered text that fills the space where rows would be.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';

export interface LoadEmptyViewProps {
  message?: string;
  style?: StyleProp<ViewStyle>;
}

/** Shown in place of a list without rows. */
export function LoadEmptyView({ message = '暂无数据...', style }: LoadEmptyViewProps) {
  // The caller's `style` comes last and wins: `LoadedView` passes a transparent background that
  // way, which replaces the white one.
  return (
    <View style={[local.area, style]}>
      <Text style={local.text}>{message}</Text>
    </View>
  );
}

const local = StyleSheet.create({
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.WHITE,
  },
  text: {
    marginTop: 10,
    marginBottom: 20,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
