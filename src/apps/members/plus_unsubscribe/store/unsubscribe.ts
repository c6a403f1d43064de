import dayjs from 'dayjs';
import { Formatter } from '#shell/common/formatter.ts';
import { noop } from '#shell/common/noop.ts';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { journal, markOf } from '#store/journal.ts';
import { isSame } from '#store/old_merged.ts';
import { isUnderWay, LONGEST_BOOKING, LONGEST_WORK, throwUnsent } from '#store/old_once.ts';
import { PlusScopeTypes, type UnsubscribedListItem, type UnsubscribeRecord } from '../records';
import {
  findPlusMember,
  findUnsubscription,
  type RecededMember,
  sendUnsubscription,
} from './endpoints';
import { findUnsubscribedMembers } from './plus_member_lists';

/** What an unsubscription is found by while nobody knows what became of it. */
interface SentUnsubscription
  extends Pick<RecededMember, 'member_no' | 'phone' | 'end_date' | 'recede_time'> {
  sentAt: number;
  /** It got no connection: nothing is under way. */
  isOffline?: boolean;
  /** Of the refund. */
  mark?: string;
}

/** Enough to tell a colleague's refund from this one. */
const refundMark = ({ recede_total }: Pick<UnsubscribeRecord, 'recede_total'>) =>
  markOf(Number(recede_total));

export interface MemberOfOrg {
  orgCode: string;
  memberId: Id;
}

/**
 * They are the member's, whoever sent them: a colleague who takes over the phone must not take back a
 * further year either. So they hold nothing that the clerk has typed.
 */
const sentTo = (orgCode: string) => journal<SentUnsubscription>('unsubscription', orgCode);

export const isUnsettled = async ({ orgCode, memberId }: MemberOfOrg) =>
  !!(await sentTo(orgCode).find(String(memberId)));

/** A term that was taken back: the member's record may show it for a while yet. */
function takenTerm({ orgCode, memberId }: MemberOfOrg, end_date?: string) {
  const taken = journal<{ at: number }>('unsubscribed-term', orgCode, LONGEST_BOOKING);
  const term = [String(memberId), end_date];
  return {
    note: () => taken.hold(term, { at: Date.now() }),
    forget: () => taken.forget(term),
    isNoted: async () => !!(await taken.find(term)),
  };
}

export interface Unsubscription extends MemberOfOrg {
  /** Without it only the outcome of the one sent before is asked for. */
  plusMember?: RecededMember;
}

const WRONG_STATE = 'wrong_state';
/** The back-end unsubscribes nobody in this state. */
export const isWrongState = ({ code }: RequestError) => code === WRONG_STATE;
/** A colleague has taken back the only term: there is nothing left to send the form for. */
const gone = { code: WRONG_STATE, message: '该会员的PLUS刚刚已被他人退订，您填写的没有提交' };

/** What the clerk is told that the member loses, for good. */
const losses = [
  'back_level',
  'plus_group_unused_sum',
  'plus_coupon_unused_count',
  'plus_bean_unused_sum',
] as const;

/** The member isn't any more what the clerk has seen. */
const changed = { isOutdated: true, message: '该会员的PLUS权益已有变动，请核对后再退订' };

/**
 * Takes back the term that the clerk saw. Sent twice, it would take back a further one: so after a lost
 * answer only the outcome is asked for until it is known, also by the next run of the program.
 */
export async function unsubscribe(request: Unsubscription): Promise<{ id: Id }> {
  const sent = sentTo(request.orgCode);
  const id = String(request.memberId);
  // Where the phone can't be read, one may still be open, and stays.
  const earlier = await sent.find(id);
  try {
    const made = await (earlier ? findOutcome(request, earlier) : send(request));
    await sent.forget(id);
    return made;
  } catch (cause) {
    const error = asRequestError(cause);
    if (!error.isUnknown) await sent.forget(id);
    throw error;
  }
}

/**
 * Where one got no answer, the member is sent to the next desk, whose phone shows only the year that is left: nobody loses
 * that as well unasked.
 */
async function askAboutLast(plusMember: RecededMember) {
  const last = (await findMade(plusMember).catch(throwUnsent)).find(
    (row) =>
      dayjs().diff(row.recede_time) < LONGEST_BOOKING &&
      !isOfTerm(row, plusMember) &&
      !isBoughtSince(plusMember, row),
  );
  if (!last) return;
  const [ended, ending] = [last.recede_end_date, plusMember.end_date].map(Formatter.formatDay);
  const isWanted = await Notification.confirm({
    message: [
      `${last.operator || '其他人'}在${Formatter.formatMinute(last.recede_time)}已为该会员退订到${ended}为止的PLUS。`,
      `还要退订到${ending}为止的吗？`,
    ].join('\n'),
    okText: '再次退订',
    cancelText: '不用了',
  });
  if (!isWanted) throw { message: '没有再次退订' };
}

