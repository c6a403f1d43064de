import { formatMoney, yuanToFen } from '#shell/common/money.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Answer, figure, needed, or, record, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { isSame, sendMerged } from '#store/old_merged.ts';
import { once } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';

const orderItem = record({
  product: record({ sku: text, name: text }),
  num: figure,
  price: figure,
});
/** Amounts are in yuan. */
const adjustableOrder = record({
  order_no: text,
  created_at: text,
  member: record({ name: text }),
  shop: record({ name: text }),
  order_items: rows(orderItem),
  /** "removed" while its price can be changed. */
  state: text,
  pay_total: figure,
  /** What is to be paid for the goods, and for bringing them. */
  product_total: figure,
  pay_freight_without_coupon: figure,
  /** The same before any adjustment: both together, and the freight of it. */
  total: figure,
  freight: or(figure, 0),
  /** Of an earlier adjustment. */
  adjustive_reason: text,
  adjustive_price: figure,
});
export type AdjustableOrder = Answer<typeof adjustableOrder>;

const limits = record({
  /** The part by which the price of the goods may be lowered. */
  adjust_price_limit: figure,
  /** Decimals of an amount: 1 or 2. */
  minimum_account_unit: figure,
});
export type AdjustmentLimits = Answer<typeof limits>;

/** Amounts in yuan; null leaves one as it is. */
export interface Adjustment {
  after_adjustive_price: number | null;
  after_freight_adjustment: number | null;
  adjustive_reason: string;
}

const queryOrders = endpoint<{ phone?: string; orderNo?: string }>(
  null,
  'GET /order_manage/orders/query.json',
  { query: ({ phone = '', orderNo = '' }) => ({ member_no: '', phone, order_no: orderNo }) },
).answers(rows(adjustableOrder));
const getLimits = endpoint<object>(
  null,
  'GET /order_manage/orders/adjustment_configuration.json',
).answers(limits);

/** Once it is paid nothing can be changed any more. A price that wasn't told is none of 0. */
export const isAdjustable = ({ state, pay_total, product_total, total }: AdjustableOrder) =>
  state === 'removed' && ![pay_total, product_total, total].includes(undefined);

/** What an order costs, in fen. */
export const priceIn = (order: AdjustableOrder) => ({
  goods: yuanToFen(order.product_total),
  freight: yuanToFen(order.pay_freight_without_coupon),
});

interface AdjustmentRequest {
  orderNo: string;
  adjustment: Adjustment;
  /** What the order cost when the form was opened. */
  before: ReturnType<typeof priceIn>;
}

const postAdjustment = endpoint<AdjustmentRequest>(
  null,
  'POST /order_manage/orders/{orderNo}/adjustment_price_logs.json',
  { body: ({ adjustment }) => ({ adjustment_price_log: adjustment }) },
).answers(record({ pay_total: needed(figure) }));

/** A colleague may have agreed on another price with the member since. */
function sendAdjustment(request: AdjustmentRequest): Promise<unknown> {
  const { orderNo, adjustment, before } = request;
  const { after_adjustive_price: goods, after_freight_adjustment: freight } = adjustment;
  let present = before;
  return sendMerged({
    before,
    mine: {
      goods: goods === null ? before.goods : yuanToFen(goods),
      freight: freight === null ? before.freight : yuanToFen(freight),
    },
    async read() {
      const [order] = await queryOrders({ orderNo });
      // A price that can't be compared may be a colleague's.
      if (!order) throw { message: '没有查到该订单现在的价格，没有改价，请稍后再试' };
      if (!isAdjustable(order)) {
        throw { message: '该订单刚刚已付款或有变动，没有改价', isOutdated: true };
      }
      present = priceIn(order);
      return present;
    },
    async send(wanted) {
      const isLeft =
        (goods === null && present.goods !== wanted.goods) ||
        (freight === null && present.freight !== wanted.freight);
      // What is left empty stays as an earlier try of this form has made it, and the member was told otherwise.
      if (isLeft) {
        const text = `商品${formatMoney(present.goods)}，运费${formatMoney(present.freight)}`;
        throw { message: `您之前提交的改价已生效：${text}。请填写商品和运费的实付金额后再提交` };
      }
      return postAdjustment(request);
    },
    isWhole: true,
  });
}

async function findAdjustment({ request }: { request: Omit<AdjustmentRequest, 'before'> }) {
  const { after_adjustive_price, after_freight_adjustment, adjustive_reason } = request.adjustment;
  const [order] = await queryOrders({ orderNo: request.orderNo });
  const has = (amount: number | null, present?: number) => amount === null || amount === present;
  const isDone =
    order &&
    isSame(order.adjustive_reason, adjustive_reason) &&
    has(after_adjustive_price, order.adjustive_price) &&
    has(after_freight_adjustment, order.pay_freight_without_coupon);
  return isDone || undefined;
}

const adjust = once({
  name: 'price_adjustment',
  send: sendAdjustment,
  find: findAdjustment,
  keep: ({ orderNo, adjustment }) => ({ orderNo, adjustment }),
  keyOf: ({ orderNo }) => orderNo,
  ownerOf: presentRetailer,
  isSetting: true,
});

export const adjustableOrders = loadsRecord('AdjustableOrders', queryOrders, { empty: [] });
export const adjustmentLimits = loadsRecord('AdjustmentLimits', getLimits);

export const adjustPrice = saves('adjustPrice', adjust, {
  running: '正在调整价格...',
  success: '价格已调整',
  failure: '价格调整失败,请稍后再试',
  tell: (message) => void Notification.alert(message),
  renews: [adjustableOrders],
});

export const ordersPart: StorePart = {
  parts: [adjustableOrders, adjustmentLimits, adjustPrice],
};
