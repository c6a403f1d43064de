import { asRequestError, type RequestError, reasonOf } from '#shell/services/http.ts';
import { journal } from './journal';

/** How long the back-end may still work on a request that it hasn't answered. */
export const LONGEST_WORK = 2 * 60 * 1000;

/** Something that was sent, and whose outcome nobody knows yet. */
export interface Sent<Request, Before = undefined> {
  request: Request;
  at: number;
  /** What stood there before: it can't be what became of this. */
  before: Before;
}

interface OnceOptions<Request, Answer, Before> {
  /** Under this name the phone keeps what has no answer yet. */
  name: string;
  send: (request: Request) => Promise<Answer>;
  /**
   * Looks for what became of it: what `send` would have answered, null where it certainly didn't happen, and
   * nothing while neither can be said.
   */
  find: (sent: Sent<Request, Before>) => Promise<Answer | null | undefined>;
  /** What is there already, read before it is sent. */
  before?: (request: Request) => Promise<Before>;
  /**
   * What may happen once while its outcome is open; otherwise that is the same request. `arrived` then deals with an
   * earlier one that asked for something else.
   */
  keyOf?: (request: Request) => unknown;
  /**
   * An earlier request without an answer turns out to have arrived, and this one isn't sent. Gives the answer to this
   * one; otherwise that is the earlier one's.
   */
  arrived?: (answer: Answer, earlier: Request, request: Request) => Answer | Promise<Answer>;
  /** Whose it is, where not the signed-in user's. */
  ownerOf?: (request: Request) => string;
  /** How long it may still happen after a lost answer. Until then it isn't sent again. */
  patience?: number;
}

/**
 * Makes a call that happens once, however often its answer is lost:
 * `const createOrder = once({ name: 'order', send: postOrder, find: findOrder })`. What became of an earlier one is
 * asked for before anything is sent again, also by the next run of the program.
 */
export function once<Request, Answer, Before = undefined>({
  name,
  send,
  find,
  before,
  keyOf = (request) => request,
  arrived = (answer) => answer,
  ownerOf,
  patience = 0,
}: OnceOptions<Request, Answer, Before>): (request: Request) => Promise<Answer> {
  return async (request) => {
    const open = journal<Sent<Request, Before>>(name, ownerOf?.(request));
    const key = keyOf(request);

    async function settle(sent: Sent<Request, Before>, error?: RequestError) {
      const found = await find(sent).catch(() => {
        throw unknown(error);
      });
      if (found !== undefined) await open.forget(key);
      return found;
    }

    const read = async () =>
      (await before?.(request).catch((cause) => {
        throw unsent(cause);
      })) as Before;

    let earlier = await open.find(key);
    if (earlier) {
      const found = await settle(earlier);
      if (found != null) return arrived(found, earlier.request, request);
      if (found === null) earlier = undefined;
      else if (Date.now() - earlier.at < patience) throw unknown();
    }
    // The earlier one may still arrive, and is then what was wanted.
    const sent = { request, before: earlier ? earlier.before : await read(), at: Date.now() };
    await open.remember(key, sent).catch(async (cause) => {
      await open.forget(key);
      throw cause;
    });
    try {
      const answer = await send(request);
      await open.forget(key);
      return answer;
    } catch (cause) {
      const error = asRequestError(cause);
      if (!error.isUnknown) {
        const found = earlier && (await find(earlier).catch(() => undefined));
        await open.forget(key);
        if (found != null) return arrived(found, earlier!.request, request);
        throw error;
      }
      const found = await settle(sent, error);
      if (found != null) return found;
      throw found === null ? { ...error, isUnknown: false } : unknown(error);
    }
  };
}

/** Went wrong before anything was sent: what was wanted hasn't happened. */
export const unsent = (cause: unknown): RequestError => ({
  ...asRequestError(cause),
  isUnknown: false,
});

/** Neither a success nor a failure. */
export const unknown = (error?: RequestError, text = '没有收到结果，请稍后再试，不会重复提交') => ({
  message: [reasonOf(error ?? {}), text].filter(Boolean).join('\n'),
  isUnknown: true,
});
