import type { Area, Db } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { createPastSales } from '../contests.ts';
import { changeManager, managedShop, managedShops, publish } from '../managed_shops.ts';
import { type RoleCode, roles, type Staff, type World } from '../world.ts';

/** The roles of people who work in shops. The others work in the office. */
const frontRoles: RoleCode[] = ['region_shopowner', 'shopping_consultant', 'region_cashier'];
const isFront = (role: RoleCode) => frontRoles.includes(role);
const roleRecord = (code: RoleCode) => ({ code, name: roles[code] });

const formerNames = ['沈秋月', '方立新', '龚小燕'];
function createFormerStaff({ staff, shops }: World): Staff[] {
  const cashier = staff.find(({ roles }) => roles.includes('region_cashier'))!;
  return formerNames.map((name, index) => ({
    ...cashier,
    id: 480 + index,
    tl_id: 70480 + index,
    no: `N${480 + index}`,
    name,
    nick_name: name,
    phone: `1390571048${index}`,
    shop_id: shops[index]!.id,
  }));
}

/** Facts about the staff that only this file uses. */
const accountDataOf = (db: Db) =>
  db.table('staff_accounts', (world) => {
    const former = createFormerStaff(world);
    return {
      former,
      /** Ids of the people who can't sign in. */
      disabled: new Set(former.map(({ id }) => id)),
      /** The codes of the shops that were chosen for a person's role, by keys such as "504 region_cashier". */
      shops: {} as Record<string, string[]>,
    };
  });

/** The present and the former staff. */
export const accountsOf = (db: Db) => [...db.world.staff, ...accountDataOf(db).former];

const accountOf = (db: Db, id: unknown) =>
  accountsOf(db).find((one) => String(one.id) === String(id)) ?? refuse(404, '员工不存在');

/**
 * The codes of the shops that a person's role is tied to. Undefined if the role covers all shops, as for a shop manager
 * to whom no shop was assigned.
 */
function tiedShops(db: Db, person: Staff, role: RoleCode): string[] | undefined {
  const shops = managedShops(db);
  if (role === 'region_shopowner') {
    const managed = shops.filter(({ manager_id }) => manager_id === person.id);
    return managed.length ? managed.map(({ code }) => code) : undefined;
  }
  const chosen = accountDataOf(db).shops[`${person.id} ${role}`];
  return chosen ?? shops.filter(({ id }) => id === person.shop_id).map(({ code }) => code);
}

function namesOfTiedShops(db: Db, person: Staff) {
  const codes = person.roles.filter(isFront).flatMap((role) => tiedShops(db, person, role) ?? []);
  return managedShops(db)
    .filter(({ code }) => codes.includes(code))
    .map(({ nickname }) => nickname);
}

/** Some people have an account but have never signed in. */
const hasSignedIn = ({ id }: Staff) => id % 9 !== 0;

const personFields = ({ id, nick_name, no, phone }: Staff) => ({ id, nick_name, no, phone });

/** Other people with the same number or phone. */
const clashesOf = (db: Db, { no, phone }: Staff, id?: number) =>
  accountsOf(db)
    .filter((one) => one.id !== id && (one.no === no || one.phone === phone))
    .map(personFields);

interface SavedRoles {
  backend: RoleCode[];
  front: { role_code: RoleCode; shops: string[] }[];
}

/** Changes a person, the shops that the person manages, and the shop where the person works. */
function save(db: Db, person: Staff, { nick_name, no, phone, auth_backend_roles }: any) {
  const { backend, front }: SavedRoles = auth_backend_roles;
  // Past sales are created before the change, so that they stay with the former shop.
  createPastSales(db);
  Object.assign(person, { nick_name, name: nick_name, no, phone });
  person.roles = [...backend, ...front.map(({ role_code }) => role_code)];
  const managed = front.find(({ role_code }) => role_code === 'region_shopowner')?.shops ?? [];
  for (const shop of managedShops(db)) {
    const isManaged = managed.includes(shop.code);
    if (isManaged && shop.manager_id !== person.id) changeManager(db, shop, person);
    if (!isManaged && shop.manager_id === person.id) changeManager(db, shop);
  }
  for (const { role_code, shops } of front) {
    accountDataOf(db).shops[`${person.id} ${role_code}`] = shops;
  }
  // A person who no longer has a role in their present shop moves to the first chosen one.
  const presentShop = managedShop(db, person.shop_id);
  const staysInShop = front.some(({ shops }) => shops.includes(presentShop.code));
  const chosenShop = managedShops(db).find(({ code }) => front[0]?.shops.includes(code));
  if (chosenShop && !staysInShop) person.shop_id = chosenShop.id;
  const { guides } = db.world;
  if (person.roles.includes('shopping_consultant') && !guides.includes(person)) guides.push(person);
  // A new shop is added to `world.shops` only once it has a guide.
  publish(db, managedShop(db, person.shop_id));
}

