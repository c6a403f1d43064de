import type { Reducer } from 'redux';
import type { Page, RowOf } from '#shell/common/page.ts';
import type { RequestError } from '#shell/services/http.ts';
import type { ActionGroup, AnyAction, AnyCreator, failure } from './actions';
import type { StorePart } from './create_store';
import type { Listener } from './listener';
import type { LoadWorkerOptions } from './load_workers';
import type { ActionNamed } from './request_types';
import type { Handler, Handlers } from './slices';

// The types of what `loadsRecord` and `loadsList` make.

/** The parameters of a call without its page. */
export type Query<Params> = Omit<Params, 'page' | 'limit'>;
/** Creates an action that carries a query in one field. The query may have a `type` of its own. */
export type QueryCreator<Field extends string, Q> = keyof Q extends never
  ? (nothing?: Q) => { [F in Field]: Q }
  : (query: Q) => { [F in Field]: Q };
export type FailCreator = typeof failure;

export type RecordTable<Name extends string, Q, Value> = {
  [K in `load${Name}` | `refresh${Name}`]: QueryCreator<'query', Q>;
} & { [K in `load${Name}Done` | `refresh${Name}Done`]: (result: Value) => { result: Value } } & {
  [K in `load${Name}Fail`]: FailCreator;
};

export type ListTable<Name extends string, Q, Row> = {
  [K in `load${Name}` | `refresh${Name}`]: QueryCreator<'query', Q>;
} & { [K in `loadMore${Name}`]: (query: Q, page: number) => { query: Q; page: number } } & {
  [K in `load${Name}Done` | `refresh${Name}Done` | `loadMore${Name}Done`]: (
    page: Page<Row>,
  ) => Page<Row>;
} & { [K in `load${Name}Fail`]: FailCreator };

export type LoadCreator<Q> = { type: string } & ((
  ...query: Parameters<QueryCreator<'query', Q>>
) => {
  type: string;
});

/** A part of the store that loads something. `useLoaded` takes it. */
export interface Loads<State, Q, Actions = ActionGroup> extends StorePart {
  /** The slice under its name. */
  reducers: Record<string, Reducer<State, AnyAction>>;
  listeners: Listener[];
  /** Its actions, by the names that follow its own: `loadMemos`, `refreshMemos`, … */
  actions: Actions;
  load: LoadCreator<Q>;
  refresh: LoadCreator<Q>;
  /** Fields of the slice that say how something goes now. */
  statusFields?: readonly string[];
  hasEffects?: boolean;
}

/** The state of its slice: `StateOf<typeof memos>`. */
export type StateOf<L extends StorePart> =
  L['reducers'] extends Record<string, (...given: never) => infer State> ? State : never;

export interface LoadOptions<State, Answer, Q> {
  /** What further actions change in the slice: `[on(changeCart, (cart, { change }) => ({ … }))]`. */
  handlers?: Handler<State>[];
  /** A load that asks for the same again leaves the data in place until the answer comes. */
  keepOnLoad?: boolean;
  /** The slice's name, where it isn't that of the actions. */
  sliceName?: string;
  /** Runs when the answer is in the store; as a generator it can put actions. */
  onSuccess?: (answer: Answer, query: Q) => void;
  /** Runs after a failure, which the screen shows anyway. */
  onFailure?: (error: RequestError, query: Q) => void;
  /** Gives what the slice keeps of a failure; otherwise the message. */
  fail?: (error: RequestError, query: { page?: number }) => unknown;
  /** Shown while it loads. A text alone doesn't show while it is renewed. */
  toast?: string | { load: string; refresh: string };
  /** Its answer also chooses or creates something, so it isn't loaded again after a long absence. */
  hasEffects?: boolean;
}

export type TypeUnlessUnknown<Value, Otherwise> = unknown extends Value ? Otherwise : Value;
export type DoneOf<Group, F extends string> = ActionNamed<Group, `load${F}Done`>;
export type LoadOf<Group, F extends string> = ActionNamed<Group, `load${F}`>;
/** What a feature's load takes. */
export type QueryOf<Group, F extends string> = Group[`load${F}` & keyof Group] extends (
  ...args: infer P
) => unknown
  ? P extends []
    ? object
    : NonNullable<P[0]>
  : never;
/** A field of the Done action, or where that has no type the answer. */
export type ValueOf<Group, F extends string, Field extends string, Answer> =
  DoneOf<Group, F> extends { [Name in Field]: infer Value }
    ? TypeUnlessUnknown<Value, Answer>
    : Answer;
export type RowIn<Group, F extends string, Answer> =
  DoneOf<Group, F> extends { records: (infer Row)[] }
    ? TypeUnlessUnknown<Row, RowOf<Answer>>
    : RowOf<Answer>;
/** The value of an empty slice, if it is null or undefined. */
export type NoValue<Empty> = Empty extends null | undefined ? Empty : never;

export interface GroupOptions<Group, F extends string, Answer, Size, State>
  extends Pick<LoadOptions<State, Answer, unknown>, 'keepOnLoad' | 'sliceName' | 'hasEffects'>,
    Omit<LoadWorkerOptions<Group, F, Answer, Size>, 'call' | 'pageSize'> {
  /** Further handlers of the slice, by action type or as `on` makes them. */
  handlers?: Handlers<State, Group> | Handler<NoInfer<State>>[];
  /** What `error` holds without an error. */
  noError?: null | false | '';
  /** Empties the slice. Answers to earlier requests are dropped. */
  clearedBy?: AnyCreator;
  /** Wraps the slice's reducer. */
  wrapReducer?: (reducer: Reducer<State, AnyAction>) => Reducer<State, AnyAction>;
}
