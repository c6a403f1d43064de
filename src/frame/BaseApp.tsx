import { Component } from 'react';
import { searchHistoryPart } from '#components/search/search_history.ts';
import type { LaunchProps } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import { createMiniAppStore, type MiniAppStore, type StorePart } from '#store/create_store.ts';
import { MiniAppFrame } from './MiniAppFrame';
import { beginLaunch } from './mini_app';

/** Base class of root components that create a new store each time the host opens them. */
export class BaseApp extends Component<LaunchProps> {
  static defaultProps = { appType: 'velora' };
  /** The base classes for mini apps of the staff host and of the partner host. */
  static VeloraApp: typeof BaseApp;
  static CorvanApp: typeof BaseApp;

  readonly launch = beginLaunch(this.props);
  store!: MiniAppStore;

  /** Creates the store from slices and listeners, and adds the search history. Call it before `drawScenes`. */
  configureStore({ initialState, ...part }: StorePart & { initialState?: object }) {
    this.store = createMiniAppStore({ parts: [part, searchHistoryPart], initialState });
  }

  drawScenes(scenes: Scene[]) {
    return <MiniAppFrame store={this.store} launch={this.launch} scenes={scenes} />;
  }
}

BaseApp.VeloraApp = class VeloraApp extends BaseApp {};
BaseApp.CorvanApp = class CorvanApp extends BaseApp {
  static override defaultProps = { appType: 'corvan' };
};
