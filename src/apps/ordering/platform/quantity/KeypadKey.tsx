import { cloneElement, type ReactElement } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface KeypadKeyProps {
  label: string;
  /** Drawn in place of the label. */
  icon?: ReactElement<{ size?: number }>;
  /** Does something other than typing a digit. */
  isAction?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function KeypadKey({ label, icon, isAction, onPress, style }: KeypadKeyProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [local.key, pressed && local.pressed, style]}
    >
      {icon ? (
        cloneElement(icon, { size: 22 })
      ) : (
        <Text numberOfLines={1} style={isAction ? local.action : local.digit}>
          {label}
        </Text>
      )}
    </Pressable>
  );
}

const local = StyleSheet.create({
  key: {
    ...styles.layoutCenterCenter,
    flex: 1,
    height: 48,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  pressed: { backgroundColor: Theme.GRAY_2 },
  digit: { fontSize: 22, color: Theme.TEXT_COLOR },
  action: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.PRIMARY_COLOR },
});
