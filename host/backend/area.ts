import type { SampleUser, World } from './world.ts';

/** What the back-end remembers while the page (or the check) lives. */
export interface Db {
  /** The sample world; areas change it like any table. */
  world: World;
  /** A table of one area's own: seeded at its first use, kept from then on. */
  table<T>(name: string, seed: (world: World) => T): T;
}

export interface Call {
  /** Values of the path's `:names`, decoded. */
  params: Record<string, string>;
  query: Record<string, string>;
  body: any;
  /** Who is signed in. */
  user: SampleUser;
  db: Db;
}

export type Handler = (call: Call) => unknown;

/** Handlers by method and path: `'GET /shops/:id.json'`. */
export type Area = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, Handler>;

export class Refusal extends Error {
  readonly status: number;
  readonly body: unknown;
  constructor(status: number, body: unknown) {
    super(String(status));
    this.status = status;
    this.body = body;
  }
}

/**
 * Refuses the request as a back-end does, with a message for the user. Only half of the back-end's parts write the
 * status into the record; some name the reason in a word.
 */
export function refuse(status: number, message: string, code?: number | string): never {
  const coded = code === undefined ? {} : { code };
  const records = [{ status, code: status }, {}, { status }, { code: 'refused' }];
  throw new Refusal(status, { ...records[message.length % records.length], ...coded, message });
}

/** The asked page of the rows; every paging form of the mini apps is understood. */
export function paged<T>(rows: T[], query: Record<string, string>) {
  const page = Number(query.page ?? query['page[index]'] ?? 1) || 1;
  const size = Number(query.limit ?? query['page[size]'] ?? query.size ?? 10) || 10;
  const records = rows.slice((page - 1) * size, page * size);
  return { records, items: records, total: rows.length, page, size };
}

/** Refuses data of another organisation than the signed-in user's. */
export function checkOrg(code: string | undefined, db: Db) {
  if (code !== db.world.org.code) refuse(403, '您没有该商户的权限');
}

/** Handlers whose paths name the organisation as ":org"; they refuse another than the signed-in user's. */
export const ofOwnOrg = (area: Area): Area =>
  Object.fromEntries(
    Object.entries(area).map(([key, handler]) => [
      key,
      (call: Call) => {
        checkOrg(call.params.org, call.db);
        return handler(call);
      },
    ]),
  );

/** The shop with this id; refuses one that the signed-in user doesn't manage. */
export function checkShop(id: unknown, { user, db }: Call) {
  const isOwn = user.role !== 'region_shopowner' || String(user.staff.shop_id) === String(id);
  const shop = db.world.shops.find((one) => String(one.id) === String(id));
  return (isOwn && shop) || refuse(403, '您没有该门店的权限');
}
