import { call, put } from 'redux-saga/effects';
import { LatestRequest } from '#shell/common/latest_request.ts';
import { noop } from '#shell/common/noop.ts';
import { type Page, type RowOf, toPage } from '#shell/common/page.ts';
import type { Router } from '#shell/router/router.ts';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';
import type {
  ActionGroup,
  ActionOf,
  AnyAction,
  CheckedCreator,
  CheckedGroup,
  TakesRecord,
} from './actions';
import { storeContext } from './context';
import { type ActionCreator, type Listener, listener, type SagaSteps } from './listener';

/** Groups the requests that fill the same slice: of these only the newest counts. */
export class RequestTarget {}

/** Runs after a request. As a generator it can put further actions. */
type Follow<Outcome, Action> = (outcome: Outcome, action: Action, router: Router) => void;

export interface Callbacks<Answer, Action> {
  /** Runs when the answer is in the store. */
  onSuccess?: Follow<Answer, Action>;
  /** Runs after a failure. */
  onFailure?: Follow<RequestError, Action>;
}

// What Done and Fail creators take.

export type InputOf<C> = C extends (...args: infer P) => unknown
  ? Required<P>['length'] extends 0 | 1
    ? P[0]
    : readonly unknown[]
  : unknown;

export type DefaultDoneArgs<C, Answer, Size> = unknown extends Answer
  ? // The compiler hasn't read the call yet.
    never
  : C extends TakesRecord
    ? [Size] extends [never]
      ? [{ result: Answer }]
      : [Page<RowOf<Answer>>]
    : [Size] extends [never]
      ? [Answer]
      : readonly unknown[] extends InputOf<C>
        ? [RowOf<Answer>[], number]
        : [Page<RowOf<Answer>>];

/** Makes an option compulsory where the creator can't take the usual arguments. */
export type RequiredUnlessAccepts<C, Args extends unknown[], Option extends string> = [C] extends [
  never,
]
  ? unknown
  : C extends (...args: Args) => unknown
    ? unknown
    : { [Name in Option]: unknown };

/** Gives a creator what it takes; several plain arguments come as a list. */
export const callCreator = (creator: CheckedCreator, data: unknown) =>
  Number(creator.argumentCount) > 1 && !creator.takesRecord
    ? creator(...(data as unknown[]))
    : creator(data);

export function doneAction(creator: CheckedCreator, answer: unknown, isPage = false) {
  if (creator.takesRecord) return creator(isPage ? toPage(answer) : { result: answer });
  if (!isPage) return creator(answer);
  const page = toPage(answer);
  return Number(creator.argumentCount) > 1 ? creator(page.records, page.total) : creator(page);
}

export const failAction = (creator: CheckedCreator, { message }: RequestError) =>
  creator(creator.takesRecord ? { error: message } : message);

interface UsualOptions<Answer, Action, Done, Fail> extends Callbacks<Answer, Action> {
  call: (action: Action) => Promise<Answer>;
  /** What the Done creator takes, several plain arguments as a list. Without it that is the answer. */
  done?: (answer: Answer, action: Action) => InputOf<Done>;
  /** Makes what the Fail creator takes. By default it takes the message. */
  fail?: (error: RequestError, action: Action) => InputOf<Fail>;
}

/** For a worker whose Done and Fail don't follow its creator's name. */
export interface CustomOptions<A extends { type: string }, Answer> extends Callbacks<Answer, A> {
  on: ActionCreator<A>;
  call: (action: A) => Promise<Answer>;
  done: (answer: Answer, action: A) => AnyAction;
  fail: (error: RequestError, action: A) => AnyAction;
}

/** The action that a creator of a group makes. */
export type ActionNamed<Group, Name> = Name extends keyof Group
  ? ActionOf<Pick<Group, Name>>
  : never;
type DoneOf<Group, Name extends string> = Group[`${Name}Done` & keyof Group];
type FailOf<Group, Name extends string> = Group[`${Name}Fail` & keyof Group];
/** The names of a group that have both a Done and a Fail. */
export type RequestNames<Group> = {
  [Name in keyof Group & string]: `${Name}Done` | `${Name}Fail` extends keyof Group ? Name : never;
}[keyof Group & string];

