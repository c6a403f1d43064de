import { call, fork, put, take } from 'redux-saga/effects';
import { LatestRequest } from '#shell/common/latest_request.ts';
import { noop } from '#shell/common/noop.ts';
import { type Page, type RowOf, toPage } from '#shell/common/page.ts';
import type { Router } from '#shell/router/router.ts';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';
import {
  type ActionGroup,
  type ActionOf,
  type AnyAction,
  type CheckedCreator,
  type CheckedGroup,
  groupOf,
  type TakesRecord,
} from './actions';
import { storeContext } from './context';

/** The steps of a saga. */
// biome-ignore lint/suspicious/noExplicitAny: each step gives back something else, which its worker names
export type SagaSteps<Result = void> = Generator<unknown, Result, any>;
export type Listener = () => SagaSteps;

/** All action types that start a request. A store without a listener for a dispatched one warns. */
export const requestTypes = new Set<string>();

/** Groups the requests that fill the same slice: of these only the newest counts. */
export class Line {}

/** Makes actions of one type. */
type Makes<A> = { type: string } & ((...args: never) => A);

/** Runs a worker for each such action. A worker's own error is logged and the listener goes on. */
export function listener<On extends Makes<{ type: string }>>(
  on: On,
  worker: (action: ReturnType<On>) => SagaSteps,
): Listener {
  const { type } = on;
  requestTypes.add(type);
  function* guarded(action: ReturnType<On>) {
    try {
      yield* worker(action);
    } catch (error) {
      console.error(`${type}:`, error);
    }
  }
  function* watch(): SagaSteps {
    const listening = yield* storeContext('listening');
    listening.add(type);
    while (true) {
      const action: ReturnType<On> = yield take(type);
      yield fork(guarded, action);
    }
  }
  const group = __DEV__ && groupOf.get(on);
  if (group) groupOf.set(watch, group);
  return watch;
}

/** Runs after a request. As a generator it can put further actions. */
type Follow<Outcome, Action> = (outcome: Outcome, action: Action, router: Router) => void;

interface Outcomes<Answer, Action> {
  /** Runs when the answer is in the store. */
  after?: Follow<Answer, Action>;
  /** Runs after a failure. */
  failed?: Follow<RequestError, Action>;
}

// What Done and Fail creators take.

type Taken<C> = C extends (...args: infer P) => unknown
  ? Required<P>['length'] extends 0 | 1
    ? P[0]
    : readonly unknown[]
  : unknown;

type UsualArgs<C, Answer, Size> = unknown extends Answer
  ? // The compiler hasn't read the call yet.
    never
  : C extends TakesRecord
    ? [Size] extends [never]
      ? [{ result: Answer }]
      : [Page<RowOf<Answer>>]
    : [Size] extends [never]
      ? [Answer]
      : readonly unknown[] extends Taken<C>
        ? [RowOf<Answer>[], number]
        : [Page<RowOf<Answer>>];

/** Makes an option compulsory where the creator can't take the usual arguments. */
type Needs<C, Args extends unknown[], Option extends string> = [C] extends [never]
  ? unknown
  : C extends (...args: Args) => unknown
    ? unknown
    : { [Name in Option]: unknown };

/** Gives a creator what it takes; several plain arguments come as a list. */
const fill = (creator: CheckedCreator, data: unknown) =>
  Number(creator.size) > 1 && !creator.takesRecord
    ? creator(...(data as unknown[]))
    : creator(data);

function doneWith(creator: CheckedCreator, answer: unknown, isPage = false) {
  if (creator.takesRecord) return creator(isPage ? toPage(answer) : { result: answer });
  if (!isPage) return creator(answer);
  const page = toPage(answer);
  return Number(creator.size) > 1 ? creator(page.records, page.total) : creator(page);
}

const failWith = (creator: CheckedCreator, { message }: RequestError) =>
  creator(creator.takesRecord ? { error: message } : message);

