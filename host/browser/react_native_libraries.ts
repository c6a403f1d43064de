export * from 'react-native-web';

// Libraries look these up while they load; in the browser they then take their web form.
export const TurboModuleRegistry = {
  get: () => null,
  getEnforcing: (name: string) => {
    throw new Error(`The browser has no native module "${name}"`);
  },
};
export const codegenNativeComponent = () => () => null;
