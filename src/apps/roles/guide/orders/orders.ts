import { GuideStoreActions } from '../../../../guide/guide_actions';
import type { MemberListUser } from '../../../../members/member_records';
import { Http } from '../../../../shell/services/http';
import type { StorePart } from '../../../../store/create_store';
import { endpoint } from '../../../../store/endpoint';
import { toPage } from '../../../../store/page';
import { requestWorker, requestWorkers } from '../../../../store/requests';
import { listSlice, recordSlice } from '../../../../store/slices';
import { daysOf, type GuidePeriod } from '../periods';

const { OrderAction } = GuideStoreActions;

/** Amounts are in yuan. */
export interface SalesOrder {
  order_no: string;
  shop_name?: string;
  total_quantity?: number;
  total_amount?: number;
  sales_time?: string;
  order_items?: { product_name?: string; quantity?: number; price?: number }[];
}

/** One order: sales and group purchases name the same things apart. */
export interface OrderRecord extends Omit<SalesOrder, 'order_items'> {
  product_count?: number;
  quantity?: number;
  pay_total?: number;
  order_total?: number;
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

interface OrderQuery {
  url: string;
  params: { q?: string; dateType?: GuidePeriod };
  user?: Partial<MemberListUser>;
  page: number;
  limit: number;
}

const findOrders = endpoint<OrderQuery>(null, 'GET /api/rodoz_areru/{url}', {
  query: ({ params: { q, dateType }, user, page, limit }: OrderQuery) => ({
    q: q || undefined,
    ...daysOf(dateType),
    org_code: user?.org,
    user_id: user?.id,
    page,
    limit,
  }),
});

/** Some back-ends wrap the order. */
async function findOrder({ url }: { url: string }): Promise<OrderRecord> {
  const answer = await Http.requestJson(url);
  const order = answer?.data ?? answer;
  if (!order?.order_no) throw { message: answer?.message ?? '' };
  return order;
}

/** The guide's orders of one period. */
export const orders = listSlice(OrderAction, 'Orders', {
  read: ({ result }): { rows: SalesOrder[]; total: number } => ({
    rows: result.records,
    total: result.total,
  }),
});

export const order = recordSlice(OrderAction, 'Order', {
  field: 'record',
  read: ({ record }): OrderRecord | null => record,
  empty: null,
});

export const ordersPart: StorePart = {
  reducers: { orders, order },
  listeners: [
    requestWorkers(OrderAction, 'Orders', {
      kinds: { loadDone: OrderAction.refreshOrdersDone },
      call: findOrders,
      done: toPage,
      pageSize: 20,
    }),
    requestWorker(OrderAction, 'loadOrder', { call: findOrder }),
  ],
};
