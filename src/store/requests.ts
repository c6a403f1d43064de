import { Alert } from 'react-native';
import { call, fork, put, take } from 'redux-saga/effects';
import { Toast } from '../components/Toast';
import { noop } from '../shell/common/noop';
import type { Router } from '../shell/router/router';
import { asRequestError, type RequestError } from '../shell/services/http';
import type { ActionGroup, ActionOf, AnyCreator } from './actions';
import { storeContext } from './context';
import { Newest } from './newest';
import { toPage } from './page';

type AnyAction = { type: string; [field: string]: any };
export type Listener = () => Generator<any, void, any>;

/** Types that start a request somewhere: a store without a listener for one is worth a warning. */
export const requestTypes = new Set<string>();

/** Requests that fill the same piece of state; of these the newest counts. */
export class Line {}

interface RequestOptions<A extends AnyAction, Answer> {
  on: { type: string } & ((...args: any[]) => A);
  call: (action: A) => Promise<Answer>;
  done: (answer: Answer, action: A) => AnyAction;
  fail: (error: RequestError, action: A) => AnyAction;
  /** Runs once the answer is in the store. As a generator it can put further actions. */
  after?: (answer: Answer, action: A) => void;
  /** The same for a failure. */
  failed?: (error: RequestError, action: A) => void;
  line?: Line;
  /** Where a slice keeps several records: which of them the action loads. */
  keyOf?: (action: A) => string;
  /** The request continues a list. */
  next?: boolean;
  /** Shown while the request runs. */
  toast?: string;
  /** The screen can be used meanwhile. */
  inBackground?: boolean;
}

/** A listener that sends one request for each action and puts its Done or Fail. */
export function requestWorker<A extends AnyAction, Answer>(
  options: RequestOptions<A, Answer>,
): Listener {
  const { line = new Line(), keyOf = () => '', next = false } = options;
  return listener(options.on.type, function* (action: A) {
    const newest = yield* newestOf(line, keyOf(action));
    const counts = next ? newest.beginPage(action.page) : newest.begin();
    const hideToast = options.toast ? showToast(options.toast, options.inBackground) : noop;
    let result: AnyAction;
    let follow: () => void;
    try {
      const answer: Answer = yield call(options.call, action);
      result = options.done(answer, action);
      follow = () => options.after?.(answer, action);
    } catch (cause) {
      const error = asRequestError(cause);
      result = options.fail(error, action);
      follow = () => options.failed?.(error, action);
    }
    hideToast();
    if (!counts()) return;
    yield put(result);
    yield call(follow);
  });
}

/** Gives what hides the toast. */
function showToast(text: string, inBackground = false): () => void {
  if (inBackground) return Toast.waiting(text);
  Toast.loading(text);
  return Toast.hide;
}

function* newestOf(line: Line, key: string): Generator<any, Newest, any> {
  const lines = yield* storeContext('lines');
  const keys = lines.get(line) ?? new Map<string, Newest>();
  lines.set(line, keys);
  const newest = keys.get(key) ?? new Newest();
  keys.set(key, newest);
  return newest;
}

/** Runs a worker for each action of the type. A worker's own error is logged and the listener goes on. */
export function listener<A extends AnyAction>(
  type: string,
  worker: (action: A) => Generator<any, void, any>,
): Listener {
  requestTypes.add(type);
  function* guarded(action: A) {
    try {
      yield* worker(action);
    } catch (error) {
      console.error(`${type}:`, error);
    }
  }
  return function* watch() {
    const listening = yield* storeContext('listening');
    listening.add(type);
    while (true) {
      const action: A = yield take(type);
      yield fork(guarded, action);
    }
  };
}

/** The features of a group: `Mine` where it has `loadMine`. */
export type Feature<Group> = {
  [Name in keyof Group]: Name extends `load${infer F}Done` | `refresh${infer F}Done` ? F : never;
}[keyof Group];

export interface RequestKinds {
  load?: AnyCreator;
  loadDone?: AnyCreator;
  loadFail: AnyCreator;
  refresh?: AnyCreator;
  refreshDone?: AnyCreator;
  loadMore?: AnyCreator;
  loadMoreDone?: AnyCreator;
  loadMoreFail?: AnyCreator;
}

/** Finds a feature's creators by their names. A failure without a creator of its own ends in the load's. */
export function requestKinds<Group extends ActionGroup>(
  group: Group,
  feature: Feature<Group> & string,
): RequestKinds {
  return {
    load: group[`load${feature}`],
    loadDone: group[`load${feature}Done`],
    loadFail: group[`load${feature}Fail`]!,
    refresh: group[`refresh${feature}`],
    refreshDone: group[`refresh${feature}Done`],
    loadMore: group[`loadMore${feature}`],
    loadMoreDone: group[`loadMore${feature}Done`],
    loadMoreFail: group[`loadMore${feature}Fail`],
  };
}

interface KindNames<F extends string> {
  load: `load${F}`;
  loadDone: `load${F}Done`;
  refresh: `refresh${F}`;
  loadMore: `loadMore${F}`;
}

/** A feature's creator of one kind, as a type: the given one or else the one with its name. */
export type CreatorOf<
  Group,
  F extends string,
  Kinds,
  Kind extends keyof KindNames<F>,
> = Kind extends keyof Kinds
  ? Kinds[Kind]
  : KindNames<F>[Kind] extends keyof Group
    ? Group[KindNames<F>[Kind]]
    : never;

/** The actions that ask for a feature. */
type AskingOf<Group, F extends string, Kinds> = ActionOf<{
  [Kind in 'load' | 'refresh' | 'loadMore']: CreatorOf<Group, F, Kinds, Kind>;
}>;

