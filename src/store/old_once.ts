import { Formatter } from '#shell/common/formatter.ts';
import { noop } from '#shell/common/noop.ts';
import { Utils } from '#shell/common/utils.ts';
import { presentOwner } from '#shell/present_launch.ts';
import { asRequestError, type RequestError, reasonOf } from '#shell/services/http.ts';
import { isAway, Notification, untilBack } from '#shell/services/notification.ts';
import type { Id } from './answer';
import { digest, journal, markOf } from './journal';

/** How long the back-end may still work on a request that it hasn't answered. */
export const LONGEST_WORK = 2 * 60 * 1000;
/** How long what it has done may take to show in its records. */
export const LONGEST_BOOKING = 24 * 3600 * 1000;
/** By how much the clocks of the phone and of the back-end may differ. */
export const CLOCKS = 60_000;
/** A notice of success shows for a second. */
export const READING = 1500;

/** Something that was sent, and whose outcome nobody knows yet. */
export interface Sent<Request, Before = undefined> {
  request: Request;
  at: number;
  /** It got no connection: what can't be found wasn't done. */
  isOffline?: boolean;
  /** What stood there before: it can't be what became of this. */
  before: Before;
  /** Found as this record, which was then corrected without an answer: it may be any of these by now. */
  corrected?: { record: Id; requests: Request[] };
}

/** Whether what got no answer may still be at work: not where the phone got no connection. */
export const isUnderWay = (
  { at, isOffline }: Pick<Sent<unknown>, 'at' | 'isOffline'>,
  longest = LONGEST_WORK,
) => !isOffline && Date.now() - at < longest;

/** What the phone keeps of it. */
interface Entry<Request, Before> extends Sent<Request, Before> {
  /** Tells a corrected request from the first one. */
  content?: string;
  /** Of the form that has sent it. */
  opening?: string;
  /** Found, and somebody else's: the user has said so. */
  others?: Id[];
  /** Who has sent it. */
  by?: string;
}

/** Asks the user whether what was found is what he had sent. Nobody asks him twice about the same record. */
export type IsHis = (record: Id, name: string) => Promise<boolean>;

interface OnceOptions<Request, Answer, Before, Kept> {
  /** Under this name the phone keeps what has no answer yet. */
  name: string;
  send: (request: Request) => Promise<Answer>;
  /**
   * Looks for what became of it: what `send` would have answered, null where it can't happen any more, and
   * nothing while neither can be said. What may be somebody else's doing is left to `isHis`.
   */
  find: (sent: Sent<Kept, Before>, isHis: IsHis) => Promise<Answer | null | undefined>;
  /** What is there already, read before it is sent. */
  before?: (request: Request) => Promise<Before>;
  /** What of the request `find` needs: the phone keeps no more. Identity cards and bank cards don't belong there. */
  keep?: (request: Request) => Kept;
  /**
   * What may happen once while its outcome is open; otherwise that is the same request. The phone keeps its digest, by
   * which a number could be found out: where the request holds that of a card, name what else tells it apart.
   */
  keyOf?: (request: Request) => unknown;
  /**
   * An earlier request has arrived, which asked for something else than this one: puts that right and gives the
   * answer. Without it the user is told that the earlier one stands, and this one isn't sent. `whole` is all of the
   * earlier one, where this run of the program has sent it.
   */
  arrived?: (
    answer: Answer,
    earlier: Kept,
    request: Request,
    whole?: Request,
  ) => Answer | Promise<Answer>;
  /** Which record `arrived` corrects: `find` gets it where the correction has no answer either. */
  recordOf?: (answer: Answer) => Id;
  /**
   * For what may well be wanted again, such as the same goods once more: names what has arrived, and the user says
   * whether he wants another; if not, the call fails with `Declined`. Within one opening of a form that is clear,
   * unless the first one can't be put right.
   */
  nameOf?: (answer: Answer) => string;
  /** Whether this certainly is the earlier one again, as with the same lines of a cart: then nobody is asked. */
  isRepeat?: (earlier: Kept, request: Request) => boolean;
  /** Names what this request would add, where the question is about another one. */
  nameNew?: (request: Request) => string | Promise<string>;
  /**
   * What is found may as well be a colleague's, and doesn't tell: the user says whose it is before he is asked whether
   * he wants another.
   */
  isNameless?: boolean;
  /** Where one form or list sends it for several things: which of them it is. */
  subjectOf?: (request: Request) => unknown;
  /** Whose it is, where not the signed-in user's: `presentRetailer`. */
  ownerOf?: (request: Request) => string;
  /**
   * How long it may still happen after a lost answer. Until then it isn't sent again, unless the phone got no connection:
   * then what can't be found wasn't done.
   */
  patience?: number;
  /**
   * It sets something, such as a price: the same once more changes nothing, and is sent without that wait. Another one
   * is sent once the earlier one has arrived.
   */
  isSetting?: boolean;
}

