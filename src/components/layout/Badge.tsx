import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';

export interface BadgeProps {
  /** The text of the badge. An empty text or 0 draws no badge. */
  content?: number | string;
  /** Shows larger numbers as "99+". */
  max?: number;
  /** How far the centre of the badge lies below and to the right of the element's upper right corner. */
  offset?: { top?: number; left?: number };
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The element that carries the badge. */
  children?: ReactNode;
}

/** A number or a short word on the corner of an element. */
export function Badge({ content, max, offset, style, textStyle, children }: BadgeProps) {
  const { top = 0, left = 0 } = offset ?? {};
  const isCapped = max !== undefined && Number(content) > max;
  return (
    // A parent may stretch this view. The inner one stays as wide as the element, and holds the badge at its corner.
    <View style={styles.layoutRowStartStart}>
      {/* The row direction lets the badge be wider than the element. */}
      <View style={styles.layoutRow}>
        {children}
        {!!content && (
          <View style={[local.badge, { top, right: -left }, style]} pointerEvents="none">
            <Text numberOfLines={1} style={[local.text, textStyle]}>
              {isCapped ? `${max}+` : content}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

/** The `offset` for a badge on a title, so that the badge doesn't hide the end of the text. */
export const titleBadgeOffset = { top: -3, left: 6 };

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