type RequestOf<Group, F extends string, Kinds, Size> = [Size] extends [never]
  ? AskingOf<Group, F, Kinds>
  : AskingOf<Group, F, Kinds> & { page: number; limit: number };

interface FeatureOptions<Group, F extends string, Answer, Kinds, Size> {
  /** Gets the action; with a `pageSize` also `page` and `limit`. */
  call: (request: RequestOf<Group, F, Kinds, Size>) => Promise<Answer>;
  /** A list that comes page by page. */
  pageSize?: Size;
  /**
   * What the Done creator takes, several plain arguments as a list. Without it that is the answer,
   * with a `pageSize` its rows and total.
   */
  done?: (answer: Answer, request: RequestOf<Group, F, Kinds, Size>) => any;
  /** What the Fail creator takes. Without it that is the message. */
  fail?: (error: RequestError, request: RequestOf<Group, F, Kinds, Size>) => any;
  /** Runs once the answer is in the store. */
  after?: (answer: Answer, action: AskingOf<Group, F, Kinds>) => void;
  /** Creators whose names don't follow the feature. */
  kinds?: Kinds;
  line?: Line;
  keyOf?: (action: AskingOf<Group, F, Kinds>) => string;
  toast?: { load?: string; refresh?: string };
}

/**
 * The listeners of one feature: `load`, `refresh` and `loadMore`. They share a line, so that the
 * newest request wins.
 */
export function requestWorkers<
  Group extends ActionGroup,
  const F extends Feature<Group> & string,
  Answer,
  Kinds extends Partial<RequestKinds> = object,
  Size extends number = never,
>(
  group: Group,
  feature: F,
  options: FeatureOptions<Group, F, Answer, Kinds, Size>,
): { load: Listener; refresh: Listener; loadMore: Listener; line: Line } {
  const kinds = { ...requestKinds(group, feature), ...options.kinds };
  const { pageSize, line = new Line(), keyOf, after } = options;
  const payload: (answer: Answer, request: any, creator: AnyCreator) => any =
    options.done ??
    ((answer, _, { plain }) => (pageSize ? toPage(answer) : plain ? answer : { result: answer }));
  const failure: (error: RequestError, request: any, creator: AnyCreator) => any =
    options.fail ?? (({ message }, _, { plain }) => (plain ? message : { error: message }));

  const worker = (
    on: AnyCreator | undefined,
    done: AnyCreator | undefined,
    fail: AnyCreator,
    paging: (action: AnyAction) => object,
    more: { next?: boolean; toast?: string },
  ): Listener => {
    if (!on || !done) {
      return () => {
        throw new Error(`${feature}: the group has no creators for this request`);
      };
    }
    const request = (action: AnyAction): any =>
      pageSize ? { ...action, ...paging(action) } : action;
    return requestWorker({
      on,
      call: (action) => options.call(request(action)),
      done(answer: Answer, action) {
        const data = payload(answer, request(action), done);
        return Number(done.plain) > 1 ? done(...Object.values(data)) : done(data);
      },
      fail: (error, action) => fail(failure(error, request(action), fail)),
      after,
      line,
      keyOf,
      inBackground: true,
      ...more,
    });
  };
  const firstPage = () => ({ page: 1, limit: pageSize });
  const nextPage = ({ page }: AnyAction) => ({ page, limit: pageSize });
  const { load, refresh } = options.toast ?? {};
  return {
    line,
    load: worker(kinds.load, kinds.loadDone, kinds.loadFail, firstPage, { toast: load }),
    refresh: worker(kinds.refresh, kinds.refreshDone ?? kinds.loadDone, kinds.loadFail, firstPage, {
      toast: refresh,
    }),
    loadMore: worker(
      kinds.loadMore,
      kinds.loadMoreDone,
      kinds.loadMoreFail ?? kinds.loadFail,
      nextPage,
      { next: true },
    ),
  };
}

interface SubmitOptions<A extends AnyAction, Answer> {
  on: { type: string } & ((...args: any[]) => A);
  call: (action: A) => Promise<Answer>;
  done: (answer: Answer, action: A) => AnyAction;
  fail: (error: RequestError, action: A) => AnyAction;
  /** Shown while the request runs. */
  running: string | ((action: A) => string);
  /** Shown for a second when it went well. */
  success?: string;
  /** Alerted when the failure has no message of its own. */
  failure: string;
  /** Tells a failure in another way than the alert; false leaves it to the alert. */
  refused?: (error: RequestError, action: A) => boolean;
  /** What comes after the success toast. As a generator it can put further actions. */
  after?: (answer: Answer, action: A, router: Router) => void;
  /** What comes after a failure was told. */
  failed?: (error: RequestError, action: A) => void;
}

/** A listener for something that the user saves: every save is sent and every outcome is told. */
export function submitWorker<A extends AnyAction, Answer>(
  options: SubmitOptions<A, Answer>,
): Listener {
  return listener(options.on.type, function* (action: A) {
    const router = yield* storeContext('router');
    const { running, success } = options;
    Toast.loading(typeof running === 'string' ? running : running(action));
    let answer: Answer;
    try {
      answer = yield call(options.call, action);
    } catch (cause) {
      const error = asRequestError(cause);
      Toast.hide();
      yield put(options.fail(error, action));
      if (!options.refused?.(error, action)) {
        Alert.alert('提示', error.message || options.failure, [{ text: '确认' }]);
      }
      yield call(() => options.failed?.(error, action));
      return;
    }
    Toast.hide();
    yield put(options.done(answer, action));
    if (success) yield call(() => new Promise<void>((read) => Toast.success(success, 1, read)));
    yield call(() => options.after?.(answer, action, router));
  });
}
