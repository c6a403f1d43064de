import { Component } from 'react';
import type { Reducer } from 'redux';
import type { Saga } from 'redux-saga';
import { createMiniAppStore, type MiniAppStore } from '../store/create_store';
import type { Listener } from '../store/requests';
import { Context } from './context';
import type { LaunchProps } from './launch';
import { MiniAppFrame } from './MiniAppFrame';
import { type Launch, LaunchContext, readLaunch } from './mini_app';
import type { Scene } from './router/router';
import { searchHistory, watchSearchHistory } from './search_history';

interface StoreParts {
  reducers?: Record<string, Reducer<any, any>>;
  listeners?: (Listener | Saga)[];
  initialState?: object;
}

/** Base of the roots that build a new store each time the host opens them. */
export class BaseApp extends Component<LaunchProps> {
  static defaultProps = { appType: 'velora' };
  static VeloraApp: typeof BaseApp;
  static CorvanApp: typeof BaseApp;

  readonly launch: Launch;
  store!: MiniAppStore;

  constructor(props: LaunchProps) {
    super(props);
    Context.updateContext(props);
    this.launch = readLaunch(props);
  }

  /** Every such store also keeps the search history. */
  configureStore({ reducers = {}, listeners = [], initialState }: StoreParts) {
    this.store = createMiniAppStore({
      reducers: { ...reducers, searchHistory },
      listeners: [...listeners, watchSearchHistory],
      initialState,
    });
  }

  /** What a root draws. */
  drawScenes(scenes: Scene[], sceneProps?: object) {
    return (
      <LaunchContext value={this.launch}>
        <MiniAppFrame store={this.store} scenes={scenes} sceneProps={sceneProps} />
      </LaunchContext>
    );
  }
}

BaseApp.VeloraApp = class VeloraApp extends BaseApp {};
BaseApp.CorvanApp = class CorvanApp extends BaseApp {
  static override defaultProps = { appType: 'corvan' };
};
