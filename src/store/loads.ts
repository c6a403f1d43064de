import type { Reducer } from 'redux';
import { put, select } from 'redux-saga/effects';
import type { Page, Paging, RowOf } from '#shell/common/page.ts';
import {
  type ActionGroup,
  type AnyAction,
  type AnyCreator,
  actionGroup,
  allFields,
  type CreatorsOf,
  failure,
  recordActions,
  type UntypedGroup,
} from './actions';
import type { StorePart } from './create_store';
import type { SagaSteps } from './listener';
import type {
  DoneOf,
  GroupOptions,
  ListTable,
  LoadOf,
  LoadOptions,
  Loads,
  NoValue,
  Query,
  QueryOf,
  RecordTable,
  RowIn,
  ValueOf,
} from './load_types';
import { type LoadedNames, loadWorkers, type RequiredOptions } from './load_workers';
import {
  type IdOf,
  type ListSlice,
  listSlice,
  type RecordSlice,
  type RefreshExtent,
  recordSlice,
} from './loaded_slices';
import { clearedBy, type Handler } from './slices';

const withQuery = (query: unknown) => ({ query });
const withPage = (query: unknown, page: number) => ({ query, page });
const same = <Value>(value: Value) => value;
const lowerFirst = (name: string) => name.charAt(0).toLowerCase() + name.slice(1);

// The types are checked where something is declared. From here on the code is untyped.
type Sliced = Reducer<object, AnyAction>;
type MakesSlice = (actions: ActionGroup, feature: never, options: object) => Sliced;
interface AnyOptions {
  pageSize?: number;
  keyOf?: (action: AnyAction) => string;
  sliceName?: string;
  clearedBy?: AnyCreator;
  wrapReducer?: (reducer: Sliced) => Sliced;
  statusFields?: readonly string[];
  hasEffects?: boolean;
  handlers?: object;
}
type Call = (query: never) => Promise<unknown>;
type OfGroup = [ActionGroup, string, Call, AnyOptions?];
type OwnOptions = Omit<LoadOptions<object, unknown, never>, 'handlers'> & {
  handlers?: object[];
  pageSize?: number;
  idOf?: IdOf<never>;
};
type OfItsOwn = [string, (query: unknown) => Promise<unknown>, OwnOptions?];
const isOfGroup = (given: OfGroup | OfItsOwn): given is OfGroup => typeof given[0] !== 'string';

/** Makes the slice and the listeners of one feature of an action group. */
function ofGroup(
  slice: unknown,
  actions: ActionGroup,
  feature: string,
  call: Call,
  options: AnyOptions = {},
): Loads<object, unknown> {
  const {
    sliceName = lowerFirst(feature),
    clearedBy: clear,
    wrapReducer = same,
    ...others
  } = options;
  const { statusFields, hasEffects, handlers } = options;
  const byType = Array.isArray(handlers)
    ? Object.fromEntries(handlers.map(({ type, change }: Handler<never>) => [type, change]))
    : handlers;
  const reducer = (slice as MakesSlice)(actions, feature as never, { ...others, handlers: byType });
  const creators = actions as UntypedGroup;
  const load = creators[`load${feature}`]!;
  const { [`refresh${feature}`]: refresh = load, [`search${feature}`]: search = load } = creators;
  return {
    actions,
    load,
    refresh,
    statusFields,
    hasEffects,
    reducers: {
      [sliceName]: wrapReducer(
        clear ? clearedBy(clear, reducer, [load, search, refresh]) : reducer,
      ),
    },
    listeners: loadWorkers(actions, feature as never, { ...others, call } as never),
  };
}

/** Declares a record or list with actions of its own. They carry the query as `query`. */
function ownGroup(
  slice: unknown,
  name: string,
  call: Call,
  { onSuccess, onFailure, toast, ...options }: OwnOptions = {},
  done: (answer: never) => object,
  more: Record<string, (...args: never) => object> = {},
): Loads<object, unknown> {
  const actions = actionGroup({ ...recordActions(name, withQuery, done, failure), ...more });
  const follow = <Outcome>(then?: (outcome: Outcome, query: never) => void) =>
    then && ((outcome: Outcome, { query }: AnyAction) => then(outcome, query as never));
  const toasts = typeof toast === 'string' ? { load: toast } : toast;
  const followed = { toast: toasts, onSuccess: follow(onSuccess), onFailure: follow(onFailure) };
  return ofGroup(slice, actions, name, call, { ...options, ...followed });
}

/**
 * Declares a record that a call loads: `export const memo = loadsRecord('Memo', getMemo)`. It stands among the mini app's
 * `parts`, and a screen reads it with `useLoaded(memo, { id })`. To give its actions names of their own, put their group
 * first: `loadsRecord(MemoActions, 'Memo', getMemo)`.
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
    /** Further fields of the slice. */
    more?: More;
    /** Those of the further fields that aren't data, such as whether something is being sent. */
    statusFields?: readonly (keyof NoInfer<More> & string)[];
  },
): Loads<RecordSlice<Answer> & More, Params, CreatorsOf<RecordTable<Name, Params, Answer>>>;
export function loadsRecord<
  Group extends ActionGroup,
  const F extends LoadedNames<Group> & string,
  Answer,
  const Field extends string = 'result',
  More extends object = object,
  Value = ValueOf<Group, F, Field, Answer>,
  Empty = never,
