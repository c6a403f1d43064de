import type { RequestError } from '#shell/services/http.ts';

/** What the Fail action of a day's list takes. */
export const listFailure = (error: RequestError | string) => ({ error });

/** Of a failed refresh the list keeps the whole error, for code 302 shows the system page; otherwise the message. */
export const wholeOfRefresh = (error: RequestError, { type }: { type: string }) =>
  type.startsWith('REFRESH_') ? error : error.message;
