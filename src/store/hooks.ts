import { useContext, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Reducer } from 'redux';
import { isEqualIgnoringFunctions } from '#shell/common/is_equal.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import type { Failure } from '#shell/failure_text.ts';
import { SceneContext, SceneVisibleContext } from '#shell/router/hooks.tsx';
import { useRefreshOnReturn } from '#shell/router/use_today.ts';
import type { AnyAction } from './actions';
import type { MiniAppStore } from './create_store';
import type { RefreshExtent } from './loaded_slices';

/** A slice under its name in the store: `{ memos }`. */
type Named<State> = Record<string, Reducer<State, never>>;

/**
 * Something that a screen loads, as `loadsRecord` and `loadsList` make it. Where the workers are put together by hand, or
 * the action takes plain arguments, it is an object of its own: `{ reducers: { memo }, load }`.
 */
export interface Loadable<State, Q> {
  /** The slice under its name. */
  reducers: Named<State>;
  load: (query: Q) => AnyAction;
  refresh?: { type: string };
  /** Fields of the slice that don't come with the data, such as whether a request is pending. */
  statusFields?: readonly string[];
  /** Its answer also chooses or creates something, so it isn't loaded again after a long absence. */
  hasEffects?: boolean;
}

/** Reads a slice: `const { records } = useSlice(memos)`, or `useSlice({ memos })` where that is only a reducer. */
export function useSlice<State>(slice: { reducers: Named<State> }): State;
export function useSlice<State>(slice: Named<State>): State;
export function useSlice<State>(slice: { reducers: Named<State> } | Named<State>): State {
  const named = 'reducers' in slice ? (slice.reducers as Named<State>) : slice;
  const [name, reducer] = Object.entries(named)[0]!;
  return useSelector((store: Record<string, State>) => store[name] ?? missing(name, reducer));
}

const blanks = new Map<unknown, unknown>();

/** The initial state of a slice. */
function blankOf<State>(reducer: Reducer<State, never>): State {
  if (!blanks.has(reducer)) blanks.set(reducer, reducer(undefined, { type: '' } as never));
  return blanks.get(reducer) as State;
}

function missing<State>(name: string, reducer: Reducer<State, never>): State {
  if (!blanks.has(reducer)) {
    console.error(`The mini app's store has no slice "${name}": add it to the parts in root.tsx`);
  }
  return blankOf(reducer);
}

/** Keeps the first of several values with the same content. */
function useSame<Value>(value: Value): Value {
  const kept = useRef(value);
  if (!isEqualIgnoringFunctions(kept.current, value)) kept.current = value;
  return kept.current;
}

/**
 * Runs when the screen opens, and again when its dependencies change. Gives whether it has run for the present ones: before
 * that the store may hold other data.
 */
export function useLoad(load: () => void, dependencies: unknown[] = []): boolean {
  const present = useSame(dependencies);
  const [hasRunFor, setHasRunFor] = useState<unknown[] | null>(null);
  const run = useLatestCallback(load);
  useLayoutEffect(() => {
    run();
    setHasRunFor(present);
  }, [present]);
  return hasRunFor === present;
}

interface Loaded {
  loading: boolean;
  loaded: boolean;
  refreshing: boolean;
  request: object | null;
  error: Failure;
  // Of lists.
  loadingMore?: boolean;
  failed?: string | null;
  page?: number;
}

/** Loads again what a screen shows. */
export interface Reloads {
  reload: () => void;
  /** Refreshes the data, of a list the first page. */
  refresh: () => void;
  /** Refreshes a list as far as it was read, and leaves it where it is: for data that others have changed. */
  refreshInPlace: () => void;
  /** Loads the next page of a list, unless a request is pending. */
  loadMore: () => void;
}

/**
 * Loads data and reads them: `const sales = useLoaded(dailySales, { shopCode, month })`. They are loaded when the screen
 * opens, when the query changes, and when the screen shows again after another one has used the slice, or after a long
 * absence. A form isn't loaded again after an absence.
 * Data of another query never show. The present ones stay while they are loaded again. Without a query nothing is loaded.
 */
