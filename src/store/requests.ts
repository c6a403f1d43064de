import { call, put } from 'redux-saga/effects';
import { LatestRequest } from '#shell/common/latest_request.ts';
import { noop } from '#shell/common/noop.ts';
import { toPage } from '#shell/common/page.ts';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';
import type { ActionGroup, AnyAction, UntypedCreator, UntypedGroup } from './actions';
import { storeContext } from './context';
import { type Listener, listener, type SagaSteps } from './listener';
import type {
  ActionNamed,
  CustomOptions,
  NamedOptions,
  RequestNames,
  SendOptions,
  UntypedOptions,
} from './request_types';

/**
 * Identifies what a request loads. Several requests that load into the same slice share a target, so that only the
 * newest of them counts.
 */
export class RequestTarget {}

/**
 * Makes the listener of one request: `requestListener(MineActions, 'getStaffsLogo', { call })`. Each `getStaffsLogo`
 * action sends a request, and its end dispatches `getStaffsLogoDone` or `getStaffsLogoFail`. Of several requests with
 * the same target and key only the newest does so.
 */
export function requestListener<
  Group extends ActionGroup,
  const Name extends RequestNames<Group>,
  Answer,
>(
  group: Group,
  name: Name,
  options: NamedOptions<Group, Name, Answer> & SendOptions<ActionNamed<Group, Name>>,
): Listener;
export function requestListener<A extends { type: string }, Answer>(
  options: CustomOptions<A, Answer> & SendOptions<A>,
): Listener;
export function requestListener(...args: ListenerArguments): Listener {
  const options: CustomOptions<AnyAction, unknown> & SendOptions<AnyAction> = withCreators(args);
  const { target = new RequestTarget(), keyOf = () => '' } = options;
  return listener(options.on, function* (action: AnyAction) {
    const router = (yield* storeContext('router')).forShownScene();
    const latest = yield* latestRequestOf(target, keyOf(action));
    const isNewest = options.isNextPage ? latest.beginPage(action.page) : latest.begin();
    const hideToast = options.toast ? Toast.waiting(options.toast) : noop;
    let doneOrFail: AnyAction;
    let runCallback: () => unknown;
    try {
      const answer: unknown = yield call(options.call, action);
      doneOrFail = options.done(answer, action);
      runCallback = () => options.onSuccess?.(answer, action, router);
    } catch (cause) {
      const error = asRequestError(cause);
      doneOrFail = options.fail(error, action);
      runCallback = () => options.onFailure?.(error, action, router);
    }
    hideToast();
    if (!isNewest()) return;
    yield put(doneOrFail);
    // If the callback is a generator, `call` runs its steps.
    yield call(runCallback);
  });
}

function* latestRequestOf(target: RequestTarget, key: string): SagaSteps<LatestRequest> {
  const latestRequests = yield* storeContext('latestRequests');
  const byKey = latestRequests.get(target) ?? new Map<string, LatestRequest>();
  latestRequests.set(target, byKey);
  const latest = byKey.get(key) ?? new LatestRequest();
  byKey.set(key, latest);
  return latest;
}

/** What `requestListener` and `submitListener` take: a group with a name and options, or options with creators. */
export type ListenerArguments = [ActionGroup, string, object] | [object];

/** Finds the creators of a request by its name, and adds them to its options. */
export function withCreators(args: ListenerArguments): CustomOptions<AnyAction, unknown> {
  if (args.length === 1) return args[0] as CustomOptions<AnyAction, unknown>;
  const [creators, name, options] = args as [UntypedGroup, string, UntypedOptions];
  const on = creators[name];
  const done = creators[`${name}Done`];
  const fail = creators[`${name}Fail`];
  if (!on || !done || !fail) throw new Error(`${name} needs its Done and its Fail`);
  return {
    ...options,
    on,
    done: (answer, action) =>
      options.done ? done(options.done(answer, action)) : doneAction(done, answer),
    fail: (error, action) =>
      options.fail ? fail(options.fail(error, action)) : failAction(fail, error),
  };
}

/**
 * Puts every field of the answer into the Done action: `done: wholeAnswer`. Without this option, the Done action of a
 * list has only `records` and `total`, and that of a record has the answer as `result`.
 */
export const wholeAnswer = <Answer>(answer: Answer) => answer;

/** Creates the Done action of a request without a `done` option. */
export function doneAction(creator: UntypedCreator, answer: unknown, isPage = false) {
  if (isPage) return creator(toPage(answer));
  return creator(creator.takesRecord ? { result: answer } : answer);
}

/** Creates the Fail action of a request without a `fail` option. */
export const failAction = (creator: UntypedCreator, { message }: RequestError) =>
  creator(creator.takesRecord ? { error: message } : message);
