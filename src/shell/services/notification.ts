import { Alert, type AlertButton, AppState, Platform } from 'react-native';
import { DOUBLE_PRESS, pausePresses } from '../common/press_throttle';
import { Utils } from '../common/utils';

interface AlertOptions {
  title?: string;
  message?: string;
  /** Otherwise 知道了, of a question 确认. */
  okText?: string;
}

interface ConfirmOptions extends AlertOptions {
  cancelText?: string;
}

interface ChoiceOptions extends Omit<ConfirmOptions, 'okText'> {
  /** Two at most: Android has room for three buttons. */
  choices: string[];
}

/** The phone's own dialogs. They come one after the other, and each stays until one of its buttons is pressed. */
export const Notification = {
  async alert(options: string | AlertOptions): Promise<true> {
    const { okText = '知道了', ...texts } = asOptions(options);
    await ask(texts, [{ text: okText }]);
    return true;
  },

  /** Asks a question, and gives whether the user agreed. */
  async confirm(options: string | ConfirmOptions): Promise<boolean> {
    const { okText = '确认', cancelText = '取消', ...texts } = asOptions(options);
    return (await ask(texts, [{ text: cancelText, style: 'cancel' }, { text: okText }])) === 1;
  },

  /** What the user chose; undefined when he cancelled. */
  async choose({ choices, cancelText = '取消', ...texts }: ChoiceOptions) {
    const buttons = [...choices.map((text) => ({ text })), { text: cancelText, style: 'cancel' }];
    return choices[await ask(texts, buttons as AlertButton[])];
  },

  /** A typed text. Only iOS has a dialog for it. */
  prompt: (message: string) =>
    new Promise<string>((resolve) => Alert.prompt('提示', message, resolve, 'plain-text')),
};

const asOptions = (options: string | ConfirmOptions): ConfirmOptions =>
  typeof options === 'string' ? { message: options } : options;

/** Ends a moment after the last dialog was answered. */
let turn: Promise<unknown> = Promise.resolve();

/** Waits for its turn and shows the dialog; gives the place of the button that was pressed. */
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
      // On Android it goes with its page, and comes up again on the one below.
      const onDismiss = () => own === latest && raise();
      Alert.alert(title, message, offered, { cancelable: false, onDismiss });
    };
    // Android drops a dialog that is raised while another page is in front.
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
