import { asRequestError, type RequestError } from '#shell/services/http.ts';
import { throwUnsent } from './old_once';

interface MergeOptions<T> {
  /** What tells a row of a list from the others. */
  idOf?: (row: never) => unknown;
  /** How fields are called, for the notice that somebody else has changed one. */
  names?: Record<string, string>;
  /** What fits together only as a whole, such as a sum and its parts: of two changes one is refused. */
  isWhole?: boolean;
  /**
   * The fields of which that is true, such as a reward of so much for so many visits; several as a list, such as a
   * region and its street.
   */
  wholes?: (string | string[])[];
  /**
   * What keeps the form from saving a record, in the user's words: its own check. Two changes, each right for itself,
   * may make a record that nobody could have saved.
   */
  faultOf?: (record: T) => string | undefined;
}

type Fields = Record<string, unknown>;
const isObject = (value: unknown): value is Fields => !!value && typeof value === 'object';
const isRecord = (value: unknown): value is Fields => isObject(value) && !Array.isArray(value);
const isUnset = (value: unknown) =>
  value == null || value === '' || (Array.isArray(value) && !value.length);
const keysOf = (...records: object[]) => [...new Set(records.flatMap(Object.keys))];

/** A form writes a day, which may come back with a time, and a text, which may come back without blanks at its ends. */
const textOf = (value: unknown) =>
  String(value)
    .trim()
    .replace(/^(\d{4}-\d\d-\d\d)[ T]00:00.*$/, '$1');

/**
 * For what was typed, and what the back-end has made of it. A form may write as a text what came as a figure, and leave
 * out what came empty.
 */
export function isSame(a: unknown, b: unknown): boolean {
  if (isUnset(a) || isUnset(b)) return isUnset(a) && isUnset(b);
  if (!isObject(a) || !isObject(b)) return textOf(a) === textOf(b);
  return (
    Array.isArray(a) === Array.isArray(b) && keysOf(a, b).every((key) => isSame(a[key], b[key]))
  );
}

export const outdated = (what: string, more: object = {}): RequestError => ({
  message: `${what}您填写的还没有保存。可先复制，再重新打开核对`,
  isUnknown: false,
  isOutdated: true,
  ...more,
});

/**
 * What `mine` (the form) has changed since `before` (what it opened with) goes onto `theirs` (what stands on the server
 * now). Records are merged field by field, lists row by row. Where both have changed the same, it throws a refusal that
 * says so, with what stands there (`theirs`). What the form has `sent` already, and may have arrived, is nobody else's.
 */
