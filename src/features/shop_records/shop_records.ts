import { put } from 'redux-saga/effects';
import type { Paging } from '#shell/common/page.ts';
import { actionGroup } from '#store/actions.ts';
import {
  type Answer,
  asReceived,
  figure,
  flag,
  type Id,
  id,
  page,
  record,
  required,
  rows,
  type Shape,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import type { SagaSteps } from '#store/listener.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { slice } from '#store/slices.ts';
import { buildShopPayload, parseShopProfile, type ShopProfile } from './shop_profile';

export interface OrgParams {
  org_code: string;
}

const listedShop = record({
  id: required(id),
  code: text,
  name: text,
  nickname: text,
  /** The shop sells online while it is "opened", and even while it is "resting". */
  buz_state: text,
  /** State of the aggregated payment: 0 applied for, 1 configured, 4 not configured. */
  state: figure,
  address: text,
  manager: record({ nick_name: text, phone: text }),
});
export type ListedShop = Answer<typeof listedShop>;

/** A person who can manage a shop. */
const managerCandidate = record({
  id: required(id),
  nick_name: text,
  phone: text,
  /** Staff number. */
  no: text,
  isSelected: flag,
});
export type ManagerCandidate = Answer<typeof managerCandidate>;

interface ShopFilter extends OrgParams {
  keywords?: string | null;
  /** Such as "opened,resting". By default, shops in every state are loaded. */
  buz_state?: string;
  without_virtual?: boolean;
  /** Loads all shops in one page. */
  isUnpaged?: boolean;
}

/** Receiving accounts stay as they came, because they are sent back. */
const accounts: Shape<unknown[]> = {
  read: (value) => (Array.isArray(value) ? value : undefined),
  whenMissing: () => undefined,
};
const getShops = endpoint<ShopFilter & Paging>(null, 'GET /retailers/{org_code}/shops.json', {
  query: ['page', 'limit', 'keywords', 'buz_state', 'without_virtual'],
}).answers(
  record({ records: required(rows(listedShop)), total: figure, update_account_info: accounts }),
);
const ALL = 99999;
const queryShops = ({ isUnpaged, limit, ...filter }: ShopFilter & Paging) =>
  getShops({ ...filter, limit: isUnpaged ? ALL : limit });
export const queryAllShops = async (filter: ShopFilter) =>
  (await getShops({ ...filter, page: 1, limit: ALL })).records;

const getShop = endpoint<OrgParams & { id: Id }>(
  null,
  'GET /retailers/{org_code}/shops/{id}.json',
).answers(asReceived<ShopProfile>({ id: required(id) }));
const queryManagers = endpoint<OrgParams & Paging & { keywords?: string | null }>(
  null,
  'GET /retailers/{org_code}/shop_managers.json',
  { query: ['page', 'limit', 'keywords'] },
).answers(page(managerCandidate));

interface ShopToSave extends OrgParams {
  shop: ShopProfile;
}
const body = ({ shop }: ShopToSave) => ({ shop: buildShopPayload(shop) });
const postShop = endpoint<ShopToSave>(null, 'POST /retailers/{org_code}/shops.json', { body });
const putShop = endpoint<ShopToSave & { id: Id }>(
  null,
  'PUT /retailers/{org_code}/shops/{id}.json',
  { body },
);

const putState = (state: 'close' | 'open') =>
  endpoint<{ id: Id }>(null, `PUT /shops/{id}/${state}.json`);

const AccountAction = actionGroup({ keepAccountInfo: (info?: unknown[]) => ({ info }) });
/**
 * The receiving accounts, which come with the list of shops. The back-end needs them again when a shop changes its
 * account.
 */
export const accountInfo = slice(
  AccountAction,
  { info: undefined as unknown[] | undefined },
  { KEEP_ACCOUNT_INFO: (_, { info }) => ({ info }) },
);
export const shops = loadsList('Shops', queryShops, {
  toast: '门店加载中...',
  *onSuccess({ update_account_info }): SagaSteps {
    yield put(AccountAction.keepAccountInfo(update_account_info));
  },
});
export const shopDetail = loadsRecord('ShopDetail', async (query: OrgParams & { id: Id }) =>
  parseShopProfile(await getShop(query)),
);
export const managers = loadsList('ManagerList', queryManagers, { toast: '店长加载中...' });

const failure = '请联系后台管理人员处理';
export const createShop = saves('createShop', postShop, {
  running: '正在创建...',
  failure,
  reloads: [shops],
});
export const editShop = saves('editShop', putShop, {
  running: '正在修改...',
  failure,
  reloads: [shops, shopDetail],
  becomes: ({ shop: { nickname, address } }) => ({ nickname, address }),
});

const sellingOptions = {
  running: '操作执行中...',
  success: '操作执行成功',
  failure: '执行失败，请联系后台管理人员处理',
  reloads: [shops],
};
/** Takes a shop out of the online sales. */
export const closeShop = saves('closeShop', putState('close'), {
  ...sellingOptions,
  becomes: () => ({ buz_state: 'closed' }),
});
/** Brings a shop back into the online sales. */
export const openShop = saves('openShop', putState('open'), {
  ...sellingOptions,
  becomes: () => ({ buz_state: 'opened' }),
});

/** Lists, creates and edits the shops of an organisation. */
export const shopRecordsPart: StorePart = {
  reducers: { accountInfo },
  parts: [shops, shopDetail, managers, createShop, editShop, closeShop, openShop],
};
