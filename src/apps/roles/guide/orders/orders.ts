import {
  type ListUser,
  listAt,
  nextPageAt,
  refreshedAt,
} from '#features/guide_data/list_requests.ts';
import { findOrder, OneOrderAction, order } from '#features/order_detail/order.ts';
import type { Paging } from '#shell/common/page.ts';
import { actionGroup, args, none } from '#store/actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import { requestWorker } from '#store/requests.ts';
import { daysOf, type GuidePeriod } from '../periods';

/** Amounts are in yuan. */
export interface SalesOrder {
  order_no: string;
  shop_name?: string;
  total_quantity?: number;
  total_amount?: number;
  sales_time?: string;
  order_items?: { product_name?: string; quantity?: number; price?: number }[];
}

interface OrderQuery extends Paging {
  url: string;
  params: { q?: string; dateType?: GuidePeriod };
  user?: ListUser;
}

const findOrders = endpoint<OrderQuery, { items: SalesOrder[]; total: number }>(
  null,
  'GET /api/rodoz_areru/{url}',
  {
    query: ({ params: { q, dateType }, user, page, limit }: OrderQuery) => ({
      q: q || undefined,
      ...daysOf(dateType),
      org_code: user?.org.code,
      user_id: user?.id,
      page,
      limit,
    }),
  },
);

/** A first load of the list ends like a refresh. */
export const OrderListAction = actionGroup({
  loadOrders: listAt,
  loadOrdersFail: args('error'),
  refreshOrders: refreshedAt,
  refreshOrdersDone: args('result'),
  loadMoreOrders: nextPageAt,
  loadMoreOrdersDone: args('result'),
});
export const OrderFilterAction = actionGroup({
  clearOrders: none,
  setOrderFilters: none,
  resetOrderFilters: none,
});
const group = {
  ...OrderListAction,
  ...OrderFilterAction,
  loadOrdersDone: OrderListAction.refreshOrdersDone,
};

/** What was asked for before brings nothing any more. */
const emptied = () => ({
  request: null,
  loading: false,
  loaded: false,
  refreshing: false,
  loadingMore: false,
  records: [],
});

/** The guide's orders of one period. */
export const orders = loadsList(group, 'Orders', findOrders, {
  clearedBy: OrderFilterAction.setOrderFilters,
  more: {
    q: '',
    filterKeys: [] as string[],
    /** When the last refresh began. */
    dc: 0,
    /** Other filters are in force: what shows is no longer what a refresh brings. */
    clearWhenRefresh: false,
    needRefresh: false,
  },
  handlers: {
    LOAD_ORDERS: () => ({ clearWhenRefresh: false, needRefresh: false }),
    REFRESH_ORDERS: () => ({ dc: Date.now(), clearWhenRefresh: false, needRefresh: false }),
    CLEAR_ORDERS: emptied,
    SET_ORDER_FILTERS: () => ({ clearWhenRefresh: true, needRefresh: true }),
    RESET_ORDER_FILTERS: emptied,
  },
});

export const ordersPart: StorePart = {
  parts: [orders],
  reducers: { order },
  listeners: [requestWorker(OneOrderAction, 'loadOrder', { call: findOrder })],
};
