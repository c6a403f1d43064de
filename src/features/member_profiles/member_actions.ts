import type { StaffRecord } from '#shell/launch.ts';
import { actionGroup, args, fields, noFields } from '#store/actions.ts';
import type { MemberSearchInput } from './member_filter';
import type {
  BrandOptions,
  MemberProfile,
  MemberProfileDetail,
  MemberViewConfig,
} from './member_records';

/** The guide whose members the lists show. */
export type ListUser = Pick<StaffRecord, 'id' | 'org'>;

// `url` is the path of a list of members, or its name as a `MemberListKind`.
const loadFields = (url: string, params: object = {}, user?: ListUser) => ({ url, params, user });
/** With `resetParams` the list is emptied, and no request is sent. */
const refreshFields = (url: string, params: object = {}, user?: ListUser, resetParams = false) => ({
  url,
  params,
  user,
  resetParams,
});
const nextPageFields = (url: string, page: number, params: object = {}, user?: ListUser) => ({
  url,
  page,
  params,
  user,
});

/** A first load, a search and a refresh of the list all end with `refreshMembersDone`. */
export const MemberAction = actionGroup({
  loadMembers: loadFields,
  loadMembersFail: args('error'),
  searchMembers: loadFields,
  refreshMembers: refreshFields,
  refreshMembersDone: args('result'),
  loadMoreMembers: nextPageFields,
  loadMoreMembersDone: args('result'),
  clearMembers: noFields,
  setMemberFilters: (memberFilter: MemberSearchInput) => ({ memberFilter }),
  resetMemberFilters: noFields,
  loadMember: (memberNo: string) => ({ memberNo }),
  refreshMember: (memberNo: string) => ({ memberNo }),
  loadMemberDone: fields<{
    record: MemberProfile | null;
    brands: BrandOptions | null;
    viewConfig: MemberViewConfig | null;
  }>('record', 'brands', 'viewConfig'),
  loadMemberFail: args('error'),
  loadMemberDetail: (memberNo: string) => ({ memberNo }),
  loadMemberDetailDone: (detail: MemberProfileDetail) => ({ detail }),
  loadMemberDetailFail: args('error'),
  clearMember: noFields,
  updateMember: (member: MemberProfile) => ({ member }),
  /** Ends every update. `member` is missing if the update has failed. */
  updateMemberDone: (member?: MemberProfile) => ({ member }),
  loadRegularCustomerMembers: noFields,
  loadRegularCustomerMembersDone: args('records'),
  loadRegularCustomerMembersFail: args('error'),
  refreshRegularCustomerMembers: noFields,
  refreshRegularCustomerMembersDone: noFields,
  sendShortMsg: args('msg'),
});

export const TagAction = actionGroup({
  loadTags: noFields,
  loadTagsDone: args('groups'),
  loadTagsFail: args('error'),
});
