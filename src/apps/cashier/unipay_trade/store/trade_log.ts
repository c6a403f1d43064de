import { put } from 'redux-saga/effects';
import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup, failure } from '#store/actions.ts';
import { record, required, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import { submitListener } from '#store/submit.ts';
import { payments, ReceiptAction, type ShopReceipt, shopReceipt } from './receipts';

interface TradeNumber {
  tradeNo: string;
}
interface Match extends TradeNumber {
  /** Number of the receipt. */
  orderNo: string;
}

export const TradeLogAction = actionGroup({
  /** Loads the receipts that may belong to a payment. */
  loadMatchOrders: ({ tradeNo }: TradeNumber) => ({ tradeNo }),
  loadMatchOrdersDone: ({ orders }: { orders: ShopReceipt[] }) => ({ orders }),
  loadMatchOrdersFail: failure,
  /** Requests the result of a payment from the payment platform again. */
  refreshTradeNo: ({ tradeNo }: TradeNumber) => ({ tradeNo }),
  refreshTradeNoDone: ({ result }: { result: { result_status: string } }) => ({ result }),
  refreshTradeNoFail: failure,
  /** Links a payment to a receipt. */
  saveMatchOrder: (match: Match) => match,
  saveMatchOrderDone: ({ result }: { result: unknown }) => ({ result }),
  saveMatchOrderFail: failure,
});

/** The receipts that may belong to a payment. */
export const candidateReceipts = loadsRecord(
  TradeLogAction,
  'MatchOrders',
  endpoint<TradeNumber>(UnipayBackendApiPath, 'GET /trade/{tradeNo}/match_orders.json').answers(
    rows(shopReceipt),
  ),
  {
    sliceName: 'tradeLog',
    field: 'orders',
    empty: [],
    keepOnLoad: true,
    done: (orders) => ({ orders }),
  },
);

const refreshTrade = endpoint<TradeNumber>(UnipayBackendApiPath, 'PUT /trade_logs/refresh', {
  query: ({ tradeNo }) => ({ trade_no: tradeNo }),
  body: () => null,
}).answers(record({ result_status: required(text) }));

const watchRefreshTradeNo = submitListener(TradeLogAction, 'refreshTradeNo', {
  call: refreshTrade,
  done: (result) => ({ result }),
  running: '正在核实交易状态,请稍后...',
  failure: '核实失败,请稍后再试',
  showError: Notification.alert,
  *onSuccess({ result_status }, { tradeNo }) {
    // Updates the payment in the list, not a receipt.
    yield put(ReceiptAction.updateReceipt({ trade_no: tradeNo, result_status }));
  },
});

const watchSaveMatchOrder = submitListener(TradeLogAction, 'saveMatchOrder', {
  call: endpoint<Match>(UnipayBackendApiPath, 'POST /trade/{tradeNo}/match_orders.json', {
    body: ({ orderNo }) => ({ order_no: orderNo }),
  }),
  done: (result) => ({ result }),
  running: '正在匹配小票号,请稍后...',
  success: '匹配成功',
  failure: '匹配失败,请稍后再试',
  showError: Notification.alert,
  // The payments in the list show their receipts, so the list is loaded again.
  onSuccess: () => reloadIfLoaded(payments),
});

export const tradeLogPart: StorePart = {
  parts: [candidateReceipts],
  listeners: [watchRefreshTradeNo, watchSaveMatchOrder],
};
