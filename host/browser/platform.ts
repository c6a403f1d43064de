import { Platform as WebPlatform } from 'react-native-web';

/** The platform of the simulated phone. The simulated host app sets `OS`. */
export const Platform = {
  ...WebPlatform,
  OS: 'android' as 'android' | 'ios',
  get Version(): number | string {
    return Platform.OS === 'ios' ? '17.5' : 34;
  },
  select: <T>(choices: { [platform: string]: T }): T | undefined =>
    choices[Platform.OS] ?? choices.native ?? choices.default,
};
