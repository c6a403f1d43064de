/*
 * Draws one key of the quantity keypad, with a text or an icon on it.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Key } from '#components/buttons/Key.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/**
 * `label` is also what a screen reader says, so a key with an icon needs it as well.
 */
interface KeypadKeyProps {
  label: string;
  /** Drawn in place of the label. */
  icon?: ReactElement;
  /** The label of an operator is white, so `style` has to give the key a dark colour. */
  type?: 'number' | 'operator' | 'action';
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function KeypadKey({
  label,
  icon,
  type = 'number',
  disabled,
  onPress,
  style,
}: KeypadKeyProps) {
  // The caller's `style` comes last and so wins over the white background and the dimming of a
  // disabled key.
  return (
    <Key
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={[local.key, disabled && local.disabled, style]}
      pressedStyle={local.pressed}
    >
      {icon ?? (
        <Text numberOfLines={1} style={local[type]}>
          {label}
        </Text>
      )}
    </Key>
  );
}

/**
 * The text styles `number`, `operator` and `action` are looked up by the key's `type`, so their
 * names have to match it.
 */
const local = StyleSheet.create({
  key: {
    ...styles.layoutCenterCenter,
    flex: 1,
    height: 48,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  pressed: { backgroundColor: Theme.GRAY_2 },
  disabled: { opacity: 0.6 },
  number: { fontSize: 22, color: Theme.TEXT_COLOR },
  operator: { fontSize: 22, fontWeight: '600', color: Theme.WHITE },
  action: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.PRIMARY_COLOR },
});
