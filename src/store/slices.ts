import type { Reducer } from 'redux';
import { failureOrDefault } from '#shell/failure_text.ts';
import { type ActionGroup, type ActionOf, type AnyAction, groupOf } from './actions';

/** The changes of a slice, by action type. Fields that a handler doesn't return keep their values. */
export type Handlers<State, Group> = {
  [Type in ActionOf<Group>['type']]?: (
    state: State,
    action: Extract<ActionOf<Group>, { type: Type }>,
  ) => Partial<State>;
};

/** A change of a slice by one type of action. */
export interface Handler<State> {
  type: string;
  change: (state: State, action: never) => Partial<State>;
}

/** Changes a slice when an action is dispatched: `on(changeCart, (cart, { change }) => ({ … }))`. */
export const on = <State, Action>(
  creator: { type: string } & ((...args: never) => Action),
  change: (state: State, action: Action) => Partial<State>,
): Handler<State> => ({ type: creator.type, change });

/** Makes a slice of its initial state and its changes: `slice(MemoActions, { isOpen: false }, { OPEN_MEMO: … })`. */
export function slice<State extends object, Group extends ActionGroup>(
  actions: Group,
  initial: State,
  handlers: Handlers<State, Group>,
): Reducer<State, AnyAction> {
  return untypedSlice(actions, initial, handlers as UntypedHandlers<State>);
}

/** Handlers without the types of their actions, which `Handlers` or `on` have already checked. */
export type UntypedHandlers<State> = Record<
  string,
  (state: State, action: never) => Partial<State>
>;

export function untypedSlice<State extends object>(
  actions: ActionGroup,
  initial: State,
  handlers: UntypedHandlers<State>,
) {
  const reduce = (state: State = initial, action: AnyAction): State => {
    const handler = Object.hasOwn(handlers, action.type) ? handlers[action.type] : undefined;
    return handler ? { ...state, ...handler(state, action as never) } : state;
  };
  if (__DEV__) groupOf.set(reduce, actions);
  return reduce;
}

/** Merges handlers by action type. Two handlers of one type run after each other, and the fields of `further` win. */
export function mergeHandlers<State extends object>(
  basic: UntypedHandlers<State>,
  further: UntypedHandlers<State> = {},
): UntypedHandlers<State> {
  const merged = { ...basic, ...further };
  for (const type of Object.keys(further)) {
    const first = basic[type];
    const second = further[type]!;
    if (first) {
      merged[type] = (state, action) => {
        const changed = first(state, action);
        return { ...changed, ...second({ ...state, ...changed }, action) };
      };
    }
  }
  return merged;
}

/** Names of the fields that follow one request. */
type ProgressNames = readonly [busy: string, ended: string, error: string, answer?: string];

type ProgressFields<Table extends Record<string, ProgressNames>> = {
  [Name in Table[keyof Table][0 | 1]]: boolean;
} & { [Name in Table[keyof Table][2]]: string | null } & {
  [Name in Table[keyof Table][3] & string]: unknown;
};

/**
 * Returns slice options that follow the progress of requests, by action type:
 *
 *     trackProgress({ CREATE_MEMO: ['creating', 'created', 'createError'] })
 *
 * The first field is true while the request is pending, the second field after its success or failure, and the third
 * field holds the error. A fourth name adds a field for the answer, which is `{}` until a success. `statusFields` are
 * the names of all these fields.
 */
export function trackProgress<const Table extends Record<string, ProgressNames>>(table: Table) {
  const initialFields: Record<string, unknown> = {};
  const handlers: Handler<unknown>[] = [];
  for (const [type, [busy, ended, failure, answer]] of Object.entries(table)) {
    const answerField = (result: unknown) => (answer ? { [answer]: result } : {});
    const progress = (isBusy: boolean, hasEnded: boolean, error: string | null = null) => ({
      [busy]: isBusy,
      [ended]: hasEnded,
      [failure]: error,
    });
    Object.assign(initialFields, progress(false, false), answerField({}));
    handlers.push(
      { type, change: () => ({ ...progress(true, false), ...answerField({}) }) },
      {
        type: `${type}_DONE`,
        change: (_, { result }: AnyAction) => ({
          ...progress(false, true),
          ...answerField(result),
        }),
      },
      {
        type: `${type}_FAIL`,
        change: (_, { error }: { error: string }) => progress(false, true, failureOrDefault(error)),
      },
    );
  }
  const statusFields = Object.keys(initialFields) as (keyof ProgressFields<Table> & string)[];
  return { initialFields: initialFields as ProgressFields<Table>, statusFields, handlers };
}

/**
 * Returns slice options for further fields that are loaded together with the data:
 *
 *     extraFields<{ author: string | null }>('LOAD_MEMOS', { author: null })
 *
 * A load that empties the data also resets the fields to `empty`. `read` finds the new values in the Done action, by
 * default under the same names.
 */
export function extraFields<Fields extends object>(
  type: string,
  empty: Fields,
  read: (done: never) => Fields = (done: AnyAction) =>
    Object.fromEntries(Object.keys(empty).map((name) => [name, done[name]])) as Fields,
) {
  const handlers: UntypedHandlers<{ loaded: boolean }> = {
    [type]: ({ loaded }) => (loaded ? {} : empty),
    [`${type}_DONE`]: (_, done) => read(done),
  };
  return { initialFields: empty, handlers };
}

type HasType = { type: string };

/**
 * Resets a slice when an action is dispatched: `clearedBy(MemoActions.clearMemo, recordSlice(…))`.
 *
 * `loads` are the creators of the actions that load the slice. If they are given, an emptied slice ignores all other
 * actions until the next load, so that a late answer doesn't fill it again.
 */
export function clearedBy<State extends object>(
  clear: HasType,
  reducer: Reducer<State, AnyAction>,
  loads?: HasType[],
): Reducer<State, AnyAction> {
  return (state, action) => {
    if (action.type === clear.type) return reducer(undefined, action);
    const isEmptied = state && !(state as { request?: object | null }).request;
    const isLoad = loads?.some(({ type }) => type === action.type);
    return loads && isEmptied && !isLoad ? state : reducer(state, action);
  };
}
