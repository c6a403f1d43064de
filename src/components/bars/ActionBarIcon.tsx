/*
 * Draws a pressable icon with a badge and a one-line caption. `ActionBar` recognises this
 * component by its element type and leaves its width alone; wrapped in another component, it would
 * be stretched like a button.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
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
  // The label carries the number for screen readers: 购物车 with a badge of 3 reads "购物车，3", and a
  // badge of 0 or none leaves the caption alone. The limit of 99 goes only to the drawn badge.
  return (
    <Touchable
      accessibilityLabel={badge ? `${text}，${badge}` : text}
      onPress={onPress}
      style={[local.button, style]}
    >
      <Badge content={badge} max={99}>
        {icon}
      </Badge>
      <Text numberOfLines={1} style={local.caption}>
        {text}
      </Text>
    </Touchable>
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
