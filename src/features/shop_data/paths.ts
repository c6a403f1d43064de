import type { Shape } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { ShopDataConstants } from './constants';
import { monthOf, parseDateRange } from './date_ranges';
import type { ScopeQuery } from './queries';
import { latestTime } from './records';

/** A call of the back-end. Its query is the action that asks for the data. */
export type Call<Query, Answer> = (query: Query) => Promise<Answer>;
/** Makes the parameters of the address. */
type UrlParameters<Query> = (query: Query) => object;

/** Declares a GET request. `{month}` in the path is the month of the action's date range. */
export function get<Answer, Query extends object = object>(
  answer: Shape<Answer>,
  path: string,
  parameters?: UrlParameters<Query>,
): Call<Query, Answer> {
  const send = endpoint<Query>(null, `GET ${path}`, { query: parameters }).answers(answer);
  return (query) => {
    const { dateRange }: { dateRange?: string } = query;
    return send({ month: monthOf(dateRange), ...query });
  };
}

export const isGlobal = ({ scopeType }: ScopeQuery) => scopeType === ShopDataConstants.GLOBAL;

/** Chooses between two calls: for a district, or for a shop. */
export const either =
  <Query extends ScopeQuery, Answer>(
    ofDistrict: Call<Query, Answer>,
    ofShop: Call<Query, Answer>,
  ): Call<Query, Answer> =>
  (query) =>
    isGlobal(query) ? ofDistrict(query) : ofShop(query);

export const ofDistrict = ({ districtCode }: ScopeQuery) => ({ district: districtCode ?? '' });

/** The query of a shop, or without one of the district. */
const ofShopOrDistrict = (query: ScopeQuery) =>
  query.shopCode ? { shop_codes: query.shopCode } : ofDistrict(query);

/** A call with the company's path for districts, and a shop's own path for shops. */
export const scoped = <Answer, Query extends object = object>(
  answer: Shape<Answer>,
  path: string,
  parameters: UrlParameters<Query> = () => ({}),
): Call<Query & ScopeQuery, Answer> =>
  either(
    get(answer, `/super_data/global/${path}`, (query: Query & ScopeQuery) => ({
      ...parameters(query),
      ...ofDistrict(query),
    })),
    get(answer, `/super_data/shops/{shopCode}/${path}`, parameters),
  );

/** A call with the company's path for districts and shops. */
export const company = <Answer, Query extends object = object>(
  answer: Shape<Answer>,
  path: string,
  parameters: UrlParameters<Query> = () => ({}),
): Call<Query & ScopeQuery, Answer> =>
  get(answer, `/super_data/global/${path}`, (query) => ({
    ...parameters(query),
    ...ofShopOrDistrict(query),
  }));

export const ofDays = ({ startDate, endDate }: { startDate: string; endDate: string }) => ({
  start_date: startDate,
  end_date: endDate,
});

/** The first and last day of a date range. */
export function ofRange({ dateRange }: { dateRange?: string }) {
  const period = parseDateRange(dateRange);
  if (!period) throw { message: '请选择日期范围' };
  return ofDays(period);
}

export const latestSalesTime = company(latestTime, 'latest_sales_time.json');
