import AsyncStorage from '@react-native-async-storage/async-storage';
import { useState } from 'react';
import { noop } from './common/noop';
import { useLaunch, userKey } from './launch';

/** Stores choices of the signed-in user on the phone. */
export function useRememberedChoices() {
  const launch = useLaunch();
  const [choices] = useState(() => {
    const keyOf = (name: string) => `${name}/${userKey(launch)}`;
    return {
      /** Reads the last choice. Returns the first of `values` if there is no valid choice. */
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
