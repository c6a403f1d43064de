import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, failure, recordActions } from '#store/actions.ts';
import { type Answer, figure, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

/** The payments of a shop in one day, week or month. */
const tradeSummary = record({
  begin_date: text,
  end_date: text,
  /** The amount in fen. */
  amount: figure,
  /** Number of payments. */
  order_num: figure,
  /** Number of failed payments. */
  failed_num: figure,
});
export type TradeSummary = Answer<typeof tradeSummary>;

interface SummaryQuery {
  mode: 'day' | 'week' | 'month';
  shopCode: string;
}

export const TradeAction = actionGroup(
  recordActions('TradesSummary', {
    query: (query: SummaryQuery) => query,
    done: ({ trades }: { trades: TradeSummary[] }) => ({ trades }),
    fail: failure,
  }),
);

/** The latest days, weeks or months. They are loaded all at once. */
export const tradeSummaries = loadsList(
  TradeAction,
  'TradesSummary',
  endpoint<SummaryQuery>(UnipayBackendApiPath, 'GET /shops/{shopCode}/trade/summary.json', {
    query: ['mode'],
  }).answers(rows(tradeSummary)),
  {
    sliceName: 'trades',
    done: (trades) => ({ trades }),
    read: ({ trades }: { trades: TradeSummary[] }) => ({ rows: trades, total: trades.length }),
  },
);
