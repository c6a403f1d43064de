import { type ComponentType, useLayoutEffect, useState } from 'react';
import { ownSearchHistory } from '#components/search/search_history.ts';
import { Context } from '#shell/context.ts';
import { type Launch, type LaunchProps, ownerOf } from '#shell/launch.ts';
import { presentLaunch } from '#shell/present_launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { createMiniAppStore, type MiniAppStore, type StorePart } from '#store/create_store.ts';
import { MiniAppFrame } from './MiniAppFrame';
import { routes } from './routes';

interface MiniAppOptions extends StorePart {
  /** The scenes that links and the back-end name; it may depend on the launch. */
  scenes: Scene[] | ((launch: Launch) => Scene[]);
}

/** The phone's user may be another than the last time. */
export function signIn(props: LaunchProps): Launch {
  Context.updateContext(props);
  const launch = presentLaunch()!;
  ownSearchHistory(ownerOf(launch));
  return launch;
}

/**
 * Makes a mini app's root. Its store outlives it, so a mini app that opens again finds it as it was left. Somebody
 * else who signs in on the phone gets a new one, and so does the mini app that is opened over itself.
 */
export function miniApp(options: MiniAppOptions): ComponentType<LaunchProps> {
  const part: StorePart = { ...options, reducers: { routes, ...options.reducers } };
  /** Stores that nobody shows, the one that was left last at the end; all of one owner. */
  const left: MiniAppStore[] = [];
  let lastOwner: string | undefined;
  const takeStore = (owner: string) => {
    if (owner !== lastOwner) for (const store of left.splice(0)) store.close();
    lastOwner = owner;
    return left.pop() ?? createMiniAppStore(part);
  };
  const leaveStore = (store: MiniAppStore, owner: string) => {
    if (owner === lastOwner) left.push(store);
    else store.close();
  };
  return function MiniApp(props) {
    const [app] = useState(() => {
      const launch = signIn(props);
      const owner = ownerOf(launch);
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
