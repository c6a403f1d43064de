import dayjs from 'dayjs';
import { type Page, toPage } from '#shell/common/page.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { asRequestError } from '#shell/services/http.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { unsent } from '#store/once.ts';
import { infoOf, type MemberChangeDetail, type MemberInfo } from './card_changes';

/** A change that was submitted, as the back-end keeps it. */
export interface SubmittedChange {
  id: Id;
  change_type: MemberChangeDetail['type'];
  detail?: MemberChangeDetail;
  /** The present phone and the new one. */
  old_new_phones?: [string, string][];
  created_at: string;
  created_by?: string;
  /** "init", "executing" or "finished". */
  status?: string;
}

export const queryChanges = endpoint<
  { limit: number; page: number },
  SubmittedChange[] | Page<SubmittedChange>
>(null, 'GET /user_changes.json', { query: ['limit', 'page'] });

export function membersOf(detail?: MemberChangeDetail): MemberInfo[] {
  const params: { member?: MemberInfo; members?: MemberInfo[] } = detail?.params ?? {};
  return (params.members ?? [params.member]).filter((card) => !!card);
}

/** Changes are carried out within five minutes. Should one never be, it doesn't hold its cards for ever. */
const CARRIED_OUT = 10;

/** Until then the cards look as before: two people would each merge away the card that the other one keeps. */
export function checkUnderWay(changes: SubmittedChange[], detail: MemberChangeDetail) {
  const cards = membersOf(detail).map(infoOf);
  const rival = changes.find(
    ({ status, created_at, detail: other }) =>
      (status === 'init' || status === 'executing') &&
      Math.abs(dayjs().diff(created_at, 'minute')) < CARRIED_OUT &&
      !sameContent(other, detail) &&
      membersOf(other).some((card) => cards.some((one) => sameContent(one, infoOf(card)))),
  );
  if (!rival) return;
  const by = [rival.created_at, rival.created_by].filter(Boolean).join(' ');
  throw { message: `这些会员卡的另一项修改还在处理中（${by}），这次没有提交。请稍后核对再操作` };
}

/** For guides, who have no history of changes: where one may not even ask for it, it is no hindrance. */
export async function checkQueue(detail: MemberChangeDetail) {
  const answer = await queryChanges({ limit: 20, page: 1 }).catch((cause) => {
    if (asRequestError(cause).isUnknown) throw unsent(cause);
    return [];
  });
  checkUnderWay(toPage(answer).records, detail);
}
