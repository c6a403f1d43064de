import { emptyIfMissing, type Page, rowsOf, toPage } from '#shell/common/page.ts';

// Describes the answers of the back-end, and reads them: `record({ id: required(id), text, images: rows(text) })`.
// A missing list becomes an empty list, a missing text an empty text, and most other missing values become undefined.
// An unreadable value counts as missing. A record without a `required` value is missing as a whole.

/** Describes one value of an answer. */
export interface Shape<Value = unknown, Missing = unknown> {
  /** Converts the received value. Returns undefined if the value is missing or unreadable. */
  read: (value: unknown) => Value | undefined;
  /** Returns the value that replaces a missing one. */
  whenMissing: () => Missing;
  isRequired?: boolean;
}
/** The type of a described value: `type Memo = Answer<typeof memo>`. */
export type Answer<Described extends Shape> = NonNullable<ReturnType<Described['read']>>;

type Fields = Record<string, Shape>;
type WhenMissing<Described extends Shape> = ReturnType<Described['whenMissing']>;
/** The type of a record. Fields that can be undefined are optional. */
type Values<F extends Fields> = {
  [Name in keyof F as undefined extends WhenMissing<F[Name]> ? never : Name]:
    | Answer<F[Name]>
    | WhenMissing<F[Name]>;
} & {
  [Name in keyof F as undefined extends WhenMissing<F[Name]> ? Name : never]?: Answer<F[Name]>;
};
type Writable<Value> = { -readonly [Name in keyof Value]: Value[Name] };

const nothing = () => undefined;

/** Reads one value of a record that was stored as received: `readValue(rows(picture), card.pictures)`. */
export const readValue = <Value, Missing>(shape: Shape<Value, Missing>, value: unknown) =>
  shape.read(value) ?? shape.whenMissing();

/** A field that a record must have. Lists leave out rows without the field, and an answer without it is a failure. */
export const required = <Value>({ read }: Shape<Value>): Shape<Value, never> => ({
  read,
  whenMissing: nothing as () => never,
  isRequired: true,
});

/** Replaces a missing value by another default: `withDefault(figure, 0)`. */
export const withDefault = <Value, const Default>(
  { read }: Shape<Value>,
  value: Default,
): Shape<Value, Default> => ({ read, whenMissing: () => value });

/** Identifies a record among others of its kind. */
export type Id = string | number;

/** Compares two ids. The text "7" equals the number 7. A missing id equals no other id. */
export const isSameId = (one?: Id | null, other?: Id | null) =>
  one != null && other != null && String(one) === String(other);

export const id: Shape<Id, undefined> = {
  read: (value) => (typeof value === 'string' || typeof value === 'number' ? value : undefined),
  whenMissing: nothing,
};

/** A text or a date. Dates stay in the format of the back-end. */
export const text: Shape<string, string> = {
  read: (value) => (value == null || typeof value === 'object' ? undefined : String(value)),
  whenMissing: () => '',
};

/** A text that is undefined if it is missing, for texts that are compared or sent back. */
export const optionalText = withDefault(text, undefined);

/**
 * A number, which may be received as a text. A missing number becomes undefined, not 0: otherwise a debt could look
 * paid.
 */
export const figure: Shape<number, undefined> = {
  read(value) {
    const number = typeof value === 'string' && value.trim() ? Number(value) : value;
    return Number.isFinite(number) ? (number as number) : undefined;
  },
  whenMissing: nothing,
};

/** A boolean. The texts "false" and "0" are false. */
export const flag: Shape<boolean, boolean> = {
  read: (value) => (value == null ? undefined : !!value && value !== 'false' && value !== '0'),
  whenMissing: () => false,
};

/** A record with the described fields. Its other fields stay unchanged. */
export function record<const F extends Fields>(fields: F): Shape<Writable<Values<F>>, undefined> {
  const describedFields = Object.entries(fields);
  function read(received: unknown) {
    if (!received || typeof received !== 'object' || Array.isArray(received)) return undefined;
    const values: Record<string, unknown> = { ...received };
    for (const [name, field] of describedFields) {
      const value = field.read(values[name]);
      if (value === undefined && field.isRequired) return undefined;
      values[name] = value === undefined ? field.whenMissing() : value;
    }
    return values as Writable<Values<F>>;
  }
  return { read, whenMissing: nothing };
}

/**
 * A record whose type is written by hand: `asReceived<Order>({ id: required(id) })`. Fields that aren't described stay
 * as received, for records that are sent back or compared.
 */
export const asReceived = <Value extends object>(fields: { [Name in keyof Value]?: Shape } = {}) =>
  record(fields as Fields) as Shape<Value, undefined>;

/** A record with any field names, whose values have the same shape. Unreadable values are left out. */
export const valuesByName = <Value>(
  shape: Shape<Value>,
): Shape<Record<string, Value>, undefined> => ({
  read(received) {
    const values = record({}).read(received);
    if (!values) return undefined;
    const entries = Object.entries(values).map(([name, value]) => [name, shape.read(value)]);
    return Object.fromEntries(entries.filter(([, value]) => value !== undefined));
  },
  whenMissing: nothing,
});
export const figuresByName = valuesByName(figure);

/** Replaces a missing record by one whose fields are all missing, so that its fields can always be read. */
export const blankIfMissing = <Value>(described: Shape<Value>): Shape<Value, Value> =>
  withDefault(described, described.read({})!);

/** A list. Unreadable rows are left out. */
export const rows = <Value>(row: Shape<Value>): Shape<Value[], Value[]> => ({
  read: (list) =>
    Array.isArray(list)
      ? list.map((value) => row.read(value)).filter((value) => value !== undefined)
      : undefined,
  whenMissing: () => [],
});

/** One page of a list, received as `{ records, total }`, `{ items, total }` or a bare list. */
export const page = <Value>(row: Shape<Value>): Shape<Page<Value>, undefined> => ({
  read(answer) {
    if (!rowsOf(answer)) return undefined;
    const received = toPage(answer);
    const records = rows(row).read(received.records)!;
    const unreadableCount = received.records.length - records.length;
    return { records, total: received.total - unreadableCount };
  },
  whenMissing: nothing,
});

/** An answer that some back-ends wrap in `{ data }`. */
export const unwrapped = <Value, Missing>(
  described: Shape<Value, Missing>,
): Shape<Value, Missing> => ({
  ...described,
  read: (answer) => described.read((answer as { data?: unknown } | null)?.data ?? answer),
});

const isEmpty = (answer: unknown) => !answer || (Array.isArray(answer) && !answer.length);

/**
 * Allows an answer without content, such as null, "" or []. `empty` is read in place of such an answer:
 * `allowEmpty(rows(coupon), [])`.
 */
export const allowEmpty = <Value, Missing>(
  described: Shape<Value, Missing>,
  empty: unknown,
): Shape<Value, Missing> => ({
  ...described,
  read: (answer) => described.read(isEmpty(answer) ? empty : answer),
});

/** One page of a list, for back-ends that leave out the list if it has no rows. */
export const pageOrEmpty = <Value>(row: Shape<Value>): Shape<Page<Value>, undefined> => {
  const described = page(row);
  return { ...described, read: (answer) => described.read(emptyIfMissing(answer)) };
};
