import { Alert, type AlertButton, AppState, Platform } from 'react-native';
import { DOUBLE_PRESS, pausePresses } from '../common/press_throttle';
import { Utils } from '../common/utils';

interface AlertOptions {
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

/** The phone's dialogs. They are shown one after the other, and stay until a button is pressed. */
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

/** Settles a moment after the last dialog was answered. */
let turn: Promise<unknown> = Promise.resolve();

/** Shows a dialog after the previous ones. Resolves with the index of the pressed button. */
function ask(texts: AlertOptions, buttons: AlertButton[]): Promise<number> {
  const answered = turn.then(() => show(texts, buttons));
  turn = answered.then(() => Utils.delay(DOUBLE_PRESS));
  return answered;
}

const show = ({ title = '提示', message }: AlertOptions, buttons: AlertButton[]) =>
  new Promise<number>((resolve) => {
    let latest: object;
    const raise = () => {
      const own = {};
      latest = own;
      pausePresses();
      // Android closes a dialog together with its page. It is then shown again on the page below.
      const onDismiss = () => own === latest && raise();
      Alert.alert(title, message, offered, { cancelable: false, onDismiss });
    };
    // Android drops a dialog that is opened while another page is in front.
    const watch = AppState.addEventListener('change', (state) => {
      if (state === 'active' && Platform.OS === 'android') raise();
    });
    const offered = buttons.map((button, index) => ({
      ...button,
      onPress() {
        watch.remove();
        resolve(index);
      },
    }));
    raise();
  });
