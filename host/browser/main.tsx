import { useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { AppRegistry } from 'react-native-web';
import { createBackend } from '../backend/index.ts';
import { followBrowserHistory, pressBack } from './browser_history.ts';
import { addressOf, type Choices, readChoices } from './choices.ts';
import { device } from './device.ts';
import { HostPage } from './HostPage.tsx';
import { browserScreen } from './host_screen.tsx';
import { swipeByMouse } from './mouse.ts';
import { openApps, openMiniApp, playHostApp } from './play_host.ts';
import { measurePhone } from './react_native_libraries.ts';

// Lets Fast Refresh redraw the open scene after an edit. Otherwise each changed export, such as `memoScene`, reloads
// the page.
Object.assign(window, {
  __getReactRefreshIgnoredExports: () => ({ includes: (name: string) => name.endsWith('Scene') }),
});

let choices = readChoices(location.search);
const { host, platform, user, version, network } = choices;

device.statusBarHeight = platform === 'android' ? 24 : 0;
measurePhone();
swipeByMouse();
const backend = createBackend({ network, user });
playHostApp({
  launch: { hostApp: host, platform, user, version: version || undefined },
  backend,
  screen: browserScreen(backend),
  log: (line) => console.log(line),
});
await import('#index.ts');
const { lazyRoot } = await import('#frame/lazy_root.tsx');
AppRegistry.registerComponent('SharedScreens', () =>
  lazyRoot(() => import('./shared_screens.tsx')),
);

function Page() {
  const [shownChoices, setShownChoices] = useState(choices);
  const choose = (change: Partial<Choices>) => {
    choices = { ...choices, ...change };
    if (change.host) choices.user = '';
    if (change.platform) choices.version = '';
    const address = addressOf(choices, openApps.at(-1)?.link);
    if (change.network) {
      backend.network = change.network;
      history.replaceState(history.state, '', address);
      setShownChoices(choices);
    } else {
      // Another user, host or phone needs a fresh start of the program.
      location.href = address;
    }
  };
  return (
    <HostPage
      choices={shownChoices}
      keys={AppRegistry.getAppKeys()}
      onChoose={choose}
      onOpen={openMiniApp}
      onBackKey={pressBack}
    />
  );
}

// Mini apps are mounted inside the drawn phone, so it has to exist first.
flushSync(() => createRoot(document.getElementById('root')!).render(<Page />));
followBrowserHistory((link) => addressOf(choices, link));
