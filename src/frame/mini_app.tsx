import { type ComponentType, useLayoutEffect, useState } from 'react';
import { clearOthersSearchHistory } from '#components/search/search_history.ts';
import { Context } from '#shell/context.ts';
import { currentLaunch } from '#shell/current_launch.ts';
import { type Launch, type LaunchProps, userKey } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { createMiniAppStore, type MiniAppStore, type StorePart } from '#store/create_store.ts';
import { MiniAppFrame } from './MiniAppFrame';
import { routes } from './routes';

interface MiniAppOptions extends StorePart {
  /**
   * The scene that the mini app opens with, and those that are opened by their key. It opens with the one marked
   * `initial`, or else with the first. A function can choose the scenes for each launch.
   */
  scenes: Scene[] | ((launch: Launch) => Scene[]);
}

/** Makes this launch the current one, and deletes the search history if another user has signed in. */
export function beginLaunch(props: LaunchProps): Launch {
  Context.updateContext(props);
  const launch = currentLaunch()!;
  clearOthersSearchHistory(userKey(launch));
  return launch;
}

/**
 * Creates the root component of a mini app. When the mini app is closed, its store is kept for the next time it opens.
 * Another user gets a new store. If the mini app is open twice at the same time, each has its own store.
 */
export function miniApp(options: MiniAppOptions): ComponentType<LaunchProps> {
  const part: StorePart = { ...options, reducers: { routes, ...options.reducers } };
  /** The last user's stores that no open mini app uses. The one left last is at the end. */
  const unusedStores: MiniAppStore[] = [];
  let lastUser: string | undefined;
  const takeStore = (user: string) => {
    if (user !== lastUser) {
      for (const store of unusedStores.splice(0)) store.close();
      lastUser = user;
    }
    return unusedStores.pop() ?? createMiniAppStore(part);
  };
  const returnStore = (store: MiniAppStore, user: string) => {
    if (user === lastUser) unusedStores.push(store);
    else store.close();
  };
  return function MiniApp(props) {
    const [app] = useState(() => {
      const launch = beginLaunch(props);
      const user = userKey(launch);
      const { scenes } = options;
      return {
        launch,
        user,
        store: takeStore(user),
        scenes: typeof scenes === 'function' ? scenes(launch) : scenes,
      };
    });
    // Unlike `useEffect`, this returns the store at once, in case the mini app is opened again right away.
    useLayoutEffect(() => () => returnStore(app.store, app.user), [app]);
    return <MiniAppFrame store={app.store} launch={app.launch} scenes={app.scenes} />;
  };
}
