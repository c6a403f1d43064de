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

interface OpenDialog {
  /** Presses the cancel button. */
  cancel(): void;
  /** Closes the dialog without pressing a button. */
  dismiss(): void;
}
const openDialogs = new Set<OpenDialog>();

/** Android dismisses a dialog when its mini app closes or the next dialog opens. iPhones keep it. */
export function dismissAlert() {
  if (Platform.OS === 'android') for (const dialog of openDialogs) dialog.dismiss();
}

/** Cancels the oldest dialog. Returns false if none is open. */
export function cancelAlert(): boolean {
  const [oldest] = openDialogs;
  oldest?.cancel();
  return !!oldest;
}

async function show({ title, message, buttons, input, options }: Dialog) {
  // Phones drop a dialog that is opened in the background.
  if (AppState.currentState === 'background') return;
  dismissAlert();
  const isAndroid = Platform.OS === 'android';
  const allButtons: AlertButton[] = buttons?.length ? buttons : [{ text: 'OK' }];
  // Android has room for three buttons.
  const shownButtons = isAndroid ? allButtons.slice(0, 3) : allButtons;
  const cancelButton = allButtons.find(({ style }) => style === 'cancel') ?? allButtons[0]!;
  const isCancelable = isAndroid && options?.cancelable;
  let dialog: OpenDialog;
  const handler = await ask<(() => void) | undefined>({
    label: title || message || '',
    kind: 'alert',
    dismissed: isCancelable ? { answer: options?.onDismiss } : undefined,
    draw(answer) {
      // Without an input the handlers of the buttons get no text.
      const press = (button: AlertButton, text: string) =>
        answer(() => button.onPress?.(input ? text : undefined));
      dialog = {
        cancel: () => press(cancelButton, ''),
        dismiss: () => answer(options?.onDismiss),
      };
      openDialogs.add(dialog);
      return (
        <AlertBody
          title={title}
          message={message}
          input={input}
          buttons={shownButtons}
          onPress={press}
        />
      );
    },
  });
  openDialogs.delete(dialog!);
  // On iPhones the handler runs after the dialog has closed.
  if (!isAndroid) await new Promise((closed) => setTimeout(closed, 400));
  handler?.();
}

interface AlertBodyProps extends Omit<Dialog, 'options'> {
  onPress: (button: AlertButton, text: string) => void;
}

function AlertBody({ title, message, buttons = [], input, onPress }: AlertBodyProps) {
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
            onClick={() => onPress(button, text)}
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
