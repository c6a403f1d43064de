/*
 * Draws a spinner with an optional text, either in a row or, with `toast`, in a dark box over the
 * parent. `toast` also selects the default spinner color and the text color.
 */
import {
  type ActivityIndicatorProps as NativeProps,
  ActivityIndicator as Spinner,
  StyleSheet,
  View,
} from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

export interface ActivityIndicatorProps extends NativeProps {
  text?: string;
  /** Draws the spinner on a dark box in the middle of the parent. */
  toast?: boolean;
}

/** A spinner with an optional text. */
export function ActivityIndicator({
  animating = true,
  text,
  toast,
  color = toast ? Theme.WHITE : Theme.ACTIVITY_INDICATOR_COLOR,
  style,
  ...props
}: ActivityIndicatorProps) {
  // Nothing is drawn when the spinner stops, so it leaves no gap in the layout.
  if (!animating) return null;
  // `style` applies to the row or the box, not to the layer behind the box. `!!text` turns an
  // empty text into false, because React Native can't show a bare string inside a `View`.
  const content = (
    <View style={[toast ? local.box : local.row, style]} accessibilityLiveRegion="polite">
      <Spinner color={color} {...props} />
      {!!text && <Text style={[local.text, toast && local.boxText]}>{text}</Text>}
    </View>
  );
  return toast ? <View style={[StyleSheet.absoluteFill, local.middle]}>{content}</View> : content;
}

const local = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  box: {
    minWidth: 120,
    padding: Theme.PADDING_LG,
    gap: Theme.PADDING_SM,
    alignItems: 'center',
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.GRAY_8,
  },
  text: {
    fontSize: Theme.FONT_SIZE_MD,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  boxText: { color: Theme.WHITE },
});