export function useLoaded<State extends Loaded, Q>(
  loads: Loadable<State, Q>,
  query: Q | null | false | undefined,
): State & Reloads {
  const state = useSlice(loads);
  const dispatch = useDispatch();
  // Not every mini app that shares a slice has all its workers.
  const { hasListener, getState } = useStore() as MiniAppStore;
  const scene = useContext(SceneContext);
  const isShown = useContext(SceneVisibleContext);
  /** The action that loads the data of this query. */
  const load = useSame(query == null || query === false ? null : loads.load(query));
  const sent = useRef<AnyAction | null>(null);

  /** Whether the slice is about this query. Another screen may have loaded other data into it. */
  const isCurrent = !!load && sent.current === load && answers(state, load);
  const hasData = isCurrent && isThere(state);
  /** The last data of this query. They show while the query is loaded again. */
  const lastRead = useRef<{ load: AnyAction; state: State } | null>(null);
  if (hasData) lastRead.current = { load, state };
  const earlier = lastRead.current?.load === load ? lastRead.current.state : null;
  /** How far a list was read. Another screen may have left the slice at its first page. */
  const readSoFar = useLatestCallback((): RefreshExtent => ({ pages: earlier?.page }));
  // A screen that has just come back loads already: a second request would only repeat the first.
  const isLoadingOnReturn = useRef(false);
  if (hasData || state.error) isLoadingOnReturn.current = false;

  const open = useLatestCallback((isBack: boolean) => {
    if (!load || isCurrent) return;
    sent.current = load;
    isLoadingOnReturn.current = isBack;
    dispatch({ ...load, ...readSoFar() });
  });
  const wasShown = useRef(isShown);
  useLayoutEffect(() => {
    const isBack = isShown && !wasShown.current;
    wasShown.current = isShown;
    if (load && isShown) open(isBack);
  }, [load, isShown]);

  const [name, reducer] = Object.entries(loads.reducers)[0]!;
  const { statusFields = none, refresh: { type: ownRefresh } = {} } = loads;
  const reloads = useMemo((): Reloads => {
    /** "LOAD_MEMOS" as "REFRESH_MEMOS", if the store has a worker for it. */
    const typeOf = (kind: string) => {
      const type = load?.type.replace(/^LOAD_/, `${kind}_`);
      return type !== load?.type && hasListener(type!) ? type : undefined;
    };
    const refresh = ownRefresh ?? typeOf('REFRESH');
    const loadMore = typeOf('LOAD_MORE');
    const send = (type = load?.type, place?: RefreshExtent) => {
      if (type && !isLoadingOnReturn.current) dispatch({ ...load, ...place, type });
    };
    /** The slice at this moment, which may not be drawn yet. */
    const latest = (): Loaded => getState()[name];
    return {
      reload: () => send(),
      refresh: () => send(refresh),
      refreshInPlace: () => send(refresh, readSoFar()),
      loadMore() {
        const { page = 1, loading, refreshing, loadingMore } = latest();
        const isBusy = loading || refreshing || loadingMore;
        if (loadMore && !isBusy) dispatch({ ...load, page: page + 1, type: loadMore });
      },
    };
  }, [load, hasListener, getState, name, ownRefresh]);
  // Colleagues have changed the data meanwhile.
  useRefreshOnReturn(() => {
    const { loading, refreshing }: Loaded = getState()[name];
    if (!isCurrent || loading || refreshing || loads.hasEffects || scene?.isForm) return;
    reloads.refreshInPlace();
    isLoadingOnReturn.current = true;
  });
  return useMemo(() => {
    const shown = (): State => {
      if (hasData || (isCurrent && !earlier)) return state;
      if (!earlier) return { ...blankOf(reducer), loading: !!load };
      if (!isCurrent) return earlier;
      const { loading, refreshing, loadingMore, failed, error } = state;
      return { ...earlier, refreshing: loading || refreshing, loadingMore, failed, error };
    };
    const now = Object.fromEntries(statusFields.map((name) => [name, state[name as keyof State]]));
    return { ...shown(), ...now, ...reloads };
  }, [state, earlier, isCurrent, hasData, reloads, load, reducer, statusFields]);
}

const none: string[] = [];

/** Whether there are data to show. Some lists don't count as loaded while a next page is pending or has failed. */
const isThere = ({ loaded, loadingMore, failed }: Loaded) =>
  loaded || loadingMore || failed === 'loadMore';

/** Whether the slice was last loaded with this query. A refresh may have added fields to it. */
const answers = ({ request }: Loaded, { type, ...query }: AnyAction) =>
  !!request &&
  Object.entries(query).every(([name, value]) =>
    isEqualIgnoringFunctions(value, (request as Record<string, unknown>)[name]),
  );
