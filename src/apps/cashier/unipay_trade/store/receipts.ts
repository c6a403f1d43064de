import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions } from '#store/actions.ts';
import {
  type Answer,
  figure,
  flag,
  or,
  page,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

/** A payment in the report. */
const tradeLogRecord = record({
  trade_no: text,
  /** The amount in fen. */
  amount: figure,
  result_status: text,
  channel_type: text,
  gmt_payment: text,
  created_at: text,
  shop_name: text,
  /** How the payment was linked to a receipt. Empty without one. */
  matched_mode: text,
  retailer_order_no: text,
});
export type TradeLogRecord = Answer<typeof tradeLogRecord>;

const receiptFields = {
  order_no: text,
  sales_time: text,
  shop_name: text,
  member_mobile: text,
  member_name: text,
  /** Whether the receipt is linked to a payment. */
  matched: flag,
  /** The amount in fen. */
  amount: figure,
  /** The discount in fen. */
  discount_amount: or(figure, 0),
  details: rows(
    record({
      productName: text,
      barcode: text,
      product_count: figure,
      quantity: figure,
      /** The price in yuan. */
      price: figure,
    }),
  ),
};
/** A receipt that a shop's cash desk has printed. */
export const shopReceipt = record(receiptFields);
export type ShopReceipt = Answer<typeof shopReceipt>;

export type ReceiptType = 'normal' | 'failed';

interface TradesRequest {
  /** Number of a receipt, or its last four digits. */
  keywords: string;
  shopCode: string;
  receiptType: ReceiptType;
  beginDate: string;
  endDate: string;
}

interface ReceiptRequest {
  /** Number of a receipt, or its last four digits. */
  orderNo: string;
  shopCode: string;
}

const ofReceipt = ({ orderNo, shopCode }: ReceiptRequest) => ({ orderNo, shopCode });

export const ReceiptAction = actionGroup({
  ...listActions(
    'Receipts',
    (request: TradesRequest) => request,
    (request: TradesRequest & { page: number }) => request,
    fields<Page<TradeLogRecord>>('records', 'total'),
    failure,
  ),
  loadReceipt: ofReceipt,
  loadReceiptDone: ({ receipt }: { receipt: ShopReceipt }) => ({ receipt }),
  loadReceiptFail: failure,
  refreshReceipt: ofReceipt,
  updateReceipt: (receipt: Pick<TradeLogRecord, 'trade_no' | 'result_status'>) => ({ receipt }),
});

export const ReceiptApi = {
  query: endpoint<TradesRequest & Paging>(
    UnipayBackendApiPath,
    'GET /shops/{shopCode}/trade/details.json',
    {
      query: ({ page, limit, beginDate, endDate, receiptType, keywords }) => ({
        'page[index]': page,
        'page[size]': limit,
        begin_date: beginDate,
        end_date: endDate,
        type: receiptType,
        keywords: keywords || null,
      }),
    },
  ).answers(page(tradeLogRecord)),
  get: endpoint<ReceiptRequest>(
    UnipayBackendApiPath,
    'GET /shops/{shopCode}/receipts/{orderNo}.json',
  ).answers(record({ ...receiptFields, order_no: required(text), amount: required(figure) })),
};

export const receipts = loadsList(ReceiptAction, 'Receipts', ReceiptApi.query, {
  idOf: ({ trade_no }) => trade_no,
  handlers: {
    UPDATE_RECEIPT: ({ records }, { receipt: { trade_no, result_status } }) => ({
      records: records.map((row) => (row.trade_no === trade_no ? { ...row, result_status } : row)),
    }),
  },
});

export const receipt = loadsRecord(ReceiptAction, 'Receipt', ReceiptApi.get, {
  field: 'receipt',
  empty: null,
  done: (receipt) => ({ receipt }),
});

export const receiptsPart: StorePart = { parts: [receipts, receipt] };
