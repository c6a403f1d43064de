import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';

export interface BadgeProps {
  /** Without it, and at 0, no badge shows. */
  content?: number | string;
  /** A larger number is shown as this one and "+". */
  max?: number;
  /** Moves the badge from the upper right corner of its element. */
  offset?: { top?: number; left?: number };
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The element that carries the badge. */
  children?: ReactNode;
}

/** A count or a short word on the corner of an element. */
export function Badge({ content, max, offset, style, textStyle, children }: BadgeProps) {
  const capped = max !== undefined && Number(content) > max;
  return (
    // The row keeps the carrier as wide as its element, also where a parent stretches it.
    <View style={styles.layoutRowStartStart}>
      {/* As a row it lets the badge be wider than the element. */}
      <View style={styles.layoutRow}>
        {children}
        {!!content && (
          <View
            style={[local.badge, { top: offset?.top ?? 0, right: -(offset?.left ?? 0) }, style]}
            pointerEvents="none"
          >
            <Text numberOfLines={1} style={[local.text, textStyle]}>
              {capped ? `${max}+` : content}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

/** For a badge on a text, which stays legible under it. */
export const besideTitle = { top: -3, left: 6 };

const HEIGHT = 16;

const local = StyleSheet.create({
  badge: {
    position: 'absolute',
    transform: [{ translateX: '50%' }, { translateY: '-50%' }],
    minWidth: HEIGHT,
    height: HEIGHT,
    paddingHorizontal: Theme.PADDING_XS,
    borderRadius: HEIGHT / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.DANGER_COLOR,
  },
  text: {
    color: Theme.WHITE,
    fontSize: Theme.CAPTION_FONT_SIZE_XS,
    lineHeight: HEIGHT,
    includeFontPadding: false,
  },
});
