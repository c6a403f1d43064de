import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';
import { presentOwner } from '#shell/present_launch.ts';
import { asRequestError } from '#shell/services/http.ts';

/** Where the phone's storage failed: what it didn't take, and null for what it didn't let go. */
const memory = new Map<string, object | null>();
/** Where an entry that was read or written stands. */
const places = new WeakMap<object, string>();

/** Keys of earlier versions that this run has removed. */
const cleared = new Set<string>();

/** Nobody comes back to what was sent so long ago. */
const KEPT_FOR = 30 * 24 * 3600 * 1000;

const textOf = (value: unknown) =>
  typeof value === 'string' ? value : (JSON.stringify(value) ?? '');

/** The same id may come as a text and as a number. */
const withTexts = (id: unknown) =>
  typeof id === 'object'
    ? JSON.stringify(id, (_, part) => (typeof part === 'number' ? String(part) : part))
    : id;

/** Stands for a value without telling it: it may name a person, an identity card or a bank card. */
export const digest = (value: unknown) => bytesToHex(sha256(utf8ToBytes(textOf(value))));

/** Enough to tell one value from another, too little to find out a card number by trying. */
export const markOf = (value: unknown) => digest(value).slice(0, 4);

/**
 * Keeps what was sent until its outcome is known. Hosts end the program when they like, so it outlives that. It
 * belongs to the signed-in user, unless `owner` names others, such as `presentRetailer()`. What can't be read fails:
 * it may hold what must not be sent again. With `keptFor` an entry with its time `at` counts no longer than that: a note
 * of what was done and may not show yet.
 */
export function journal<Entry extends object>(
  name: string,
  owner = presentOwner(),
  keptFor = KEPT_FOR,
) {
  const prefix = `${name}/${owner}/`;
  /** An id, or an entry that was read here. Earlier versions kept it under the id as it came, or under that itself. */
  const keysOf = (id: unknown) => {
    const place = places.get(id as object);
    if (place) return [place];
    const keys = [`#${digest(withTexts(id))}`, `#${digest(id)}`, textOf(id)];
    return [...new Set(keys)].map((key) => prefix + key);
  };

  async function read(keys: readonly string[]): Promise<Entry[]> {
    const stored = await AsyncStorage.multiGet(keys).catch(unreadable);
    const entries = stored.flatMap(([key, text]) => {
      const entry = memory.has(key) ? memory.get(key) : parse(text);
      if (!entry || isOld(entry, keptFor)) return [];
      places.set(entry, key);
      return [entry as Entry & { at?: number; sentAt?: number }];
    });
    // The clock was set back since. How long ago it was nobody knows, but from now on time counts.
    for (const entry of entries) {
      const time = entry.sentAt ? 'sentAt' : 'at';
      if (!entry[time] || entry[time] <= Date.now()) continue;
      entry[time] = Date.now();
      await hold(entry, entry);
    }
    return entries;
  }

  /** Earlier versions kept under each user what is his retailer's by now. */
  async function adopt() {
    if (!owner.endsWith(']')) return;
    const users = `${name}/${owner.replace(/]$/, ',')}`;
    const stored = await AsyncStorage.getAllKeys().catch(unreadable);
    for (const entry of await read(stored.filter((key) => key.startsWith(users)))) {
      const key = places.get(entry)!;
      const own = prefix + key.slice(key.indexOf(']/', users.length) + 2);
      // Another one of the same stands there: this one follows once that is over.
      if ((await read([own])).length) continue;
      places.set(entry, own);
      await hold(entry, entry);
      await remove([key]);
    }
  }

  async function write(id: unknown, entry: Entry) {
    const [key, ...former] = keysOf(id);
    await AsyncStorage.setItem(key!, JSON.stringify(entry));
    memory.delete(key!);
    places.set(entry, key!);
    const left = former.filter((one) => !cleared.has(one));
    for (const one of left) cleared.add(one);
    if (left.length) void remove(left);
    void sweep();
  }

  const hold = (id: unknown, entry: Entry) =>
    write(id, entry).catch(() => {
      const key = keysOf(id)[0]!;
      memory.set(key, entry);
      places.set(entry, key);
    });

  async function find(id: unknown): Promise<Entry | undefined> {
    await adopt();
    return (await read(keysOf(id)))[0];
  }

  /** To be awaited before the request. Where the phone can't keep it, this fails and leaves all as it was. */
  const remember = (id: unknown, entry: Entry) =>
    write(id, entry).catch(() => {
      throw { message: '手机存储空间不足，请清理后再试' };
    });

  const forget = (id: unknown) => remove(keysOf(id));

  return {
    find,

    async list(): Promise<Entry[]> {
      await adopt();
      const stored = await AsyncStorage.getAllKeys().catch(unreadable);
      const keys = new Set([...stored, ...memory.keys()]);
      return read([...keys].filter((key) => key.startsWith(prefix)));
    },

    remember,

    /** The same for what no full phone may prevent: then this run knows it at least. */
    hold,

    forget,

    /**
     * Sends something, which stands here as under way until it is refused or gets no connection. Neither says anything of
     * an earlier one, which counts again then. Once it is done, the entry stays.
     */
    async sendNoted<Answer>(id: unknown, entry: Entry, send: () => Promise<Answer>) {
      const earlier = await find(id);
      await remember(id, entry);
      try {
        return await send();
      } catch (cause) {
        const { isUnknown, isOffline } = asRequestError(cause);
        if (!isUnknown || isOffline) await (earlier ? hold(id, earlier) : forget(id));
        throw cause;
      }
    },
  };
}

async function remove(keys: string[]) {
  for (const key of keys) memory.set(key, null);
  await AsyncStorage.multiRemove(keys)
    .catch(() => AsyncStorage.multiSet(keys.map((key) => [key, 'null'])))
    .then(() => {
      for (const key of keys) if (memory.get(key) === null) memory.delete(key);
    }, noop);
}

function unreadable(): never {
  throw { message: '手机存储无法读取，请重启手机后再试' };
}

function parse(text?: string | null): Record<string, unknown> | null {
  try {
    const entry = JSON.parse(text ?? 'null');
    return entry && typeof entry === 'object' ? entry : null;
  } catch {
    return null;
  }
}

type Times = { at?: unknown; sentAt?: unknown; startedAt?: unknown };

function isOld({ at, sentAt = at, startedAt = sentAt }: Times, keptFor = KEPT_FOR) {
  return typeof startedAt === 'number' && Date.now() - startedAt > keptFor;
}

let isSwept = false;

/** Removes, once in a run, what is old: also that of people who never come back. */
async function sweep() {
  if (isSwept) return;
  isSwept = true;
  const keys = await AsyncStorage.getAllKeys().catch(() => []);
  // The name, the owner and the id.
  const entries = await AsyncStorage.multiGet(
    keys.filter((key) => key.split('/').length > 2),
  ).catch(() => []);
  const old = entries.filter(([, text]) => isOld(parse(text) ?? {})).map(([key]) => key);
  if (old.length) await AsyncStorage.multiRemove(old).catch(noop);
}
