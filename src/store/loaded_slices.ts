import type { Reducer } from 'redux';
import { isEqualIgnoringFunctions } from '#shell/common/is_equal.ts';
import { type Failure, failureText } from '#shell/failure_text.ts';
import type { ActionGroup, AnyAction } from './actions';
import { type CreatorOf, type LoadCreators, type LoadedNames, loadCreators } from './load_workers';
import type { ActionNamed } from './request_types';
import { type Handlers, merged, type RawHandlers, reducer } from './slices';

interface Flags {
  loading: boolean;
  loaded: boolean;
  refreshing: boolean;
  refreshed: boolean;
  /** The query of the last load. The data belong to it. */
  request: Request | null;
  error: Failure;
}

const idle: Flags = {
  loading: false,
  loaded: false,
  refreshing: false,
  refreshed: false,
  request: null,
  error: null,
};

type Request = Record<string, unknown>;

function requestOf({ type, page, pages, scrollsToTop, ...request }: AnyAction): Request {
  return request;
}

/** Whether a refresh has the query of the last load. Fields that the refresh leaves out count as equal. */
function refreshes(loaded: Request | null, action: AnyAction): boolean {
  return Object.entries(requestOf(action)).every(
    ([name, value]) =>
      !loaded || !(name in loaded) || isEqualIgnoringFunctions(loaded[name], value),
  );
}

interface CommonOptions<Group, State, More> {
  /** Further fields of the slice. */
  more?: More;
  /** Further handlers. On a type that the slice handles anyway, both run. */
  handlers?: Handlers<State, Group>;
  /** Loading the same again leaves the data in place until the answer comes. */
  keepOnLoad?: boolean;
  /** The value of `error` where there is none. */
  noError?: null | false | '';
}

/** A field of the feature's Done action. */
type Loaded<Group, F extends string, Field extends string> = [
  CreatorOf<Group, `load${F}Done`>,
] extends [(...args: never) => { [Name in Field]: infer Value }]
  ? Value
  : unknown;

export type RecordSlice<Value = unknown, Field extends string = 'result'> = Flags & {
  [F in Field]: Value;
};

/** The reducer of a record that is loaded whole. */
export function recordSlice<
  Group extends ActionGroup,
  const F extends LoadedNames<Group> & string,
  const Field extends string = 'result',
  More extends object = object,
  Value = Loaded<Group, F, Field>,
>(
  actions: Group,
  feature: F,
  options: CommonOptions<Group, NoInfer<RecordSlice<Value, Field> & More>, More> & {
    /** The field that holds the data, here and in the Done action. */
    field?: Field;
    empty?: NoInfer<Value>;
    /** Takes the data out of the Done action. */
    read?: (done: ActionNamed<Group, `load${F}Done`>) => Value;
  } = {},
): Reducer<RecordSlice<Value, Field> & More, AnyAction> {
  type State = RecordSlice<Value, Field> & More;
  const { field = 'result' as Field, empty = {}, noError = null } = options;
  const read = (options.read ?? ((done: AnyAction) => done[field])) as (done: AnyAction) => unknown;
  const kinds = loadCreators(actions, feature);
  const answered = (action: AnyAction) => ({
    loading: false,
    loaded: true,
    refreshing: false,
    error: noError,
    [field]: read(action),
  });
  const common = byType({
    load: (state: State, action: AnyAction) => {
      const request = requestOf(action);
      const keeps = options.keepOnLoad && isEqualIgnoringFunctions(state.request, request);
      return {
        loading: true,
        loaded: false,
        refreshing: false,
        error: noError,
        request,
        ...(keeps ? {} : { [field]: empty }),
      };
    },
    loadDone: (state: State, action: AnyAction) => ({
      ...answered(action),
      refreshing: !!kinds.refreshDone && state.refreshing,
    }),
    refresh: (state: State, action: AnyAction) => ({
      refreshing: true,
      refreshed: false,
      error: noError,
      request: { ...state.request, ...requestOf(action) },
      ...(refreshes(state.request, action) ? {} : { loaded: false, [field]: empty }),
    }),
    refreshDone: (_: State, action: AnyAction) => ({ ...answered(action), refreshed: true }),
    // After a failed refresh the old data stay.
    loadFail: (_: State, { error }: AnyAction) => ({
      loading: false,
      refreshing: false,
      error: failureText(error),
    }),
  });
  const initial = { ...idle, error: noError, [field]: empty, ...options.more } as State;
  return reducer(actions, initial, merged(common(kinds), options.handlers as RawHandlers<State>));
}

/** How a list is refreshed that the user hasn't pulled down himself. */
export interface RefreshExtent {
  /** A row was added at the top, and the list scrolls there. */
  scrollsToTop?: boolean;
  /** So many pages are loaded again, and the list stays where it is. */
  pages?: number;
}

export type ListSlice<Row = unknown, Field extends string = 'records'> = Flags & {
  /** Counts the rows that were added at the top: the list scrolls there each time. */
  additions?: number;
  loadingMore: boolean;
  /** The request that failed last, which a retry repeats. */
  failed: 'load' | 'refresh' | 'loadMore' | null;
  page: number;
  total: number;
} & { [F in Field]: Row[] };

type Item<Rows> = Rows extends (infer Row)[] ? Row : unknown;

