import type { RequestError } from './services/http';

/** A failure in a store: an error, or its message. Empty without a failure. */
export type Failure = RequestError | string | false | null;

export const UNKNOWN_FAILURE = '获取数据失败，请截屏反馈技术支持.';

/** The message of a failure. Without one, a general text. */
export const failureText = <Message>(message: Message): Message | string =>
  message || UNKNOWN_FAILURE;
