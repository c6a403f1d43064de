import type { Reducer } from 'redux';
import { put, select } from 'redux-saga/effects';
import type { Page, Paging, RowOf } from '#shell/common/page.ts';
import type { RequestError } from '#shell/services/http.ts';
import {
  type ActionGroup,
  type AnyAction,
  type AnyCreator,
  actionGroup,
  allFields,
  type CreatorsOf,
  failure,
  listActions,
  recordActions,
  type UntypedGroup,
} from './actions';
import type { StorePart } from './create_store';
import type { SagaSteps } from './listener';
import { type LoadedNames, loadListeners, type RequiredOptions } from './load_listeners';
import type {
  DoneOf,
  GroupOptions,
  ListPayloads,
  LoadOf,
  LoadOptions,
  Loads,
  NoValue,
  Query,
  QueryOf,
  RecordPayloads,
  RowIn,
  ValueOf,
} from './load_types';
import {
  type IdOf,
  type ListSlice,
  listSlice,
  type RecordSlice,
  type RefreshOptions,
  recordSlice,
} from './loaded_slices';
import { clearedBy, type Handler } from './slices';

/**
 * Declares a record that a call loads: `export const memo = loadsRecord('Memo', getMemo)`. Add it to the `parts` of the
 * mini app, and read it in a screen with `useLoaded(memo, { id })`.
 *
 * It makes its own actions, such as `loadMemo`. To use the actions of a group, pass the group first:
 * `loadsRecord(MemoActions, 'Memo', getMemo)`.
 */
export function loadsRecord<
  const Name extends string,
  Params,
  Answer,
  More extends object = object,
>(
  name: Name,
  request: (params: Params) => Promise<Answer>,
  options?: LoadOptions<RecordSlice<Answer> & More, Answer, Params> & {
    empty?: Answer;
    /** Further fields of the slice, with their initial values. */
    initialFields?: More;
    /** The names in `initialFields` that aren't part of the data, such as whether a save is pending. */
    statusFields?: readonly (keyof NoInfer<More> & string)[];
  },
): Loads<RecordSlice<Answer> & More, Params, CreatorsOf<RecordPayloads<Name, Params, Answer>>>;
export function loadsRecord<
  Group extends ActionGroup,
  const Name extends LoadedNames<Group> & string,
  Answer,
  const Field extends string = 'result',
  More extends object = object,
  Value = ValueOf<Group, Name, Field, Answer>,
  Empty = never,
>(
  actions: Group,
  name: Name,
  call: (query: LoadOf<Group, Name>) => Promise<Answer>,
  options?: GroupOptions<
    Group,
    Name,
    Answer,
    never,
    RecordSlice<Value | NoValue<Empty>, Field> & More
  > & {
    /** Name of the field with the data, in the slice and in the Done action. By default `result`. */
    field?: Field;
    empty?: Empty;
    /** Reads the data from the Done action. */
    read?: (done: DoneOf<Group, Name>) => Value;
    /** Further fields of the slice, with their initial values. */
    initialFields?: More;
    /** The names in `initialFields` that aren't part of the data, such as whether a save is pending. */
    statusFields?: readonly (keyof NoInfer<More> & string)[];
  } & RequiredOptions<Group, Name, Answer, never>,
): Loads<RecordSlice<Value | NoValue<Empty>, Field> & More, QueryOf<Group, Name>, Group>;
export function loadsRecord(...args: GroupArguments | ArgumentsWithoutGroup): StorePart {
  if (hasGroup(args)) return makeLoads(recordSlice, ...args);
  const [name, request, options] = args;
  const call = ({ query }: AnyAction) => request(query);
  const actions = recordActions(name, {
    query: withQuery,
    done: (result: unknown) => ({ result }),
    fail: failure,
  });
  return makeLoads(recordSlice, actionGroup(actions), name, call, withActionCallbacks(options));
}

/**
 * Declares a list that is loaded page by page: `export const memos = loadsList('Memos', queryMemos)`. The call gets the
 * query of the screen, with `page` and `limit`. Like `loadsRecord` it can use the actions of a group.
 */
export function loadsList<const Name extends string, Params, Answer>(
  name: Name,
  request: (params: Params) => Promise<Answer>,
  options?: LoadOptions<ListSlice<RowOf<Answer>>, Answer, Query<Params>> & {
    pageSize?: number;
    /** Returns what identifies a row. By default that is its `id`. */
    idOf?: IdOf<RowOf<Answer>>;
  },
): Loads<
  ListSlice<RowOf<Answer>>,
  Query<Params>,
  CreatorsOf<ListPayloads<Name, Query<Params>, RowOf<Answer>>>
>;
export function loadsList<
  Group extends ActionGroup,
  const Name extends LoadedNames<Group> & string,
  Answer,
  const Field extends string = 'records',
  More extends object = object,
  Row = RowIn<Group, Name, Answer>,
