import { queryStaffs, staffs } from '#features/staff_records/staff_records.ts';
import type { Paging } from '#shell/common/page.ts';
import type { RequestError } from '#shell/services/http.ts';
import {
  type Answer,
  asIs,
  flag,
  type Id,
  id,
  isSameId,
  needed,
  page,
  record,
  rows,
  text,
  told,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { createsOnce } from '#store/creates_once.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { isSame, sendMerged } from '#store/old_merged.ts';
import { throwUnsent } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';
import { SHOP_MANAGER, shopsOf, staffFault } from './staff_checks';

/** Of a staff member. One of the shop counter ("front") is tied to shops, without `shops` to all of them. */
export interface StaffRole {
  role_type: 'front' | 'backend';
  role_code: string;
  shops?: string[];
}

/** It is sent back whole, and so stays as it came. */
export interface StaffAccount {
  nick_name: string;
  no: string;
  phone: string;
  auth_backend_roles: StaffRole[];
  shops?: { nickname: string }[];
}

const roleList = needed(rows(record({ code: needed(text), name: text })));
const roleCatalogue = record({ front: roleList, backend: roleList });
export type RoleCatalogue = Answer<typeof roleCatalogue>;

const shopChoice = record({
  code: needed(text),
  nickname: text,
  name: text,
  /** The account that manages the shop. */
  manager_id: id,
});
export type ShopChoice = Answer<typeof shopChoice>;

/** Somebody whom the retailer's ERP system knows as a guide. */
const erpGuide = record({
  guider_name: text,
  guider_code: text,
  shop_name: text,
  /** There is an account already. */
  exist: flag,
});
export type ErpGuide = Answer<typeof erpGuide>;

export const getStaff = endpoint<{ id: Id }>(null, 'GET /staffs/{id}.json').answers(
  asIs<StaffAccount>({
    nick_name: needed(text),
    // The form sends back all roles: those that are missing would be taken away.
    auth_backend_roles: needed(rows(asIs<StaffRole>())),
  }),
);
interface Search extends Paging {
  keywords?: string | null;
}
const choices = ({ page, limit, keywords }: Search) => ({
  page,
  limit,
  keywords: keywords || undefined,
});
const queryShopChoices = endpoint<Search>(null, 'GET /shops/shop_choice.json', {
  query: (search) => ({ ...choices(search), without_virtual: true }),
}).answers(page(shopChoice));
const queryErpGuides = endpoint(null, 'GET /staffs/query_dw_guides.json', {
  query: choices,
}).answers(page(erpGuide));

export const staffDetail = loadsRecord('StaffDetail', getStaff);
export const roles = loadsRecord(
  'Roles',
  endpoint<object>(null, 'GET /staffs/roles.json').answers(roleCatalogue),
  { empty: { front: [], backend: [] } },
);
/** The shops that a role can be tied to, searched page by page. */
export const shopChoices = loadsList('ShopList', queryShopChoices);
const queryAllChoices = async (_: object) =>
  (await queryShopChoices({ page: 1, limit: 9999 })).records;
/** All of them. */
export const allShopChoices = loadsRecord('AllShops', queryAllChoices, { empty: [] });
export const erpGuides = loadsList('StaffList', queryErpGuides);

interface SavedStaff {
  staff: StaffAccount & { user_id?: Id };
}

/** The back-end takes the roles in another form than it gives them. */
const body = ({ staff: { auth_backend_roles: roles, ...account } }: SavedStaff) => ({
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

interface SavedWith extends SavedStaff {
  /** Of a shop, as the user has seen him and agreed to replace him. A function, for he is no part of what was typed. */
  managerOf: (code: string) => Id | undefined;
}

/** Replaces no manager whom somebody else has just given a shop. */
async function checkManagers({ staff, managerOf }: SavedWith) {
  const own = shopsOf(staff.auth_backend_roles, SHOP_MANAGER);
  if (!own.length) return;
  const present = await queryAllChoices({}).catch(throwUnsent);
  const changed = present.filter(
    ({ code, manager_id }) =>
      own.includes(code) &&
      manager_id &&
      !isSameId(manager_id, staff.user_id) &&
      !isSameId(manager_id, managerOf(code)),
  );
  if (!changed.length) return;
  const names = changed.map(({ nickname }) => nickname).join('、');
  const message = `${names}刚刚换了店长，您填写的还没有保存，请重新打开核对`;
  throw { message, isOutdated: true };
}

/** The accounts that have the number or the phone already, if that is why it was refused. */
export const conflictsOf = ({ success, staff }: RequestError): StaffAccount[] | undefined =>
  success === false ? told(rows(asIs<StaffAccount>()), staff) : undefined;

const postStaff = endpoint<SavedStaff>(null, 'POST /staffs.json', { body }).answers(
  record({ success: needed(flag) }),
);
const editAccount = endpoint<SavedStaff & { id: Id }>(null, 'PUT /staffs/{id}.json', { body });

/** Only what the form has changed: somebody else may have taken a right away meanwhile. */
const changeAccount = ({
  before,
  staff,
  id,
  managerOf,
}: SavedWith & { id: Id; before: StaffAccount }) =>
  sendMerged({
    before,
    mine: staff,
    read: async () => ({ ...(await getStaff({ id })), user_id: id }),
    async send(merged) {
      await checkManagers({ staff: merged, managerOf });
      return editAccount({ id, staff: merged });
    },
    // Two people may have taken away one shop each. A role without any would be for all of them.
    faultOf: staffFault,
    idOf: ({ role_code }) => role_code,
    names: { nick_name: '姓名', auth_backend_roles: '岗位' },
  });

/** Every role with its shops, however they are ordered. */
const rightsOf = (roles: StaffRole[]) =>
  roles
    .map(({ role_type, role_code, shops = [] }) =>
      role_type === 'front' ? `${role_code}:${[...shops].sort()}` : role_code,
    )
    .sort()
    .join(';');

/** What tells an account from another. */
const marksOf = ({ no, phone, nick_name, auth_backend_roles }: StaffAccount) => ({
  no,
  phone,
  nick_name,
  rights: rightsOf(auth_backend_roles),
});

const staffText = ({ no, phone, nick_name }: Pick<StaffAccount, 'no' | 'phone' | 'nick_name'>) =>
  `${nick_name}，工号${no}，手机号${phone}`;

const addAccount = createsOnce({
  name: 'new_staff',
  async send(request: SavedWith) {
    await checkManagers(request);
    return postStaff(request);
  },
  async list({ no, phone }: ReturnType<typeof marksOf>) {
    const found = await queryStaffs({ keywords: no, page: 1, limit: 9999 });
    const alike = found.records.filter((one) => one.no === no && one.phone === phone);
    return Promise.all(
      alike.map(async (row) => ({
        ...row,
        rights: rightsOf((await getStaff(row)).auth_backend_roles),
      })),
    );
  },
  // A colleague may have added the same person with other rights.
  isOnly: ({ nick_name, rights }, sent) =>
    isSame(nick_name, sent.nick_name) && rights === sent.rights,
  nameOf: ({ auth_backend_roles: roles, shops, ...staff }) =>
    [
      staffText(staff),
      `岗位：${roles.map(({ name }) => name).join('、')}`,
      shops.length > 0 && `门店：${shops.join('、')}`,
    ]
      .filter(Boolean)
      .join('，'),
  nameNew: ({ staff }) => staffText(staff),
  keep: ({ staff }) => marksOf(staff),
  edit: (request, { staff }) => changeAccount({ ...request, before: staff }),
});

const failure = '请联系后台管理人员处理';
const isConflict = (error: RequestError) => !!conflictsOf(error);
export const createStaff = saves('createStaff', addAccount, {
  running: '正在创建...',
  failure,
  refused: isConflict,
  renews: [staffs],
});
export const editStaff = saves('editStaff', changeAccount, {
  running: '正在修改...',
  failure,
  refused: isConflict,
  renews: [staffs, staffDetail],
});

/** One account, and what its form needs. */
export const accountsPart: StorePart = {
  parts: [staffDetail, roles, shopChoices, allShopChoices, erpGuides, createStaff, editStaff],
};
