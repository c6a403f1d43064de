import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Overlay } from '../overlay/Overlay';
import { showOverFront } from '../overlay/OverlayHost';
import { Text, TextInput } from '../text/Text';

interface PromptOptions {
  title: string;
  message: string;
  defaultValue?: string;
  placeholder?: string;
  onConfirm(text: string): void;
  onCancel?(): void;
}

/** Asks for one line of text over the mini app in front. */
export const Prompt = {
  show(options: PromptOptions) {
    showOverFront((close) => <PromptDialog {...options} close={close} />);
  },
};

function PromptDialog({ close, ...options }: PromptOptions & { close(): void }) {
  const [text, setText] = useState(options.defaultValue ?? '');
  const [answer, setAnswer] = useState<(() => void) | null>(null);
  const cancel = () => setAnswer(() => () => options.onCancel?.());
  const confirm = () => setAnswer(() => () => options.onConfirm(text));
  return (
    <Overlay
      visible={!answer}
      side="center"
      duration={200}
      onBackKey={cancel}
      onClosed={() => {
        close();
        answer?.();
      }}
    >
      <View style={local.box}>
        <Text style={local.title}>{options.title}</Text>
        <Text style={local.message}>{options.message}</Text>
        <TextInput
          autoFocus
          value={text}
          onChangeText={setText}
          onSubmitEditing={confirm}
          placeholder={options.placeholder}
          placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
          accessibilityLabel={options.message}
          style={local.input}
        />
        <View style={local.buttons}>
          <Pressable style={local.button} accessibilityRole="button" onPress={cancel}>
            <Text style={local.cancel}>取消</Text>
          </Pressable>
          <View style={local.line} />
          <Pressable style={local.button} accessibilityRole="button" onPress={confirm}>
            <Text style={local.confirm}>确定</Text>
          </Pressable>
        </View>
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  box: { width: 280, borderRadius: 12, backgroundColor: Theme.WHITE, overflow: 'hidden' },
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
