import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import type { PromptOptions, QuestionOptions } from '#shell/services/drawn_dialogs.ts';
import { Press } from '../buttons/Press';
import { ScrollView } from '../list/ScrollView';
import { Overlay } from '../overlay/Overlay';
import { showOverFront } from '../overlay/OverlayHost';
import { Text, TextInput } from '../text/Text';

/** Asks for one line of text over the mini app in front. */
export const Prompt = {
  show(options: PromptOptions) {
    showOverFront((close) => <PromptDialog {...options} close={close} />);
  },
};

function PromptDialog({ close, ...options }: PromptOptions & { close(): void }) {
  const [text, setText] = useState(options.defaultValue ?? '');
  return (
    <Dialog
      {...options}
      onEnd={(isConfirmed) => {
        close();
        if (isConfirmed) options.onConfirm(text);
        else options.onCancel?.();
      }}
    >
      {(confirm) => (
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
      )}
    </Dialog>
  );
}

/** A question over the mini app in front that can be taken back. */
export const Question = {
  /** Whether the user agreed. It is no once the question is taken back, or its mini app closed. */
  ask({ signal, ...texts }: QuestionOptions): Promise<boolean> {
    return new Promise((answer) => {
      const isShown =
        !signal.aborted &&
        showOverFront((close) => (
          <QuestionDialog {...texts} signal={signal} close={close} answer={answer} />
        ));
      if (!isShown) answer(false);
    });
  },
};

interface QuestionDialogProps extends QuestionOptions {
  close(): void;
  answer(isAgreed: boolean): void;
}

function QuestionDialog({ signal, close, answer, ...texts }: QuestionDialogProps) {
  useEffect(() => {
    signal.addEventListener('abort', close);
    return () => {
      signal.removeEventListener('abort', close);
      // Only the first answer counts.
      answer(false);
    };
  }, [signal, close, answer]);
  return (
    <Dialog
      {...texts}
      onEnd={(isAgreed) => {
        answer(isAgreed);
        close();
      }}
    />
  );
}

interface DialogProps extends Partial<Omit<QuestionOptions, 'signal'>> {
  /** Runs once it is gone. */
  onEnd(isConfirmed: boolean): void;
  children?: (confirm: () => void) => ReactNode;
}

function Dialog({ title = '提示', message, children, onEnd, ...texts }: DialogProps) {
  const { okText = '确定', cancelText = '取消' } = texts;
  const [answer, setAnswer] = useState<boolean | null>(null);
  const cancel = () => setAnswer(false);
  const confirm = () => setAnswer(true);
  return (
    <Overlay
      visible={answer === null}
      side="center"
      duration={200}
      onBackKey={cancel}
      onClosed={() => onEnd(!!answer)}
    >
      <View style={local.box}>
        <Text style={local.title}>{title}</Text>
        {/* However much it says, the buttons stay in reach. */}
        <ScrollView style={local.room}>
          <Text style={[local.message, !children && local.alone]}>{message}</Text>
        </ScrollView>
        {children?.(confirm)}
        <View style={local.buttons}>
          <Press style={local.button} onPress={cancel}>
            <Text style={local.cancel}>{cancelText}</Text>
          </Press>
          <View style={local.line} />
          <Press style={local.button} onPress={confirm}>
            <Text style={local.confirm}>{okText}</Text>
          </Press>
        </View>
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  box: {
    flexShrink: 1,
    width: 280,
    borderRadius: 12,
    backgroundColor: Theme.WHITE,
    overflow: 'hidden',
  },
  room: { flexGrow: 0, flexShrink: 1 },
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
  alone: { marginBottom: 20 },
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
