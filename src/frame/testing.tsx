import { draw } from '#components/testing.tsx';
import { currentLaunchProps } from '#host/browser/play_host.ts';
import type { Scene } from '#shell/router/router.ts';
import type { MiniAppStore } from '#store/create_store.ts';
import { MiniAppFrame } from './MiniAppFrame';
import { beginLaunch } from './mini_app';

/** Draws scenes as a mini app that the simulated host has opened with these parameters. */
export function drawMiniApp(
  store: MiniAppStore,
  scenes: Scene[],
  params?: Record<string, unknown>,
) {
  const launch = beginLaunch(currentLaunchProps(params));
  return draw(<MiniAppFrame store={store} launch={launch} scenes={scenes} />);
}
