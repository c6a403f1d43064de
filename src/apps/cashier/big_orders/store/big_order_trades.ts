import type { CashierShop } from '#apps/cashier/current_shop.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

export interface BigOrderTrade {
  trade_no: string;
  state: string;
  /** In fen. */
  amount: number;
  member_name?: string;
  member_mobile: string;
  product_name: string;
  /** How many instalments; 0 for all at once. */
  stage: number;
  trade_at: string;
  shop_name: string;
  guider_nick_name: string;
  payment?: {
    /** For the buyer to scan. */
    pay_code?: string;
    /** The payment channel's own number. */
    out_trade_no?: string;
    properties?: { pay_type?: string; buyer_id?: string };
  };
}

interface DayQuery {
  /** As "2024-05-01". */
  date: string;
  /** A boss sees everybody's. */
  scope: 'retailer' | 'staff';
  shopCode?: CashierShop['code'];
  page: number;
  limit: number;
}

/** The paid ones of a day. */
export const queryTrades = endpoint<DayQuery, { records: BigOrderTrade[]; total: number }>(
  null,
  'GET /api/velora/customer_retain/{scope}_trades.json',
  {
    query: ({ page, limit, shopCode = '', date }) => ({
      page,
      per_page: limit,
      shop_code: shopCode,
      begin_date: date,
      end_date: date,
      state: 'TRADE_SUCCESS',
    }),
    needs: ['records', 'total'],
  },
);

export const trades = loadsList('Trades', queryTrades, { pageSize: 10 });

export const trade = loadsRecord(
  'Trade',
  endpoint<{ tradeNo: string }, BigOrderTrade>(
    null,
    'GET /api/velora/customer_retain/trades/{tradeNo}.json',
    { needs: ['trade_no', 'state', 'amount'] },
  ),
);