const DECLINED = { message: '没有再次提交', isDeclined: true } as const;
const CORRECTED_IN_VAIN = { message: '之前的提交已经成功，之后修改的内容没有提交，请核对' };

/** The user wants no other one: nothing was sent, and `answer` is what stands there already. */
export type Declined<Answer> = typeof DECLINED & { answer: Answer };

export interface Once<Request, Answer, Kept = Request> {
  /** `opening` tells one opening of a form from the next; `saves` hands it on from `useSaving`. */
  (request: Request, opening?: string): Promise<Answer>;
  /** For screens that show what became of it: who has seen it there doesn't hear of it again. */
  settle: (request?: Request) => Promise<void>;
  /** What has no outcome yet. Unlike `settle` it fails where the phone can't be read: then nobody knows. */
  listOpen: (request?: Request) => Promise<Sent<Kept, unknown>[]>;
}

/**
 * Makes a call that happens once, however often its answer is lost:
 * `const approve = once({ name: 'approval', send: postApproval, find: findApproval })`. What became of an earlier one
 * is asked for before anything is sent again, also by the next run of the program. What adds a record is `createsOnce`.
 */
export function once<Request, Answer, Before = undefined, Kept = Request>({
  name,
  send,
  find,
  before,
  keep = (request) => request as unknown as Kept,
  keyOf = (request) => request,
  arrived,
  recordOf,
  nameOf,
  isRepeat = () => false,
  nameNew,
  isNameless = false,
  subjectOf,
  ownerOf = presentOwner,
  patience = LONGEST_WORK,
  isSetting = false,
}: OnceOptions<Request, Answer, Before, Kept>): Once<Request, Answer, Kept> {
  type Open = Entry<Kept, Before>;
  /** A press on what sends it. */
  interface Press {
    request: Request;
    content: string;
    opening?: string;
    user: string;
    /** What has no outcome yet. */
    open: ReturnType<typeof journal<Open>>;
  }
  /** What this run has sent, by its content, and the record that a correction was sent for. Never on the phone. */
  const wholes = new Map<string, { request: Request; corrected?: Answer }>();
  /** What the user wanted no other one beside, by the form that has asked him. */
  const declined = new Map<string, { earlier: Open; found: Answer }>();

  /** By its key, what has been sent last and has no ending yet: the same form may be open twice, in a mini app over itself. */
  const running = new Map<string, { content: string; answer: Promise<Answer> }>();
  /** Each forgets something that was done a moment ago. */
  const unread = new Set<() => Promise<void>>();

  /** What its sender may not have heard of: only a colleague has, or the program has ended over its success. */
  const unheard = (user: string) => journal<Open>(`${name}, unheard`, user);
  const isColleagues = ({ by }: Open, user: string) => !!nameOf && !!by && by !== user;

  /** Who presses has heard what became of it. It stays open where the phone can't keep it for its sender. */
  async function forget({ request, user, open }: Press, earlier: Open) {
    if (isColleagues(earlier, user)) {
      await unheard(earlier.by!).remember(keyOf(request), { ...earlier });
    }
    await open.forget(earlier);
  }

  /** Earlier versions kept the whole request, or all of its digest. */
  function cut(sent: Open) {
    if (!sent.content) {
      const whole = sent.request as unknown as Request;
      sent.content = markOf(whole);
      sent.request = keep(whole);
    }
    sent.content = sent.content.slice(0, 4);
  }

  /**
   * It is done, and whoever has sent it is about to read that. Phones end the program when they like: then the next run asks
   * before it makes another.
   */
  async function close(press: Press, done: Open, late: Open[] = []) {
    const closing = untilBack().then(async () => {
      wholes.delete(done.content!);
      if (nameOf) await keepUntilRead(press, done);
      await forget(press, done);
      for (const one of late) await press.open.forget(one);
    });
    if (!isAway()) await closing;
  }

  async function keepUntilRead({ request, user }: Press, sent: Open) {
    const done = { ...sent };
    await unheard(user).hold(keyOf(request), done);
    const end = async () => {
      if (unread.delete(end)) await unheard(user).forget(done);
    };
    unread.add(end);
    void Utils.delay(READING).then(untilBack).then(end);
  }

  async function call(request: Request, formOpening?: string): Promise<Answer> {
    const press: Press = {
      request,
      content: markOf(request),
      opening: nameOf && formOpening && digest([formOpening, subjectOf?.(request)]),
      user: presentOwner(),
      open: journal<Open>(name, ownerOf(request)),
    };
    const key = digest([ownerOf(request), keyOf(request)]);
    const last = running.get(key);
    const isRunning = last?.content === press.content;
    if (isRunning && !nameOf) return last.answer;
    const sending = { content: press.content, answer: answerAfter(press, last?.answer) };
    running.set(key, sending);
    return sending.answer.finally(() => {
      if (running.get(key) === sending) running.delete(key);
    });
  }

  async function answerAfter(press: Press, last?: Promise<Answer>) {
    // Who presses after a success has read it, but not one that is still to come.
    for (const end of unread) await end();
    await last?.catch(noop);
    return answerTo(press);
  }

  async function answerTo(press: Press): Promise<Answer> {
    /** Those that can hardly arrive any more. */
    const late: Open[] = [];
    for (const earlier of await earlierOnes(press)) {
      cut(earlier);
      const found = await lookBack(press, earlier);
      if (found === undefined) {
        checkPatience(press, earlier);
        late.push(earlier);
        continue;
      }
      const ending = found === null ? undefined : await answerOf(press, earlier, found);
      if (ending) {
        await close(press, earlier);
        return ending.answer;
      }
      wholes.delete(earlier.content!);
      await forget(press, earlier);
    }
    // He has changed his mind, or pressed once more by habit.
    const first = declined.get(press.opening ?? '');
    const ending = first && (await answerOf(press, first.earlier, first.found));
    return ending ? ending.answer : sendNow(press, late);
  }

  /** What the request may repeat, and what its form has sent before it was corrected. */
  async function earlierOnes(press: Press): Promise<Open[]> {
    const key = keyOf(press.request);
    const own = nameOf && (await unheard(press.user).find(key));
    const same = await press.open.find(key);
    const ofForm = press.opening
      ? (await press.open.list()).filter((one) => isOfForm(press, one))
      : [];
    const others = [own, ...ofForm, same && !isOfForm(press, same) ? same : undefined];
    return others.filter((one) => one !== undefined);
  }

  const isSame = (press: Press, earlier: Open) => earlier.content === press.content;
  const isOfForm = (press: Press, earlier: Open) =>
    !!press.opening && press.opening === earlier.opening;
  /** Whether nobody but the user can say if this request is another one. */
  const isDoubtful = (press: Press, earlier: Open) =>
    !!nameOf &&
    !isRepeat(earlier.request, press.request) &&
    !(isOfForm(press, earlier) && (isSame(press, earlier) || arrived));

  async function lookBack(press: Press, earlier: Open, error?: RequestError) {
    // A correction without an answer may have changed what it is found by.
    const corrected = press.opening === earlier.opening && wholes.get(earlier.content!)?.corrected;
    if (corrected) return corrected;
    // Whoever may want another one needn't say whose the first is, unless this form has sent it. Nor can a colleague.
    const isAskedLater =
      (!isNameless || isColleagues(earlier, press.user)) &&
      isDoubtful(press, earlier) &&
      !isOfForm(press, earlier);
    return lookFor(press, earlier, error, isAskedLater);
  }

  function lookFor(press: Press, sent: Open, error?: RequestError, isAskedLater = false) {
    const isHis: IsHis = async (record, text) => {
      if (sent.others?.includes(record)) return false;
      if (isAskedLater) return true;
      const question = `${timeOf(sent)}的提交没有收到结果，现在查到：\n${text}\n这是之前提交的吗？`;
      if (await ask(press, question, '是', '不是')) return true;
      sent.others = [...(sent.others ?? []), record];
      await press.open.hold(sent, sent);
      return false;
    };
    return find(sent, isHis).catch(() => {
      throw unknown(error, whenToTry(sent));
    });
  }

  const whenToTry = (sent: Open) => (isUnderWay(sent, patience) ? WAIT : AT_ONCE);

  /** Nothing is sent while an earlier one may still arrive. */
  function checkPatience(press: Press, earlier: Open) {
    const isRepeated = isSame(press, earlier);
    if ((isSetting && isRepeated) || !isUnderWay(earlier, patience)) return;
    throw unknown(undefined, isRepeated ? undefined : `${timeOf(earlier)}的提交${WAIT}`);
  }

  /** The answer to this request, where an earlier one has arrived; nothing where this one is to be sent as well. */
  async function answerOf(
    press: Press,
    earlier: Open,
    found: Answer,
  ): Promise<{ answer: Answer } | undefined> {
    const isRepeated = isSame(press, earlier);
    if (isSetting && !isRepeated) return undefined;
    if (isDoubtful(press, earlier)) {
      if (await isAnother(press, earlier, found)) return undefined;
    } else if (arrived && (!isRepeated || earlier.corrected)) {
      return { answer: await correct(press, earlier, found, arrived) };
    } else if (isRepeated) {
      return { answer: found };
    }
    // He hears of it once: what he sends after that is another one.
    await forget(press, earlier);
    throw { ...(isRepeated ? DECLINED : CORRECTED_IN_VAIN), answer: found };
  }

  /** Whether the user wants this one beside what was found. */
  async function isAnother(press: Press, earlier: Open, found: Answer) {
    const question = [
      `${timeOf(earlier)}的提交没有收到结果，现在查到：\n${nameOf!(found)}`,
      nameNew && !isSame(press, earlier) && `这次要提交的是：\n${await nameNew(press.request)}`,
      '还要再提交一份吗？',
    ];
    const isWanted = await ask(press, question.filter(Boolean).join('\n'), '再提交一份', '不用了');
    if (press.opening && isWanted) declined.delete(press.opening);
    else if (press.opening) declined.set(press.opening, { earlier, found });
    return isWanted;
  }

  async function correct(
    { request, open, opening }: Press,
    earlier: Open,
    found: Answer,
    send: NonNullable<typeof arrived>,
  ) {
    const own = wholes.get(earlier.content!);
    if (own && opening) own.corrected = found;
    if (recordOf) {
      const requests = [...(earlier.corrected?.requests ?? []), keep(request)];
      earlier.corrected = { record: recordOf(found), requests };
      await open.hold(earlier, earlier);
    }
    return send(found, earlier.request, request, own?.request);
  }

  async function sendNow(press: Press, late: Open[]): Promise<Answer> {
    const { request, content, opening, open } = press;
    const repeated = late.find((earlier) => isSame(press, earlier));
    const sent: Open = {
      request: keep(request),
      // The earlier one may still arrive, and is then what was wanted. What stood there before a corrected one is another
      // question.
      before: repeated ? repeated.before : ((await before?.(request).catch(throwUnsent)) as Before),
      at: Date.now(),
      content,
      opening,
      others: late.flatMap(({ others = [] }) => others),
      by: press.user,
    };
    await open.remember(keyOf(request), sent);
    wholes.set(content, { request });
    try {
      const answer = await send(request);
      await close(press, sent, late);
      return answer;
    } catch (cause) {
      const error = asRequestError(cause);
      const ending = error.isUnknown
        ? await endingOf(press, sent, error, late)
        : await lateEnding(press, late, error);
      if (ending) {
        await close(press, sent, late);
        return ending.answer;
      }
      wholes.delete(content);
      for (const one of [sent, ...late]) await open.forget(one);
      throw { ...error, isUnknown: false };
    }
  }

  /** What became of a request without an answer; nothing where it certainly hasn't happened. */
  async function endingOf(press: Press, sent: Open, error: RequestError, late: Open[]) {
    if (error.isOffline) {
      // Only one that it repeats may still be under way, and no longer than before.
      const times = late.flatMap(({ at, isOffline }) => (isOffline ? [] : [at]));
      Object.assign(sent, times.length ? { at: Math.max(...times) } : { isOffline: true });
      await press.open.hold(sent, sent);
    }
    const found = await lookFor(press, sent, error);
    if (found === undefined) throw unknown(error, whenToTry(sent));
    return found === null ? undefined : { answer: found };
  }

  /** A refusal tells nothing of an earlier request, which may have arrived meanwhile. */
  async function lateEnding(press: Press, late: Open[], error: RequestError) {
    for (const earlier of late) {
      const found = await lookBack(press, earlier, error);
      const ending = found != null && (await answerOf(press, earlier, found));
      if (ending) return ending;
    }
    return undefined;
  }

  async function listOpen(request?: Request) {
    const sent = await journal<Open>(name, ownerOf(request as Request)).list();
    sent.forEach(cut);
    return sent;
  }

  async function settle(request?: Request) {
    const user = presentOwner();
    const open = journal<Open>(name, ownerOf(request as Request));
    const own = nameOf ? await unheard(user).list() : [];
    for (const sent of [...(await listOpen(request)), ...own]) {
      if (isColleagues(sent, user)) continue;
      const found = await find(sent, () => Promise.reject(unknown())).catch(noop);
      if (found !== undefined) await open.forget(sent);
    }
  }
  return Object.assign(call, {
    settle: (request?: Request) => settle(request).catch(noop),
    listOpen,
  });
}

