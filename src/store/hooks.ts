import { type RefObject, useContext, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Reducer } from 'redux';
import { isEqualIgnoringFunctions } from '#shell/common/is_equal.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import type { Failure } from '#shell/failure_text.ts';
import { SceneContext, SceneVisibleContext } from '#shell/router/hooks.tsx';
import { formatToday, useRefreshOnReturn } from '#shell/router/use_today.ts';
import type { AnyAction } from './actions';
import type { MiniAppStore } from './create_store';
import type { RefreshOptions } from './loaded_slices';

/** A slice under its name in the store: `{ memos }`. */
type NamedSlice<State> = Record<string, Reducer<State, never>>;

/**
 * Data that `useLoaded` can load. `loadsRecord` and `loadsList` return it. For other slices, write it as an object:
 * `{ reducers: { memo }, load }`.
 */
export interface Loadable<State, Q> {
  /** The slice under its name. */
  reducers: NamedSlice<State>;
  load: (query: Q) => AnyAction;
  refresh?: { type: string };
  /** Fields of the slice that aren't part of the data, such as whether a save is pending. */
  statusFields?: readonly string[];
  /**
   * Whether each load also changes something else, such as the chosen shop. Such data isn't refreshed when the user
   * returns after a long time.
   */
  hasEffects?: boolean;
}

/**
 * Reads a slice: `const { records } = useSlice(memos)`. A bare reducer is passed under its name: `useSlice({ memos })`.
 */
export function useSlice<State>(slice: { reducers: NamedSlice<State> }): State;
export function useSlice<State>(slice: NamedSlice<State>): State;
export function useSlice<State>(slice: { reducers: NamedSlice<State> } | NamedSlice<State>): State {
  const named = 'reducers' in slice ? (slice.reducers as NamedSlice<State>) : slice;
  const [name, reducer] = Object.entries(named)[0]!;
  return useSelector((store: Record<string, State>) => store[name] ?? reportMissing(name, reducer));
}

const initialStates = new Map<unknown, unknown>();

function initialStateOf<State>(reducer: Reducer<State, never>): State {
  if (!initialStates.has(reducer)) {
    initialStates.set(reducer, reducer(undefined, { type: '' } as never));
  }
  return initialStates.get(reducer) as State;
}

/** Logs once that the store lacks a slice, and returns the initial state of the slice. */
function reportMissing<State>(name: string, reducer: Reducer<State, never>): State {
  // The first report also stores the initial state.
  const isReported = initialStates.has(reducer);
  if (!isReported) {
    console.error(`The mini app's store has no slice "${name}": add it to the parts in root.tsx`);
  }
  return initialStateOf(reducer);
}

/** Returns the same object at each render until its content changes. */
function useStable<Value>(value: Value): Value {
  const stable = useRef(value);
  if (!isEqualIgnoringFunctions(stable.current, value)) stable.current = value;
  return stable.current;
}

/**
 * Runs `load` when the screen opens, and again when the dependencies change. Returns whether it has run for the current
 * dependencies. Before that the store may hold other data.
 */
export function useLoad(load: () => void, dependencies: unknown[] = []): boolean {
  const current = useStable(dependencies);
  const [loadedFor, setLoadedFor] = useState<unknown[] | null>(null);
  const run = useLatestCallback(load);
  useLayoutEffect(() => {
    run();
    setLoadedFor(current);
  }, [current]);
  return loadedFor === current;
}

/** The fields of a loaded slice, whatever its data is. */
interface LoadState {
  loading: boolean;
  loaded: boolean;
  refreshing: boolean;
  request: object | null;
  day?: string;
  error: Failure;
  // Only lists have the fields below.
  loadingMore?: boolean;
  failed?: string | null;
  page?: number;
}

/** Functions that load the data of a screen again. */
export interface Reloads {
  /** Loads the data again, such as after a failure. Loaded data stays meanwhile. */
  reload: () => void;
  /** Refreshes the data. Of a list only the first page is kept. */
  refresh: () => void;
  /** Refreshes all pages of a list that were read, and keeps the scroll position. For data that others have changed. */
  refreshInPlace: () => void;
  /** Loads the next page of a list, unless a request is pending. */
  loadMore: () => void;
}

/**
 * Loads data and returns it: `const { result, reload } = useLoaded(dailySales, { shopCode, month })`. Without a query
 * it loads nothing.
 *
 * The data is loaded when the screen opens and when the query changes. It is loaded again when the user returns to the
 * screen, if another screen has used the slice or if the user was away for long. A form isn't loaded again after a long
 * absence.
 *
 * Data of another query is never returned. Data of the same query stays while it is loaded again, but figures with
 * `keepOnLoad` go on the next day.
 */
