import {
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useState,
} from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Button, type ButtonProps } from '../buttons/Button';
import { StatusBarColor } from '../layout/StatusBarColor';
import { Text } from '../text/Text';
import { BackButton } from './BackButton';

type BarType = 'default' | 'primary';

export interface NavBarRef {
  /**
   * Sets the opacity of the bar, from 0 to 1. The back button and the `right` element always show. Screens with an
   * immersive bar let it appear as they are scrolled.
   */
  setOpacity(opacity: number): void;
}

export interface NavBarProps {
  ref?: Ref<NavBarRef>;
  title?: ReactNode | (() => ReactNode);
  type?: BarType;
  backgroundColor?: string;
  /** Colour of the title, the back button and the texts at the sides. */
  color?: string;
  border?: boolean;
  /** Makes room for the phone's status bar. */
  safeAreaInsetTop?: boolean;
  /** Draws a round back button, and keeps the bar transparent until `setOpacity` is called. */
  immersive?: boolean;
  /** Whether the bar has a back button, or an element to draw in its place. */
  backButton?: boolean | ReactElement;
  left?: ReactNode;
  right?: ReactNode;
  /** Runs in place of going back one scene. */
  onBack?: () => void;
  /** Runs when `left` is a text and is pressed. */
  onLeftPress?: () => void;
  /** Runs when `right` is a text and is pressed. */
  onRightPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

const schemes = {
  default: { background: Theme.WHITE, title: '#323232', action: Theme.TEXT_COLOR },
  primary: {
    background: Theme.PRIMARY_COLOR,
    title: Theme.PRIMARY_TEXT_COLOR,
    action: Theme.PRIMARY_TEXT_COLOR,
  },
};

function Bar({
  ref,
  title,
  type = 'default',
  backgroundColor = schemes[type].background,
  color,
  border = true,
  safeAreaInsetTop = true,
  immersive = false,
  backButton = true,
  left,
  right,
  onBack,
  onLeftPress,
  onRightPress,
  style,
}: NavBarProps) {
  const [opacity] = useState(() => new Animated.Value(immersive ? 0 : 1));
  useImperativeHandle(ref, () => ({ setOpacity: (value) => opacity.setValue(value) }), [opacity]);

  const drawSide = (content: ReactNode, onPress?: () => void) =>
    typeof content === 'string' ? (
      <BarButton type={type} color={color} text={content} onPress={onPress} />
    ) : (
      isValidElement(content) && content
    );
  const shownTitle = typeof title === 'function' ? title() : title;
  return (
    <View
      style={[
        safeAreaInsetTop
          ? [{ height: Theme.NAV_BAR_HEIGHT }, styles.safeAreaInsetTop]
          : { height: Theme.NAV_BAR_CONTENT_HEIGHT },
        style,
      ]}
    >
      {safeAreaInsetTop && <StatusBarColor color={backgroundColor} />}
      <Animated.View
        style={[StyleSheet.absoluteFill, border && local.border, { backgroundColor, opacity }]}
      />
      <View style={local.content}>
        <Animated.View
          style={[StyleSheet.absoluteFill, local.title, { opacity }]}
          pointerEvents="box-none"
        >
          {typeof shownTitle === 'string' ? (
            <Text
              numberOfLines={1}
              accessibilityRole="header"
              style={[local.titleText, { color: color ?? schemes[type].title }]}
            >
              {shownTitle}
            </Text>
          ) : (
            isValidElement(shownTitle) && shownTitle
          )}
        </Animated.View>
        <View style={local.row} pointerEvents="box-none">
          {backButton === true ? (
            <BackButton
              immersive={immersive}
              color={color ?? schemes[type].action}
              onPress={onBack}
            />
          ) : (
            backButton && <View style={local.left}>{backButton}</View>
          )}
          <Animated.View style={[local.left, { opacity }]}>
            {drawSide(left, onLeftPress)}
          </Animated.View>
          <View>{drawSide(right, onRightPress)}</View>
        </View>
      </View>
    </View>
  );
}

export interface NavBarButtonProps
  extends Pick<ButtonProps, 'text' | 'color' | 'onPress' | 'style' | 'textStyle'> {
  type?: BarType;
}

/** A text at a side of the bar. */
function BarButton({ type = 'default', color, style, textStyle, ...props }: NavBarButtonProps) {
  return (
    <Button
      {...props}
      link
      style={[local.button, style]}
      textStyle={[{ color: color ?? schemes[type].action }, textStyle]}
    />
  );
}

export interface NavBarIconProps
  extends Pick<ButtonProps, 'color' | 'onPress' | 'style' | 'accessibilityLabel'> {
  type?: BarType;
  icon: ReactElement<{ color?: string }>;
}

/** An icon at a side of the bar, in the colour of the texts there. */
function BarIcon({ type = 'default', icon, color, style, ...props }: NavBarIconProps) {
  return (
    <Button
      {...props}
      link
      icon={cloneElement(icon, { color: color ?? schemes[type].action })}
      style={[local.button, local.icon, style]}
    />
  );
}

/** The title bar that a screen draws at its top. */
export const NavBar = Object.assign(Bar, { Button: BarButton, Icon: BarIcon });

const local = StyleSheet.create({
  border: { borderBottomWidth: 1, borderBottomColor: Theme.BORDER_COLOR },
  content: { flex: 1 },
  title: { alignItems: 'center', justifyContent: 'center' },
  titleText: {
    maxWidth: 200,
    fontSize: Theme.HEADING_FONT_SIZE,
    fontWeight: '500',
    textAlign: 'center',
  },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  left: { marginLeft: 10 },
  button: { height: 30, marginRight: 10, paddingHorizontal: 0 },
  icon: { width: 30 },
});
