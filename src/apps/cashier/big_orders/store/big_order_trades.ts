import type { CashierShop } from '#apps/cashier/current_shop.ts';
import { type Answer, figure, or, orBlank, page, record, required, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

const properties = record({ pay_type: text, buyer_id: text });
const payment = record({
  /** The payment channel's own number. */
  out_trade_no: text,
  properties: orBlank(properties),
});
const tradeFields = {
  trade_no: text,
  state: text,
  /** In fen. */
  amount: figure,
  member_name: text,
  member_mobile: text,
  product_name: text,
  /** How many instalments; 0 for all at once. */
  stage: or(figure, 0),
  trade_at: text,
  shop_name: text,
  guider_nick_name: text,
  payment: orBlank(payment),
};
const bigOrderTrade = record(tradeFields);
export type BigOrderTrade = Answer<typeof bigOrderTrade>;
/** A single trade. It can't be judged without its state and amount. */
export const singleTrade = record({
  ...tradeFields,
  state: required(text),
  amount: required(figure),
});

interface DayQuery {
  /** As "2024-05-01". */
  date: string;
  /** The last day of a longer period. */
  endDate?: string;
  /** "retailer" for a boss, who sees the trades of all staff. */
  scope: 'retailer' | 'staff';
  shopCode?: CashierShop['code'];
  page: number;
  limit: number;
}

/** The paid trades of a day or a longer period. */
export const queryTrades = endpoint<DayQuery>(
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