export function useLoaded<State extends LoadState, Q>(
  loadable: Loadable<State, Q>,
  query: Q | null | false | undefined,
): State & Reloads {
  const slice = useSlice(loadable);
  // A load that keeps the data in place is shown like a refresh.
  const state = useMemo(
    () => (slice.loaded && slice.loading ? { ...slice, loading: false, refreshing: true } : slice),
    [slice],
  );
  const dispatch = useDispatch();
  const { getState } = useStore() as MiniAppStore;
  const scene = useContext(SceneContext);
  const isShown = useContext(SceneVisibleContext);
  const [sliceName, reducer] = Object.entries(loadable.reducers)[0]!;
  const loadAction = useStable(query == null || query === false ? null : loadable.load(query));
  const sentAction = useRef<AnyAction | null>(null);

  // Another screen may have loaded other data into the slice.
  const isCurrent =
    !!loadAction && sentAction.current === loadAction && isLoadedWith(state, loadAction);
  const hasData = isCurrent && canShow(state);
  const lastData = useRef<{ action: AnyAction; state: State } | null>(null);
  if (hasData) lastData.current = { action: loadAction, state };
  const last = lastData.current;
  const isKept = last?.action === loadAction && (last.state.day === state.day || scene?.isForm);
  /** The last data of the query, which is shown while the data is loaded again. */
  const earlierState = isKept ? last.state : null;
  /** Asks for all pages that this screen has read, even if another screen has left fewer in the slice. */
  const pagesOption = useLatestCallback((): RefreshOptions => ({ pages: earlierState?.page }));

  // Set while the screen loads its data because the user has returned. Other reloads are left out meanwhile, because
  // they would only repeat that request.
  const isLoadingOnReturn = useRef(false);
  if (hasData || state.error || !isCurrent) isLoadingOnReturn.current = false;

  const loadUnlessCurrent = useLatestCallback((action: AnyAction, isReturn: boolean) => {
    if (isCurrent) return;
    sentAction.current = action;
    isLoadingOnReturn.current = isReturn;
    dispatch({ ...action, ...pagesOption() });
  });
  const wasShown = useRef(isShown);
  useLayoutEffect(() => {
    const isReturn = isShown && !wasShown.current;
    wasShown.current = isShown;
    if (loadAction && isShown) loadUnlessCurrent(loadAction, isReturn);
  }, [loadAction, isShown]);

  const reloads = useReloads(loadable, loadAction, pagesOption, isLoadingOnReturn);
  useRefreshOnReturn(() => {
    const { loading, refreshing, day }: LoadState = getState()[sliceName];
    if (!isCurrent || loading || refreshing || loadable.hasEffects || scene?.isForm) return;
    // Figures of yesterday go. Other data stays, because it may fill a form.
    if (day && day !== formatToday()) dispatch(loadAction);
    else reloads.refreshInPlace();
    isLoadingOnReturn.current = true;
  });

  const { statusFields } = loadable;
  return useMemo(() => {
    const shownState = (): State => {
      if (hasData) return state;
      // The slice may hold other data.
      if (!isCurrent) return earlierState ?? { ...initialStateOf(reducer), loading: !!loadAction };
      if (!earlierState) return state;
      // The same query is being loaded again, or that has failed.
      const { loading, refreshing, loadingMore, failed, error } = state;
      return { ...earlierState, refreshing: loading || refreshing, loadingMore, failed, error };
    };
    const status = Object.fromEntries(
      (statusFields ?? []).map((name) => [name, state[name as keyof State]]),
    );
    return { ...shownState(), ...status, ...reloads };
  }, [state, earlierState, isCurrent, hasData, reloads, loadAction, reducer, statusFields]);
}

/** Reads data that an earlier screen has loaded. Only `reload()` loads it again, such as after a failure. */
export function useLoadedEarlier<State, Q>(loadable: Loadable<State, Q>, query: Q) {
  const dispatch = useDispatch();
  return { ...useSlice(loadable), reload: () => void dispatch(loadable.load(query)) };
}

/** Whether the slice was last loaded by this action. A refresh may have added fields to the query. */
const isLoadedWith = ({ request }: LoadState, { type, ...query }: AnyAction) =>
  !!request &&
  Object.entries(query).every(([name, value]) =>
    isEqualIgnoringFunctions(value, (request as Record<string, unknown>)[name]),
  );

/** Whether there is data to show. Some lists don't count as loaded while a next page is pending or has failed. */
const canShow = ({ loaded, loadingMore, failed }: LoadState) =>
  loaded || loadingMore || failed === 'loadMore';

/** Creates the functions that load the data of `loadAction` again. */
function useReloads(
  loadable: { reducers: object; refresh?: { type: string } },
  loadAction: AnyAction | null,
  pagesOption: () => RefreshOptions,
  isLoadingOnReturn: RefObject<boolean>,
): Reloads {
  const dispatch = useDispatch();
  const { hasListener, getState } = useStore() as MiniAppStore;
  const sliceName = Object.keys(loadable.reducers)[0]!;
  const ownRefresh = loadable.refresh?.type;
  return useMemo(() => {
    const loadType = loadAction?.type;
    /** Turns "LOAD_MEMOS" into "REFRESH_MEMOS". Undefined if the store has no listener for that type. */
    const typeOf = (kind: 'REFRESH' | 'LOAD_MORE') => {
      const type = loadType?.replace(/^LOAD_/, `${kind}_`);
      return type && type !== loadType && hasListener(type) ? type : undefined;
    };
    const refreshType = loadType && (ownRefresh ?? typeOf('REFRESH') ?? loadType);
    const moreType = typeOf('LOAD_MORE');
    const send = (type?: string, options?: RefreshOptions) => {
      if (type && !isLoadingOnReturn.current) dispatch({ ...loadAction, ...options, type });
    };
    return {
      reload: () => send(getState()[sliceName].loaded ? refreshType : loadType),
      refresh: () => send(refreshType),
      refreshInPlace: () => send(refreshType, pagesOption()),
      loadMore() {
        // The newest state, which may not be drawn yet.
        const { page = 1, loading, refreshing, loadingMore }: LoadState = getState()[sliceName];
        const isBusy = loading || refreshing || loadingMore;
        if (moreType && !isBusy) dispatch({ ...loadAction, page: page + 1, type: moreType });
      },
    };
  }, [loadAction, hasListener, getState, sliceName, ownRefresh, pagesOption, isLoadingOnReturn]);
}
