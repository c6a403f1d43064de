import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, failure, recordActions } from '#store/actions.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

/** What a shop collected in one day, week or month. */
export interface TradeSummary {
  begin_date: string;
  end_date: string;
  /** In fen. */
  amount: number;
  order_num: number;
  failed_num: number;
}

interface SummaryRequest {
  mode: 'day' | 'week' | 'month';
  shopCode: string;
}

const asked = (request: SummaryRequest) => request;
const answered = ({ trades }: { trades: TradeSummary[] }) => ({ trades });

export const TradeAction = actionGroup(recordActions('TradesSummary', asked, answered, failure));

/** They come at once. */
export const trades = loadsList(
  TradeAction,
  'TradesSummary',
  endpoint<SummaryRequest, TradeSummary[]>(
    UnipayBackendApiPath,
    'GET /shops/{shopCode}/trade/summary.json',
    { query: ['mode'], needs: 'list' },
  ),
  {
    as: 'trades',
    done: (trades) => ({ trades }),
    read: ({ trades }: { trades: TradeSummary[] }) => ({ rows: trades, total: trades.length }),
  },
);