interface UsualOptions<Answer, Action, Done, Fail> extends Outcomes<Answer, Action> {
  call: (action: Action) => Promise<Answer>;
  /** What the Done creator takes, several plain arguments as a list. Without it that is the answer. */
  done?: (answer: Answer, action: Action) => Taken<Done>;
  /** Makes what the Fail creator takes. By default it takes the message. */
  fail?: (error: RequestError, action: Action) => Taken<Fail>;
}

/** For a worker whose Done and Fail don't follow its creator's name. */
export interface FreeOptions<A extends { type: string }, Answer> extends Outcomes<Answer, A> {
  on: Makes<A>;
  call: (action: A) => Promise<Answer>;
  done: (answer: Answer, action: A) => AnyAction;
  fail: (error: RequestError, action: A) => AnyAction;
}

/** The action that a creator of a group makes. */
export type Asked<Group, Name> = Name extends keyof Group ? ActionOf<Pick<Group, Name>> : never;
type DoneOf<Group, Name extends string> = Group[`${Name}Done` & keyof Group];
type FailOf<Group, Name extends string> = Group[`${Name}Fail` & keyof Group];
/** The names of a group that have both a Done and a Fail. */
export type Complete<Group> = {
  [Name in keyof Group & string]: `${Name}Done` | `${Name}Fail` extends keyof Group ? Name : never;
}[keyof Group & string];

/** The options of a worker whose declaration was checked. */
type CheckedOptions = UsualOptions<unknown, AnyAction, unknown, unknown>;

/** A named request (its group, its name, its options) or a free one (its options). */
export type Declared = [ActionGroup, string, object] | [object];

/** Completes the options of a named request by the creators that belong to it. */
export function completed(request: Declared): FreeOptions<AnyAction, unknown> {
  if (request.length === 1) return request[0] as FreeOptions<AnyAction, unknown>;
  const [creators, name, given] = request as [CheckedGroup, string, CheckedOptions];
  const on = creators[name];
  const done = creators[`${name}Done`];
  const fail = creators[`${name}Fail`];
  if (!on || !done || !fail) throw new Error(`${name} needs its Done and its Fail`);
  return {
    ...given,
    on,
    done: (answer, action) =>
      given.done ? fill(done, given.done(answer, action)) : doneWith(done, answer),
    fail: (error, action) =>
      given.fail ? fill(fail, given.fail(error, action)) : failWith(fail, error),
  };
}

interface SendOptions<A> {
  line?: Line;
  /** The key of the record that the action loads, in a slice that keeps several. */
  keyOf?: (action: A) => string;
  /** The request loads the next page of a list. */
  next?: boolean;
  /** Shown while the request runs. The screen can be used meanwhile. */
  toast?: string;
}

export type NamedOptions<Group, Name extends string, Answer> = UsualOptions<
  Answer,
  Asked<Group, Name>,
  DoneOf<Group, Name>,
  FailOf<Group, Name>
> &
  Needs<DoneOf<Group, Name>, UsualArgs<DoneOf<Group, Name>, Answer, never>, 'done'> &
  Needs<FailOf<Group, Name>, UsualFail<FailOf<Group, Name>>, 'fail'>;

/**
 * Makes the listener of one request: `requestWorker(MineActions, 'getStaffsLogo', { call })`. It sends a request for each
 * action. Of those in one line only the newest gets its Done or Fail.
 */
export function requestWorker<
  Group extends ActionGroup,
  const Name extends Complete<Group>,
  Answer,
