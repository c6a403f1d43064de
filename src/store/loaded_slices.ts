import type { Reducer } from 'redux';
import { isEqualIgnoringFunctions } from '#shell/common/is_equal.ts';
import { type Failure, failureOrDefault } from '#shell/failure_text.ts';
import { formatToday } from '#shell/router/use_today.ts';
import type { ActionGroup, AnyAction } from './actions';
import { type Id, isSameId } from './answer';
import {
  type CreatorOf,
  findLoadCreators,
  type LoadCreators,
  type LoadedNames,
} from './load_listeners';
import type { ActionNamed } from './request_types';
import { type Handlers, mergeHandlers, type UntypedHandlers, untypedSlice } from './slices';

/** What every loaded slice knows about its requests. */
interface LoadStatus {
  loading: boolean;
  loaded: boolean;
  refreshing: boolean;
  refreshed: boolean;
  /** The query of the last load, to which the data belongs. Null before the first load. */
  request: Query | null;
  /** The day of the last load, for data with `keepOnLoad`. Otherwise empty. */
  day: string;
  error: Failure;
}

const initialStatus: LoadStatus = {
  loading: false,
  loaded: false,
  refreshing: false,
  refreshed: false,
  request: null,
  day: '',
  error: null,
};

type Query = Record<string, unknown>;

/** The query in an action that loads data: its fields without the type and the page. */
function queryOf({ type, page, pages, scrollsToTop, saved, ...query }: AnyAction): Query {
  return query;
}

/** The status while a load runs, and whether the data stays meanwhile: only that of the same query and day. */
function startLoad(state: LoadStatus, action: AnyAction, keepOnLoad = false) {
  const request = queryOf(action);
  const day = keepOnLoad ? formatToday() : '';
  const keepsData =
    keepOnLoad && state.day === day && isEqualIgnoringFunctions(state.request, request);
  const loaded = keepsData && state.loaded;
  return { keepsData, status: { loading: true, loaded, refreshing: false, request, day } };
}

/** Whether a refresh has the query of the last load. Only fields that both queries have are compared. */
function hasSameQuery(lastQuery: Query | null, refresh: AnyAction): boolean {
  return Object.entries(queryOf(refresh)).every(
    ([name, value]) =>
      !lastQuery || !(name in lastQuery) || isEqualIgnoringFunctions(lastQuery[name], value),
  );
}

/** What a save changes in the record with this id. Null if the record leaves its list. */
export interface SavedChange {
  id: Id;
  becomes: object | null;
}

/** Shows a save in the loaded data, which is the record itself or a list with it. */
function withSaved(data: unknown, { saved }: AnyAction): unknown {
  if (!saved) return data;
  const { id, becomes } = saved as SavedChange;
  const changed = (record: { id?: Id } | null) =>
    isSameId(record?.id, id) ? { ...record, ...becomes } : record;
  if (!Array.isArray(data)) return changed(data as { id?: Id } | null);
  return becomes ? data.map(changed) : data.filter((row) => !isSameId(row?.id, id));
}

interface CommonOptions<Group, State, More> {
  /** Further fields of the slice, with their initial values. */
  initialFields?: More;
  /** Further handlers by action type. For types that the slice handles itself, both handlers run. */
  handlers?: Handlers<State, Group>;
  /** The same as in `LoadOptions`. */
  keepOnLoad?: boolean;
  /** The slice's `error` while there is no failure. Null by default. */
  initialError?: null | false | '';
}

/** The type of a field in the Done action. */
type DoneField<Group, Name extends string, Field extends string> = [
  CreatorOf<Group, `load${Name}Done`>,
] extends [(...args: never) => { [Key in Field]: infer Value }]
  ? Value
  : unknown;

export type RecordSlice<Value = unknown, Field extends string = 'result'> = LoadStatus & {
  [Key in Field]: Value;
};

/**
 * Makes the reducer of a record, such as `recordSlice(MemoActions, 'Memo')` for the actions `loadMemo`, `loadMemoDone`,
 * …
 */
export function recordSlice<
  Group extends ActionGroup,
  const Name extends LoadedNames<Group> & string,
  const Field extends string = 'result',
  More extends object = object,
  Value = DoneField<Group, Name, Field>,
