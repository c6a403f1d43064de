import { createContext } from 'react';
import { Linking as WebLinking } from 'react-native-web';
import { toast } from './sheets.tsx';

export { Alert } from './alert.tsx';
export { Animated } from './animated.ts';
export { AppState } from './app_state.ts';
export { Image, ImageBackground } from './pictures.tsx';
export { Platform } from './platform.ts';
export { FlatList, RefreshControl, SectionList } from './pull_to_refresh.tsx';
export * from './react_native_libraries.ts';
export { StatusBar } from './status_bar.tsx';

/** Always true, because texts in a browser inherit their colour from the page. */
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
        const place = backListeners.indexOf(listener);
        if (place >= 0) backListeners.splice(place, 1);
      },
    };
  },
};

/**
 * Presses the back key. The newest listener is asked first. Returns false if none has handled it; the host then
 * goes back.
 */
export function pressBackKey(): boolean {
  return [...backListeners].reverse().some((listener) => listener());
}

export const ToastAndroid = {
  SHORT: 0,
  LONG: 1,
  show: (text: string) => toast(text),
};

export const InteractionManager = {
  runAfterInteractions(task?: () => unknown) {
    const timer = setTimeout(() => task?.());
    return { cancel: () => clearTimeout(timer) };
  },
};

type ErrorHandler = (error: unknown, fatal?: boolean) => void;
let answerError: ErrorHandler = (error) => console.error(error);

export const ErrorUtils = {
  setGlobalHandler(handler: ErrorHandler) {
    answerError = handler;
  },
  getGlobalHandler: () => answerError,
  reportError: (error: unknown) => answerError(error, false),
  reportFatalError: (error: unknown) => answerError(error, true),
};
Object.assign(globalThis, { ErrorUtils });
addEventListener('error', ({ error }) => error && ErrorUtils.reportFatalError(error));
