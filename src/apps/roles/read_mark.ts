import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useState } from 'react';
import { noop } from '#shell/common/noop.ts';

/**
 * Remembers on this phone whether an announcement was read. `isRead` is undefined until the phone's
 * storage has answered. `mark` is the stored text that means "read".
 */
export function useReadMark(key: string, mark = 'true') {
  const [isRead, setRead] = useState<boolean>();
  useEffect(() => {
    AsyncStorage.getItem(key)
      .catch(noop)
      .then((text) => setRead(text === mark));
  }, [mark, key]);
  const markRead = () => {
    setRead(true);
    AsyncStorage.setItem(key, mark).catch(noop);
  };
  return { isRead, markRead };
}
