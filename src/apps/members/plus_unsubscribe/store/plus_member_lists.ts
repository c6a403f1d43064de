/*
 * Loads two paged lists, the members who hold PLUS and the cancelled memberships, each with a
 * search. Both share one action group and one query format, and the request types grow from the
 * search to the next page to the full query with its limit. `findUnsubscribedMembers` is also
 * called directly by the refund store to look for a cancellation that was already sent.
 */
import type { Page } from '#shell/common/page.ts';
import type { RequestError } from '#shell/services/http.ts';
import { actionGroup, args, fields } from '#store/actions.ts';
import { page } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import {
  type PlusMemberListItem,
  plusMemberListItem,
  type UnsubscribedListItem,
  unsubscribedListItem,
} from '../records';

interface Search {
  /** A member number or a phone; empty for all. */
  keywords: string;
}
/**
 * Only requests for more rows carry a page. The first load has none, and `pageFailure` counts it
 * as page 1.
 */
type NextPage = Search & { page: number };
type PageQuery = NextPage & { limit: number };

const rowsAndTotal = <Row>() => fields<Page<Row>>('records', 'total');

export const PlusMemberListAction = actionGroup({
  loadPlusMembers: fields<Search>('keywords'),
  loadPlusMembersDone: rowsAndTotal<PlusMemberListItem>(),
  loadPlusMembersFail: args('error'),
  loadMorePlusMembers: fields<NextPage>('keywords', 'page'),
  loadMorePlusMembersDone: rowsAndTotal<PlusMemberListItem>(),
  loadMorePlusMembersFail: args('error'),

  loadUnsubscribedMembers: fields<Search>('keywords'),
  loadUnsubscribedMembersDone: rowsAndTotal<UnsubscribedListItem>(),
  loadUnsubscribedMembersFail: args('error'),
  loadMoreUnsubscribedMembers: fields<NextPage>('keywords', 'page'),
  loadMoreUnsubscribedMembersDone: rowsAndTotal<UnsubscribedListItem>(),
  loadMoreUnsubscribedMembersFail: args('error'),
});

/**
 * Translates to the parameter names of the back-end: page 2 with a limit of 20 becomes
 * `page[index]` 2 and `page[size]` 20.
 */
const query = ({ keywords, page, limit }: PageQuery) => ({
  keywords,
  'page[index]': page,
  'page[size]': limit,
});
const findPlusMembers = endpoint<PageQuery>(null, 'GET /plus_member/member_info.json', {
  query,
}).answers(page(plusMemberListItem));
export const findUnsubscribedMembers = endpoint<PageQuery>(
  null,
  'GET /plus_member/member_unsubscribe.json',
  { query },
).answers(page(unsubscribedListItem));

/** The server's message about a failed page. Without one, a failed first page shows the default text of lists. */
export const pageFailure = ({ message }: RequestError, { page = 1 }: { page?: number }) =>
  message || (page > 1 ? '请截屏反馈岚拓工作人员' : '');

/** The members who hold PLUS. */
export const plusMembers = loadsList(PlusMemberListAction, 'PlusMembers', findPlusMembers);
/** The cancelled memberships, the newest first. */
export const unsubscribedMembers = loadsList(
  PlusMemberListAction,
  'UnsubscribedMembers',
  findUnsubscribedMembers,
  { fail: pageFailure },
);
