import { GONE } from '#shell/router/use_here.ts';
import { reasonOf } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';

/** Matches the host's message when the user has closed a scanner, a share sheet or the like himself. */
const OWN_CHOICE = /^(用户)?取消了/;

/** Shows why a press failed, as a toast. `failure` is shown when the error has no message. */
export function tellFailure(error: unknown, failure = '操作失败，请重试') {
  const reason = reasonOf(error) || failure;
  if (error !== GONE && !OWN_CHOICE.test(reason)) Toast.fail(reason);
}
