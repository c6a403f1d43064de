import { call, put } from 'redux-saga/effects';
import { sameButCallbacks } from '#shell/common/same_content.ts';
import { presentOwner } from '#shell/present_launch.ts';
import { asRequestError, type RequestError, reasonOf } from '#shell/services/http.ts';
import { isWatched, Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import type { ActionGroup, AnyAction } from './actions';
import { storeContext } from './context';
import {
  type Asked,
  type Complete,
  completed,
  type Declared,
  type FreeOptions,
  type Listener,
  listener,
  type NamedOptions,
} from './requests';

/** How something that was sent has ended: with an answer, or with an error that is a refusal unless `isUnknown`. */
export type Ending<Answer = unknown> =
  | {
      answer: Answer;
      /** It stood there already, and the user wants no other one: that is told instead of a success. */
      isDeclined?: boolean;
      error?: undefined;
    }
  | { answer?: undefined; isDeclined?: undefined; error: RequestError };

/** What the user reads of a submission that didn't end well. Nobody may take an open outcome for a failure. */
export function endingText(error: RequestError, failure: string): string {
  const reason = reasonOf(error);
  // Nothing is under way, so there is nothing to check.
  if (error.isOffline) return `${reason || '网络刚刚断开'}\n请重试`;
  if (!error.isUnknown || reason.includes('没有收到')) return reason || failure;
  return `${reason && `${reason}\n`}没有收到结果，请核对后再试`;
}

const NOT_AGAIN = '没有再次提交';

const endingOf = (send: () => Promise<unknown>): Promise<Ending> =>
  send().then(
    (answer) => ({ answer }),
    (cause) => {
      if (!cause?.isDeclined) throw cause;
      return { answer: cause.answer, isDeclined: true };
    },
  );

interface Waiting {
  end: (ending: Ending) => void;
  /** Tells which opening of a form sends it. */
  opening?: string;
  /** It ends before the success has been read. */
  stays?: boolean;
  /** Runs as soon as it has arrived, whether that has been read or not. */
  arrived?: (answer: never) => void;
}
const waiting = new WeakMap<object, Waiting>();

/** Dispatches what a `submitWorker` sends, and waits for its end. */
export const submitted = (
  dispatch: (action: AnyAction) => void,
  action: AnyAction,
  opening?: string,
  more?: Pick<Waiting, 'stays' | 'arrived'>,
) =>
  new Promise<Ending>((end) => {
    waiting.set(action, { ...more, end, opening });
    dispatch(action);
  });

export const openingOf = (action: object) => waiting.get(action)?.opening;

/** A text, or one that depends on the action; without it nothing shows. */
type Told<A> = string | ((action: A) => string | undefined);

/** What the user reads of something that is sent; `A` is what it was asked with. */
export interface Telling<A> {
  /** Shown while the request runs. */
  running?: Told<A>;
  /** Shown for a second when it went well. */
  success?: Told<A>;
  /** Told when the failure has no message of its own. */
  failure?: string;
  /** Tells a failure in another way than by an alert: `Toast.fail`. */
  tell?: (message: string) => void;
  /** Whether this failure is taken care of here, and needn't be told. */
  refused?: (error: RequestError, action: A) => boolean;
}

const tellByAlert = (message: string) => Notification.alert({ message, okText: '确认' });

/**
 * The listener for something that the user saves: `submitWorker(MemoActions, 'createMemo', { call })`.
 * Every outcome is told, and what is under way isn't sent a second time.
 */
export function submitWorker<Group extends ActionGroup, const Name extends Complete<Group>, Answer>(
  group: Group,
  name: Name,
  options: NamedOptions<Group, Name, Answer> & Telling<Asked<Group, Name>>,
): Listener;
export function submitWorker<A extends { type: string }, Answer>(
  options: FreeOptions<A, Answer> & Telling<A>,
): Listener;
export function submitWorker(...request: Declared): Listener {
  const options: FreeOptions<AnyAction, unknown> & Telling<AnyAction> = completed(request);
  const { failure = '操作失败', tell = tellByAlert } = options;
  return listener(options.on, function* (action: AnyAction) {
    const [running, success] = [options.running, options.success].map((text) =>
      typeof text === 'function' ? text(action) : text,
    );
    const submitting = yield* storeContext('submitting');
    const same = [...submitting.keys()].find(
      (other) => openingOf(other) === openingOf(action) && sameButCallbacks(other, action),
    );
    if (same) {
      submitting.get(same)!.push(action);
      return;
    }
    const router = (yield* storeContext('router')).here();
    submitting.set(action, [action]);
    const owner = presentOwner();
    if (running) Toast.loading(running);
    let ending: Ending;
    let result: AnyAction;
    try {
      ending = yield call(endingOf, () => options.call(action));
      result = options.done(ending.answer, action);
    } catch (cause) {
      const error = asRequestError(cause);
      result = options.fail(error, action);
      ending = { error };
    }
    const asked = submitting.get(action)!;
    submitting.delete(action);
    if (running) Toast.hide();
    try {
      yield put(result);
    } catch (cause) {
      // A reducer's fault changes nothing about what was sent, and its form is still waiting.
      console.error(`${result.type}:`, cause);
    }
    if (!ending.error) {
      for (const one of asked) waiting.get(one)?.arrived?.(ending.answer as never);
    }
    // It is no business of somebody who has signed in meanwhile.
    if (presentOwner() !== owner) return;
    const { answer, error } = ending;
    const reading = new Promise<void>((read) => {
      if (ending.isDeclined) Toast.info(NOT_AGAIN, 1, read);
      else if (!error && success) Toast.success(success, 1, read);
      else read();
    });
    if (!asked.every((one) => waiting.get(one)?.stays)) yield reading;
    for (const one of asked) waiting.get(one)?.end(ending);
    if (error && !options.refused?.(error, action)) {
      // What somebody else has changed has to be read, not only seen.
      const isToRead = error.isOutdated || !isWatched();
      (isToRead ? tellByAlert : tell)(endingText(error, failure));
    }
    yield call(() =>
      error ? options.failed?.(error, action, router) : options.after?.(answer, action, router),
    );
  });
}