/** Gives what identifies a row. */
export type IdOf<Row> = (row: Row) => unknown;

const usualId = (row: unknown) => (row as { id?: unknown } | null)?.id;

/** The rows of the next page that aren't there yet: new ones on top of the list have moved the others down. */
function unseen<Row>(known: Row[], rows: Row[], idOf: IdOf<Row> = usualId): Row[] {
  const seen = new Set(known.map(idOf).filter(Boolean).map(String));
  return rows.filter((row) => !seen.has(String(idOf(row))));
}

/** The reducer of a list that comes page by page. A list is complete when its rows reach `total`. */
export function listSlice<
  Group extends ActionGroup,
  const F extends LoadedNames<Group> & string,
  Row = Item<Loaded<Group, F, 'records'>>,
>(
  actions: Group,
  feature: F,
  options: CommonOptions<Group, ListSlice<Row>, object> & {
    /** The field that holds the rows, here and in the Done actions. */
    field?: string;
    /** Takes the rows and their total out of a Done action. */
    read?: (done: ActionNamed<Group, `load${F}Done`>) => { rows: Row[]; total: number };
    idOf?: IdOf<Row>;
    /** Of the next pages, where the first answer may hold several. */
    pageSize?: number;
  } = {},
): Reducer<ListSlice<Row>, AnyAction> {
  type State = ListSlice<Row>;
  const { noError = null, pageSize = Number.POSITIVE_INFINITY } = options;
  // Under another name they are rows as well.
  const field = (options.field ?? 'records') as 'records';
  const read = (options.read ??
    ((done: AnyAction) => {
      const page = (done.result ?? done) as { records?: Row[]; total?: number };
      const rows = page[field] ?? [];
      return { rows, total: page.total ?? rows.length };
    })) as (done: AnyAction) => { rows: Row[]; total: number };
  const kinds = loadCreators(actions, feature);
  const firstPage = (action: AnyAction) => {
    const { rows, total } = read(action);
    // The last page of a list isn't full.
    const isWhole = rows.length >= total;
    const page = (isWhole ? Math.ceil : Math.floor)(rows.length / pageSize);
    return {
      loading: false,
      loaded: true,
      refreshing: false,
      loadingMore: false,
      failed: null,
      error: noError,
      page: Math.max(1, page),
      total,
      [field]: rows,
    };
  };
  /** The last page that came: the next one may be under way. */
  const lastPage = ({ page, loadingMore }: State) => (loadingMore ? page - 1 : page);
  const failed = (state: State, { error }: AnyAction) => ({
    loading: false,
    refreshing: false,
    loadingMore: false,
    failed: state.loadingMore ? 'loadMore' : state.refreshing ? 'refresh' : 'load',
    page: lastPage(state),
    error: failureText(error),
  });
  const common = byType({
    load: (state: State, action: AnyAction) => {
      const request = requestOf(action);
      const keeps = options.keepOnLoad && isEqualIgnoringFunctions(state.request, request);
      return {
        loading: true,
        loaded: false,
        refreshing: false,
        loadingMore: false,
        page: lastPage(state),
        failed: null,
        error: noError,
        request,
        ...(keeps ? {} : { [field]: [], total: 0, page: 1 }),
      };
    },
    loadDone: (_: State, action: AnyAction) => firstPage(action),
    refresh: (state: State, action: AnyAction) => ({
      refreshing: true,
      refreshed: false,
      loadingMore: false,
      page: lastPage(state),
      failed: null,
      error: noError,
      request: { ...state.request, ...requestOf(action) },
      ...(action.scrollsToTop ? { additions: (state.additions ?? 0) + 1 } : {}),
      ...(refreshes(state.request, action)
        ? {}
        : { loaded: false, [field]: [], total: 0, page: 1 }),
    }),
    refreshDone: (_: State, action: AnyAction) => ({ ...firstPage(action), refreshed: true }),
    loadMore: (_: State, { page }: AnyAction) => ({
      loadingMore: true,
      failed: null,
      error: noError,
      page,
    }),
    loadMoreDone: (state: State, action: AnyAction) => {
      const { rows, total } = read(action);
      const fresh = unseen(state[field], rows, options.idOf);
      const all = [...state[field], ...fresh];
      // An empty page is the end, whatever the total says.
      return {
        loaded: true,
        loadingMore: false,
        total: rows.length ? total : all.length,
        [field]: all,
      };
    },
    loadFail: failed,
    loadMoreFail: failed,
  });
  const initial = {
    ...idle,
    error: noError,
    loadingMore: false,
    failed: null,
    page: 1,
    total: 0,
    [field]: [],
    ...options.more,
  } as unknown as State;
  return reducer(actions, initial, merged(common(kinds), options.handlers as RawHandlers<State>));
}

/** Turns handlers by request kind into handlers by action type. */
function byType<State>(
  own: { [Kind in keyof LoadCreators]?: (state: State, action: AnyAction) => object },
) {
  const { load: search, loadDone: searchDone, loadFail: searchFail } = own;
  const handlers = { search, searchDone, searchFail, ...own };
  return (kinds: LoadCreators): RawHandlers<State> =>
    Object.fromEntries(
      Object.entries(handlers)
        .map(([kind, handler]) => [kinds[kind as keyof LoadCreators]?.type, handler])
        .filter(([type]) => type),
    );
}
