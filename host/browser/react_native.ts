import { Platform as WebPlatform } from 'react-native-web';

export * from './react_native_libraries';

/** The phone that is played. Tests and the preview host switch `OS`. */
export const Platform = {
  ...WebPlatform,
  OS: 'android' as 'android' | 'ios',
  Version: 34,
  select: <T>(choices: { [platform: string]: T }): T | undefined =>
    choices[Platform.OS] ?? choices.native ?? choices.default,
};

/** Filled by whoever plays the host. */
export const NativeModules: Record<string, any> = {};
