import { useState } from 'react';
import { AppState } from './app_state.ts';
import { Platform } from './platform.ts';
import { ask } from './sheets.tsx';

interface AlertButton {
  text?: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: (text?: any) => void;
}

interface AlertOptions {
  cancelable?: boolean;
  onDismiss?: () => void;
}

interface Dialog {
  title?: string;
  message?: string;
  buttons?: AlertButton[];
  input?: { value: string; secret: boolean };
  options?: AlertOptions;
}

/** Dismisses the open dialog on Android, where each page can have only one. */
let dismissAndroidDialog = () => {};

/** Closes the dialog of a mini app that closes. Only Android does so. */
export const dismissAlert = () => dismissAndroidDialog();

/** For each open dialog, a function that presses its cancel button. */
const cancelButtons = new Set<() => void>();

/** Cancels the oldest dialog. Returns false if none is open. */
export function cancelAlert(): boolean {
  const [cancel] = cancelButtons;
  if (!cancel) return false;
  cancelButtons.delete(cancel);
  cancel();
  return true;
}

async function show({ title, message, buttons, input, options }: Dialog) {
  // Phones drop a dialog that is opened in the background.
  if (AppState.currentState === 'background') return;
  const isAndroid = Platform.OS === 'android';
  if (isAndroid) dismissAndroidDialog();
  const allButtons: AlertButton[] = buttons?.length ? buttons : [{ text: 'OK' }];
  // Android has room for three buttons.
  const shownButtons = isAndroid ? allButtons.slice(0, 3) : allButtons;
  const cancelButton = allButtons.find(({ style }) => style === 'cancel') ?? allButtons[0];
  const isCancelable = isAndroid && options?.cancelable;
  let cancel = () => {};
  const handleAnswer = await ask<(() => void) | undefined>({
    label: title || message || '',
    kind: 'alert',
    dismissed: isCancelable ? { answer: options?.onDismiss } : undefined,
    draw(answer) {
      if (isAndroid) dismissAndroidDialog = () => answer(options?.onDismiss);
      cancel = () => answer(() => cancelButton?.onPress?.(input && ''));
      cancelButtons.add(cancel);
      return (
        <AlertBody
          {...{ title, message, input, buttons: shownButtons }}
          onAnswer={(button, text) => answer(() => button.onPress?.(input && text))}
        />
      );
    },
  });
  cancelButtons.delete(cancel);
  // On iPhones the handler runs after the dialog has closed.
  if (!isAndroid) await new Promise((closed) => setTimeout(closed, 400));
  handleAnswer?.();
}

interface AlertBodyProps extends Omit<Dialog, 'options'> {
  onAnswer: (button: AlertButton, text: string) => void;
}

function AlertBody({ title, message, buttons = [], input, onAnswer }: AlertBodyProps) {
  const [text, setText] = useState(input?.value ?? '');
  return (
    <>
      {title && <h2>{title}</h2>}
      {message && <p>{message}</p>}
      {input && (
        <input
          aria-label={message || title}
          type={input.secret ? 'password' : 'text'}
          value={text}
          onChange={(event) => setText(event.target.value)}
        />
      )}
      <div className={`host-buttons ${buttons.length > 2 ? 'host-stacked' : ''}`}>
        {buttons.map((button, index) => (
          <button
            key={index}
            type="button"
            className={`host-${button.style ?? 'default'}`}
            onClick={() => onAnswer(button, text)}
          >
            {button.text}
          </button>
        ))}
      </div>
    </>
  );
}

export const Alert = {
  alert(title?: string, message?: string, buttons?: AlertButton[], options?: AlertOptions) {
    show({ title, message, buttons, options });
  },

  /** Asks for a text. Android has no such dialog. */
  prompt(
    title: string,
    message?: string,
    answer?: ((text: string) => void) | AlertButton[],
    type = 'plain-text',
    value = '',
  ) {
    if (Platform.OS !== 'ios') return;
    const buttons =
      typeof answer === 'function'
        ? [
            { text: '取消', style: 'cancel' as const },
            { text: '好', onPress: answer },
          ]
        : answer;
    show({ title, message, buttons, input: { value, secret: type === 'secure-text' } });
  },
};
