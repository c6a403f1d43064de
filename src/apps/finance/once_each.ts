import { LONGEST_WORK, once, type Sent } from '#store/once.ts';

interface OnceEachOptions<Request, Before> {
  /** Under this name the phone keeps what has no answer yet. */
  name: string;
  send: (request: Request) => Promise<unknown>;
  /** What may have only one open outcome; otherwise that is the same request. */
  keyOf?: (request: Request) => unknown;
  before: (request: Request) => Promise<Before>;
  hasArrived: (sent: Sent<Request, Before>) => Promise<boolean>;
}

/**
 * `once` for what people may well want twice, such as the same amount for the same person. Where an earlier request
 * without an answer turns out to have arrived, this one isn't sent: the answer says so, for the user to decide.
 */
export const onceEach = <Request, Before>({
  send,
  hasArrived,
  ...options
}: OnceEachOptions<Request, Before>) =>
  once<Request, { request: Request; isEarlier: boolean }, Before>({
    ...options,
    async send(request) {
      await send(request);
      return { request, isEarlier: false };
    },
    find: async (sent) =>
      (await hasArrived(sent)) ? { request: sent.request, isEarlier: false } : undefined,
    arrived: (answer) => ({ ...answer, isEarlier: true }),
    patience: LONGEST_WORK,
  });
