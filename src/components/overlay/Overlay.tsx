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
import { RestGuard, ShownContext, useBackKey } from '#shell/router/hooks.tsx';
import { Press } from '../buttons/Press';
import { LayerContext, StatusBarOn } from '../layout/StatusBarOn';
import { Portal } from './OverlayHost';

export type OverlaySide = 'bottom' | 'top' | 'left' | 'right' | 'center';

export interface OverlayProps {
  visible: boolean;
  /** Where the content slides in from; in the centre it fades. */
  side?: OverlaySide;
  /** Milliseconds that showing and hiding take. */
  duration?: number;
  /** Called for a press beside the content. */
  onPressOutside?: () => void;
  /** Called for the back key. Without it the key does nothing while the overlay is open. */
  onBackKey?: () => void;
  /** Called once the overlay is gone. */
  onClosed?: () => void;
  /** Colour of the content, for the phone's status bar where the content reaches up to it. */
  ground?: string;
  children?: ReactNode;
}

/** The layer under every sheet, dialog, picker and viewer of the kit. */
export function Overlay({ visible, onClosed, ...layer }: OverlayProps) {
  const [drawn, setDrawn] = useState(visible);
  if (visible && !drawn) setDrawn(true);
  // A keyboard left open by the page would cover the sheet; an input of the sheet takes the focus later.
  useLayoutEffect(() => {
    if (!visible) return;
    Keyboard.dismiss();
    pausePresses();
  }, [visible]);
  if (!drawn) return null;
  return (
    <Portal>
      <Layer
        {...layer}
        visible={visible}
        onClosed={() => {
          setDrawn(false);
          onClosed?.();
        }}
      />
    </Portal>
  );
}

function Layer({
  visible,
  side = 'bottom',
  duration = 300,
  onPressOutside,
  onBackKey,
  onClosed,
  ground,
  children,
}: OverlayProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const close = useEffectEvent(() => {
    // It may be wanted again since the movement ended.
    if (!visible) onClosed?.();
  });
  useEffect(() => {
    // It starts from where the last movement left off, so a quick reopening doesn't jump.
    const movement = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration,
      easing: Theme.EASING_OUT,
      useNativeDriver: true,
    });
    movement.start(({ finished }) => finished && close());
    return () => movement.stop();
  }, [progress, visible, duration]);

  useBackKey(() => onBackKey?.(), visible);

  const layer = useContext(LayerContext);
  const isShown = useContext(ShownContext);
  const [isUnderStatusBar, setUnderStatusBar] = useState(false);
  const window = useWindowDimensions();
  const shift = (from: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  const movement = {
    bottom: { transform: [{ translateY: shift(window.height) }] },
    top: { transform: [{ translateY: shift(-window.height) }] },
    left: { transform: [{ translateX: shift(-window.width) }] },
    right: { transform: [{ translateX: shift(window.width) }] },
    center: { opacity: progress },
  }[side];
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, local.mask, { opacity: progress }]} />
      <Press
        style={StyleSheet.absoluteFill}
        pressedStyle={null}
        onPress={visible && onPressOutside}
        accessible={!!onPressOutside}
        accessibilityRole={onPressOutside && 'button'}
        accessibilityLabel={onPressOutside && '关闭弹层'}
        accessibilityState={{ disabled: !visible }}
      />
      <KeyboardAvoidingView
        // On Android the frame of the mini app makes room.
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
          {/* One that is leaving, or covered, shows what the status bar stood on before. */}
          <LayerContext value={visible && isShown ? layer : -1}>
            {!!ground && isUnderStatusBar && <StatusBarOn color={ground} />}
            {children}
          </LayerContext>
        </Animated.View>
      </KeyboardAvoidingView>
      <RestGuard />
    </>
  );
}

const local = StyleSheet.create({
  /** Never beyond the window: content that may shrink or scroll does so. */
  content: { flexShrink: 1, maxWidth: '100%' },
  mask: { backgroundColor: Theme.MASK_COLOR },
  bottom: { justifyContent: 'flex-end' },
  top: { justifyContent: 'flex-start' },
  left: { flexDirection: 'row', justifyContent: 'flex-start' },
  right: { flexDirection: 'row', justifyContent: 'flex-end' },
  center: { justifyContent: 'center', alignItems: 'center' },
});
