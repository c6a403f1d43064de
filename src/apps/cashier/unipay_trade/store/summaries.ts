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
  order_num: figure,
  failed_num: figure,
});
export type TradeSummary = Answer<typeof tradeSummary>;

interface SummaryRequest {
  mode: 'day' | 'week' | 'month';
  shopCode: string;
}

const answered = ({ trades }: { trades: TradeSummary[] }) => ({ trades });

export const TradeAction = actionGroup(
  recordActions('TradesSummary', (request: SummaryRequest) => request, answered, failure),
);

/** The periods. They aren't loaded page by page. */
export const trades = loadsList(
  TradeAction,
  'TradesSummary',
  endpoint<SummaryRequest>(UnipayBackendApiPath, 'GET /shops/{shopCode}/trade/summary.json', {
    query: ['mode'],
  }).answers(rows(tradeSummary)),
  {
    as: 'trades',
    done: (trades) => ({ trades }),
    read: ({ trades }: { trades: TradeSummary[] }) => ({ rows: trades, total: trades.length }),
  },
);
