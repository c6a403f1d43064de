import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { insets } from '#shell/common/insets.ts';
import { Theme } from '#shell/common/theme.ts';
import { Overlay } from '../overlay/Overlay';
import { Text } from '../text/Text';

export interface LegacyPopupRef {
  show(): void;
  /** Hides the popup, and then runs `callback`. */
  hide(callback?: () => void): void;
  /** Hides the popup without an animation, and then runs `callback`. */
  hideWithoutAnimation(callback?: () => void): void;
}

export interface LegacyPopupProps {
  ref?: Ref<LegacyPopupRef>;
  title?: string;
  /** Drawn in place of the title. */
  renderHead?: () => ReactNode;
  /** Places the box at the lower edge, as wide as the window. */
  atBottom?: boolean;
  /** Style of the view that fills the window and positions the box. */
  modalStyle?: StyleProp<ViewStyle>;
  /** Style of the area around the box. The box stands at its lower end. */
  animatedViewStyle?: StyleProp<ViewStyle>;
  popupStyle?: StyleProp<ViewStyle>;
  /** Called when the user has closed the popup with the back key or by a press beside it. */
  onLeave?: () => void;
  children?: ReactNode;
}

const SHOWING_TIME = 400;
const HIDING_TIME = 250;

/** A dialog in the upper part of the window, closed by a press beside it. For sheets at the bottom prefer `Popup`. */
export function LegacyPopup({
  ref,
  title,
  renderHead,
  atBottom = false,
  modalStyle,
  animatedViewStyle,
  popupStyle,
  onLeave,
  children,
}: LegacyPopupProps) {
  const [state, setState] = useState({ visible: false, duration: SHOWING_TIME });
  /** Stays true while the popup is closing. */
  const isDrawn = useRef(false);
  const callbacksOnceGone = useRef<(() => void)[]>([]);

  const show = () => {
    isDrawn.current = true;
    setState({ visible: true, duration: SHOWING_TIME });
  };
  const hideWithin = (duration: number, callback?: () => void) => {
    if (!isDrawn.current) return callback?.();
    if (callback) callbacksOnceGone.current.push(callback);
    setState({ visible: false, duration });
  };
  const hide = (callback?: () => void) => hideWithin(HIDING_TIME, callback);
  const hideWithoutAnimation = (callback?: () => void) => hideWithin(0, callback);
  useImperativeHandle(ref, () => ({ show, hide, hideWithoutAnimation }));

  const { height } = useWindowDimensions();
  const hasDefaultHeight = !atBottom && StyleSheet.flatten(animatedViewStyle)?.height === undefined;
  return (
    <Overlay
      {...state}
      onPressOutside={() => hide(onLeave)}
      onBackKey={() => hide(onLeave)}
      onClosed={() => {
        isDrawn.current = false;
        for (const callback of callbacksOnceGone.current.splice(0)) callback();
      }}
    >
      <View
        pointerEvents="box-none"
        style={[local.window, { height }, atBottom && local.lower, modalStyle]}
      >
        <View
          pointerEvents="box-none"
          style={[
            local.area,
            // The box stands at the lower end of the area. A tall box grows upwards, up to the status bar.
            hasDefaultHeight && { minHeight: 400, paddingTop: insets.top + Theme.PADDING_SM },
            atBottom && local.wide,
            animatedViewStyle,
          ]}
        >
          <View style={[local.box, atBottom && local.onEdge, popupStyle]}>
            {renderHead
              ? renderHead()
              : !!title && (
                  <View style={local.head}>
                    <Text accessibilityRole="header" style={local.title}>
                      {title}
                    </Text>
                  </View>
                )}
            {children}
          </View>
        </View>
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  window: { flexShrink: 1, alignItems: 'center' },
  lower: { justifyContent: 'flex-end' },
  area: { flexShrink: 1, maxWidth: '100%', justifyContent: 'flex-end' },
  wide: { width: '100%' },
  box: {
    flexShrink: 1,
    padding: 8,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: Theme.WHITE,
  },
  onEdge: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  head: { height: 50, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 18, fontWeight: '500', color: Theme.TEXT_COLOR },
});
