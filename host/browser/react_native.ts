import { createContext } from 'react';
import { Linking as WebLinking } from 'react-native-web';
import { toast } from './sheets.tsx';

// What our own code imports as `react-native`. Libraries get `react_native_libraries.ts`.

export { Alert } from './alert.tsx';
export { Animated } from './animated.ts';
export { AppState } from './app_state.ts';
export { Image } from './pictures.tsx';
export { Platform } from './platform.ts';
export { FlatList, RefreshControl } from './pull_to_refresh.tsx';
export * from './react_native_libraries.ts';
export { StatusBar } from './status_bar.tsx';

/**
 * Tells whether a text is inside another one. If not, `Text` makes it black. In a browser texts are black anyway, so
 * this is always true here.
 */
export const unstable_TextAncestorContext = createContext(true);

/** The native modules. The simulated host adds them. */
export const NativeModules: Record<string, any> = {};

export const Linking = Object.assign(Object.create(WebLinking), {
  openURL: async (address: string) => toast(`打开 ${address}`),
});

type BackListener = () => boolean | null | undefined;
const backListeners: BackListener[] = [];

export const BackHandler = {
  exitApp() {},
  addEventListener(_event: string, listener: BackListener) {
    backListeners.push(listener);
    return {
      remove() {
        const index = backListeners.indexOf(listener);
        if (index >= 0) backListeners.splice(index, 1);
      },
    };
  },
};

/** Presses the back key. Tells the newest listener first. Returns false if no listener has handled the press. */
export function pressBackKey(): boolean {
  return [...backListeners].reverse().some((listener) => listener());
}

type ErrorHandler = (error: unknown, fatal?: boolean) => void;
let handleError: ErrorHandler = (error) => console.error(error);

export const ErrorUtils = {
  setGlobalHandler(handler: ErrorHandler) {
    handleError = handler;
  },
  reportFatalError: (error: unknown) => handleError(error, true),
};
Object.assign(globalThis, { ErrorUtils });
addEventListener('error', ({ error }) => error && ErrorUtils.reportFatalError(error));
