/** `loadMineDone` -> `LOAD_MINE_DONE`. Without `Result`, TypeScript would refuse names of over 50 letters. */
type UpperSnake<
  Name extends string,
  Result extends string = '',
> = Name extends `${infer Letter}${infer Rest}`
  ? UpperSnake<
      Rest,
      `${Result}${Letter extends Lowercase<Letter> ? Uppercase<Letter> : `_${Letter}`}`
    >
  : Result;

/** An action of any group. */
export type AnyAction = { type: string; [field: string]: unknown };

/** Returns the fields of an action, without its type. */
type MakePayload = (...args: never) => object;
type TypeOf<Name, P> = P extends { type: infer T extends string } ? T : UpperSnake<Name & string>;

/** Turns an interface into a plain record type, which a store's actions need. */
type PlainRecord<T> = { [Field in keyof T]: T[Field] };

/** Creates the actions of one type: `loadMemos('s1')` gives `{ type: 'LOAD_MEMOS', shopId: 's1' }`. */
export type Creator<Type extends string = string, P extends MakePayload = MakePayload> = ((
  ...args: Parameters<P>
) => { type: Type } & PlainRecord<ReturnType<P>>) & { type: Type } & (P extends TakesRecord
    ? TakesRecord
    : unknown);

/** Marks a function that takes one record, such as `loadMemo({ id })`, and not plain arguments. */
export interface TakesRecord {
  takesRecord: true;
}

interface CreatorInfo {
  type: string;
  takesRecord?: boolean;
}
/** A creator of any group. It can't be called, because the types of its arguments are unknown. */
export type AnyCreator = ((...args: never) => { type: string }) & CreatorInfo;
/** A creator that can be called with any arguments, for code whose callers have checked the types. */
export type UntypedCreator = ((...args: unknown[]) => AnyAction) & CreatorInfo;

export type ActionGroup = Record<string, AnyCreator>;
export type UntypedGroup = Record<string, UntypedCreator>;

/** The union of all actions of a group. Comparing `action.type` narrows it. */
export type ActionOf<Group> =
  Group extends Record<string, infer C>
    ? C extends (...args: never) => infer A
      ? A
      : never
    : never;

/** The action creators that `actionGroup` makes from a table of functions. */
export type CreatorsOf<Table extends Record<string, MakePayload>> = {
  [Name in keyof Table]: Creator<TypeOf<Name, Table[Name]>, Table[Name]>;
};

/**
 * Makes a group of action creators: `actionGroup({ loadMine: (id: Id) => ({ id }) })`. Each entry returns the
 * fields of its action. The action type follows from the name, here `LOAD_MINE`, unless `withType` sets another one.
 */
export function actionGroup<const Table extends Record<string, MakePayload>>(
  table: Table,
): CreatorsOf<Table> {
  const creators = Object.entries(table).map(([name, makePayload]) => {
    const { type = upperSnake(name), takesRecord } = makePayload as Partial<CreatorInfo>;
    const creator = (...args: never) => ({ ...makePayload(...args), type });
    return [name, Object.assign(creator, { type, takesRecord })];
  });
  const group: ActionGroup = Object.fromEntries(creators);
  if (__DEV__) for (const creator of Object.values(group)) groupOf.set(creator, group);
  return group as CreatorsOf<Table>;
}

/** The action group of each slice, listener and creator. Filled only in development. */
export const groupOf = new WeakMap<object, ActionGroup>();

/**
 * Throws if two action groups of a store have the same action type: an action of one group would also change the slices
 * of the other. Two slices can share an action by its creator: `slice({ ...MemoActions, ...ShopActions }, …)`.
 */
export function refuseDuplicateTypes(slicesAndListeners: object[]) {
  const creators = slicesAndListeners.flatMap((part) => Object.values(groupOf.get(part) ?? {}));
  const lastOfType = new Map(creators.map((creator) => [creator.type, creator]));
  const duplicates = creators.filter((creator) => lastOfType.get(creator.type) !== creator);
  if (duplicates.length > 0) {
    const types = new Set(duplicates.map(({ type }) => type));
    throw new Error(`Two action groups of one store declare ${[...types].join(', ')}`);
  }
}

function upperSnake(name: string): string {
  return name.replace(/[A-Z]/g, (capital) => `_${capital}`).toUpperCase();
}

// Ready-made entries for `actionGroup`. An entry can also be written out: `(records: Memo[]) => ({ records })`.

