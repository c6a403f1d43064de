import { Alert, type AlertButton, AppState, Platform } from 'react-native';
import { DOUBLE_PRESS, SURPRISE } from '#shell/common/press_throttle.ts';
import { dialogAnswered, typesInVain, typesOnFor } from '#shell/common/touches.ts';
import { openMiniApps } from '../open_mini_apps';
import { presentOwner } from '../present_launch';
import { drawnDialogs } from './drawn_dialogs';

interface AlertOptions {
  title?: string;
  message?: string;
  /** Otherwise 知道了, of a question 确认. */
  okText?: string;
}

interface ConfirmOptions extends AlertOptions {
  cancelText?: string;
  /** Takes the question back where it was settled meanwhile; that counts as a no. */
  signal?: AbortSignal;
}

interface ChoiceOptions extends Omit<ConfirmOptions, 'okText' | 'signal'> {
  /** Two at most: Android has room for three buttons. */
  choices: string[];
}

/** The phone's own dialogs. They come one after the other, and each stays until one of its buttons is pressed. */
export const Notification = {
  /** Whether it was read: nobody reads what was meant for another user. */
  async alert(options: string | AlertOptions): Promise<boolean> {
    const { okText = '知道了', ...texts } = asOptions(options);
    return (await ask(texts, [{ text: okText }])) === 0;
  },

  /** Asks a question, and gives whether the user agreed. Without an `okText` the button says 确认. */
  async confirm(options: string | ConfirmOptions): Promise<boolean> {
    const { okText = '确认', cancelText = '取消', signal, ...texts } = asOptions(options);
    // A program can't close the phone's dialogs.
    if (signal) return drawnDialogs.question({ ...texts, okText, cancelText, signal });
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

interface Dialog {
  show(): void;
  /** Its last appearance; nothing while it doesn't show. */
  shown?: object;
  /** Whether it still concerns who looks at the phone. */
  isOpen(): boolean;
  answer(button: number): void;
}

/** An iPhone's dialog answers so many milliseconds after it was pressed. */
const LEAVING = 400;

/** The first one is on the screen, or will be once the user is back. */
const waiting: Dialog[] = [];
let isWatching = false;
let isPausing = false;

function ask({ title = '提示', message }: AlertOptions, buttons: AlertButton[]): Promise<number> {
  watchReturns();
  const owner = presentOwner();
  const miniApp = openMiniApps.at(-1);
  return new Promise((resolve) => {
    /**
     * When it was pressed before it could be read: it comes again. Who sees that may press at once, but not who has tapped
     * on and on since.
     */
    let pressedAt: number | undefined;
    const dialog: Dialog = {
      show() {
        const shown = {};
        dialog.shown = shown;
        const since = pressedAt ?? performance.now();
        pressedAt = undefined;
        const offered = buttons.map((button, index) => ({
          ...button,
          onPress() {
            const now = performance.now() - (Platform.OS === 'android' ? 0 : LEAVING);
            const isRead = now - since >= SURPRISE;
            // An iPhone's takes all presses until it has gone, and answers only then: what is pressed next is meant, unless it
            // comes again.
            if (Platform.OS === 'android' || !isRead) dialogAnswered();
            if (isRead) return dialog.answer(index);
            typesInVain(true);
            pressedAt = now;
            dialog.shown = undefined;
            pause();
          },
        }));
        // It went with its page, or something of the host's took its place.
        const onDismiss = () => dialog.shown === shown && showFirst();
        Alert.alert(title, message, offered, { cancelable: false, onDismiss });
      },
      isOpen: () =>
        (!owner || owner === presentOwner()) &&
        // News of a closed mini app are still news, but nobody is to agree to its plans.
        (buttons.length === 1 || !miniApp || openMiniApps.includes(miniApp)),
      answer(button) {
        const place = waiting.indexOf(dialog);
        if (place < 0) return;
        waiting.splice(place, 1);
        dialog.shown = undefined;
        typesInVain(false);
        pause();
        resolve(button);
      },
    };
    waiting.push(dialog);
    if (waiting[0] === dialog) showFirst();
  });
}

/** Without a time it is for the second press of a double one, which isn't meant for the next dialog. */
function pause(time = DOUBLE_PRESS) {
  isPausing = true;
  setTimeout(() => {
    isPausing = false;
    showFirst();
  }, time);
}

/** Nobody looks at the host app. */
export const isAway = () => ['background', 'inactive'].includes(AppState.currentState);

/** Ends once somebody looks at the host app, at once where he does. */
export const untilBack = () =>
  new Promise<void>((resolve) => {
    if (!isAway()) return resolve();
    const watch = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      watch.remove();
      resolve();
    });
  });

/**
 * Whether somebody sees what a mini app shows for a moment, such as a toast: a dialog would hide it. What matters is told
 * by a dialog else.
 */
export const isWatched = () => openMiniApps.length > 0 && !isAway() && !waiting.length;

function showFirst() {
  const [first] = waiting;
  // Phones drop what is raised while another app or page is in front.
  if (!first || isPausing || isAway()) return;
  // Who types an amount would press it away unread, and go on with what is left of the amount.
  const typing = typesOnFor();
  if (typing) return pause(typing);
  if (first.isOpen()) first.show();
  else first.answer(-1);
}

function watchReturns() {
  if (isWatching) return;
  isWatching = true;
  AppState.addEventListener('change', (state) => {
    // Android may have dropped it when the user was about to leave, or left it on a page further down. Raised
    // again there, it takes the place of the one that still stands.
    if (state === 'active' && (Platform.OS === 'android' || !waiting[0]?.shown)) showFirst();
  });
}
