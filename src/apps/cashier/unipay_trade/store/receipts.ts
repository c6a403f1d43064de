import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';

/** A payment as the report lists it. */
export interface TradeLogRecord {
  trade_no: string;
  /** In fen. */
  amount: number;
  result_status: string;
  channel_type: string;
  gmt_payment?: string;
  created_at: string;
  shop_name: string;
  /** How it is linked to a shop's receipt; empty when it isn't. */
  matched_mode?: string;
  retailer_order_no?: string;
}

/** What a shop's cash desk printed for a sale. */
export interface ShopReceipt {
  order_no: string;
  sales_time: string;
  shop_name: string;
  member_mobile?: string;
  member_name?: string;
  /** It is linked to a payment already. */
  matched: boolean;
  /** In fen. */
  amount: number;
  /** In fen. */
  discount_amount: number;
  details?: {
    productName?: string;
    barcode?: string;
    product_count?: number;
    quantity?: number;
    /** In yuan. */
    price: number;
  }[];
}

export type ReceiptType = 'normal' | 'failed';

interface TradesRequest {
  /** Number of a shop's receipt, or its last four digits. */
  keywords: string;
  shopCode: string;
  receiptType: ReceiptType;
  beginDate: string;
  endDate: string;
}

interface ReceiptRequest {
  /** A whole number, or its last four digits. */
  orderNo: string;
  shopCode: string;
}

const trades = (request: TradesRequest) => request;
const page = fields<{ records: TradeLogRecord[]; total: number }>('records', 'total');
const numbered = ({ orderNo, shopCode }: ReceiptRequest) => ({ orderNo, shopCode });

export const ReceiptAction = actionGroup({
  ...listActions(
    'Receipts',
    trades,
    (request: TradesRequest & { page: number }) => request,
    page,
    failure,
  ),
  loadReceipt: numbered,
  loadReceiptDone: ({ receipt }: { receipt: ShopReceipt }) => ({ receipt }),
  loadReceiptFail: failure,
  refreshReceipt: numbered,
  /** What has become known of a listed payment. */
  updateReceipt: (receipt: Pick<TradeLogRecord, 'trade_no'> & Partial<TradeLogRecord>) => ({
    receipt,
  }),
});

export const ReceiptApi = {
  query: endpoint<TradesRequest & Paging, { records: TradeLogRecord[]; total: number }>(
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
      needs: ['records', 'total'],
    },
  ),
  get: endpoint<ReceiptRequest, ShopReceipt>(
    UnipayBackendApiPath,
    'GET /shops/{shopCode}/receipts/{orderNo}.json',
    { needs: ['order_no', 'amount'] },
  ),
};

export const receipts = loadsList(ReceiptAction, 'Receipts', ReceiptApi.query, {
  handlers: {
    UPDATE_RECEIPT: ({ records }, { receipt }) => ({
      records: records.map((row) =>
        row.trade_no === receipt.trade_no ? { ...row, ...receipt } : row,
      ),
    }),
  },
});

export const receipt = loadsRecord(ReceiptAction, 'Receipt', ReceiptApi.get, {
  field: 'receipt',
  empty: null as unknown as ShopReceipt,
  done: (receipt) => ({ receipt }),
});

export const receiptsPart: StorePart = { parts: [receipts, receipt] };