async function ask({ user }: { user: string }, message: string, yes: string, no: string) {
  const answer = await Notification.choose({
    message,
    choices: [yes, no],
    cancelText: '稍后再说',
  });
  // Nor does it say anything when the mini app was closed, or somebody else has signed in.
  if (!answer || presentOwner() !== user) throw unknown();
  return answer === yes;
}

/** Went wrong before anything was sent: what was wanted hasn't happened. */
export const unsent = (cause: unknown): RequestError => ({
  ...asRequestError(cause),
  isUnknown: false,
});

/** Nobody who waits at a counter waits longer for what only helps to find something again; a buyer's code gets too old. */
const SOON = 3000;
const nothing = () => undefined;
/** For a `before` that holds up nobody: nothing where it can't be read soon. */
export const ifSoon = <Answer>(reading: Promise<Answer>) =>
  Promise.race([reading.catch(nothing), Utils.delay(SOON).then(nothing)]);

/** For a `catch`: `await readOrder(id).catch(throwUnsent)`. */
export const throwUnsent = (cause: unknown): never => {
  throw unsent(cause);
};

const WAIT = '没有收到结果，请稍后再试，不会重复提交';
/** Nothing is under way, and who has a customer before her needn't wait. */
const AT_ONCE = '没有收到结果，可以马上再试，不会重复提交';
const timeOf = ({ at }: Sent<unknown, unknown>) => Formatter.formatDateTime(at, 'MM-DD HH:mm');

/** Neither a success nor a failure. */
export const unknown = (error?: RequestError, text = WAIT) => ({
  message: [reasonOf(error ?? {}), text].filter(Boolean).join('\n'),
  isUnknown: true,
});
