/*
 * Draws a centered status made of an icon, a title, a message and a row of buttons, with ready
 * variants for loading, success, error and empty. The variants hold no layout of their own: they
 * fill in defaults for `StatusBlock` and spread the caller's props after them, so a caller can
 * override nearly everything. Error and Empty translate `onRetry` and `retryText` into the OK
 * button. `describeFailure` turns a failure into readable text, and `ErrorIndicator` uses it as
 * well, so a change there shows in both views.
 */
import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { Theme } from '#shell/common/theme.ts';
import { type Failure, UNKNOWN_FAILURE } from '#shell/failure_text.ts';
import { Button } from '../buttons/Button';
import { SvgIcon, type SvgIconName } from '../icon/SvgIcon';
import { Text } from '../text/Text';

export interface IndicatorProps {
  /** Size of the buttons. */
  size?: 'small' | 'normal' | 'large';
  /** An element, or the name of a kit icon. */
  icon?: ReactElement | SvgIconName;
  /**
   * Replaces the `color` of an icon element too, not only that of a named icon.
   */
  iconColor?: string;
  iconStyle?: StyleProp<ViewStyle>;
  title?: string;
  /**
   * Takes precedence over `title`, as `renderMessage` does over `message`.
   */
  renderTitle?: () => ReactNode;
  message?: string;
  renderMessage?: () => ReactNode;
  okText?: string;
  /** Called by the OK button. Without `onOk` and `renderOkButton` there is no OK button. */
  onOk?: () => void;
  /**
   * Replaces the whole OK button, so `onOk`, `okText` and `loading` are then not used.
   */
  renderOkButton?: () => ReactNode;
  /** Shows a spinner on the OK button. */
  loading?: boolean;
  cancelText?: string;
  /** Called by the cancel button. Without `onCancel` there is no cancel button. */
  onCancel?: () => void;
  /** Shows a spinner on the cancel button. */
  canceling?: boolean;
  backText?: string;
  /** Called by the back button. Without `onBack` there is no back button. */
  onBack?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Props that the Error and Empty variants pass on as `onOk` and `okText`. Without `onRetry` there
 * is no retry button.
 */
interface RetryProps {
  onRetry?: () => void;
  retryText?: string;
}

/** A status with icon, title, message and up to three buttons, in place of content. */
function StatusBlock({
  size = 'small',
  icon,
  iconColor = Theme.GRAY_5,
  iconStyle,
  title,
  renderTitle,
  message,
  renderMessage,
  okText = '确认',
  onOk,
  renderOkButton,
  loading = false,
  cancelText = '取消',
  onCancel,
  canceling = false,
  backText = '返回',
  onBack,
  style,
}: IndicatorProps) {
  // `!!` keeps an empty title or message from being drawn as a bare string, which React Native
  // doesn't allow directly inside a `View`. The row of buttons is left out completely when it
  // would be empty, so its top margin takes no space. The handlers are wrapped so that they don't
  // receive the press event.
  return (
    <View style={[local.block, style]}>
      <View style={local.group} accessibilityLiveRegion="polite">
        {drawIcon(icon, iconColor, iconStyle)}
        {renderTitle ? renderTitle() : !!title && <Text style={local.title}>{title}</Text>}
        {renderMessage
          ? renderMessage()
          : !!message && <Text style={local.message}>{message}</Text>}
      </View>
      {(onOk || renderOkButton || onCancel || onBack) && (
        <View style={[local.group, local.buttons]}>
          {renderOkButton
            ? renderOkButton()
            : onOk && (
                <Button
                  type="primary"
                  size={size}
                  loading={loading}
                  text={okText}
                  style={local.button}
                  onPress={() => onOk()}
                />
              )}
          {onCancel && (
            <Button
              plain
              ghost
              size={size}
              loading={canceling}
              text={cancelText}
              style={local.button}
              onPress={() => onCancel()}
            />
          )}
          {onBack && (
            <Button
              ghost
              size={size}
              text={backText}
              style={local.button}
              onPress={() => onBack()}
            />
          )}
        </View>
      )}
    </View>
  );
}

/**
 * Draws a named icon or adapts a given element, and gives both the same color and styles.
 */
function drawIcon(
  icon: IndicatorProps['icon'],
  color: string,
  iconStyle: IndicatorProps['iconStyle'],
) {
  if (typeof icon === 'string') {
    return <SvgIcon name={icon} color={color} style={[local.icon, iconStyle]} />;
  }
  // Without an icon this draws nothing, and the text moves up.
  if (!isValidElement<{ color?: string; style?: StyleProp<object> }>(icon)) return null;
  // Later styles win: the element's own style, then the common icon size, then `iconStyle`. The
  // loading spinner thus gets 40 by 40 from `local.spinner` in place of 80rpx, but keeps the
  // bottom margin of `local.icon`.
  return cloneElement(icon, { color, style: [icon.props.style, local.icon, iconStyle] });
}

/**
 * Case-sensitive, and matches anywhere in the message. Without the `g` flag `test` keeps no
 * position between calls, so one shared expression is enough.
 */
const TECHNICAL_MESSAGE = /JSON could not be|Internal Server Error/;

/** The text to show for a failure. A general text replaces technical messages. */
export function describeFailure(failure?: Failure): string {
  // `?.` is needed because null also has the type 'object'. A missing or empty message falls
  // through to the general text below.
  const message = typeof failure === 'object' ? failure?.message : failure;
  return message && !TECHNICAL_MESSAGE.test(message) ? message : UNKNOWN_FAILURE;
}

/**
 * `Object.assign` adds the variants to the component function itself, so both `<Indicator>` and
 * `<Indicator.Error>` work. The variants may use `local`, declared further down, because they read
 * it only when they are drawn.
 */
export const Indicator = Object.assign(StatusBlock, {
  Loading: (props: IndicatorProps) => (
    <StatusBlock
      icon={<ActivityIndicator size="large" />}
      iconColor={Theme.ACTIVITY_INDICATOR_COLOR}
      iconStyle={local.spinner}
      message="加载中..."
      {...props}
    />
  ),

  Success: (props: IndicatorProps) => (
    <StatusBlock icon="RoundCheckFill" iconColor={Theme.SUCCESS_COLOR} {...props} />
  ),

  // `message` is taken out of `props`, so the spread at the end can't put the raw failure back
  // over the described text.
  Error: ({
    message,
    onRetry,
    retryText = '重试',
    ...props
  }: Omit<IndicatorProps, 'message'> & RetryProps & { message?: Failure }) => (
    <StatusBlock
      icon="AlertCircleFill"
      iconColor={Theme.DANGER_COLOR}
      message={describeFailure(message)}
      onOk={onRetry}
      okText={retryText}
      {...props}
    />
  ),

  // There is no default message here: without one only the icon shows, and the retry button if
  // there is a handler.
  Empty: ({ onRetry, retryText = '重新加载', ...props }: IndicatorProps & RetryProps) => (
    <StatusBlock icon="Empty" onOk={onRetry} okText={retryText} {...props} />
  ),
});

/**
 * The `rpx` sizes are strings that need `EStyleSheet`. The spinner has plain numbers.
 */
const local = EStyleSheet.create({
  block: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  group: { alignItems: 'center' },
  icon: { width: '80rpx', height: '80rpx', marginBottom: '10rpx' },
  spinner: { width: 40, height: 40 },
  title: {
    minHeight: 28,
    paddingHorizontal: '60rpx',
    fontSize: 20,
    lineHeight: 28,
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
  message: {
    marginTop: 16,
    paddingHorizontal: '60rpx',
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
  buttons: { marginTop: 24, gap: 15 },
  // Wide enough for a spinner beside the text.
  button: { width: '120rpx', paddingHorizontal: 0 },
});
