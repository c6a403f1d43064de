import { linkIn } from './choices.ts';
import { nameOf } from './mini_apps.ts';
import { closeMiniApp, openApps, openMiniApp, watchOpenApps } from './play_host.ts';
import { pressBackKey } from './react_native.ts';
import { dismissSheet } from './sheets.tsx';

/** The phone's back key: the host's sheets first, then the mini app, then the host. */
export function pressBack() {
  if (!dismissSheet() && !pressBackKey() && openApps.length) closeMiniApp();
}

/**
 * Makes the browser's back button the phone's back key. The history holds the launcher and, above
 * it, one entry for the mini app in front; after each press the browser returns to that entry.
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
  // A host action may close all and open another at once.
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
