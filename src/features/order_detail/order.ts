import { Http } from '#shell/services/http.ts';
import { actionGroup, args } from '#store/actions.ts';
import { type Answer, figure, or, record, rows, text } from '#store/answer.ts';
import { loadsRecord } from '#store/loads.ts';

const items = or(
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
/** One order: sales and group purchases name the same things apart. Amounts are in yuan. */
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

const shown = ['order_no', 'shop_name', 'sales_time', 'items', 'order_items'] as const;

/** Some back-ends wrap the order, and some orders have no number. */
export async function findOrder({ url }: { url: string }): Promise<OrderRecord> {
  const answer = await Http.requestJson<{ data?: unknown; message?: string } | null>(url);
  const order = orderRecord.read(answer?.data ?? answer);
  if (!order || !shown.some((field) => order[field])) throw { message: answer?.message ?? '' };
  return order;
}

/** One order, which also opens where another list of orders stands. */
export const OneOrderAction = actionGroup({
  loadOrder: (url: string) => ({ url }),
  loadOrderDone: (record: OrderRecord | null) => ({ record }),
  loadOrderFail: args('error'),
});

/** The order whose detail is open. */
export const order = loadsRecord(OneOrderAction, 'Order', findOrder, {
  field: 'record',
  empty: null,
});
