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
export function onceEach<Request, Before>({
  send,
  hasArrived,
  ...options
}: OnceEachOptions<Request, Before>) {
  const call = once<Request, { request: Request; at: number }, Before>({
    ...options,
    async send(request) {
      const at = Date.now();
      await send(request);
      return { request, at };
    },
    find: async (sent) => ((await hasArrived(sent)) ? sent : undefined),
    patience: LONGEST_WORK,
  });
  return async (request: Request) => {
    const begin = Date.now();
    const arrived = await call(request);
    return { request: arrived.request, isEarlier: arrived.at < begin };
  };
}
