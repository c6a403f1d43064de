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

/** Closes the open dialog on Android, where a page can have only one. */
let dismissOpen = () => {};

/** Closes Android's dialog together with its page. */
export const dismissAlert = () => dismissOpen();

/** The open dialogs. Each function presses the cancel button. */
const openDialogs = new Set<() => void>();

/** Cancels a dialog. Returns false if none is open. */
export function readAlert(): boolean {
  const [press] = openDialogs;
  if (press) openDialogs.delete(press);
  press?.();
  return !!press;
}

async function show({ title, message, buttons, input, options }: Dialog) {
  // A dialog that is opened while another app is in front never appears.
  if (AppState.currentState === 'background') return;
  const isAndroid = Platform.OS === 'android';
  if (isAndroid) dismissOpen();
  const offered = buttons?.length ? buttons : [{ text: 'OK' }];
  // Android has room for three buttons.
  const shown = isAndroid ? offered.slice(0, 3) : offered;
  const cancelable = isAndroid && options?.cancelable;
  let decline = () => {};
  const react = await ask<(() => void) | undefined>({
    label: title || message || '',
    kind: 'alert',
    dismissed: cancelable ? { answer: options?.onDismiss } : undefined,
    draw(answer) {
      if (isAndroid) dismissOpen = () => answer(options?.onDismiss);
      const least = offered.find(({ style }) => style === 'cancel') ?? offered[0];
      decline = () => answer(() => least?.onPress?.(input && ''));
      openDialogs.add(decline);
      return (
        <AlertBody
          {...{ title, message, input, buttons: shown }}
          onAnswer={(button, text) => answer(() => button.onPress?.(input && text))}
        />
      );
    },
  });
  openDialogs.delete(decline);
  // On iPhones the handler runs after the dialog has closed.
  if (!isAndroid) await new Promise((gone) => setTimeout(gone, 400));
  react?.();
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

  /** Only on iOS, as on phones. */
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
