import AsyncStorage from '@react-native-async-storage/async-storage';
import { useState } from 'react';
import { noop } from './common/noop';
import { ownerOf, useLaunch } from './launch';

/** What the phone remembers of the signed-in user's choices. */
export function useRememberedChoices() {
  const launch = useLaunch();
  const [choices] = useState(() => {
    const keyOf = (name: string) => `${name}/${ownerOf(launch)}`;
    return {
      /** The value chosen last, else the first of them. */
      async recall<const Value extends string>(name: string, ...values: Value[]): Promise<Value> {
        const text = await AsyncStorage.getItem(keyOf(name)).catch(noop);
        return values.find((value) => JSON.stringify(value) === text) ?? values[0]!;
      },
      remember(name: string, value: string) {
        AsyncStorage.setItem(keyOf(name), JSON.stringify(value)).catch(noop);
      },
    };
  });
  return choices;
}
