/*
 * Provides two paged lists from the back-end as stores for the screens: the history of changes,
 * and the customers with cards to merge. For both, a record describes the rows of the answer, an
 * endpoint fetches a page, and `loadsList` joins the fetching with a group of actions. The history
 * takes one more step, in which `findChanges` adds the member concerned to each record before the
 * page is handed on.
 */
import {
  type MemberChangeDetail,
  type MemberInfo,
  receivedCard,
} from '#features/member_profiles/card_changes.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions, noFields } from '#store/actions.ts';
import { type Answer, asReceived, id, page, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

const submittedChange = record({
  id,
  change_type: text,
  detail: asReceived<MemberChangeDetail>(),
  /** Pairs of an old and a new phone. */
  old_new_phones: rows(rows(text)),
  created_at: text,
  created_by: text,
  /** "init", "executing" or "finished". */
  status: text,
});
type SubmittedChange = Answer<typeof submittedChange>;

export interface MemberChangeRecord extends SubmittedChange {
  /** The changed member. For a merge, the member whose card was kept. */
  member: Partial<MemberInfo>;
}

/** A customer whose cards the back-end recommends to merge. */
const needMergeUser = record({ id, phone: text, refer_members: rows(receivedCard) });
export type NeedMergeUser = Answer<typeof needMergeUser>;

export const MemberChangeAction = actionGroup({
  loadMemberChanges: noFields,
  loadMemberChangesDone: fields<Page<MemberChangeRecord>>('records', 'total'),
  loadMemberChangesFail: failure,
  refreshMemberChanges: fields<{ silent?: boolean }>('silent'),
  refreshMemberChangesDone: fields<Page<MemberChangeRecord>>('records', 'total'),
  loadMoreMemberChanges: fields<{ page: number }>('page'),
  loadMoreMemberChangesDone: fields<Page<MemberChangeRecord>>('records', 'total'),
});

export const NeedMergeMemberAction = actionGroup(
  listActions('NeedMergeMembers', {
    query: fields<{ q: string }>('q'),
    nextPage: fields<{ q: string; page: number }>('q', 'page'),
    done: fields<Page<NeedMergeUser>>('records', 'total'),
    fail: failure,
  }),
);

/**
 * The actions call the search text `q`, while the request sends it as `keywords`.
 */
const queryNeedMerge = endpoint<{ q: string } & Paging>(
  null,
  'GET /user_changes/need_merge_users.json',
  { query: ({ q, limit, page }) => ({ keywords: q, limit, page }) },
).answers(page(needMergeUser));

const queryChanges = endpoint<Paging>(null, 'GET /user_changes.json', {
  query: ['limit', 'page'],
}).answers(page(submittedChange));

async function findChanges(request: Paging): Promise<Page<MemberChangeRecord>> {
  const { records, total } = await queryChanges(request);
  return { records: records.map((change) => ({ ...change, member: memberOf(change) })), total };
}

/**
 * A change of phone or an upgrade names its member in the params. A merge names several, so the
 * kept one is found by its number: if `retain.member_no` is "VIP2", it's the card with the
 * `display_no` "VIP2". Without a detail or a matching card the result is an empty object, so that
 * a screen can read `member.name` without a check.
 */
function memberOf({ detail }: SubmittedChange): Partial<MemberInfo> {
  if (detail?.type !== 'combine') return detail?.params?.member ?? {};
  const { members, retain } = detail.params ?? {};
  // `member_no` of `retain` holds the `display_no` of the card.
  return members?.find((card) => !!card && card.display_no === retain?.member_no) ?? {};
}

export const memberChanges = loadsList(MemberChangeAction, 'MemberChanges', findChanges, {
  // A silent refresh shows no spinner. The slice must not store `silent` as a part of the query.
  wrapReducer:
    (reducer) =>
    (state, { silent, ...action }) => {
      const next = reducer(state, action);
      // Puts back the former `refreshing`, so a silent refresh doesn't turn the spinner on. Before
      // there is a state, it counts as false. The action for the answer has no `silent` field and
      // takes the other branch.
      return silent ? { ...next, refreshing: !!state?.refreshing } : next;
    },
});

/**
 * These rows need nothing added, so the endpoint itself does the fetching.
 */
export const needMergeMembers = loadsList(
  NeedMergeMemberAction,
  'NeedMergeMembers',
  queryNeedMerge,
);
