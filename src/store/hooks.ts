import { useContext, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Reducer } from 'redux';
import { sameButCallbacks } from '#shell/common/same_content.ts';
import { useSteady } from '#shell/common/use_steady.ts';
import type { Failure } from '#shell/failure_text.ts';
import { SceneContext, ShownContext } from '#shell/router/hooks.tsx';
import { useLateReturn } from '#shell/router/use_today.ts';
import type { AnyAction } from './actions';
import type { MiniAppStore } from './create_store';
import type { Place } from './slices';

/** A slice under its name in the store: `{ memos }`. */
type Named<State> = Record<string, Reducer<State, never>>;

/**
 * Something that a screen asks for, as `loadsRecord` and `loadsList` make it. Where the workers are put together by
 * hand, or the action takes plain arguments, an object of its own says how: `{ reducers: { memo }, load }`.
 */
export interface Loadable<State, Q> {
  /** The slice under its name. */
  reducers: Named<State>;
  load: (query: Q) => AnyAction;
  refresh?: { type: string };
  /** Fields of the slice that don't come with what is loaded, but say how something goes now. */
  live?: readonly string[];
  /** Its answer also chooses or makes something: it isn't asked for again after long. */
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

/** What a slice holds before anything was asked. */
function blankOf<State>(reducer: Reducer<State, never>): State {
  if (!blanks.has(reducer)) blanks.set(reducer, reducer(undefined, { type: '' } as never));
  return blanks.get(reducer) as State;
}

function missing<State>(name: string, reducer: Reducer<State, never>): State {
  if (!blanks.has(reducer)) console.error(`This mini app's store has no slice "${name}"`);
  return blankOf(reducer);
}

/** Keeps the first of several values with the same content. */
function useSame<Value>(value: Value): Value {
  const kept = useRef(value);
  if (!sameButCallbacks(kept.current, value)) kept.current = value;
  return kept.current;
}

/**
 * Runs when the screen opens, and again when what it depends on changes. Tells whether it has run for
 * these: before that the store may hold what belongs to others.
 */
export function useLoad(load: () => void, dependencies: unknown[] = []): boolean {
  const wanted = useSame(dependencies);
  const [asked, setAsked] = useState<unknown[] | null>(null);
  const run = useSteady(load);
  useLayoutEffect(() => {
    run();
    setAsked(wanted);
  }, [wanted]);
  return asked === wanted;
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

/** What a screen can ask for anew. */
export interface Asking {
  reload: () => void;
  /** With the request for it, if the mini app has one. Of a list it is the first page. */
  refresh: () => void;
  /** The same for who hasn't asked for it himself: a list comes as far as it was read, and he stays where he is. */
  renew: () => void;
  /** The next page of a list, unless something is under way. */
  loadMore: () => void;
}

/**
 * What was loaded for this very request: `const sales = useLoaded(dailySales, { shopCode, month })`. It is asked for
 * when the screen opens, when the request changes, when the screen shows again after another has used the slice, and when
 * it is seen again after long, unless it is a form.
 * What the slice holds for others never shows; what the user reads stays while it is asked for again, as by
 * `sales.reload()`, and the slice's `live` fields are always as they are now. Without a request it waits.
 */
export function useLoaded<State extends Loaded, Q>(
  loads: Loadable<State, Q>,
  query: Q | null | false | undefined,
): State & Asking {
  const state = useSlice(loads);
  const dispatch = useDispatch();
  // Another mini app may have the same names: only what this store waits for is asked.
  const { hears, getState } = useStore() as MiniAppStore;
  const scene = useContext(SceneContext);
  const isShown = useContext(ShownContext);
  const wanted = useSame(query == null || query === false ? null : loads.load(query));
  const asked = useRef<AnyAction | null>(null);
  const read = useRef<{ wanted: AnyAction; state: State } | null>(null);

  const isOwn = !!wanted && asked.current === wanted && answers(state, wanted);
  const isReadable = isOwn && isThere(state);
  // Asked for as the screen came back, and not answered yet: asking again would only repeat it.
  const isNew = useRef(false);
  if (isReadable || state.error) isNew.current = false;
  const wasShown = useRef(isShown);
  if (isReadable) read.current = { wanted, state };
  const before = read.current?.wanted === wanted ? read.current.state : null;
  /** Of a list. Another screen, or a load that failed, may have left the slice at its first page. */
  const readSoFar = useSteady((): Place => ({ pages: before?.page }));

  const open = useSteady((isBack: boolean) => {
    if (!wanted || isOwn) return;
    asked.current = wanted;
    isNew.current = isBack;
    dispatch({ ...wanted, ...readSoFar() });
  });
  useLayoutEffect(() => {
    const isBack = isShown && !wasShown.current;
    wasShown.current = isShown;
    if (wanted && isShown) open(isBack);
  }, [wanted, isShown]);

  const [name, reducer] = Object.entries(loads.reducers)[0]!;
  const { live = none, refresh: { type: refreshes } = {} } = loads;
  const asking = useMemo((): Asking => {
    const typeOf = (kind: string) => {
      const type = wanted?.type.replace(/^LOAD_/, `${kind}_`);
      return type !== wanted?.type && hears(type!) ? type : undefined;
    };
    const refresh = refreshes ?? typeOf('REFRESH');
    const ask = (type = wanted?.type, place?: Place) => {
      if (type && !isNew.current) dispatch({ ...wanted, ...place, type });
    };
    const loadMore = typeOf('LOAD_MORE');
    /** As it is at this moment, drawn or not. */
    const latest = (): Loaded => getState()[name];
    return {
      reload: () => ask(),
      refresh: () => ask(refresh),
      renew: () => ask(refresh, readSoFar()),
      loadMore() {
        const { page = 1, loading, refreshing, loadingMore } = latest();
        const isBusy = loading || refreshing || loadingMore;
        if (loadMore && !isBusy) dispatch({ ...wanted, page: page + 1, type: loadMore });
      },
    };
  }, [wanted, hears, getState, name, refreshes]);
  // Others have gone on meanwhile.
  useLateReturn(() => {
    const { loading, refreshing }: Loaded = getState()[name];
    if (!isOwn || loading || refreshing || loads.hasEffects || scene?.isForm) return;
    asking.renew();
    isNew.current = true;
  });
  return useMemo(() => {
    const shown = (): State => {
      if (isReadable || (isOwn && !before)) return state;
      if (!before) return { ...blankOf(reducer), loading: !!wanted };
      if (!isOwn) return before;
      const { loading, refreshing, loadingMore, failed, error } = state;
      return { ...before, refreshing: loading || refreshing, loadingMore, failed, error };
    };
    const now = Object.fromEntries(live.map((name) => [name, state[name as keyof State]]));
    return { ...shown(), ...now, ...asking };
  }, [state, before, isOwn, isReadable, asking, wanted, reducer, live]);
}

const none: string[] = [];

/** Some lists don't count as loaded while a next page is under way, or failed: their rows are there. */
const isThere = ({ loaded, loadingMore, failed }: Loaded) =>
  loaded || loadingMore || failed === 'loadMore';

/** Whether the slice was last asked for the same. A refresh may have added to it. */
const answers = ({ request }: Loaded, { type, ...wanted }: AnyAction) =>
  !!request &&
  Object.entries(wanted).every(([name, value]) =>
    sameButCallbacks(value, (request as Record<string, unknown>)[name]),
  );
