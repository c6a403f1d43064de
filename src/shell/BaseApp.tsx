import { Component } from 'react';
import type { Reducer } from 'redux';
import type { Saga } from 'redux-saga';
import { createMiniAppStore, type MiniAppStore } from '../store/create_store';
import type { Listener } from '../store/requests';
import { Context } from './context';
import type { LaunchProps } from './launch';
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

  store!: MiniAppStore;

  constructor(props: LaunchProps) {
    super(props);
    Context.updateContext(props);
  }

  /** Every such store also keeps the search history. */
  configureStore({ reducers = {}, listeners = [], initialState }: StoreParts) {
    this.store = createMiniAppStore({
      reducers: { ...reducers, searchHistory },
      listeners: [...listeners, watchSearchHistory],
      initialState,
    });
  }
}

BaseApp.VeloraApp = class VeloraApp extends BaseApp {};
BaseApp.CorvanApp = class CorvanApp extends BaseApp {
  static override defaultProps = { appType: 'corvan' };
};