export function merged<T>(
  before: T,
  mine: T,
  theirs: T,
  {
    idOf = ({ id }: Fields) => id,
    names = {},
    isWhole,
    wholes = [],
    faultOf,
    sent = [],
  }: MergeOptions<T> & { sent?: T[] } = {},
): T {
  /** By their ids; nothing where the rows have none of their own. */
  function rowsOf(list: unknown): Map<string, unknown> | undefined {
    if (!isUnset(list) && !Array.isArray(list)) return undefined;
    const rows = (list || []) as unknown[];
    const ids = rows.map((row) => (isRecord(row) ? idOf(row as never) : row));
    const isTold = ids.every((id) => id != null) && new Set(ids.map(String)).size === ids.length;
    return isTold ? new Map(rows.map((row, at) => [String(ids[at]), row])) : undefined;
  }

  const namesOf = (fields: string[]) =>
    [...new Set(fields.flatMap((one) => names[one] ?? []))].join('、');

  const partOf = (record: unknown, key: string) => (record as Fields | undefined)?.[key];

  /** A field that belongs to others is decided with them. */
  function mergeField(known: unknown[], my: Fields, their: Fields, key: string, name?: string) {
    const whole = wholes.map((one) => [one].flat()).find((one) => one.includes(key));
    if (!whole) {
      const were = known.map((was) => partOf(was, key));
      return merge(were, my[key], their[key], names[key] ?? name);
    }
    const partsOf = (record: unknown): Fields =>
      Object.fromEntries(whole.map((one) => [one, partOf(record, one)]));
    const his = whole.filter((one) => !known.some((was) => isSame(partOf(was, one), their[one])));
    const what = namesOf(his) || namesOf(whole) || name;
    return partOf(merge(known.map(partsOf), partsOf(my), partsOf(their), what, true), key);
  }

  /** Row by row; nothing where they can't be told apart. */
  function mergeRows(known: unknown[], my: unknown, their: unknown, name?: string) {
    const lists = [my, their, ...known].map(rowsOf);
    if (lists.includes(undefined)) return undefined;
    const [ours, others, ...were] = lists as [Map<string, unknown>, Map<string, unknown>];
    return [...new Set([...ours.keys(), ...others.keys()])]
      .map((id) => {
        const rows = were.map((was: Map<string, unknown>) => was.get(id));
        return merge(rows, ours.get(id), others.get(id), name);
      })
      .filter((row) => row !== undefined);
  }

  function merge(
    known: unknown[],
    my: unknown,
    their: unknown,
    name?: string,
    isOne = isWhole,
  ): unknown {
    if (isSame(my, their) || known.some((was) => isSame(was, their))) return my;
    // A whole may be saved as it was proposed.
    if (!isWhole && known.every((was) => isSame(was, my))) return their;
    if (!isOne && isRecord(my) && isRecord(their)) {
      const fields = keysOf(my, their).map((key) => [key, mergeField(known, my, their, key, name)]);
      return Object.fromEntries(fields);
    }
    const areRows = !isOne && (Array.isArray(my) || Array.isArray(their));
    const rows = areRows && mergeRows(known, my, their, name);
    if (rows) return rows;
    throw outdated(`${name ? `“${name}”` : '这项内容'}刚刚被他人修改，`, { theirs: their });
  }

  const whole = merge([before, ...sent], mine, theirs) as T;
  const fault = faultOf?.(whole);
  // What the form itself has let through, such as an old record, is no reason.
  if (fault && !faultOf!(mine)) {
    throw outdated(`这项内容刚刚被他人修改，加上您的修改后不能保存：\n${fault}\n`);
  }
  return whole;
}

interface WholeRecord<T, Answer> extends MergeOptions<T> {
  /** What the form opened with: the very record, at each of its saves. */
  before: T;
  /** What stands in it now. */
  mine: T;
  /** Asks for what stands on the server now, in the same form. */
  read: () => Promise<T>;
  send: (record: T) => Promise<Answer>;
}

/** What a form has sent and may have arrived, by what it opened with. */
const sentBy = new WeakMap<object, object[]>();

/** After a restart of the program: a form that opens with `before` had these fields when it was sent. */
export function recallSent<T extends object>(before: T, sent: Partial<T>[]): T {
  sentBy.set(
    before,
    sent.map((fields) => ({ ...before, ...fields })),
  );
  return before;
}

/**
 * Whether a form no longer shows what it has sent without an answer. Where that is what it opened with (`before`) again,
 * something else may stand there: to save it is a change, and to leave it is to be asked about.
 */
export const isTakenBack = (before: object, mine = before) => {
  const last = sentBy.get(before)?.at(-1);
  return !!last && !isSame(last, mine);
};

/** For a record that is sent whole: only what this user has changed replaces what stands there. */
export async function sendMerged<T extends object, Answer>({
  before,
  mine,
  read,
  send,
  ...options
}: WholeRecord<T, Answer>): Promise<Answer> {
  const theirs = await read().catch(throwUnsent);
  const sent = (sentBy.get(before) ?? []) as T[];
  const record = merged(before, mine, theirs, { ...options, sent });
  sentBy.set(before, [...sent, mine]);
  return send(record).catch((cause) => {
    const { isUnknown, isOffline } = asRequestError(cause);
    if (!isUnknown || isOffline) sentBy.set(before, sent);
    throw cause;
  });
}
