/*
 * Shows a dialog with a title, a message and a text field, and hands the result to the callbacks
 * in the options. This takes two steps: a button, the return key or the back key only records an
 * answer, which makes the overlay invisible. Once the overlay reports that it has closed, the
 * dialog is given up and the callback for that answer runs.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import type { PromptOptions } from '#shell/services/custom_dialogs.ts';
import { Touchable } from '../buttons/Touchable';
import { Overlay } from '../overlay/Overlay';
import { showOverlay } from '../overlay/OverlayHost';
import { Text, TextInput } from '../text/Text';

/** A dialog that asks for one line of text. It appears over the mini app in front. */
export const Prompt = {
  show(options: PromptOptions) {
    showOverlay((close) => <PromptDialog {...options} close={close} />);
  },
};

function PromptDialog({
  title,
  message,
  defaultValue = '',
  placeholder,
  onConfirm,
  onCancel,
  close,
}: PromptOptions & { close(): void }) {
  // `defaultValue` only seeds the field. What is typed lives here and goes to `onConfirm` as it
  // stands, even if it is empty.
  const [text, setText] = useState(defaultValue);
  // Undefined while the question is open. Once set, it hides the overlay through `visible` and
  // later tells `reportAnswer` which callback to run.
  const [answer, setAnswer] = useState<'confirm' | 'cancel'>();
  const cancel = () => setAnswer('cancel');
  const confirm = () => setAnswer('confirm');
  // Belongs to `onClosed`, not to the presses, as the closing needs the dialog to stay mounted.
  // `close` comes before the callbacks, so one that opens another prompt does so after this one is
  // given up.
  const reportAnswer = () => {
    close();
    if (answer === 'confirm') onConfirm(text);
    else onCancel?.();
  };
  return (
    <Overlay
      visible={!answer}
      side="center"
      duration={200}
      onBackKey={cancel}
      onClosed={reportAnswer}
    >
      <View style={local.box}>
        <Text style={local.title}>{title}</Text>
        <Text style={local.message}>{message}</Text>
        <TextInput
          autoFocus
          value={text}
          onChangeText={setText}
          onSubmitEditing={confirm}
          placeholder={placeholder}
          placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
          accessibilityLabel={message}
          style={local.input}
        />
        <View style={local.buttons}>
          <Touchable style={local.button} onPress={cancel}>
            <Text style={local.cancel}>取消</Text>
          </Touchable>
          <View style={local.line} />
          <Touchable style={local.button} onPress={confirm}>
            <Text style={local.confirm}>确定</Text>
          </Touchable>
        </View>
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  box: {
    width: 280,
    borderRadius: 12,
    backgroundColor: Theme.WHITE,
    overflow: 'hidden',
  },
  title: {
    marginTop: 20,
    textAlign: 'center',
    fontSize: 17,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  message: {
    marginTop: 8,
    marginHorizontal: 16,
    textAlign: 'center',
    fontSize: 14,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
  input: {
    height: 44,
    margin: 16,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: 6,
    fontSize: 16,
    color: Theme.TEXT_COLOR,
  },
  buttons: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.BORDER_COLOR,
  },
  button: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  line: { width: StyleSheet.hairlineWidth, backgroundColor: Theme.BORDER_COLOR },
  cancel: { fontSize: 16, color: Theme.PARAGRAPH_TEXT_COLOR },
  confirm: { fontSize: 16, fontWeight: '600', color: Theme.PRIMARY_COLOR },
});