/** The options of a worker whose declaration was checked. */
export type CheckedOptions = UsualOptions<unknown, AnyAction, unknown, unknown>;

/** A named request (its group, its name, its options) or a free one (its options). */
export type WorkerArguments = [ActionGroup, string, object] | [object];

/** Completes the options of a named request by the creators that belong to it. */
export function withCreators(request: WorkerArguments): CustomOptions<AnyAction, unknown> {
  if (request.length === 1) return request[0] as CustomOptions<AnyAction, unknown>;
  const [creators, name, given] = request as [CheckedGroup, string, CheckedOptions];
  const on = creators[name];
  const done = creators[`${name}Done`];
  const fail = creators[`${name}Fail`];
  if (!on || !done || !fail) throw new Error(`${name} needs its Done and its Fail`);
  return {
    ...given,
    on,
    done: (answer, action) =>
      given.done ? callCreator(done, given.done(answer, action)) : doneAction(done, answer),
    fail: (error, action) =>
      given.fail ? callCreator(fail, given.fail(error, action)) : failAction(fail, error),
  };
}

export interface SendOptions<A> {
  target?: RequestTarget;
  /** The key of the record that the action loads, in a slice that keeps several. */
  keyOf?: (action: A) => string;
  /** The request loads the next page of a list. */
  isNextPage?: boolean;
  /** Shown while the request runs. The screen can be used meanwhile. */
  toast?: string;
}

export type NamedOptions<Group, Name extends string, Answer> = UsualOptions<
  Answer,
  ActionNamed<Group, Name>,
  DoneOf<Group, Name>,
  FailOf<Group, Name>
> &
  RequiredUnlessAccepts<
    DoneOf<Group, Name>,
    DefaultDoneArgs<DoneOf<Group, Name>, Answer, never>,
    'done'
  > &
  RequiredUnlessAccepts<FailOf<Group, Name>, DefaultFailArgs<FailOf<Group, Name>>, 'fail'>;

/**
 * Makes the listener of one request: `requestWorker(MineActions, 'getStaffsLogo', { call })`. It sends a request for each
 * action. Of those in one line only the newest gets its Done or Fail.
 */
export function requestWorker<
  Group extends ActionGroup,
  const Name extends RequestNames<Group>,
  Answer,
>(
  group: Group,
  name: Name,
  options: NamedOptions<Group, Name, Answer> & SendOptions<ActionNamed<Group, Name>>,
): Listener;
export function requestWorker<A extends { type: string }, Answer>(
  options: CustomOptions<A, Answer> & SendOptions<A>,
): Listener;
export function requestWorker(...request: WorkerArguments): Listener {
  const options: CustomOptions<AnyAction, unknown> & SendOptions<AnyAction> = withCreators(request);
  const {
    target = new RequestTarget(),
    keyOf = () => '',
    isNextPage,
    onSuccess,
    onFailure,
  } = options;
  return listener(options.on, function* (action: AnyAction) {
    const router = (yield* storeContext('router')).forShownScene();
    const newest = yield* newestOf(target, keyOf(action));
    const counts = isNextPage ? newest.beginPage(action.page) : newest.begin();
    const hideToast = options.toast ? Toast.waiting(options.toast) : noop;
    let result: AnyAction;
    let follow: () => void;
    try {
      const answer: unknown = yield call(options.call, action);
      result = options.done(answer, action);
      follow = () => onSuccess?.(answer, action, router);
    } catch (cause) {
      const error = asRequestError(cause);
      result = options.fail(error, action);
      follow = () => onFailure?.(error, action, router);
    }
    hideToast();
    if (!counts()) return;
    yield put(result);
    yield call(follow);
  });
}

function* newestOf(line: RequestTarget, key: string): SagaSteps<LatestRequest> {
  const lines = yield* storeContext('newestRequests');
  const keys = lines.get(line) ?? new Map<string, LatestRequest>();
  lines.set(line, keys);
  const newest = keys.get(key) ?? new LatestRequest();
  keys.set(key, newest);
  return newest;
}

export type DefaultFailArgs<C> = C extends TakesRecord ? [{ error: string }] : [string];
