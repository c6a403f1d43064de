import {
  cloneElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useState,
} from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { insets } from '#shell/common/insets.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import { SvgIcon, type SvgIconProps } from '../icon/SvgIcon';
import { Overlay, type OverlaySide } from '../overlay/Overlay';
import { Text } from '../text/Text';

export interface PopupRef {
  show(): void;
  hide(): void;
}

export interface PopupSharedProps {
  /** The side from which the popup slides in. */
  position?: OverlaySide;
  /** Duration of showing and hiding, in milliseconds. */
  duration?: number;
}

export interface PopupProps extends PopupSharedProps {
  ref?: Ref<PopupRef>;
  title?: string;
  /** Drawn in place of the title. */
  renderHeader?: ReactNode;
  round?: boolean;
  /** Draws a close button at the top right. Its icon is a cross, or the given element. */
  closeIcon?: boolean | ReactElement<Pick<SvgIconProps, 'size' | 'style'>>;
  /** Whether a press beside the popup closes it. */
  closeOnPressOverlay?: boolean;
  /** Whether the back key closes the popup. By default the same as `closeOnPressOverlay`. */
  closeOnBackKey?: boolean;
  /** Called once the popup is gone, whatever closed it. */
  onClosed?: () => void;
  safeAreaInsetTop?: boolean;
  safeAreaInsetBottom?: boolean;
  /** The popup fills the window unless a width or height is given here. "auto" fits the content. */
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<ViewStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
  closeIconStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A sheet above the screen, opened and closed with `show()` and `hide()`. */
export function Popup({
  ref,
  position = 'bottom',
  duration = 400,
  title,
  renderHeader,
  round,
  closeIcon,
  closeOnPressOverlay = true,
  closeOnBackKey = closeOnPressOverlay,
  onClosed,
  safeAreaInsetTop,
  safeAreaInsetBottom,
  style,
  titleStyle,
  titleTextStyle,
  closeIconStyle,
  children,
}: PopupProps) {
  const [visible, setVisible] = useState(false);
  const show = () => setVisible(true);
  const hide = () => setVisible(false);
  useImperativeHandle(ref, () => ({ show, hide }));
  const { width, height } = useWindowDimensions();
  // The status bar takes this colour when the popup reaches it.
  const { backgroundColor = Theme.POPUP_BACKGROUND_COLOR } = StyleSheet.flatten(style) ?? {};
  return (
    <Overlay
      visible={visible}
      side={position}
      duration={duration}
      onPressOutside={closeOnPressOverlay ? hide : undefined}
      onBackKey={closeOnBackKey ? hide : undefined}
      onClosed={onClosed}
      statusBarColor={String(backgroundColor)}
    >
      <View
        style={[
          local.popup,
          { width, height },
          round && corners[position],
          safeAreaInsetTop && styles.safeAreaInsetTop,
          safeAreaInsetBottom && styles.safeAreaInsetBottom,
          style,
        ]}
      >
        {renderHeader ??
          (!!title && (
            <View style={[local.title, titleStyle]}>
              <Text
                accessibilityRole="header"
                numberOfLines={1}
                style={[local.titleText, titleTextStyle]}
              >
                {title}
              </Text>
            </View>
          ))}
        {children}
        {!!closeIcon && (
          <Button
            link
            accessibilityLabel="关闭"
            style={[
              local.closeButton,
              safeAreaInsetTop && { top: insets.top + Theme.POPUP_CLOSE_ICON_MARGIN },
              closeIconStyle,
            ]}
            onPress={hide}
            icon={
              closeIcon === true ? (
                <SvgIcon.Close
                  size={Theme.POPUP_CLOSE_ICON_SIZE}
                  color={Theme.POPUP_CLOSE_ICON_COLOR}
                />
              ) : (
                cloneElement(closeIcon, {
                  size: closeIcon.props.size ?? Theme.POPUP_CLOSE_ICON_SIZE,
                  style: [closeIcon.props.style, closeIconStyle, local.unmoved],
                })
              )
            }
          />
        )}
      </View>
    </Overlay>
  );
}

const radius = Theme.POPUP_ROUND_BORDER_RADIUS;

/** Rounds the corners that don't touch the edge of the window. */
const corners: Record<OverlaySide, ViewStyle> = {
  bottom: { borderTopLeftRadius: radius, borderTopRightRadius: radius },
  top: { borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
  left: { borderTopRightRadius: radius, borderBottomRightRadius: radius },
  right: { borderTopLeftRadius: radius, borderBottomLeftRadius: radius },
  center: { borderRadius: radius },
};

const local = StyleSheet.create({
  popup: { flexShrink: 1, overflow: 'hidden', backgroundColor: Theme.POPUP_BACKGROUND_COLOR },
  title: {
    ...styles.layoutRowCenterCenter,
    height: Theme.POPUP_TITLE_HEIGHT,
    // Space for the close button, on both sides to keep the title centred.
    paddingHorizontal: 2 * Theme.POPUP_CLOSE_ICON_MARGIN + Theme.POPUP_CLOSE_ICON_SIZE,
  },
  titleText: {
    flex: 1,
    fontSize: Theme.POPUP_TITLE_FONT_SIZE,
    fontWeight: '500',
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
  closeButton: {
    position: 'absolute',
    top: Theme.POPUP_CLOSE_ICON_MARGIN,
    right: Theme.POPUP_CLOSE_ICON_MARGIN,
    width: Theme.POPUP_CLOSE_ICON_SIZE,
    height: Theme.POPUP_CLOSE_ICON_SIZE,
  },
  /** `closeIconStyle` may move the close button. Inside the button, the icon stays in the middle. */
  unmoved: { position: 'relative', top: 0, right: 0, bottom: 0, left: 0 },
});