>(
  actions: Group,
  name: Name,
  options: CommonOptions<Group, NoInfer<RecordSlice<Value, Field> & More>, More> & {
    /** Name of the field with the data, in the slice and in the Done action. */
    field?: Field;
    empty?: NoInfer<Value>;
    /** Reads the data from the Done action. */
    read?: (done: ActionNamed<Group, `load${Name}Done`>) => Value;
  } = {},
): Reducer<RecordSlice<Value, Field> & More, AnyAction> {
  type State = RecordSlice<Value, Field> & More;
  const { field = 'result' as Field, empty = {}, initialError = null } = options;
  const read = (options.read ?? ((done: AnyAction) => done[field])) as (done: AnyAction) => unknown;
  const creators = findLoadCreators(actions, name);
  const withAnswer = (action: AnyAction) => ({
    loading: false,
    loaded: true,
    refreshing: false,
    error: initialError,
    [field]: read(action),
  });
  const ownHandlers = byType(creators, {
    load: (state: State, action: AnyAction) => {
      const { keepsData, status } = startLoad(state, action, options.keepOnLoad);
      return { ...status, error: initialError, ...(keepsData ? {} : { [field]: empty }) };
    },
    loadDone: (state: State, action: AnyAction) => ({
      ...withAnswer(action),
      // This also ends a refresh, unless refreshes have a Done action of their own: then one may still be pending.
      refreshing: !!creators.refreshDone && state.refreshing,
    }),
    refresh: (state: State, action: AnyAction) => ({
      refreshing: true,
      refreshed: false,
      error: initialError,
      request: { ...state.request, ...queryOf(action) },
      ...(hasSameQuery(state.request, action)
        ? { [field]: withSaved(state[field], action) }
        : { loaded: false, [field]: empty }),
    }),
    refreshDone: (_: State, action: AnyAction) => ({ ...withAnswer(action), refreshed: true }),
    // After a failed refresh the old data stays.
    loadFail: (_: State, { error }: AnyAction) => ({
      loading: false,
      refreshing: false,
      error: failureOrDefault(error),
    }),
  });
  const initial = {
    ...initialStatus,
    error: initialError,
    [field]: empty,
    ...options.initialFields,
  } as State;
  return untypedSlice(
    actions,
    initial,
    mergeHandlers(ownHandlers, options.handlers as UntypedHandlers<State>),
  );
}

/** How data is refreshed. By default only the first page of a list is loaded again. */
export interface RefreshOptions {
  /** Scrolls the list to its top, where a row was added. */
  scrollsToTop?: boolean;
  /** Number of pages that are loaded again. The list keeps its scroll position. */
  pages?: number;
  /** Shown at once, until the answer arrives. */
  saved?: SavedChange;
}

export type ListSlice<Row = unknown, Field extends string = 'records'> = LoadStatus & {
  /** Number of rows that were added at the top. Each time it grows, the list scrolls to the top. */
  additions?: number;
  loadingMore: boolean;
  /** The request that failed last, which a retry repeats. */
  failed: 'load' | 'refresh' | 'loadMore' | null;
  /** Number of the last page that was requested. */
  page: number;
  total: number;
} & { [Key in Field]: Row[] };

type RowIn<Rows> = Rows extends (infer Row)[] ? Row : unknown;

/** Returns what identifies a row. */
export type IdOf<Row> = (row: Row) => unknown;

const idField = (row: unknown) => (row as { id?: unknown } | null)?.id;

/**
 * Removes the rows of the next page that the list already has. They are sent again if new rows at the top have moved
 * them to the next page. Rows without an id all stay.
 */
function withoutListed<Row>(nextPage: Row[], list: Row[], idOf: IdOf<Row> = idField): Row[] {
  const listedIds = new Set(list.map(idOf).filter(Boolean).map(String));
  return nextPage.filter((row) => !listedIds.has(String(idOf(row))));
}

/** Makes the reducer of a list that is loaded page by page: `listSlice(MemoActions, 'Memos')`. */
export function listSlice<
  Group extends ActionGroup,
  const Name extends LoadedNames<Group> & string,
  Row = RowIn<DoneField<Group, Name, 'records'>>,
