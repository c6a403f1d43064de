/*
 * Draws the result of an action as a column of icon, texts and buttons. The entries of
 * `ResultPages` preset an icon, and partly a colour and the first button, and hand the rest of
 * their props to `ResultPage`. The caller's props are spread after the presets and therefore win.
 * A button appears if its handler is given, while a render function replaces the default part
 * entirely.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Button, type ButtonProps } from '../buttons/Button';
import { Glyph, type GlyphName } from '../icon/Glyph';
import { Text } from '../text/Text';
import type { IndicatorProps } from './Indicator';

export interface ResultPageProps
  extends Omit<IndicatorProps, 'size' | 'icon' | 'iconStyle' | 'loading'> {
  icon?: GlyphName;
  cancelButtonType?: ButtonProps['type'];
}

/** A whole page that shows the result of an action, with up to three buttons. */
export function ResultPage({
  icon,
  iconColor = Theme.GRAY_5,
  title,
  renderTitle,
  message,
  renderMessage,
  onOk,
  okText = '确认',
  renderOkButton,
  onCancel,
  cancelText = '取消',
  cancelButtonType = 'ghost',
  canceling = false,
  onBack,
  backText = '返回',
  style,
}: ResultPageProps) {
  // `!!` turns an empty title or message into false, because React Native can't draw a bare string
  // inside a `View`. The handlers are wrapped so that they are called without the press event.
  return (
    <View style={[local.page, style]}>
      <View style={local.text} accessibilityLiveRegion="polite">
        {icon && <Glyph name={icon} size={120} color={iconColor} />}
        {renderTitle ? renderTitle() : !!title && <Text style={local.title}>{title}</Text>}
        {renderMessage
          ? renderMessage()
          : !!message && <Text style={local.message}>{message}</Text>}
      </View>
      {renderOkButton
        ? renderOkButton()
        : onOk && <Button size="large" type="primary" text={okText} onPress={() => onOk()} />}
      {onCancel && (
        <Button
          size="large"
          type={cancelButtonType}
          loading={canceling}
          text={cancelText}
          onPress={() => onCancel()}
        />
      )}
      {onBack && (
        <Button
          size="large"
          type="ghost"
          text={backText}
          onPress={() => onBack()}
          style={local.back}
        />
      )}
    </View>
  );
}

export interface ErrorPageProps extends ResultPageProps {
  onRetry?: () => void;
  retryText?: string;
}

export const ResultPages = {
  Success: (props: ResultPageProps) => (
    <ResultPage icon="check-circle" iconColor={Theme.SUCCESS_COLOR} {...props} />
  ),
  // `onRetry` becomes `onOk` and so takes the first, primary button; without it that button is
  // missing. An `onOk` or `okText` among the remaining props replaces the retry, even if its value
  // is undefined.
  Error: ({ onRetry, retryText = '重试', ...props }: ErrorPageProps) => (
    <ResultPage
      icon="alert-circle"
      iconColor={Theme.DANGER_COLOR}
      onOk={onRetry}
      okText={retryText}
      {...props}
    />
  ),
  Loading: (props: ResultPageProps) => <ResultPage icon="timer-sand" {...props} />,
};

/**
 * `page` sets no height, so the automatic margin of `back` has room to push only if the parent or
 * the `style` prop makes the page higher than its content.
 */
const local = StyleSheet.create({
  page: { padding: 20, paddingBottom: 30, gap: 15 },
  text: { alignItems: 'center', marginBottom: 15 },
  /** Pushes the back button to the foot of the page. */
  back: { marginTop: 'auto' },
  title: { fontSize: 20, lineHeight: 28, textAlign: 'center', color: Theme.TEXT_COLOR },
  message: {
    marginTop: 15,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    textAlign: 'center',
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
