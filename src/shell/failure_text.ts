import type { RequestError } from './services/http';

/** The `error` of a slice: an error or its message. Empty if there is none. */
export type Failure = RequestError | string | false | null;

export const UNKNOWN_FAILURE = '获取数据失败，请截屏反馈技术支持.';

/** Thrown where there is no message to show. */
export const ERROR_WITHOUT_MESSAGE = { message: '' };

/** Returns a general text for an empty message, and any other message or error unchanged. */
export const failureOrDefault = <Value>(error: Value): Value | string => error || UNKNOWN_FAILURE;