export const disableAccount = (db: Db, { id }: Staff) => void accountDataOf(db).disabled.add(id);

/** The accounts of a retailer's staff, with their roles and shops. */
export const staffManage: Area = {
  'GET /staffs/roles.json': () => {
    const codes = Object.keys(roles) as RoleCode[];
    return {
      front: frontRoles.map(roleRecord),
      backend: codes.filter((code) => !isFront(code)).map(roleRecord),
    };
  },
  'GET /staffs/index_with_roles.json': ({ query, db }) => {
    const { disabled } = accountDataOf(db);
    const { keywords = '', role, status, login_state } = query;
    const matches = accountsOf(db).filter(
      (one) =>
        (!status || (status === 'active') !== disabled.has(one.id)) &&
        (!role || one.roles.includes(role as RoleCode)) &&
        (!login_state || (login_state === 'finished') === hasSignedIn(one)) &&
        [one.nick_name, one.no, one.phone].some((text) => text.includes(keywords)),
    );
    return paged(
      matches.map((one) => ({
        ...personFields(one),
        status: disabled.has(one.id) ? 'unactive' : 'active',
        auth_backend_roles: one.roles.map(roleRecord),
        shops: namesOfTiedShops(db, one),
      })),
      query,
    );
  },
  'GET /staffs/:id.json': ({ params, db }) => {
    const person = accountOf(db, params.id);
    return {
      ...personFields(person),
      shops: namesOfTiedShops(db, person).map((nickname) => ({ nickname })),
      auth_backend_roles: person.roles.map((role) =>
        isFront(role)
          ? { role_type: 'front', role_code: role, shops: tiedShops(db, person, role) }
          : { role_type: 'backend', role_code: role },
      ),
    };
  },
  'POST /staffs.json': ({ body, db }) => {
    const clashes = clashesOf(db, body.staff);
    if (clashes.length) return { success: false, staff: clashes };
    const { staff, shops } = db.world;
    const { nick_name, no, phone } = body.staff;
    const id = Math.max(...accountsOf(db).map((one) => one.id)) + 1;
    const person: Staff = {
      id,
      tl_id: id + 70000,
      no,
      name: nick_name,
      nick_name,
      phone,
      roles: [],
      // People without a role in a shop belong to the first one.
      shop_id: shops[0]!.id,
      avatar: `face-${id}`,
    };
    save(db, person, body.staff);
    staff.push(person);
    return { success: true };
  },
  'PUT /staffs/:id.json': ({ params, body, db }) => {
    const person = accountOf(db, params.id);
    const clashes = clashesOf(db, body.staff, person.id);
    if (clashes.length) return { success: false, staff: clashes };
    save(db, person, body.staff);
    return { success: true };
  },
  'PUT /staffs/:id/disable.json': ({ params, user, db }) => {
    const person = accountOf(db, params.id);
    if (person.id === user.staff.id) refuse(422, '不能禁用正在使用的账号');
    if (person.roles.includes('shopping_consultant')) refuse(422, '请先在导购管理中办理离职');
    disableAccount(db, person);
    return { success: true };
  },
  'PUT /staffs/:id/enable.json': ({ params, db }) => {
    const accountData = accountDataOf(db);
    const person = accountOf(db, params.id);
    accountData.disabled.delete(person.id);
    if (accountData.former.includes(person)) {
      accountData.former = accountData.former.filter((one) => one !== person);
      db.world.staff.push(person);
    }
    return { success: true };
  },

  'GET /shops/shop_choice.json': ({ query, db }) => {
    const { keywords = '' } = query;
    const matches = managedShops(db).filter(
      ({ buz_state, nickname, code }) =>
        buz_state !== 'closed' && [nickname, code].some((text) => text.includes(keywords)),
    );
    return paged(
      matches.map(({ code, nickname, name, manager_id }) => ({ code, nickname, name, manager_id })),
      query,
    );
  },
  /** The guides in the cash desks' software. Some have no account here yet. */
  'GET /staffs/query_dw_guides.json': ({ query, db }) => {
    const { staff, guides, shops } = db.world;
    const { keywords = '' } = query;
    const withoutAccount = ['余晓月', '梁可欣', '冯佳怡', '范小雨'].map((name, index) => ({
      guider_name: name,
      guider_code: `N${901 + index}`,
      shop_name: index === 3 ? undefined : shops[index * 2]!.nickname,
    }));
    const employed = guides.map(({ name, no, shop_id }) => ({
      guider_name: name,
      guider_code: no,
      shop_name: shops.find(({ id }) => id === shop_id)?.nickname,
    }));
    const matches = [...withoutAccount, ...employed].filter(
      ({ guider_name, guider_code }) =>
        guider_name.includes(keywords) || guider_code.includes(keywords),
    );
    return paged(
      matches.map((guide) => ({
        ...guide,
        exist: staff.some(({ no }) => no === guide.guider_code),
      })),
      query,
    );
  },
};
