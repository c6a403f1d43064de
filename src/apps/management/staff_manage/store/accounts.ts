import { staffs } from '#features/staff_records/staff_records.ts';
import type { Paging } from '#shell/common/page.ts';
import type { RequestError } from '#shell/services/http.ts';
import {
  type Answer,
  asReceived,
  flag,
  type Id,
  id,
  page,
  readValue,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

export interface StaffRole {
  role_type: 'front' | 'backend';
  role_code: string;
  /** Codes of the shops that a "front" role is tied to. The back-end leaves them out if the role covers all shops. */
  shops?: string[];
}

/** Kept as received, because saving sends the whole account back. */
export interface StaffAccount {
  nick_name: string;
  no: string;
  phone: string;
  auth_backend_roles: StaffRole[];
}

const roleChoices = required(rows(record({ code: required(text), name: text })));
const roleCatalogue = record({ front: roleChoices, backend: roleChoices });
export type RoleCatalogue = Answer<typeof roleCatalogue>;

const shopChoice = record({
  code: required(text),
  nickname: text,
  name: text,
  /** Id of the manager's account. */
  manager_id: id,
});
export type ShopChoice = Answer<typeof shopChoice>;

/** A guide in the retailer's ERP system. */
const erpGuide = record({
  guider_name: text,
  guider_code: text,
  shop_name: text,
  /** Whether the guide already has an account. */
  exist: flag,
});
export type ErpGuide = Answer<typeof erpGuide>;

const getStaff = endpoint<{ id: Id }>(null, 'GET /staffs/{id}.json').answers(
  asReceived<StaffAccount>({
    nick_name: required(text),
    // Saving takes away all roles that the request doesn't contain, so the form needs the complete list.
    auth_backend_roles: required(rows(asReceived<StaffRole>())),
  }),
);
interface Search extends Paging {
  keywords?: string | null;
}
const searchQuery = ({ page, limit, keywords }: Search) => ({
  page,
  limit,
  keywords: keywords || undefined,
});
const queryShopChoices = endpoint<Search>(null, 'GET /shops/shop_choice.json', {
  query: (search) => ({ ...searchQuery(search), without_virtual: true }),
}).answers(page(shopChoice));
const queryErpGuides = endpoint(null, 'GET /staffs/query_dw_guides.json', {
  query: searchQuery,
}).answers(page(erpGuide));

export const staffDetail = loadsRecord('StaffDetail', getStaff);
export const roles = loadsRecord(
  'Roles',
  endpoint<object>(null, 'GET /staffs/roles.json').answers(roleCatalogue),
  { empty: { front: [], backend: [] } },
);
/** The shops that a role can be tied to, searched page by page. */
export const shopChoices = loadsList('ShopList', queryShopChoices);
/** All shops that a role can be tied to. */
export const allShopChoices = loadsRecord(
  'AllShops',
  async (_: object) => (await queryShopChoices({ page: 1, limit: 9999 })).records,
  { empty: [] },
);
export const erpGuides = loadsList('StaffList', queryErpGuides, { toast: '加载中...' });

interface StaffToSave {
  staff: StaffAccount & { user_id?: Id };
}

/** Converts the roles: the back-end sends them as a list, and expects them grouped by type. */
const body = ({ staff: { auth_backend_roles: roles, ...account } }: StaffToSave) => ({
  staff: {
    ...account,
    auth_backend_roles: {
      backend: roles.filter(({ role_type }) => role_type !== 'front').map((role) => role.role_code),
      front: roles
        .filter(({ role_type }) => role_type === 'front')
        .map(({ role_code, shops = [] }) => ({ role_code, shops })),
    },
  },
});

/** Returns the accounts with the same staff number or phone, if the request was refused because of them. */
export const conflictsOf = ({ success, staff }: RequestError): StaffAccount[] | undefined =>
  success === false ? readValue(rows(asReceived<StaffAccount>()), staff) : undefined;

const failure = '请联系后台管理人员处理';
const isConflict = (error: RequestError) => !!conflictsOf(error);
export const createStaff = saves(
  'createStaff',
  endpoint<StaffToSave>(null, 'POST /staffs.json', { body }).answers(
    record({ success: required(flag) }),
  ),
  { running: '正在创建...', failure, isHandled: isConflict, reloads: [staffs] },
);
export const editStaff = saves(
  'editStaff',
  endpoint<StaffToSave & { id: Id }>(null, 'PUT /staffs/{id}.json', { body }),
  { running: '正在修改...', failure, isHandled: isConflict, reloads: [staffs, staffDetail] },
);

/** A single account, with the roles, shops and guides that its form offers. */
export const accountsPart: StorePart = {
  parts: [staffDetail, roles, shopChoices, allShopChoices, erpGuides, createStaff, editStaff],
};
