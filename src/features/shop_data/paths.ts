import type { Shape } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { ShopDataConstants } from './constants';
import { monthOf, parseDateRange } from './date_ranges';
import type { ScopeQuery } from './queries';
import { latestTime } from './records';

/** Requests data from the back-end. */
export type Call<Query, Answer> = (query: Query) => Promise<Answer>;
/** Makes the parameters after the "?" of the path. */
type UrlParameters<Query> = (query: Query) => object;

/** Declares a GET request. `{month}` in the path stands for the month of the query's date range. */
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

/** Whether the query is for the view of a district manager, not for that of a shop keeper. */
export const isDistrictQuery = ({ scopeType }: ScopeQuery) =>
  scopeType === ShopDataConstants.GLOBAL;

/** Joins two calls into one that chooses by the scope of the query. */
export const byScope =
  <Query extends ScopeQuery, Answer>(
    districtCall: Call<Query, Answer>,
    shopCall: Call<Query, Answer>,
  ): Call<Query, Answer> =>
  (query) =>
    isDistrictQuery(query) ? districtCall(query) : shopCall(query);

export const districtParameter = ({ districtCode }: ScopeQuery) => ({
  district: districtCode ?? '',
});

/** Names the shop, or the district if the query has no shop. */
const shopOrDistrictParameter = (query: ScopeQuery) =>
  query.shopCode ? { shop_codes: query.shopCode } : districtParameter(query);

/** Declares a GET request that has one path for districts and another one for shops. */
export const getByScope = <Answer, Query extends object = object>(
  answer: Shape<Answer>,
  path: string,
  parameters: UrlParameters<Query> = () => ({}),
): Call<Query & ScopeQuery, Answer> =>
  byScope(
    get(answer, `/super_data/global/${path}`, (query: Query & ScopeQuery) => ({
      ...parameters(query),
      ...districtParameter(query),
    })),
    get(answer, `/super_data/shops/{shopCode}/${path}`, parameters),
  );

/** Declares a GET request that has the same path for districts and shops. */
export const getGlobal = <Answer, Query extends object = object>(
  answer: Shape<Answer>,
  path: string,
  parameters: UrlParameters<Query> = () => ({}),
): Call<Query & ScopeQuery, Answer> =>
  get(answer, `/super_data/global/${path}`, (query) => ({
    ...parameters(query),
    ...shopOrDistrictParameter(query),
  }));

export const dayParameters = ({ startDate, endDate }: { startDate: string; endDate: string }) => ({
  start_date: startDate,
  end_date: endDate,
});

/** The first and last day of the query's date range. */
export function rangeParameters({ dateRange }: { dateRange?: string }) {
  const period = parseDateRange(dateRange);
  if (!period) throw { message: '请选择日期范围' };
  return dayParameters(period);
}

export const latestSalesTime = getGlobal(latestTime, 'latest_sales_time.json');
