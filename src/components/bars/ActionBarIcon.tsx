import type { ReactElement } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Badge } from '../layout/Badge';
import { Text } from '../text/Text';

export interface ActionBarIconProps {
  text: string;
  icon: ReactElement;
  /** A number on the icon. */
  badge?: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An icon with its caption, in an `ActionBar`. */
export function ActionBarIcon({ text, icon, badge, onPress, style }: ActionBarIconProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={badge ? `${text}，${badge}` : text}
      onPress={onPress}
      style={({ pressed }) => [local.button, pressed && styles.pressed, style]}
    >
      <Badge content={badge} max={99}>
        {icon}
      </Badge>
      <Text numberOfLines={1} style={local.caption}>
        {text}
      </Text>
    </Pressable>
  );
}

const local = StyleSheet.create({
  button: { minWidth: 48, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  caption: {
    fontSize: Theme.CAPTION_FONT_SIZE_XS,
    lineHeight: Theme.LINE_HEIGHT_XS,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
});
