import { call, put } from 'redux-saga/effects';
import { isEqualIgnoringFunctions } from '#shell/common/is_equal.ts';
import { currentUserKey } from '#shell/current_launch.ts';
import { asRequestError, errorMessage, type RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import type { ActionGroup, AnyAction } from './actions';
import { storeContext } from './context';
import { type Listener, listener } from './listener';
import {
  type ActionNamed,
  type CustomOptions,
  type NamedOptions,
  type RequestNames,
  type WorkerArguments,
  withCreators,
} from './requests';

/** What came of a request to save something: an answer or an error. An error is a refusal unless it `isUnknown`. */
export type Outcome<Answer = unknown> =
  { answer: Answer; error?: undefined } | { answer?: undefined; error: RequestError };

/** The message for a failed request. After a lost answer it asks the user to check, as the request may have arrived. */
export function saveErrorText(error: RequestError, failure: string): string {
  const reason = errorMessage(error);
  // The request never left the phone, so there is nothing to check.
  if (error.isOffline) return `${reason || '网络刚刚断开'}\n请重试`;
  if (!error.isUnknown || reason.includes('没有收到')) return reason || failure;
  return `${reason && `${reason}\n`}没有收到结果，请核对后再试`;
}

/** The callbacks of a form that waits for the outcome. They travel with its action. */
interface Sender {
  /** Called at the end of the request; after a success once its message has gone. */
  onEnd: (outcome: Outcome) => void;
  /** Called at once after a success, while its message still shows. */
  onSaved?: (answer: never) => void;
  /** After a success `onEnd` is called at once too. */
  endsAtOnce?: boolean;
}
const SENDER = Symbol('sender');
const senderOf = (action: object) => (action as { [SENDER]?: Sender })[SENDER];

/** Dispatches an action that a `submitWorker` sends, and waits for its end. */
export const dispatchAndWait = (
  dispatch: (action: AnyAction) => void,
  action: AnyAction,
  options?: Omit<Sender, 'onEnd'>,
) =>
  new Promise<Outcome>((onEnd) => {
    dispatch({ ...action, [SENDER]: { ...options, onEnd } });
  });

/** A text, or a function that makes it from the action. Without it nothing shows. */
type Message<A> = string | ((action: A) => string | undefined);

/** The messages that the user reads while something is sent, and at its end. */
export interface SubmitMessages<A> {
  /** Shown while the request runs. */
  running?: Message<A>;
  /** Shown for a second after a success. */
  success?: Message<A>;
  /** The success shows with a tick. */
  hasTick?: boolean;
  /** Shown if the error has no message of its own. */
  failure?: string;
  /** The button of the alert that shows an error; otherwise 确认. */
  okText?: string;
  /** Shows an error in another way than by an alert: `Toast.fail`. */
  showError?: (message: string) => void;
  /** Returns true for an error that the caller deals with. No message shows then. */
  isHandled?: (error: RequestError, action: A) => boolean;
}

/**
 * Makes the listener that sends what the user saves: `submitWorker(MemoActions, 'createMemo', { call })`. It shows how the
 * request has ended, and doesn't send the same action again while that is pending.
 */
export function submitWorker<
  Group extends ActionGroup,
  const Name extends RequestNames<Group>,
  Answer,
>(
  group: Group,
  name: Name,
  options: NamedOptions<Group, Name, Answer> & SubmitMessages<ActionNamed<Group, Name>>,
): Listener;
export function submitWorker<A extends { type: string }, Answer>(
  options: CustomOptions<A, Answer> & SubmitMessages<A>,
): Listener;
export function submitWorker(...request: WorkerArguments): Listener {
  const options: CustomOptions<AnyAction, unknown> & SubmitMessages<AnyAction> =
    withCreators(request);
  const { failure = '操作失败', okText = '确认' } = options;
  const { showError = (message) => Notification.alert({ message, okText }) } = options;
  return listener(options.on, function* (action: AnyAction) {
    const [running, success] = [options.running, options.success].map((text) =>
      typeof text === 'function' ? text(action) : text,
    );
    const submitting = yield* storeContext('pendingSubmits');
    // The same action isn't sent again while it is pending: its sender waits for the first request.
    const pending = [...submitting.keys()].find((other) => isEqualIgnoringFunctions(other, action));
    if (pending) {
      submitting.get(pending)!.push(action);
      return;
    }
    submitting.set(action, [action]);

    const router = (yield* storeContext('router')).forShownScene();
    const owner = currentUserKey();
    if (running) Toast.loading(running);
    let outcome: Outcome;
    let result: AnyAction;
    try {
      outcome = { answer: yield call(options.call, action) };
      result = options.done(outcome.answer, action);
    } catch (cause) {
      const error = asRequestError(cause);
      result = options.fail(error, action);
      outcome = { error };
    }

    const senders = submitting.get(action)!.flatMap((one) => senderOf(one) ?? []);
    submitting.delete(action);
    if (running) Toast.hide();
    try {
      yield put(result);
    } catch (cause) {
      // An error in a reducer must not keep the form waiting.
      console.error(`${result.type}:`, cause);
    }
    const { answer, error } = outcome;
    if (!error) for (const { onSaved } of senders) onSaved?.(answer as never);
    // The messages aren't for a user who has signed in meanwhile.
    if (currentUserKey() !== owner) return;
    if (!error && success) {
      const show = options.hasTick ? Toast.success : Toast.info;
      const messageGone = new Promise<void>((gone) => show(success, 1, gone));
      if (!senders.every(({ endsAtOnce }) => endsAtOnce)) yield messageGone;
    }
    for (const { onEnd } of senders) onEnd(outcome);
    if (error && !options.isHandled?.(error, action)) showError(saveErrorText(error, failure));
    yield call(() =>
      error
        ? options.onFailure?.(error, action, router)
        : options.onSuccess?.(answer, action, router),
    );
  });
}
