import AsyncStorage from '@react-native-async-storage/async-storage';
import { noop } from '#shell/common/noop.ts';
import { currentUserKey } from '#shell/current_launch.ts';
import { asRequestError, mayBePending } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

interface OnceOptions<Request, Kept, Answer> {
  /** Name under which the phone stores requests whose answer was lost. */
  name: string;
  send: (request: Request) => Promise<Answer>;
  /**
   * Picks the fields that identify the request, and that `find` needs. They are stored on the phone, so they must not
   * contain card or identity numbers.
   */
  keep: (request: Request) => Kept;
  /**
   * Looks for the result of the earlier request, and returns it in the form in which `send` would have answered.
   * Returns undefined if the request has never arrived. Results from before `since` belong to other requests. `since`
   * is in milliseconds, and a minute before the request, because the clocks of phone and server may differ.
   */
  find: (kept: Kept, since: number) => Promise<Answer | undefined>;
  /** Describes the result that was found. With this text, the user is asked whether to send the same again. */
  foundText?: (answer: Answer) => string;
  /**
   * Returns the key of the request's owner. By default that is the signed-in user. For companies: `currentCompanyKey`.
   */
  ownerOf?: (request: Request) => string;
}

/** A request whose answer was lost, or hasn't arrived yet. */
interface LostRequest {
  firstSentAt: number;
  sentAt: number;
  /** Whether the server may still be working on the request. */
  isPending: boolean;
}

/**
 * Wraps a request that costs money, so that it isn't carried out twice after a lost answer:
 *
 *     const lend = once({ name: 'loan', send: postLoan, keep: ({ orderId }) => ({ orderId }), find: findLoan });
 *
 * The first call sends the request at once. After a lost answer, the next call first looks for the result of the
 * earlier request, and sends again only if there is none, or if the user wants it sent again.
 */
export function once<Request, Kept, Answer>({
  name,
  send,
  keep,
  find,
  foundText,
  ownerOf = currentUserKey,
}: OnceOptions<Request, Kept, Answer>): (request: Request) => Promise<Answer> {
  return async (request) => {
    const kept = keep(request);
    const key = `lost/${name}/${ownerOf(request)}/${JSON.stringify(kept)}`;
    const earlier = await readLost(key);
    if (earlier) {
      const found = await find(kept, earlier.firstSentAt - MINUTE);
      if (found === undefined) {
        const mayStillArrive = earlier.isPending && Date.now() - earlier.sentAt < MINUTE;
        if (mayStillArrive)
          throw { message: '没有收到结果，请一分钟后再试', isOutcomeUnknown: true };
      } else {
        const sendsAgain = foundText && (await askToSendAgain(foundText(found)));
        if (!sendsAgain) {
          await forgetLost(key);
          return found;
        }
      }
    }

    // Stored before the request is sent, because the phone may end the program before the answer arrives.
    const sentAt = Date.now();
    const lost: LostRequest = {
      firstSentAt: earlier?.firstSentAt ?? sentAt,
      sentAt,
      isPending: true,
    };
    await writeLost(key, lost);
    try {
      const answer = await send(request);
      await forgetLost(key);
      return answer;
    } catch (cause) {
      const error = asRequestError(cause);
      if (error.isOutcomeUnknown) await writeLost(key, { ...lost, isPending: mayBePending(error) });
      else await forgetLost(key);
      throw cause;
    }
  };
}

const askToSendAgain = (foundText: string) =>
  Notification.confirm({
    message: `${foundText}\n还要再提交一份吗？`,
    okText: '再提交一份',
    cancelText: '不用了',
  });

// Storage errors are ignored: the request is sent even if the phone can't store it.

async function readLost(key: string): Promise<LostRequest | undefined> {
  const text = await AsyncStorage.getItem(key).catch(noop);
  const lost: LostRequest | undefined = text ? JSON.parse(text) : undefined;
  return lost && Date.now() - lost.firstSentAt < DAY ? lost : undefined;
}

const writeLost = (key: string, lost: LostRequest) =>
  AsyncStorage.setItem(key, JSON.stringify(lost)).catch(noop);

const forgetLost = (key: string) => AsyncStorage.removeItem(key).catch(noop);
