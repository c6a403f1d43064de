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
type NextPage = Search & { page: number };

const rows = <Row>() => fields<Page<Row>>('records', 'total');

export const PlusMemberListAction = actionGroup({
  loadPlusMembers: fields<Search>('keywords'),
  loadPlusMembersDone: rows<PlusMemberListItem>(),
  loadPlusMembersFail: args('error'),
  loadMorePlusMembers: fields<NextPage>('keywords', 'page'),
  loadMorePlusMembersDone: rows<PlusMemberListItem>(),
  loadMorePlusMembersFail: args('error'),

  loadUnsubscribedMembers: fields<Search>('keywords'),
  loadUnsubscribedMembersDone: rows<UnsubscribedListItem>(),
  loadUnsubscribedMembersFail: args('error'),
  loadMoreUnsubscribedMembers: fields<NextPage>('keywords', 'page'),
  loadMoreUnsubscribedMembersDone: rows<UnsubscribedListItem>(),
  loadMoreUnsubscribedMembersFail: args('error'),
});

const query = ({ keywords, page, limit }: NextPage & { limit: number }) => ({
  keywords,
  'page[index]': page,
  'page[size]': limit,
});
type ListQuery = Parameters<typeof query>[0];
const findPlusMembers = endpoint<ListQuery>(null, 'GET /plus_member/member_info.json', {
  query,
}).answers(page(plusMemberListItem));
export const findUnsubscribedMembers = endpoint<ListQuery>(
  null,
  'GET /plus_member/member_unsubscribe.json',
  { query },
).answers(page(unsubscribedListItem));

/** The message of a failure. A next page that fails without one gets a text of its own. */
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
