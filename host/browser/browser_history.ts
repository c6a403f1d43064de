import { linkIn } from './choices.ts';
import { nameOf } from './mini_apps.ts';
import { appStack, closeMiniApp, openLink, watchOpenApps } from './play_host.ts';
import { pressBackKey } from './react_native.ts';
import { dismissSheet } from './sheets.tsx';

/**
 * Presses the phone's back key. It closes a sheet of the host, goes back in the mini app, or returns to the
 * launcher.
 */
export function pressBack() {
  if (!dismissSheet() && !pressBackKey() && appStack.length) closeMiniApp();
}

/**
 * Makes the browser's back button work as the phone's back key. The browser's history has an entry for the
 * launcher, and one above it for the mini app in front. After each press the browser returns to the mini app's entry.
 */
export function followBrowserHistory(addressOf: (link?: string) => string) {
  const firstLink = linkIn(location);
  /** True from a press of the browser's back button until the entry of the mini app is shown again. */
  let isReturning = false;
  history.replaceState(null, '', addressOf());

  const updateHistory = () => {
    const top = appStack.at(-1);
    document.title = (top && nameOf(top.key)) ?? '小程序预览';
    // Only the entry of a mini app has a state.
    const isAtLauncher = !history.state;
    if (top) {
      const address = addressOf(top.link);
      if (isAtLauncher) history.pushState({ open: true }, '', address);
      else history.replaceState({ open: true }, '', address);
    } else if (!isAtLauncher) history.back();
  };
  // Waits a moment, because an action of the host may close all mini apps and open another one at once.
  watchOpenApps(() => queueMicrotask(updateHistory));

  addEventListener('popstate', ({ state }) => {
    const isAtLauncher = !state;
    if (isAtLauncher) {
      isReturning = appStack.length > 0;
      if (isReturning) history.forward();
    } else if (isReturning) {
      isReturning = false;
      pressBack();
    } else if (!appStack.length) {
      // The browser's forward button opens the mini app again.
      openLink(linkIn(location)!);
    }
  });
  if (firstLink) openLink(firstLink);
}
