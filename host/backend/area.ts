import type { SampleUser, World } from './world.ts';

/** The data of a sample back-end, kept until the page is closed or the test ends. */
export interface Db {
  /** The shops, people and goods that all areas share. Handlers change them in place. */
  world: World;
  /** A table that belongs to one area. `seed` creates it when it is first read. */
  table<T>(name: string, seed: (world: World) => T): T;
}

export interface Call {
  /** The values of the `:names` in the path, decoded. */
  params: Record<string, string>;
  query: Record<string, string>;
  body: any;
  /** The signed-in user. */
  user: SampleUser;
  db: Db;
}

export type Handler = (call: Call) => unknown;

/** The handlers of an area by method and path: `'GET /shops/:id.json'`. */
export type Area = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, Handler>;

/** Ends a request with another status than 200. Status 0 means that no answer came. */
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
 * Refuses a request, with a message for the user and perhaps a code for the app. The real back-ends write refusals in
 * different forms. The length of the message picks one of them, so that the apps meet them all.
 */
export function refuse(status: number, message: string, code?: number | string): never {
  const forms = [{ status, code: status }, {}, { status }, { code: 'refused' }];
  const form = forms[message.length % forms.length];
  throw new Refusal(status, { ...form, ...(code !== undefined && { code }), message });
}

/**
 * The requested page of a list. The mini apps have several names for the page number and size, and for the rows:
 * some read `records`, others `items`.
 */
export function paged<T>(rows: T[], query: Record<string, string>) {
  const page = Number(query.page ?? query['page[index]'] ?? 1) || 1;
  const size = Number(query.limit ?? query['page[size]'] ?? query.size ?? 10) || 10;
  const records = rows.slice((page - 1) * size, page * size);
  return { records, items: records, total: rows.length, page, size };
}

/** Reads by which column and in which direction a request sorts its rows: `sort[sales]=desc`. */
export function requestedSort(query: Record<string, string>) {
  const [name, direction] = Object.entries(query).find(([key]) => key.startsWith('sort[')) ?? [];
  return { column: name?.slice('sort['.length, -1), direction };
}

/** Refuses a request for the data of another organisation. */
export function checkOrg(code: string | undefined, db: Db) {
  if (code !== db.world.org.code) refuse(403, '您没有该商户的权限');
}

/** Adds `checkOrg` to handlers whose paths have the organisation as ":org". */
export const withOrgCheck = (area: Area): Area =>
  Object.fromEntries(
    Object.entries(area).map(([key, handler]) => [
      key,
      (call: Call) => {
        checkOrg(call.params.org, call.db);
        return handler(call);
      },
    ]),
  );

/** Finds a shop by its id. A shop's manager may see only their own. */
export function checkShop(id: unknown, { user, db }: Call) {
  const isVisible = user.role !== 'region_shopowner' || String(user.staff.shop_id) === String(id);
  const shop = db.world.shops.find((one) => String(one.id) === String(id));
  return (isVisible && shop) || refuse(403, '您没有该门店的权限');
}
