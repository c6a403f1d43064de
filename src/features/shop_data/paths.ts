import type { Shape } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { ShopDataConstants } from './constants';
import { monthOf, parseDateRange } from './date_ranges';
import type { ScopeQuery } from './queries';
import { latestTime } from './records';

/** A call of the store. It gets the action as its parameters. */
export type Ask<Asked, Answer> = (asked: Asked) => Promise<Answer>;
type Query<Asked> = (asked: Asked) => object;

/** Declares a GET request. `{month}` in the path is the month of the action's date range. */
export function get<Answer, Asked extends object = object>(
  answer: Shape<Answer>,
  path: string,
  query?: Query<Asked>,
): Ask<Asked, Answer> {
  const send = endpoint<Asked>(null, `GET ${path}`, { query }).answers(answer);
  return (asked) => {
    const { dateRange }: { dateRange?: string } = asked;
    return send({ month: monthOf(dateRange), ...asked });
  };
}

export const isGlobal = ({ scopeType }: ScopeQuery) => scopeType === ShopDataConstants.GLOBAL;

/** Chooses between two calls: for a district, or for a shop. */
export const either =
  <Asked extends ScopeQuery, Answer>(
    ofDistrict: Ask<Asked, Answer>,
    ofShop: Ask<Asked, Answer>,
  ): Ask<Asked, Answer> =>
  (asked) =>
    isGlobal(asked) ? ofDistrict(asked) : ofShop(asked);

export const ofDistrict = ({ districtCode }: ScopeQuery) => ({ district: districtCode ?? '' });

/** The query of a shop, or without one of the district. */
const ofShopOrDistrict = (asked: ScopeQuery) =>
  asked.shopCode ? { shop_codes: asked.shopCode } : ofDistrict(asked);

/** A call with the company's path for districts, and a shop's own path for shops. */
export const scoped = <Answer, Asked extends object = object>(
  answer: Shape<Answer>,
  path: string,
  query: Query<Asked> = () => ({}),
): Ask<Asked & ScopeQuery, Answer> =>
  either(
    get(answer, `/super_data/global/${path}`, (asked: Asked & ScopeQuery) => ({
      ...query(asked),
      ...ofDistrict(asked),
    })),
    get(answer, `/super_data/shops/{shopCode}/${path}`, query),
  );

/** A call with the company's path for districts and shops. */
export const company = <Answer, Asked extends object = object>(
  answer: Shape<Answer>,
  path: string,
  query: Query<Asked> = () => ({}),
): Ask<Asked & ScopeQuery, Answer> =>
  get(answer, `/super_data/global/${path}`, (asked) => ({
    ...query(asked),
    ...ofShopOrDistrict(asked),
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
