import { UnipayApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

const INSTALMENT_TRADES_PER_PAGE = 10;

export interface InstalmentTradeRecord {
  /** The merchant's order number, by which the trade is asked for. */
  unipay_order_no: string;
  /** The wallet's own number. */
  trade_no?: string;
  trade_status: string;
  product_name?: string;
  /** What is paid through the wallet: in yuan, in the list in fen. */
  price: number;
  /** What the buyer pays on top: in yuan, in the list in fen. */
  cash: number;
  stage: number;
  trade_at: string;
  shop_name: string;
  guider_name: string;
  buyer_id?: string;
}

interface DayRequest {
  /** As "2024-05-01". */
  date: string;
  /** The list shows again for another shop, although the back-end lists them together. */
  shopCode: string;
}

const page = fields<{ records: InstalmentTradeRecord[]; total: number }>('records', 'total');

export const InstalmentTradeAction = actionGroup({
  loadInstalmentTrades: (day: DayRequest) => day,
  loadInstalmentTradesDone: page,
  loadInstalmentTradesFail: failure,
  refreshInstalmentTrades: (day: DayRequest) => day,
  refreshInstalmentTradesDone: page,
  loadMoreInstalmentTrades: (day: DayRequest & { page: number }) => day,
  loadMoreInstalmentTradesDone: page,
  loadInstalmentTrade: (tradeNo: string) => ({ tradeNo }),
  loadInstalmentTradeDone: (trade: InstalmentTradeRecord) => ({ trade }),
  loadInstalmentTradeFail: failure,
  refreshInstalmentTrade: (tradeNo: string) => ({ tradeNo }),
});

export const InstalmentTradeApi = {
  query: endpoint<DayRequest & Paging, { items: InstalmentTradeRecord[]; total: number }>(
    UnipayApiPath,
    'GET /instalment/pay/details.json',
    {
      query: ({ page, limit, date }) => ({ page, limit, beginDate: date, endDate: date }),
      needs: ['items', 'total'],
    },
  ),
  /** By the merchant's order number. */
  get: endpoint<{ tradeNo: string }, InstalmentTradeRecord>(
    UnipayApiPath,
    'GET /instalment/pay/{tradeNo}/query',
    { needs: ['trade_status', 'price'] },
  ),
};

export const instalmentTrades = loadsList(
  InstalmentTradeAction,
  'InstalmentTrades',
  InstalmentTradeApi.query,
  { pageSize: INSTALMENT_TRADES_PER_PAGE },
);

export const instalmentTrade = loadsRecord(
  InstalmentTradeAction,
  'InstalmentTrade',
  InstalmentTradeApi.get,
  { field: 'trade', empty: null as unknown as InstalmentTradeRecord },
);

export const instalmentTradesPart: StorePart = { parts: [instalmentTrades, instalmentTrade] };
