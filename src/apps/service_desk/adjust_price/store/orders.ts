import { Notification } from '#shell/services/notification.ts';
import { type Answer, allowEmpty, figure, record, rows, text, withDefault } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import type { SagaSteps } from '#store/listener.ts';
import { loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { on } from '#store/slices.ts';

const orderItem = record({
  product: record({ sku: text, name: text }),
  num: figure,
  price: figure,
});
/** Amounts are in yuan. */
const memberOrder = record({
  order_no: text,
  created_at: text,
  member: record({ name: text }),
  shop: record({ name: text }),
  order_items: rows(orderItem),
  /** "removed" while the order is unpaid. Only then can its price be changed. */
  state: text,
  pay_total: figure,
  /** The present price of the goods, which an earlier adjustment may have changed. */
  product_total: figure,
  /** The present freight, which an earlier adjustment may have changed. */
  pay_freight_without_coupon: figure,
  /** The price with freight, before any adjustment. */
  total: figure,
  /** The freight before any adjustment. */
  freight: withDefault(figure, 0),
  /** The reason of an earlier adjustment. */
  adjustive_reason: text,
  /** The price that an earlier adjustment has set for the goods. Undefined if the goods were never adjusted. */
  adjustive_price: figure,
});
export type MemberOrder = Answer<typeof memberOrder>;

const limits = record({
  /** The largest discount on the goods: 0.15 for 15 %. */
  adjust_price_limit: figure,
  /** Number of decimals of an amount: 1 or 2. */
  minimum_account_unit: figure,
});
export type AdjustmentLimits = Answer<typeof limits>;

/** Amounts are in yuan. Null leaves an amount as it is. */
export interface Adjustment {
  after_adjustive_price: number | null;
  after_freight_adjustment: number | null;
  adjustive_reason: string;
}

/** Finds orders by phone or order number. The back-end expects all three parameters, even if empty. */
const queryOrders = endpoint<{ phone?: string; orderNo?: string }>(
  null,
  'GET /order_manage/orders/query.json',
  { query: ({ phone = '', orderNo = '' }) => ({ member_no: '', phone, order_no: orderNo }) },
).answers(rows(memberOrder));
const getLimits = endpoint<object>(
  null,
  'GET /order_manage/orders/adjustment_configuration.json',
).answers(limits);

/** Whether the order is unpaid and its price known. */
export const isAdjustable = ({ state, pay_total, product_total, total }: MemberOrder) =>
  state === 'removed' && ![pay_total, product_total, total].includes(undefined);

interface AdjustmentRequest {
  orderNo: string;
  adjustment: Adjustment;
}

/** The new prices of an order. The answer may lack any of them. */
const newPrices = record({
  pay_total: figure,
  after_adjustive_price: figure,
  product_total: figure,
  after_freight_adjustment: figure,
  freight_total: figure,
});

const postAdjustment = endpoint<AdjustmentRequest>(
  null,
  'POST /order_manage/orders/{orderNo}/adjustment_price_logs.json',
  { body: ({ adjustment }) => ({ adjustment_price_log: adjustment }) },
).answers(allowEmpty(newPrices, {}));

export const adjustPrice = saves('adjustPrice', postAdjustment, {
  running: '正在调整价格...',
  success: '价格已调整',
  failure: '价格调整失败,请稍后再试',
  showError: (message) => void Notification.alert(message),
  // After a lost answer the order may have its new price.
  *onFailure(): SagaSteps {
    yield* reloadIfLoaded(memberOrders);
  },
});

/** Puts the new prices into an order. What the answer lacks is taken from the request. */
function withNewPrices(
  order: MemberOrder,
  answer: Answer<typeof newPrices>,
  sent: Adjustment,
): MemberOrder {
  const goods =
    (answer.after_adjustive_price || answer.product_total) ??
    sent.after_adjustive_price ??
    order.product_total;
  const freight =
    (answer.after_freight_adjustment || answer.freight_total) ??
    sent.after_freight_adjustment ??
    order.pay_freight_without_coupon;
  return {
    ...order,
    pay_total: answer.pay_total ?? Number(goods) + Number(freight),
    product_total: goods,
    pay_freight_without_coupon: freight,
    adjustive_price: sent.after_adjustive_price === null ? order.adjustive_price : goods,
    adjustive_reason: sent.adjustive_reason,
  };
}

export const memberOrders = loadsRecord('MemberOrders', queryOrders, {
  empty: [],
  handlers: [
    on(
      adjustPrice.actions.adjustPriceDone,
      ({ result: orders }: { result: MemberOrder[] }, { result, request }) => ({
        result: orders.map((order) =>
          order.order_no === request.orderNo
            ? withNewPrices(order, result, request.adjustment)
            : order,
        ),
      }),
    ),
  ],
});
export const adjustmentLimits = loadsRecord('AdjustmentLimits', getLimits);

export const ordersPart: StorePart = {
  parts: [memberOrders, adjustmentLimits, adjustPrice],
};
