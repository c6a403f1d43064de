/** `loadMineDone` -> `LOAD_MINE_DONE` */
type UpperSnake<
  Name extends string,
  Done extends string = '',
> = Name extends `${infer C}${infer Rest}`
  ? UpperSnake<Rest, `${Done}${C extends Lowercase<C> ? Uppercase<C> : `_${C}`}`>
  : Done;

type Payload = (...args: any[]) => object;
type TypeOf<Name, P> = P extends { type: infer T extends string } ? T : UpperSnake<Name & string>;

/** A store takes only records of open shape, which interfaces are not. */
type Open<T> = { [Field in keyof T]: T[Field] };

export type Creator<Type extends string = string, P extends Payload = Payload> = ((
  ...args: Parameters<P>
) => { type: Type } & Open<ReturnType<P>>) & { type: Type };

export type AnyCreator = ((...args: any[]) => any) & {
  type: string;
  /** How many plain arguments it takes, where it doesn't take a record. */
  plain?: number;
};
export type ActionGroup = Record<string, AnyCreator>;

/** Every action that a group makes, as a union that `action.type` narrows. */
export type ActionOf<Group> =
  Group extends Record<string, infer C>
    ? C extends (...args: any[]) => infer A
      ? A
      : never
    : never;

/**
 * Makes a group of action creators from a table of payloads. The type follows the creator's name
 * (`loadMine` gives `LOAD_MINE`) unless `named` gives another.
 */
export function actionGroup<const Table extends Record<string, Payload>>(
  table: Table,
): { [Name in keyof Table]: Creator<TypeOf<Name, Table[Name]>, Table[Name]> } {
  const creators = Object.entries(table).map(([name, payload]) => {
    const { type = upperSnake(name), plain } = payload as Partial<AnyCreator>;
    const creator = (...args: unknown[]) => ({ ...payload(...args), type });
    return [name, Object.assign(creator, { type, plain })];
  });
  return Object.fromEntries(creators);
}

/** The group's types as a table whose values equal their names, with further ones that no creator makes. */
export function actionTypes<Group extends ActionGroup, const More extends string = never>(
  group: Group,
  ...more: More[]
): { [Type in Group[keyof Group]['type'] | More]: Type } {
  const types = [...Object.values(group).map((creator) => creator.type), ...more];
  return Object.fromEntries(types.map((type) => [type, type])) as any;
}

/** The types of every group in an index, as one table. */
export function indexTypes<
  Index extends Record<string, ActionGroup>,
  const More extends string = never,
>(
  index: Index,
  ...more: More[]
): {
  [Type in { [G in keyof Index]: Index[G][keyof Index[G]]['type'] }[keyof Index] | More]: Type;
} {
  return Object.assign({}, ...Object.values(index).map((group) => actionTypes(group, ...more)));
}

function upperSnake(name: string): string {
  return name.replace(/[A-Z]/g, (capital) => `_${capital}`).toUpperCase();
}

// How a creator takes its payload. A typed arrow function serves as well, wherever it reads better.

/** A payload whose action type doesn't follow the creator's name. */
export function named<const Type extends string, P extends Payload>(type: Type, payload: P) {
  const same = (...args: Parameters<P>) => payload(...args) as ReturnType<P>;
  return Object.assign(same, { ...payload, type });
}

/** One record, of which the named fields go into the action. */
export function fields<const Name extends string>(
  ...names: Name[]
): (record: { [N in Name]?: any }) => { [N in Name]: any };
export function fields<T extends object>(...names: (keyof T & string)[]): (record: T) => T;
export function fields(...names: string[]) {
  return (record: Record<string, unknown> = {}) =>
    Object.fromEntries(names.filter((name) => name in record).map((name) => [name, record[name]]));
}

/** Plain arguments, which go into the action under these names. */
export function args<const Names extends string[]>(...names: Names) {
  const payload = (...values: { [I in keyof Names]?: any }): { [N in Names[number]]: any } =>
    Object.fromEntries(names.map((name, i) => [name, values[i]])) as any;
  return Object.assign(payload, { plain: names.length });
}

/** One record, copied whole into the action. */
export function all<T extends object = Record<string, any>>() {
  return (record?: T): T => ({ ...record }) as T;
}