/** Gives an action a type that doesn't follow from its name: `loadLogo: withType('GETLOGO', fields('phone'))`. */
export function withType<const Type extends string, P extends MakePayload>(
  type: Type,
  makePayload: P,
) {
  const copy = (...args: Parameters<P>) => makePayload(...(args as never)) as ReturnType<P>;
  // The functions of `fields` have their own `takesRecord`.
  return Object.assign(copy, { ...makePayload, type });
}

const markTakesRecord = <P extends MakePayload>(makePayload: P): P & TakesRecord =>
  Object.assign(makePayload, { takesRecord: true as const });

/** Takes one record, and puts only the named fields into the action. */
export function fields<const Name extends string>(
  ...names: Name[]
): ((record: { [N in Name]?: unknown }) => { [N in Name]: unknown }) & TakesRecord;
export function fields<T extends object>(
  ...names: (keyof T & string)[]
): ((record: T) => T) & TakesRecord;
export function fields(...names: string[]) {
  return markTakesRecord((record: Record<string, unknown> = {}) =>
    Object.fromEntries(names.filter((name) => name in record).map((name) => [name, record[name]])),
  );
}

/** Takes one record, and puts all its fields into the action. */
export function allFields(): ((record?: object) => object) & TakesRecord;
export function allFields<T extends object>(): ((record?: T) => T) & TakesRecord;
export function allFields() {
  return markTakesRecord((record?: object) => ({ ...record }));
}

/**
 * Takes plain arguments, and puts them into the action under these names. A type can be given: `args<[Row[], number]>`.
 */
export function args<const Names extends string[]>(
  ...names: Names
): (...values: { [I in keyof Names]?: unknown }) => { [N in Names[number]]: unknown };
export function args<Values extends unknown[]>(
  ...names: { [I in keyof Values]: string }
): (...values: Values) => Record<string, unknown>;
export function args(...names: string[]) {
  return (...values: unknown[]) => Object.fromEntries(names.map((name, i) => [name, values[i]]));
}

/** For an action without fields. */
export const noFields = () => ({});

/** For Fail actions whose creator takes the message: `loadMemoFail(message)`. */
export const failure = (error: string) => ({ error });

/** For Fail actions whose creator takes a record: `loadMemoFail({ error })`. */
export const errorField = fields<{ error: string }>('error');

interface RecordActionOptions<Query, Done, Fail> {
  /** For the actions that load and refresh. */
  query: Query;
  /** For the Done actions, which carry the answer. */
  done: Done;
  /** For the Fail action. `errorField` by default. */
  fail?: Fail;
}

/**
 * Entries of `actionGroup` for a record that is loaded and refreshed: `recordActions('Memo', { query, done })` has
 * `loadMemo`, `loadMemoDone`, `loadMemoFail`, `refreshMemo` and `refreshMemoDone`.
 */
export function recordActions<
  const Name extends string,
  Query extends MakePayload,
  Done extends MakePayload,
  Fail extends MakePayload = typeof errorField,
>(name: Name, { query, done, fail }: RecordActionOptions<Query, Done, Fail>) {
  return {
    [`load${name}`]: query,
    [`load${name}Done`]: done,
    [`load${name}Fail`]: fail ?? errorField,
    [`refresh${name}`]: query,
    [`refresh${name}Done`]: done,
  } as { [K in `load${Name}` | `refresh${Name}`]: Query } & {
    [K in `load${Name}Done` | `refresh${Name}Done`]: Done;
  } & { [K in `load${Name}Fail`]: Fail };
}

interface ListActionOptions<Query, NextPage, Done, Fail>
  extends RecordActionOptions<Query, Done, Fail> {
  /** For the action that loads the next page. */
  nextPage: NextPage;
}

/**
 * Entries of `actionGroup` for a list that is loaded page by page: those of `recordActions`, and `loadMoreMemos` with
 * `loadMoreMemosDone`.
 */
export function listActions<
  const Name extends string,
  Query extends MakePayload,
  NextPage extends MakePayload,
  Done extends MakePayload,
  Fail extends MakePayload = typeof errorField,
>(name: Name, { nextPage, ...options }: ListActionOptions<Query, NextPage, Done, Fail>) {
  return {
    ...recordActions(name, options),
    [`loadMore${name}`]: nextPage,
    [`loadMore${name}Done`]: options.done,
  } as ReturnType<typeof recordActions<Name, Query, Done, Fail>> & {
    [K in `loadMore${Name}`]: NextPage;
  } & { [K in `loadMore${Name}Done`]: Done };
}
