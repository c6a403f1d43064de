import type { StaffRecord } from '#shell/launch.ts';
import { actionGroup, args, named, none } from '#store/actions.ts';
import type { ChosenFilter } from '../member_profiles/member_filter';
import type {
  BrandOptions,
  MemberProfile,
  MemberProfileDetail,
  MemberViewConfig,
  SavedMember,
} from '../member_profiles/member_records';
import type { OrderRecord } from '../order_detail/order';

/** In whose name the lists are asked for. */
export type ListUser = Pick<StaffRecord, 'id' | 'org'>;

// Queries of the member and order lists, at the address that the screen gives.
const list = (url: string, params: object = {}, user?: ListUser) => ({ url, params, user });
const refreshed = (url: string, params: object = {}, user?: ListUser, resetParams = false) => ({
  url,
  params,
  user,
  resetParams,
});
const nextPage = (url: string, page: number, params: object = {}, user?: ListUser) => ({
  url,
  page,
  params,
  user,
});

/** How the saving of a member ends. */
export const savedMember = (member?: SavedMember, isOutdated?: boolean) => ({ member, isOutdated });

/** A first load and a search of the list end like a refresh. */
export const MemberAction = actionGroup({
  loadMembers: list,
  loadMembersFail: args('error'),
  searchMembers: list,
  refreshMembers: refreshed,
  refreshMembersDone: args('result'),
  loadMoreMembers: nextPage,
  loadMoreMembersDone: args('result'),
  clearMembers: none,
  setMemberFilters: (memberFilter: ChosenFilter) => ({ memberFilter }),
  resetMemberFilters: none,
  loadMember: (memberNo: string) => ({ memberNo }),
  loadMemberDone: (
    record: MemberProfile | null,
    brands: BrandOptions | null,
    viewConfig: MemberViewConfig | null,
  ) => ({ record, brands, viewConfig }),
  loadMemberFail: args('error'),
  loadMemberDetail: (memberNo: string) => ({ memberNo }),
  loadMemberDetailDone: (detail: MemberProfileDetail) => ({ detail }),
  loadMemberDetailFail: args('error'),
  clearMember: none,
  updateMember: (member: MemberProfile, before: MemberProfile) => ({ member, before }),
  updateMemberDone: savedMember,
  loadRegularCustomerMembers: none,
  loadRegularCustomerMembersDone: args('records'),
  loadRegularCustomerMembersFail: args('error'),
  refreshRegularCustomerMembers: none,
  refreshRegularCustomerMembersDone: none,
  sendShortMsg: args('msg'),
});

/** A first load of the list ends like a refresh. */
export const OrderListAction = actionGroup({
  loadOrders: list,
  loadOrdersFail: args('error'),
  refreshOrders: refreshed,
  refreshOrdersDone: args('result'),
  loadMoreOrders: nextPage,
  loadMoreOrdersDone: args('result'),
});

/** One order, which also opens where another list of orders stands. */
export const OneOrderAction = actionGroup({
  loadOrder: (url: string) => ({ url }),
  loadOrderDone: (record: OrderRecord | null) => ({ record }),
  loadOrderFail: args('error'),
});

export const TagAction = actionGroup({
  loadTags: none,
  loadTagsDone: args('groups'),
  loadTagsFail: args('error'),
});

export const QrcodeAction = actionGroup({
  loadQRCodes: named('LOAD_QRCODES', none),
  loadQRCodesDone: named('LOAD_QRCODES_DONE', args('records')),
  loadQRCodesFail: named('LOAD_QRCODES_FAIL', args('error')),
});
