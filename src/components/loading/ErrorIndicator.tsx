/*
 * Fills the place of content that could not be loaded with an error text and one button. The
 * failure goes through `describeFailure`, which swaps technical or empty messages for a general
 * text, and then gets the advice to contact support. After that the failure's code decides the
 * layout: 302 gives a full page whose button goes back through the router, and everything else
 * gives a centered text with a reload button that calls `onRetry`. It keeps no state, so the
 * caller has to pass a new message or remove the view.
 */
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { type Failure, UNKNOWN_FAILURE } from '#shell/failure_text.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';
import { describeFailure } from './Indicator';

export interface ErrorIndicatorProps extends ViewProps {
  message?: Failure;
  onRetry?: () => void;
  /**
   * Has no effect for an error with code 302, whose page never offers a reload.
   */
  showReloadButton?: boolean;
  messageTextStyle?: StyleProp<TextStyle>;
  retryButtonStyle?: StyleProp<ViewStyle>;
  retryButtonTextStyle?: StyleProp<TextStyle>;
}

/** Replaces content that failed to load. */
export function ErrorIndicator({
  message,
  onRetry,
  showReloadButton = true,
  style,
  messageTextStyle,
  retryButtonStyle,
  retryButtonTextStyle,
  ...props
}: ErrorIndicatorProps) {
  // The text is 100 narrower than the window, so 275 in a window of 375. `maxWidth` in the style
  // caps it where the parent is narrower still.
  const { width } = useWindowDimensions();
  const text = messageWithContact(message);
  // `String` lets the number 302 and the string '302' both match. The first check is needed
  // because `typeof null` is also 'object'.
  if (message && typeof message === 'object' && String(message.code) === '302') {
    return <SystemError text={text} />;
  }
  return (
    <View {...props} style={[local.center, style]}>
      <Text style={[local.message, { width: width - 100 }, messageTextStyle]}>{text}</Text>
      {showReloadButton && (
        <Touchable
          hitSlop={8}
          style={[local.retry, retryButtonStyle]}
          pressedStyle={local.pressed}
          onPress={() => onRetry?.()}
        >
          <Text style={[local.retryText, retryButtonTextStyle]}>重新加载</Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The longest text, in UTF-16 units, that is still shown as it is: 80 units stay, 81 are replaced.
 */
const LONGEST_MESSAGE = 80;

/** Adds the advice to contact support. A long message is technical, so a plain text replaces it. */
function messageWithContact(message?: Failure): string {
  // The length is measured on this result and not on the raw message, so a long technical message
  // has already become the general text here.
  const text = describeFailure(message);
  // This text already asks the user to contact support.
  if (text === UNKNOWN_FAILURE) return text;
  return `${text.length > LONGEST_MESSAGE ? '获取数据失败' : text}，请联系岚拓人员`;
}

/** The page for an error with code 302. Its only button leads back, as loading again wouldn't help. */
function SystemError({ text }: { text: string }) {
  // The router is read here and not in `ErrorIndicator`, so the hook runs only when this page is
  // drawn.
  const router = useRouter();
  return (
    <View style={[local.center, local.page]}>
      <Glyph name="cloud-alert" size={100} color={Theme.GRAY_5} />
      <Text style={local.title}>系统异常</Text>
      <Text style={local.message}>{text}</Text>
      <Touchable
        hitSlop={4}
        style={local.back}
        pressedStyle={local.pressed}
        onPress={() => router.back()}
      >
        <Text style={local.backText}>返回上一页</Text>
      </Touchable>
    </View>
  );
}

const local = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  message: {
    maxWidth: '100%',
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_SM,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
  retry: {
    marginTop: 10,
    padding: 8,
    borderRadius: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.GRAY_6,
  },
  retryText: { color: Theme.PARAGRAPH_TEXT_COLOR },
  pressed: { opacity: 0.7 },
  page: { marginTop: 100 },
  title: {
    marginVertical: 25,
    fontSize: Theme.FONT_SIZE_LG,
    fontWeight: '700',
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
  back: {
    marginTop: 25,
    paddingVertical: 8,
    paddingHorizontal: Theme.PADDING_LG,
    borderRadius: 25,
    backgroundColor: Theme.DEPUTY_COLOR,
  },
  backText: { color: Theme.WHITE },
});
