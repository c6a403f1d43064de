import { USER_LEFT } from '#shell/router/use_still_here.ts';
import { failureReason } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';

/** Matches the host app's message after the user has closed a scanner, a share sheet or the like. */
const CANCELLED = /^(用户)?取消了/;

/**
 * Shows why a press failed, as a toast. `failure` is shown when the error has no message for the user. Nothing is
 * shown when the user has cancelled the action, or when `useStillHere` has stopped it.
 */
export function showError(error: unknown, failure = '操作失败，请重试') {
  const reason = failureReason(error) || failure;
  if (error !== USER_LEFT && !CANCELLED.test(reason)) Toast.fail(reason);
}
