import type { RequestError } from './services/http';

/** What a store keeps of a failure; without one nothing. */
export type Failure = RequestError | string | false | null;

export const UNKNOWN_FAILURE = '获取数据失败，请截屏反馈技术支持.';

/** A failure without a message is still one, and is told. */
export const failureText = <Message>(message: Message): Message | string =>
  message || UNKNOWN_FAILURE;
