import {
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import {
  Animated,
  Keyboard,
  KeyboardAvoidingView,
  Platform,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import { insets } from '#shell/common/insets.ts';
import { pausePresses } from '#shell/common/press_throttle.ts';
import { Theme } from '#shell/common/theme.ts';
import { BlockedLayer, SceneVisibleContext, useBackKey } from '#shell/router/hooks.tsx';
import { Touchable } from '../buttons/Touchable';
import { LayerContext, StatusBarColor } from '../layout/StatusBarColor';
import { Portal } from './OverlayHost';

export type OverlaySide = 'bottom' | 'top' | 'left' | 'right' | 'center';

export interface OverlayProps {
  visible: boolean;
  /** The side from which the content slides in. In the centre it fades in. */
  side?: OverlaySide;
  /** Duration of showing and hiding, in milliseconds. */
  duration?: number;
  /** Called when the area beside the content is pressed. */
  onPressOutside?: () => void;
  /** Called for the back key. Without `onBackKey` the key does nothing while the overlay is open. */
  onBackKey?: () => void;
  /** Called once the overlay is gone. */
  onClosed?: () => void;
  /** Colour of the status bar while the content reaches under it. */
  statusBarColor?: string;
  children?: ReactNode;
}

/** The layer that every sheet, dialog, picker and viewer of the kit is drawn in. */
export function Overlay({ visible, onClosed, ...props }: OverlayProps) {
  // The overlay is still drawn while it closes.
  const [isDrawn, setDrawn] = useState(visible);
  if (visible && !isDrawn) setDrawn(true);
  useLayoutEffect(() => {
    if (!visible) return;
    // Closes the page's keyboard before an input of the overlay can get the focus.
    Keyboard.dismiss();
    // The second press of a double press must not hit a button of the overlay.
    pausePresses();
  }, [visible]);
  if (!isDrawn) return null;
  return (
    <Portal>
      <DrawnOverlay
        {...props}
        visible={visible}
        onClosed={() => {
          setDrawn(false);
          onClosed?.();
        }}
      />
    </Portal>
  );
}

function DrawnOverlay({
  visible,
  side = 'bottom',
  duration = 300,
  onPressOutside,
  onBackKey,
  onClosed,
  statusBarColor,
  children,
}: OverlayProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const handleAnimationEnd = useEffectEvent(() => {
    // The overlay is visible if it has just opened, or if it was opened again while it closed.
    if (!visible) onClosed?.();
  });
  useEffect(() => {
    // Starts at the current position, so that an overlay that is reopened while it closes doesn't jump.
    const animation = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration,
      easing: Theme.EASING_OUT,
      useNativeDriver: true,
    });
    animation.start(({ finished }) => finished && handleAnimationEnd());
    return () => animation.stop();
  }, [progress, visible, duration]);

  useBackKey(() => onBackKey?.(), visible);

  const layer = useContext(LayerContext);
  const isSceneVisible = useContext(SceneVisibleContext);
  /** Whether the content reaches under at least half of the status bar. */
  const [isUnderStatusBar, setUnderStatusBar] = useState(false);
  const window = useWindowDimensions();
  const slideFrom = (offset: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [offset, 0] });
  const movement = {
    bottom: { transform: [{ translateY: slideFrom(window.height) }] },
    top: { transform: [{ translateY: slideFrom(-window.height) }] },
    left: { transform: [{ translateX: slideFrom(-window.width) }] },
    right: { transform: [{ translateX: slideFrom(window.width) }] },
    center: { opacity: progress },
  }[side];
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, local.mask, { opacity: progress }]} />
      <Touchable
        style={StyleSheet.absoluteFill}
        pressedStyle={null}
        onPress={visible && onPressOutside}
        accessible={!!onPressOutside}
        accessibilityRole={onPressOutside && 'button'}
        accessibilityLabel={onPressOutside && '关闭弹层'}
        accessibilityState={{ disabled: !visible }}
      />
      <KeyboardAvoidingView
        // Only for iOS. On Android the whole mini app shrinks when the keyboard opens.
        enabled={Platform.OS === 'ios'}
        style={[StyleSheet.absoluteFill, local[side]]}
        behavior="padding"
        pointerEvents="box-none"
      >
        <Animated.View
          style={[local.content, movement]}
          pointerEvents={visible ? 'box-none' : 'none'}
          onLayout={({ nativeEvent: { layout } }) =>
            setUnderStatusBar(layout.y <= insets.top / 2 && layout.width > window.width / 2)
          }
        >
          {/* An overlay that is closing or covered no longer sets the status bar. */}
          <LayerContext value={visible && isSceneVisible ? layer : -1}>
            {!!statusBarColor && isUnderStatusBar && <StatusBarColor color={statusBarColor} />}
            {children}
          </LayerContext>
        </Animated.View>
      </KeyboardAvoidingView>
      <BlockedLayer />
    </>
  );
}

const local = StyleSheet.create({
  /** Content that is larger than the window shrinks to its size. */
  content: { flexShrink: 1, maxWidth: '100%' },
  mask: { backgroundColor: Theme.MASK_COLOR },
  bottom: { justifyContent: 'flex-end' },
  top: { justifyContent: 'flex-start' },
  left: { flexDirection: 'row', justifyContent: 'flex-start' },
  right: { flexDirection: 'row', justifyContent: 'flex-end' },
  center: { justifyContent: 'center', alignItems: 'center' },
});
