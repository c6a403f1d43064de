import { type CashierIdentity, request } from '#apps/cashier/signed_request.ts';
import { requiredSetting } from '#settings.ts';
import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { urlAppend } from '#shell/common/url.ts';
import { actionGroup, failure } from '#store/actions.ts';
import { loadsList } from '#store/loads.ts';
import { agent } from './cashier_api';

export interface TradeRow {
  gmt_payment?: string;
  created_at: string;
  shop_name: string;
  /** In fen. */
  amount: number;
  result_status: string;
}

interface DayRequest {
  /** As "20240501". */
  date: string;
  identity: CashierIdentity;
}

interface DayAnswer {
  records: TradeRow[];
  total: number;
  settledTotal: number;
  totalFee: number;
}

const asked = (day: DayRequest) => day;
const answered = (answer: DayAnswer) => answer;

export const TradeAction = actionGroup({
  loadTrades: asked,
  loadTradesDone: answered,
  loadTradesFail: failure,
  refreshTrades: asked,
  refreshTradesDone: answered,
});

export const TradeDetailsApi = {
  /** All trades of a day at once; they come from a server of their own. */
  async query({ date, identity }: DayRequest): Promise<Pick<DayAnswer, 'records' | 'total'>> {
    const server = requiredSetting('tradeDetailsAddress');
    if (!server.startsWith('https://')) throw { message: '交易明细地址必须使用 https' };
    const shop = encodeURIComponent(identity.shop_code);
    const answer = await request<{ records?: (TradeRow | null)[] } | null>(
      urlAppend(`${server}/unipay/shops/${shop}/trade/details.json`, {
        'page[index]': 1,
        'page[size]': 9999,
        begin_date: date,
        end_date: date,
      }),
    );
    if (!Array.isArray(answer?.records)) throw { message: '' };
    const records: TradeRow[] = answer.records.filter((row) => row !== null);
    return { records, total: records.length };
  },

  summary: ({ date, identity }: DayRequest): Promise<{ total_volume: number; total_fee: number }> =>
    request(UnipayBackendApiPath('/pay/summary.json'), 'POST', { ...agent, day: date }, identity),
};

export const trades = loadsList(
  TradeAction,
  'Trades',
  async (day) => {
    const list = await TradeDetailsApi.query(day);
    const sums = await TradeDetailsApi.summary(day);
    return { ...list, settledTotal: sums?.total_volume ?? 0, totalFee: sums?.total_fee ?? 0 };
  },
  {
    done: (answer) => answer,
    more: { settledTotal: 0, totalFee: 0 },
    handlers: {
      LOAD_TRADES_DONE: (_, { settledTotal, totalFee }) => ({ settledTotal, totalFee }),
      REFRESH_TRADES_DONE: (_, { settledTotal, totalFee }) => ({ settledTotal, totalFee }),
    },
  },
);
