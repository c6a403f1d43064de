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
   * The scenes that links and the back-end can open. They may depend on the launch. The first one opens without
   * properties.
   */
  scenes: Scene[] | ((launch: Launch) => Scene[]);
}

/** Reads the launch, and deletes the search history if another user has signed in. */
export function signIn(props: LaunchProps): Launch {
  Context.updateContext(props);
  const launch = currentLaunch()!;
  clearOthersSearchHistory(userKey(launch));
  return launch;
}

/**
 * Creates the root component of a mini app. Its store is kept, so that the next opening continues where the user
 * left. Another user gets a new store, and so does a mini app that is opened over itself.
 */
export function miniApp(options: MiniAppOptions): ComponentType<LaunchProps> {
  const part: StorePart = { ...options, reducers: { routes, ...options.reducers } };
  /** Stores that are not in use, all of the same owner. The one used last is at the end. */
  const unused: MiniAppStore[] = [];
  let lastOwner: string | undefined;
  const takeStore = (owner: string) => {
    if (owner !== lastOwner) for (const store of unused.splice(0)) store.close();
    lastOwner = owner;
    return unused.pop() ?? createMiniAppStore(part);
  };
  const leaveStore = (store: MiniAppStore, owner: string) => {
    if (owner === lastOwner) unused.push(store);
    else store.close();
  };
  return function MiniApp(props) {
    const [app] = useState(() => {
      const launch = signIn(props);
      const owner = userKey(launch);
      const { scenes } = options;
      return {
        launch,
        owner,
        store: takeStore(owner),
        scenes: typeof scenes === 'function' ? scenes(launch) : scenes,
      };
    });
    useLayoutEffect(() => () => leaveStore(app.store, app.owner), [app]);
    return <MiniAppFrame store={app.store} launch={app.launch} scenes={app.scenes} />;
  };
}
