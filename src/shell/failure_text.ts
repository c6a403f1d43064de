import type { RequestError } from './services/http';

/** The `error` of a slice: an error or its message. Empty if there is none. */
export type Failure = RequestError | string | false | null;

export const UNKNOWN_FAILURE = '获取数据失败，请截屏反馈技术支持.';

/** An error without a message. The screen then shows a general text. */
export const NO_REASON = { message: '' };

/** The message of a failure, or a general text if the message is empty. */
export const failureText = <Message>(message: Message): Message | string =>
  message || UNKNOWN_FAILURE;
