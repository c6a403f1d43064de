import type { RequestError } from './services/http';

/** The `error` of a slice: an error or its message. Empty if there is none. */
export type Failure = RequestError | string | false | null;

export const UNKNOWN_FAILURE = '获取数据失败，请截屏反馈技术支持.';

/** An error without a message. The screen then shows a general text. */
export const ERROR_WITHOUT_MESSAGE = { message: '' };

/** Replaces an empty message by a general text. Returns any other message or error unchanged. */
export const failureText = <Value>(error: Value): Value | string => error || UNKNOWN_FAILURE;
