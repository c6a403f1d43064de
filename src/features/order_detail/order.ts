import { actionGroup, args } from '#store/actions.ts';
import { type Answer, figure, record, rows, text, unwrapped, withDefault } from '#store/answer.ts';
import { endpointAt } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** The goods of an order. An order has them as `items` or `order_items`; the other list stays undefined. */
const items = withDefault(
  rows(
    record({
      product_name: text,
      name: text,
      product_count: figure,
      quantity: figure,
      price: figure,
      amount: figure,
    }),
  ),
  undefined,
);
/** The back-end names the same fields differently in sales and in group purchases. Amounts are in yuan. */
const orderRecord = record({
  order_no: text,
  shop_name: text,
  product_count: figure,
  quantity: figure,
  total_quantity: figure,
  pay_total: figure,
  order_total: figure,
  total_amount: figure,
  sales_time: text,
  items,
  order_items: items,
});
export type OrderRecord = Answer<typeof orderRecord>;

const mainFields = ['order_no', 'shop_name', 'sales_time', 'items', 'order_items'] as const;

/**
 * An order without any of the main fields counts as missing. No single field is required: some orders have no number.
 */
const orderIfPresent: typeof orderRecord = {
  ...orderRecord,
  read(answer) {
    const order = orderRecord.read(answer);
    return order && mainFields.some((field) => order[field]) ? order : undefined;
  },
};

export const findOrder = endpointAt(({ url }: { url: string }) => url).answers(
  unwrapped(orderIfPresent),
);

export const OneOrderAction = actionGroup({
  loadOrder: (url: string) => ({ url }),
  loadOrderDone: (record: OrderRecord | null) => ({ record }),
  loadOrderFail: args('error'),
});

export const order = loadsRecord(OneOrderAction, 'Order', findOrder, {
  field: 'record',
  empty: null,
});
