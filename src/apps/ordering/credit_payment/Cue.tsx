/*
 * Lays out a message page with an alert icon, an optional link at the right under the text, and
 * one or two buttons. The message and the link are rendered here, while the button props are
 * gathered by the rest parameter and go to `ResultPage` unchanged. What a press does is thus up to
 * the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { ResultPage } from '#components/loading/ResultPages.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface CueProps {
  message: string;
  /** A link below the message. */
  link?: { text: string; onPress: () => void };
  okText: string;
  onOk: () => void;
  cancelText?: string;
  cancelButtonType?: 'danger' | 'ghost';
  /**
   * Not checked against `cancelText`: either can be given without the other, and both are passed
   * on as they are.
   */
  onCancel?: () => void;
}

/** Tells the user what to do before a payment. */
export const Cue = ({ message, link, ...buttons }: CueProps) => (
  <ResultPage
    icon="alert-circle"
    iconColor="#333"
    renderMessage={() => (
      <View style={local.message}>
        <Text style={local.text}>{message}</Text>
        {link && (
          <Button.Link
            text={link.text}
            style={local.link}
            textStyle={local.linkText}
            onPress={link.onPress}
          />
        )}
      </View>
    )}
    {...buttons}
  />
);

const local = StyleSheet.create({
  message: { alignSelf: 'stretch', marginTop: Theme.PADDING_LG },
  text: { fontSize: 15, lineHeight: 24, color: Theme.TEXT_COLOR },
  link: { alignSelf: 'flex-end' },
  linkText: { fontSize: 14, color: Theme.PRIMARY_COLOR, textDecorationLine: 'underline' },
});
