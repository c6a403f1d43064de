import { linkIn } from './choices.ts';
import { nameOf } from './mini_apps.ts';
import { closeMiniApp, openApps, openMiniApp, watchOpenApps } from './play_host.ts';
import { pressBackKey } from './react_native.ts';
import { dismissSheet } from './sheets.tsx';

/**
 * Presses the phone's back key. It closes a sheet of the host, goes back in the mini app, or returns to the
 * launcher.
 */
export function pressBack() {
  if (!dismissSheet() && !pressBackKey() && openApps.length) closeMiniApp();
}

/**
 * Makes the browser's back button work as the phone's back key. The browser's history has an entry for the
 * launcher, and one above it for the mini app in front. After each press the browser returns to that entry.
 */
export function followBrowserHistory(addressOf: (link?: string) => string) {
  const first = linkIn(location);
  let returning = false;
  history.replaceState(null, '', addressOf());

  const show = () => {
    const top = openApps.at(-1);
    document.title = (top && nameOf(top.key)) ?? '小程序预览';
    const entry: [unknown, string, string] = [{ open: true }, '', addressOf(top?.link)];
    if (!top) {
      if (history.state) history.back();
    } else if (history.state) history.replaceState(...entry);
    else history.pushState(...entry);
  };
  // An action of the host may close all mini apps and open another one at once.
  watchOpenApps(() => queueMicrotask(show));

  addEventListener('popstate', ({ state }) => {
    if (!state) {
      returning = openApps.length > 0;
      if (returning) history.forward();
    } else if (returning) {
      returning = false;
      pressBack();
    } else if (!openApps.length) openMiniApp(linkIn(location)!);
  });
  if (first) openMiniApp(first);
  else show();
}
