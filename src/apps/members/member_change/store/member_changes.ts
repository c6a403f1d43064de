import { changeCard, type MemberInfo } from '#features/member_profiles/card_changes.ts';
import { queryChanges, type SubmittedChange } from '#features/member_profiles/queued_changes.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions, none } from '#store/actions.ts';
import { type Answer, id, page, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

export interface MemberChangeRecord extends SubmittedChange {
  /** Whom the change is about. */
  member: Partial<MemberInfo>;
}

/** A customer whose cards had better be merged. */
const needMergeUser = record({ id, phone: text, refer_members: rows(changeCard) });
export type NeedMergeUser = Answer<typeof needMergeUser>;

export const MemberChangeAction = actionGroup({
  loadMemberChanges: none,
  loadMemberChangesDone: fields<Page<MemberChangeRecord>>('records', 'total'),
  loadMemberChangesFail: failure,
  refreshMemberChanges: fields<{ silent?: boolean }>('silent'),
  refreshMemberChangesDone: fields<Page<MemberChangeRecord>>('records', 'total'),
  loadMoreMemberChanges: fields<{ page: number }>('page'),
  loadMoreMemberChangesDone: fields<Page<MemberChangeRecord>>('records', 'total'),
});

export const NeedMergeMemberAction = actionGroup(
  listActions(
    'NeedMergeMembers',
    fields<{ q: string }>('q'),
    fields<{ q: string; page: number }>('q', 'page'),
    fields<Page<NeedMergeUser>>('records', 'total'),
    failure,
  ),
);

const queryNeedMerge = endpoint<{ q: string } & Paging>(
  null,
  'GET /user_changes/need_merge_users.json',
  { query: ({ q, limit, page }) => ({ keywords: q, limit, page }) },
).answers(page(needMergeUser));

async function findChanges(request: Paging): Promise<Page<MemberChangeRecord>> {
  const { records, total } = await queryChanges(request);
  return { records: records.map((change) => ({ ...change, member: memberOf(change) })), total };
}

function memberOf({ detail }: SubmittedChange): Partial<MemberInfo> {
  if (detail?.type !== 'combine') return detail?.params?.member ?? {};
  const { members, retain } = detail.params ?? {};
  const number = retain?.member_no;
  const withNumber = (field: 'display_no' | 'member_no') =>
    members?.find((card) => !!number && card?.[field] === number);
  // Guides who change their own phone name their card by its other number.
  return withNumber('display_no') ?? withNumber('member_no') ?? {};
}

export const memberChanges = loadsList(MemberChangeAction, 'MemberChanges', findChanges, {
  /** A silent refresh doesn't show that it runs. */
  around:
    (reducer) =>
    (state, { silent, ...action }) => {
      const next = reducer(state, action);
      return silent ? { ...next, refreshing: !!state?.refreshing } : next;
    },
});

export const needMergeMembers = loadsList(
  NeedMergeMemberAction,
  'NeedMergeMembers',
  queryNeedMerge,
  { isShared: true },
);
