import type { StaffRecord } from '#shell/launch.ts';
import { actionGroup, args, fields, named } from '#store/actions.ts';
import { DashboardAction } from '../boss_home/boss_groups';

/** In whose name the lists are asked for. */
export type ListUser = Pick<StaffRecord, 'id' | 'org'>;

const none = () => ({});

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

export const TaskAction = actionGroup({
  loadTasks: none,
  loadTasksDone: args('data'),
  loadTasksFail: args('error'),
});

const RankAction = actionGroup({
  loadRank: args('rankType', 'rankRange', 'attentionMember'),
  loadRankDone: args('records'),
  loadRankFail: args('error'),
});

const AwardAction = actionGroup({
  loadAwardTypes: none,
  loadAwardTypesDone: args('result'),
  loadAwardTypesFail: args('error'),
  loadAwards: args('awardType', 'dateType'),
  loadAwardsDone: args('result'),
  loadAwardsFail: args('error'),
  refreshAwards: args('awardType', 'dateType'),
  refreshAwardsDone: args('result'),
  loadMoreAwards: args('awardType', 'dateType', 'page'),
  loadMoreAwardsDone: args('result'),
  resetAwards: none,
});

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
  setMemberFilters: args('memberFilter'),
  resetMemberFilters: none,
  loadMember: args('memberNo'),
  loadMemberDone: args('record', 'brands', 'viewConfig'),
  loadMemberFail: args('error'),
  loadMemberDetail: args('memberNo'),
  loadMemberDetailDone: args('detail'),
  loadMemberDetailFail: args('error'),
  clearMember: none,
  updateMember: args('member', 'before'),
  updateMemberDone: args('member', 'isOutdated'),
  loadRegularCustomerMembers: none,
  loadRegularCustomerMembersDone: args('records'),
  loadRegularCustomerMembersFail: args('error'),
  refreshRegularCustomerMembers: none,
  refreshRegularCustomerMembersDone: none,
  sendShortMsg: args('msg'),
});

const MemberLabelAction = actionGroup({
  loadMemberLabel: none,
  loadMemberLabelDone: args('data'),
  loadMemberLabelFail: args('error'),
});

/** A first load of the list ends like a refresh. */
const OrderListAction = actionGroup({
  loadOrders: list,
  loadOrdersFail: args('error'),
  refreshOrders: refreshed,
  refreshOrdersDone: args('result'),
  loadMoreOrders: nextPage,
  loadMoreOrdersDone: args('result'),
});

/** One order, which also opens where another list of orders stands. */
export const OneOrderAction = actionGroup({
  loadOrder: args('url'),
  loadOrderDone: args('record'),
  loadOrderFail: args('error'),
});

export const TagAction = actionGroup({
  loadTags: none,
  loadTagsDone: args('groups'),
  loadTagsFail: args('error'),
});

const NodeAction = actionGroup({
  loadNodes: none,
  loadNodesDone: args('apps'),
  loadNodesFail: args('error'),
});

const StatisticsAction = actionGroup({
  loadStatistics: args('dateType'),
  loadStatisticsDone: args('data'),
  loadStatisticsFail: args('error'),
});

const TutorialAction = actionGroup({
  loadTutorial: none,
  loadTutorialDone: args('data'),
  loadTutorialFail: args('error'),
});

const PlusConfigAction = actionGroup({
  loadPlusConfig: none,
  loadPlusConfigDone: args('config'),
  loadPlusConfigFail: args('error'),
});

const QrcodeAction = actionGroup({
  loadQRCodes: named('LOAD_QRCODES', none),
  loadQRCodesDone: named('LOAD_QRCODES_DONE', args('records')),
  loadQRCodesFail: named('LOAD_QRCODES_FAIL', args('error')),
});

const GuideAction = actionGroup({
  loadGuide: none,
  loadGuideDone: args('data'),
  loadGuideFail: args('error'),
});

const DistributionAction = actionGroup({
  loadDistribution: none,
  loadDistributionDone: args('data'),
  loadDistributionFail: args('error'),
});

const DistributionOrderAction = actionGroup({
  loadDistributionOrder: args('dateType'),
  loadDistributionOrderDone: args('result'),
  loadDistributionOrderFail: args('error'),
  refreshDistributionOrder: args('dateType'),
  refreshDistributionOrderDone: args('result'),
  loadMoreDistributionOrder: args('dateType', 'page'),
  loadMoreDistributionOrderDone: args('result'),
  resetDistributionOrder: none,
});

const DistributionProductAction = actionGroup({
  loadDistributionProduct: args('channelId'),
  loadDistributionProductDone: args('result'),
  loadDistributionProductFail: args('error'),
  refreshDistributionProduct: args('channelId'),
  refreshDistributionProductDone: args('result'),
  loadMoreDistributionProduct: args('channelId', 'page'),
  loadMoreDistributionProductDone: args('result'),
  resetDistributionProduct: none,
});

const ShareAction = actionGroup({
  loadShareContent: args('url'),
  loadShareContentDone: args('record'),
  loadShareContentFail: args('error'),
});

const PkTargetAction = actionGroup({
  loadPkTarget: args('shopId'),
  loadPkTargetDone: args('data'),
  loadPkTargetFail: args('error'),
});

export const AppraiseAction = actionGroup({
  loadAppraises: none,
  loadAppraisesDone: args('records', 'total'),
  loadAppraisesFail: args('error'),
  refreshAppraises: none,
  refreshAppraisesDone: args('records', 'total'),
  loadMoreAppraises: args('page'),
  loadMoreAppraisesDone: fields('records', 'total'),
});

const InterfaceConfigAction = actionGroup({
  loadInterfaceConfig: none,
  loadInterfaceConfigDone: fields('result'),
  loadInterfaceConfigFail: fields('error'),
});

export const GuideStoreActions = {
  DashboardAction,
  TaskAction,
  RankAction,
  AwardAction,
  MemberAction,
  MemberLabelAction,
  OrderAction: { ...OrderListAction, ...OneOrderAction },
  TagAction,
  NodeAction,
  StatisticsAction,
  TutorialAction,
  PlusConfigAction,
  QrcodeAction,
  GuideAction,
  DistributionAction,
  DistributionOrderAction,
  DistributionProductAction,
  ShareAction,
  PkTargetAction,
  AppraiseAction,
  InterfaceConfigAction,
};
