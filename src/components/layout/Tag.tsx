import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { ThemeStyle } from '#shell/common/theme_style.ts';
import { Text } from '../text/Text';

export interface TagProps {
  /** "default" is dark text on white. Without a type the tag is "primary". */
  type?: 'default' | 'primary' | 'success' | 'danger' | 'warning';
  /** Replaces the colour of the type: the background, or the border and text of a `plain` tag. */
  color?: string;
  /** Colour of the text. Only used with `color`. */
  textColor?: string;
  /** Fully rounded ends. */
  round?: boolean;
  /** White, with border and text in the colour of the type. */
  plain?: boolean;
  size?: 'normal' | 'small' | 'large';
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** A short label in a coloured box. */
export function Tag({
  type = 'primary',
  color,
  textColor,
  round,
  plain,
  size = 'normal',
  style,
  textStyle,
  children,
}: TagProps) {
  const colorName = plain ? `${type}Plain` : type;
  return (
    <View
      style={[
        local.box,
        colors[colorName],
        boxes[size],
        round && local.round,
        plain && local.plain,
        !!color && (plain ? { borderColor: color } : { backgroundColor: color }),
        style,
      ]}
    >
      <Text
        numberOfLines={1}
        style={[
          local.text,
          colors[`${colorName}Text`],
          texts[size],
          !!color && { color: textColor ?? (plain ? color : Theme.WHITE) },
          textStyle,
        ]}
      >
        {children}
      </Text>
    </View>
  );
}

/** The colours of each type but "default", which has those of `local`. */
const colors = ThemeStyle.create(['primary', 'success', 'danger', 'warning'], (name) => ({
  [name]: { backgroundColor: '$THEME_COLOR' },
  [`${name}Text`]: { color: '$THEME_TEXT_COLOR' },
  [`${name}Plain`]: { borderColor: '$THEME_COLOR' },
  [`${name}PlainText`]: { color: '$THEME_COLOR' },
}));

const boxes = EStyleSheet.create({
  small: { paddingHorizontal: '4rpx', borderRadius: '2rpx' },
  normal: { paddingHorizontal: '6rpx', paddingVertical: '2rpx', borderRadius: '2rpx' },
  large: { paddingHorizontal: '8rpx', paddingVertical: '4rpx', borderRadius: '4rpx' },
});

const texts = EStyleSheet.create({
  small: { fontSize: '10rpx' },
  normal: { fontSize: '12rpx' },
  large: { fontSize: '14rpx' },
});

const local = EStyleSheet.create({
  box: {
    ...styles.layoutRowCenterCenter,
    alignSelf: 'flex-start',
    borderColor: Theme.GRAY_5,
    backgroundColor: Theme.WHITE,
  },
  round: { borderRadius: 999 },
  plain: { borderWidth: EStyleSheet.hairlineWidth },
  text: {
    color: Theme.TEXT_COLOR,
    lineHeight: '14rpx',
    // Phones clip text at its box, and large characters are higher than the line.
    paddingVertical: 4,
    marginVertical: -4,
    textAlign: 'center',
    includeFontPadding: false,
  },
});
