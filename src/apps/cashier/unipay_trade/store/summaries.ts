import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, failure } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorkers } from '#store/requests.ts';
import { listSlice } from '#store/slices.ts';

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

export const TradeAction = actionGroup({
  loadTradesSummary: asked,
  loadTradesSummaryDone: answered,
  loadTradesSummaryFail: failure,
  refreshTradesSummary: asked,
  refreshTradesSummaryDone: answered,
});

const summaryRequests = requestWorkers(TradeAction, 'TradesSummary', {
  call: endpoint<SummaryRequest, TradeSummary[]>(
    UnipayBackendApiPath,
    'GET /shops/{shopCode}/trade/summary.json',
    { query: ['mode'], needs: 'list' },
  ),
  done: (trades) => ({ trades }),
});

export const trades = listSlice(TradeAction, 'TradesSummary', {
  read: ({ trades }: { trades: TradeSummary[] }) => ({ rows: trades, total: trades.length }),
});

export const summariesPart: StorePart = { reducers: { trades }, listeners: [summaryRequests] };
