import { useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { AppRegistry } from 'react-native-web';
import { createBackend } from '../backend/index.ts';
import { followBrowserHistory, pressBack } from './browser_history.ts';
import { addressOf, type Choices, readChoices } from './choices.ts';
import { device } from './device.ts';
import { HostPage } from './HostPage.tsx';
import { browserFunctions } from './host_functions.tsx';
import { swipeByMouse } from './mouse.ts';
import { appStack, installHostApp, openLink } from './play_host.ts';
import { measurePhone } from './react_native_libraries.ts';

// After an edit, Fast Refresh redraws the open scene. It would reload the page if the file also exports an object such
// as `memoScene`, so it is told to ignore these. It expects a list of names, but only calls `includes`.
Object.assign(window, {
  __getReactRefreshIgnoredExports: () => ({ includes: (name: string) => name.endsWith('Scene') }),
});

const choices = readChoices(location.search);
const { host, platform, user, version } = choices;

device.statusBarHeight = platform === 'android' ? 24 : 0;
measurePhone();
swipeByMouse();
const backend = createBackend({ network: choices.network, user });
installHostApp({
  launch: { hostApp: host, platform, user, version: version || undefined },
  backend,
  functions: browserFunctions(backend),
  log: (line) => console.log(line),
});
// The program reads the phone and the host app while it loads.
await import('#index.ts');
const { lazyRoot } = await import('#frame/lazy_root.tsx');
AppRegistry.registerComponent('SharedScreens', () =>
  lazyRoot(() => import('./shared_screens.tsx')),
);

function Page() {
  const [network, setNetwork] = useState(choices.network);
  const choose = (change: Partial<Choices>) => {
    const chosen = { ...choices, network, ...change };
    // Each host has its own users, and each platform its own versions.
    if (change.host) chosen.user = '';
    if (change.platform) chosen.version = '';
    const address = addressOf(chosen, appStack.at(-1)?.link);
    if (change.network) {
      backend.network = change.network;
      history.replaceState(history.state, '', address);
      setNetwork(change.network);
    } else {
      // Another user, host or phone needs a fresh start of the program.
      location.href = address;
    }
  };
  return (
    <HostPage
      choices={{ ...choices, network }}
      keys={AppRegistry.getAppKeys()}
      onChoose={choose}
      onOpen={openLink}
      onBackKey={pressBack}
    />
  );
}

// Mini apps are mounted inside the drawn phone, so it has to exist first.
flushSync(() => createRoot(document.getElementById('root')!).render(<Page />));
followBrowserHistory((link) => addressOf({ ...choices, network: backend.network }, link));
