import { call, put } from 'redux-saga/effects';
import { isEqualIgnoringFunctions } from '#shell/common/is_equal.ts';
import { currentUserKey } from '#shell/current_launch.ts';
import { asRequestError, failureReason, type RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import type { ActionGroup, AnyAction } from './actions';
import { storeContext } from './context';
import { type Listener, listener, type SagaSteps } from './listener';
import type { ActionNamed, CustomOptions, NamedOptions, RequestNames } from './request_types';
import { type ListenerArguments, withCreators } from './requests';

/** How a request to save something has ended: with an answer, or with an error. */
export type Outcome<Answer = unknown> =
  { answer: Answer; error?: undefined } | { answer?: undefined; error: RequestError };

/**
 * The message for a failed request to save something. After a lost answer it asks the user to check, because the server
 * may have saved the data. `failure` is the text for a refusal without a message.
 */
export function saveErrorText(error: RequestError, failure: string): string {
  const reason = failureReason(error);
  // The request never left the phone, so there is nothing to check.
  if (error.isOffline) return `${reason || '网络刚刚断开'}\n请重试`;
  const saysAnswerIsLost = reason.includes('没有收到');
  if (!error.isOutcomeUnknown || saysAnswerIsLost) return reason || failure;
  return `${reason && `${reason}\n`}没有收到结果，请核对后再试`;
}

/** The callbacks of a form that waits for the end of its request. The form's action carries them under `FORM`. */
interface WaitingForm {
  /** Runs at the end of the request. After a success it runs when the message has gone, unless `endsAtOnce`. */
  onEnd: (outcome: Outcome) => void;
  /** Runs at once after a success, without waiting for the message. */
  onSaved?: (answer: never) => void;
  endsAtOnce?: boolean;
}
const FORM = Symbol('form');
const formOf = (action: object) => (action as { [FORM]?: WaitingForm })[FORM];

/** Dispatches an action that a `submitListener` sends, and waits for the end of the request. */
export const dispatchAndWait = (
  dispatch: (action: AnyAction) => void,
  action: AnyAction,
  options?: Omit<WaitingForm, 'onEnd'>,
) =>
  new Promise<Outcome>((onEnd) => {
    dispatch({ ...action, [FORM]: { ...options, onEnd } });
  });

/** A text, or a function that creates it from the action. Undefined shows no message. */
type Message<A> = string | ((action: A) => string | undefined);

const textOf = <A>(message: Message<A> | undefined, action: A) =>
  typeof message === 'function' ? message(action) : message;

/** The messages that the user reads while something is saved, and afterwards. */
export interface SubmitMessages<A> {
  /** Shown while the request runs. */
  running?: Message<A>;
  /** Shown for a second after a success. */
  success?: Message<A>;
  /** Whether the success is shown with a tick. */
  hasTick?: boolean;
  /** Shown after a refusal without a message. */
  failure?: string;
  /** Label of the button in the alert with the error. 确认 by default. */
  okText?: string;
  /** Shows an error in place of the alert, for example `Toast.fail`. */
  showError?: (message: string) => void;
  /** Returns true for an error that the caller shows itself, such as in `onFailure`. */
  isHandled?: (error: RequestError, action: A) => boolean;
}

/**
 * Makes the listener that sends what the user saves: `submitListener(MemoActions, 'createMemo', { call })`. It shows
 * how the request has ended. An action that is dispatched again while its request is pending isn't sent twice.
 */
export function submitListener<
  Group extends ActionGroup,
  const Name extends RequestNames<Group>,
  Answer,
>(
  group: Group,
  name: Name,
  options: NamedOptions<Group, Name, Answer> & SubmitMessages<ActionNamed<Group, Name>>,
): Listener;
export function submitListener<A extends { type: string }, Answer>(
  options: CustomOptions<A, Answer> & SubmitMessages<A>,
): Listener;
export function submitListener(...args: ListenerArguments): Listener {
  const options: SubmitOptions = withCreators(args);
  const { failure = '操作失败', okText = '确认' } = options;
  const { showError = (message) => Notification.alert({ message, okText }) } = options;
  return listener(options.on, function* (action: AnyAction) {
    const pendingSubmits = yield* storeContext('pendingSubmits');
    const samePending = [...pendingSubmits.keys()].find((pending) =>
      isEqualIgnoringFunctions(pending, action),
    );
    if (samePending) {
      // The pending request also answers the form of this action.
      pendingSubmits.get(samePending)!.push(action);
      return;
    }
    pendingSubmits.set(action, [action]);

    const router = (yield* storeContext('router')).forShownScene();
    const user = currentUserKey();
    const { outcome, doneOrFail } = yield* send(options, action);
    const forms = pendingSubmits.get(action)!.flatMap((submit) => formOf(submit) ?? []);
    pendingSubmits.delete(action);
    yield* dispatchSafely(doneOrFail);

    const { answer, error } = outcome;
    if (!error) for (const { onSaved } of forms) onSaved?.(answer as never);
    // If another user has signed in meanwhile, they see neither the message nor the next step of the form.
    if (currentUserKey() !== user) return;
    const success = error ? undefined : textOf(options.success, action);
    if (success) {
      const show = options.hasTick ? Toast.success : Toast.info;
      const messageGone = new Promise<void>((gone) => show(success, 1, gone));
      if (forms.some(({ endsAtOnce }) => !endsAtOnce)) yield messageGone;
    }
    for (const { onEnd } of forms) onEnd(outcome);
    if (error && !options.isHandled?.(error, action)) showError(saveErrorText(error, failure));
    yield call(() =>
      error
        ? options.onFailure?.(error, action, router)
        : options.onSuccess?.(answer, action, router),
    );
  });
}

type SubmitOptions = CustomOptions<AnyAction, unknown> & SubmitMessages<AnyAction>;

/** Sends the request, and creates the Done or Fail action. The toast `running` blocks the screen meanwhile. */
function* send(
  options: SubmitOptions,
  action: AnyAction,
): SagaSteps<{ outcome: Outcome; doneOrFail: AnyAction }> {
  const running = textOf(options.running, action);
  if (running) Toast.loading(running);
  try {
    const answer: unknown = yield call(options.call, action);
    return { outcome: { answer }, doneOrFail: options.done(answer, action) };
  } catch (cause) {
    const error = asRequestError(cause);
    return { outcome: { error }, doneOrFail: options.fail(error, action) };
  } finally {
    if (running) Toast.hide();
  }
}

/** Dispatches the Done or Fail action. An error in a reducer is only logged, so that the form doesn't wait for ever. */
function* dispatchSafely(doneOrFail: AnyAction): SagaSteps {
  try {
    yield put(doneOrFail);
  } catch (cause) {
    console.error(`${doneOrFail.type}:`, cause);
  }
}
