import type { RequestError } from './services/http';

/** A failure in a store: an error, or its message. Empty without a failure. */
export type Failure = RequestError | string | false | null;

export const UNKNOWN_FAILURE = '获取数据失败，请截屏反馈技术支持.';

/** Thrown when there is no reason to tell. The screen shows its general text. */
export const NO_REASON = { message: '' };

/** The message of a failure. Without one, a general text. */
export const failureText = <Message>(message: Message): Message | string =>
  message || UNKNOWN_FAILURE;