>(
  group: Group,
  name: Name,
  options: NamedOptions<Group, Name, Answer> & SendOptions<Asked<Group, Name>>,
): Listener;
export function requestWorker<A extends { type: string }, Answer>(
  options: FreeOptions<A, Answer> & SendOptions<A>,
): Listener;
export function requestWorker(...request: Declared): Listener {
  const options: FreeOptions<AnyAction, unknown> & SendOptions<AnyAction> = completed(request);
  const { line = new Line(), keyOf = () => '', next, after, failed } = options;
  return listener(options.on, function* (action: AnyAction) {
    const router = (yield* storeContext('router')).here();
    const newest = yield* newestOf(line, keyOf(action));
    const counts = next ? newest.beginPage(action.page) : newest.begin();
    const hideToast = options.toast ? Toast.waiting(options.toast) : noop;
    let result: AnyAction;
    let follow: () => void;
    try {
      const answer: unknown = yield call(options.call, action);
      result = options.done(answer, action);
      follow = () => after?.(answer, action, router);
    } catch (cause) {
      const error = asRequestError(cause);
      result = options.fail(error, action);
      follow = () => failed?.(error, action, router);
    }
    hideToast();
    if (!counts()) return;
    yield put(result);
    yield call(follow);
  });
}

function* newestOf(line: Line, key: string): SagaSteps<LatestRequest> {
  const lines = yield* storeContext('lines');
  const keys = lines.get(line) ?? new Map<string, LatestRequest>();
  lines.set(line, keys);
  const newest = keys.get(key) ?? new LatestRequest();
  keys.set(key, newest);
  return newest;
}

type UsualFail<C> = C extends TakesRecord ? [{ error: string }] : [string];

/** The features of a group: `Mine` where it has `loadMine`. Each needs a Fail, or it would load for ever. */
export type Feature<Group> = {
  [Name in keyof Group]: Name extends `load${infer F}Done` | `refresh${infer F}Done`
    ? [keyof Group & (`load${F}Fail` | `${Uncapitalize<F>}Fail`)] extends [never]
      ? never
      : F
    : never;
}[keyof Group];

export interface RequestKinds {
  load?: CheckedCreator;
  loadDone?: CheckedCreator;
  loadFail: CheckedCreator;
  /** Fills the slice as a load does. */
  search?: CheckedCreator;
  searchDone?: CheckedCreator;
  searchFail?: CheckedCreator;
  refresh?: CheckedCreator;
  refreshDone?: CheckedCreator;
  loadMore?: CheckedCreator;
  loadMoreDone?: CheckedCreator;
  loadMoreFail?: CheckedCreator;
}

/** Finds a feature's creators by their names. A failure without a creator of its own ends in the load's. */
export function requestKinds<Group extends ActionGroup>(
  group: Group,
  feature: Feature<Group> & string,
): RequestKinds {
  const creators = group as ActionGroup as CheckedGroup;
  const kinds = {
    load: creators[`load${feature}`],
    loadDone: creators[`load${feature}Done`],
    loadFail: creators[`load${feature}Fail`]!,
    search: creators[`search${feature}`],
    searchDone: creators[`search${feature}Done`],
    searchFail: creators[`search${feature}Fail`],
    refresh: creators[`refresh${feature}`],
    refreshDone: creators[`refresh${feature}Done`],
    loadMore: creators[`loadMore${feature}`],
    loadMoreDone: creators[`loadMore${feature}Done`],
    loadMoreFail: creators[`loadMore${feature}Fail`],
  };
  if (!kinds.loadFail) throw new Error(`load${feature} needs its Fail`);
  return kinds;
}

/** A feature's creator of one kind, as a type. */
export type CreatorOf<Group, Name extends string> = Name extends keyof Group ? Group[Name] : never;

/** The actions that ask for a feature. */
type AskingOf<Group, F extends string> = ActionOf<{
  [Name in `load${F}` | `refresh${F}` | `loadMore${F}`]: CreatorOf<Group, Name>;
}>;

type RequestOf<Group, F extends string, Size> = [Size] extends [never]
  ? AskingOf<Group, F>
  : AskingOf<Group, F> & { page: number; limit: number };

