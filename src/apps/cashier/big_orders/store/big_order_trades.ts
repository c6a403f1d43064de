import type { CashierShop } from '#apps/cashier/shared/current_shop.ts';
import {
  type Answer,
  blankIfMissing,
  figure,
  page,
  record,
  required,
  text,
  withDefault,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

const properties = record({ pay_type: text, buyer_id: text });
const payment = record({
  /** The payment channel's own number. */
  out_trade_no: text,
  properties: blankIfMissing(properties),
});
const tradeFields = {
  trade_no: text,
  state: text,
  /** In fen. */
  amount: figure,
  member_name: text,
  member_mobile: text,
  product_name: text,
  /** Number of instalments. 0 if the buyer paid at once. */
  stage: withDefault(figure, 0),
  trade_at: text,
  shop_name: text,
  guider_nick_name: text,
  payment: blankIfMissing(payment),
};
const bigOrderTrade = record(tradeFields);
export type BigOrderTrade = Answer<typeof bigOrderTrade>;
/** A trade that is requested by its number. An answer without a state counts as a failure. */
export const singleTrade = record({ ...tradeFields, state: required(text) });

interface PeriodQuery {
  /** The first day, such as "2024-05-01". */
  date: string;
  /** The last day. Without it only the trades of `date` are loaded. */
  endDate?: string;
  /** "retailer" loads the trades of all staff, "staff" only those of the user. */
  scope: 'retailer' | 'staff';
  shopCode?: CashierShop['code'];
  page: number;
  limit: number;
}

/** Loads the paid trades of a day or of several days. */
export const queryTrades = endpoint<PeriodQuery>(
  null,
  'GET /api/velora/customer_retain/{scope}_trades.json',
  {
    query: ({ page, limit, shopCode = '', date, endDate = date }) => ({
      page,
      per_page: limit,
      shop_code: shopCode,
      begin_date: date,
      end_date: endDate,
      state: 'TRADE_SUCCESS',
    }),
  },
).answers(page(bigOrderTrade));

export const trades = loadsList('Trades', queryTrades, {
  pageSize: 10,
  idOf: ({ trade_no }) => trade_no,
});

export const trade = loadsRecord(
  'Trade',
  endpoint<{ tradeNo: string }>(
    null,
    'GET /api/velora/customer_retain/trades/{tradeNo}.json',
  ).answers(singleTrade),
);
