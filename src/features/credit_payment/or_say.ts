import { asRequestError, UNREADABLE } from '#shell/services/http.ts';

/** For a request whose failure may have no message of its own: `.catch(orSay('查询失败，请稍后重试'))`. */
export const orSay =
  (failure: string) =>
  (cause: unknown): never => {
    const error = asRequestError(cause);
    const isTold = error.message && error.message !== UNREADABLE;
    throw { ...error, message: isTold ? error.message : failure };
  };
