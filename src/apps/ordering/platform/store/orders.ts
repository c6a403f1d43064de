import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { presentLaunch } from '#shell/present_launch.ts';
import { flag, type Id, needed, page, record } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList, loadsRecord, renew } from '#store/loads.ts';
import type { Steps } from '#store/requests.ts';
import { type EosOrder, eosOrder, OrderStates, repaymentPlans, wholeOrder } from '../records';
import { paging } from './paging';

const v3 = CommerceBackendJavaPathV3;
/** Where the calls on orders lie. */
export const ordersPath = '/:orgCode/eos/orders';

interface OrderQuery extends Paging {
  /** Without one, orders of every state. */
  state?: string;
  /** "achievement" for those that a distributor's statistics count, of a month and, where wanted, of one shop. */
  scene?: string;
  month?: string;
  org_code?: string;
}

const checkContract = endpoint<object>(v3, 'GET /:orgCode/contracts/check').answers(
  record({ result: needed(flag) }),
);
const askOrders = endpoint<OrderQuery>(v3, `GET ${ordersPath}`, {
  query: ({ state, ...rows }) => ({ ...paging(rows), state }),
}).answers(page(eosOrder));
const askCounted = endpoint<OrderQuery>(v3, 'GET /data_statistics/partner/:orgCode/orders', {
  query: ({ month, org_code, ...rows }) => ({ ...paging(rows), month, org_code }),
}).answers(page(eosOrder));
export const queryRepaying = endpoint<Paging>(v3, `GET ${ordersPath}/repaying.json`, {
  query: paging,
}).answers(page(eosOrder));

/** A distributor without a contract has no orders. */
export async function queryOrders(query: OrderQuery): Promise<Page<EosOrder>> {
  if (query.scene === 'achievement') return askCounted(query);
  const isOpen = !presentLaunch()?.isCorvan || (await checkContract({})).result;
  if (!isOpen) return { records: [], total: 0 };
  return askOrders(query);
}

export const askOrder = endpoint<{ id: Id }>(v3, `GET ${ordersPath}/{id}`).answers(wholeOrder);
const askPlans = endpoint<{ id: Id }>(v3, `GET ${ordersPath}/{id}/repayment_plans.json`).answers(
  repaymentPlans,
);
async function getOrder(query: { id: Id }): Promise<EosOrder> {
  const order = await askOrder(query);
  if (!order.payment_summary?.periods) return order;
  return { ...order, repayment_plans: await askPlans(query) };
}

const ORDER_NUM_PER_PAGE = 5;

/** Colleagues and the other side take orders on, which leave the list of their state then. */
const paged = { pageSize: ORDER_NUM_PER_PAGE, isShared: true };
export const orders = loadsList('Orders', queryOrders, paged);
export const repayingOrders = loadsList('RepayingOrders', queryOrders, paged);
/** How many orders are being paid back; a distributor has none. */
export const repayingTotal = loadsRecord(
  'RepayingTotal',
  async (_: object) =>
    presentLaunch()?.isCorvan
      ? 0
      : (await queryOrders({ state: OrderStates.RECYCLING, page: 1, limit: 5 })).total,
  { empty: 0, keepOnLoad: true },
);
export const order = loadsRecord('Order', getOrder);

export function* renewOrders(): Steps {
  for (const list of [orders, repayingOrders, repayingTotal]) yield* renew(list);
}
