import { GONE } from '#shell/router/use_here.ts';
import { reasonOf } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';

/** What the host says where the user closed a scanner, a share sheet or the like himself. */
const OWN_CHOICE = /^(用户)?取消了/;

/** Tells why what a press has started has failed; `failure` where it has no message of its own. */
export function tellFailure(error: unknown, failure = '操作失败，请重试') {
  const reason = reasonOf(error) || failure;
  if (error !== GONE && !OWN_CHOICE.test(reason)) Toast.fail(reason);
}
