import type { RequestError } from '#shell/services/http.ts';

/** The payload of the Fail actions of trade lists. */
export const listFailure = (error: RequestError | string) => ({ error });

/**
 * Selects what a trade list keeps of an error. A failed refresh keeps the whole error, so that the list can show the
 * system error page for the code 302. A failed load keeps only the message.
 */
export const errorToKeep = (error: RequestError, { type }: { type: string }) =>
  type.startsWith('REFRESH_') ? error : error.message;
