import { USER_LEFT } from '#shell/router/use_still_here.ts';
import { errorMessage } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';

/** Matches the host's message when the user has closed a scanner, a share sheet or the like himself. */
const OWN_CHOICE = /^(用户)?取消了/;

/** Shows why a press failed, as a toast. `failure` is shown when the error has no message. */
export function showError(error: unknown, failure = '操作失败，请重试') {
  const reason = errorMessage(error) || failure;
  if (error !== USER_LEFT && !OWN_CHOICE.test(reason)) Toast.fail(reason);
}
