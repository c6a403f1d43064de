import type { RequestError } from '#shell/services/http.ts';

/** Creates the payload of a Fail action for the list of a day. */
export const listFailure = (error: RequestError | string) => ({ error });

/**
 * Keeps the whole error of a failed refresh, because code 302 shows a page of its own. Of other failures only the
 * message is kept.
 */
export const keepRefreshError = (error: RequestError, { type }: { type: string }) =>
  type.startsWith('REFRESH_') ? error : error.message;
