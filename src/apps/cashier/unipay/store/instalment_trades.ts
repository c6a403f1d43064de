import { UnipayApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions } from '#store/actions.ts';
import { type Answer, figure, page, record, required, text, withDefault } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { errorToKeep, listFailure } from './list_failure';

const INSTALMENT_TRADES_PER_PAGE = 10;

const tradeFields = {
  /** The merchant's order number. */
  unipay_order_no: text,
  /** The number of the trade in the wallet. */
  trade_no: text,
  trade_status: text,
  product_name: text,
  /** The part paid through the wallet: in fen in the list, in yuan in a single trade. */
  price: figure,
  /** The part paid in cash: in fen in the list, in yuan in a single trade. */
  cash: figure,
  /** Number of instalments. 0 if the buyer paid at once. */
  stage: withDefault(figure, 0),
  trade_at: text,
  shop_name: text,
  guider_name: text,
  buyer_id: text,
};
const listedTrade = record(tradeFields);
export type ListedTrade = Answer<typeof listedTrade>;
const instalmentTradeRecord = record({ ...tradeFields, trade_status: required(text) });
export type InstalmentTradeRecord = Answer<typeof instalmentTradeRecord>;

interface DayQuery {
  /** The day, as "2024-05-01". */
  date: string;
  /** Not sent, but choosing another shop loads the list again. */
  shopCode: string;
}

export const InstalmentTradeAction = actionGroup({
  ...listActions('InstalmentTrades', {
    query: (day: DayQuery) => day,
    nextPage: (day: DayQuery & { page: number }) => day,
    done: fields<Page<ListedTrade>>('records', 'total'),
    fail: listFailure,
  }),
  loadInstalmentTrade: (tradeNo: string) => ({ tradeNo }),
  loadInstalmentTradeDone: (trade: InstalmentTradeRecord) => ({ trade }),
  loadInstalmentTradeFail: failure,
  refreshInstalmentTrade: (tradeNo: string) => ({ tradeNo }),
});

export const InstalmentTradeApi = {
  query: endpoint<DayQuery & Paging>(UnipayApiPath, 'GET /instalment/pay/details.json', {
    query: ({ page, limit, date }) => ({ page, limit, beginDate: date, endDate: date }),
  }).answers(page(listedTrade)),
  /** Loads a trade. Its `tradeNo` is the `unipay_order_no`, not the `trade_no` of the wallet. */
  get: endpoint<{ tradeNo: string }>(UnipayApiPath, 'GET /instalment/pay/{tradeNo}/query').answers(
    instalmentTradeRecord,
  ),
};

export const instalmentTrades = loadsList(
  InstalmentTradeAction,
  'InstalmentTrades',
  InstalmentTradeApi.query,
  {
    pageSize: INSTALMENT_TRADES_PER_PAGE,
    idOf: ({ unipay_order_no }) => unipay_order_no,
    fail: errorToKeep,
  },
);

export const instalmentTrade = loadsRecord(
  InstalmentTradeAction,
  'InstalmentTrade',
  InstalmentTradeApi.get,
  { field: 'trade', empty: null },
);

export const instalmentTradesPart: StorePart = { parts: [instalmentTrades, instalmentTrade] };
