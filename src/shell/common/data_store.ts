import { asRequestError } from '../services/http';
import { LatestRequest } from './latest_request';
import { toPage } from './page';

export interface ArrayStoreState {
  /** The rows that were loaded. Without `paged` the unchanged answer. */
  items: unknown;
  total: number;
  loading: boolean;
  loaded: boolean;
  refreshing: boolean;
  loadingMore: boolean;
  hasMore: boolean;
  /** Whether the list is loaded and has no rows. */
  empty: boolean;
  /** Message of the last request if it has failed. */
  error?: string;
}

interface ArrayStoreOptions {
  /** Name of the API's function that loads the list. */
  queryAction?: string;
  /** Whether the list is loaded page by page. */
  paged?: boolean;
  pageSize?: number;
  /** Creates further parameters from the state and props of the component that owns the store. */
  extraParams?: (state: never, props: never) => object | undefined;
  events?: { beforeload?: () => void };
  /** Logs each step to the console. */
  debug?: boolean;
}

interface Owner {
  state?: unknown;
  props?: unknown;
}

export type ArrayStore = ReturnType<typeof createArrayStore>;

const idle = { loading: false, refreshing: false, loadingMore: false };
const initialState: ArrayStoreState = {
  ...idle,
  items: [],
  total: 0,
  loaded: false,
  hasMore: false,
  empty: false,
};

type Api = { [operation: string]: (params: never) => unknown };

/** Creates the store of a list that is loaded from an API, for class components. */
function createArrayStore(api: Api, options: ArrayStoreOptions = {}) {
  const { queryAction = 'query', paged = false, pageSize = 20, extraParams, events } = options;
  const listeners = new Set<() => void>();
  const newest = new LatestRequest();
  let getOwner = (): Owner => ({});
  let state = initialState;
  let page = 1;
  let nextPageRequest = Promise.resolve();

  function change(changes: Partial<ArrayStoreState>) {
    const next = { ...state, ...changes };
    const { items, total, loaded } = next;
    const hasItems = Array.isArray(items) ? items.length > 0 : !!items;
    const hasMore = paged && (items as unknown[]).length < total;
    state = { ...next, hasMore, empty: loaded && !hasItems };
    for (const listener of listeners) listener();
  }

  function log(step: string, details: unknown) {
    if (options.debug) console.log(`${queryAction}: ${step}`, details);
  }

  /** Requests a page, and returns what its answer changes in the state. */
  async function requestPage(number: number): Promise<Partial<ArrayStoreState>> {
    try {
      events?.beforeload?.();
      const { state: ownerState, props } = getOwner();
      const paging = paged && { page: number, limit: pageSize };
      const params = { ...paging, ...extraParams?.(ownerState as never, props as never) };
      log('request', params);
      const answer = await api[queryAction]!(params as never);
      log('answer', answer);
      const { records, total } = toPage(answer);
      return { items: paged ? records : answer, total, loaded: true, error: undefined };
    } catch (error) {
      log('failed', error);
      return { error: asRequestError(error).message || '加载失败' };
    }
  }

  async function loadFirstPage(start: Partial<ArrayStoreState>) {
    const isNewest = newest.begin();
    change({ ...idle, error: undefined, ...start });
    const changes = await requestPage(1);
    if (!isNewest()) return;
    if (!changes.error) page = 1;
    change({ ...idle, ...changes });
  }

  async function loadNextPage() {
    const isNewest = newest.beginPage();
    change({ loadingMore: true, error: undefined });
    const changes = await requestPage(page + 1);
    if (!isNewest()) return;
    if (!changes.error) {
      page++;
      changes.items = [...(state.items as unknown[]), ...(changes.items as unknown[])];
    }
    change({ ...idle, ...changes });
  }

  const load = () => loadFirstPage({ loading: true, loaded: false, items: [], total: 0 });

  // The promises of `load`, `refresh` and `next` never reject. A failure is stored in `error`.
  return {
    load,
    reload: load,
    refresh: () => loadFirstPage({ refreshing: true }),
    next(): Promise<void> {
      const { loading, refreshing, loadingMore, hasMore } = state;
      if (hasMore && !loading && !refreshing && !loadingMore) nextPageRequest = loadNextPage();
      return nextPageRequest;
    },

    get items() {
      return state.items;
    },
    read: () => state,
    subscribe(listener: () => void): () => void {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    /** Sets the component whose state and props are passed to `extraParams`. */
    connect(readOwner: () => Owner) {
      getOwner = readOwner;
    },
  };
}

export const DataStore = { createArrayStore };
