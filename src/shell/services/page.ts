import { Platform } from 'react-native';
import { pausePresses } from '#shell/common/press_throttle.ts';
import { Notification } from './notification';
import { ignoreFailure, runPlugin } from './plugin';
import { withLoadingToast } from './toast';

/** Time of the last `jump`. */
let jumpedAt = 0;
/** Longest time that the host app takes to open a page, in milliseconds. */
const SLOWEST_OPENING = 3000;

export const Page = {
  /** Opens a mini app or a web page. `onOpened` runs when the page is open, `onFailure` if it can't be opened. */
  jump(path: string, onOpened?: () => void, onFailure?: () => void): void {
    pausePresses();
    jumpedAt = performance.now();
    const opening =
      Platform.OS === 'ios'
        ? runPlugin('ApplicationStack', 'pageJump', ['web', { path }])
        : runPlugin('Page', 'pageJump', [{}, { url: path, path }]);
    opening.then(
      () => onOpened?.(),
      (failure) => {
        onFailure?.();
        reportFailure(failure);
      },
    );
  },

  /** Whether there was a `jump` after the time `since`, long enough ago for its page to be open. */
  hasOpened: (since: number) => jumpedAt > since && performance.now() - jumpedAt > SLOWEST_OPENING,

  /** Closes the mini app. */
  back(): void {
    pausePresses();
    ignoreFailure(
      Platform.OS === 'ios'
        ? runPlugin('ApplicationStack', 'pageBack', [])
        : runPlugin('Page', 'pageBack', [{}, {}]),
    );
  },

  /** Passes an action from the back-end on to the host. */
  processAction(action: unknown): void {
    withLoadingToast(() => sendAction(action)).catch(reportFailure);
  },
};

async function sendAction(action: unknown) {
  if (Platform.OS === 'ios') return runPlugin('ApplicationStack', 'processAction', [action]);
  // Android's host app expects the action without its first `actsAsRoot`.
  const args = JSON.stringify([action]).replace('&actsAsRoot=true', '');
  return runPlugin('Page', 'processAction', JSON.parse(args));
}

function reportFailure(failure: unknown) {
  if (Platform.OS === 'android') console.warn('The host could not open it:', failure);
  void Notification.alert({ message: '打开失败', okText: '确定' });
}
