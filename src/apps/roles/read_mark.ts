import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useState } from 'react';
import { noop } from '#shell/common/noop.ts';

/**
 * Whether a note was read on this phone (undefined until that is known), and how to mark it as
 * read.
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
