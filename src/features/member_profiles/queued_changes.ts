import dayjs from 'dayjs';
import type { Paging } from '#shell/common/page.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { asRequestError } from '#shell/services/http.ts';
import {
  type Answer,
  asIs,
  id,
  ifTold,
  page,
  record,
  rows,
  text,
  type Word,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { isSame } from '#store/old_merged.ts';
import { unsent } from '#store/old_once.ts';
import { readPages } from '#store/read_pages.ts';
import { isSameCard, type MemberChangeDetail, type MemberInfo } from './card_changes';

/** The present phone and the new one: a gap has its place. */
const phones: Word<(string | undefined)[]> = {
  read: (pair) => (Array.isArray(pair) ? pair.map(text.read) : undefined),
  none: () => undefined,
};

/** A change that was submitted, as the back-end keeps it. */
const submittedChange = record({
  id,
  change_type: text,
  /** Compared with what is sent. */
  detail: asIs<MemberChangeDetail>(),
  old_new_phones: rows(phones),
  /** Without it the change counts as one of just now. */
  created_at: ifTold,
  created_by: text,
  /** "init", "executing" or "finished". */
  status: text,
});
export type SubmittedChange = Answer<typeof submittedChange>;

export const queryChanges = endpoint<Paging>(null, 'GET /user_changes.json', {
  query: ['limit', 'page'],
}).answers(page(submittedChange));

function membersOf(detail?: MemberChangeDetail): MemberInfo[] {
  const params: { member?: MemberInfo; members?: MemberInfo[] } = detail?.params ?? {};
  return (params.members ?? [params.member]).filter((card) => !!card);
}

/** Until a change is carried out the phone looks free: two members would get it. */
const getSamePhone = (one: MemberChangeDetail, other?: MemberChangeDetail) =>
  one.type === 'change_phone' &&
  other?.type === 'change_phone' &&
  isSame(one.params.new, other.params.new);

export const changeSameCard = (
  one: MemberChangeDetail,
  other?: MemberChangeDetail,
  matches = isSameCard,
) => membersOf(other).some((card) => membersOf(one).some((own) => matches(own, card)));

/** Two people would each merge away the card that the other one keeps. */
export const areRivals = (
  one: MemberChangeDetail,
  other?: MemberChangeDetail,
  matches = isSameCard,
) => !sameContent(one, other) && (getSamePhone(one, other) || changeSameCard(one, other, matches));

/**
 * Until a queued change is carried out its cards look as before; its status may say so later. Of what has no answer they
 * tell nothing: there the numbers alone count.
 */
const isUnchanged: typeof isSameCard = (now, then) =>
  isSameCard(now, then) && (!now.phone || !then.phone || isSame(now.phone, then.phone));

/** Changes are carried out within five minutes. Should one never be, it doesn't hold its cards for ever. */
const CARRIED_OUT = 10 * 60_000;

/** The newest first: a chain makes many a day, so those of a while fill several pages. */
export const changesLately = (
  during = CARRIED_OUT,
  isEnough = (_: SubmittedChange): boolean => false,
) =>
  readPages(queryChanges, {
    isEnough: (one) => !(dayjs().diff(one.created_at ?? 0) < during) || isEnough(one),
  });

export function checkUnderWay(changes: SubmittedChange[], detail: MemberChangeDetail) {
  const rival = changes.find(
    ({ status, created_at, detail: other }) =>
      (status === 'init' || status === 'executing') &&
      Math.abs(dayjs().diff(created_at)) < CARRIED_OUT &&
      areRivals(detail, other, isUnchanged),
  );
  if (!rival) return;
  const by = [rival.created_at, rival.created_by].filter(Boolean).join(' ');
  const what = getSamePhone(detail, rival.detail) ? '这个新手机号' : '这些会员卡';
  throw { message: `${what}的另一项修改还在处理中（${by}），这次没有提交。请稍后核对再操作` };
}

/** For guides, who have no history of changes: where one may not even ask for it, it is no hindrance. */
export async function checkQueue(detail: MemberChangeDetail) {
  const changes = await changesLately().catch((cause) => {
    if (asRequestError(cause).isUnknown) throw unsent(cause);
    return [];
  });
  checkUnderWay(changes, detail);
}
