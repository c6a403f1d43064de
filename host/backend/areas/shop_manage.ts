/*
 * Answers the office's requests about its shops: listing them, creating, editing, opening and
 * closing them, and linking a receiving account. The handlers find a shop through `managedShops`
 * or `managedShop` and change that object in place. The shop form goes through `save` and a new
 * state through `changeState`, and both end with `publish`. Reads join the shop with its manager
 * and account afresh, so a shop holds just their ids. The three routes with `/shops/:id/` and no
 * retailer in the path stand outside `withOrgCheck`.
 */
import type { Area, Db } from '../area.ts';
import { paged, refuse, withOrgCheck } from '../area.ts';
import {
  changeManager,
  type ManagedShop,
  managedShop,
  managedShops,
  PaymentStates,
  publish,
  receivingAccounts,
} from '../managed_shops.ts';

/**
 * Without keywords the search text is empty, which any text contains, so nothing is filtered out.
 * A null field counts as empty text, not as the word "null".
 */
const includes = (texts: unknown[], keywords = '') =>
  texts.some((text) => String(text ?? '').includes(keywords));

/** The account of each shop. A request that changes one has to send this list, to show that it is up to date. */
const accountInfo = (db: Db) => managedShops(db).map(({ id, account_id }) => [id, account_id]);

/**
 * The whole payment text is encoded, colons included: code S106 at desk 1 gives `pay%3AS106%3A1`.
 */
const codeAddress = ({ code }: ManagedShop, desk: number) =>
  `https://content.sample.test/org/demo/qrcode.png?text=${encodeURIComponent(`pay:${code}:${desk}`)}`;

function profileOf(db: Db, shop: ManagedShop) {
  // Taking the two ids out here keeps them out of the answer, which has the manager's details and
  // the account's name instead.
  const { manager_id, account_id, ...profile } = shop;
  const manager = db.world.staff.find(({ id }) => id === manager_id);
  const account = receivingAccounts(db.world).find(({ id }) => id === account_id);
  // The first shop has two cash desks.
  const desks = shop.id === 101 ? [1, 2] : [1];
  // A shop without an account gets a null merchant name and no payment codes.
  return {
    ...profile,
    manager: manager && {
      id: manager.id,
      nick_name: manager.nick_name,
      phone: manager.phone,
    },
    merchant_name: account?.name ?? null,
    payment_codes: account
      ? desks.map((desk) => ({ velora_image_url: codeAddress(shop, desk) }))
      : [],
  };
}

/** Saves the fields of the shop form. */
function save(db: Db, shop: ManagedShop, body: any) {
  // A missing body or shop ends in the refusal below, so `body.shop` can be read without a check
  // after it.
  const { nickname, buz_type, floor_size, address, manager_id, bus_hours } = body?.shop ?? {};
  if (!nickname) refuse(422, '请填写门店简称');
  // The shop itself is skipped, so that it can be saved under its present name. A new shop isn't
  // in the list yet and is compared with all others.
  if (managedShops(db).some((one) => one !== shop && one.nickname === nickname)) {
    refuse(422, `已经有名为“${nickname}”的门店`);
  }
  const { province_id, city_id, area_id, province_name, city_name, area_name } = body.shop;
  Object.assign(shop, { nickname, buz_type, address, bus_hours, floor_size: Number(floor_size) });
  Object.assign(shop, { province_id, city_id, area_id, province_name, city_name, area_name });
  // An id that matches nobody passes undefined, which is also how the staff accounts take a shop
  // away from its manager.
  if (manager_id !== shop.manager_id) {
    changeManager(
      db,
      shop,
      db.world.staff.find(({ id }) => id === manager_id),
    );
  }
  // Comes last, when the shop has its new fields and manager.
  publish(db, shop);
}

/**
 * Doesn't look at the former state. A caller that has to rule one out, as the `operations` route
 * does with `closing`, checks it before the call.
 */
function changeState(db: Db, shop: ManagedShop, buz_state: string) {
  shop.buz_state = buz_state;
  publish(db, shop);
  return { success: true };
}

