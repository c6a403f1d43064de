import type { Reducer } from 'redux';
import { failureText } from '#shell/failure_text.ts';
import { type ActionGroup, type ActionOf, type AnyAction, groupOf } from './actions';

/** What each action changes, by its type. Fields that a handler leaves out keep their values. */
export type Handlers<State, Group> = {
  [Type in ActionOf<Group>['type']]?: (
    state: State,
    action: Extract<ActionOf<Group>, { type: Type }>,
  ) => Partial<State>;
};

/** What one action changes, as `on` makes it. */
export interface Handler<State> {
  type: string;
  change: (state: State, action: never) => Partial<State>;
}

/** Lets a slice change at an action of another group: `on(changeCart, ({ result }, { change }) => ({ … }))`. */
export const on = <State, Action>(
  creator: { type: string } & ((...args: never) => Action),
  change: (state: State, action: Action) => Partial<State>,
): Handler<State> => ({ type: creator.type, change });

/** A reducer from its initial state and what each action changes. */
export function slice<State extends object, Group extends ActionGroup>(
  actions: Group,
  initial: State,
  handlers: Handlers<State, Group>,
): Reducer<State, AnyAction> {
  return reducer(actions, initial, handlers as RawHandlers<State>);
}

/** Each knows what its own action holds. */
export type RawHandlers<State> = Record<string, (state: State, action: never) => Partial<State>>;

export function reducer<State extends object>(
  actions: ActionGroup,
  initial: State,
  handlers: RawHandlers<State>,
) {
  const reduce = (state: State = initial, action: AnyAction): State => {
    const handler = Object.hasOwn(handlers, action.type) ? handlers[action.type] : undefined;
    return handler ? { ...state, ...handler(state, action as never) } : state;
  };
  if (__DEV__) groupOf.set(reduce, actions);
  return reduce;
}

/** The common handlers first, then the slice's own, whose fields win. */
export function merged<State extends object>(
  common: RawHandlers<State>,
  own: RawHandlers<State> = {},
): RawHandlers<State> {
  const both = { ...common, ...own };
  for (const type of Object.keys(own)) {
    const first = common[type];
    const then = own[type]!;
    if (first) {
      both[type] = (state, action) => {
        const changed = first(state, action);
        return { ...changed, ...then({ ...state, ...changed }, action) };
      };
    }
  }
  return both;
}

type Progress = readonly [busy: string, ended: string, error: string, answer?: string];

type ProgressFields<Table extends Record<string, Progress>> = {
  [Name in Table[keyof Table][0 | 1]]: boolean;
} & { [Name in Table[keyof Table][2]]: string | null } & {
  [Name in Table[keyof Table][3] & string]: unknown;
};

/**
 * Keeps how something that is sent goes, as options of a slice: under way, ended in whatever way, with which error, and
 * the answer if that is named too: `trackProgress({ CREATE_MEMO: ['creating', 'created', 'createError'] })`.
 */
export function trackProgress<const Table extends Record<string, Progress>>(table: Table) {
  const more: Record<string, unknown> = {};
  const handlers: Handler<unknown>[] = [];
  for (const [type, [busy, ended, failure, answer]] of Object.entries(table)) {
    const answered = (result: unknown) => (answer ? { [answer]: result } : {});
    const standing = (isBusy: boolean, hasEnded: boolean, error: string | null = null) => ({
      [busy]: isBusy,
      [ended]: hasEnded,
      [failure]: error,
    });
    Object.assign(more, standing(false, false), answered({}));
    handlers.push(
      { type, change: () => ({ ...standing(true, false), ...answered({}) }) },
      {
        type: `${type}_DONE`,
        change: (_, { result }: AnyAction) => ({ ...standing(false, true), ...answered(result) }),
      },
      {
        type: `${type}_FAIL`,
        change: (_, { error }: { error: string }) => standing(false, true, failureText(error)),
      },
    );
  }
  const statusFields = Object.keys(more) as (keyof ProgressFields<Table> & string)[];
  return { more: more as ProgressFields<Table>, statusFields, handlers };
}

/**
 * Further fields of a slice. Each load empties them, and its answer fills them:
 * `extraFields<{ author: string | null }>('LOAD_MEMOS', { author: null })`. Without `read` the Done action has them too.
 */
export function extraFields<Fields extends object>(
  type: string,
  empty: Fields,
  read: (done: never) => Fields = (done: AnyAction) =>
    Object.fromEntries(Object.keys(empty).map((name) => [name, done[name]])) as Fields,
) {
  const handlers: RawHandlers<unknown> = {
    [type]: () => empty,
    [`${type}_DONE`]: (_, done) => read(done),
  };
  return { more: empty, handlers };
}

type Type = { type: string };

/**
 * Empties a slice on an action of its own: `clearedBy(MemoActions.clearMemo, recordSlice(…))`. `loads` are the actions that
 * load its data. With them, late answers are dropped until the next load.
 */
export function clearedBy<State extends object>(
  clear: Type,
  reducer: Reducer<State, AnyAction>,
  loads?: Type[],
): Reducer<State, AnyAction> {
  return (state, action) => {
    if (action.type === clear.type) return reducer(undefined, action);
    const isInUse =
      !loads ||
      (state as { request?: object | null } | undefined)?.request ||
      loads.some(({ type }) => type === action.type);
    return state && !isInUse ? state : reducer(state, action);
  };
}
