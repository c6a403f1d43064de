import { Http } from '#shell/services/http.ts';
import { actionGroup, args } from '#store/actions.ts';
import { recordSlice } from '#store/slices.ts';

/** One order: sales and group purchases name the same things apart. Amounts are in yuan. */
export interface OrderRecord {
  order_no?: string;
  shop_name?: string;
  product_count?: number;
  quantity?: number;
  total_quantity?: number;
  pay_total?: number;
  order_total?: number;
  total_amount?: number;
  sales_time?: string;
  items?: OrderItem[];
  order_items?: OrderItem[];
}

interface OrderItem {
  product_name?: string;
  name?: string;
  product_count?: number;
  quantity?: number;
  price?: number;
  amount?: number;
}

const shown = ['order_no', 'shop_name', 'sales_time', 'items', 'order_items'] as const;

/** Some back-ends wrap the order, and some orders have no number. */
export async function findOrder({ url }: { url: string }): Promise<OrderRecord> {
  const answer = await Http.requestJson<OrderRecord & { data?: OrderRecord; message?: string }>(
    url,
  );
  const order = answer?.data ?? answer;
  if (!shown.some((field) => order?.[field])) throw { message: answer?.message ?? '' };
  return order;
}

/** One order, which also opens where another list of orders stands. */
export const OneOrderAction = actionGroup({
  loadOrder: (url: string) => ({ url }),
  loadOrderDone: (record: OrderRecord | null) => ({ record }),
  loadOrderFail: args('error'),
});

/** The order whose detail is open. */
export const order = recordSlice(OneOrderAction, 'Order', {
  field: 'record',
  empty: null,
});
