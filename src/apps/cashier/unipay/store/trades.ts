/*
 * Loads the trades of one day with the day's sums, and keeps both in a list store. The rows come
 * from the server named in the settings and the sums from the back-end, each through the signed
 * `request`. The loader waits for the rows before it asks for the sums, and merges both into one
 * `DayAnswer`. If either request is rejected, the whole load fails.
 */
import { requiredSetting } from '#settings.ts';
import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { urlAppend } from '#shell/common/url.ts';
import { ERROR_WITHOUT_MESSAGE } from '#shell/failure_text.ts';
import { actionGroup, recordActions } from '#store/actions.ts';
import { type Answer, figure, record, required, rows, text } from '#store/answer.ts';
import { loadsList } from '#store/loads.ts';
import { wholeAnswer } from '#store/requests.ts';
import { agent } from './cashier_api';
import { errorToKeep, listFailure } from './list_failure';
import { type CashierIdentity, request } from './signed_request';

const tradeRow = record({
  gmt_payment: text,
  created_at: text,
  shop_name: text,
  /** The amount in fen. */
  amount: figure,
  result_status: text,
});
export type TradeRow = Answer<typeof tradeRow>;
const daySums = record({ total_volume: figure, total_fee: figure });
const tradeList = record({ records: required(rows(tradeRow)) });

interface DayQuery {
  /** The day, as "20240501". */
  date: string;
  identity: CashierIdentity;
}

/** The trades of a day with their sums. */
interface DayAnswer {
  records: TradeRow[];
  /** Number of `records`. */
  total: number;
  // The sums of the back-end. No screen shows them.
  settledTotal: number;
  totalFee: number;
}

export const TradeAction = actionGroup(
  recordActions('Trades', {
    query: (day: DayQuery) => day,
    done: (answer: DayAnswer) => answer,
    fail: listFailure,
  }),
);

export const TradeDetailsApi = {
  /** Loads all trades of a day. The trade details have their own server. */
  async query({ date, identity }: DayQuery): Promise<Pick<DayAnswer, 'records' | 'total'>> {
    const server = requiredSetting('tradeDetailsAddress');
    // The address comes from the settings, so it is checked before the shop code and the signed
    // fields are sent to it.
    if (!server.startsWith('https://')) throw { message: '交易明细地址必须使用 https' };
    const shop = encodeURIComponent(identity.shop_code);
    // No identity is passed, because the path already names the shop. The body therefore holds
    // only the nonce and the signature. The same date as begin and end limits the list to one day,
    // in a single page of up to 9999 rows.
    const answer = await request(
      urlAppend(`${server}/unipay/shops/${shop}/trade/details.json`, {
        'page[index]': 1,
        'page[size]': 9999,
        begin_date: date,
        end_date: date,
      }),
    );
    const list = tradeList.read(answer);
    // An answer that cannot be read becomes an error, so that it is not mistaken for a day without
    // trades.
    if (!list) throw ERROR_WITHOUT_MESSAGE;
    return { records: list.records, total: list.records.length };
  },

  async summary({ date, identity }: DayQuery) {
    const path = UnipayBackendApiPath('/pay/summary.json');
    const answer = await request(path, 'POST', { ...agent, day: date }, identity);
    return daySums.read(answer);
  },
};

/** The trades of a day. They are loaded all at once. */
export const trades = loadsList(
  TradeAction,
  'Trades',
  async (day) => {
    const list = await TradeDetailsApi.query(day);
    const sums = await TradeDetailsApi.summary(day);
    // Sums that cannot be read count as 0, and the rows are still shown.
    return { ...list, settledTotal: sums?.total_volume ?? 0, totalFee: sums?.total_fee ?? 0 };
  },
  {
    done: wholeAnswer,
    fail: errorToKeep,
    initialFields: { settledTotal: 0, totalFee: 0 },
    handlers: {
      LOAD_TRADES_DONE: (_, { settledTotal, totalFee }) => ({ settledTotal, totalFee }),
      // A refresh needs its own handler, or the sums of the first load would stay beside the new
      // rows.
      REFRESH_TRADES_DONE: (_, { settledTotal, totalFee }) => ({ settledTotal, totalFee }),
    },
  },
);
