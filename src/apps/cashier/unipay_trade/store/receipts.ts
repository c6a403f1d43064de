import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions } from '#store/actions.ts';
import {
  type Answer,
  figure,
  flag,
  page,
  record,
  required,
  rows,
  text,
  withDefault,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

/** A payment in the list. */
const tradeLogRecord = record({
  trade_no: text,
  /** The amount in fen. */
  amount: figure,
  result_status: text,
  channel_type: text,
  gmt_payment: text,
  created_at: text,
  shop_name: text,
  /** How the payment was linked to a receipt, such as "auto_equal". Empty without a receipt. */
  matched_mode: text,
  /** Number of the linked receipt. */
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
  discount_amount: withDefault(figure, 0),
  details: rows(
    record({
      productName: text,
      barcode: text,
      /** The number of sold units. If it is missing or 0, `quantity` is shown. */
      product_count: figure,
      quantity: figure,
      /** The price in yuan. */
      price: figure,
    }),
  ),
};
/** A receipt that the shop has printed for a sale. */
export const shopReceipt = record(receiptFields);
export type ShopReceipt = Answer<typeof shopReceipt>;

/** Selects all payments, or only the failed ones. */
export type PaymentFilter = 'normal' | 'failed';

interface PaymentsQuery {
  /** The number of a receipt, or its last four digits. Empty for all payments. */
  keywords: string;
  shopCode: string;
  receiptType: PaymentFilter;
  beginDate: string;
  endDate: string;
}

interface ReceiptQuery {
  /** The number of the receipt, or its last four digits. */
  orderNo: string;
  shopCode: string;
}

const receiptQuery = ({ orderNo, shopCode }: ReceiptQuery) => ({ orderNo, shopCode });

/**
 * `updateReceipt` and the actions with `Receipts` in their names are about payments in the list, the others about the
 * receipt linked to a payment.
 */
export const ReceiptAction = actionGroup({
  ...listActions('Receipts', {
    query: (query: PaymentsQuery) => query,
    nextPage: (query: PaymentsQuery & { page: number }) => query,
    done: fields<Page<TradeLogRecord>>('records', 'total'),
    fail: failure,
  }),
  loadReceipt: receiptQuery,
  loadReceiptDone: ({ receipt }: { receipt: ShopReceipt }) => ({ receipt }),
  loadReceiptFail: failure,
  refreshReceipt: receiptQuery,
  /** Shows the new state of a payment in the list. */
  updateReceipt: (payment: Pick<TradeLogRecord, 'trade_no' | 'result_status'>) => ({
    receipt: payment,
  }),
});

const queryPayments = endpoint<PaymentsQuery & Paging>(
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
).answers(page(tradeLogRecord));

const requestReceipt = endpoint<ReceiptQuery>(
  UnipayBackendApiPath,
  'GET /shops/{shopCode}/receipts/{orderNo}.json',
);
const linkedReceipt = { ...receiptFields, amount: required(figure) };
const getReceipt = requestReceipt.answers(record(linkedReceipt));
/** Finds a receipt for a payment. Linking them needs the receipt's number. */
export const findReceipt = requestReceipt.answers(
  record({ ...linkedReceipt, order_no: required(text) }),
);

/** The payments in the list. */
export const payments = loadsList(ReceiptAction, 'Receipts', queryPayments, {
  idOf: ({ trade_no }) => trade_no,
  handlers: {
    UPDATE_RECEIPT: ({ records }, { receipt: { trade_no, result_status } }) => ({
      records: records.map((row) => (row.trade_no === trade_no ? { ...row, result_status } : row)),
    }),
  },
});

/** The receipt that is linked to the open payment. */
export const receipt = loadsRecord(ReceiptAction, 'Receipt', getReceipt, {
  field: 'receipt',
  empty: null,
  done: (receipt) => ({ receipt }),
});

export const receiptsPart: StorePart = { parts: [payments, receipt] };