>(
  actions: Group,
  feature: F,
  call: (query: LoadOf<Group, F>) => Promise<Answer>,
  options?: GroupOptions<
    Group,
    F,
    Answer,
    never,
    RecordSlice<Value | NoValue<Empty>, Field> & More
  > & {
    /** The field that holds the data, here and in the Done action. */
    field?: Field;
    empty?: Empty;
    /** Takes the data out of the Done action. */
    read?: (done: DoneOf<Group, F>) => Value;
    /** Further fields of the slice. */
    more?: More;
    /** Those of the further fields that aren't data, such as whether something is being sent. */
    statusFields?: readonly (keyof NoInfer<More> & string)[];
  } & RequiredOptions<Group, F, Answer, never>,
): Loads<RecordSlice<Value | NoValue<Empty>, Field> & More, QueryOf<Group, F>, Group>;
export function loadsRecord(...given: OfGroup | OfItsOwn): StorePart {
  if (isOfGroup(given)) return ofGroup(recordSlice, ...given);
  const [name, request, options] = given;
  const call = ({ query }: AnyAction) => request(query);
  return ownGroup(recordSlice, name, call, options, (result: unknown) => ({ result }));
}

/**
 * Declares a list that comes page by page: `export const memos = loadsList('Memos', queryMemos)`. The call gets `page` and
 * `limit` beside the screen's query: `useLoaded(memos, { shopId })`. It takes an action group as `loadsRecord` does.
 */
export function loadsList<const Name extends string, Params, Answer>(
  name: Name,
  request: (params: Params) => Promise<Answer>,
  options?: LoadOptions<ListSlice<RowOf<Answer>>, Answer, Query<Params>> & {
    pageSize?: number;
    /** Tells a row from all others, where not its `id` does. */
    idOf?: IdOf<RowOf<Answer>>;
  },
): Loads<
  ListSlice<RowOf<Answer>>,
  Query<Params>,
  CreatorsOf<ListTable<Name, Query<Params>, RowOf<Answer>>>
>;
export function loadsList<
  Group extends ActionGroup,
  const F extends LoadedNames<Group> & string,
  Answer,
  const Field extends string = 'records',
  More extends object = object,
  Row = RowIn<Group, F, Answer>,
>(
  actions: Group,
  feature: F,
  call: (query: LoadOf<Group, F> & Paging) => Promise<Answer>,
  options?: GroupOptions<Group, F, Answer, number, ListSlice<Row, Field> & More> & {
    pageSize?: number;
    /** The field that holds the rows, here and in the Done action. */
    field?: Field;
    /** Takes the rows and their total out of the Done action. */
    read?: (done: DoneOf<Group, F>) => { rows: Row[]; total: number };
    /** Tells a row from all others, where not its `id` does. */
    idOf?: IdOf<NoInfer<Row>>;
    more?: More;
    statusFields?: readonly (keyof NoInfer<More> & string)[];
  } & RequiredOptions<Group, F, Answer, number>,
): Loads<ListSlice<Row, Field> & More, QueryOf<Group, F>, Group>;
export function loadsList(...given: OfGroup | OfItsOwn): StorePart {
  if (isOfGroup(given)) {
    const [actions, name, call, options] = given;
    return ofGroup(listSlice, actions, name, call, { pageSize: 20, ...options });
  }
  const [name, request, options] = given;
  return ownList(name, request, { pageSize: 20, ...options });
}

function ownList(name: string, request: (query: unknown) => Promise<unknown>, options: OwnOptions) {
  const done = allFields<Page<unknown>>();
  const call = ({ query, page, limit }: AnyAction) =>
    request({ ...(query as object), page, limit });
  const more = { [`loadMore${name}`]: withPage, [`loadMore${name}Done`]: done };
  return ownGroup(listSlice, name, call, options, done, more);
}

/** A record or a list, whatever it holds. */
export type Reloadable = { reducers: object; refresh: { type: string } };

/**
 * Loads a record or a list again, if it was loaded before; with `isRunning` only if a request is pending. A list is loaded
 * as far as it was read, unless `place` says otherwise.
 */
export function* reloadIfLoaded(
  loads: Reloadable,
  isRunning = false,
  place?: RefreshExtent,
): SagaSteps {
  const name = Object.keys(loads.reducers)[0]!;
  const { request, loading, refreshing, page: pages } = yield select((state) => state[name]);
  if (request && (!isRunning || loading || refreshing)) {
    yield put({ ...request, ...(place ?? { pages }), type: loads.refresh.type });
  }
}
