import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';
import { currentUserKey } from '#shell/current_launch.ts';
import { asRequestError, mayBePending } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';

const A_MINUTE = 60_000;
const A_DAY = 24 * 60 * A_MINUTE;

interface OnceOptions<Request, Kept, Answer> {
  /** The phone keeps lost requests under this name. */
  name: string;
  send: (request: Request) => Promise<Answer>;
  /** What tells this request from others and helps `find`. It is stored on the phone: no card or identity numbers. */
  keep: (request: Request) => Kept;
  /**
   * Looks for the result of the earlier request, and gives it as `send` would have answered. Gives nothing if there is none.
   * Only results after `since` count, a time in milliseconds. It is a minute early, in case the clocks differ.
   */
  find: (kept: Kept, since: number) => Promise<Answer | undefined>;
  /** Names the result for the question whether the user wants the same again. Without it nobody is asked. */
  nameOf?: (answer: Answer) => string;
  /** The key of the request's owner, by default the signed-in user. For a company's: `currentCompanyKey`. */
  ownerOf?: (request: Request) => string;
}

/** A request whose answer was lost. */
interface Lost {
  firstSentAt: number;
  sentAt: number;
  /** The server may still be working on it. */
  isPending: boolean;
}

/**
 * Makes a call that costs money, and so must not happen twice because its answer was lost:
 *
 *     const lend = once({ name: 'loan', send: postLoan, keep: ({ orderId }) => ({ orderId }), find: findLoan });
 *
 * It sends at once. Only when the answer was lost does the next press look for the earlier request first.
 */
export function once<Request, Kept, Answer>({
  name,
  send,
  keep,
  find,
  nameOf,
  ownerOf = currentUserKey,
}: OnceOptions<Request, Kept, Answer>): (request: Request) => Promise<Answer> {
  return async (request) => {
    const kept = keep(request);
    const key = `lost/${name}/${ownerOf(request)}/${JSON.stringify(kept)}`;
    const earlier = await readLost(key);
    if (earlier) {
      const found = await find(kept, earlier.firstSentAt - A_MINUTE);
      if (found !== undefined && !(nameOf && (await isWantedAgain(nameOf(found))))) {
        await forgetLost(key);
        return found;
      }
      const isEarly = earlier.isPending && Date.now() - earlier.sentAt < A_MINUTE;
      if (found === undefined && isEarly) {
        throw { message: '没有收到结果，请一分钟后再试', isUnknown: true };
      }
    }

    // Written before the request is sent: the phone may end the program while it waits for the answer.
    const sentAt = Date.now();
    const lost: Lost = { firstSentAt: earlier?.firstSentAt ?? sentAt, sentAt, isPending: true };
    await writeLost(key, lost);
    try {
      const answer = await send(request);
      await forgetLost(key);
      return answer;
    } catch (cause) {
      const error = asRequestError(cause);
      if (error.isUnknown) await writeLost(key, { ...lost, isPending: mayBePending(error) });
      else await forgetLost(key);
      throw cause;
    }
  };
}

const isWantedAgain = (found: string) =>
  Notification.confirm({
    message: `${found}\n还要再提交一份吗？`,
    okText: '再提交一份',
    cancelText: '不用了',
  });

// A phone that can't store anything still sends.

async function readLost(key: string): Promise<Lost | undefined> {
  const text = await AsyncStorage.getItem(key).catch(noop);
  const lost: Lost | undefined = text ? JSON.parse(text) : undefined;
  return lost && Date.now() - lost.firstSentAt < A_DAY ? lost : undefined;
}

const writeLost = (key: string, lost: Lost) =>
  AsyncStorage.setItem(key, JSON.stringify(lost)).catch(noop);

const forgetLost = (key: string) => AsyncStorage.removeItem(key).catch(noop);
