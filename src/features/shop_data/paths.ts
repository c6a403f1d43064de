import type { Untyped } from '#shell/common/untyped.ts';
import { endpoint } from '#store/endpoint.ts';
import { ShopDataConstants } from './constants';
import { monthOf, parseDateRange } from './date_ranges';
import type { LatestSalesTime } from './records';
import type { ScopeQuery } from './shop_data_actions';

/** A request of the store: it gets the action that asks. */
export type Ask<Answer = Untyped> = (asked: Untyped) => Promise<Answer>;
type Query = (asked: Untyped) => object;

/** Paths may name the month that a range of dates stands for. */
const withMonth = (asked: Untyped) => ({ month: monthOf(asked.dateRange), ...asked });

const ask = (path: string, needs?: 'list' | string[], query?: Query): Ask => {
  const send = endpoint(null, `GET ${path}`, { query, needs });
  return (asked) => send(withMonth(asked));
};
export const list = (path: string, query?: Query): Ask => ask(path, 'list', query);
/** An answer whose entries mean something by their places, so that gaps stay. */
export const places = (path: string, query?: Query): Ask => ask(path, undefined, query);
export const record = (path: string, query?: Query): Ask => whole(ask(path, [], query));

/** The answered record without its empty fields, and without the gaps in its lists. */
export const whole =
  (ask: Ask): Ask =>
  async (asked) =>
    Object.fromEntries(
      Object.entries(await ask(asked))
        .filter(([, value]) => value != null)
        .map(([name, value]) => [
          name,
          Array.isArray(value) ? value.filter((row) => row != null) : value,
        ]),
    );

export const isGlobal = ({ scopeType }: ScopeQuery) => scopeType === ShopDataConstants.GLOBAL;

/** The one request in a district's scope, the other in a shop's. */
export const either =
  (ofDistrict: Ask, ofShop: Ask): Ask =>
  (asked) =>
    isGlobal(asked) ? ofDistrict(asked) : ofShop(asked);

export const ofDistrict = ({ districtCode }: ScopeQuery) => ({ district: districtCode ?? '' });

/** Of the shop, or without one of the district. */
const ofShopOrDistrict = (asked: ScopeQuery) =>
  asked.shopCode ? { shop_codes: asked.shopCode } : ofDistrict(asked);

type Send = typeof list;

/** What a district has under the company's paths, and a shop under its own. */
export const scoped = (send: Send, path: string, query: Query = () => ({})): Ask =>
  either(
    send(`/super_data/global/${path}`, (asked) => ({ ...query(asked), ...ofDistrict(asked) })),
    send(`/super_data/shops/{shopCode}/${path}`, query),
  );

/** What both have under the company's paths. */
export const company = (send: Send, path: string, query: Query = () => ({})): Ask =>
  send(`/super_data/global/${path}`, (asked) => ({ ...query(asked), ...ofShopOrDistrict(asked) }));

export const ofDays = ({ startDate, endDate }: { startDate: string; endDate: string }) => ({
  start_date: startDate,
  end_date: endDate,
});

/** The days of a range. */
export function ofRange({ dateRange }: { dateRange?: string }) {
  const period = parseDateRange(dateRange);
  if (!period) throw { message: '请选择日期范围' };
  return ofDays(period);
}

export const latestSalesTime: Ask<LatestSalesTime> = company(record, 'latest_sales_time.json');

/** Several answers at the same time. */
export const together =
  (...asks: Ask[]): Ask<Untyped[]> =>
  (asked) =>
    Promise.all(asks.map((one) => one(asked)));
