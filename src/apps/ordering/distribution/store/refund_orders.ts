import { orderLine } from '#features/purchase_orders/records.ts';
import { type Operation, requestsOf } from '#features/purchase_orders/sided_requests.ts';
import { failureReason, type RequestError } from '#shell/services/http.ts';
import {
  type Answer,
  figure,
  id,
  optionalText,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { trackProgress } from '#store/slices.ts';

const refundFields = {
  id: required(id),
  state: text,
  org_code: optionalText,
  retailer: record({ name: text }),
  /** One of `REFUND_TYPES`. */
  type: optionalText,
  amount: figure,
  details: rows(orderLine),
  /** The orders with which the goods were delivered. */
  refund_order_relations: rows(record({ purchase_order_id: required(id) })),
  description: text,
  created_at: optionalText,
};
/** A return: goods of a distributor that a retailer gives back. */
const listedRefund = record(refundFields);
export type RefundOrder = Answer<typeof listedRefund>;
/** A return that is loaded alone. An answer without its state is a failure. */
const singleRefund = record({ ...refundFields, state: required(text) });

export const RefundOrderApi = requestsOf('refund_order', 'refundOrder', listedRefund, singleRefund);

export const refundOrders = loadsList('RefundOrders', RefundOrderApi.query);

/** A single return, with the progress of the requests that create or change it. */
export const refundOrder = loadsRecord(
  'RefundOrder',
  RefundOrderApi.get,
  trackProgress({
    CREATE_REFUND_ORDER: ['creating', 'created', 'createError'],
    UPDATE_REFUND_ORDER: ['updating', 'updated', 'updateError'],
    OPERATE_REFUND_ORDER: ['operating', 'operated', 'operateError'],
  }),
);

export const createRefundOrder = saves('createRefundOrder', RefundOrderApi.save, {
  running: '正在创建...',
  success: '创建成功',
  addsTo: refundOrders,
});

export const updateRefundOrder = saves('updateRefundOrder', RefundOrderApi.update, {
  running: '正在修改...',
  success: '修改成功',
  failure: '修改失败',
  reloads: [refundOrder, refundOrders],
});

interface RefundOperation extends Operation {
  /** Called with the server's message if an approval is refused because the distributor's deposit is too low. */
  amountNotEnoughFn?: (message: string) => void;
}

/** Whether the caller shows why an approval was refused, such as "此次退货缺少保证金100元". */
const callerShowsError = (error: RequestError, { operate, amountNotEnoughFn }: RefundOperation) =>
  !!amountNotEnoughFn && operate === 'approve' && failureReason(error).includes('此次退货缺少保');

export const operateRefundOrder = saves(
  'operateRefundOrder',
  (request: RefundOperation) => RefundOrderApi.memberOperate(request),
  {
    running: '正在处理...',
    success: '操作成功',
    failure: '处理失败',
    reloads: [refundOrder, refundOrders],
    isHandled: callerShowsError,
    onFailure(error, request) {
      if (callerShowsError(error, request)) request.amountNotEnoughFn?.(failureReason(error));
    },
  },
);

export const refundOrdersPart: StorePart = {
  parts: [refundOrders, refundOrder, createRefundOrder, updateRefundOrder, operateRefundOrder],
};
