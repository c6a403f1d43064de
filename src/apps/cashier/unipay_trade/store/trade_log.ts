import { put } from 'redux-saga/effects';
import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup, failure } from '#store/actions.ts';
import { needed, record, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord, renew } from '#store/loads.ts';
import { throwUnsent } from '#store/old_once.ts';
import { submitWorker } from '#store/submit.ts';
import { readStanding, type Standing } from './matches';
import {
  ReceiptAction,
  receipts,
  type ShopReceipt,
  shopReceipt,
  type TradeLogRecord,
} from './receipts';

interface Trade {
  tradeNo: string;
}
interface Match extends Trade {
  /** Of the receipt. */
  orderNo: string;
  /** What the user was told of the two before he agreed. */
  standing: Standing;
}

export const TradeLogAction = actionGroup({
  loadMatchOrders: ({ tradeNo }: Trade) => ({ tradeNo }),
  loadMatchOrdersDone: ({ orders }: { orders: ShopReceipt[] }) => ({ orders }),
  loadMatchOrdersFail: failure,
  refreshTradeNo: ({ tradeNo }: Trade) => ({ tradeNo }),
  refreshTradeNoDone: ({ result }: { result: Partial<TradeLogRecord> }) => ({ result }),
  refreshTradeNoFail: failure,
  saveMatchOrder: (match: Match) => match,
  saveMatchOrderDone: ({ result }: { result: unknown }) => ({ result }),
  saveMatchOrderFail: failure,
});

/** The receipts that a payment may belong to. */
export const tradeLog = loadsRecord(
  TradeLogAction,
  'MatchOrders',
  endpoint<Trade>(UnipayBackendApiPath, 'GET /trade/{tradeNo}/match_orders.json').answers(
    rows(shopReceipt),
  ),
  {
    as: 'tradeLog',
    field: 'orders',
    empty: [],
    keepOnLoad: true,
    done: (orders) => ({ orders }),
  },
);

const askTrade = endpoint<Trade>(UnipayBackendApiPath, 'PUT /trade_logs/refresh', {
  query: ({ tradeNo }) => ({ trade_no: tradeNo }),
  body: () => null,
}).answers(record({ result_status: needed(text) }));

/** Asks the payment platform once more how a trade ended. */
const watchRefreshTradeNo = submitWorker(TradeLogAction, 'refreshTradeNo', {
  // A question without an answer leaves nothing open.
  call: (trade) =>
    askTrade(trade).catch((error) => {
      throw { ...asRequestError(error), isUnknown: false };
    }),
  done: (result) => ({ result }),
  running: '正在核实交易状态,请稍后...',
  failure: '核实失败,请稍后再试',
  tell: Notification.alert,
  *after({ result_status }, { tradeNo }) {
    yield put(ReceiptAction.updateReceipt({ trade_no: tradeNo, result_status }));
  },
});

const postMatch = endpoint<Match>(UnipayBackendApiPath, 'POST /trade/{tradeNo}/match_orders.json', {
  body: ({ orderNo }) => ({ order_no: orderNo }),
});

const watchSaveMatchOrder = submitWorker(TradeLogAction, 'saveMatchOrder', {
  async call(match) {
    const now = await readStanding(match.standing).catch(throwUnsent);
    if (now.undone.join() !== match.standing.undone.join()) {
      throw { message: '小票或付款刚刚被他人匹配，请核对后重新选择', isOutdated: true };
    }
    return postMatch(match);
  },
  done: (result) => ({ result }),
  running: '正在匹配小票号,请稍后...',
  success: '匹配成功',
  failure: '匹配失败,请稍后再试',
  tell: Notification.alert,
  *after(_, { tradeNo, orderNo, standing: { trade, receipt, undone } }) {
    const isEqual = trade.amount === receipt.amount;
    yield put(
      ReceiptAction.updateReceipt({
        trade_no: tradeNo,
        retailer_order_no: orderNo,
        matched_mode: isEqual ? 'manual_equal' : 'manual_unequal',
      }),
    );
    // Only the back-end knows whether the other payment keeps it.
    if (undone.length) yield* renew(receipts);
  },
  failed: () => renew(receipts),
});

export const tradeLogPart: StorePart = {
  parts: [tradeLog],
  listeners: [watchRefreshTradeNo, watchSaveMatchOrder],
};
