import { cloneElement, isValidElement, type ReactElement } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { usePressThrottle } from '#shell/common/press_throttle.ts';
import { EStyleSheet, type SheetStyle } from '#shell/common/style_sheet.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { ThemeStyle } from '#shell/common/theme_style.ts';
import { SvgIcon, type SvgIconName, type SvgIconProps } from '../icon/SvgIcon';
import { Text } from '../text/Text';
import { Touchable } from './Touchable';

export interface ButtonProps {
  size?: 'normal' | 'large' | 'small' | 'mini' | 'tiny';
  type?: 'default' | 'primary' | 'danger' | 'success' | 'ghost' | 'white' | 'mild';
  /** Takes the full width. */
  block?: boolean;
  /** Fully rounded ends. */
  round?: boolean;
  /** A circle, as wide as the button is high. */
  circle?: boolean;
  /** White, with border and text in the colour of its type. */
  plain?: boolean;
  /** Transparent, with border and text in the colour of its type. */
  ghost?: boolean;
  /** Transparent, without border, and with text in the colour of its type. */
  link?: boolean;
  disabled?: boolean;
  /** Shows a spinner in place of the icon, and ignores presses. */
  loading?: boolean;
  /** Replaces the label while loading. */
  loadingText?: string;
  /**
   * Shortest time between two presses, in milliseconds. A second press before that is ignored. A press that sends a
   * request needs no throttle: return the promise from `onPress` instead.
   */
  throttle?: number;
  /** If it returns a promise, the button is busy until the promise settles, and an error is shown as a toast. */
  onPress?: (event: GestureResponderEvent) => unknown;
  /** The label. It can also be given as `children`. */
  text?: string;
  children?: string | ReactElement | false | null;
  icon?: SvgIconName | ReactElement<Pick<SvgIconProps, 'size' | 'color'>>;
  iconPosition?: 'left' | 'right';
  /** Replaces the colour of the type. */
  color?: string;
  /** Colour of the label on a `color` background. */
  textColor?: string;
  /** Names a button without text for screen readers. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

function BaseButton({
  size = 'normal',
  type = 'default',
  block,
  round,
  circle,
  plain,
  ghost,
  link,
  disabled,
  loading,
  loadingText,
  throttle,
  onPress,
  text,
  children,
  icon,
  iconPosition = 'left',
  color,
  textColor = Theme.WHITE,
  accessibilityLabel,
  style,
  textStyle,
}: ButtonProps) {
  const pressThrottle = usePressThrottle(throttle);
  const isInactive = disabled || loading;
  const hasOnlyIcon = !!icon && !text && !children;

  const box = StyleSheet.flatten<ViewStyle>([
    buttonFrame,
    local.white,
    isInactive && local.inactive,
    (round || circle) && local.round,
    block && local.block,
    boxSizes[size],
    backgrounds[type],
    (plain || ghost) && [outlineColors[type], local.white],
    (ghost || link) && local.transparent,
    link && local.borderless,
    hasOnlyIcon && local.tight,
    !!color &&
      (plain || ghost
        ? { borderColor: color }
        : { backgroundColor: color, borderColor: Theme.TRANSPARENT }),
    style,
  ]);
  const label = StyleSheet.flatten<TextStyle>([
    local.label,
    labelSizes[size],
    labelColors[type],
    (link || plain || ghost) && outlinedLabelColors[type],
    !!color && { color: ghost || plain ? color : textColor },
    (!!icon || loading) && labelMargins[iconPosition],
    textStyle,
  ]);

  const content = loading && loadingText ? loadingText : (text ?? children);
  const iconSize = hasOnlyIcon ? 0.7 * Number(box.height) : 1.2 * Number(label.fontSize);
  const iconOrSpinner = loading ? (
    <ActivityIndicator size="small" color={label.color} style={local.spinner} />
  ) : (
    !!icon && drawIcon(icon, Math.round(iconSize), label.color as string)
  );
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled: isInactive, busy: loading }}
      disabled={isInactive}
      hitSlop={touchMargin(box.height)}
      onPress={(event) => pressThrottle.passes() && onPress?.(event)}
      style={[box, circle && [{ width: box.height }, local.tight]]}
      pressedStyle={null}
    >
      {({ pressed }) => (
        <View style={[local.content, pressed && styles.pressed]}>
          {iconPosition === 'left' && iconOrSpinner}
          {typeof content === 'string' && content ? (
            // A text with digits may be an amount. It shrinks to fit, so that no digit is cut off.
            <Text numberOfLines={1} adjustsFontSizeToFit={/\d/.test(content)} style={label}>
              {content}
            </Text>
          ) : (
            isValidElement(content) && content
          )}
          {iconPosition === 'right' && iconOrSpinner}
        </View>
      )}
    </Touchable>
  );
}

function drawIcon(icon: NonNullable<ButtonProps['icon']>, size: number, color: string) {
  if (typeof icon === 'string') return <SvgIcon name={icon} size={size} color={color} />;
  return cloneElement(icon, { size: icon.props.size ?? size, color: icon.props.color ?? color });
}

/** `Button.Link` is a button with `link` set. */
export const Button = Object.assign(BaseButton, {
  Link: (props: ButtonProps) => <BaseButton link {...props} />,
});

/** The smallest height that fingers hit reliably. */
const MIN_TOUCH_HEIGHT = 44;

/** How far the touch area of a low button extends beyond each of its sides. */
const touchMargin = (height: ViewStyle['height']) =>
  typeof height === 'number' ? Math.max(0, (MIN_TOUCH_HEIGHT - height) / 2) : 0;

/** The frame that all buttons share. */
export const buttonFrame: ViewStyle = {
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 5,
  borderWidth: 1,
  borderColor: 'rgba(5, 5, 5, 0.1)',
};

const boxSizes = EStyleSheet.create({
  normal: { height: Theme.BUTTON_HEIGHT, paddingHorizontal: '15rpx' },
  large: { height: Theme.BUTTON_HEIGHT_LG, width: '100%' },
  small: { height: Theme.BUTTON_HEIGHT_SM, paddingHorizontal: '8rpx' },
  mini: { height: Theme.BUTTON_HEIGHT_XS, paddingHorizontal: '4rpx' },
  tiny: { height: Theme.BUTTON_HEIGHT_XXS, paddingHorizontal: '4rpx' },
});

const labelSizes = {
  normal: { fontSize: Theme.BUTTON_FONT_SIZE },
  large: { fontSize: Theme.BUTTON_FONT_SIZE_LG },
  small: { fontSize: Theme.BUTTON_FONT_SIZE_SM },
  mini: { fontSize: Theme.BUTTON_FONT_SIZE_XS },
  tiny: { fontSize: Theme.BUTTON_FONT_SIZE_XXS },
};

/** Gives a style to the types that have a colour in the theme. */
const themed = (style: SheetStyle) =>
  ThemeStyle.create(['primary', 'danger', 'success'], (name) => ({ [name]: style }));

const backgrounds: Record<string, ViewStyle> = {
  ...themed({ backgroundColor: '$THEME_COLOR' }),
  ghost: { backgroundColor: Theme.TRANSPARENT },
  white: { backgroundColor: Theme.WHITE },
  mild: { backgroundColor: '#e9f9fb' },
};

const labelColors: Record<string, TextStyle> = {
  ...themed({ color: '$THEME_TEXT_COLOR' }),
  ghost: { color: Theme.BLACK },
  white: { color: Theme.PRIMARY_COLOR },
  mild: { color: Theme.PRIMARY_COLOR },
};

const outlineColors = themed({ borderColor: '$THEME_COLOR' });
const outlinedLabelColors = themed({ color: '$THEME_COLOR' });

const labelMargins = {
  left: { marginLeft: Theme.PADDING_BASE },
  right: { marginRight: Theme.PADDING_BASE },
};

const local = EStyleSheet.create({
  white: { backgroundColor: Theme.WHITE },
  transparent: { backgroundColor: Theme.TRANSPARENT },
  borderless: { borderWidth: 0 },
  round: { borderRadius: '100rpx' },
  block: { width: '100%' },
  tight: { paddingHorizontal: 0 },
  inactive: { opacity: Theme.DISABLED_OPACITY },
  content: { ...styles.layoutRowCenterCenter, maxWidth: '100%' },
  label: { flexShrink: 1, color: Theme.TEXT_COLOR },
  spinner: { marginHorizontal: '8rpx' },
});
