import { put } from 'redux-saga/effects';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { currentLaunch } from '#shell/current_launch.ts';
import { actionGroup, allFields, listActions } from '#store/actions.ts';
import { flag, type Id, page, record } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { loadsList, loadsRecord } from '#store/loads.ts';
import { wholeAnswer } from '#store/requests.ts';
import { type EosOrder, eosOrder, OrderStates, repaymentPlans, wholeOrder } from '../order_records';
import { paging } from './paging';

const v3 = CommerceBackendJavaPathV3;
export const ordersPath = '/:orgCode/eos/orders';

interface OrderQuery {
  /** Undefined for orders in every state. */
  state?: string;
  /** "achievement" for the orders in a distributor's statistics. */
  scene?: string;
  /** Only with "achievement": the month, such as "2026-12", and the retailer. */
  month?: string;
  org_code?: string;
}

const checkContract = endpoint<object>(v3, 'GET /:orgCode/contracts/check').answers(
  record({ result: flag }),
);
const getOrders = endpoint<OrderQuery & Paging>(v3, `GET ${ordersPath}`, {
  query: ({ state, page, limit }) => ({ ...paging({ page, limit }), state }),
}).answers(page(eosOrder));
const getOrdersOfStatistics = endpoint<OrderQuery & Paging>(
  v3,
  'GET /data_statistics/partner/:orgCode/orders',
  {
    query: ({ month, org_code, page, limit }) => ({
      ...paging({ page, limit }),
      month,
      org_code,
    }),
  },
).answers(page(eosOrder));
/** The orders whose loans are being paid back. No screen uses this call: `queryOrders` finds them by their state. */
export const queryRepaying = endpoint<Paging>(v3, `GET ${ordersPath}/repaying.json`, {
  query: paging,
}).answers(page(eosOrder));

interface OrderPage extends Page<EosOrder> {
  /** False for a distributor without a contract. The slice holds null until it is known. */
  contractStatus?: boolean | null;
}

export async function queryOrders(query: OrderQuery & Paging): Promise<OrderPage> {
  if (query.scene === 'achievement') return getOrdersOfStatistics(query);
  const isDistributor = currentLaunch()?.isCorvan;
  if (isDistributor && !(await checkContract({})).result) {
    return { contractStatus: false, records: [], total: 0 };
  }
  return { contractStatus: true, ...(await getOrders(query)) };
}

const getOrder = endpoint<{ id: Id }>(v3, `GET ${ordersPath}/{id}`).answers(wholeOrder);
const getPlans = endpoint<{ id: Id }>(v3, `GET ${ordersPath}/{id}/repayment_plans.json`).answers(
  repaymentPlans,
);
async function getOrderWithPlans(query: { id: Id }): Promise<EosOrder> {
  const order = await getOrder(query);
  if (!order.payment_summary?.periods) return order;
  return { ...order, repayment_plans: await getPlans(query) };
}

const ORDER_NUM_PER_PAGE = 5;

type ContractStatus = Pick<OrderPage, 'contractStatus'>;
const storeContractStatus = (_: object, { contractStatus = null }: ContractStatus) => ({
  contractStatus,
});

const OrdersAction = actionGroup(
  listActions('Orders', {
    query: allFields<OrderQuery>(),
    nextPage: allFields<OrderQuery>(),
    done: allFields<OrderPage>(),
  }),
);
export const orders = loadsList(OrdersAction, 'Orders', queryOrders, {
  pageSize: ORDER_NUM_PER_PAGE,
  done: wholeAnswer,
  initialFields: { contractStatus: null } as ContractStatus,
  handlers: {
    LOAD_ORDERS: () => ({ contractStatus: null }),
    LOAD_ORDERS_DONE: storeContractStatus,
    REFRESH_ORDERS_DONE: storeContractStatus,
    LOAD_MORE_ORDERS_DONE: storeContractStatus,
  },
});
/** The orders whose loans are being paid back. Their screen asks for the state `OrderStates.RECYCLING`. */
export const repayingOrders = loadsList('RepayingOrders', queryOrders, {
  pageSize: ORDER_NUM_PER_PAGE,
});

async function countRepayingOrders() {
  // Only retailers pay back loans.
  if (currentLaunch()?.isCorvan) return 0;
  const firstPage = { page: 1, limit: ORDER_NUM_PER_PAGE };
  const { total } = await queryOrders({ state: OrderStates.RECYCLING, ...firstPage });
  return total;
}
/** The number of orders whose loans are being paid back. */
export const repayingTotal = loadsRecord('RepayingTotal', countRepayingOrders, {
  empty: 0,
  keepOnLoad: true,
});
/** Loads `repayingTotal` again with each page of the orders. */
const reloadRepayingTotal = [
  OrdersAction.loadOrders,
  OrdersAction.refreshOrders,
  OrdersAction.loadMoreOrders,
].map((action) =>
  listener(action, function* (): SagaSteps {
    yield put(repayingTotal.load({}));
  }),
);

export const order = loadsRecord('Order', getOrderWithPlans);

export const loadedOrdersPart: StorePart = {
  parts: [orders, repayingOrders, repayingTotal, order],
  listeners: reloadRepayingTotal,
};
