import { Dimensions } from 'react-native-web';
import { device } from './device.ts';

// What libraries import as `react-native`. For our own code, `react_native.ts` adds the rest of the phone.

export * from 'react-native-web';

// Libraries look up their native modules while they load. They use their web version if there is none.
export const TurboModuleRegistry = {
  get: () => null,
  getEnforcing: (name: string) => {
    throw new Error(`The browser has no native module "${name}"`);
  },
};
export const codegenNativeComponent = () => () => null;

// `Dimensions` has the size of the simulated phone instead of the browser's window.
type Listener = (sizes: ReturnType<typeof measure>) => void;
const listeners = new Set<Listener>();
let sizes = measure();

function measure() {
  const { width, height } = device.size;
  const screen = { width, height, scale: devicePixelRatio, fontScale: 1 };
  return { screen, window: { ...screen, height: height - device.statusBarHeight } };
}

/** Tells all components the size of the simulated phone. */
export function measurePhone() {
  sizes = measure();
  for (const listener of listeners) listener(sizes);
}

Object.assign(Dimensions, {
  get: (name: 'screen' | 'window') => sizes[name],
  addEventListener(_event: string, listener: Listener) {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
});
addEventListener('resize', measurePhone);
