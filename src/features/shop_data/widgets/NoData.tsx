/*
 * Draws a centred grey line of text that grows to fill its parent; the caller's `style` comes
 * last, so it can override that layout.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '#components/text/Text.tsx';

/** Shown instead of a chart without data. */
export const NoData = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[local.center, style]}>
    <Text style={local.text}>暂无数据</Text>
  </View>
);

const local = StyleSheet.create({
  center: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  text: { color: '#6d6d6d' },
});