/** The Done creator from which the types of a feature are read. */
type AnyDoneOf<Group, F extends string> = [CreatorOf<Group, `load${F}Done`>] extends [never]
  ? CreatorOf<Group, `refresh${F}Done`>
  : CreatorOf<Group, `load${F}Done`>;

export interface FeatureOptions<Group, F extends string, Answer, Size>
  extends Outcomes<Answer, AskingOf<Group, F>> {
  /** Gets the action; with a `pageSize` also `page` and `limit`. */
  call: (request: RequestOf<Group, F, Size>) => Promise<Answer>;
  /** The rows on a page, for a list that comes page by page. The first page may have a `limit` of its own. */
  pageSize?: Size;
  /**
   * Makes what the Done creators take; several arguments as a list. By default they take the answer, with a `pageSize` its
   * rows and total.
   */
  done?: (answer: Answer, request: RequestOf<Group, F, Size>) => Taken<AnyDoneOf<Group, F>>;
  /** Makes what the Fail creator takes. By default it takes the message. */
  fail?: (
    error: RequestError,
    request: RequestOf<Group, F, Size>,
  ) => Taken<CreatorOf<Group, `load${F}Fail`>>;
  /** Where a slice keeps several records: which of them the action loads. */
  keyOf?: (action: AskingOf<Group, F>) => string;
  toast?: { load?: string; refresh?: string };
}

/** Options that a feature can't do without. */
export type NeedsOf<Group, F extends string, Answer, Size> = Needs<
  AnyDoneOf<Group, F>,
  UsualArgs<AnyDoneOf<Group, F>, Answer, Size>,
  'done'
> &
  Needs<CreatorOf<Group, `load${F}Fail`>, UsualFail<CreatorOf<Group, `load${F}Fail`>>, 'fail'>;

/**
 * The listeners of one feature: what loads, searches, refreshes and continues it. They share a line, so that the
 * newest request wins.
 */
export function requestWorkers<
  Group extends ActionGroup,
  const F extends Feature<Group> & string,
  Answer,
  Size extends number = never,
>(
  group: Group,
  feature: F,
  options: FeatureOptions<Group, F, Answer, Size> & NeedsOf<Group, F, Answer, Size>,
): Listener[] {
  const kinds = requestKinds(group, feature);
  const { pageSize, toast } = options;
  const given = options as unknown as CheckedOptions & SendOptions<AnyAction>;
  const { keyOf, after, failed } = given;
  const line = new Line();

  const worker = (
    on: CheckedCreator | undefined,
    done: CheckedCreator | undefined,
    fail: CheckedCreator,
    more: { next?: boolean; toast?: string } = {},
  ): Listener[] => {
    if (!on || !done) return [];
    const request = ({ pages, ...action }: AnyAction): AnyAction => {
      if (!pageSize) return action;
      if (more.next) return { ...action, limit: pageSize };
      return { ...action, page: 1, limit: action.limit ?? pageSize * Number(pages || 1) };
    };
    const made = requestWorker({
      on,
      call: (action) => given.call(request(action)),
      done: (answer, action) =>
        given.done
          ? fill(done, given.done(answer, request(action)))
          : doneWith(done, answer, !!pageSize),
      fail: (error, action) =>
        given.fail ? fill(fail, given.fail(error, request(action))) : failWith(fail, error),
      after,
      failed,
      line,
      keyOf,
      ...more,
    });
    return [made];
  };
  const { load, loadDone = kinds.refreshDone, loadFail } = kinds;
  return [
    ...worker(load, loadDone, loadFail, { toast: toast?.load }),
    ...worker(kinds.search, kinds.searchDone ?? loadDone, kinds.searchFail ?? loadFail),
    ...worker(kinds.refresh, kinds.refreshDone ?? loadDone, loadFail, { toast: toast?.refresh }),
    ...worker(kinds.loadMore, kinds.loadMoreDone, kinds.loadMoreFail ?? loadFail, { next: true }),
  ];
}