>(
  actions: Group,
  name: Name,
  call: (query: LoadOf<Group, Name> & Paging) => Promise<Answer>,
  options?: GroupOptions<Group, Name, Answer, number, ListSlice<Row, Field> & More> & {
    pageSize?: number;
    /** Name of the field with the rows, in the slice and in the Done action. By default `records`. */
    field?: Field;
    /** Reads the rows and their total from the Done action. */
    read?: (done: DoneOf<Group, Name>) => { rows: Row[]; total: number };
    /** Returns what identifies a row. By default that is its `id`. */
    idOf?: IdOf<NoInfer<Row>>;
    initialFields?: More;
    statusFields?: readonly (keyof NoInfer<More> & string)[];
  } & RequiredOptions<Group, Name, Answer, number>,
): Loads<ListSlice<Row, Field> & More, QueryOf<Group, Name>, Group>;
export function loadsList(...args: GroupArguments | ArgumentsWithoutGroup): StorePart {
  if (hasGroup(args)) {
    const [actions, name, call, options] = args;
    return makeLoads(listSlice, actions, name, call, { pageSize: 20, ...options });
  }
  const [name, request, options] = args;
  const call = ({ query, page, limit }: AnyAction) =>
    request({ ...(query as object), page, limit });
  const actions = listActions(name, {
    query: withQuery,
    nextPage: withPage,
    done: allFields<Page<unknown>>(),
    fail: failure,
  });
  return makeLoads(listSlice, actionGroup(actions), name, call, {
    pageSize: 20,
    ...withActionCallbacks(options),
  });
}

const withQuery = (query: unknown) => ({ query });
const withPage = (query: unknown, page: number) => ({ query, page });

// The overloads above have checked the types of the arguments. The code below handles them untyped.

type UntypedReducer = Reducer<object, AnyAction>;
type MakeSlice = (actions: ActionGroup, name: never, options: object) => UntypedReducer;
type Call = (query: never) => Promise<unknown>;
interface UntypedGroupOptions {
  pageSize?: number;
  sliceName?: string;
  field?: string;
  clearedBy?: AnyCreator;
  wrapReducer?: (reducer: UntypedReducer) => UntypedReducer;
  statusFields?: readonly string[];
  hasEffects?: boolean;
  handlers?: object;
}
type GroupArguments = [ActionGroup, name: string, Call, UntypedGroupOptions?];
type UntypedOptionsWithoutGroup = Pick<
  LoadOptions<object, unknown, never>,
  'toast' | 'onSuccess' | 'onFailure'
>;
type ArgumentsWithoutGroup = [
  name: string,
  request: (query: unknown) => Promise<unknown>,
  UntypedOptionsWithoutGroup?,
];

const hasGroup = (args: GroupArguments | ArgumentsWithoutGroup): args is GroupArguments =>
  typeof args[0] !== 'string';

/**
 * Adapts the options to `loadListeners`, which passes an action to each callback. The callbacks of `options` take only
 * the query of that action.
 */
function withActionCallbacks({
  onSuccess,
  onFailure,
  toast,
  ...options
}: UntypedOptionsWithoutGroup = {}): object {
  return {
    ...options,
    toast: typeof toast === 'string' ? { load: toast } : toast,
    onSuccess: (answer: unknown, { query }: AnyAction) => onSuccess?.(answer, query as never),
    onFailure: (error: RequestError, { query }: AnyAction) => onFailure?.(error, query as never),
  };
}

/** Makes the slice and the listeners of a record or list. */
function makeLoads(
  makeSlice: unknown,
  actions: ActionGroup,
  name: string,
  call: Call,
  options: UntypedGroupOptions = {},
): Loads<object, unknown> {
  const { sliceName = name.charAt(0).toLowerCase() + name.slice(1) } = options;
  const { statusFields, hasEffects, wrapReducer } = options;
  const creators = actions as UntypedGroup;
  const load = creators[`load${name}`]!;
  const refresh = creators[`refresh${name}`] ?? load;
  const search = creators[`search${name}`] ?? load;

  // The slice takes its handlers by action type, so a list of `on(…)` is converted.
  const handlers = Array.isArray(options.handlers)
    ? Object.fromEntries(options.handlers.map(({ type, change }: Handler<never>) => [type, change]))
    : options.handlers;
  const { field = makeSlice === listSlice ? 'records' : 'result' } = options;
  /** Sends a request again if a save has changed the data meanwhile, because the answer may be older than the save. */
  function* callUntilCurrent(query: never): SagaSteps<unknown> {
    const readSlice = select((state) => state[sliceName] ?? {});
    while (true) {
      const before = yield readSlice;
      const answer: unknown = yield call(query);
      const after = yield readSlice;
      // A later load has a `request` of its own.
      const isOutdated = after.request === before.request && after[field] !== before[field];
      if (!isOutdated) return answer;
    }
  }

  let reducer = (makeSlice as MakeSlice)(actions, name as never, { ...options, handlers });
  if (options.clearedBy) reducer = clearedBy(options.clearedBy, reducer, [load, search, refresh]);
  if (wrapReducer) reducer = wrapReducer(reducer);
  return {
    actions,
    load,
    refresh,
    statusFields,
    hasEffects,
    reducers: { [sliceName]: reducer },
    listeners: loadListeners(
      actions,
      name as never,
      { ...options, call: callUntilCurrent } as never,
    ),
  };
}

/** Any record or list that `reloadIfLoaded` can load again. */
export type Reloadable = { reducers: object; refresh: { type: string } };

/**
 * Loads a record or a list again if it was loaded before. By default a list is loaded again with all pages that were
 * read.
 */
export function* reloadIfLoaded(loads: Reloadable, options: RefreshOptions = {}): SagaSteps {
  const sliceName = Object.keys(loads.reducers)[0]!;
  const { request: lastQuery, page } = yield select((state) => state[sliceName]);
  if (lastQuery) {
    const pages = options.scrollsToTop ? 1 : page;
    yield put({ ...lastQuery, pages, ...options, type: loads.refresh.type });
  }
}
