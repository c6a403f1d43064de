import { GONE } from '#shell/router/use_here.ts';
import { reasonOf } from '#shell/services/http.ts';
import { Toast } from '#shell/services/toast.ts';

/** The host's words for a scanner, share sheet or the like that the user has closed himself. */
const OWN_CHOICE = /^(用户)?取消了/;

/** Shows why a press has failed; `failure` stands in where the error has no message. */
export function tellFailure(error: unknown, failure = '操作失败，请重试') {
  const reason = reasonOf(error) || failure;
  if (error !== GONE && !OWN_CHOICE.test(reason)) Toast.fail(reason);
}
