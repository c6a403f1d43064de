import type { Reducer } from 'redux';
import type { Page, RowOf } from '#shell/common/page.ts';
import type { RequestError } from '#shell/services/http.ts';
import type { ActionGroup, AnyAction, AnyCreator, failure } from './actions';
import type { StorePart } from './create_store';
import type { Listener } from './listener';
import type { LoadListenerOptions } from './load_listeners';
import type { ActionNamed } from './request_types';
import type { Handler, Handlers } from './slices';

// The types behind `loadsRecord` and `loadsList`. `Name` is the name of the loaded data in its actions: `Memos` in
// `loadMemos`.

/** The parameters of a call without those for its page. */
export type Query<Params> = Omit<Params, 'page' | 'limit'>;
/** Puts a value into one field of the action. The argument can be left out if the value has no fields. */
export type FieldPayload<Field extends string, Value> = keyof Value extends never
  ? (value?: Value) => { [F in Field]: Value }
  : (value: Value) => { [F in Field]: Value };
export type FailPayload = typeof failure;

/** The payloads of the actions that `loadsRecord` makes. */
export type RecordPayloads<Name extends string, Q, Value> = {
  [K in `load${Name}` | `refresh${Name}`]: FieldPayload<'query', Q>;
} & { [K in `load${Name}Done` | `refresh${Name}Done`]: (result: Value) => { result: Value } } & {
  [K in `load${Name}Fail`]: FailPayload;
};

/** The payloads of the actions that `loadsList` makes. */
export type ListPayloads<Name extends string, Q, Row> = {
  [K in `load${Name}` | `refresh${Name}`]: FieldPayload<'query', Q>;
} & { [K in `loadMore${Name}`]: (query: Q, page: number) => { query: Q; page: number } } & {
  [K in `load${Name}Done` | `refresh${Name}Done` | `loadMore${Name}Done`]: (
    page: Page<Row>,
  ) => Page<Row>;
} & { [K in `load${Name}Fail`]: FailPayload };

export type LoadCreator<Q> = { type: string } & ((
  ...query: Parameters<FieldPayload<'query', Q>>
) => {
  type: string;
});

/** A part of the store that loads a record or a list. Screens read it with `useLoaded`. */
export interface Loads<State, Q, Actions = ActionGroup> extends StorePart {
  /** The slice under its name. */
  reducers: Record<string, Reducer<State, AnyAction>>;
  listeners: Listener[];
  /** The action creators: `loadMemos`, `refreshMemos`, … */
  actions: Actions;
  load: LoadCreator<Q>;
  refresh: LoadCreator<Q>;
  /** Fields of the slice that aren't part of the data, such as whether a save is pending. */
  statusFields?: readonly string[];
  /** The same as in `LoadOptions`. */
  hasEffects?: boolean;
}

/** The state of the slice of a part: `StateOf<typeof memos>`. */
export type StateOf<L extends StorePart> =
  L['reducers'] extends Record<string, (...args: never) => infer State> ? State : never;

export interface LoadOptions<State, Answer, Q> {
  /** Changes of the slice by other actions: `[on(changeCart, (cart, { change }) => ({ … }))]`. */
  handlers?: Handler<State>[];
  /**
   * Keeps the data while the same query is loaded again on the same day, so that a screen shows it at once when it opens
   * again. Not for forms that take their first values from the data.
   */
  keepOnLoad?: boolean;
  /** Name of the slice. By default it follows from the actions: `memos` for `loadMemos`. */
  sliceName?: string;
  /** Runs when the answer is in the store. As a generator it can dispatch further actions. */
  onSuccess?: (answer: Answer, query: Q) => void;
  /** Runs after a failure. The screen shows the failure in any case. */
  onFailure?: (error: RequestError, query: Q) => void;
  /** Returns the value of the slice's `error` after a failure. By default that is the message. */
  fail?: (error: RequestError, request: { page?: number }) => unknown;
  /** Shown while a request runs. A single text is shown for loads, but not for refreshes. */
  toast?: string | { load: string; refresh: string };
  /**
   * Whether each load also changes something else, such as the chosen shop. Such data isn't refreshed when the user
   * returns after a long time.
   */
  hasEffects?: boolean;
}

/** The first type, or the second one if the first is unknown. */
export type TypeUnlessUnknown<Value, Otherwise> = unknown extends Value ? Otherwise : Value;
/** The action of `loadMemosDone`. */
export type DoneOf<Group, Name extends string> = ActionNamed<Group, `load${Name}Done`>;
/** The action of `loadMemos`. */
export type LoadOf<Group, Name extends string> = ActionNamed<Group, `load${Name}`>;
/** The argument of `loadMemos`. */
export type QueryOf<Group, Name extends string> = Group[`load${Name}` & keyof Group] extends (
  ...args: infer P
) => unknown
  ? P extends []
    ? object
    : NonNullable<P[0]>
  : never;
/** The type of one field in the Done action, or of the whole answer if the action has no type for the field. */
export type ValueOf<Group, Name extends string, Field extends string, Answer> =
  DoneOf<Group, Name> extends { [Key in Field]: infer Value }
    ? TypeUnlessUnknown<Value, Answer>
    : Answer;
/** The type of the rows in the Done action, or in the answer if the action has no type for them. */
export type RowIn<Group, Name extends string, Answer> =
  DoneOf<Group, Name> extends { records: (infer Row)[] }
    ? TypeUnlessUnknown<Row, RowOf<Answer>>
    : RowOf<Answer>;
/** The type of the option `empty` of `loadsRecord` if it is null or undefined, otherwise never. */
export type NoValue<Empty> = Empty extends null | undefined ? Empty : never;

/** The options for data whose action group the caller declares. */
export interface GroupOptions<Group, Name extends string, Answer, Size, State>
  extends Pick<LoadOptions<State, Answer, unknown>, 'keepOnLoad' | 'sliceName' | 'hasEffects'>,
    Omit<LoadListenerOptions<Group, Name, Answer, Size>, 'call' | 'pageSize'> {
  /** Changes of the slice by other actions, by action type or as a list of `on(…)`. */
  handlers?: Handlers<State, Group> | Handler<NoInfer<State>>[];
  /** The slice's `error` while there is no failure. Null by default. */
  initialError?: null | false | '';
  /** The creator of an action that empties the slice. Answers to earlier requests are then dropped. */
  clearedBy?: AnyCreator;
  /** Wraps the slice's reducer. */
  wrapReducer?: (reducer: Reducer<State, AnyAction>) => Reducer<State, AnyAction>;
}
