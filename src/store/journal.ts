import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';
import { presentOwner } from '#shell/owner.ts';

/** What the phone's storage didn't take. */
const memory = new Map<string, object>();

/**
 * Keeps what was sent until its outcome is known. Hosts end the program when they like, so it outlives that. It
 * belongs to the signed-in user, unless `owner` names others: a customer whom no colleague may charge again.
 */
export function journal<Entry extends object>(name: string, owner = presentOwner()) {
  const prefix = `${name}/${owner}/`;
  const keyOf = (id: unknown) => prefix + (typeof id === 'string' ? id : JSON.stringify(id));

  async function read(keys: readonly string[]): Promise<Entry[]> {
    const stored = new Map(await AsyncStorage.multiGet(keys).catch(() => []));
    return keys.flatMap((key) => {
      const entry = memory.get(key) ?? parse(stored.get(key));
      return entry ? [entry as Entry] : [];
    });
  }

  return {
    async find(id: unknown): Promise<Entry | undefined> {
      return (await read([keyOf(id)]))[0];
    },

    async list(): Promise<Entry[]> {
      const stored = await AsyncStorage.getAllKeys().catch(() => []);
      const keys = new Set([...stored, ...memory.keys()]);
      return read([...keys].filter((key) => key.startsWith(prefix)));
    },

    /** To be awaited before the request. Fails when the phone can't keep it; this run knows it all the same. */
    async remember(id: unknown, entry: Entry) {
      const key = keyOf(id);
      try {
        await AsyncStorage.setItem(key, JSON.stringify(entry));
        memory.delete(key);
      } catch {
        memory.set(key, entry);
        throw { message: '手机存储空间不足，请清理后再试' };
      }
    },

    async forget(id: unknown) {
      memory.delete(keyOf(id));
      await AsyncStorage.removeItem(keyOf(id)).catch(noop);
    },
  };
}

function parse(text?: string | null): object | null {
  try {
    const entry = JSON.parse(text ?? 'null');
    return entry && typeof entry === 'object' ? entry : null;
  } catch {
    return null;
  }
}