>(
  actions: Group,
  name: Name,
  options: CommonOptions<Group, ListSlice<Row>, object> & {
    /** Name of the field with the rows, in the slice and in the Done actions. */
    field?: string;
    /** Reads the rows and their total from a Done action. */
    read?: (done: ActionNamed<Group, `load${Name}Done`>) => { rows: Row[]; total: number };
    idOf?: IdOf<Row>;
    /** Number of rows on a page. Required if a refresh can load several pages at once. */
    pageSize?: number;
  } = {},
): Reducer<ListSlice<Row>, AnyAction> {
  type State = ListSlice<Row>;
  const { initialError = null, pageSize = Number.POSITIVE_INFINITY } = options;
  // The cast tells TypeScript that the field holds rows, whatever its name is.
  const field = (options.field ?? 'records') as 'records';
  const read = (options.read ??
    ((done: AnyAction) => {
      // Some Done actions hold the whole answer as `result`.
      const page = (done.result ?? done) as { records?: Row[]; total?: number };
      const rows = page[field] ?? [];
      return { rows, total: page.total ?? rows.length };
    })) as (done: AnyAction) => { rows: Row[]; total: number };
  const creators = findLoadCreators(actions, name);
  const withFirstRows = (action: AnyAction) => {
    const { rows, total } = read(action);
    const isWholeList = rows.length >= total;
    // The loaded rows may end within a page. `loadMore` then requests that page again.
    const pages = rows.length / pageSize;
    return {
      loading: false,
      loaded: true,
      refreshing: false,
      loadingMore: false,
      failed: null,
      error: initialError,
      page: Math.max(1, isWholeList ? Math.ceil(pages) : Math.floor(pages)),
      total,
      [field]: rows,
    };
  };
  /** The last page that has arrived. While the next page is loading, `page` is already its number. */
  const lastLoadedPage = ({ page, loadingMore }: State) => (loadingMore ? page - 1 : page);
  const endWithError = (state: State, { error }: AnyAction) => ({
    loading: false,
    refreshing: false,
    loadingMore: false,
    failed: state.loadingMore ? 'loadMore' : state.refreshing ? 'refresh' : 'load',
    page: lastLoadedPage(state),
    error: failureOrDefault(error),
  });
  const ownHandlers = byType(creators, {
    load: (state: State, action: AnyAction) => {
      const { keepsData, status } = startLoad(state, action, options.keepOnLoad);
      // Rows of further pages would vanish when the answer comes.
      const page = Math.min(lastLoadedPage(state), Number(action.pages || 1));
      return {
        ...status,
        loadingMore: false,
        failed: null,
        error: initialError,
        ...(keepsData
          ? { [field]: state[field].slice(0, pageSize * page), page }
          : { [field]: [], total: 0, page: 1 }),
      };
    },
    loadDone: (_: State, action: AnyAction) => withFirstRows(action),
    refresh: (state: State, action: AnyAction) => ({
      refreshing: true,
      refreshed: false,
      loadingMore: false,
      page: lastLoadedPage(state),
      failed: null,
      error: initialError,
      request: { ...state.request, ...queryOf(action) },
      ...(action.scrollsToTop ? { additions: (state.additions ?? 0) + 1 } : {}),
      ...(hasSameQuery(state.request, action)
        ? { [field]: withSaved(state[field], action) }
        : { loaded: false, [field]: [], total: 0, page: 1 }),
    }),
    refreshDone: (_: State, action: AnyAction) => ({ ...withFirstRows(action), refreshed: true }),
    loadMore: (_: State, { page }: AnyAction) => ({
      loadingMore: true,
      failed: null,
      error: initialError,
      page,
    }),
    loadMoreDone: (state: State, action: AnyAction) => {
      const { rows, total } = read(action);
      const all = [...state[field], ...withoutListed(rows, state[field], options.idOf)];
      // An empty page ends the list, even if the total is higher.
      return {
        loaded: true,
        loadingMore: false,
        total: rows.length ? total : all.length,
        [field]: all,
      };
    },
    loadFail: endWithError,
    loadMoreFail: endWithError,
  });
  const initial = {
    ...initialStatus,
    error: initialError,
    loadingMore: false,
    failed: null,
    page: 1,
    total: 0,
    [field]: [],
    ...options.initialFields,
  } as unknown as State;
  return untypedSlice(
    actions,
    initial,
    mergeHandlers(ownHandlers, options.handlers as UntypedHandlers<State>),
  );
}

/** Turns handlers by the kind of their creator, such as `loadDone`, into handlers by action type. */
function byType<State>(
  creators: LoadCreators,
  byKind: { [Kind in keyof LoadCreators]?: (state: State, action: AnyAction) => object },
): UntypedHandlers<State> {
  const handlers: UntypedHandlers<State> = {};
  // A search is handled like a load.
  const { load: search, loadDone: searchDone, loadFail: searchFail } = byKind;
  for (const [kind, handler] of Object.entries({ search, searchDone, searchFail, ...byKind })) {
    const creator = creators[kind as keyof LoadCreators];
    if (creator && handler) handlers[creator.type] = handler;
  }
  return handlers;
}
