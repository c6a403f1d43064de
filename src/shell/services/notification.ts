import { Alert, type AlertButton, AppState, Platform } from 'react-native';
import { DOUBLE_PRESS, pausePresses } from '../common/press_throttle';
import { Utils } from '../common/utils';

interface AlertOptions {
  /** 提示 by default. Use " " for a dialog without a title. */
  title?: string;
  message?: string;
  /** Label of the button. By default 知道了, and 确认 for a question. */
  okText?: string;
}

interface ConfirmOptions extends AlertOptions {
  cancelText?: string;
}

interface ChoiceOptions extends Omit<ConfirmOptions, 'okText'> {
  /** Up to two choices, because Android has room for three buttons. */
  choices: string[];
}

/** The dialogs of the phone. Several dialogs are shown one after the other. Each stays until a button is pressed. */
export const Notification = {
  async alert(options: string | AlertOptions): Promise<true> {
    const { okText = '知道了', ...texts } = asOptions(options);
    await ask(texts, [{ text: okText }]);
    return true;
  },

  /** Asks a question. Resolves with true if the user agrees. */
  async confirm(options: string | ConfirmOptions): Promise<boolean> {
    const { okText = '确认', cancelText = '取消', ...texts } = asOptions(options);
    return (await ask(texts, [{ text: cancelText, style: 'cancel' }, { text: okText }])) === 1;
  },

  /** Offers several choices. Resolves with undefined if the user cancels. */
  async choose({ choices, cancelText = '取消', ...texts }: ChoiceOptions) {
    const buttons = [...choices.map((text) => ({ text })), { text: cancelText, style: 'cancel' }];
    return choices[await ask(texts, buttons as AlertButton[])];
  },

  /** Asks for a text. Only iOS has this dialog. */
  prompt: (message: string) =>
    new Promise<string>((resolve) => Alert.prompt('提示', message, resolve, 'plain-text')),
};

const asOptions = (options: string | ConfirmOptions): ConfirmOptions =>
  typeof options === 'string' ? { message: options } : options;

/** Resolves a moment after the previous dialog was answered. */
let previousDialog: Promise<unknown> = Promise.resolve();

/** Shows a dialog after the previous ones. Resolves with the index of the pressed button. */
function ask(texts: AlertOptions, buttons: AlertButton[]): Promise<number> {
  const answer = previousDialog.then(() => show(texts, buttons));
  previousDialog = answer.then(() => Utils.delay(DOUBLE_PRESS));
  return answer;
}

/** Shows a dialog, and opens it again if Android closes it. Resolves with the index of the pressed button. */
const show = ({ title = '提示', message }: AlertOptions, buttons: AlertButton[]) =>
  new Promise<number>((resolve) => {
    let newestCopy = 0;
    const open = () => {
      newestCopy += 1;
      const copy = newestCopy;
      pausePresses();
      // Android closes a dialog together with its page. The dialog then opens again on the page below, unless a newer
      // copy has replaced it already.
      const onDismiss = () => copy === newestCopy && open();
      Alert.alert(title, message, answerButtons, { cancelable: false, onDismiss });
    };
    // Android drops a dialog that opens while another page is in front. It opens again when the user returns.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active' && Platform.OS === 'android') open();
    });
    const answerButtons = buttons.map((button, index) => ({
      ...button,
      onPress() {
        subscription.remove();
        resolve(index);
      },
    }));
    open();
  });
