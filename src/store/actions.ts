/** `loadMineDone` -> `LOAD_MINE_DONE` */
type UpperSnake<
  Name extends string,
  Done extends string = '',
> = Name extends `${infer C}${infer Rest}`
  ? UpperSnake<Rest, `${Done}${C extends Lowercase<C> ? Uppercase<C> : `_${C}`}`>
  : Done;

/** An action of any group. */
export type AnyAction = { type: string; [field: string]: unknown };

type Payload = (...args: never) => object;
type TypeOf<Name, P> = P extends { type: infer T extends string } ? T : UpperSnake<Name & string>;

/** Turns an interface into a plain record type, which a store's actions need. */
type Open<T> = { [Field in keyof T]: T[Field] };

export type Creator<Type extends string = string, P extends Payload = Payload> = ((
  ...args: Parameters<P>
) => { type: Type } & Open<ReturnType<P>>) & { type: Type } & (P extends TakesRecord
    ? TakesRecord
    : unknown);

/** Marks what takes its fields in one record; the others take plain arguments. */
export interface TakesRecord {
  takesRecord: true;
}

interface Marks {
  type: string;
  takesRecord?: boolean;
  /** How many arguments it names. */
  argumentCount?: number;
}
/** A creator of any group. It can't be called, for its arguments are unknown. */
export type AnyCreator = ((...args: never) => { type: string }) & Marks;
/** A creator as workers call it. Its arguments were checked where the worker is declared. */
export type CheckedCreator = ((...args: unknown[]) => AnyAction) & Marks;

export type ActionGroup = Record<string, AnyCreator>;
export type CheckedGroup = Record<string, CheckedCreator>;

/** Every action that a group makes, as a union that `action.type` narrows. */
export type ActionOf<Group> =
  Group extends Record<string, infer C>
    ? C extends (...args: never) => infer A
      ? A
      : never
    : never;

/** The group that a table of payloads makes. */
export type CreatorsOf<Table extends Record<string, Payload>> = {
  [Name in keyof Table]: Creator<TypeOf<Name, Table[Name]>, Table[Name]>;
};

/**
 * Makes a group of action creators from a table of payloads. The type follows the creator's name
 * (`loadMine` gives `LOAD_MINE`) unless `withType` gives another.
 */
export function actionGroup<const Table extends Record<string, Payload>>(
  table: Table,
): CreatorsOf<Table> {
  const creators = Object.entries(table).map(([name, payload]) => {
    const {
      type = upperSnake(name),
      takesRecord,
      argumentCount = payload.length,
    } = payload as AnyCreator;
    const creator = (...args: never) => ({ ...payload(...args), type });
    return [name, Object.assign(creator, { type, takesRecord, argumentCount })];
  });
  const group: ActionGroup = Object.fromEntries(creators);
  if (__DEV__) for (const creator of Object.values(group)) groupOf.set(creator, group);
  return group as CreatorsOf<Table>;
}

/** The group that a slice, a listener or a creator belongs to. Only while developing. */
export const groupOf = new WeakMap<object, ActionGroup>();

/**
 * Throws where two action groups of one store declare the same type: an action of one would reach the slices of the other.
 * To share an action, take its creator over: `slice({ ...MemoActions, ...ShopActions }, …)`.
 */
export function refuseDuplicateTypes(slicesAndListeners: object[]) {
  const creators = slicesAndListeners.flatMap((one) => Object.values(groupOf.get(one) ?? {}));
  const byType = new Map(creators.map((creator) => [creator.type, creator]));
  const clashes = creators.filter((creator) => byType.get(creator.type) !== creator);
  if (clashes.length > 0) {
    const types = new Set(clashes.map(({ type }) => type));
    throw new Error(`Two action groups of one store declare ${[...types].join(', ')}`);
  }
}

function upperSnake(name: string): string {
  return name.replace(/[A-Z]/g, (capital) => `_${capital}`).toUpperCase();
}

// Payloads of action creators. The usual one is a typed function: `(records: Memo[], total: number) => ({ records, total })`.

/** A payload whose action type doesn't follow the creator's name. */
export function withType<const Type extends string, P extends Payload>(type: Type, payload: P) {
  const same = (...args: Parameters<P>) => payload(...(args as never)) as ReturnType<P>;
  return Object.assign(same, { argumentCount: payload.length, ...payload, type });
}

const takesRecord = <P extends Payload>(payload: P): P & TakesRecord =>
  Object.assign(payload, { takesRecord: true as const });

/** Takes one record, and puts the named fields of it into the action. */
export function fields<const Name extends string>(
  ...names: Name[]
): ((record: { [N in Name]?: unknown }) => { [N in Name]: unknown }) & TakesRecord;
export function fields<T extends object>(
  ...names: (keyof T & string)[]
): ((record: T) => T) & TakesRecord;
export function fields(...names: string[]) {
  return takesRecord((record: Record<string, unknown> = {}) =>
    Object.fromEntries(names.filter((name) => name in record).map((name) => [name, record[name]])),
  );
}

/** Takes plain arguments, and puts them into the action under these names; `args<[Row[], number]>` types them. */
export function args<const Names extends string[]>(
  ...names: Names
): (...values: { [I in keyof Names]?: unknown }) => { [N in Names[number]]: unknown };
export function args<Values extends unknown[]>(
  ...names: { [I in keyof Values]: string }
): (...values: Values) => Record<string, unknown>;
export function args(...names: string[]) {
  const payload = (...values: unknown[]) =>
    Object.fromEntries(names.map((name, i) => [name, values[i]]));
  return Object.assign(payload, { argumentCount: names.length });
}

/** For an action that carries nothing. */
export const noFields = () => ({});

/** The payload of most Fail actions. The creator takes the message: `loadMemoFail(message)`. */
export const failure = (error: string) => ({ error });

/** The payload of Fail actions whose creator takes a record: `loadMemoFail({ error })`. */
export const errorField = fields<{ error: string }>('error');

/** Takes one record, and copies it whole into the action. */
export function allFields(): ((record?: object) => object) & TakesRecord;
export function allFields<T extends object>(): ((record?: T) => T) & TakesRecord;
export function allFields() {
  return takesRecord((record?: object) => ({ ...record }));
}

/** The actions of a record that is loaded whole, from their payloads: `recordActions('Memo', query, done)`. */
export function recordActions<
  const Name extends string,
  Query extends Payload,
  Done extends Payload,
  Fail extends Payload = typeof errorField,
>(name: Name, query: Query, done: Done, fail: Fail = errorField as unknown as Fail) {
  return {
    [`load${name}`]: query,
    [`load${name}Done`]: done,
    [`load${name}Fail`]: fail,
    [`refresh${name}`]: query,
    [`refresh${name}Done`]: done,
  } as { [K in `load${Name}` | `refresh${Name}`]: Query } & {
    [K in `load${Name}Done` | `refresh${Name}Done`]: Done;
  } & { [K in `load${Name}Fail`]: Fail };
}

/** The actions of a list that comes page by page. `next` is the payload that asks for further pages. */
export function listActions<
  const Name extends string,
  Query extends Payload,
  Next extends Payload,
  Done extends Payload,
  Fail extends Payload = typeof errorField,
>(name: Name, query: Query, next: Next, done: Done, fail?: Fail) {
  return {
    ...recordActions(name, query, done, fail),
    [`loadMore${name}`]: next,
    [`loadMore${name}Done`]: done,
  } as ReturnType<typeof recordActions<Name, Query, Done, Fail>> & {
    [K in `loadMore${Name}`]: Next;
  } & { [K in `loadMore${Name}Done`]: Done };
}