/** How a retailer's office manages the shops. */
export const shopManage: Area = {
  ...withOrgCheck({
    'GET /retailers/:org/shops.json': ({ query, db }) => {
      // Several states can be given with commas between them, and a shop needs to match one.
      const states = query.buz_state?.split(',');
      const shops = managedShops(db).filter(
        (shop) =>
          (!states || states.includes(shop.buz_state)) &&
          includes([shop.nickname, shop.name, shop.code], query.keywords),
      );
      // The account list covers all shops, not just the filtered page, because the request that
      // links an account is compared with the full list.
      return {
        ...paged(
          shops.map((shop) => profileOf(db, shop)),
          query,
        ),
        update_account_info: accountInfo(db),
      };
    },
    'GET /retailers/:org/shops/:id.json': ({ params, db }) =>
      profileOf(db, managedShop(db, params.id)),
    'POST /retailers/:org/shops.json': ({ body, db }) => {
      const shops = managedShops(db);
      // One above the highest id: after 105 comes 106, with the code S106. This and the template
      // below need at least one existing shop.
      const id = Math.max(...shops.map((shop) => shop.id)) + 1;
      const { org, districts } = db.world;
      const shop = {
        // Placeholders, which `save` replaces with the fields of the form.
        ...shops[0]!,
        id,
        code: `S${id}`,
        name: body?.shop?.nickname,
        district_code: districts[0]!.code,
        district_name: districts[0]!.name,
        phone: org.phone,
        buz_state: 'preparing',
        state: PaymentStates.notConfigured,
        manager_id: null,
        account_id: null,
      };
      // Saving comes before adding, so a refused form leaves no half-filled shop in the list.
      save(db, shop, body);
      shops.push(shop);
      return { success: true };
    },
    'PUT /retailers/:org/shops/:id.json': ({ params, body, db }) => {
      save(db, managedShop(db, params.id), body);
      return { success: true };
    },
    'POST /retailers/:org/shops/:id/operations.json': ({ params, body, db }) => {
      if (body?.action !== 'open') refuse(422, '不支持该操作');
      const shop = managedShop(db, params.id);
      if (shop.buz_state === 'closing') refuse(422, '门店正在闭店结算，结算完成后才能重新开店');
      return changeState(db, shop, 'opened');
    },

    'GET /retailers/:org/shop_managers.json': ({ query, db }) => {
      const managers = db.world.staff.filter(
        ({ nick_name, phone, no, roles }) =>
          roles.some((role) => ['region_shopowner', 'shopping_consultant'].includes(role)) &&
          includes([nick_name, phone, no], query.keywords),
      );
      return paged(
        managers.map(({ id, nick_name, phone, no }) => ({ id, nick_name, phone, no })),
        query,
      );
    },
    'GET /retailers/:org/receiving_accounts.json': ({ query, db }) =>
      paged(receivingAccounts(db.world), query),
    /** Licences in use come first, then free ones. */
    'GET /retailers/:org/licences.json': ({ db }) => ({
      records: [
        ...managedShops(db).map(({ name }) => name),
        ...['拱宸店', '下沙店', '闲林店'].map((name) => db.world.org.short_name + name),
      ]
        .filter((name, index, all) => all.indexOf(name) === index)
        .map((enterprise_name) => ({ enterprise_name })),
    }),
  }),

  'PUT /shops/:id/close.json': ({ params, db }) =>
    changeState(db, managedShop(db, params.id), 'closed'),
  'PUT /shops/:id/open.json': ({ params, db }) =>
    changeState(db, managedShop(db, params.id), 'opened'),
  'PUT /shops/:id/receiving_account.json': ({ params, body, db }) => {
    const shop = managedShop(db, params.id);
    // Compared as text, so the list has to come back in the order in which it was sent. If another
    // user links an account to any shop in between, the texts differ and the request is refused. A
    // missing body is refused here too.
    if (JSON.stringify(body?.update_account_info) !== JSON.stringify(accountInfo(db))) {
      refuse(409, '收款账户已有变动，请刷新后重试');
    }
    const account = receivingAccounts(db.world).find(({ id }) => id === body.id);
    // An unknown id leaves `account` undefined, which fails the first comparison, so it gets the
    // same refusal as a disabled account.
    if (account?.enabled_status !== 'ENABLED' || account.state !== 1) {
      refuse(422, '该账户暂不可用');
    }
    // The account and the payment state change together, so that a shop with an account doesn't
    // still count as not configured.
    Object.assign(shop, { account_id: account.id, state: PaymentStates.configured });
    return { success: true };
  },
};
