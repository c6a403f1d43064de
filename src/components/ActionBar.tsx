import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { styles } from '../shell/common/styles';
import { Theme } from '../shell/common/theme';

export interface ActionBarProps {
  /** Keeps clear of the phone's home indicator; off where the bar doesn't touch the screen's lower edge. */
  safeAreaInsetBottom?: boolean;
  /** Draws a line along its upper edge. */
  border?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A row of actions at the bottom of a screen or a popup. */
export function ActionBar({
  safeAreaInsetBottom = true,
  border,
  contentContainerStyle,
  style,
  children,
}: ActionBarProps) {
  return (
    <View
      style={[
        local.bar,
        border && styles.bt,
        safeAreaInsetBottom && styles.safeAreaInsetBottom,
        style,
      ]}
    >
      <View style={[local.row, contentContainerStyle]}>{children}</View>
    </View>
  );
}

const local = StyleSheet.create({
  bar: { width: '100%', backgroundColor: Theme.WHITE },
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    minHeight: 56,
    paddingVertical: 6,
    paddingHorizontal: Theme.PADDING_MD,
  },
});
