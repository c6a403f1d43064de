import { emptyIfMissing, type Page, rowsOf, toPage } from '#shell/common/page.ts';

// Words that describe an answer of the back-end: `record({ id: required(id), text, images: rows(text) })`. A missing or
// unreadable value becomes an empty list or an empty text, otherwise undefined. Only a `required` one makes the answer fail.

export interface Shape<Value = unknown, None = unknown> {
  /** Undefined where the value is missing or makes no sense. */
  read: (value: unknown) => Value | undefined;
  /** Makes the value that takes its place then. */
  whenMissing: () => None;
  isRequired?: boolean;
}
/** `type Memo = Answer<typeof memo>` */
export type Answer<Described extends Shape> = NonNullable<ReturnType<Described['read']>>;

type Fields = Record<string, Shape>;
type NoneOf<Described extends Shape> = ReturnType<Described['whenMissing']>;
type Values<F extends Fields> = {
  [Name in keyof F as undefined extends NoneOf<F[Name]> ? never : Name]:
    | Answer<F[Name]>
    | NoneOf<F[Name]>;
} & { [Name in keyof F as undefined extends NoneOf<F[Name]> ? Name : never]?: Answer<F[Name]> };
type Plain<Value> = { -readonly [Name in keyof Value]: Value[Name] };

const nothing = () => undefined;

/** Reads one value where it is shown, of a record that is kept as it came: `readValue(rows(picture), card.pictures)`. */
export const readValue = <Value, None>(
  { read, whenMissing: none }: Shape<Value, None>,
  value: unknown,
) => read(value) ?? none();

/** A record without this field counts as missing: its row is left out, and an answer is a failure. */
export const required = <Value>({ read }: Shape<Value>): Shape<Value, never> => ({
  read,
  whenMissing: nothing as () => never,
  isRequired: true,
});

/** Gives a missing value another default: `or(figure, 0)`. */
export const withDefault = <Value, const None>(
  { read }: Shape<Value>,
  none: None,
): Shape<Value, None> => ({
  read,
  whenMissing: () => none,
});

/** Identifies a record among others of its kind. */
export type Id = string | number;

/** Compares two ids, which may come as texts and as numbers. A missing id equals no other. */
export const isSameId = (one?: Id | null, other?: Id | null) =>
  one != null && other != null && String(one) === String(other);

export const id: Shape<Id, undefined> = {
  read: (value) => (typeof value === 'string' || typeof value === 'number' ? value : undefined),
  whenMissing: nothing,
};

/** Texts, and dates as the back-end writes them. */
export const text: Shape<string, string> = {
  read: (value) => (value == null || typeof value === 'object' ? undefined : String(value)),
  whenMissing: () => '',
};

/** A text that stays undefined where it is missing, for one that is compared or sent on. */
export const optionalText = withDefault(text, undefined);

/** An amount or a quantity, which may come as a text. A missing one is undefined, not 0: a debt could look paid. */
export const figure: Shape<number, undefined> = {
  read(value) {
    const number = typeof value === 'string' && value.trim() ? Number(value) : value;
    return Number.isFinite(number) ? (number as number) : undefined;
  },
  whenMissing: nothing,
};

export const flag: Shape<boolean, boolean> = {
  read: (value) => (value == null ? undefined : !!value && value !== 'false' && value !== '0'),
  whenMissing: () => false,
};

/** A record with these fields. Fields that aren't described stay in it as they came. */
export function record<const F extends Fields>(fields: F): Shape<Plain<Values<F>>, undefined> {
  const described = Object.entries(fields);
  function read(value: unknown) {
    if (!value || typeof value !== 'object' || Array.isArray(value)) return undefined;
    const values: Record<string, unknown> = { ...value };
    for (const [name, field] of described) {
      const part = field.read(values[name]);
      if (part === undefined && field.isRequired) return undefined;
      values[name] = part === undefined ? field.whenMissing() : part;
    }
    return values as Plain<Values<F>>;
  }
  return { read, whenMissing: nothing };
}

/** A record that is sent back or compared as it came. Only the given fields are read. */
export const asReceived = <Value extends object>(fields: { [Name in keyof Value]?: Shape } = {}) =>
  record(fields as Fields) as Shape<Value, undefined>;

/** A table of values of one kind by their names, without the unreadable ones. */
export const valuesByName = <Value>(
  one: Shape<Value>,
): Shape<Record<string, Value>, undefined> => ({
  read(value) {
    const table = record({}).read(value);
    const entries = Object.entries(table ?? {}).map(([name, part]) => [name, one.read(part)]);
    return table && Object.fromEntries(entries.filter(([, part]) => part !== undefined));
  },
  whenMissing: nothing,
});
export const figuresByName = valuesByName(figure);

/** A record that is there also where the back-end leaves it out: then all its fields read as missing. */
export const blankIfMissing = <Value>(described: Shape<Value>): Shape<Value, Value> =>
  withDefault(described, described.read({})!);

export const rows = <Value>(row: Shape<Value>): Shape<Value[], Value[]> => ({
  read: (value) =>
    Array.isArray(value)
      ? value.map((one) => row.read(one)).filter((one) => one !== undefined)
      : undefined,
  whenMissing: () => [],
});

/** One page of a list, in whatever way the back-end wraps it. */
export const page = <Value>(row: Shape<Value>): Shape<Page<Value>, undefined> => ({
  read(answer) {
    if (!rowsOf(answer)) return undefined;
    const { records: given, total } = toPage(answer);
    const records = rows(row).read(given)!;
    return { records, total: total - given.length + records.length };
  },
  whenMissing: nothing,
});

/** An answer that some back-ends wrap into `data`. */
export const unwrapped = <Value, None>(described: Shape<Value, None>): Shape<Value, None> => ({
  ...described,
  read: (answer) => described.read((answer as { data?: unknown } | null)?.data ?? answer),
});

const isNothing = (answer: unknown) => !answer || (Array.isArray(answer) && !answer.length);

/** An answer that is missing where there is nothing: `orEmpty(rows(coupon), [])`. */
export const allowEmpty = <Value, None>(
  described: Shape<Value, None>,
  empty: unknown,
): Shape<Value, None> => ({
  ...described,
  read: (answer) => described.read(isNothing(answer) ? empty : answer),
});

/** One page of a list that the back-end leaves out where there are no rows. */
export const pageOrEmpty = <Value>(row: Shape<Value>): Shape<Page<Value>, undefined> => {
  const described = page(row);
  return { ...described, read: (answer) => described.read(emptyIfMissing(answer)) };
};
