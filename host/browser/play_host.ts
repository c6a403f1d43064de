import { createRoot, type Root } from 'react-dom/client';
import { AppRegistry } from 'react-native-web';
import { Settings } from '#settings.ts';
import type { Backend } from '../backend/index.ts';
import {
  createHostModules,
  type HostFunctions,
  type Launch,
  launchProps,
  linkKey,
  linkParams,
} from '../modules/index.ts';
import sampleSettings from '../settings.json';
import { dismissAlert } from './alert.tsx';
import { Pictures } from './pictures.tsx';
import {
  BackHandler,
  DeviceEventEmitter,
  ErrorUtils,
  NativeModules,
  Platform,
} from './react_native.ts';

interface HostAppOptions {
  launch: Omit<Launch, 'params'>;
  backend: Backend;
  functions: HostFunctions;
  log?(line: string): void;
}

let currentHost: HostAppOptions;

/** Installs a simulated host app. Call it before the mini apps load. */
export function installHostApp(options: HostAppOptions) {
  currentHost = options;
  const { launch, backend, functions, log } = options;
  Platform.OS = launch.platform;
  Pictures.find = backend.picture;
  BackHandler.exitApp = () => functions.back();
  Object.assign(Settings, sampleSettings);
  for (const name of Object.keys(NativeModules)) delete NativeModules[name];
  const modules = createHostModules({
    platform: launch.platform,
    hostApp: launch.hostApp,
    backend,
    functions,
    log,
    emit: (event, record) => DeviceEventEmitter.emit(event, record),
  });
  Object.assign(NativeModules, modules);
}

export interface OpenApp {
  key: string;
  link: string;
  element: HTMLElement;
  root?: Root;
}

/** The open mini apps. The last one is visible, the covered ones keep their state. */
export const appStack: OpenApp[] = [];
const watchers = new Set<() => void>();

/** Calls a function after each change of the open mini apps. Returns a function that stops the calls. */
export function watchOpenApps(watcher: () => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

function updateOpenApps() {
  appStack.forEach(({ element }, index) => {
    element.inert = index < appStack.length - 1;
  });
  for (const watcher of watchers) watcher();
}

/** The props with which the host would open a mini app now. */
export const currentLaunchProps = (params: Record<string, unknown> = {}) =>
  launchProps(
    // The user may have changed since the host started.
    { ...currentHost.launch, user: currentHost.backend.user.key, params },
    currentHost.backend.db.world,
  );

/** Opens the mini app of a launch link above the current one. */
export function openLink(link: string) {
  const key = linkKey(link);
  const element = document.createElement('div');
  element.className = 'host-app';
  // On phones a press elsewhere leaves the keyboard open and the focus in the input.
  element.addEventListener('mousedown', (event) => {
    if (!(event.target as Element).closest('input, textarea')) event.preventDefault();
  });
  // Tests draw no phone around the mini apps.
  (document.querySelector('.host-screen') ?? document.body).append(element);
  const app: OpenApp = { key, link, element };
  appStack.push(app);
  updateOpenApps();
  try {
    const initialProps = currentLaunchProps(linkParams(link));
    const { element: content } = (AppRegistry as any).getApplication(key, { initialProps });
    app.root = createRoot(element);
    app.root.render(content);
  } catch (error) {
    ErrorUtils.reportFatalError(error);
  }
}

export function closeMiniApp() {
  const app = appStack.pop();
  dismissAlert();
  app?.root?.unmount();
  app?.element.remove();
  updateOpenApps();
}