async function send({ plusMember, ...member }: Unsubscription): Promise<{ id: Id }> {
  // Its outcome has become known meanwhile.
  if (!plusMember) throw changed;
  await askAboutLast(plusMember);
  const { memberId } = member;
  const { member_no, phone, end_date, recede_time } = plusMember;
  const remember = async () => {
    const mark = refundMark(plusMember);
    const sent = { member_no, phone, end_date, recede_time, sentAt: Date.now(), mark };
    await sentTo(member.orgCode).remember(String(memberId), sent);
    return sent;
  };
  // From now on nobody else sends one.
  await remember();
  const scopeType = PlusScopeTypes.MEMBER_INFO;
  const current = await findPlusMember({ memberId, scopeType }).catch(async (cause) => {
    if (!asRequestError(cause).isUnknown && (await isTaken(plusMember))) throw gone;
    return throwUnsent(cause);
  });
  const term = takenTerm(member, end_date);
  if (current.end_date !== end_date) {
    await term.forget();
    throw changed;
  }
  if (await term.isNoted()) {
    const message = '该会员的这一年PLUS刚刚已退订，会员资料还没有更新，请稍后再核对';
    throw { ...changed, message };
  }
  if (losses.some((name) => !isSame(current[name], plusMember[name]))) {
    throw { message: '该会员将被收回的权益刚刚有变动，请核对后再退订', isOutdated: true };
  }
  // The back-end's time counts from here.
  const sent = await remember();
  try {
    const made = await sendUnsubscription({ memberId, plusMember });
    await term.note();
    // Where the record knows it already, the same term may be bought again today, and taken back again.
    void findMember(memberId).then(async (now) => {
      if (now?.end_date !== end_date) await term.forget();
    }, noop);
    return made;
  } catch (cause) {
    const error = asRequestError(cause);
    if (!error.isUnknown) throw error;
    const ended = { ...sent, isOffline: error.isOffline };
    if (ended.isOffline) await sentTo(member.orgCode).hold(String(memberId), ended);
    return findOutcome(member, ended, error);
  }
}

/** `error` is what came in place of the unsubscription. */
async function findOutcome(
  member: MemberOfOrg,
  sent: SentUnsubscription,
  error?: RequestError,
): Promise<{ id: Id }> {
  const [made, current] = await Promise.all([findMade(sent), findMember(member.memberId)]).catch(
    () => {
      throw unknown;
    },
  );
  const mayArrive = isUnderWay({ at: sent.sentAt, isOffline: sent.isOffline });
  const hasTerm = !!current && current.end_date === sent.end_date;
  const own = made.find((row) => Formatter.formatDateTime(row.recede_time) === sent.recede_time);
  const found =
    own ??
    // The back-end may write a time of its own, or a colleague has taken the same term back. What was taken back long
    // ago and bought again is another one.
    made.find(
      (row) =>
        isOfTerm(row, sent) &&
        (!hasTerm || dayjs(row.recede_time).valueOf() > sent.sentAt - LONGEST_WORK),
    );
  if (!found) {
    if (mayArrive) throw unknown;
    if (!hasTerm) throw changed;
    const reason = error?.message ? `${error.message}\n` : '';
    throw { message: `${reason}该会员的PLUS没有退订，可以重新提交` };
  }

  const isBoughtAgain = !!current && isBoughtSince(current, found);
  const term = takenTerm(member, sent.end_date);
  // What was bought today, taken back and bought again ends on the same day.
  await (hasTerm && !isBoughtAgain ? term.note() : term.forget());
  if (!own) await checkRefund(found, sent, mayArrive);
  if (error || !isBoughtAgain) return found;
  // Who asks after it may mean to take back what the member has bought since.
  const taken = `${Formatter.formatMinute(found.recede_time)}的退订已完成`;
  const message = `${taken}。该会员之后又开通了PLUS，有效期至${Formatter.formatDay(current.end_date)}，还没有退订`;
  throw { ...changed, message };
}

/** Fails where the refund is another one, and so a colleague's. */
async function checkRefund(
  { id }: UnsubscribedListItem,
  { mark }: SentUnsubscription,
  mayArrive: boolean,
) {
  const scopeType = PlusScopeTypes.MEMBER_UNSUBSCRIBE;
  const record = await findUnsubscription({ memberId: id, scopeType }).catch(() => {
    throw unknown;
  });
  if (!mark || !record.recede_total || refundMark(record) === mark) return;
  // The clerk's own may still take back a further year.
  if (mayArrive) throw unknown;
  const refund = `${record.op || '其他人'}退订，退款${record.recede_total}元`;
  throw { ...changed, message: `该会员的PLUS刚刚已由${refund}，您填写的没有提交，请核对` };
}

const unknown = { message: '没有收到退订结果，请稍后查询结果，不要重复退订', isUnknown: true };

const isOfTerm = (
  { recede_end_date }: UnsubscribedListItem,
  { end_date }: Pick<RecededMember, 'end_date'>,
) => Formatter.formatDay(recede_end_date) === Formatter.formatDay(end_date);

const isBoughtSince = (
  { start_date }: Pick<RecededMember, 'start_date'>,
  { recede_time }: UnsubscribedListItem,
) => Formatter.formatDay(start_date) >= Formatter.formatDay(recede_time);

const isTaken = (member: RecededMember) =>
  findMade(member).then(
    (made) => made.some((row) => isOfTerm(row, member)),
    () => false,
  );

/** What was taken back from the member lately. */
async function findMade({
  member_no,
  phone,
}: Pick<RecededMember, 'member_no' | 'phone'>): Promise<UnsubscribedListItem[]> {
  const keywords = String(member_no || phone || '');
  if (!keywords) return [];
  const { records } = await findUnsubscribedMembers({ keywords, page: 1, limit: 20 });
  return records.filter(
    (row) => (row.member_no || row.phone) === keywords && row.state !== 'failed',
  );
}

/** Who has nothing left holds no PLUS any more. */
const findMember = (memberId: Id) =>
  findPlusMember({ memberId, scopeType: PlusScopeTypes.MEMBER_INFO }).catch((error) => {
    if (!asRequestError(error).isUnknown) return null;
    throw error;
  });
